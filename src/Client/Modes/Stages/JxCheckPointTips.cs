namespace Fernreach.Client.Modes.Stages;

/// <summary>The banner that names the area the player has entered. Its tweens hide it when they play forward.</summary>
public sealed class JxCheckPointTips : JxTipsBase
{
    private const float HoldSeconds = 2,
        SlideOutSeconds = 0.3f,
        SwapSeconds = 0.1f;

    [Bound]
    private AlphaTween m_alphaTween = null!;

    [Bound]
    private PositionTween m_positionTween = null!;

    [Bound]
    private Sprite m_checkPointSprite = null!;

    [Bound]
    private Label m_nameLabel = null!;

    private int m_currentCheckPoint;

    /// <summary>This banner's share of the count of pending banners, given back if it goes with its scene.</summary>
    private int _pending;

    public static JxCheckPointTips? SharedInstance
    {
        get => field.OrNull();
        private set;
    }

    public void InitTips(int checkPointId) => m_currentCheckPoint = checkPointId;

    public void ShowTips(int checkPointId)
    {
        if (!IsActiveAndEnabled)
            return;
        Count(1);
        InitTips(checkPointId);
        StartRoutine(CheckTips);
    }

    public override void Show()
    {
        if (m_isShow)
        {
            StopRoutine(DelayHidePanel);
            StopRoutine(DelaySwitchState);
            StartRoutine(DelaySwitchState);
            return;
        }
        Messenger.Broadcast(JxMacro.CST_HIDE_PETMEETCOM);
        m_isShow = true;
        ShowArea();
        StartRoutine(DelayHidePanel);
    }

    protected override void OnAwake() => SharedInstance = this;

    protected override void OnEnable()
    {
        m_alphaTween.Sample(1);
        m_alphaTween.PlayForward();
    }

    protected override void OnDisable()
    {
        Count(-_pending);
        m_isShow = false;
        LastingCards.Remove(m_alphaTween.Object);
    }

    private void Count(int change) => (m_showCount, _pending) = (m_showCount + change, _pending + change);

    private void ShowArea()
    {
        m_checkPointSprite.SpriteName = $"{m_currentCheckPoint}";
        m_nameLabel.Text = JxSceneDataMgr.SharedInstance.GetAreaInfo(m_currentCheckPoint)?.m_areaName ?? "";
    }

    private void Slide(bool away)
    {
        if (away)
            LastingCards.Remove(m_alphaTween.Object);
        else
            LastingCards.Add(m_alphaTween.Object);
        m_alphaTween.Play(away);
        m_positionTween.Play(away);
    }

    private IEnumerator CheckTips()
    {
        while (JxTaskFinishTips.SharedInstance?.IsDisPlay() == true)
            yield return null;
        Show();
    }

    private IEnumerator DelayHidePanel()
    {
        Slide(away: false);
        yield return Wait.Seconds(HoldSeconds);
        Slide(away: true);
        m_isShow = false;
        Count(-1);
    }

    private IEnumerator DelaySwitchState()
    {
        Slide(away: true);
        Count(-1);
        yield return Wait.Seconds(SlideOutSeconds);
        ShowArea();
        yield return Wait.Seconds(SwapSeconds);
        StartRoutine(DelayHidePanel);
    }
}
