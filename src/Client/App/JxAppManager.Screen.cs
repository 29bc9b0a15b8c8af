namespace Fernreach.Client.App;

// The game is laid out for 16:9. A screen that is taller shows it between two bars.
public partial class JxAppManager
{
    private const float DesignAspect = 1.777778f;

    /// <summary>Windows that are only a little taller are filled instead: thin bars would look like a fault.</summary>
    private const float LeastScaleWithoutBars = 0.956f;

    private static readonly List<FittedCamera> Fitted = [];

    /// <summary>The share of the screen's height that the picture takes.</summary>
    public static float m_staScrHeightScale = 1f;

    /// <summary>The bars above and below the picture.</summary>
    public SceneObject? updownBarTrans;

    /// <summary>The size at which a phone would render full screen. A desktop window keeps the size that the player gave it.</summary>
    public static (int Width, int Height) FullScreenResolution { get; private set; }

    private static bool IsLetterboxed => m_staScrHeightScale < 1f;

    /// <summary>The bars leave a picture of the design's shape. A wide screen shows more at its sides instead.</summary>
    public static float HeightScaleOf(float ratio) =>
        ratio / DesignAspect is < LeastScaleWithoutBars and var scale ? scale : 1f;

    /// <summary>The shape of screen that a ratio comes closest to; 3:2 goes before 16:10.</summary>
    public static ScreenAspect AspectOf(float ratio) =>
        ratio switch
        {
            _ when MathF.Abs(ratio - 1.333f) < 0.01f => ScreenAspect.E_4_3,
            _ when Math.Abs(ratio - 1.5) < 0.1 => ScreenAspect.E_3_2,
            _ when Math.Abs(ratio - 1.6) < 0.1 => ScreenAspect.E_16_10,
            _ when MathF.Abs(ratio - 2.165f) < 0.01f => ScreenAspect.E_19_5__9,
            _ => ScreenAspect.E_16_9,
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

    /// <summary>Fits a camera between the bars, now and whenever the window changes its shape.</summary>
    public static void SetCameraViewportRect(Camera? camera, float defaultY = 0f)
    {
        if (camera == null)
            return;
        Fitted.RemoveAll(fit => fit.Camera == null);
        if (!Fitted.Exists(fit => fit.Camera == camera))
            Fitted.Add(new(camera, camera.Viewport, defaultY));
        Fit(Fitted.Find(fit => fit.Camera == camera) with { DefaultY = defaultY });
    }

    public static void SetCameraViewportRect(IEnumerable<Camera>? cameraArr)
    {
        foreach (var camera in cameraArr ?? [])
            SetCameraViewportRect(camera);
    }

    public static void SetCameraViewportRect(SceneObject cameraParentRoot, bool includeHiden) =>
        SetCameraViewportRect(cameraParentRoot.GetAllInChildren<Camera>(includeHiden));

    private static void Fit(FittedCamera fit)
    {
        fit.Camera.Viewport = IsLetterboxed
            ? fit.OwnViewport with
            {
                Y = m_staScrHeightScale * fit.DefaultY + (1f - m_staScrHeightScale) / 2f,
                Height = m_staScrHeightScale,
            }
            : fit.OwnViewport;
    }

    private void FitToScreen()
    {
        (JxUtils.m_staScreenAspect, m_staScrHeightScale) = (AspectOf(Screen.Aspect), HeightScaleOf(Screen.Aspect));
        updownBarTrans.OrNull()?.SetActive(IsLetterboxed);
        Fitted.RemoveAll(fit => fit.Camera == null);
        Fitted.ForEach(Fit);
    }

    private void SetUpScreen()
    {
        Log.Info($"The window has {Screen.Width} x {Screen.Height} pixels.");
        FitToScreen();
        Screen.Resized += FitToScreen;
        SetScreenResolution();
    }

    private readonly record struct FittedCamera(Camera Camera, Rect OwnViewport, float DefaultY);
}
