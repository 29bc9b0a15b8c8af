using System.Text.RegularExpressions;

namespace Fernreach.Dev.Sweeps;

/// <summary>
/// Presses every button of the gallery's windows, and tells of those that change nothing that a player can see. One client
/// plays them all. Of the rows of a list, which differ only in their numbers, one is pressed.
/// </summary>
public static partial class ButtonSweep
{
    /// <summary>How long the answer to a press may take to show.</summary>
    private const float AnswerSeconds = 0.6f;
    private const int MostButtons = 40;

    /// <summary>The main screen, which stands behind some windows, and what belongs to no window.</summary>
    private static readonly string[] Elsewhere =
    [
        "SceneObj/",
        "CurrencyBar/",
        "Map/",
        "LastChatWindow_UI_Root/",
        "ComeUpResourceWindow_UI_Root/",
    ];

    /// <summary>The parts of a stepper, which rest at the ends of its range.</summary>
    private static readonly string[] Steps = ["Least", "Minus", "Plus", "Most"];

    /// <summary>The entries with idle buttons, or with a press that went wrong.</summary>
    public static IEnumerable<(string Entry, string[] Idle)> Run(IEnumerable<GalleryEntry> entries)
    {
        using var game = new Game().Boot().AtLoginScene();
        foreach (var entry in entries)
        {
            List<string> idle = [];
            try
            {
                PressAll(game, entry, idle);
            }
            catch (Exception error)
            {
                idle.Add($"cannot be shown: {error.Message.Split('\n')[0]}");
            }
            if (idle.Count > 0)
                yield return (entry.Name, [.. idle]);
        }
    }

    private static void PressAll(Game game, GalleryEntry entry, List<string> idle)
    {
        HashSet<string> pressed = [];
        string[] window = Kinds(Begin(game, entry));
        while (pressed.Count < MostButtons)
        {
            if (!window.SequenceEqual(Kinds(game)))
                OpenAnew(game, entry);
            var next = Array.Find(game.Read(Buttons), button => pressed.Add(KindOf(button.Path)));
            if (next.Path == null)
                return;
            try
            {
                if (!Answers(game, new(next.X, next.Y)))
                    idle.Add(next.Path);
            }
            catch (JourneyException error)
            {
                idle.Add($"{next.Path}: {error.Message.Split('\n')[0]}");
                Begin(game, entry);
            }
        }
    }

    private static Game Begin(Game game, GalleryEntry entry) =>
        entry.Play(game.Replay().Prepare(entry.Settings.Save).SignIn());

    /// <summary>Most windows can be opened again at once. What the presses have changed may keep others from it.</summary>
    private static void OpenAnew(Game game, GalleryEntry entry)
    {
        try
        {
            entry.Play(game.Run(() => Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL)).Settle());
        }
        catch (Exception)
        {
            Begin(game, entry);
        }
    }

    /// <summary>Whether a press changes more than the same time changes without one.</summary>
    private static bool Answers(Game game, Vector2 button)
    {
        var earlier = game.PointAt(button).Pass(AnswerSeconds).Read(Look);
        var before = game.Pass(AnswerSeconds).Read(Look);
        var restless = Difference(earlier, before).Select(part => part.Path).ToHashSet();
        var after = game.ClickAt(button).Settle().Pass(AnswerSeconds).Read(Look);
        return Difference(before, after).Any(part => !restless.Contains(part.Path));
    }

    private static IEnumerable<(string Path, string Look)> Difference(
        (string Path, string Look)[] one,
        (string Path, string Look)[] other
    ) => one.Except(other).Concat(other.Except(one));

    private static string[] Kinds(Game game) =>
        [.. game.Read(Buttons).Select(button => KindOf(button.Path)).Distinct().Order()];

    private static string KindOf(string path) => Digits().Replace(path, "");

    /// <summary>The buttons that a tap reaches, but for the chosen one of some tabs. It runs inside the client.</summary>
    private static (string Path, float X, float Y)[] Buttons() =>
        [
            .. ScreenQuery
                .Tappables()
                .Where(found =>
                    found.Box.Get<Button>() != null
                    && found.Box.Object.Find("Checkmark") is not { IsActive: true }
                    && !Steps.Contains(found.Box.Object.Name)
                    && !Elsewhere.Any(found.Box.Object.Path.StartsWith)
                )
                .Select(found => (found.Box.Object.Path, found.Point.X, found.Point.Y)),
        ];

    /// <summary>Every text and picture with its place. It runs inside the client.</summary>
    private static (string Path, string Look)[] Look() =>
        [
            .. ScreenQuery.Texts().Select(shown => (shown.Label.Object.Path, $"{shown.Text} {PlaceOf(shown.Rect)}")),
            .. ScreenQuery
                .Pictures(includesCovered: false)
                .Select(shown =>
                    (
                        shown.Widget.Object.Path,
                        $"{(shown.Widget as Sprite)?.SpriteName} {(shown.Widget as Graphic)?.Grey} {PlaceOf(shown.Rect)}"
                    )
                ),
        ];

    private static string PlaceOf(Rect rect) => FormattableString.Invariant($"{rect.Center.X:0} {rect.Center.Y:0}");

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
