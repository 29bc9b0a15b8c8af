/*
 * Shows a task's name, aim and reward, with one button whose effect follows the task's state.
 * Create fills the new panel through ShowInfo, which sets the task that the other methods rely on.
 * Accepting runs in steps: the request, OnHandleAcquireTask when it succeeds, a visit message, and
 * NetWorkProc on the reply, which hands in the task or closes the talk.
 */
namespace Fernreach.Client.Quests.Tasks;

/// <summary>Describes one task beside the talk that leads to it, with a button to accept it, hand it in or set off.</summary>
public sealed class JxTaskDescPanel : Component
{
    private const float RewardScale = 0.7f;

    [Bound]
    private Label m_TaskName = null!;

    [Bound]
    private Label m_descLabel = null!;

    [Bound]
    private Grid m_rewardGrid = null!;

    [Bound]
    private Label m_btnLabel = null!;

    private TaskData m_taskData = null!;
    private JxTaskModel m_taskModel = null!;
    /// <summary>
    /// The drop now in the grid, which is refilled only when another task's drop differs.
    /// </summary>
    private int m_dropId;
    private BusListeners? _visit;

    private static JxTaskController Tasks => JxTaskController.GetInstance();

    /// <summary>
    /// With isCheck, a running plain visit to a known NPC counts as done even before IsReached is
    /// set.
    /// </summary>
    private bool isComponent =>
        m_taskData.State == TaskState.TASK_STATE_RUN && JxTaskItem.CheckTaskComponent(m_taskData, isCheck: true);

    public static JxTaskDescPanel Create(TaskData data, SceneObject parent, Vector3 showPos)
    {
        var panel = ResourceMgr.CreateUiPrefab<JxTaskDescPanel>("TaskDescPanel", parent);
        panel.Object.LocalPosition = showPos;
        panel.ShowInfo(data);
        return panel;
    }

    public void ShowInfo(TaskData data)
    {
        // Uses the store's entry for this id, not the one passed in; without an entry or table row
        // the panel stays as it was.
        if (Tasks.GetTaskDataById(data.id) is not { } task || JxTaskModel.Of(task) is not { } model)
            return;
        (m_taskData, m_taskModel) = (task, model);
        ResetView();
    }

    protected override void OnCreate() => this.WhileAlive.Add<bool>(JxMacro.DIALOG_START_OR_END, OnHandleDialog);

    private void ResetView()
    {
        Object.SetActive(true);
        SetView();
        m_descLabel.Text = TaskDisplay.Aim(m_taskData, m_taskModel);
        m_TaskName.Text = m_taskModel.questName;
        if (m_dropId != m_taskModel.questDrop)
            m_rewardGrid.ShowDrop(m_dropId = m_taskModel.questDrop, RewardScale);
    }

    private void SetView() =>
        m_btnLabel.Text = Localization.Get(
            isComponent ? "TASK_REWARD_FINISH"
            : m_taskData.State == TaskState.TASK_STATE_NOTRECEIVE ? "TASK_REWARD_RECEIVE"
            : "ACTIVITY_TITLE_456"
        );

    private void OnHandleDialog(bool isStart)
    {
        if (!isStart)
            Object.SetActive(false);
    }

    private void OnClickClose()
    {
        JxTopDialog.SharedInstance?.CloseDialogWindow();
        Object.SetActive(false);
    }

    private void OnHandleTask()
    {
        if (m_taskData.State == TaskState.TASK_STATE_NOTRECEIVE)
            Tasks.SendAcquireTaskMessage(m_taskData.taskId, OnHandleAcquireTask, true);
        else if (isComponent)
        {
            Tasks.CompleteTask(m_taskData);
            Object.SetActive(false);
        }
        else if (!HurtTeam.StopsTask(m_taskData))
        {
            OnClickClose();
            JxMainPlayerController.SharedInstance?.TaskPathFinding(m_taskData);
        }
    }

    private void HandIn() => Tasks.CompleteTask(m_taskData);

    private void OnHandleAcquireTask()
    {
        Object.SetActive(false);
        // Listening starts before the visit is sent, so the reply finds its handler.
        _visit = this.WhileAlive.AddReplies(NetWorkProc);
        JxSceneDataMgr.SendVisitNpcMessage(m_taskData.targetId);
    }

    /// <summary>
    /// A task that is done by accepting it is handed in straight away, after the words that go with it; for any other the
    /// talk is over.
    /// </summary>
    private void NetWorkProc(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_VisitNPCCS_2010)
            return;
        // One reply is enough; a later visit must not hand in the task again.
        _visit?.Clear();
        // A task update may have replaced the entry since acceptance, and the old one would still
        // read as not received, so isComponent would be false.
        m_taskData = Tasks.GetTaskDataById(m_taskData.id) ?? m_taskData;
        if (!msg.Accept() || !isComponent)
            OnClickClose();
        else if (JxTopDialog.SharedInstance is { } talk)
            talk.SayBefore(m_taskModel.questDialogBefore, HandIn);
        else
            HandIn();
    }
}
