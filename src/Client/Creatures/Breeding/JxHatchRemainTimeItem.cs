namespace Fernreach.Client.Creatures.Breeding;

/// <summary>The countdown of one egg. It goes by real time, so it loses nothing while its window is covered.</summary>
public sealed class JxHatchRemainTimeItem : Component
{
    public EggInfo m_eggInfo = null!;

    /// <summary>Its time goes to the window's label.</summary>
    public bool m_isShowTime;

    private float m_remainTime;
    private float m_lastTime;

    private float m_leftTime => Math.Max(m_remainTime - (Clock.RealTime - m_lastTime), 0);
    private JxHatchComputerPanel m_computerPanel => GetInParents<JxHatchComputerPanel>()!;

    public static string TimeLabel(float seconds)
    {
        var left = TimeSpan.FromSeconds((int)seconds);
        return Localization.Format("REMAIN_TIMES", (int)left.TotalHours, left.Minutes, left.Seconds);
    }

    public void Show(EggInfo eggInfo) =>
        (m_eggInfo, m_remainTime, m_lastTime) = (eggInfo, eggInfo.egg.remainTime, Clock.RealTime);

    public void QuickFinish() => m_remainTime = 0;

    public float GetRemainTime() => m_leftTime;

    public int GetRemainMin() => (int)m_leftTime / 60;

    public bool IsTimeOut() => m_leftTime <= 0;

    /// <summary>A ready egg has a caption in place of its time.</summary>
    public void TimeOutRemainTime()
    {
        if (m_isShowTime)
            m_computerPanel.m_remainTimeLabel.Text = IsTimeOut() ? "" : TimeLabel(m_leftTime);
    }

    protected override void OnEnable() => StartRoutine(StartCountDownTime);

    private IEnumerator StartCountDownTime()
    {
        do
        {
            yield return null;
            TimeOutRemainTime();
        } while (!IsTimeOut());
        Messenger.Broadcast(JxMacro.E_HATCH_RED_POINT, m_eggInfo);
    }
}
