/*
 * Draws one task of the tracker and acts on a tap. ChangeContext sets the texts, colours,
 * background and tags from the task and its model, and calls PlaceTags last among the tags' steps
 * because the layout depends on the name's text. OnClickItem hands in a finished task or sends the
 * player walking, and broadcasts CST_CLICK_CITY_TASK_ITEM when a daily or area task is handed in
 * or a walk succeeds.
 */
namespace Fernreach.Client.Quests.Tracker;

/// <summary>A row of the tracker. A tap walks to the task's target or hands the task in.</summary>
public sealed class JxCityTaskItem : JxTaskItem
{
    private const int TagRoom = 70,
        DownToLastLine = 47;

    private static readonly Color DefaultOutline = new(200 / 255f, 102 / 255f, 6 / 255f, 1);

    [Bound]
    private Label m_TaskDesLabel = null!;

    [Bound]
    private Label m_needLvTipsLabel = null!;

    [Bound]
    private Sprite m_itemBg = null!;

    [Bound]
    private SceneObject m_arrowTip = null!;

    [Bound]
    private SceneObject m_tags = null!;

    [Bound]
    private SceneObject m_readyTag = null!;

    [Bound]
    private SceneObject m_offerTag = null!;

    /// <summary>
    /// The tags' height in the prefab, from which both of their positions are worked out.
    /// </summary>
    private float _tagHeight;

    public void HideArrowTip() => m_arrowTip.SetActive(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        // Must be read before PlaceTags first moves the tags, or the shift would become the base.
        _tagHeight = m_tags.LocalPosition.Y;
    }

    protected override void OnEnable() => this.WhileEnabled.Add(JxMacro.CST_START_TUTORIAL, HideArrowTip);

    protected override void ChangeContext()
    {
        base.ChangeContext();
        m_TaskName.Text = Localization.Get($"NG_Task_Ti_{m_data.type}") + m_model.questName;
        // ColorOf gives null for a text with fewer than three parts, and the default outline then
        // applies. A text of "255,0,0" gives pure red.
        m_TaskName.EffectColor = ColorOf($"TASK_COLOR_{m_data.type}") ?? DefaultOutline;
        m_itemBg.SpriteName = m_data.Kind switch
        {
            TaskKind.TASK_TYPE_MAIN => "TaskButton_1",
            TaskKind.TASK_TYPE_REWARD => "TaskButton_2",
            TaskKind.TASK_TYPE_SIDE => "TaskButton_3",
            _ => "TaskButton_0",
        };
        m_TaskDesLabel.Text = TaskDisplay.Aim(m_data, m_model);
        // Without a colour of its own for this type, the label keeps the colour it has now.
        m_TaskDesLabel.Color = ColorOf($"TASK_DESC_COLOR_{m_data.type}") ?? m_TaskDesLabel.Color;
        var isOffered = m_data.State == TaskState.TASK_STATE_NOTRECEIVE;
        m_offerTag.SetActive(isOffered);
        // An offered task shows the offer tag alone, even if its target is already reached.
        m_readyTag.SetActive(m_data.IsReached && !isOffered);
        PlaceTags(m_data.IsReached || isOffered);
        m_needLvTipsLabel.Text =
            m_data.State == TaskState.TASK_STATE_LOCK ? Localization.Format("TASK_NEED_LV", m_model.questNeedLv) : "";
        // The arrow is only ever hidden here, not shown again, so a main task leaves it as it was.
        if (m_data.Kind != TaskKind.TASK_TYPE_MAIN)
            HideArrowTip();
    }

    /// <summary>A tag stands beside the name, or in the last line, which is seldom full, if the name needs the room.</summary>
    private void PlaceTags(bool hasTag)
    {
        // Undoes the narrowing of an earlier call; otherwise the name would lose another 70 each
        // time the row is redrawn.
        m_TaskName.Width = m_TaskDesLabel.Width;
        // At a width of 300, a name printed 240 wide is over 230, so the tags move down by 47 and
        // the name keeps its width. One of 200 leaves them beside it and is narrowed to 230.
        bool isLong = m_TaskName.PrintedSize.X > m_TaskName.Width - TagRoom;
        m_tags.LocalPosition = m_tags.LocalPosition.WithY(isLong ? _tagHeight - DownToLastLine : _tagHeight);
        if (hasTag && !isLong)
            m_TaskName.Width -= TagRoom;
    }

    protected override void OnClickItem()
    {
        HideArrowTip();
        // Found before the branches, but the lock is tested first, so a locked task gives only the
        // hint.
        var isComplete = CheckTaskComponent(m_data, isCheck: true);
        if (m_data.State == TaskState.TASK_STATE_LOCK)
            JxPopupWindow.ShowText("TASK_NEED_TIPS");
        else if (isComplete && m_data.Kind == TaskKind.TASK_TYPE_REWARD)
            Tasks.CompleteRewardTask();
        else if (isComplete && m_data.Kind is TaskKind.TASK_TYPE_DAY or TaskKind.TASK_TYPE_AREA)
        {
            Tasks.CompleteAllLike(m_data);
            Messenger.Broadcast(JxMacro.CST_CLICK_CITY_TASK_ITEM, m_data.id);
        }
        else if (JxMainPlayerController.SharedInstance is { } player)
        {
            // The hurt team is asked about only when no walk is under way; a tap during one goes
            // straight on to the path finding.
            if (!player.CheckState(CharacterState.PATHFINDING) && HurtTeam.StopsTask(m_data))
                return;
            // Where no walk leads to the target, the path finding itself opens the task's window or gives its hint.
            if (player.TaskPathFinding(m_data))
                Messenger.Broadcast(JxMacro.CST_CLICK_CITY_TASK_ITEM, m_data.id);
            else
                player.StopMove(CharacterState.IDLE);
        }
    }

    /// <summary>Reads a text of the form "red,green,blue".</summary>
    private static Color? ColorOf(string key) =>
        Localization.Translate(key).Split(',').Select(part => JxUtils.ParseInt(part) / 255f).ToArray()
            is [var r, var g, var b, ..]
            ? new Color(r, g, b, 1)
            : null;
}
