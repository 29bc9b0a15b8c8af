namespace Fernreach.Client.Quests.Tasks;

/// <summary>Shrinks a line of reward icons that would be longer than its place.</summary>
public sealed class RewardShelf : Component
{
    /// <summary>How many icons fit at full size.</summary>
    public float room;

    public void Fit(int count) => Object.LocalScale = new Vector3(count > room ? room / count : 1);
}
