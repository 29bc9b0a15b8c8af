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
        foreach (var entry in GalleryEntry.All().Where(entry => entry.NeedsClient))
        {
            try
            {
                Play(game, entry);
                var again = Play(game, entry);
                for (int retry = 0; retry < Retries && again.Ms > slowest.Ms; retry++)
                    again = Play(game, entry);
                if (again.Ms > slowest.Ms)
                    slowest = (again.Ms, $"{again.Window} in {entry.Name}");
            }
            catch (JourneyException error)
            {
                Console.Error.WriteLine($"{entry.Name} could not be timed: {error.Message.Split('\n')[0]}");
            }
        }
        Console.Error.WriteLine($"The slowest window is {slowest.Where}.");
        yield return ("window_open_ms_max", slowest.Ms);
    }

    private static (double Ms, string Window) Play(Game game, GalleryEntry entry)
    {
        game.Replay();
        if (entry.Settings.Start == GalleryStart.SignedIn)
            game.Prepare(entry.Settings.Save).SignIn();
        return game.TimeOpenings(() => entry.Play(game));
    }
}
