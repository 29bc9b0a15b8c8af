using System.Text.RegularExpressions;

namespace Fernreach.Dev.Sweeps;

/// <summary>What the windows on a screen tell: texts, pictures, red dots among them, and what can be pressed.</summary>
internal sealed partial class WindowContents
{
    /// <summary>A count that runs differs by the time between the two players.</summary>
    private const int SecondsApart = 300;

    /// <summary>
    /// What lives by the minute: the sky, the trader of the night, the chat, the gifts for time played, notices, waits, scenes and prizes on
    /// parade.
    /// </summary>
    private static readonly string[] Restless =
    [
        "SceneObj/CityUIRoot/MiniMap/",
        "SceneObj/CityUIRoot/Anchor-Top/Rechargebtns/99999/",
        "SceneObj/CityUIRoot/Anchor-Top/Rechargebtns/O_MysticalShopButton",
        "LastChatWindow_UI_Root/",
        "PopupWindow_UI_Root/",
        "Map/",
        "ComeUpResourceWindow_UI_Root/",
        "LockScreenWindow_UI_Root/",
        "PopupWindow_UI_Root/",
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
        "/FriendFightItem/Vip",
        "/JxArenaRoleDetailed/Vip",
        "/Info/Vip",
        "/WeatherInfo/",
    ];

    private readonly List<Shown> _parts;

    private WindowContents(List<Shown> parts) => _parts = parts;

    public static WindowContents Of(Game game) =>
        new([
            .. game
                .Contents.Where(part => !Restless.Any(part.Path.StartsWith) && !RestlessParts.Any(part.Path.Contains))
                .Select(part => new Shown(
                    RecycledRow().Replace(RoundOf().Replace(part.Path, "/#"), "#"),
                    part.Text,
                    Times().Replace(part.Text, "#"),
                    SecondsIn(part.Text)
                )),
        ]);

    /// <summary>What an open window has kept, though a new one shows something else.</summary>
    /// <param name="before">The window before something changed.</param>
    /// <param name="old">The same window afterwards.</param>
    /// <param name="anew">Another, opened afterwards.</param>
    /// <param name="except">Parts of the paths that may differ.</param>
    public static string[] Stale(
        WindowContents before,
        WindowContents old,
        WindowContents anew,
        IReadOnlyCollection<string> except
    )
    {
        // What the window did change is its own affair, such as a purchase that the second player makes afterwards.
        // But no text may have gone for good.
        var stale = old.Missing(anew).Except(old.Missing(before));
        var missing = anew.Missing(old).ToList();
        var lost = missing.Where(part => part.IsText && !old._parts.Exists(shown => shown.Path == part.Path));
        return
        [
            .. stale
                .Concat(missing.Intersect(anew.Missing(before)))
                .Concat(lost)
                .Select(part => part.Path)
                .Distinct()
                .Where(path => !except.Any(path.Contains))
                .Select(path => $"{path}: {before.At(path)}, afterwards {old.At(path)}, and anew {anew.At(path)}"),
        ];
    }

    private string At(string path) =>
        string.Join(", ", _parts.Where(part => part.Path == path).Select(part => part.Text).DefaultIfEmpty("nothing"));

    /// <summary>What another window lacks of this one.</summary>
    private IEnumerable<Shown> Missing(WindowContents other) =>
        _parts.Where(part =>
            !other._parts.Exists(match =>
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

    /// <summary>Which row of an endless grid has which slots depends on how often it was drawn.</summary>
    [GeneratedRegex(@"(?<=/WrapContent/)\d+(?=/slot\d)")]
    private static partial Regex RecycledRow();

    /// <param name="Form">The text without its times.</param>
    private sealed record Shown(string Path, string Text, string Form, int[] Seconds)
    {
        /// <summary>Not a picture, nor a button.</summary>
        public bool IsText => Text.StartsWith('"');
    }
}
