namespace Fernreach.Client.App;

// The game is laid out for 16:9. A screen that is taller at start-up shows it between two bars.
public partial class JxAppManager
{
    private const float DesignAspect = 1.777778f;

    /// <summary>The share of the screen's height that the picture takes.</summary>
    public static float m_staScrHeightScale = 1f;

    /// <summary>The bars above and below the picture.</summary>
    public SceneObject? updownBarTrans;

    /// <summary>The size at which a phone would render full screen. A desktop window keeps the size that the player gave it.</summary>
    public static (int Width, int Height) FullScreenResolution { get; private set; }

    private static bool IsLetterboxed =>
        JxUtils.m_staScreenAspect is ScreenAspect.E_4_3 or ScreenAspect.E_3_2 or ScreenAspect.E_16_10;

    public static (ScreenAspect Aspect, float HeightScale) ClassifyScreen(float ratio) =>
        ratio switch
        {
            _ when MathF.Abs(ratio - 1.333f) < 0.01f => (ScreenAspect.E_4_3, 0.75f),
            _ when Math.Abs(ratio - 1.5) < 0.1 => (ScreenAspect.E_3_2, 0.846875f),
            _ when Math.Abs(ratio - 1.6) < 0.1 => (ScreenAspect.E_16_10, 0.9f),
            _ when MathF.Abs(ratio - 2.165f) < 0.01f => (ScreenAspect.E_19_5__9, 0.9f),
            _ => (ScreenAspect.E_16_9, 1f),
        };

    public static void SetScreenResolution() =>
        FullScreenResolution = (Screen.Width, Screen.Height) switch
        {
            (_, > 1080) => (1920, 1080),
            (_, < 640) => (848, 480),
            (960, 640) => (960, 542),
            (_, 640) => (1136, 640),
            (1024, 768) => (1024, 576),
            (1216, 800) => (1216, 684),
            _ => (1280, 720),
        };

    /// <summary>Fits a camera between the bars.</summary>
    public static void SetCameraViewportRect(Camera? camera, float defaultY = 0f)
    {
        if (camera == null || JxUtils.m_staScreenAspect == ScreenAspect.E_16_9)
            return;
        camera.FixedAspect = DesignAspect;
        if (IsLetterboxed)
            camera.Viewport = camera.Viewport with
            {
                Y = m_staScrHeightScale * defaultY + (1f - m_staScrHeightScale) / 2f,
                Height = m_staScrHeightScale,
            };
    }

    public static void SetCameraViewportRect(IEnumerable<Camera>? cameraArr)
    {
        foreach (var camera in cameraArr ?? [])
            SetCameraViewportRect(camera);
    }

    public static void SetCameraViewportRect(SceneObject cameraParentRoot, bool includeHiden) =>
        SetCameraViewportRect(cameraParentRoot.GetAllInChildren<Camera>(includeHiden));

    private void SetUpScreen()
    {
        Log.Info($"Screen size: {Screen.Width}x{Screen.Height}");
        (JxUtils.m_staScreenAspect, m_staScrHeightScale) = ClassifyScreen(Screen.Aspect);
        updownBarTrans?.SetActive(IsLetterboxed);
        SetScreenResolution();
    }
}
