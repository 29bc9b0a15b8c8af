namespace Fernreach.Client.Util.Helpers;

[Unused]
public static partial class JxCommon
{
    /// <summary>The depth of the overlays, which no window may reach.</summary>
    private const float OverlayDepth = 100f;
    private const float BelowOverlayDepth = 97f;

    /// <summary>Raises a window's camera to the highest depth in use, but not to that of the overlays.</summary>
    public static void F_SetCameraDepthToMax(SceneObject obj)
    {
        var highest = HighestCameraDepth();
        obj.GetInChildren<Camera>()?.Depth = highest == OverlayDepth ? BelowOverlayDepth : highest;
    }

    /// <summary>Raises a camera to the highest depth in use, whatever that is.</summary>
    public static void F_SetCameraMaxDepth(Camera camera) => camera.Depth = HighestCameraDepth();

    private static float HighestCameraDepth() =>
        Scene.FindAll<Camera>().Where(camera => camera.Enabled).Select(camera => camera.Depth).Append(0).Max();
}
