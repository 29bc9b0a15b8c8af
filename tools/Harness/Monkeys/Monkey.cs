namespace Fernreach.Harness.Monkeys;

/// <summary>
/// Taps whatever can be tapped, preferring what it has tapped least, and now and then types, drags, walks, right-clicks or presses a key.
/// A step throws on an exception, missing content, or a screen with no way out.
/// </summary>
public sealed class Monkey(Game game, int seed)
{
    private const float SecondsWithNothingToTap = 90;
    private const int StepsOnOneScreen = 250;
    private const int StepsRemembered = 12;

    /// <summary>A search for opponents takes several seconds, and most taps would end it.</summary>
    private const int FramesToFindOpponent = 300;

    private static readonly string[] Words = ["", "Fern", "0", "-1", "999999999999", "[ff0000]{0}", "é漢😀"];
    private static readonly Key[] Shortcuts = [Key.Escape, Key.Escape, Key.Space, Key.Enter];
    private static readonly Key[] Directions = [Key.W, Key.A, Key.S, Key.D];

    private readonly Random _random = new(seed);
    private readonly Dictionary<string, int> _taps = [];
    private readonly SortedSet<string> _windows = new(StringComparer.Ordinal);
    private readonly SortedSet<string> _battles = new(StringComparer.Ordinal);
    private readonly Queue<string> _trail = [];
    private string _screen = "";
    private int _stepsOnScreen;

    /// <summary>The last tap was the first on its target, which may have begun something that takes a while.</summary>
    private bool _isCurious;

    /// <summary>Which windows and kinds of battle it has met, and how many different things it has tapped there.</summary>
    public string Reach =>
        $"{_taps.Count} different things tapped.\n"
        + $"{_windows.Count} windows: {string.Join(", ", _windows)}\n"
        + $"{_battles.Count} kinds of battle: {string.Join(", ", _battles)}";

    /// <summary>The last few things that the monkey did, oldest first.</summary>
    public string Trail => string.Join('\n', _trail);

    /// <summary>How many times in three it lets things take their course.</summary>
    private int Patience =>
        game.Server.Edit(game.PlayerId, player => player.Get<Matchmaking>().IsSearching) ? 2
        : _isCurious ? 1
        : 0;

    public void Step()
    {
        // Leaving the game is a way out too; the monkey comes straight back.
        if (game.Read(() => App.QuitRequested))
            ComeBack();
        game.WaitUntil(() => game.Tappables.Length > 0, "anything to tap", SecondsWithNothingToTap);
        var targets = game.Read(ScreenReader.TapTargets);
        WatchForDeadEnd(targets);
        LookAround();

        _isCurious = false;
        switch (_random.Next(46))
        {
            case 0 or 4 or 5 or 6:
                var key = Shortcuts[_random.Next(Shortcuts.Length)];
                Note($"press {key}").Press(key);
                break;
            case 7 or 8 or 9:
                var icon = targets[_random.Next(targets.Length)];
                Note($"right-click {icon.Path}").RightClickAt(new(icon.X, icon.Y));
                break;
            case 1 or 2:
                var direction = Directions[_random.Next(Directions.Length)];
                Note($"hold {direction}").Hold(direction, 1 + 2 * _random.NextSingle());
                break;
            case 3:
                var (from, to) = (targets[_random.Next(targets.Length)], targets[_random.Next(targets.Length)]);
                Note($"drag {from.Path} to {to.Path}").DragBetween(new(from.X, from.Y), new(to.X, to.Y));
                break;
            default:
                Tap(targets.MinBy(target => _taps.GetValueOrDefault(KindOf(target.Path)) + 3 * _random.NextDouble()));
                break;
        }
        // Mostly a short pause, so that taps also land while windows open and replies arrive.
        game.Step(
            _random.Next(3) < Patience ? FramesToFindOpponent
            : _random.Next(4) == 0 ? 30
            : _random.Next(1, 10)
        );
    }

    /// <summary>
    /// Restarts and signs in. The monkey may have made a quick account, which is given up for the old one, or moved to a
    /// realm where it has yet to make a character.
    /// </summary>
    public void ComeBack()
    {
        game.Restart(signIn: false).LogIn(game.Name, Game.Password).Step();
        if (game.Sees("already has the quick account"))
            game.Click("QueryWindow_UI_Root/Confirm");
        game.Click("StartBtn");
        game.WaitFor(() => JxAppManager.m_staHadLogined || JxLoginWindow.m_createPlayer);
        if (game.Read(() => JxAppManager.m_staHadLogined))
            game.WaitForEntry();
    }

    /// <summary>The rows of a list differ only in their numbers and count as one thing.</summary>
    private static string KindOf(string path) => string.Concat(path.Where(letter => !char.IsAsciiDigit(letter)));

    private void Tap((string Path, float X, float Y) target)
    {
        _isCurious = _taps.TryAdd(KindOf(target.Path), 0);
        _taps[KindOf(target.Path)]++;
        Note($"tap {target.Path}").ClickAt(new(target.X, target.Y));
        if (!game.Read(ClientDriver.ClearFocusedInput))
            return;
        var word = Words[_random.Next(Words.Length)];
        Note($"type \"{word}\"").Type(word).Press(Key.Enter);
    }

    private void LookAround()
    {
        var (windows, battle) = game.Read(ScreenReader.Surroundings);
        _windows.UnionWith(windows);
        if (battle != null)
            _battles.Add(battle);
    }

    private void WatchForDeadEnd((string Path, float X, float Y)[] targets)
    {
        var screen = string.Join(' ', targets.Select(target => target.Path));
        (_screen, _stepsOnScreen) = (screen, screen == _screen ? _stepsOnScreen + 1 : 0);
        if (_stepsOnScreen > StepsOnOneScreen)
            throw new JourneyException($"There is no way out of this screen.\n\n{game.Dump()}");
    }

    private Game Note(string action)
    {
        _trail.Enqueue(action);
        if (_trail.Count > StepsRemembered)
            _trail.Dequeue();
        return game;
    }
}
