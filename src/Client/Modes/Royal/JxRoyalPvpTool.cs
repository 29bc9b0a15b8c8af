namespace Fernreach.Client.Modes.Royal;

/// <summary>Holds the camera of a battle of more than two sides, which floating texts turn to.</summary>
public sealed class JxRoyalPvpTool : Component
{
    private static Camera? m_UICamera;

    public static Camera? F_GetCamera() => m_UICamera.OrNull();

    protected override void OnCreate() => m_UICamera = Object.FindDeep("MainCamera")!.Require<Camera>();
}
