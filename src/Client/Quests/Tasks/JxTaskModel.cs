/*
 * Wraps a row of the task table in read-only properties and derives from it what kind of task it
 * is. JxTaskModelManager loads the models, and Of leads from a player's TaskData to the model of
 * its taskId. The properties read through to the wrapped row, so they hold only default values
 * until Load has succeeded.
 */
namespace Fernreach.Client.Quests.Tasks;

/// <summary>One row of the task table, as the game reads it.</summary>
public sealed class JxTaskModel : IJxModel
{
    /// <summary>
    /// Starts as an empty row so that the properties can be read before Load, which swaps the whole
    /// row.
    /// </summary>
    private JxLocalTaskInfo _row = new();

    public int questId => _row.questId;
    public int preQuestId => _row.preQuestId;
    public int nextQuestId => _row.nextQuestId;
    public string questName => _row.questName;
    public int questNeedLv => _row.questNeedLv;
    public int questType => _row.questType;
    public int questAchivementPoint => _row.questAchivementPoint;
    public int questQuality => _row.questQuality;
    public string questTarget => _row.questTarget;
    public string conditionType => _row.conditionType;
    public int conditionArgs => _row.conditionArgs;
    public int conditionArgsNum => _row.conditionArgsNum;
    public int questDrop => _row.questDrop;
    public int completeNpc => _row.completeNpc;
    public int questDialogBefore => _row.questDialogBefore;
    public int questDialogMiddle => _row.questDialogMiddle;
    public int questDialogAfter => _row.questDialogAfter;
    public int questTips => _row.questTips;
    public int conditionArgs2 => _row.conditionArgs2;
    public float conditionArgs3 => _row.conditionArgs3;
    public string questDescription => _row.questDescription;
    public int questBlockId => _row.questBlockId;
    public int questDialogBegin => _row.questDialogBegin;
    public int moveId => _row.moveId;
    public int distance => _row.distance;

    [Unused]
    public bool isAutoComplete => _row.isAutoComplete;

    [Unused]
    public int contribution => _row.contribution;

    /// <summary>Whether the task only asks to see somebody, and so is done by coming to hand it in.</summary>
    public bool IsPlainVisit => conditionType == TaskConditions.Visit && questBlockId == 0;

    /// <summary>
    /// Covers only the two NPC fights; LeadsToBattle builds on it and adds wild creatures and
    /// stages.
    /// </summary>
    public bool IsBattle => conditionType is TaskConditions.BeatNpc or TaskConditions.FightNpc;

    /// <summary>Whether the walk to its target ends in a battle.</summary>
    public bool LeadsToBattle =>
        IsBattle
        || conditionType is TaskConditions.DefeatWild or TaskConditions.CatchWild
        || (conditionType == TaskConditions.WinStage && conditionArgs != 0);

    /// <summary>
    /// Looks up by taskId, the table's key, not by the instance id in task.id. The result can be
    /// null, so callers test it before use.
    /// </summary>
    public static JxTaskModel? Of(TaskData? task) =>
        task == null ? null : JxTaskModelManager.GetInstance().Get(task.taskId);

    public int GetId() => questId;

    /// <summary>
    /// The index is a position in the task list, not a questId. Out of range, even when negative,
    /// ElementAtOrDefault gives null, so the method returns false and keeps the row it had.
    /// </summary>
    public bool Load(int index)
    {
        if (JxTaskDataMgr.SharedInstance.GetTaskInfoList().ElementAtOrDefault(index) is not { } row)
            return false;
        _row = row;
        return true;
    }

    /// <summary>
    /// Matches part of the text, so a conditionType that holds either code among other characters
    /// counts too.
    /// </summary>
    public bool IsMythicalAnimalTask() =>
        conditionType.Contains("QuestType_56") || conditionType.Contains("QuestType_58");

    public override string ToString() => $"{questId} {preQuestId} {nextQuestId} {questName} {questNeedLv} {questType} ";
}

public sealed class JxTaskModelManager : JxModelManager<JxTaskModel, JxTaskModelManager>
{
    public override bool InitLoad() => LoadData();
}
