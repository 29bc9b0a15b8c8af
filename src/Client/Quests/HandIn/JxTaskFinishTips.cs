/*
 * Queues finished tasks and shows them one by one from a single routine, ShowQueued. ShowTips adds
 * a task and starts the routine, which checks every 0.1 seconds whether the way is clear, slides
 * the banner in, lets it stay and slides it out. Tasks can be withdrawn from the queue meanwhile.
 * SetShown keeps m_isShow and the shared m_showCount in step, so visibility should change only
 * through it.
 */
namespace Fernreach.Client.Quests.HandIn;

/// <summary>A banner that slides in to name finished tasks, once battles, windows and other banners are out of the way.</summary>
public sealed class JxTaskFinishTips : JxTipsBase
{
    private const float PollSeconds = 0.1f;
    private const float StaySeconds = 2f;
    private const float SlideSeconds = 0.2f;
    private const float RewardScale = 0.7f;

    /// <summary>
    /// The first entry is the one being shown. It is removed only after its banner has slid away,
    /// which keeps IsDue true until then.
    /// </summary>
    private readonly List<JxTaskModel> m_taskList = [];

    [Bound]
    private Label m_taskNameLabel = null!,
        m_taskTypeLabel = null!;

    [Bound]
    private Grid m_taskRewardGrid = null!;

    /// <summary>Played forward it takes the banner away.</summary>
    [Bound]
    private PositionTween m_posTween = null!;

    /// <summary>
    /// False from the message that opens a battle scene until the one that closes it.
    /// </summary>
    private bool m_canShow = true;

    public static JxTaskFinishTips? SharedInstance
    {
        get => field.OrNull();
        private set;
    }

    /// <summary>Whether a banner is on the screen, or comes as soon as the way is clear.</summary>
    public bool IsDue => m_taskList.Count > 0;

    /// <summary>
    /// A missing checkpoint tip or city screen counts as not in the way, since null differs from
    /// true.
    /// </summary>
    private bool IsWayClear =>
        m_canShow
        && !Attention.IsWorldCovered
        && !DialogueMgr.IsSceneOn
        && JxTopDialog.IsInIdle()
        && JxCheckPointTips.SharedInstance?.IsDisPlay() != true
        && JxCityMainUICtrl.GetInstance()?.m_news.IsShown != true;

    public void ShowTips(JxTaskModel taskModel)
    {
        m_taskList.Add(taskModel);
        Show();
    }

    public void RemoveTask(JxTaskModel taskModel) => m_taskList.Remove(taskModel);

    public void KeepOnly(Predicate<JxTaskModel> match) => m_taskList.RemoveAll(task => !match(task));

    public override void Show()
    {
        // While a banner is up, the running routine reaches new entries by itself. While it only
        // waits, restarting it loses nothing.
        if (m_isShow || m_taskList.Count == 0)
            return;
        StopRoutine(ShowQueued);
        StartRoutine(ShowQueued);
    }

    protected override void OnAwake()
    {
        SharedInstance = this;
        this.WhileAlive.Add(JxMacro.CST_BATTLE_OPEN_SCENE, () => m_canShow = false)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, OnCloseBattleScene);
    }

    protected override void OnEnable()
    {
        // Puts the banner at its hidden end before tasks still in the queue are taken up again.
        m_posTween.Sample(1);
        Show();
    }

    /// <summary>
    /// Gives back this banner's share of m_showCount, which would otherwise stay raised.
    /// </summary>
    protected override void OnDisable() => SetShown(false);

    private void OnCloseBattleScene() => m_canShow = true;

    private IEnumerator ShowQueued()
    {
        while (m_taskList is [var task, ..])
        {
            // Checked again before each banner, so a window opened between two of them holds back
            // the second.
            SetShown(IsWayClear);
            if (!m_isShow)
            {
                yield return Wait.Seconds(PollSeconds);
                continue;
            }
            Messenger.Broadcast(JxMacro.CST_HIDE_PETMEETCOM);
            InitTaksInfo(task);
            m_posTween.PlayReverse();
            // The stay is counted from the start of the slide in.
            yield return Wait.Seconds(StaySeconds);
            m_posTween.PlayForward();
            yield return Wait.Seconds(SlideSeconds);
            // Does nothing if the task was withdrawn while its banner was up.
            RemoveTask(task);
        }
        SetShown(false);
    }

    /// <summary>The panel of wild creatures stays away while any banner is counted.</summary>
    private void SetShown(bool isShown)
    {
        // Only a change counts: true, true, false takes the count from 0 to 1, leaves it at 1 and
        // returns it to 0.
        if (isShown != m_isShow)
            m_showCount += isShown ? 1 : -1;
        m_isShow = isShown;
        if (isShown)
            LastingCards.Add(m_posTween.Object);
        else
            LastingCards.Remove(m_posTween.Object);
    }

    private void InitTaksInfo(JxTaskModel task)
    {
        m_taskNameLabel.Text = task.questName;
        m_taskTypeLabel.Text = Localization.Get($"TASK_CITY_DES_{task.questType}");
        m_taskRewardGrid.ShowDrop(task.questDrop, RewardScale);
    }
}
