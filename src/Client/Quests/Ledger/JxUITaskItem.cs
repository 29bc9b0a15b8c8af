namespace Fernreach.Client.Quests.Ledger;

/// <summary>A task's row in the tabbed task screen.</summary>
public sealed class JxUITaskItem : LedgerRow
{
    /// <summary>The kinds that have a background and an icon of their own.</summary>
    private static readonly Dictionary<TaskKind, string> Icons = new()
    {
        [TaskKind.Main] = "Task_Icon_3",
        [TaskKind.Daily] = "Task_Icon_1",
        [TaskKind.Achievement] = "Task_Icon_0",
        [TaskKind.Bounty] = "Task_Icon_2",
    };

    public JxUITaskItem(SceneObject root)
        : base(root) => At("Bg/Texture_BG").OnClick(OnClick);

    protected override void SetState(TaskData task, JxTaskModel model)
    {
        var isAchievement = task.Kind == TaskKind.Achievement;
        At<Sprite>("Content/Sprite_State").SpriteName = task.State switch
        {
            TaskState.Running when task.IsReached => "NG_Task_Title_3",
            TaskState.Running when !isAchievement => "NG_Task_Title_2",
            TaskState.Offered => "NG_Task_Title_1",
            _ => "",
        };
        At<Grid>("Content/Star_Grid").ShowTaskStars(isAchievement ? 0 : model.questQuality);
        At<Label>("Content/Label").Text = isAchievement ? TaskDisplay.Points(model) : "";
        SetBG(task.Kind == TaskKind.Side ? TaskKind.Main : task.Kind);
    }

    private void SetBG(TaskKind type)
    {
        foreach (var kind in Icons.Keys)
            At($"Bg/Texture_{(int)kind}").SetActive(kind == type);
        At<Sprite>("Content/Type").SpriteName = Icons.GetValueOrDefault(type, $"task_type_{(int)type}");
    }
}
