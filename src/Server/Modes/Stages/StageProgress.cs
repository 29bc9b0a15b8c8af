/*
 * Keeps the player's record of stages and chapters and tells the client which stages are open.
 * Admit checks attempts and rest before a stage starts, and Record stores the win afterwards.
 * Changes raise _hasChanged, on which Flush pushes one full list; Describe builds that list and
 * lowers the flag. Code that alters a record should go through EditLevel or EditChapter, which
 * store it and raise the flag.
 */
namespace Fernreach.Server.Modes.Stages;

public sealed class StageProgressState() : SavedState("stageprogress")
{
    public Dictionary<int, Chapter> Chapters { get; set; } = [];
    public Dictionary<int, Level> Levels { get; set; } = [];

    /// <summary>When each beaten trainer is ready for a rematch in the field.</summary>
    public Dictionary<int, DateTimeOffset> RestsUntil { get; set; } = [];
}

/// <summary>
/// Which trainers the player has beaten, and how well. A chapter is an open area with trainers; its stages open one
/// after the other, and none before the story has come to its trainer.
/// </summary>
public sealed class StageProgress : Feature<StageProgressState>
{
    /// <summary>
    /// Lowered whenever the list is built, so a request that has just been answered with it causes
    /// no second push.
    /// </summary>
    private bool _hasChanged;

    /// <summary>A stage's record, to be changed and pushed when the request ends.</summary>
    public Level EditLevel(int npcId)
    {
        _hasChanged = true;
        // LevelOf may return a new record that is in no dictionary; storing it here is what makes
        // the caller's changes last.
        return State.Levels[npcId] = LevelOf(npcId);
    }

    public Chapter EditChapter(int areaId)
    {
        _hasChanged = true;
        return State.Chapters[areaId] = ChapterOf(areaId);
    }

    /// <summary>
    /// For a stage without a record this returns a blank one and does not store it.
    /// </summary>
    public Level LevelOf(int npcId) => State.Levels.GetValueOrDefault(npcId) ?? new() { id = npcId };

    public Chapter ChapterOf(int areaId) => State.Chapters.GetValueOrDefault(areaId) ?? new() { id = areaId };

    public int TotalStars => Tables.Scene.m_NpcList.Where(npc => npc.IsStage).Sum(npc => LevelOf(npc.m_id).star);

    public IEnumerable<JxLocalNpc> StagesOf(int areaId) =>
        Tables.Scene.m_NpcList.Where(npc => npc.IsStage && npc.m_areaId == areaId).OrderBy(npc => npc.m_id);

    public int StarsOf(int areaId) => StagesOf(areaId).Sum(npc => LevelOf(npc.m_id).star);

    /// <summary>
    /// A trainer without an entry falls back to Now and so counts as rested.
    /// </summary>
    public bool IsRested(int npcId) => State.RestsUntil.GetValueOrDefault(npcId, Now) <= Now;

    /// <summary>
    /// A daily limit of zero or less means no limit.
    /// </summary>
    public bool HasAttempts(JxLocalNpc npc) =>
        npc.m_ChallengeTimesPerDay <= 0
        || LevelOf(npc.m_id).attackTimes < npc.AttemptsAllowed(LevelOf(npc.m_id).boughtTimes);

    public void RequireAttempts(JxLocalNpc npc) =>
        Require(HasAttempts(npc), $"{npc.m_name} has battled enough for today.");

    public void RequireRested(JxLocalNpc npc) => Require(IsRested(npc.m_id), $"{npc.m_name} is still resting.");

    public override void Flush()
    {
        if (_hasChanged)
            Send();
    }

    [AtLogin(LoginPhase.Progress)]
    [Renewed]
    private void Send() => Push(ProtocolId.E_GET_CHAPTERS_1201, Describe());

    [Handles(ProtocolId.E_GET_CHAPTERS_1201)]
    private GetChaptersSC Describe()
    {
        _hasChanged = false;
        var list = new GetChaptersSC();
        var trainers = Tables.Scene.m_NpcList.Where(npc => npc.m_type == (int)NpcType.NpcType_Battle);
        // GroupBy keeps the order of its input, so sorting by id first decides the order in which
        // an area's stages open.
        foreach (var area in trainers.OrderBy(npc => npc.m_id).GroupBy(npc => npc.m_areaId))
        {
            if (Tables.Area(area.Key) is not { } row || !Get<Whereabouts>().Meets(row.m_unlockCondition))
                continue;
            list.chapters.Add(ChapterOf(area.Key));
            var isNext = true;
            foreach (var npc in area)
            {
                var level = LevelOf(npc.m_id);
                var rest = State.RestsUntil.GetValueOrDefault(npc.m_id, Now) - Now;
                level.remainingRefreshTime = Math.Max(0, (int)Math.Ceiling(rest.TotalSeconds));
                // By the first of all the client knows that there are stages.
                var hasCome = list.levels.Count == 0 || !Get<TaskLog>().WillSendToBeat(npc.m_id);
                // With stage A passed and B and C not, A and B are listed and C is held back,
                // because B turns isNext off. Trainers that are no stages are listed regardless
                // and leave isNext as it was.
                if ((isNext && hasCome) || level.passed || !npc.IsStage)
                    list.levels.Add(level);
                isNext &= level.passed || !npc.IsStage;
            }
        }
        return list;
    }

    [Listens]
    private void Admit(StageStarting starting)
    {
        RequireAttempts(starting.Npc);
        // A task that asks for this battle lifts the rest, but not the daily attempts checked
        // above.
        if (!Get<TaskLog>().AsksForBattleWith(starting.Npc.m_id))
            RequireRested(starting.Npc);
    }

    [Listens]
    private void Record(BattleWon won)
    {
        if (won.Npc is not { m_type: (int)NpcType.NpcType_Battle } npc)
            return;
        // The better star count stays: winning with 2 after 3 leaves 3.
        var level = EditLevel(npc.m_id);
        (level.passed, level.star) = (true, Math.Max(level.star, won.Stars));
        // A battle from an earlier day must not use up one of today's attempts.
        if (won.IsOfToday)
            level.attackTimes++;
        State.RestsUntil[npc.m_id] = Now.AddSeconds(npc.m_refreshTime);
    }

    /// <summary>
    /// Uses |= so that finishing another kind of task keeps a flag that is already raised.
    /// </summary>
    [Listens]
    private void OpenChapters(TaskFinished finished) => _hasChanged |= finished.Task.Kind == TaskKind.TASK_TYPE_MAIN;

    [Listens]
    private void OpenChapters(PlayerLevelled _) => _hasChanged = true;

    [Listens]
    private void RenewAttempts(NewDay _)
    {
        // Passed stages, stars and rest times outlast the day.
        foreach (var level in State.Levels.Values)
            (level.attackTimes, level.boughtTimes) = (0, 0);
    }
}
