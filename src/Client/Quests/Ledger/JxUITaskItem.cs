/*
 * Draws a task's row: state badge, stars or points, and the background and icon of its kind.
 * SetState sets all of these each time, so a row bound to another task keeps nothing of the
 * earlier one. The stars go through StarControl, and a click on the background goes to OnClick.
 */
namespace Fernreach.Client.Quests.Ledger;

/// <summary>A task's row in the tabbed task screen.</summary>
public sealed class JxUITaskItem : LedgerRow
{
    /// <summary>The kinds that have a background and an icon of their own.</summary>
    private static readonly Dictionary<TaskKind, string> Icons = new()
    {
        [TaskKind.TASK_TYPE_MAIN] = "Task_Icon_3",
        [TaskKind.TASK_TYPE_DAY] = "Task_Icon_1",
        [TaskKind.TASK_TYPE_ACH] = "Task_Icon_0",
        [TaskKind.TASK_TYPE_REWARD] = "Task_Icon_2",
    };

    private readonly StarControl m_StarControl;

    public JxUITaskItem(SceneObject root)
        : base(root)
    {
        m_StarControl = new(At<Grid>("Content/Star_Grid"));
        At("Bg/Texture_BG").OnClick(OnClick);
    }

    protected override void SetState(TaskData task, JxTaskModel model)
    {
        var isAchievement = task.Kind == TaskKind.TASK_TYPE_ACH;
        // A reached task gets its badge whatever its kind. A running achievement short of its goal
        // falls through to the empty name, as do complete and locked tasks.
        At<Sprite>("Content/Sprite_State").SpriteName = task.State switch
        {
            TaskState.TASK_STATE_RUN when task.IsReached => "NG_Task_Title_3",
            TaskState.TASK_STATE_RUN when !isAchievement => "NG_Task_Title_2",
            TaskState.TASK_STATE_NOTRECEIVE => "NG_Task_Title_1",
            _ => "",
        };
        m_StarControl.F_SetVisible(!isAchievement);
        m_StarControl.F_SetStar(model.questQuality);
        At<Label>("Content/Label").Text = isAchievement ? TaskDisplay.Points(model) : "";
        // Side tasks have no entry in Icons and borrow the look of the main task.
        SetBG(task.Kind == TaskKind.TASK_TYPE_SIDE ? TaskKind.TASK_TYPE_MAIN : task.Kind);
    }

    private void SetBG(TaskKind type)
    {
        // At most one background stays on. A kind without an entry, such as a catch task, switches
        // them all off and takes an icon named after its number.
        foreach (var kind in Icons.Keys)
            At($"Bg/Texture_{(int)kind}").SetActive(kind == type);
        At<Sprite>("Content/Type").SpriteName = Icons.GetValueOrDefault(type, $"task_type_{(int)type}");
    }

    private sealed class StarControl(Grid m_Grid)
    {
        public void F_SetStar(int count) => m_Grid.ShowTaskStars(count);

        public void F_SetVisible(bool visible) => m_Grid.SetActive(visible);
    }
}
