using System.Text.RegularExpressions;

namespace Fernreach.Dev.Sweeps;

/// <summary>
/// Keeps the windows of the gallery open over the end of a week, and compares each with the same window opened anew.
/// One client plays them all.
/// </summary>
public static partial class CalendarSweep
{
    /// <summary>A client that does nothing asks the server for news this often.</summary>
    private const float HeartbeatSeconds = 12;

    /// <summary>A count that runs differs by what passes between two looks at it.</summary>
    private const int SecondsApart = 300;

    private static readonly TimeSpan BeforeMidnight = TimeSpan.FromMinutes(30);

    /// <summary>What lives by the minute: the sky, the chat, people who pass by, notices and battles.</summary>
    private static readonly string[] Restless =
    [
        "SceneObj/CityUIRoot/MiniMap/",
        "LastChatWindow_UI_Root/",
        "Map/",
        "ComeUpResourceWindow_UI_Root/",
        "LockScreenWindow_UI_Root/",
        "BattleManager/",
        "UIWindowRoot/Camera/ChildRoot/ChatWindow/",
        "UIWindowRoot/Camera/ChildRoot/AuctionRoomWindow/",
        "UIWindowRoot/Camera/ChildRoot/TeamPvpUIWindow/InvitePanel/",
    ];

    /// <summary>The entries that differ, with what only the old window and what only the new one shows.</summary>
    public static IEnumerable<(string Entry, string[] Old, string[] New)> Run(IEnumerable<GalleryEntry> entries)
    {
        using var game = new Game().Boot().AtLoginScene();
        foreach (var entry in entries)
        {
            var (old, anew) = Try(game, entry);
            if (old.Length + anew.Length > 0)
                yield return (entry.Name, old, anew);
        }
    }

    /// <summary>Steps that one player cannot take twice are taken by three, each with the same save.</summary>
    private static (string[] Old, string[] New) Try(Game game, GalleryEntry entry)
    {
        try
        {
            return Compare(game, entry, isRepeated: true);
        }
        catch (Exception)
        {
            try
            {
                return Compare(game, entry, isRepeated: false);
            }
            catch (Exception error)
            {
                return ([$"cannot be shown: {error.Message.Split('\n')[0]}"], []);
            }
        }
    }

    private static (string[] Old, string[] New) Compare(Game game, GalleryEntry entry, bool isRepeated)
    {
        var time = game.Replay().Sandbox.Time;
        var sunday = time.GetUtcNow().Date.AddDays(7 - (int)time.GetUtcNow().DayOfWeek);
        var midnight = new DateTimeOffset(sunday.AddDays(1), TimeSpan.Zero);
        time.Advance(midnight - BeforeMidnight - time.GetUtcNow());
        game.Prepare(entry.Settings.Save, Spend);
        if (!isRepeated)
            game.PrepareSuccessors(2, entry.Settings.Save, Spend);

        // Whatever changes between two openings on one day is the entry's own doing, or somebody else's.
        var first = Show(game.SignIn());
        var second = Show(OpenAnew());
        HashSet<string> unsteady =
        [
            .. Missing(first, second).Concat(Missing(second, first)).Select(shown => shown.Path),
        ];
        if (time.GetUtcNow() >= midnight)
            return ([], []);

        time.Advance(midnight - time.GetUtcNow());
        var old = Read(game.Pass(HeartbeatSeconds));
        var anew = Show(OpenAnew());
        // What the window did change is its own affair, such as a purchase that the second opening repeats.
        return (
            Faults(Missing(old, anew).Except(Missing(old, second))),
            Faults(Missing(anew, old).Intersect(Missing(anew, second)))
        );

        void Spend(Player player) => SpentDay.Spend(player, DateOnly.FromDateTime(sunday));

        Game OpenAnew() => isRepeated ? game.Restart() : game.Succeed();

        List<Shown> Show(Game client) => Read(entry.Play(client).Pass(1));

        string[] Faults(IEnumerable<Shown> parts) =>
            [.. parts.Where(part => !unsteady.Contains(part.Path)).Select(part => $"{part.Path} {part.Text}")];
    }

    private static List<Shown> Read(Game game)
    {
        // The players of one round bear its number behind their names.
        string mark = game.Name.TrimStart([.. game.Name.Where(char.IsLetter)]);
        return
        [
            .. game
                .Contents.Where(part =>
                    !Restless.Any(part.Path.StartsWith) && !part.Path.Contains("/Sex", StringComparison.Ordinal)
                )
                .Select(part =>
                    (
                        Path: CreatureId().Replace(part.Path, "#"),
                        Text: Regex.Replace(part.Text, $"(?<=[a-z]){mark}\\b", "")
                    )
                )
                .Select(part => new Shown(part.Path, part.Text, Times().Replace(part.Text, "#"), SecondsIn(part.Text))),
        ];
    }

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

    [GeneratedRegex(@"\b100000\d{3}\b")]
    private static partial Regex CreatureId();

    [GeneratedRegex(@"\d+(:\d\d)+|\d+[dhms]\b( \d+[hms]\b)*")]
    private static partial Regex Times();

    /// <param name="Form">The text without its times.</param>
    private sealed record Shown(string Path, string Text, string Form, int[] Seconds);
}
