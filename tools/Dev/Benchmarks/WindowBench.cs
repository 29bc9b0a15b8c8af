namespace Fernreach.Dev.Benchmarks;

/// <summary>Times the opening of every window, by playing each entry of the gallery twice in one client.</summary>
internal static class WindowBench
{
    /// <summary>Among thousands of frames some are held up by the machine, so a new record is put to the test.</summary>
    private const int Retries = 2;

    public static IEnumerable<(string Name, double Value)> Opening()
    {
        using var game = new Game().Boot().AtLoginScene().WithWindow();
        var slowest = (Ms: 0.0, Where: "");
        double slowestUntested = 0;
        foreach (var entry in GalleryEntry.All().Where(entry => entry.NeedsClient))
        {
            try
            {
                if (Play(game, entry).Window == "")
                    continue;
                var (ms, collectingMs, window) = Play(game, entry);
                slowestUntested = Math.Max(slowestUntested, ms);
                for (int retry = 0; retry < Retries && ms > slowest.Ms; retry++)
                {
                    // A collection is the game's own doing, so the second opening's stays on the bill.
                    if (Play(game, entry) is { Window: not "" } again)
                        ms = Math.Min(ms, again.Ms + Math.Max(0, collectingMs - again.CollectingMs));
                }
                if (ms > slowest.Ms)
                    slowest = (ms, $"{window} in {entry.Name}");
            }
            catch (Exception error)
            {
                Console.Error.WriteLine($"{entry.Name} could not be timed: {error.Message.Split('\n')[0]}");
            }
        }
        Console.Error.WriteLine($"The slowest window is {slowest.Where}.");
        Console.Error.WriteLine($"With no record put to the test, the longest frame took {slowestUntested:0.#} ms.");
        yield return ("window_open_ms_max", slowest.Ms);
    }

    private static (double Ms, double CollectingMs, string Window) Play(Game game, GalleryEntry entry)
    {
        game.Replay();
        if (entry.Settings.Start == GalleryStart.SignedIn)
            game.Prepare(entry.Settings.Save).SignIn();
        return game.TimeOpenings(() => entry.Play(game));
    }
}
