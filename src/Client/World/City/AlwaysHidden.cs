namespace Fernreach.Client.World.City;

/// <summary>Keeps a button off the screen, whoever shows it, because the game has nothing behind it.</summary>
public sealed class AlwaysHidden : Component
{
    protected override void OnEnable() => Object.SetActive(false);
}
