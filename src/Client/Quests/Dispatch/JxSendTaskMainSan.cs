/*
 * Fills one row of the board from a mission and its table row, and handles that row's actions.
 * SetSendSkillData comes first, because the times, the look action and the swap all read the
 * mission it stores. The board holds the same mission object, lowers its times and calls ShowTimes
 * to redraw them. Looking is passed to the board by broadcast, while a swap goes from UpDataTask
 * through a question to GoUpDataTask, which marks the slot and sends the request.
 */
namespace Fernreach.Client.Quests.Dispatch;

/// <summary>One mission on the dispatch board.</summary>
public sealed class JxSendTaskMainSan : Component
{
    private const float EffectSeconds = 2;
    private const float RewardScale = 0.8f;

    [Bound]
    private Picture m_icon = null!;

    [Bound]
    private Label m_name = null!,
        m_needTime = null!,
        m_needFight = null!,
        m_allTime = null!,
        m_overLimitedTime = null!;

    [Bound]
    private SceneObject m_lock = null!,
        m_sendBtn = null!,
        m_lookBtn = null!,
        m_rewardBtn = null!,
        m_hasGetRewardBtn = null!,
        m_updataBtn = null!,
        m_taskSuccess = null!,
        m_taskLose = null!,
        m_taskGoingTip = null!,
        m_upEffect = null!;

    [Bound]
    private Grid m_rewards = null!;

    [Bound]
    private JxSendGoingPetRun m_sendGoingPet = null!;

    /// <summary>
    /// Shared with the board's list, so times lowered there are seen here without copying.
    /// </summary>
    private SendTaskInfo m_dataInfo = null!;
    private int m_maxTimes;

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    /// <summary>
    /// A time of 0 gets a text of its own in place of a formatted time.
    /// </summary>
    public static string TimeToAccept(long seconds) =>
        seconds == 0
            ? Localization.Get("ACTIVITY_TITLE_1085")
            : $"{Hub.GetTimeForCome(seconds)} {Localization.Get("ACTIVITY_TITLE_934")}";

    public void SetSendSkillData(SendTaskInfo mission, int freeRefreshes)
    {
        // Returning here leaves m_dataInfo unset on a new row, and ShowTimes would then fail. The
        // board leaves out missions without a table row for that reason.
        if (Hub.m_JxSendInfo.Mission(mission.sendTaskId) is not { } row)
            return;
        (m_dataInfo, m_maxTimes) = (mission, freeRefreshes);
        m_icon.Texture = JxFileUtils.CreateTextureFromFile(row.m_sendIcon);
        m_name.Text = row.m_sendName;
        // m_endTime is split by 60: 45 gives 0 and 45 and takes the minutes text, 120 gives 2 and
        // 0 and takes the hours text, 90 gives 1 and 30 and takes the text for both. Both numbers
        // are passed whichever text is chosen, hours first.
        var (hours, minutes) = Math.DivRem(row.m_endTime, 60);
        m_needTime.Text = Localization.Format(
            hours == 0 ? "DISPATCH_TAKES_MINUTES"
                : minutes == 0 ? "DISPATCH_TAKES_HOURS"
                : "ACTIVITY_TITLE_929",
            hours,
            minutes
        );
        m_needFight.Text = $"{Hub.m_JxSendInfo.PowerAsked(row, DispatchCases.LevelOf(mission))}";

        var state = (DispatchState)mission.state;
        bool isUnderWay = state == DispatchState.UnderWay;
        m_lock.IsActive = row.IsLimited;
        // The time left to accept matters only for a limited mission that nobody has started.
        m_overLimitedTime.SetActive(row.IsLimited && state == DispatchState.Open);
        m_taskGoingTip.IsActive = m_allTime.Object.IsActive = isUnderWay;
        m_needTime.SetActive(!isUnderWay);
        m_sendBtn.IsActive = state == DispatchState.Open;
        m_lookBtn.IsActive = isUnderWay || state == DispatchState.Failed;
        m_rewardBtn.IsActive = state == DispatchState.Succeeded;
        m_hasGetRewardBtn.IsActive = state == DispatchState.Claimed;
        // No swap is offered while a team is out or while a reward still waits to be claimed.
        m_updataBtn.IsActive = state is DispatchState.Failed or DispatchState.Open or DispatchState.Claimed;
        m_taskSuccess.IsActive = state is DispatchState.Succeeded or DispatchState.Claimed;
        m_taskLose.IsActive = state == DispatchState.Failed;
        // The empty list clears the team when the mission is not under way.
        m_sendGoingPet.SetData(isUnderWay ? DispatchCases.TeamOf(mission) : []);
        m_rewards.SetActive(state == DispatchState.Open);
        JxCommon.CreateRewardItem(DispatchCases.RewardOf(row, DispatchCases.LevelOf(mission)), m_rewards, RewardScale);
        ShowTimes();
    }

    public void ShowTimes()
    {
        SetNolimitedTime(m_dataInfo.remainTime);
        SetlimitedTime(m_dataInfo.disappearTime);
    }

    /// <summary>
    /// At 0 the suffix is dropped, so only the formatted time remains.
    /// </summary>
    public void SetNolimitedTime(long seconds) =>
        m_allTime.Text =
            Hub.GetTimeForCome(seconds) + (seconds == 0 ? "" : $" {Localization.Get("ACTIVITY_TITLE_933")}");

    public void SetlimitedTime(long seconds) => m_overLimitedTime.Text = TimeToAccept(seconds);

    public void SetUpEffectShow()
    {
        m_upEffect.IsActive = true;
        // Without the cancel, an earlier pending call would end a restarted effect before its full
        // two seconds.
        CancelCall(ClosepEffect);
        CallLater(ClosepEffect, EffectSeconds);
    }

    /// <summary>
    /// A row that is enabled again must not come back with a stale effect.
    /// </summary>
    protected override void OnDisable() => ClosepEffect();

    private void ClosepEffect() => m_upEffect.IsActive = false;

    private void goLookTask()
    {
        // The lock marks a limited mission. Only an open one whose time has run out is refused;
        // one under way still opens, even with disappearTime 0.
        if (m_lock.IsActive && m_dataInfo is { disappearTime: 0, state: (int)DispatchState.Open })
            JxPopupWindow.ShowText("ACTIVITY_TITLE_1086");
        else
            Messenger.Broadcast(JxMacro.CST_CLICK_SENDTASK_BTN, m_dataInfo.sendTaskId);
    }

    private void goHasGetRewardBtn() => JxPopupWindow.ShowText("ACTIVITY_TITLE_1089");

    private void UpDataTask()
    {
        // The callbacks below run later, so they keep the mission that the question was about,
        // whatever this row holds by then.
        var (mission, free) = (m_dataInfo, m_maxTimes);
        // With 3 free swaps and 3 used, the price of the 4th is looked up, and 0 there means that
        // none is for sale. With 2 used, the first test fails and the price is not asked.
        if (Hub.m_sendUpdataNums >= free && Hub.GetSendTimesPrice(Hub.m_sendUpdataNums + 1) == 0)
        {
            JxPopupWindow.ShowText("DISPATCH_NO_MORE_SWAPS");
            return;
        }
        // The price is null once the board is gone or the mission has left its slot, and 0 while
        // free swaps last. The used count is read at each call, so 3 free and 1 used shows 2 left.
        JxQueryWindow.AskToPay(
            "ICON_SWAP",
            () =>
                jxSendTaskMain.SharedInstance?.Offers(mission) != true ? null
                : Hub.m_sendUpdataNums < free ? 0
                : Hub.GetSendTimesPrice(Hub.m_sendUpdataNums + 1),
            price =>
                price == 0
                    ? Localization.Format("ACTIVITY_TITLE_1078", free - Hub.m_sendUpdataNums)
                    : Localization.Format("ACTIVITY_TITLE_1079", price),
            _ => GoUpDataTask(mission)
        );
    }

    /// <summary>Another mission may have taken the row's place since the question was asked.</summary>
    private static void GoUpDataTask(SendTaskInfo mission)
    {
        // The slot is marked before sending, so that the redraw after the swap can play the effect
        // there. The board drops the mark if the request is refused.
        jxSendTaskMain.SharedInstance?.isShowEffectNum = mission.index;
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_SEND_TASK_251148,
            new refreshSendTaskCS { sendTaskId = mission.sendTaskId }
        );
    }
}
