namespace Fernreach.Dev.Sweeps;

/// <summary>
/// Keeps the windows of the gallery open over the end of a week, and compares each with the same window opened anew.
/// Both players begin with the same save, on the same evening and with the same luck; the second signs in after midnight.
/// </summary>
public static class CalendarSweep
{
    /// <summary>A client that does nothing asks the server for news this often.</summary>
    private static readonly TimeSpan Heartbeat = TimeSpan.FromSeconds(12);

    /// <summary>Each entry takes a week, and a client's own clock counts seconds less and less finely.</summary>
    private const int WeeksPerClient = 16;

    /// <summary>Nearly all steps take less. The others begin earlier.</summary>
    private static readonly TimeSpan[] BeforeMidnight = [TimeSpan.FromMinutes(4), TimeSpan.FromMinutes(40)];

    /// <param name="isHidden">At midnight the windows lie behind another one, and their pages with them, as behind a tab.</param>
    public static IEnumerable<Overnight> Run(IEnumerable<GalleryEntry> entries, bool isHidden = false)
    {
        foreach (var some in entries.Chunk(WeeksPerClient))
        {
            using var game = new Game().Boot().AtLoginScene();
            game.Sandbox.RepeatsLuck = true;
            foreach (var entry in some)
                yield return Try(game, entry, isHidden);
        }
    }

    private static Overnight Try(Game game, GalleryEntry entry, bool isHidden)
    {
        if (entry.Settings.NotOvernight != "")
            return new(entry.Name, LeftOut: entry.Settings.NotOvernight);
        try
        {
            return BeforeMidnight
                .Select(early => Compare(game, entry, early, isHidden))
                .FirstOrDefault(found => found != null)
                ?? new(entry.Name, LeftOut: "its steps pass midnight themselves");
        }
        catch (Exception error)
        {
            return new(entry.Name) { Differences = [$"cannot be shown: {error.Message.Split('\n')[0]}"] };
        }
    }

    /// <summary>Null when it is past midnight before the window is open.</summary>
    private static Overnight? Compare(Game game, GalleryEntry entry, TimeSpan early, bool isHidden)
    {
        var time = game.Replay().Sandbox.Time;
        var sunday = time.GetUtcNow().Date.AddDays(7 - (int)time.GetUtcNow().DayOfWeek);
        var midnight = new DateTimeOffset(sunday.AddDays(1), TimeSpan.Zero);
        time.Advance(midnight - early - time.GetUtcNow());
        // The bots are there from the start, so that a ranking's week has ended for both players.
        game.Prepare(entry.Settings.Save, player => SpentDay.Spend(player, DateOnly.FromDateTime(sunday))).WithBots();
        game.Sandbox.KeepServer();

        var before = Show(game.SignIn());
        if (time.GetUtcNow() >= midnight)
            return null;
        if (game.Read(() => JxBattleManager.IsInBattleScene()))
            return new(entry.Name, LeftOut: "a battle has nothing that a day renews");

        // Both stay open equally long, since some end by themselves.
        var rest = midnight - time.GetUtcNow();
        var old = LeaveOpen(game, rest, isHidden, showsAgain: isHidden);
        Show(game.Rewind().SignIn());
        // Many windows ask the server or go back to their first page whenever they are shown, a new one too.
        var anew = LeaveOpen(game, rest, isHidden: false, showsAgain: isHidden);
        return new(entry.Name) { Differences = WindowContents.Stale(before, old, anew, entry.Settings.OwnDeeds) };

        // Whatever the entry has set in motion comes to rest meanwhile.
        WindowContents Show(Game client) => WindowContents.Of(entry.Play(client).Pass((float)Heartbeat.TotalSeconds));
    }

    private static WindowContents LeaveOpen(Game game, TimeSpan time, bool isHidden, bool showsAgain)
    {
        if (isHidden)
            ShowWindows(game, false);
        // In steps, or the server would take everybody for lost.
        for (; time > TimeSpan.Zero; time -= Heartbeat)
        {
            game.Sandbox.Time.Advance(time < Heartbeat ? time : Heartbeat);
            game.Step(2);
        }
        if (game.Server.Options.HasBots)
            game.WithBots();
        game.Pass((float)Heartbeat.TotalSeconds);
        if (showsAgain)
            ShowWindows(ShowWindows(game, false), true).Pass(1);
        return WindowContents.Of(game);
    }

    private static Game ShowWindows(Game game, bool shows) =>
        game.Run(() => JxUIWindowMgr.SharedInstance!.m_childRootTrans.SetActive(shows));
}
