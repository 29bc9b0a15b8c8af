/*
 * Runs one timed fill at a time. Show stores the target and callback, places the bar and fades it
 * in; OnUpdate then fills the slider and, once it is full, calls back and plays the fade in
 * reverse. The bar is placed when ResetPos is called, not on every update.
 */
namespace Fernreach.Client.World.Plates;

/// <summary>The bar that fills while the player collects a task's item.</summary>
public sealed class JxShowTitleBarController : Component
{
    private const float FillPerSecond = 0.55f;

    [Bound]
    private Slider m_progressSlider = null!;

    [Bound]
    private Label m_titleLabel = null!;

    [Bound]
    private AlphaTween m_tweenPlay = null!;

    private Callback? m_finishCallBack;
    private SceneObject? m_followTarget;
    private bool m_startProgress;

    public static JxShowTitleBarController? Instance
    {
        get => field.OrNull();
        private set;
    }

    public void Show(SceneObject target, Callback? finished)
    {
        // A call during a running fill is dropped whole: its callback will not be invoked.
        if (m_startProgress)
            return;
        (m_followTarget, m_finishCallBack, m_startProgress) = (target, finished, true);
        (m_titleLabel.Text, m_progressSlider.Value) = (Localization.Get("TASK_001"), 0);
        ResetPos();
        m_tweenPlay.PlayForward();
    }

    public void ResetPos()
    {
        if (m_followTarget != null && WindowRoot.Of(Object) is { } root)
            Object.Position = root.ToWorld(CameraMgr.SharedInstance.Camera.WorldToScreen(m_followTarget.Position).XY);
    }

    protected override void OnCreate()
    {
        Instance = this;
        m_tweenPlay.Sample(0);
    }

    protected override void OnUpdate()
    {
        if (!m_startProgress)
            return;
        // At 0.55 a second, a fill takes about 1.8 seconds.
        m_progressSlider.Value += Clock.Delta * FillPerSecond;
        if (m_progressSlider.Value < 1)
            return;
        // Lowered before the callback, so that the next update cannot invoke it again, even if it
        // throws.
        m_startProgress = false;
        m_finishCallBack?.Invoke();
        m_titleLabel.Text = Localization.Get("TASK_002");
        m_tweenPlay.PlayReverse();
    }
}
