using System.Text.RegularExpressions;

namespace Fernreach.Dev.Sweeps;

/// <summary>
/// Keeps the windows of the gallery open over the end of a week, and compares each with the same window opened anew.
/// Both players begin with the same save, on the same evening and with the same luck; the second signs in after midnight.
/// </summary>
public static partial class CalendarSweep
{
    /// <summary>A client that does nothing asks the server for news this often.</summary>
    private static readonly TimeSpan Heartbeat = TimeSpan.FromSeconds(12);

    /// <summary>Each entry takes a week, and a client's own clock counts seconds less and less finely.</summary>
    private const int WeeksPerClient = 16;

    /// <summary>A count that runs differs by the time between the two players.</summary>
    private const int SecondsApart = 300;

    /// <summary>Nearly all steps take less. The others begin earlier.</summary>
    private static readonly TimeSpan[] BeforeMidnight = [TimeSpan.FromMinutes(4), TimeSpan.FromMinutes(40)];

    /// <summary>
    /// What lives by the minute: the sky, the chat, the gifts for time played, notices, waits, scenes and prizes on parade.
    /// </summary>
    private static readonly string[] Restless =
    [
        "SceneObj/CityUIRoot/MiniMap/",
        "SceneObj/CityUIRoot/Anchor-Top/Rechargebtns/99999/",
        "LastChatWindow_UI_Root/",
        "Map/",
        "ComeUpResourceWindow_UI_Root/",
        "LockScreenWindow_UI_Root/",
        "WaitingWindow_UI_Root/",
        "UIWindowRoot/Camera/ChildRoot/JxUISystem/JxLightTemple/Summon/Left/View/",
        "UIWindowRoot/Camera/ChildRoot/JxUISystem/JxLightTemple/Summon/Right/View/",
        "UICinema/",
        "UIWindowRoot/Camera/ChildRoot/ChatWindow/",
        "UIWindowRoot/Camera/ChildRoot/AuctionRoomWindow/",
        "UIWindowRoot/Camera/ChildRoot/TeamPvpUIWindow/InvitePanel/",
    ];

    /// <summary>The same within windows: who passes by, how much others have spent by now, and who likes the weather.</summary>
    private static readonly string[] RestlessParts =
    [
        "/ShowPoint/PlayerName/",
        "/Rivalitem/Vip",
        "/Info/Vip",
        "/WeatherInfo/",
    ];

    public static IEnumerable<Overnight> Run(IEnumerable<GalleryEntry> entries)
    {
        foreach (var some in entries.Chunk(WeeksPerClient))
        {
            using var game = new Game().Boot().AtLoginScene();
            game.Sandbox.RepeatsLuck = true;
            foreach (var entry in some)
                yield return Try(game, entry);
        }
    }

    private static Overnight Try(Game game, GalleryEntry entry)
    {
        if (entry.Settings.NotOvernight != "")
            return new(entry.Name, LeftOut: entry.Settings.NotOvernight);
        try
        {
            return BeforeMidnight.Select(early => Compare(game, entry, early)).FirstOrDefault(found => found != null)
                ?? new(entry.Name, LeftOut: "its steps pass midnight themselves");
        }
        catch (Exception error)
        {
            return new(entry.Name) { Differences = [$"cannot be shown: {error.Message.Split('\n')[0]}"] };
        }
    }

    /// <summary>Null when it is past midnight before the window is open.</summary>
    private static Overnight? Compare(Game game, GalleryEntry entry, TimeSpan early)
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
        var old = LeaveOpen(game, rest);
        Show(game.Rewind().SignIn());
        var anew = LeaveOpen(game, rest);
        // What the window did change is its own affair, such as a purchase that the second player makes in the new week.
        // But no text may have gone for good.
        var stale = Missing(old, anew).Except(Missing(old, before));
        var missing = Missing(anew, old);
        var lost = missing.Where(part => part.IsText && !old.Exists(shown => shown.Path == part.Path));
        return new(entry.Name)
        {
            Differences =
            [
                .. stale
                    .Concat(missing.Intersect(Missing(anew, before)))
                    .Concat(lost)
                    .Select(part => part.Path)
                    .Distinct()
                    .Where(path => !entry.Settings.OwnDeeds.Any(path.Contains))
                    .Select(path =>
                        $"{path}: {At(path, before)}, after midnight {At(path, old)}, and anew {At(path, anew)}"
                    ),
            ],
        };

        // Whatever the entry has set in motion comes to rest meanwhile.
        List<Shown> Show(Game client) => Read(entry.Play(client).Pass((float)Heartbeat.TotalSeconds));
    }

    private static List<Shown> LeaveOpen(Game game, TimeSpan time)
    {
        // In steps, or the server would take everybody for lost.
        for (; time > TimeSpan.Zero; time -= Heartbeat)
        {
            game.Sandbox.Time.Advance(time < Heartbeat ? time : Heartbeat);
            game.Step(2);
        }
        if (game.Server.Options.HasBots)
            game.WithBots();
        return Read(game.Pass((float)Heartbeat.TotalSeconds));
    }

    private static string At(string path, List<Shown> window) =>
        string.Join(", ", window.Where(part => part.Path == path).Select(part => part.Text).DefaultIfEmpty("nothing"));

    private static List<Shown> Read(Game game) =>
        [
            .. game
                .Contents.Where(part => !Restless.Any(part.Path.StartsWith) && !RestlessParts.Any(part.Path.Contains))
                .Select(part => new Shown(
                    RoundOf().Replace(part.Path, "/#"),
                    part.Text,
                    Times().Replace(part.Text, "#"),
                    SecondsIn(part.Text)
                )),
        ];

    private static IEnumerable<Shown> Missing(List<Shown> shown, List<Shown> other) =>
        shown.Where(part =>
            !other.Exists(match =>
                (match.Path, match.Form) == (part.Path, part.Form)
                && match.Seconds.Zip(part.Seconds).All(pair => Math.Abs(pair.First - pair.Second) < SecondsApart)
            )
        );

    private static int[] SecondsIn(string text) => [.. Times().Matches(text).Select(found => SecondsOf(found.Value))];

    /// <summary>Reads "1:02:03" as well as "1d 2h".</summary>
    private static int SecondsOf(string time) =>
        time.Contains(':')
            ? time.Split(':').Aggregate(0, (sum, part) => 60 * sum + int.Parse(part))
            : time.Split(' ')
                .Sum(part =>
                    int.Parse(part[..^1])
                    * part[^1] switch
                    {
                        'd' => 86400,
                        'h' => 3600,
                        'm' => 60,
                        _ => 1,
                    }
                );

    [GeneratedRegex(@"\d+(:\d\d)+|\d+[dhms]\b( \d+[hms]\b)*")]
    private static partial Regex Times();

    /// <summary>The number of the week in the id of an activity.</summary>
    [GeneratedRegex(@"/\d{6}(?=\d\d\b)")]
    private static partial Regex RoundOf();

    /// <param name="Form">The text without its times.</param>
    private sealed record Shown(string Path, string Text, string Form, int[] Seconds)
    {
        /// <summary>Not a picture, nor a button.</summary>
        public bool IsText => Text.StartsWith('"');
    }
}
