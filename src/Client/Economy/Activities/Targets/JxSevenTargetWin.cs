/*
 * Runs the window of the seven-day goals. OnCreate asks the server for the information, and Init
 * builds the day buttons from the reply and clicks one, which comes back as a broadcast and fills
 * DayPanel. Later replies change m_data in place and then refresh the buttons, rows and red dots.
 * Repeating calls keep the time left on show and open the grand rewards when their wait ends. Day
 * buttons and reward rows reach the window through instance.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Economy.Activities.Targets;

/// <summary>The goals of the first seven days: a button for each day, and beside them its tasks or the grand rewards.</summary>
public sealed class JxSevenTargetWin : JxUIWindow
{
    private const float Scale = 1.15f;

    [Bound]
    public Label LbLeaveTime = null!;

    [Bound]
    public SceneObject DayItem = null!,
        EndGiftBtn = null!,
        EndGiftSelect = null!,
        RedPoint = null!;

    [Bound]
    public Grid DaysGrid = null!;

    [Bound]
    public JxGiftRewardPanel EndGiftPanel = null!;

    [Bound]
    public JxDayPanel DayPanel = null!;

    /// <summary>
    /// In the order of the days in m_data, because UpdateTaskData pairs the two by place.
    /// </summary>
    private readonly List<JxSevenDayItem> m_curDayItems = [];
    private TargetActivityInfoSC m_data = new() { topRewardInfo = new() };

    /// <summary>On the real clock, so that the countdowns go on while the window is covered.</summary>
    private float _ends,
        _giftsOpen;

    public static JxSevenTargetWin? instance { get; private set; }

    /// <summary>Seconds until the grand rewards can be taken.</summary>
    public int LeaveGetGiftTime => (int)MathF.Ceiling(_giftsOpen - Clock.RealTime);

    /// <summary>
    /// Rounded up, so 0.2 seconds left still read as 1, and the value falls below 0 only a full
    /// second after the end.
    /// </summary>
    private int m_leaveTime => (int)MathF.Ceiling(_ends - Clock.RealTime);

    /// <summary>
    /// If the information has no grand rewards, an empty set is stored in m_data, so later changes
    /// are made to the same object that the panel was given.
    /// </summary>
    private TargetActivityTopRewardInfo Gifts => m_data.topRewardInfo ??= new();

    public static JxSevenTargetWin? CreateWindow()
    {
        var window = JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_SEVEN_TARGET);
        window?.LocalScale = new(Scale);
        return window?.Require<JxSevenTargetWin>();
    }

    /// <summary>
    /// TASK_STATE_COMPLETE stands for a reward already taken, so a task to claim is one that is
    /// reached but not in that state.
    /// </summary>
    public static bool IsClaimable(TaskData task) => task.State != TaskState.TASK_STATE_COMPLETE && task.IsReached;

    /// <summary>Goes back to a day's tasks if the grand rewards are in their place.</summary>
    public void IsUpdateData(TargetActivityTask task)
    {
        if (EndGiftPanel.Object.IsActive)
            SelectDayAction(task);
    }

    public void CloseBtnClick()
    {
        CloseThisWindow();
        HttpMgr.HttpCmdWaitingRequest(E_SEVEN_TARGET_MAIN_RED_251106);
    }

    protected override void OnCreate()
    {
        instance = this;
        EndGiftBtn.OnClick(EndGiftBtnClick);
        // The handlers go on before the request is sent, so that its reply finds them.
        this.WhileAlive.AddReplies(NetworkProc)
            .Add<TargetActivityTask>(JxMacro.E_SEVEN_TARGET_DAY_SELECT, SelectDayAction);
        HttpMgr.HttpCmdWaitingRequest(E_SEVEN_TARGET_INFO_251101, new TargetActivityGetRewardCS());
    }

    protected override void OnDestroy()
    {
        // If a newer window has already put itself in instance, closing this one must not clear
        // it.
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    private void Init(TargetActivityInfoSC info)
    {
        // A new day brings the information again, and the page that is open stays.
        bool showsGifts = m_curDayItems.Count > 0 && EndGiftPanel.Object.IsActive;
        // Looked up before the buttons are destroyed, and by place, because new ones follow.
        // FindIndex gives -1 when none is chosen, and Max turns that into the first day.
        int chosen = Math.Max(m_curDayItems.FindIndex(day => day == JxSevenDayItem.CurSelectItem), 0);
        // Has to come before the times are set, because Gifts reads m_data.
        m_data = info;
        (_ends, _giftsOpen) = (Clock.RealTime + info.remainTime, Clock.RealTime + Gifts.rewardRemainTime);
        m_curDayItems.Clear();
        DaysGrid.Object.DestroyChildren();
        foreach (var (index, day) in info.tasks.Index())
        {
            m_curDayItems.Add(DaysGrid.AddRow(DayItem, $"Day{index}").Require<JxSevenDayItem>());
            // index counts from 0 and info.date from 1. On date 3 the button at index 2 is open,
            // as 3 > 2, and the one at index 4 has 4 + 1 - 3 = 2 days left.
            m_curDayItems[index].DaysLeft = index + 1 - info.date;
            m_curDayItems[index].Init(day, info.date > index);
        }
        m_curDayItems.ElementAtOrDefault(chosen)?.CurItemClick();
        // The click above has put a day's tasks on show, so the grand rewards have to be opened
        // again after it.
        if (showsGifts)
            EndGiftBtnClick();
        CallRepeating(TimeGo, 0, 1);
        if (LeaveGetGiftTime > 0)
            CallRepeating(LeaveGiftTimeGo, 0, 1);
        SetGiftRedPoint();
    }

    private void TimeGo() =>
        LbLeaveTime.Text =
            m_leaveTime < 0
                ? Localization.Get("ACTIVITY_TITLE_329")
                : Countdown.InDays("SEVEN_LEAVE_TIME_TIP", m_leaveTime);

    /// <summary>
    /// Looks once a second whether the wait is over, then stops itself and redraws the rows, whose
    /// buttons read as unmet until now.
    /// </summary>
    private void LeaveGiftTimeGo()
    {
        if (LeaveGetGiftTime > 0)
            return;
        CancelCall(LeaveGiftTimeGo);
        EndGiftPanel.SetTaskItem(true);
        SetGiftRedPoint();
    }

    private void SetGiftRedPoint() =>
        RedPoint.SetActive(LeaveGetGiftTime < 1 && Gifts.rewards.Exists(reward => reward.state == AwardState.Ready));

    private void ShowGifts(bool isShown) =>
        (EndGiftPanel.Object.IsActive, EndGiftSelect.IsActive, DayPanel.Object.IsActive) = (isShown, isShown, !isShown);

    private void EndGiftBtnClick()
    {
        ShowGifts(true);
        EndGiftPanel.Init(Gifts);
        // Only the mark goes. CurSelectItem stays, so a press on that day counts as a second press
        // and returns to its tasks through IsUpdateData.
        JxSevenDayItem.CurSelectItem.OrNull()?.SetSelectObj(false);
    }

    private void SelectDayAction(TargetActivityTask task)
    {
        ShowGifts(false);
        DayPanel.Init(task);
    }

    private void UpdateTaskData(TargetActivityTaskUpdateSC update)
    {
        // The day's own list feeds the button's dot, the claim of all ready tasks and the next
        // opening of the day. The tabs hold copies, which DayPanel.UpdateData changes below.
        foreach (var (day, button) in m_data.tasks.Zip(m_curDayItems))
        {
            JxDayPanel.Replace(day.tasks, update);
            button.Reset(day);
        }
        DayPanel.UpdateData(update);
    }

    /// <summary>
    /// Rewards are matched by place, so the reply must list them in the order of the first
    /// information; those beyond the shorter list are left out.
    /// </summary>
    private void UpdateGifts(List<TargetActivityReward> rewards)
    {
        for (int i = 0; i < Math.Min(rewards.Count, Gifts.rewards.Count); i++)
            Gifts.rewards[i] = rewards[i];
        EndGiftPanel.SetTaskItem(true);
        SetGiftRedPoint();
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // A reply that Accept turns down matches no case and changes nothing.
        switch (msg.msgType)
        {
            case E_SEVEN_TARGET_INFO_251101 when msg.Accept(out TargetActivityInfoSC info):
                Init(info);
                break;
            case E_SEVEN_TARGET_END_GIFT_251102 when msg.Accept(out TargetActivityGetRewardSC taken):
                UpdateGifts(taken.rewards);
                break;
            case E_SEVEN_TARGET_GET_REWARD_251103 when msg.Accept(out TargetActivityGetTaskRewardSC counted):
                // Set before UpdateGifts, which redraws the progress of the rows from it.
                Gifts.currentCount = counted.currentCount;
                UpdateGifts(counted.rewards);
                break;
            case E_SEVEN_TARGET_UPDATE_TASK_251105 when msg.Accept(out TargetActivityTaskUpdateSC update):
                UpdateTaskData(update);
                break;
        }
    }
}
