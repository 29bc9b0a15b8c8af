namespace Fernreach.Harness.Soaking;

/// <summary>Plays trials one after another in one client, and in a new one after a failure.</summary>
public static class SoakRun
{
    /// <summary>The referee gives up long before this.</summary>
    private const float EndlessSeconds = 100_000;

    /// <summary>Battles do not depend on the frame rate, and long frames save time.</summary>
    internal static readonly TimeSpan FrameLength = TimeSpan.FromSeconds(1 / 20.0);

    public static SoakPlan Plan() => new(GameTables.Load(Installation.PackagedFolder));

    /// <summary>Yields a text for each trial that fails.</summary>
    public static IEnumerable<string> Failures(IEnumerable<SoakTrial> trials) =>
        Failures(trials, () => [Game.Start(PreparedSave.WellStocked)], (games, trial) => Play(games[0], trial));

    /// <param name="start">Starts the clients; the first owns the sandbox.</param>
    /// <param name="play">Says what went wrong, if anything did.</param>
    public static IEnumerable<string> Failures(
        IEnumerable<SoakTrial> trials,
        Func<Game[]> start,
        Func<Game[], SoakTrial, string?> play
    )
    {
        Game[]? games = null;
        try
        {
            foreach (var trial in trials)
            {
                games ??= start();
                if (FaultOf(() => play(games, trial)) is not { } fault)
                    continue;
                games[0].Dispose();
                games = null;
                yield return $"{trial.Name}: {fault}";
            }
        }
        finally
        {
            games?[0].Dispose();
        }
    }

    private static string? FaultOf(Func<string?> play)
    {
        try
        {
            return play();
        }
        catch (JourneyException error)
        {
            return error.Message;
        }
    }

    private static string? Play(Game game, SoakTrial trial)
    {
        var (_, team, foes, script, foeScript, subject, isByHand, isWild) = trial;
        int seed = trial.Seed;
        game.Sandbox.FrameLength = FrameLength;
        game.Run(() => SoakReferee.Open(team, foes, script, foeScript, seed, isByHand, isWild));
        if (!isWild)
            game.PastIntro();
        game.WaitFor(() => SoakReferee.IsOver(), EndlessSeconds);
        if (game.Read(SoakReferee.Fault) is { } fault)
            return $"{fault}\n{string.Join('\n', game.LogLines.TakeLast(12))}";
        game.WaitFor(() => JxBattleEntityManager.GetInstance() == null);
        return subject == 0 || game.Read(() => SoakReferee.HasUsed(subject)) ? null : "it was never used";
    }
}
