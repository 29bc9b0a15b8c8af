/*
 * Keeps the server's list of missions and draws a row for each usable slot. OnStart asks for the
 * list, OnNETWORKResp stores what arrives, and upData rebuilds the rows from it. Once a second
 * UpSendTime lowers the times inside the mission objects, which the rows share, and has rows and
 * details redraw. A click on a row arrives as a broadcast and opens the details as a copy of a
 * template, hiding the main part until BackSendTask. Rows reach the board through SharedInstance.
 */
namespace Fernreach.Client.Quests.Dispatch;

/// <summary>The board of dispatch missions. It counts their times down and takes every reply about them.</summary>
public sealed class jxSendTaskMain : JxUIWindow
{
    /// <summary>
    /// Indexes 0 to 3 are drawn.
    /// </summary>
    private const int Slots = 4;

    /// <summary>The slot whose mission is being replaced.</summary>
    public int? isShowEffectNum;

    [Bound]
    private SceneObject m_sendTaskSan = null!,
        m_sendTaskSanWindow = null!,
        m_sendTaskMainWindow = null!,
        m_noTaskTip = null!;

    [Bound]
    private Grid m_grid = null!;

    [Bound]
    private Label m_numTip = null!;

    private readonly List<JxSendTaskMainSan> m_taskObj = [];
    /// <summary>
    /// The rows keep references to these objects, so putting another object in the list calls for
    /// upData.
    /// </summary>
    private List<SendTaskInfo> m_sendData = [];
    private JxSendTask? m_SendTask;
    private int m_dailyOverNum,
        m_maxNum;

    /// <summary>The real time up to which the times are counted down.</summary>
    private float _countedAt;

    public static jxSendTaskMain? SharedInstance
    {
        get => field.OrNull();
        private set;
    }

    /// <summary>The mission whose details are shown, if any.</summary>
    public int? OpenMissionId => m_SendTask.OrNull()?.GetTaskId();

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    /// <summary>
    /// An id that is no longer on the board gives 0, the same as a time that has run out.
    /// </summary>
    public long GetTaskTime(int id) => Find(id)?.remainTime ?? 0;

    public long GetLimitedTaskTime(int id) => Find(id)?.disappearTime ?? 0;

    public int LevelOf(int id) => DispatchCases.LevelOf(Find(id));

    /// <summary>Whether a mission is still where it was. A new day brings others.</summary>
    public bool Offers(SendTaskInfo mission) => Find(mission.sendTaskId)?.index == mission.index;

    /// <summary>
    /// With a maximum of 5, the count 4 still allows a start and 5 does not.
    /// </summary>
    public bool GetCanStarTask() => m_dailyOverNum < m_maxNum;

    public void BackSendTask() => m_sendTaskMainWindow.IsActive = true;

    public void SendTaskBtn(int id)
    {
        // The list may have been replaced since the row was drawn, and then the click does
        // nothing.
        if (Find(id) is not { } mission)
            return;
        m_sendTaskMainWindow.IsActive = false;
        // The reference is kept so that replies and the countdown can reach the open details.
        m_SendTask = m_sendTaskSanWindow.CopyUnder(Object).Require<JxSendTask>();
        m_SendTask.SetLocalData(mission);
    }

    protected override void OnCreate() => SharedInstance = this;

    protected override void OnStart()
    {
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_SEND_TASK_251144);

        // A repeating call goes on while the formation window covers this one.
        CallRepeating(UpSendTime, 1, 1);
        this.WhileAlive.AddReplies(OnNETWORKResp).Add<int>(JxMacro.CST_CLICK_SENDTASK_BTN, SendTaskBtn);
    }

    private SendTaskInfo? Find(int id) => m_sendData.Find(mission => mission.sendTaskId == id);

    private void OnNETWORKResp(RspMsgCntx msg)
    {
        // The guards take part in choosing the case, so a refused board, start or claim matches
        // nothing and changes nothing. For a swap it is the refusal that is handled; after a
        // success the mark waits for the next redraw.
        switch (msg.msgType)
        {
            case ProtocolId.E_SEND_TASK_251144 when msg.Accept(out requestSendTaskInfoSC board):
                // Must be read before the list is replaced, as the old state decides below whether
                // a message is due.
                var before = OpenMissionId is { } open ? Find(open) : null;
                (m_sendData, m_dailyOverNum, m_maxNum) = (board.sendTaskInfos, board.dailyOverNum, board.maxNum);
                (Hub.m_sendUpdataNums, _countedAt) = (board.dailyRefreshNum, msg.ArrivedAt);
                upData();
                if (m_SendTask.OrNull() is not { } details)
                    break;
                // Details of a mission still on the board stay open and only have their buttons
                // brought up to date.
                if (Find(details.GetTaskId()) is { } shown)
                    details.SetBtnStat((DispatchState)shown.state);
                else
                {
                    // The player may be picking a team for it.
                    JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_ENTERGAMEUI);
                    // The field is cleared, but the local variable still supplies the id for the
                    // message below.
                    details.OnClicCloseButton();
                    m_SendTask = null;
                    // One that had succeeded goes only because its reward has been claimed.
                    if (before?.state != (int)DispatchState.Succeeded)
                        JxPopupWindow.ShowText(
                            Hub.m_JxSendInfo.Mission(details.GetTaskId())?.IsLimited == true
                                ? "ACTIVITY_TITLE_1086"
                                : "DISPATCH_REPLACED"
                        );
                }
                break;
            case ProtocolId.E_SEND_TASK_251145
                when msg.Accept(out startSendTaskSC start) && start.sendTaskInfo is { } started:
                m_dailyOverNum++;
                // The reply's object takes the old one's place and the rest stay. The redraw must
                // follow, or the row would go on showing the replaced object.
                m_sendData = m_sendData.ConvertAll(mission =>
                    mission.sendTaskId == started.sendTaskId ? started : mission
                );
                upData();
                Messenger.Broadcast(JxMacro.CAST_GOGAME_SEND_TASK_GO, true);
                break;
            case ProtocolId.E_SEND_TASK_251147 when msg.Accept(out getSendTaskRewardSC claim):
                // An empty reward opens no box, but the broadcast is sent all the same.
                if (claim.reward.Count > 0)
                    JxShowBoxReward.CreatWindow(claim.reward);
                Messenger.Broadcast(JxMacro.CAST_GOGAME_SEND_TASK_REWARD, true);
                break;
            // Nothing was replaced, so a mark left standing would play the effect on the wrong
            // occasion at the next redraw.
            case ProtocolId.E_SEND_TASK_251148 when !msg.Accept():
                isShowEffectNum = null;
                break;
        }
    }

    private void upData()
    {
        // The rows and the list of them are emptied together, so that the countdown does not reach
        // destroyed rows.
        m_grid.Object.DestroyChildren();
        m_taskObj.Clear();
        // Leaves out indexes outside the slots, such as 4, and missions without a table row, which
        // SetSendSkillData could not fill.
        var drawn = m_sendData.Where(mission =>
            mission.index is >= 0 and < Slots && Hub.m_JxSendInfo.Mission(mission.sendTaskId) != null
        );
        // If two missions claim one slot, the first in the list wins: indexes 2, 0, 2 give rows
        // for 0 and the first 2, in that order.
        foreach (var mission in drawn.DistinctBy(mission => mission.index).OrderBy(mission => mission.index))
        {
            var row = m_grid.AddRow(m_sendTaskSan, $"Mission{mission.index}").Require<JxSendTaskMainSan>();
            row.SetSendSkillData(mission, Hub.GetSendTimesMax());
            m_taskObj.Add(row);
            if (mission.index == isShowEffectNum)
                row.SetUpEffectShow();
        }
        // The mark serves one redraw; otherwise each later one would play the effect again.
        isShowEffectNum = null;
        m_noTaskTip.IsActive = m_sendData.Count == 0;
        // The first number is what is left today: a maximum of 5 with 2 used gives 3 of 5.
        m_numTip.Text = Localization.Format("ACTIVITY_TITLE_923", m_maxNum - m_dailyOverNum, m_maxNum);
    }

    private void UpSendTime()
    {
        // Ticks before the first board reply find an empty list, and that reply sets _countedAt to
        // its own arrival.
        int seconds = Countdown.Tick(ref _countedAt);
        // Each state has its own clock and the others stand still. Times stop at 0, so 5 seconds
        // left after a tick of 8 gives 0 and not -3. The state itself is left alone here.
        foreach (var mission in m_sendData)
        {
            if (mission.state == (int)DispatchState.UnderWay)
                mission.remainTime = Math.Max(0, mission.remainTime - seconds);
            else if (mission.state == (int)DispatchState.Open)
                mission.disappearTime = Math.Max(0, mission.disappearTime - seconds);
        }
        m_taskObj.ForEach(row => row.ShowTimes());
        m_SendTask.OrNull()?.ShowTimes();
    }

    private void OnClicRuleButton() => JxTeamRuleWin.CreateWin().Init("DISPATCH_RULES");

    private void OnClicCloseButton()
    {
        // With details open the button steps back from them; only without them does it close the
        // board.
        if (m_SendTask.OrNull() is { } details)
            details.OnClicCloseButton();
        else
            CloseThisWindow();
    }
}
