namespace Fernreach.Tables.Quests;

/// <summary>How far a creature has come with a research quest (<see cref="legendQuest.questStatu"/>).</summary>
public enum LegendQuestState
{
    Locked = 0,
    InProgress = 1,
    RewardWaiting = 2,
    Done = 3,
}
