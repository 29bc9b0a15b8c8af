namespace Fernreach.Harness.Soaking;

/// <summary>Who plays the other side of a live soak.</summary>
public enum LiveSoak
{
    Duel,
    Bot,
}

/// <summary>Plays trials through the fight server, on clients that differ in save, speed and frame rate.</summary>
public static class LiveSoakRun
{
    /// <summary>Two sides that can only heal or fail go on for ever; they have shown enough by then.</summary>
    private const int MostSteps = 200;
    private const int StepsPerTurn = 2;

    /// <summary>The server gives a stalled match up long before this.</summary>
    private const float EndlessSeconds = 100_000;

    private static readonly TimeSpan FrameLength = TimeSpan.FromSeconds(1 / 20.0);
    private static readonly float[] Speeds = [2, 3, 5, 8];

    /// <summary>Yields a text for each trial that fails.</summary>
    public static IEnumerable<string> Failures(IEnumerable<SoakTrial> trials, LiveSoak kind) =>
        SoakRun.Failures(trials, () => Start(kind), Play);

    private static Game[] Start(LiveSoak kind)
    {
        var first = Game.Start(PreparedSave.WellStocked);
        Game[] games = kind == LiveSoak.Bot ? [first] : [first, first.Join(PreparedSave.FirstRoute, "Rival")];
        first.Sandbox.FrameLength = FrameLength;
        return games;
    }

    private static string? Play(Game[] games, SoakTrial trial)
    {
        var random = new Random(trial.Seed);
        foreach (var (game, script) in games.Zip([trial.Script, trial.FoeScript]))
            Seat(game, script, random);
        var first = games[0];
        var match = first.OpenDuel(trial.Team, games.ElementAtOrDefault(1), trial.Foes, trial.Seed);
        foreach (var (game, lead) in games.Zip([trial.Team[0], trial.Foes[0]]))
            game.Edit(player => player.Get<Matchmaking>().GrantMega(lead.id));

        int lastStep = trial.Script.Length > 0 ? StepsPerTurn * (trial.Script.Length + 1) : MostSteps;
        first.WaitUntil(() => match.IsOver || match.Steps >= lastStep, "the duel's end", EndlessSeconds);
        var fault = Difference(games)
            ?? match.VoidReason
            ?? (match.Seats.Any(seat => seat.HasLeft) ? "it stalled" : null);
        if (fault != null)
            return string.Join("\n--\n", [fault, .. games.Select(LastSeen)]);
        foreach (var game in games)
            Leave(game);
        return null;
    }

    private static void Seat(Game game, int[] script, Random random)
    {
        var (seed, speed) = (random.Next(), Speeds[random.Next(Speeds.Length)]);
        game.StepsPerFrame = 1;
        game.Run(() => SoakDuellist.Begin(script, seed, speed));
        game.StepsPerFrame = random.Next(1, 4);
    }

    private static void Leave(Game game)
    {
        game.Run(() => Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE));
        game.WaitFor(() => JxBattleEntityManager.GetInstance() == null);
        // The result is fetched now, or it would end the next duel.
        game.FetchPushes();
    }

    private static string? Difference(Game[] games)
    {
        var (one, other) = (games[0].Read(SoakDuellist.Steps), games[^1].Read(SoakDuellist.Steps));
        int step = one.Zip(other).TakeWhile(pair => pair.First == pair.Second).Count();
        return step == Math.Min(one.Length, other.Length)
            ? null
            : $"step {step + 1} differs. Before it: {one.ElementAtOrDefault(step - 1)}\nOne: {one[step]}\nOther: {other[step]}";
    }

    private static string LastSeen(Game game) => game.Read(SoakDuellist.LastSeen);
}
