namespace Fernreach.Dev.Commands;

/// <summary>
/// What each level brings, from the first to the last, and how many days it takes a player who does what comes round
/// every day: the daily tasks, the bounties, the kings and a few trainers.
/// </summary>
internal sealed class LevelTable(GameTables tables)
{
    /// <summary>Beyond this level nothing new is promised.</summary>
    public const int LastStep = 60;

    /// <summary>So many levels may pass without anything new.</summary>
    public const int LongestWait = 3;

    private const int LastLevel = 100;

    /// <summary>Half an hour's worth.</summary>
    private const int TrainersADay = 10;
    private const int KingsADay = 2;

    /// <summary>Battles with trainers pay half as much again.</summary>
    private const float TrainerBonus = 1.5f;

    private static readonly Dictionary<TaskKind, string> Requests = new()
    {
        [TaskKind.TASK_TYPE_SIDE] = "favour",
        [TaskKind.TASK_TYPE_REWARD] = "bounty",
        [TaskKind.TASK_TYPE_CATCH] = "request",
    };

    private readonly ILookup<int, string> _news = News(tables)
        .Distinct()
        .ToLookup(entry => entry.Level, entry => entry.What);

    public IEnumerable<string> Lines()
    {
        yield return $"{"Lv.", 4}{"days", 6}   new";
        foreach (int level in Enumerable.Range(1, LastLevel))
            yield return $"{level, 4}{tables.UserData.m_expInfoList[level - 1].m_exp / ExpADay(level), 6:0.0}   {string.Join(", ", _news[level])}";
    }

    /// <summary>The levels with which a stretch begins that is too long.</summary>
    public IEnumerable<int> EmptyStretches() =>
        Enumerable
            .Range(1, LastStep - LongestWait + 1)
            .Where(level => !Enumerable.Range(level, LongestWait).Any(_news.Contains));

    private static IEnumerable<(int Level, string What)> News(GameTables tables) =>
        [
            .. tables.Personality.m_localSystemActiveInfoList.Select(row => (row.m_activeAccountLv, row.m_systemName)),
            .. FixedFoe.All(tables).Select(foe => (LevelOf(tables, foe), KindOf(foe))),
            .. tables
                .Tasks.m_taskList.Where(task => Requests.ContainsKey((TaskKind)task.questType) && task.questNeedLv > 0)
                .Select(task => (task.questNeedLv, $"{Requests[(TaskKind)task.questType]} {task.questName}")),
            .. tables
                .Tasks.m_taskList.Where(task =>
                    task.questType == (int)TaskKind.TASK_TYPE_ACH
                    && task.conditionType is TaskConditions.PlayerLevel or TaskConditions.CreatureLevel
                )
                .Select(task => (task.conditionArgsNum, $"feat {task.questName}")),
            .. from species in tables.Pets.m_characterList
            let step = tables.Pets.EvolutionOf(species)
            where species.m_isInPetindex == 1 && species.m_superiorId != 0 && step?.m_needLv > 0
            select (step.m_needLv, $"{species.m_name} evolves"),
            .. tables.Pets.m_upgradeCondList.Select(step => (step.m_needLv, $"quality {step.m_qualityLv + 1}")),
        ];

    /// <summary>That of its strongest creature, or at which its ground opens.</summary>
    private static int LevelOf(GameTables tables, FixedFoe foe) =>
        Math.Max(
            foe.Enemies.Max(id => tables.Enemy(id)!.m_lv),
            tables.Scene.m_RewardInstanceList.Find(ground => ground.enemyId == foe.Id)?.lvUnlock ?? 0
        );

    /// <summary>The six bosses of a difficulty are one thing, and so are the four kings.</summary>
    private static string KindOf(FixedFoe foe)
    {
        string[] words = foe.Name.Split(' ');
        return words[0] is "boss" or "king" or "dungeon" ? $"{words[0]} {words[^1]}" : foe.Name;
    }

    private float ExpADay(int level)
    {
        var daily = tables
            .Tasks.m_taskList.Where(task => task.questType == (int)TaskKind.TASK_TYPE_DAY)
            .Sum(task => ExpOf(task.questDrop));
        var bounties = tables
            .Tasks.m_taskList.Where(task =>
                task.questType == (int)TaskKind.TASK_TYPE_REWARD && task.questNeedLv <= level
            )
            .Select(task => ExpOf(task.questDrop))
            .OrderDescending()
            .Take(tables.Tasks.m_rewardConfig!.m_rewardFinishNum)
            .Sum();
        return daily + bounties + TrainersADay * Best("stage") + KingsADay * Best("king");

        float Best(string kind) =>
            FixedFoe
                .All(tables)
                .Where(foe => foe.Name.StartsWith(kind) && LevelOf(tables, foe) <= level)
                .Select(foe => TrainerBonus * foe.Enemies.Sum(id => tables.Enemy(id)!.m_exp))
                .DefaultIfEmpty()
                .Max();
    }

    private int ExpOf(int dropId) =>
        tables
            .Drop(dropId)!
            .m_dropInfoList.Where(entry => entry.m_itemId == (int)ItemId.E_PLAYER_EXP)
            .Sum(entry => entry.m_amount);
}
