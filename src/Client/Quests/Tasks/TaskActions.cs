/*
 * Carries out the task screens' buttons: walking to a task, taking, dropping, finishing or
 * refreshing bounties, and claiming achievements. Each method checks the state held by
 * JxTaskController first, then either shows a hint, asks the player, or sends the request. Prices
 * and free refreshes come from JxVipLocalDataMgr and depend on the controller's refreshCount.
 */
namespace Fernreach.Client.Quests.Tasks;

/// <summary>What the buttons of the task screens do, with the questions that they ask first.</summary>
public static class TaskActions
{
    private static JxTaskController Tasks => JxTaskController.GetInstance();
    private static JxVipLocalDataMgr Vip => JxVipLocalDataMgr.GetInstance();

    /// <summary>
    /// With 3 free refreshes and a refreshCount of 1, 2 are left. The result drops below zero once
    /// paid refreshes are counted too, so test it with &gt; 0.
    /// </summary>
    public static int FreeRefreshesLeft => Vip.GetFreeCount() - Tasks.refreshCount;
    /// <summary>
    /// The price of the next refresh, hence the + 1: after 2 refreshes it looks up the third.
    /// RefreshBounties takes a negative price to mean that no refresh is left.
    /// </summary>
    public static int RefirshCost => Vip.VipExpendId(Tasks.refreshCount + 1, VipTypePermission.E_REWARD_PRICE_REFRESH);

    public static int DailyCatchLimit =>
        JxUtils.ParseInt(
            JxPersonalityDataMgr.SharedInstance.GetLocalTypeValueInfo(TypedConstant.CatchTaskLimit)?.m_nums
        );

    /// <summary>Walks to the task's target, opens its window, or hands it in.</summary>
    public static void GoTo(TaskData task)
    {
        if (!HurtTeam.StopsTask(task))
            JxMainPlayerController.SharedInstance?.TaskPathFinding(task);
    }

    /// <summary>
    /// With no bounty taken, the new one is accepted at once. A taken one that has reached its
    /// target must be claimed first, and one still under way is given up only after a question.
    /// </summary>
    public static void AcceptBounty(TaskData task, JxTaskModel model)
    {
        if (!Tasks.CanAcceptRewardTask())
            return;
        if (Tasks.IsAcceptRewardTask() is not { } taken)
            ConfirmAcceptTask();
        else if (taken.IsReached)
            JxPopupWindow.ShowText("TASK_CLAIM_FIRST", JxTaskModel.Of(taken)?.questName);
        else if (JxTaskModel.Of(taken) is { } takenModel)
            JxQueryWindow.Ask(
                "TASK_REWARD_RECEIVE",
                Localization.Format("TASK_ACCEPT_REWARD_TIPS", takenModel.questName, model.questName),
                ConfirmAcceptTask
            );

        // Runs directly or as the answer to the question, and sends the id of the new task, not of
        // the taken one.
        void ConfirmAcceptTask() => Tasks.SendRenounceOrAcceptTask(task.id);
    }

    public static void RenounceBounty(JxTaskModel model) =>
        JxQueryWindow.Ask(
            "TASK_GIVE_UP",
            Localization.Format("TASK_RENOUNCE_TIPS", model.questName),
            DoRenounceTaskNow
        );

    /// <summary>
    /// The price is a function, so it reflects the moment it is called: it is null once the taken
    /// bounty is no longer this model's. The comparison is by reference, so the model must be the
    /// instance that JxTaskModel.Of returns.
    /// </summary>
    public static void QuickFinishBounty(JxTaskModel model) =>
        JxQueryWindow.AskToPay(
            "TASK_FINISH_NOW",
            () =>
                JxTaskModel.Of(Tasks.IsAcceptRewardTask()) == model
                    ? Vip.VipExpendId(model.questQuality, VipTypePermission.E_FAST_FINISH_PRICE)
                    : null,
            price => Localization.Format("TASK_QUICK_FINISH_TIPS", price),
            _ => Tasks.SendQuickFinishTask()
        );

    public static void RefreshBounties()
    {
        if (!Tasks.CanAcceptRewardTask())
            return;
        // Remembers the offers on screen, so that the price function can tell whether they have
        // changed since and then give null instead of a price.
        var shown = Offers();
        if (RefirshCost < 0)
            JxPopupWindow.ShowText("TASK_REFRESH_USED_UP");
        else
            JxQueryWindow.AskToPay(
                "TASK_NEW_OFFERS",
                () =>
                    // Midnight brings others by itself.
                    !Offers().SequenceEqual(shown) ? null
                    : FreeRefreshesLeft > 0 ? 0
                    : RefirshCost >= 0 ? RefirshCost
                    : null,
                price =>
                    FreeRefreshesLeft > 0
                        ? Localization.Format("TASK_REFRESH_FREE_TIPS", FreeRefreshesLeft, Vip.GetFreeCount())
                        : Localization.Format("TASK_REFRESH_TIPS", price),
                _ => SendRefreshTaskMessage()
            );

        // Compares ids rather than records, and SequenceEqual heeds their order as well.
        static List<long> Offers() => Tasks.GetRewardTasList().ConvertAll(task => task.id);
    }

    public static void ClaimAchievement(TaskData task, JxTaskModel model)
    {
        Tasks.CompleteAllLike(task);
        // Only an achievement without a predecessor is reported, so later stages of a chain send
        // no event.
        if (model is { questType: (int)TaskKind.TASK_TYPE_ACH, preQuestId: 0 })
            JxSdkMgr.SubmitEvent(JxSdkMgr.CST_EVENT_NAME_GET_ACHIVEMENT, $"{model.questName}_{model.questId}");
    }

    /// <summary>
    /// The request that accepts a task by its id also gives one up, when the id is 0.
    /// </summary>
    private static void DoRenounceTaskNow() => Tasks.SendRenounceOrAcceptTask(0);

    private static void SendRefreshTaskMessage() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_REFRESH_REWARD_TASK_8008);
}
