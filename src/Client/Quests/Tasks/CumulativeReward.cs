namespace Fernreach.Client.Quests.Tasks;

/// <summary>The way to the next reward for many daily tasks, or for achievement points.</summary>
/// <param name="Total">0 when there is nothing left to earn.</param>
public readonly record struct CumulativeReward(int Count, int Total, int DropId)
{
    public static CumulativeReward Daily =>
        IsDayOver ? new(Tasks.DayTaskCount, 0, 0) : new(Tasks.DayTaskCount, DailyTotal, Tasks.GetDayCumulateReward());
    public static CumulativeReward Achievement => OfRung(Tasks.AchCount, Tasks.AchIndex);
    public static int DailyTotal => JxDailyQuestConfig.GetInstance().dailyQuestTotalCount;

    public bool CanClaim => Total > 0 && Count >= Total;
    public float Fraction => Total > 0 ? (float)Count / Total : 1;
    public string CountText =>
        Total > 0 ? Localization.Format("COUNT_TIPS", Count, Total)
        : Count > 0 ? $"{Count}"
        : "–";
    public string PointsText =>
        $"{Localization.Get("TASK_NEED_ACH_POINT")} {(Total > 0 ? TaskDisplay.Tally(Count, Total, CanClaim) : CountText)}";

    private static JxTaskController Tasks => JxTaskController.GetInstance();

    /// <summary>Whether the tasks that are left today are too few for another gift.</summary>
    private static bool IsDayOver =>
        Tasks.GetDayTaskList() is { Count: > 0 } tasks
        && Tasks.DayTaskCount + tasks.Count(task => task.State != TaskState.TASK_STATE_COMPLETE) < DailyTotal;

    public static CumulativeReward OfRung(int points, int index) =>
        JxAchievementQuestConfig.GetInstance().Get(index) is { } rung
            ? new(points, rung.achievementPoint, rung.achivementSpeDrop)
            : new(points, 0, 0);
}
