/*
 * Runs one talk at a time in a single window, which is created on first use and then reused. The
 * static methods fetch and activate it through _Create, and HandleDialog stores the speaker,
 * callback and lines and types the first one. From there OnTouchDialogScene drives the talk until
 * EndTalk runs the callback or shows the task's panel. CloseDialogWindow hides the window and
 * forgets speaker, task and lines, so that the next talk starts afresh.
 */
namespace Fernreach.Client.App.Interface;

/// <summary>Types out what a person in the world says, a line to a touch, and then hands over to a callback or a task's panel.</summary>
public class JxTopDialog : Component
{
    private static readonly Vector3 TaskListPosition = new(370, 70, 0);
    private static readonly Vector3 TaskPosition = new(400, 65, 0);

    private static JxTopDialog? m_self;

    [Bound]
    public Label m_TargetNameLabel = null!;

    [Bound]
    public Label m_DialogLabel = null!;

    [Bound]
    public Typewriter m_DialogShowEff = null!;

    [Bound]
    public ScaleTween m_Tween = null!;

    [Bound]
    public SceneObject m_cameraGo = null!;

    /// <summary>
    /// A copy, so that clearing it leaves the caller's list alone. Empty tells HandleDialog that a
    /// new talk begins; after a callback that leaves the window open it stays filled, and further
    /// lines continue the same talk.
    /// </summary>
    private List<string> dialogList = [];

    /// <summary>The line that is being typed or, once that is complete, the next one.</summary>
    private int m_index;
    private bool m_IsFinishEff;
    private bool m_IsClose = true;
    private Callback? m_DialogFinishCallback;
    private JxNpcControllerBase? m_CurrentTargetNpc;
    private TaskData? m_TaskData;
    private JxTaskDescPanel? m_TaskDescPanel;
    private JxTaskListPanel? m_TaskListPanel;

    public static JxTopDialog? SharedInstance => m_self.OrNull();

    /// <summary>
    /// A window that was never created counts as idle too, since null is not equal to true.
    /// </summary>
    public static bool IsInIdle() => SharedInstance?.IsActiveAndEnabled != true;

    public static void ShowDialog(
        List<string>? dialogStr,
        JxNpcControllerBase? npc,
        Callback? finishCallback,
        bool isClose
    ) => ShowDialog(dialogStr, npc, null, finishCallback, isClose);

    /// <param name="taskData">The task whose panel follows the last line when there is no callback.</param>
    public static void ShowDialog(
        List<string>? dialogStr,
        JxNpcControllerBase? npc,
        TaskData? taskData,
        Callback? finishCallback,
        bool isClose
    ) => _Create().ShowTaskDialog(dialogStr, npc, taskData, finishCallback, isClose);

    public static void ShowTaskListDialog(
        List<string>? dialogStr,
        JxNpcControllerBase? npc,
        List<TaskData> taskDataList,
        bool isClose
    ) => _Create().ShowTaskListDialogPanel(dialogStr, npc, taskDataList, isClose);

    public void ShowTaskDialog(
        List<string>? dialogStr,
        JxNpcControllerBase? npc,
        TaskData? taskData,
        Callback? finishCallback,
        bool isClose
    )
    {
        // Set before HandleDialog, which closes the window at once if there are no lines and so
        // clears the task again; set afterwards, it would outlast the talk.
        m_TaskData = taskData;
        HandleDialog(dialogStr, npc, finishCallback, isClose);
    }

    public void ShowTaskListDialogPanel(
        List<string>? dialogStr,
        JxNpcControllerBase? npc,
        List<TaskData> taskDataList,
        bool isClose
    )
    {
        // The list is shown before the first line is typed, while the panel of a single task waits
        // for EndTalk.
        if (m_TaskListPanel != null)
            m_TaskListPanel.ShowInfo(taskDataList);
        else
        {
            m_TaskListPanel = JxTaskListPanel.Create(taskDataList, m_cameraGo, TaskListPosition);
            LastingCards.Add(m_TaskListPanel.Object);
        }
        HandleDialog(dialogStr, npc, null, isClose);
    }

    /// <summary>Whoever is speaking says these lines, if there are any, before something happens.</summary>
    public void SayBefore(int chatId, Callback then)
    {
        // CloseDialogWindow forgets the speaker, so after it, as without lines for this id, the
        // action runs at once.
        if (
            JxStoryChatDataMgr.SharedInstance.GetDialogContent(chatId) is { Count: > 0 } lines
            && m_CurrentTargetNpc != null
        )
            HandleDialog(lines, m_CurrentTargetNpc, then, isClose: false);
        else
            then();
    }

    public void ShowOrHidePanel(bool shown) => Object.SetActive(shown);

    public void CreateTaskInfoPanel()
    {
        dialogList.Clear();
        if (m_TaskData == null)
            return;
        if (m_TaskDescPanel != null)
            m_TaskDescPanel.ShowInfo(m_TaskData);
        else
        {
            m_TaskDescPanel = JxTaskDescPanel.Create(m_TaskData, m_cameraGo, TaskPosition);
            LastingCards.Add(m_TaskDescPanel.Object);
        }
    }

    public void CloseDialogWindow()
    {
        // A battle that begins takes over the camera and the city's displays itself.
        if (m_CurrentTargetNpc.OrNull()?.isEnterBattle != true)
        {
            CameraMgr.SharedInstance?.RestState(JxMainPlayerController.SharedInstance?.Object);
            Messenger.Broadcast(JxMacro.DIALOG_START_OR_END, false);
            Messenger.Broadcast(JxMacro.E_HIDE_CITY_LAST_CHAT, false);
            Messenger.Broadcast(JxMacro.CST_CITY_HIDE_CAMERA, false);
        }
        (m_CurrentTargetNpc, m_TaskData) = (null, null);
        dialogList.Clear();
        // Inactive before the calls below, so that IsInIdle already holds for whoever they reach.
        Object.SetActive(false);
        Messenger.Broadcast<JxTutorialInfo?>(JxMacro.CST_FINISHED_TUTORIAL, null);
        SignInNotices.GoOnAfterTalk();
    }

    /// <summary>What is said stands at the lower edge of the picture, and not on the bar of a tall window.</summary>
    protected override void OnCreate() => JxAppManager.SetCameraViewportRect(m_cameraGo.Require<Camera>());

    protected override void OnEnable() => Messenger.Broadcast(JxMacro.SHOW_TOP_DIALOG, true);

    protected override void OnDisable() => Messenger.Broadcast(JxMacro.SHOW_TOP_DIALOG, false);

    private static JxTopDialog _Create()
    {
        m_self = SharedInstance ?? ResourceMgr.CreateUiPrefab<JxTopDialog>("TaskDialogWindow_UIRoot");
        m_self.Object.SetActive(true);
        return m_self;
    }

    private void HandleDialog(List<string>? dialogStr, JxNpcControllerBase? npc, Callback? finishCallback, bool isClose)
    {
        (m_DialogFinishCallback, m_CurrentTargetNpc, m_IsClose) = (finishCallback, npc, isClose);
        if (npc == null)
            return;
        // With nothing to say the callback still runs, and the window closes whatever isClose asks
        // for.
        if (dialogStr is not { Count: > 0 })
        {
            finishCallback?.Invoke();
            JxLockScreenWindow.Hide();
            CloseDialogWindow();
            return;
        }
        // Must be tested before the list is replaced, or the start message, the gesture and the
        // camera change would be left out.
        if (dialogList.Count == 0)
            BeginTalk(npc);
        m_TargetNameLabel.Text = npc.GetNpcName();
        // Also when a second talk replaces the first, or its lock would stay for good.
        JxLockScreenWindow.Hide();
        (dialogList, m_index) = ([.. dialogStr], 0);
        TypeLine();
    }

    private void BeginTalk(JxNpcControllerBase npc)
    {
        Messenger.Broadcast(JxMacro.DIALOG_START_OR_END, true);
        if (npc.GetNpcType() != NpcType.NpcType_Champion)
            CallLater(StopAnimation, npc.PlayInteraction());
        CameraMgr.SharedInstance?.HideLayer();
        m_Tween.Restart();
    }

    private void TypeLine()
    {
        (m_DialogLabel.Text, m_IsFinishEff) = (dialogList[m_index], false);
        m_DialogShowEff.Restart();
    }

    /// <summary>
    /// Counts each line once, even if called again. With two lines the index goes from 0 to 1 after
    /// the first, and a touch types the second; then it reaches 2, the count, and the next touch
    /// ends the talk.
    /// </summary>
    private void FinishEff()
    {
        if (!m_IsFinishEff)
            (m_IsFinishEff, m_index) = (true, m_index + 1);
    }

    private void OnTouchDialogScene()
    {
        if (!m_IsFinishEff)
        {
            m_DialogShowEff.Finish();
            // Set only after Finish, because FinishEff counts the line while this is still false;
            // the other way round, a FinishEff raised by Finish would count nothing, and the same
            // line would be typed again.
            m_IsFinishEff = true;
        }
        else if (m_index < dialogList.Count)
            TypeLine();
        else
            EndTalk();
    }

    private void EndTalk()
    {
        // Taken out and cleared before the call, as the callback may start another talk, whose own
        // callback would otherwise be wiped.
        var finished = m_DialogFinishCallback;
        (m_IsFinishEff, m_DialogFinishCallback) = (false, null);
        if (finished != null)
            finished();
        else
            CreateTaskInfoPanel();
        // Read after the callback, so a talk begun there decides: SayBefore with lines sets it to
        // false, and the window stays open for them.
        if (m_IsClose)
            CloseDialogWindow();
    }

    private void StopAnimation()
    {
        // Acts on whoever is the speaker by now; if the talk has been closed meanwhile, there is
        // none and nothing is played.
        m_CurrentTargetNpc.OrNull()?.PlayAnimation(JxAvatarMgr.Idle, true);
        CancelCall(StopAnimation);
    }
}
