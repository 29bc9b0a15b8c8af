namespace Fernreach.Client.World.City;

/// <summary>Keeps a button off the screen, whoever shows it, because the feature behind it is not built yet.</summary>
public sealed class PendingButton : Component
{
    protected override void OnEnable() => Object.SetActive(false);
}
