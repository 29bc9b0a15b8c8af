/*
 * Holds the state of the gift for time played and shows it on a button. OnStart asks the server;
 * replies to that and to a claim both reach SetOnlineInfo, which notes the time of arrival, hides
 * the button when the day is over, and updates or closes the reward window. A routine compares the
 * seconds left with those last drawn. The window reads its countdown from here through Instance,
 * so the two agree.
 */
namespace Fernreach.Client.Economy.Gifts;

/// <summary>The main screen's button that counts down to the next gift for time played.</summary>
public class JxOnLineRewardBtn : Component
{
    [Bound]
    public Label countDownLabel = null!;

    private OnlineGiftInfoSC? m_CurrentOnlineInfo;
    private JxOnLineRewardWindow? m_OnLineWindow;
    private float m_lastRealTime;
    private int m_RemainingTime;

    public static JxOnLineRewardBtn? Instance { get; private set; }

    public float LastRealTime => m_lastRealTime;

    /// <summary>The seconds that were left at <see cref="LastRealTime"/>.</summary>
    public int RemainingTime => m_RemainingTime;

    /// <summary>Below zero once the gift can be claimed.</summary>
    public int SecondsLeft => (int)(RemainingTime - (Clock.RealTime - LastRealTime));

    /// <summary>The gift can be claimed.</summary>
    public bool IsDue => m_CurrentOnlineInfo is { isOverToday: false } && SecondsLeft < 0;

    /// <summary>
    /// 3725 seconds give 1, 2 and 5: hours, minutes and seconds.
    /// </summary>
    public static string Wording(int seconds) =>
        Localization.Format("COUNT_DOWN", seconds / 3600, seconds / 60 % 60, seconds % 60);

    protected override void OnCreate()
    {
        Instance = this;
        this.OnClick(OpenOnlineRewardWindow);
        this.WhileAlive.AddReplies(NetworkProc);
    }

    protected override void OnEnable() => StartRoutine(PrepareCountDown);

    protected override void OnStart() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GET_ONLINE_REWARD_INFO_6305);

    private void OpenOnlineRewardWindow()
    {
        // Before the first reply there is no progress to open the window at, so a press does
        // nothing.
        if (m_CurrentOnlineInfo != null)
            m_OnLineWindow = JxOnLineRewardWindow.Create(m_CurrentOnlineInfo.progress);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_ONLINE_REWARD_INFO_6305 when msg.Accept(out OnlineGiftInfoSC info):
                SetOnlineInfo(info);
                break;
            case ProtocolId.E_GET_ONLINE_REWARD_6306 when msg.Accept(out GetOnlineGiftSC claimed):
                // A claim with no next gift ends the day. The substitute info takes the usual
                // path, which hides the button and closes the window.
                SetOnlineInfo(claimed.next ?? new() { isOverToday = true });
                break;
        }
    }

    private void SetOnlineInfo(OnlineGiftInfoSC info)
    {
        (m_CurrentOnlineInfo, m_lastRealTime, m_RemainingTime) = (info, Clock.RealTime, info.timeRemaining);
        Object.SetActive(!info.isOverToday);
        JxCityMainUICtrl.GetInstance()?.m_CityMainActivity.UpdateActBtn();
        if (info.isOverToday)
            m_OnLineWindow.OrNull()?.OnCloseWindow();
        else
            m_OnLineWindow.OrNull()?.Show(info.progress);
    }

    private IEnumerator PrepareCountDown()
    {
        var dot = Object.Child("RedPoint");
        for (int? shown = null; ; )
        {
            // SecondsLeft goes on falling, so it is held at -1; otherwise each overdue second
            // would count as a change and redraw the label. The cast drops fractions towards zero,
            // so -0.4 still shows as 0, and the claim text comes a full second after zero is
            // reached.
            if (m_CurrentOnlineInfo != null && Math.Max(SecondsLeft, -1) is var left && left != shown)
            {
                shown = left;
                countDownLabel.Text = left < 0 ? Localization.Get("PROMPTLY_GET") : Wording(left);
                dot.SetActive(DotTable.IsLit(Dot.PlayTime));
            }
            yield return null;
        }
    }
}
