namespace Fernreach.Server.Quests.Story;

/// <summary>How far the story has come in the prepared saves.</summary>
public sealed class PreparedStory : Feature
{
    [Prepares(PreparedSave.FirstRoute)]
    private void ReachTheFirstTrainer()
    {
        var log = Get<TaskLog>();
        log.SkipStoryTo(log.Story.First(row => row.conditionType == TaskConditions.WinStage).questId);
    }

    [Prepares(PreparedSave.WellStocked)]
    private void ReachTheLastTask() => Get<TaskLog>().SkipStoryTo(Get<TaskLog>().Story.Last().questId);
}
