using System.Text.RegularExpressions;

namespace Fernreach.Dev.Sweeps;

/// <summary>
/// Presses every button of the gallery's windows, and tells of those that change nothing that a player can see, and of those on which a double
/// click does more than one click. One client plays them all. Of the rows of a long list only the first few are pressed.
/// </summary>
public static partial class ButtonSweep
{
    public enum Trial
    {
        /// <summary>Each button changes something, once, and takes no crystals that nothing has named.</summary>
        Press,

        /// <summary>The server refuses whatever a press asks of it, and the same press must ask again.</summary>
        Refuse,

        /// <summary>What is held or clicked on the right is only read about, and keys pay for nothing.</summary>
        Hold,
    }

    /// <summary>How long the answer to a press may take to show.</summary>
    private const float AnswerSeconds = 0.6f;

    /// <summary>How long a window may keep its buttons off, as while a wheel turns.</summary>
    private const float BusySeconds = 8;

    /// <summary>What takes more of the screen lies behind the buttons.</summary>
    private const float LargestShare = 0.5f;

    /// <summary>How many rows of one list are pressed.</summary>
    private const int MostRows = 4;

    /// <summary>How many windows or choices may lie over the one whose buttons are pressed.</summary>
    private const int MostEscapes = 3;

    /// <summary>What stands behind or above many windows, and is pressed only once.</summary>
    private static readonly string[] Shared = ["SceneObj/", "CurrencyBar/", "LastChatWindow_UI_Root/"];

    /// <summary>
    /// What belongs to no window: the ground, the people on it, messages, the dialog of the platform, and a counter's button, which the gallery
    /// shows far from the counter.
    /// </summary>
    private static readonly string[] Foreign =
    [
        "Controls/",
        "/ShowPoint/PlayerName/",
        "PlatformDialog/",
        "ComeUpResourceWindow_UI_Root/",
        "/Anchor-Top/Dialog/",
        "/Interactive/Texture",
    ];

    /// <summary>What changes without a press: the sky, the chat and the names of people who pass by.</summary>
    private static readonly string[] Restless =
    [
        "SceneObj/CityUIRoot/MiniMap/",
        "LastChatWindow_UI_Root/",
        "/ShowPoint/PlayerName/",
    ];

    /// <summary>The parts of a stepper, which rest at the ends of its range, and a search and a market, which may show the same again.</summary>
    private static readonly string[] Resting =
    [
        "Least",
        "Minus",
        "Plus",
        "Most",
        "SearchBtn",
        "SearchButton",
        "PageUp",
        "PageDown",
    ];

    /// <summary>How many buttons of each entry were pressed, and which of them did nothing or went wrong.</summary>
    public static IEnumerable<(string Entry, int Pressed, string[] Idle)> Run(
        IEnumerable<GalleryEntry> entries,
        Trial trial = Trial.Press
    )
    {
        using var game = new Game().Boot().AtLoginScene();
        HashSet<string> shared = [];
        foreach (var entry in entries.Where(entry => !entry.Settings.IsInert))
        {
            HashSet<string> pressed = [.. shared];
            List<string> idle = [];
            try
            {
                if (trial == Trial.Refuse)
                    RefuseAll(game, entry, pressed, idle);
                else if (trial == Trial.Hold)
                {
                    HoldAll(game, entry, pressed, idle);
                    PayByKeys(game, entry, idle);
                }
                else
                    PressEverything(game, entry, pressed, idle);
            }
            catch (Exception error)
            {
                idle.Add($"cannot be shown: {error.Message.Split('\n')[0]}");
            }
            yield return (entry.Name, pressed.Count - shared.Count, [.. idle]);
            shared.UnionWith(pressed.Where(kind => Shared.Any(kind.StartsWith)));
        }
    }

    private static void PressEverything(Game game, GalleryEntry entry, HashSet<string> pressed, List<string> idle)
    {
        List<string> repeating = [],
            dealing = [];
        PressAll(game, entry, pressed, idle, repeating, dealing);
        foreach (string button in repeating)
            if (More(game, entry, button) is { Length: > 0 } more)
                idle.Add($"{button}: a double click does more: {string.Join(", ", more)}");
            else if (IsUndone(game, entry, button))
                idle.Add($"{button}: a double click undoes itself");
        idle.AddRange(UndoneIcons(game, entry, pressed));
        PayForOthers(game, entry, dealing, idle);
    }

    /// <param name="repeating">Is given the buttons on which the second half of a double click counts.</param>
    /// <param name="dealing">Is given the buttons that make a deal with the server.</param>
    private static void PressAll(
        Game game,
        GalleryEntry entry,
        HashSet<string> pressed,
        List<string> idle,
        List<string> repeating,
        List<string> dealing
    )
    {
        string[] window = Kinds(Begin(game, entry));
        bool needsLogin = false,
            hasGoneBack = false;
        while (true)
        {
            if (!window.SequenceEqual(Kinds(game)))
            {
                hasGoneBack = needsLogin && GoesBack(game, window);
                if (!hasGoneBack)
                    needsLogin = !OpensAnew(game, entry);
            }
            var next = Array.Find(game.Read(Buttons), button => IsNew(button.Kind, pressed));
            if (next.Kind == null)
            {
                if (!hasGoneBack)
                    return;
                // The presses may have put some buttons out of sight.
                Begin(game, entry);
                hasGoneBack = false;
                continue;
            }
            try
            {
                bool answers = true;
                if (Deals(game, () => Pay(game, next.Kind, () => answers = Answers(game, next, repeating), idle)))
                    dealing.Add(next.Kind);
                if (!answers && !IsMarked(game, next.Kind) && !WasChosen(game, next.Kind))
                    idle.Add(next.Kind);
            }
            catch (JourneyException error)
            {
                idle.Add($"{next.Kind}: {error.Message.Split('\n')[0]}");
                Begin(game, entry);
            }
        }
    }

    /// <summary>Whether Escape leads back to the window, which is quicker than to sign in for it again.</summary>
    private static bool GoesBack(Game game, string[] window)
    {
        for (int tries = 0; tries < MostEscapes; tries++)
            if (window.SequenceEqual(Kinds(game.Press(Key.Escape).Settle())))
                return true;
        return false;
    }

    private static bool IsNew(string kind, HashSet<string> pressed) =>
        pressed.Count(other => PathIn(other) == PathIn(kind)) < MostRows && pressed.Add(kind);

    private static Game Begin(Game game, GalleryEntry entry) =>
        Await(entry.Play(game.Replay().Prepare(entry.Settings.Save).SignIn()));

    /// <summary>
    /// Most windows can be opened again at once. What the presses have changed may keep others from it, some popups
    /// and all battles stay until the player signs out, and one button does just that.
    /// </summary>
    /// <returns>Whether it took no login.</returns>
    private static bool OpensAnew(Game game, GalleryEntry entry)
    {
        var left = game.Run(() => Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL)).Settle().Read(Buttons);
        bool isSignedOut = !game.Read(() => JxAppManager.m_staHadLogined);
        if (isSignedOut || Array.Exists(left, button => !Shared.Any(button.Kind.StartsWith)))
        {
            Begin(game, entry);
            return false;
        }
        try
        {
            Await(entry.Play(game));
            return true;
        }
        catch (Exception)
        {
            Begin(game, entry);
            return false;
        }
    }

    private static Game Await(Game game)
    {
        for (float waited = 0; waited < BusySeconds && game.Read(Buttons).Length == 0; waited++)
            game.Pass(1);
        return game;
    }

    /// <summary>
    /// Whether a press changes more than the same time changes without one, or closes or locks the window. While a window
    /// moves the latter is all that there is to see.
    /// </summary>
    private static bool Answers(
        Game game,
        (string Kind, float X, float Y) button,
        List<string>? repeating = null,
        bool isDouble = false
    )
    {
        var earlier = game.Run(Calm).PointAt(new(button.X, button.Y)).Pass(AnswerSeconds).Read(Look);
        var before = game.Pass(AnswerSeconds).Read(Look);
        var restless = Difference(earlier, before).Select(part => part.Path).ToHashSet();
        // A list may have moved on meanwhile.
        var now = Array.Find(game.Read(Clickables), other => other.Kind == button.Kind);
        if (now.Kind == null)
            return true;
        if (DoubleClick.TakesSecondHalf(game, new(now.X, now.Y)))
        {
            repeating?.Add(now.Kind);
            if (isDouble)
                game.ClickAt(new(now.X, now.Y));
        }
        var after = game.Settle().Pass(AnswerSeconds).Read(Look);
        return Difference(before, after).Any(part => !restless.Contains(part.Path))
            || !Array.Exists(game.Read(Clickables), other => other.Kind == button.Kind);
    }

    /// <summary>What a double click does, and one click does not.</summary>
    private static string[] More(Game game, GalleryEntry entry, string kind)
    {
        if (!Array.Exists(game.Read(Buttons), button => button.Kind == kind))
            OpensAnew(game, entry);
        int told = game.LogLines.Length;
        // A message that says what is missing may hide another, about what the presses before have used up.
        if (Play(game, isDouble: true).Length == 0 && !DoubleClick.LastMessage(game.LogLines[told..]).Any())
            return [];
        // The presses before may have had a part in it, and some of it may only take its time.
        string[] more = Play(Begin(game, entry), isDouble: true);
        return more.Length == 0 ? more : [.. more.Except(Play(Begin(game, entry), isDouble: false))];

        string[] Play(Game game, bool isDouble)
        {
            var button = Array.Find(game.Run(Calm).Read(Buttons), other => other.Kind == kind);
            return button.Kind == null ? [] : DoubleClick.Play(game, new(button.X, button.Y), isDouble);
        }
    }

    /// <summary>The creatures, items and rows of a window that a click marks and a double click leaves as they were.</summary>
    private static List<string> UndoneIcons(Game game, GalleryEntry entry, HashSet<string> pressed)
    {
        var icons = Begin(game, entry).Read(Icons);
        return
        [
            .. icons
                .Where(icon => IsNew(icon.Kind, pressed) && IsUndone(game, entry, icon.Kind))
                .Select(icon => $"{icon.Kind}: a double click undoes itself"),
        ];
    }

    /// <summary>Whether a double click leaves all as it was, where one click changes something.</summary>
    private static bool IsUndone(Game game, GalleryEntry entry, string kind)
    {
        if (!Array.Exists(game.Read(Clickables), button => button.Kind == kind))
            OpensAnew(game, entry);
        // What has changed by itself meanwhile hardly does so twice.
        return !Changes(isDouble: true) && Changes() && !Changes(isDouble: true) && Changes();

        bool Changes(bool isDouble = false) =>
            Array.Find(game.Read(Clickables), other => other.Kind == kind) is { Kind: not null } button
            && Answers(game, button, isDouble: isDouble);
    }

    /// <summary>Whether a button wears the frame of the chosen one.</summary>
    private static bool IsMarked(Game game, string kind) =>
        game.Read(() =>
            ScreenQuery
                .Tappables()
                .Exists(found =>
                    KindOf(found.Box.Object) == kind
                    && found.Box.Object.GetAllInChildren<Sprite>().Any(part => part.SpriteName == "selection")
                )
        );

    /// <summary>Whether a tab or a row is deaf only while it is the chosen one: then it answers after a neighbour, if that can be chosen.</summary>
    private static bool WasChosen(Game game, string kind)
    {
        const int MostNeighbours = 2;
        var buttons = game.Read(Buttons);
        var chosen = Array.Find(buttons, button => button.Kind == kind);
        if (chosen.Kind == null)
            return false;
        var neighbours = buttons
            .Where(other => other != chosen && ListOf(other.Kind) == ListOf(kind))
            .OrderBy(other => Vector2.Distance(new(other.X, other.Y), new(chosen.X, chosen.Y)))
            .Take(MostNeighbours);
        foreach (var neighbour in neighbours)
        {
            game.ClickAt(new(neighbour.X, neighbour.Y)).Settle().Pass(AnswerSeconds);
            if (!game.Read(Buttons).Contains(chosen))
                return false;
            if (Answers(game, chosen))
                return true;
        }
        return false;
    }

    private static IEnumerable<(string Path, string Look)> Difference(
        (string Path, string Look)[] one,
        (string Path, string Look)[] other
    ) => one.Except(other).Concat(other.Except(one));

    /// <summary>Ends the walk and the message that the last press has led to. It runs inside the client.</summary>
    private static void Calm()
    {
        JxPopupWindow.HidePopupWindow();
        if (
            JxMainPlayerController.SharedInstance.OrNull() is { } player
            && player.CheckState(CharacterState.PATHFINDING)
        )
            player.StopMove(CharacterState.IDLE);
    }

    private static string[] Kinds(Game game) =>
        [.. game.Read(Buttons).Select(button => PathIn(button.Kind)).Distinct().Order()];

    private static string ListOf(string kind) => string.Join('/', PathIn(kind).Split('/').SkipLast(2));

    private static string PathIn(string kind) => kind.Split(' ')[0];

    /// <summary>The buttons that a tap reaches, but for the chosen one of some tabs. It runs inside the client.</summary>
    private static (string Kind, float X, float Y)[] Buttons() => Found(IsButton);

    private static (string Kind, float X, float Y)[] Icons() => Found(box => !IsButton(box) && IsIcon(box));

    private static (string Kind, float X, float Y)[] Clickables() => Found(box => IsButton(box) || IsIcon(box));

    private static (string Kind, float X, float Y)[] Found(Predicate<HitBox> isWanted) =>
        [
            .. ScreenQuery
                .Tappables()
                .Where(found => isWanted(found.Box))
                .Select(found => (KindOf(found.Box.Object), found.Point.X, found.Point.Y))
                .Where(found => !Foreign.Any(found.Item1.Contains)),
        ];

    private static bool IsButton(HitBox box) =>
        (box.Clicked is not null || box.Get<Button>() != null || box.Get<Toggle>() != null)
        && box.Get<TextInput>() == null
        && box.LocalRect.Width * box.LocalRect.Height < LargestShare * Screen.Width * Screen.Height
        && box.Get<Toggle>() is not { Value: true, Group: not 0 }
        && box.Object.Find("Checkmark") is not { IsActive: true }
        && !Resting.Contains(box.Object.Name);

    private static bool IsIcon(HitBox box) =>
        box.Object.GetAll<Component>().Any(part => part is IClickHandler and not Toggle and not DropDown);

    /// <summary>Its place among the windows and its caption, without numbers.</summary>
    private static string KindOf(SceneObject button) =>
        Digits()
            .Replace($"{PathOf(button)} \"{button.GetInChildren<Label>()?.PlainText.ReplaceLineEndings(" ")}\"", "");

    /// <summary>Every text and picture with its place, the models, and where the player stands. It runs inside the client.</summary>
    private static (string Path, string Look)[] Look() =>
        [
            .. ScreenQuery
                .Texts()
                .Select(shown => (PathOf(shown.Label.Object), LookOf(shown)))
                .Concat(
                    ScreenQuery
                        .Pictures(includesCovered: false)
                        .Select(shown => (PathOf(shown.Widget.Object), LookOf(shown.Widget, shown.Rect)))
                )
                .Where(part => !Array.Exists(Restless, part.Item1.Contains))
                .Concat(
                    Scene
                        .FindAll<ClipPlayer>()
                        .Where(model => WindowRoot.Of(model.Object) != null)
                        .Select(model => (PathOf(model.Object), $"{model.Current?.Name}"))
                )
                .Append(("player", $"{JxMainPlayerController.SharedInstance.OrNull()?.Object.Position}")),
        ];

    /// <summary>A count that runs also moves.</summary>
    private static string LookOf(ShownText shown) =>
        Times().Replace(shown.Text, "#") is var text && text != shown.Text ? text : $"{text} {PlaceOf(shown.Rect)}";

    private static string LookOf(Widget widget, Rect rect) =>
        $"{(widget as Sprite)?.SpriteName} {(widget as Graphic)?.Grey} {PlaceOf(rect)}";

    private static string PathOf(SceneObject part) => part.Path.Replace("(Clone)", "");

    private static string PlaceOf(Rect rect) => FormattableString.Invariant($"{rect.Center.X:0} {rect.Center.Y:0}");

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();

    /// <summary>Counts of time that run.</summary>
    [GeneratedRegex(@"\d+(:\d\d)+|\d+[dhms]\b( \d+[hms]\b)*")]
    private static partial Regex Times();
}
