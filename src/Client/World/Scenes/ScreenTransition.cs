namespace Fernreach.Client.World.Scenes;

/// <summary>The curtains that close before the player is moved and part afterwards. Whoever draws them destroys them.</summary>
public static class ScreenTransition
{
    public const float ClosingSeconds = 1.2f;
    public const float OpeningSeconds = 0.98f;

    public static SceneObject? Close() => ResourceMgr.CreateUiPrefab("TransitionUIWindowRoot_Forward");

    public static SceneObject? Open() => ResourceMgr.CreateUiPrefab("TransitionUIWindowRoot_Queen");
}
