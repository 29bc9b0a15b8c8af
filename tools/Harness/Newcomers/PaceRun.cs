namespace Fernreach.Harness.Newcomers;

/// <summary>
/// Plays the story as a practised player who follows it, does the favours on the way, claims what is ready, looks after
/// the team and tries each function once when it opens, and tells how long that takes and how the battles go.
/// </summary>
/// <remarks>
/// The clock of the game counts what the game itself takes: walks, battles at double speed, talks, rewards. To it comes
/// what a person needs where a newcomer taps at once.
/// </remarks>
public sealed class PaceRun
{
    /// <summary>To read a line, to choose a move, and to find the next button.</summary>
    private const float SecondsPerLine = 1.5f,
        SecondsPerMove = 1.5f,
        SecondsPerTap = 0.8f;

    /// <summary>To open the creature window, find what has become possible, and do it.</summary>
    private const float SecondsPerCare = 8;
    private const float SecondsPerClaim = 4;

    /// <summary>To read what a mode is about and play its first battle, and to look round a new window.</summary>
    private const float MinutesPerMode = 0.5f,
        MinutesPerWindow = 0.1f;

    private static readonly string[] Starters = ["RedBall", "BlueBall", "GreenBall"];
    private static readonly TaskKind[] Claimed =
    [
        TaskKind.TASK_TYPE_DAY,
        TaskKind.TASK_TYPE_ACH,
        TaskKind.TASK_TYPE_WORLD,
    ];

    private readonly GameTables _tables = GameTables.Load(Installation.PackagedFolder);
    private readonly Dictionary<int, double> _minutesAtLevel = [];
    private readonly Dictionary<int, (int Given, int Unused)> _potionsAtLevel = [];
    private readonly List<StoryCourse.TrainerBattle> _battles = [];
    private double _pauses;
    private int _potionExp,
        _potionExpGiven;
    private DateTimeOffset _start;

    private readonly Action<string> _tell;

    private PaceRun(bool isCareless, Action<string> tell) => (IsCareless, _tell) = (isCareless, tell);

    public bool IsCareless { get; }
    public IReadOnlyList<StoryCourse.TrainerBattle> Battles => _battles;

    /// <summary>The first battle against each trainer.</summary>
    public IEnumerable<StoryCourse.TrainerBattle> FirstTries => _battles.DistinctBy(battle => battle.Npc);

    public int Level => _minutesAtLevel.Keys.DefaultIfEmpty(1).Max();
    public double Minutes { get; private set; }
    public string Team { get; private set; } = "";

    /// <summary>Why the run ended early, if it did.</summary>
    public string? Stuck { get; private set; }

    /// <summary>When a level was reached; not a number if it was not.</summary>
    public double MinutesAt(int level) => _minutesAtLevel.GetValueOrDefault(level, double.NaN);

    /// <summary>When a level was reached: the experience in all potions given until then, in drops, and how many lay unused.</summary>
    public (int Given, int Unused) PotionsAt(int level) => _potionsAtLevel.GetValueOrDefault(level);

    /// <param name="luck">Decides the starter, and whom the player meets and catches.</param>
    /// <param name="isCareless">Whether the player does without a thought in battle, though not for the team.</param>
    /// <param name="tell">Hears what happens, with its minute.</param>
    public static PaceRun Play(int luck, bool isCareless, Action<string> tell)
    {
        var run = new PaceRun(isCareless, tell);
        using var sandbox = new Sandbox { Luck = luck };
        using var game = new Game(sandbox);
        try
        {
            game.Boot().Run(() => Rng.Seed(luck));
            run.Play(game, luck);
        }
        catch (JourneyException stuck)
        {
            run.Stuck = stuck.Message.Split('\n')[0];
            tell(stuck.Message);
        }
        return run;
    }

    private void Play(Game game, int luck)
    {
        _start = game.Sandbox.Time.GetUtcNow();
        var newcomer = Newcomer.SignUp(game);
        (newcomer.Starter, newcomer.DoesFavours) = (Starters[luck % Starters.Length], true);
        newcomer.IsCareless = IsCareless;
        int id = game.Read(() => JxPlayer.sharedInstance.GetId());
        newcomer.Tapping += target =>
        {
            _pauses += PauseAt(target);
            Note(game);
        };
        int task = newcomer.MainTask;
        var course = new StoryCourse(game, newcomer) { TaskDone = AfterTask };
        try
        {
            foreach (var battle in course.Play())
                Add(battle);
        }
        catch (JourneyException)
        {
            // Whoever is stuck mostly loses to the same trainer again and again.
            foreach (var battle in course.Unfinished)
                Add(battle);
            throw;
        }
        var team = game.Team();
        Team = string.Join(", ", team.Select(card => $"{_tables.Species(card.cardId)!.m_name} {card.level}"));

        void Add(StoryCourse.TrainerBattle battle)
        {
            _battles.Add(battle);
            _tell($"{Minutes, 6:0.0}  {battle}");
        }

        void AfterTask(int given)
        {
            Note(game);
            _tell($"{Minutes, 6:0.0}  level {Level}: {_tables.Task(task)!.questName}");
            task = newcomer.MainTask;
            game.Server.Edit(id, Claim);
            _pauses += SecondsPerCare * given;
        }
    }

    private static float PauseAt(string target) =>
        target.Contains("Line/Tap") ? SecondsPerLine
        : target.Contains("skillBtn") ? SecondsPerMove
        : SecondsPerTap;

    private void Note(Game game)
    {
        int level = game.Read(() => JxPlayer.sharedInstance.GetLv());
        for (int reached = _minutesAtLevel.Count == 0 ? 1 : Level + 1; reached <= level; reached++)
        {
            Minutes = Elapsed();
            _minutesAtLevel[reached] = Minutes;
            foreach (var function in _tables.Personality.m_localSystemActiveInfoList)
                if (function.m_activeAccountLv == reached && reached > 1)
                    _pauses += 60 * (function.m_systemSort > 0 ? MinutesPerMode : MinutesPerWindow);
        }
        Minutes = Elapsed();
        CountPotions(game, level);

        double Elapsed() => (game.Sandbox.Time.GetUtcNow() - _start).TotalMinutes + _pauses / 60;
    }

    private void CountPotions(Game game, int level)
    {
        var (exp, count) = game.Read(NewcomerEyes.Potions);
        _potionExpGiven += Math.Max(exp - _potionExp, 0);
        _potionExp = exp;
        _potionsAtLevel.TryAdd(level, (_potionExpGiven / ChallengeRules.ExpPotions[^1].Exp, count));
    }

    /// <summary>Takes the rewards of the day's tasks, the feats and the areas that are done.</summary>
    private void Claim(Player player)
    {
        var log = player.Get<TaskLog>();
        foreach (var kind in Claimed)
        foreach (var task in log.OfKind(kind))
            if (task is { IsReached: true, State: TaskState.TASK_STATE_RUN })
            {
                log.Finish(task);
                _pauses += SecondsPerClaim;
            }
    }
}
