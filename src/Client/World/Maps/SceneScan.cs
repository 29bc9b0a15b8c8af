namespace Fernreach.Client.World.Maps;

/// <summary>Shows the map's tiles around the player.</summary>
public class SceneScan : Component
{
    public static SceneScan? Instance { get; private set; }

    public void DestroyCache() => Pending.Feature();

    protected override void OnCreate() => Instance = this;
}
