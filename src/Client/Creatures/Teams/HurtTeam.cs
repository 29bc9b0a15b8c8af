namespace Fernreach.Client.Creatures.Teams;

/// <summary>Reminds whoever sets out with a hurt team of the nurse. At the next click they go.</summary>
public static class HurtTeam
{
    /// <summary>Whoever turns back from the journey and clicks again is not told twice.</summary>
    private const float SecondsWarned = 60;

    /// <summary>Many double-click everything, and the second half is no answer to what they have not read yet.</summary>
    private const float DoubleClickSeconds = 0.35f;

    /// <summary>What the player has just been warned of. The rows that lead there are made anew with each change.</summary>
    private static (object? Goal, float At) _warnedOf;

    /// <param name="goal">Tells one journey from another.</param>
    public static bool Stops(object goal)
    {
        if (!JxTeamsData.IsPveFormationHurt())
            return false;
        float sinceWarned = Clock.RealTime - _warnedOf.At;
        if (goal.Equals(_warnedOf.Goal) && sinceWarned < SecondsWarned)
            return sinceWarned < DoubleClickSeconds;
        _warnedOf = (goal, Clock.RealTime);
        JxPopupWindow.ShowText("TEAM_IS_HURT");
        return true;
    }

    /// <summary>Whether it stops the walk to somebody who battles whoever comes.</summary>
    public static bool StopsAt(JxLocalNpc npc) =>
        npc.m_type == (int)NpcType.NpcType_Battle
        && !JxInstanceDataMgr.SharedInstance.IsPassLevel(npc.m_id)
        && Stops(npc.m_id);

    /// <summary>Whether it stops the walk to the trainer or the wild creatures that a task is about.</summary>
    public static bool StopsTask(TaskData task) =>
        task.State == TaskState.TASK_STATE_RUN
        && JxTaskModel.Of(task) is { LeadsToBattle: true }
        && !JxTaskController.CheckTaskComponent(task, isCheck: true)
        && Stops(task.id);
}
