namespace Fernreach.Client.Modes.Dungeons;

/// <summary>A chest on the champion trail or in a party dungeon.</summary>
public partial class JxChampionChest : Component
{
    public int Index => Pending.Feature(0);

    public void PlayChestAnimation() => Pending.Feature();
}
