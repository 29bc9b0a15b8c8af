/*
 * Plays each trial as a battle between several clients and checks that they all saw the same
 * steps. Start or DungeonSoak.Start opens the clients, which serve for one trial after another;
 * Play or PlayInDungeon then seats them with their scripts, opens the battle, waits for its end or
 * a step limit and compares what SoakDuellist noted in each. A trial that passes returns null
 * after every client has left the battle, so that the next can begin. One that fails returns its
 * fault and each client's last state at once, without leaving.
 */
namespace Fernreach.Harness.Soaking;

/// <summary>The kind of battle of a live soak, and who plays its other sides.</summary>
public enum LiveSoak
{
    Duel,
    /// <summary>
    /// Has one client only, so OpenDuel gets null for the rival and there are no steps to compare.
    /// </summary>
    Bot,

    /// <summary>Four clients; the plain and the SD kind take turns.</summary>
    Royal,
    Pair,

    /// <summary>Two clients against a foe, through the game server.</summary>
    Dungeon,
}

/// <summary>Plays trials through the fight server, on clients that differ in save, speed and frame rate.</summary>
public static class LiveSoakRun
{
    /// <summary>Two sides that can only heal or fail go on for ever; they have shown enough by then.</summary>
    private const int MostSteps = 200;
    /// <summary>
    /// Turns the length of a script into a number of steps, for the limit in LastStep.
    /// </summary>
    private const int StepsPerTurn = 2;

    /// <summary>The server gives a stalled match up long before this.</summary>
    private const float EndlessSeconds = 100_000;

    private static readonly float[] Speeds = [2, 3, 5, 8];

    /// <summary>Yields a text for each trial that fails.</summary>
    public static IEnumerable<string> Failures(IEnumerable<SoakTrial> trials, LiveSoak kind) =>
        kind == LiveSoak.Dungeon
            ? SoakRun.Failures(trials, DungeonSoak.Start, PlayInDungeon)
            : SoakRun.Failures(trials, () => Start(kind), (games, trial) => Play(games, trial, kind));

    private static Game[] Start(LiveSoak kind)
    {
        var first = Game.Start(PreparedSave.WellStocked);
        int rivals = kind switch
        {
            LiveSoak.Bot => 0,
            LiveSoak.Duel => 1,
            _ => 3,
        };
        Game[] games =
        [
            first,
            .. Enumerable.Range(1, rivals).Select(i => first.Join(PreparedSave.FirstRoute, $"Rival{i}")),
        ];
        first.Sandbox.FrameLength = SoakRun.FrameLength;
        return games;
    }

    private static string? Play(Game[] games, SoakTrial trial, LiveSoak kind)
    {
        var random = new Random(trial.Seed);
        // Zip stops at the shorter list, so a duel uses the first two scripts and a bot battle
        // just the first. With four clients, the first and last share one script and the middle
        // two the other.
        foreach (var (game, script) in games.Zip([trial.Script, trial.FoeScript, trial.FoeScript, trial.Script]))
            Seat(game, script, random);
        var first = games[0];
        var teams = trial.FourTeams();
        var match = kind switch
        {
            LiveSoak.Royal => games.OpenBattleOfFour(
                trial.Seed % 2 == 0 ? ManySidedBattle.Royal : ManySidedBattle.RoyalSD,
                teams,
                trial.Seed
            ),
            LiveSoak.Pair => games.OpenBattleOfFour(ManySidedBattle.Pairs, teams, trial.Seed),
            _ => first.OpenDuel(trial.Team, games.ElementAtOrDefault(1), trial.Foes, trial.Seed),
        };
        foreach (var (game, lead) in games.Zip(teams.Select(team => team[0])))
            game.Edit(player => player.Get<Matchmaking>().GrantMega(lead.id));

        first.WaitUntil(() => match.IsOver || match.Steps >= LastStep(trial), "the battle's end", EndlessSeconds);
        // The first fault found is the one reported: differing steps come before the match's own
        // reason for being void, and that before a seat that was left.
        var fault = Difference(games)
            ?? match.VoidReason
            ?? (match.Seats.Any(seat => seat.HasLeft) ? "it stalled" : null);
        if (fault != null)
            return string.Join("\n--\n", [fault, .. games.Select(LastSeen)]);
        // A match cut off at the step limit is not over yet. Closing the scene on every client
        // comes first, and only then is its end awaited.
        foreach (var game in games)
            game.Run(() => Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE));
        first.WaitUntil(() => match.IsOver, "the settlement");
        foreach (var game in games)
            Leave(game);
        return null;
    }

    private static string? PlayInDungeon(Game[] games, SoakTrial trial)
    {
        var (random, lastStep) = (new Random(trial.Seed), LastStep(trial));
        // DungeonSoak.Start leaves the frame length alone, unlike Start, so it is set here.
        games[0].Sandbox.FrameLength = SoakRun.FrameLength;
        foreach (var (game, script) in games.Zip([trial.Script, trial.FoeScript]))
            Seat(game, script, random);
        DungeonSoak.Open(games, trial);
        // A client is also done when its manager is gone, since the pattern matches only a fight
        // still running.
        foreach (var game in games)
            game.WaitFor(
                () => JxTeamPveMgr.Instance is not { IsOver: false } || SoakDuellist.Steps().Length >= lastStep,
                EndlessSeconds
            );
        if (
            (Difference(games) ?? (games.Any(game => game.Read(DungeonSoak.HasStalled)) ? "it stalled" : null)) is
            { } fault
        )
            return string.Join("\n--\n", [fault, .. games.Select(LastSeen)]);
        games[0].Edit(player => player.Get<DungeonFights>().Abandon());
        foreach (var game in games)
            game.FetchPushes().Run(JxBattleUICtrl.BackToCity);
        foreach (var game in games)
            Leave(game);
        return null;
    }

    /// <summary>
    /// A script of 9 entries allows 2 * (9 + 1) = 20 steps; without a script the limit is 200.
    /// </summary>
    private static int LastStep(SoakTrial trial) =>
        trial.Script.Length > 0 ? StepsPerTurn * (trial.Script.Length + 1) : MostSteps;

    /// <summary>
    /// The draws come from the trial's seed in a fixed order, client by client. Adding or moving
    /// one changes the seeds, speeds and frame rates with which a known trial is replayed.
    /// </summary>
    private static void Seat(Game game, int[] script, Random random)
    {
        var (seed, speed) = (random.Next(), Speeds[random.Next(Speeds.Length)]);
        // The client runs on every sandbox step while its duellist is set up. Afterwards it runs
        // on every step, every second or every third, as the upper bound of Next is exclusive.
        game.StepsPerFrame = 1;
        game.Run(() => SoakDuellist.Begin(script, seed, speed));
        game.StepsPerFrame = random.Next(1, 4);
    }

    private static void Leave(Game game)
    {
        game.WaitFor(() => JxBattleEntityManager.GetInstance() == null && ManySidedDriver.Running == null);
        // The result is fetched now, or it would end the next duel.
        game.FetchPushes();
    }

    /// <summary>
    /// Each other client is compared with the first, and the earliest client that differs is
    /// reported.
    /// </summary>
    private static string? Difference(Game[] games) =>
        games
            .Skip(1)
            .Select(game => Difference(games[0].Read(SoakDuellist.Steps), game.Read(SoakDuellist.Steps)))
            .FirstOrDefault(difference => difference != null);

    private static string? Difference(string[] one, string[] other)
    {
        // Counts the equal steps at the start. A client that merely lags is no fault: a, b, c
        // against a, b gives 2, the shorter length, and so null. Against a, x it gives 1, reported
        // as step 2 with a before it. If the very first step differs, the text before it is blank.
        int step = one.Zip(other).TakeWhile(pair => pair.First == pair.Second).Count();
        return step == Math.Min(one.Length, other.Length)
            ? null
            : $"step {step + 1} differs. Before it: {one.ElementAtOrDefault(step - 1)}\nOne: {one[step]}\nOther: {other[step]}";
    }

    private static string LastSeen(Game game) => game.Read(SoakDuellist.LastSeen);
}
