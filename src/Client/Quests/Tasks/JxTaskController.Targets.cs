using static Fernreach.Tables.Quests.TaskConditions;

namespace Fernreach.Client.Quests.Tasks;

public sealed partial class JxTaskController
{
    private const float PopupDelay = 0.4f;
    private const string PickUpMark = "Effects/Common/1100021";

    private static readonly HashSet<string> AlwaysOpen = Numbered(
        8,
        9,
        11,
        14,
        22,
        28,
        40,
        42,
        44,
        48,
        52,
        59,
        64,
        66,
        70,
        79
    );
    private static readonly HashSet<string> WithJump = Numbered(
        6,
        11,
        13,
        14,
        15,
        16,
        25,
        37,
        38,
        39,
        40,
        41,
        42,
        46,
        47,
        49,
        50,
        51,
        52,
        57
    );

    /// <summary>Conditions that can only be met in a mode, though their tasks do not lead there.</summary>
    private static readonly (HashSet<string> Conditions, GameSystem System)[] Gated =
    [
        (Numbered(13), GameSystem.DailyBoss),
        (Numbered(15, 51, 71), GameSystem.ChampionTower),
        (Numbered(16, 74), GameSystem.Arena),
        (Numbered(39, 47, 62, 63), GameSystem.Summoning),
        (Numbered(57), GameSystem.LastStand),
        (Numbered(106), GameSystem.Guild),
    ];

    /// <summary>The ways to what is no mode. A task that is done in one is named by its line of the destinations.</summary>
    private static readonly (HashSet<string> Conditions, Action Jump)[] Jumps =
    [
        (Numbered(9), JxBackpackWindow.Create),
        (Numbered(19, 20, 22, 23), () => JxWorldMapWindow.Create(MapWindowOpenType.AreaMap)),
        (Numbered(21), () => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_RBHANDBOOK)),
        (Numbered(52), () => GetInstance().Open(TaskWindowOpenType.REWARD)),
        (Numbered(79), () => JxCharacterWindow.Create()),
        (Numbered(66), () => JxCharacterWindow.CreateForComputer()),
        (Numbered(42), () => JxPopupWindow.ShowText("TASK_JUMP_TIPS_2")),
        (Numbered(59), () => JxPopupWindow.ShowText("TASK_JUMP_TIPS_1")),
    ];

    // Read on demand, since the store may be made before the texts are loaded.
    private static IEnumerable<TaskKind> m_TaskWightList =>
        Localization.Get("TASK_CITY_SHOW_WEIGHT").Split(',').Select(kind => (TaskKind)JxUtils.ParseInt(kind));

    private static int taskCityShowMax => JxUtils.ParseInt(Localization.Get("TASK_CITY_SHOW_MAX_COUNT"));

    /// <summary>Whether a tab is open at the player's level; if not, the player is told when it will be.</summary>
    public static bool CheckTabIsOpen(TaskWindowOpenType tab)
    {
        var needed = OpeningLevel(tab);
        if (JxPlayer.sharedInstance.GetLv() >= needed)
            return true;
        JxPopupWindow.ShowText("Task_OpenLevel_Tip", needed);
        return false;
    }

    public static bool ChechJump(JxTaskModel? model) =>
        model != null && (WithJump.Contains(model.conditionType) || Destinations.OfTask(model.conditionType) != null);

    /// <summary>Whether the task is done in a window, or has a hint of its own, instead of at a place.</summary>
    public static bool HasJumpTarget(JxTaskModel? model) => JumpOf(model) != null;

    public static bool JumpToTaskTarget(JxTaskModel? model)
    {
        JumpOf(model)?.Invoke();
        return HasJumpTarget(model);
    }

    /// <summary>Whether the player can reach the place or function where the task is done.</summary>
    public bool CheckTaskIsOpen(TaskData data)
    {
        if (JxTaskModel.Of(data) is not { } model)
            return false;
        if (model.conditionType is DefeatWild or CatchWild)
            return JxSceneDataMgr.SharedInstance.GetCheckPointInfoByGrassId(model.conditionArgs2) is not { } area
                || JxSceneDataMgr.SharedInstance.IsContentCondition(area.m_unlockCondition) == null;
        return AlwaysOpen.Contains(model.conditionType)
            || Gated.Any(gate =>
                gate.Conditions.Contains(model.conditionType)
                && JxUIDataMgr.Instance.GetActivityOpenLv((int)gate.System)
            )
            || Destinations.OfTask(model.conditionType) is { IsOpen: true };
    }

    public bool IsCanTransmit() => CheckFinishMainTask(CanTransmitTaskId);

    /// <summary>What the tracker lists: kind after kind, and of each what was accepted before what is on offer or locked.</summary>
    public List<TaskData> GetCityShowAllTask() =>
        [
            .. m_TaskWightList
                .SelectMany(kind =>
                    kind switch
                    {
                        TaskKind.TASK_TYPE_MAIN => GetUnFinshTaskList(kind).Take(1),
                        TaskKind.TASK_TYPE_AREA => GetAreaTaskByWorldTask(),
                        // Their ids follow the story, and what goes on from its end matters more than an old favour.
                        TaskKind.TASK_TYPE_SIDE => GetUnFinshTaskList(kind)
                            .OrderBy(HowFarOff)
                            .ThenByDescending(task => task.taskId),
                        _ => GetUnFinshTaskList(kind).OrderBy(HowFarOff),
                    }
                )
                .Take(taskCityShowMax),
        ];

    /// <summary>A task of an area, or about one, that is done. There is no other place than the tracker to hand the latter in.</summary>
    public TaskData? GetDoneAreaTask() =>
        GetAreaTaskByWorldTask().Concat(GetWorldTask()).FirstOrDefault(task => task.IsReached);

    /// <summary>Marks the objects in this area that tasks ask for, and hides those that have been collected.</summary>
    public void F_SetPickUpTaskEff()
    {
        foreach (var task in taskList.FindAll(task => task.State == TaskState.TASK_STATE_RUN && IsLostHere(task)))
            MarkLostThing(task);
    }

    private static void MarkLostThing(TaskData task)
    {
        var path = $"static/{JxTaskModel.Of(task)!.conditionArgs}";
        // The player may be on the way here: a map that is still being built marks its lost things itself.
        if (Scene.Find(path) is not { } item)
            Log.Info($"There is nothing to pick up at {path} yet, though a task asks for it.");
        else if (task.IsReached)
            item.IsActive &= item.ChildCount == 0;
        else if (item.ChildCount == 0)
        {
            ResourceMgr.CreateBuiltIn(PickUpMark)?.AttachTo(item);
            item.Add<JxTaskPickUpItemController>(pickUp => pickUp.m_showPoint = item);
            // From now on it can be clicked.
            item.Layer = JxTagLayer.Layer_PickUpItem;
        }
    }

    /// <summary>The task that a lost thing belongs to.</summary>
    public JxTaskModel? TaskAskingFor(int objectId) =>
        JxTaskModel.Of(taskList.FindOne(task => JxTaskModel.Of(task)?.conditionArgs == objectId));

    /// <summary>The ids of lost things begin with a 9.</summary>
    private static bool IsLostHere(TaskData task) =>
        JxTaskModel.Of(task) is { conditionType: TaskConditions.Visit } model
        && $"{model.conditionArgs}".StartsWith('9')
        && JxSceneDataMgr.SharedInstance.IsCurScene(model.questBlockId);

    [Unused]
    public IEnumerator DelayShowPopup(string chat)
    {
        yield return Wait.Seconds(PopupDelay);
        JxPopupWindow.ShowPopupWindow(chat);
    }

    private static Action? JumpOf(JxTaskModel? model) =>
        Destinations.OfTask(model?.conditionType) is { } mode
            ? mode.Go
            : Array.Find(Jumps, entry => model != null && entry.Conditions.Contains(model.conditionType)).Jump;

    private static int HowFarOff(TaskData task) =>
        task.State switch
        {
            TaskState.TASK_STATE_RUN => 0,
            TaskState.TASK_STATE_NOTRECEIVE => 1,
            _ => 2,
        };

    private static SystemType? FunctionOf(TaskWindowOpenType tab) =>
        tab switch
        {
            TaskWindowOpenType.DAILT => SystemType.E_DAYTASK,
            TaskWindowOpenType.REWARD => SystemType.E_BOUNTY_MISSION,
            TaskWindowOpenType.ACHIEVEMENT => SystemType.E_ACHTASK,
            _ => null,
        };

    public static int OpeningLevel(TaskWindowOpenType tab) =>
        FunctionOf(tab) is { } function ? OpeningLevel(function) : 0;

    public static int OpeningLevel(SystemType function) =>
        JxPersonalityDataMgr
            .SharedInstance.Data.m_localSystemActiveInfoList.Find(row => row.m_systemType == (int)function)
            ?.m_activeAccountLv
        ?? 0;
}
