/*
 * Shows tasks as rows under a title and folds or unfolds them on a click. ResetItemList returns
 * the old rows to a shared pool, takes or copies rows for the new tasks and opens the list if it
 * was folded. OnClickTitle flips the state and starts the tweens, and JxMainTaskItem works out its
 * own timing from its index. m_isPlayTween holds the state that both new and existing rows follow.
 */
namespace Fernreach.Client.Quests.Panels;

/// <summary>The tasks of one kind under a title that folds them away. Its rows are pooled.</summary>
public sealed class JxTaskListView : Component
{
    private const string PooledName = "taskItem";
    private const int TitleHeight = 60;
    private const float FoldSeconds = 0.3f;
    private const float UnfoldSecondsPerRow = 0.1f;
    private const float ArrowDelay = 0.05f;
    private const float RestSeconds = 0.4f;

    private readonly List<JxMainTaskItem> m_taskItemList = [];

    [Bound]
    private Grid m_cellGrid = null!;

    [Bound]
    private Label m_titleName = null!;

    [Bound]
    private RotationTween m_playTween = null!;

    [Bound]
    private JxMainTaskItem m_cellItem = null!;

    /// <summary>True while the rows are shown.</summary>
    private bool m_isPlayTween = true;
    private bool m_canClick = true;

    [Unused]
    public JxMainTaskItem? FirstTask => m_taskItemList.FirstOrDefault();

    private static JxObjectPoolMgr Pool => JxObjectPoolMgr.GetInstance();

    [Unused]
    public T? GetTaskItem<T>(int index)
        where T : class => JxCommon.GetChildAllCompement<T>(m_cellGrid.Object).ElementAtOrDefault(index);

    [Unused]
    public int GetListViewLength() => m_taskItemList.Count * (int)m_cellGrid.CellHeight + TitleHeight;

    /// <summary>
    /// An empty list hides the whole object and leaves the old rows in place until the next fill.
    /// </summary>
    public void ResetItemList(TaskKind kind, List<TaskData> tasks)
    {
        Object.SetActive(tasks.Count > 0);
        if (tasks.Count == 0)
            return;
        m_titleName.Text = kind == TaskKind.TASK_TYPE_AREA ? AreaNameOf(tasks) : Localization.Get($"TASK_{(int)kind}");
        // Returns the old rows first, so the fill below can reuse them instead of copying the
        // template.
        CleanAll();
        // Tasks without a table row come back as null and are dropped by OfType.
        m_taskItemList.AddRange(tasks.Select(AddItem).OfType<JxMainTaskItem>());
        m_cellGrid.Arrange();
        // Rows added to a folded list start folded, so the title's own toggle is used to open
        // them.
        if (!m_isPlayTween)
            OnClickTitle();
    }

    /// <returns>Null when the task has no table row.</returns>
    public JxMainTaskItem? AddItem(TaskData task)
    {
        // The row made here isn't entered in m_taskItemList; ResetItemList does that for its own
        // rows. A direct caller has to look after the returned row, because CleanAll and the fold
        // only reach rows in that list.
        var copy = Pool.GetObject(JxObjectPoolMgr.ObjectPoolType.TaskItem, PooledName)
            ?? m_cellItem.Object.Instantiate();
        m_cellGrid.ArrangeLater();
        return InitTaskItem(copy.AttachTo(m_cellGrid.Object), task);
    }

    public void CleanAll()
    {
        m_taskItemList.ForEach(row => SaveTaskItemToPool(row.Object));
        m_taskItemList.Clear();
    }

    public void OnClickTitle()
    {
        if (!m_canClick)
            return;
        (m_canClick, m_isPlayTween) = (false, !m_isPlayTween);
        // Unfolding takes longer with more rows: five give 0.3 + 5 × 0.1 = 0.8 seconds, while
        // folding takes 0.3.
        var playTime = FoldSeconds + (m_isPlayTween ? UnfoldSecondsPerRow * m_taskItemList.Count : 0);
        foreach (var (index, row) in m_taskItemList.Index())
            row.PlayTween(m_isPlayTween, index, playTime);
        JxLockScreenWindow.Create(FoldSeconds);
        CallLater(TurnArrow, ArrowDelay);
        // Clicks on the title are refused for 0.4 seconds, slightly longer than the 0.3 given to
        // the lock screen.
        CallLater(AllowClick, RestSeconds);
    }

    /// <summary>
    /// Uses the first task whose area has a name. A task without a table row is looked up as area
    /// 0, and if no name is found the title is empty.
    /// </summary>
    private static string AreaNameOf(List<TaskData> tasks) =>
        tasks
            .Select(task =>
                JxSceneDataMgr.SharedInstance.GetAreaInfo(JxTaskModel.Of(task)?.questBlockId ?? 0)?.m_areaName
            )
            .FirstOrDefault(name => name != null)
        ?? "";

    public static void SaveTaskItemToPool(SceneObject row)
    {
        row.SetActive(false);
        // Restores the name that AddItem asks the pool for; InitTaskItem had added the task's
        // number to it.
        row.Name = PooledName;
        Pool.SaveObject(JxObjectPoolMgr.ObjectPoolType.TaskItem, row);
    }

    private JxMainTaskItem? InitTaskItem(SceneObject copy, TaskData task)
    {
        var row = copy.Require<JxMainTaskItem>();
        if (!row.InitWith(task))
        {
            SaveTaskItemToPool(copy);
            return null;
        }
        copy.Name = $"{PooledName}_{task.taskId}";
        copy.SetActive(true);
        // Brings a reused row, which may have been pooled while folded, in line with the list's
        // present state. The slide takes no time, the fade the usual 0.3 seconds.
        row.PlayTween(m_isPlayTween, 0, 0);
        return row;
    }

    private void TurnArrow() => m_playTween.Play(!m_isPlayTween);

    private void AllowClick() => m_canClick = true;
}

/// <summary>A row of a <see cref="JxTaskListView"/>, which slides under the title and fades when the list is folded.</summary>
public sealed class JxMainTaskItem : JxTaskItem
{
    private const float FadeSeconds = 0.3f;
    private const float Stagger = 0.05f;
    private const int LastStaggeredRow = 6;
    private const int RowHeight = 68;

    [Bound]
    private SceneObject _body = null!;

    [Bound]
    private HitBox m_clickCollider = null!;

    /// <param name="isPlay">True unfolds.</param>
    public void PlayTween(bool isPlay, int index, float playTime)
    {
        // Makes the rows move one after another. For index 2, folding in 0.3 seconds gives a slide
        // of 0.4 and a fade of 0.2; unfolding in 0.8 gives 0.7 and 0.4.
        var lag = (isPlay ? -Stagger : Stagger) * index;
        // The stagger ends at index 6, where the fade while folding is already down to 0; a
        // further row would get a negative time. Later rows take 0.05 seconds for both.
        var (slide, fade) = index > LastStaggeredRow ? (Stagger, Stagger) : (playTime + lag, FadeSeconds - lag);
        // A folded row is shifted by its distance to the title: index 2 moves 68 × 3 = 204. Only
        // the body moves, so the grid's cells stay as they are.
        _body.TweenPosition(new Vector3(0, isPlay ? 0 : RowHeight * (index + 1), 0), slide);
        _body.TweenAlpha(isPlay ? 1 : 0, fade);
        // A folded row is only transparent, not inactive, so its hit box has to be switched off to
        // stop it taking clicks.
        m_clickCollider.Enabled = isPlay;
    }
}
