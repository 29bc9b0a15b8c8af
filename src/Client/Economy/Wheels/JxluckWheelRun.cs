/*
 * Runs the timed routines of the wheel's window: a request to the server every ten seconds, a
 * countdown redrawn each second, and two single delays that release the player's own news and the
 * result effect. OnEnable starts the request loop, and the countdown too unless the manager's
 * m_FirstGetData is set; the two delays wait for a call from outside. The news lists and the
 * wheel's data live in the shared JxUIDataMgr, which WheelCases also writes to.
 */
namespace Fernreach.Client.Economy.Wheels;

/// <summary>The timers of the luck wheel.</summary>
public class JxluckWheelRun : JxUIWindow
{
    private const float PollSeconds = 10;
    private const float OwnNewsDelay = 5;
    private const float ResultDelay = 5.5f;
    private const int TickerLines = 27;

    [Bound]
    public Label m_TimeLabel = null!;

    [Bound]
    public Label m_crystals = null!;

    /// <summary>
    /// End of the wheel in whole seconds since 1970. OpenElfCenterRun1 copies it from the shared
    /// data, so newer data reaches the countdown when that method is called again.
    /// </summary>
    private int m_OverTime;
    private int _hiddenGain;

    private static JxluckWheelMgr Manager => JxUISystem.Instance.m_JxluckWheelMgr;

    /// <summary>The time since 1970 by the server's clock, in seconds if <paramref name="bflag"/> is set and else in milliseconds.</summary>
    public static long GetTimeStamp(bool bflag) => JxServerTime.getInstance().GetServerTime() / (bflag ? 1000 : 1);

    /// <summary>Moves the lines about the player's own prizes into the ticker.</summary>
    public static void UpdataMyMesgUI()
    {
        var hub = JxUIDataMgr.Instance;
        // Own lines go behind the others and the last 27 stay: 20 others and 10 own make 30, so
        // the three oldest drop out. The result is a new list, which is why the own lines can be
        // cleared right after.
        hub.m_WheelMesg = [.. hub.m_WheelMesg.Concat(hub.m_WheeMylMesg).TakeLast(TickerLines)];
        hub.m_WheeMylMesg.Clear();
        Manager.SetWebUIData2();
    }

    public void OpenElfCenterRun() => StartRoutine(ElfCenterRuning);

    public void CloseElfCenterRune() => StopRoutine(ElfCenterRuning);

    public void OpenElfCenterRun1()
    {
        m_OverTime = JxUIDataMgr.Instance.m_TurntableInfoSC.overTime;
        StartRoutine(ElfCenterRuning1);
    }

    public void CloseElfCenterRune1() => StopRoutine(ElfCenterRuning1);

    public void OpenElfCenterRun2() => StartRoutine(ElfCenterRuning2);

    public void CloseElfCenterRune2() => StopRoutine(ElfCenterRuning2);

    public void OpenElfCenterRun3() => StartRoutine(ElfCenterRuning3);

    public void CloseElfCenterRune3() => StopRoutine(ElfCenterRuning3);

    /// <summary>Leaves a prize out of the purse until the wheel has stopped on it.</summary>
    public void HideGain(int crystals)
    {
        // Replaces the hidden amount and does not add to it. With 500 crystals and 120 hidden the
        // label reads 380; passing 0 shows the full purse again.
        _hiddenGain = crystals;
        ShowCrystals();
    }

    protected override void OnEnable()
    {
        _hiddenGain = 0;
        this.WhileEnabled.Add<ItemId, int>(JxMacro.CST_UPDATE_CURRENCY, (_, _) => ShowCrystals());
        ShowCrystals();
        OpenElfCenterRun();
        Manager.ShowTeXiao2();
        if (Manager.m_FirstGetData)
            return;
        OpenElfCenterRun1();
        Manager.UpDataMesgUI();
    }

    private void ShowCrystals() =>
        m_crystals.Text = Amounts.Grouped(JxPlayer.sharedInstance.GetCrystal() - _hiddenGain);

    private IEnumerator ElfCenterRuning()
    {
        while (true)
        {
            // Sent before the wait, so the first request leaves as soon as the routine starts.
            HttpMgr.HttpCmdRequest(ProtocolId.E_RECHARGE_LUCKWHEEL_MSG_7120, new AllianceOperationCS());
            yield return Wait.Seconds(PollSeconds);
        }
    }

    private IEnumerator ElfCenterRuning1()
    {
        while (true)
        {
            GetWheelTime(m_TimeLabel);
            yield return Wait.Seconds(1);
        }
    }

    private IEnumerator ElfCenterRuning2()
    {
        yield return Wait.Seconds(OwnNewsDelay);
        UpdataMyMesgUI();
    }

    private IEnumerator ElfCenterRuning3()
    {
        yield return Wait.Seconds(ResultDelay);
        Manager.ShowTeXiao();
    }

    private void GetWheelTime(Label label)
    {
        // At exactly 0 the countdown is still shown; the text for the end appears from -1 on, one
        // second after m_OverTime.
        long remaining = m_OverTime - GetTimeStamp(true);
        label.Text =
            remaining < 0 ? Localization.Get("ACTIVITY_TITLE_329") : Countdown.InDays("ACTIVITY_TITLE_321", remaining);
    }
}
