/*
 * Draws a catch task's target, state and species, and runs the paid swap. A click on the refresh
 * button compares the refreshes used with the limit of the player's VIP level, then asks with the
 * current price, and sends the request only when the player agrees. Nothing is redrawn here after
 * the request.
 */
namespace Fernreach.Client.Quests.Ledger;

/// <summary>A catch task's row, which can swap the task for another at a price.</summary>
public sealed class JxUICatchTaskItem : LedgerRow
{
    private JxUICharacterBaseSlot? m_CardSlot;

    public JxUICatchTaskItem(SceneObject root)
        : base(root)
    {
        At("Bg/Texture_bg").OnClick(OnClick);
        At("Content/RefreshButton").OnClick(OnClickRefresh);
    }

    protected override void SetState(TaskData task, JxTaskModel model)
    {
        // A running task whose goal is reached counts as done as well: it gets the badge with its
        // own text and loses the refresh button.
        var isFinished = task.State == TaskState.TASK_STATE_COMPLETE;
        var isDone = isFinished || (task.State == TaskState.TASK_STATE_RUN && task.IsReached);
        At<Label>("Content/Desc").Text = TaskDisplay.Target(task, model);
        At("Content/State_Bg").SetActive(isDone);
        At<Label>("Content/State_Bg/state").Text = Localization.Get(isFinished ? "TASK_FINISH_TXT" : "NG_Task_Title_2");
        At("Content/RefreshButton").SetActive(!isDone);
        SetCard(model.conditionArgs);
    }

    private void SetCard(int cardId) => ShowSpecies(ref m_CardSlot, cardId, At("Content/Species"));

    private void OnClickRefresh()
    {
        var vip = JxVipLocalDataMgr.GetInstance();
        // With a limit of 3, counts 0 to 2 may go on and a count of 3 is refused.
        if (
            Tasks.catchTaskRefreshCount
            >= vip.RefreshNum(vip.VipPrivilegeId(JxPlayer.sharedInstance.GetVipLv()), VipTypePermission.E_CATCH_TASK)
        )
        {
            JxPopupWindow.ShowText("RISKER_UPGRADE_NOT_ENOUGH");
            return;
        }
        // The row may be bound to another task by the time the player answers.
        var (taskId, handedOver) = (F_GetData()!.id, F_GetData()!.progress);
        JxQueryWindow.ShowQueryWindow(
            Localization.Get("TASK_CATCH_SWAP"),
            Question(Price()),
            Localization.Get("TASK_CATCH_SWAP"),
            Localization.Get("NG_Abandon"),
            () => RefreshCatchTask(taskId),
            null
        );
        // Midnight brings others by itself.
        JxQueryWindow.KeepPriceTrue(() => Tasks.GetTaskDataById(taskId) == null ? null : Price(), Question);

        // The price belongs to the next swap: after two refreshes it looks up the third. It is a
        // function because the open question asks for it again, and the count may have moved by
        // then.
        int Price() => vip.VipExpendPrice(Tasks.catchTaskRefreshCount + 1, VipTypePermission.E_CATCH_TASK);
        // Both texts get the same two arguments. Progress above 0 at the time of the click picks
        // the one that speaks of a loss.
        string Question(int price) =>
            Localization.Format(
                handedOver > 0 ? "TASK_CATCH_REFRESH_LOSS" : "TASK_CATCH_REFRESH_TIPS",
                price,
                handedOver
            );
    }

    private static void RefreshCatchTask(long taskId) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_REFRESH_TASK_8011, new RefreshCatchTaskCS { taskId = taskId });
}
