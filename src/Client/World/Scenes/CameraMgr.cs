namespace Fernreach.Client.World.Scenes;

/// <summary>The camera that follows the player through the world.</summary>
public partial class CameraMgr : Component
{
    public static CameraMgr? SharedInstance => Pending.Feature<CameraMgr?>(null);

    public void HideLayer() => Pending.Feature();

    public void RestState(SceneObject? target) => Pending.Feature();
}
