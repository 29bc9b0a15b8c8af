/*
 * Reads a script line by line and carries out each step on a Game. Play splits a line into words
 * with the Word pattern, Perform matches them to a step, and the small parsers below decide
 * whether a word is a number, a pixel or a key. A failed step throws JourneyException with its
 * place in the script, or is only reported when IsByHand is set.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Fernreach.Dev.Driving;

/// <summary>Plays a script of one step a line. A word with spaces in it is quoted; '#' starts a comment line.</summary>
public sealed partial class DriveScript(Game game, TextWriter output)
{
    /// <summary>
    /// Shown whenever a line matches no step, so a step added to Perform needs its line here.
    /// </summary>
    public const string Help = """
        click TARGET [N]      a visible text or the end of a path; N picks among several, from 0
        click X,Y             a pixel, from the bottom left
        double TARGET|X,Y     a double click there
        type TEXT             into the focused field
        fill TARGET TEXT      click a field and replace its text
        key KEY[+KEY]         Escape, Enter, Tab, W, Control+V ...
        hold KEY|TARGET SECONDS
        drag TARGET TARGET|DX,DY
        scroll TARGET NOTCHES
        wait SECONDS | wait TARGET [SECONDS] | gone TARGET
        size WIDTH HEIGHT
        restart
        dump                  print what is visible and tappable
        shot FILE
        """;

    /// <summary>Raised after a restart, which closes the client's window.</summary>
    public event Action? Restarted;

    /// <summary>Somebody types the steps: each is answered with the game's minutes, and one that fails ends nothing.</summary>
    public bool IsByHand { get; init; }

    /// <exception cref="JourneyException">A step failed; the message starts with its line.</exception>
    public void Play(TextReader script, string name)
    {
        // Times come from the sandbox's clock, so the answers give game time rather than real
        // time.
        var start = game.Sandbox.Time.GetUtcNow();
        // Blank and comment lines are counted too, which keeps the number in an error equal to the
        // line in the script.
        for (int number = 1; script.ReadLine()?.Trim() is { } line; number++)
        {
            if (line is "" or ['#', ..])
                continue;
            try
            {
                Perform([.. Word().Matches(line).Select(word => word.Groups["word"].Value)]);
                if (IsByHand)
                    output.WriteLine($"done at {Played()}");
            }
            catch (Exception error) when (error is JourneyException or FormatException)
            {
                if (IsByHand)
                {
                    output.WriteLine($"{error.Message}\nfailed at {Played()}");
                    continue;
                }
                // The message begins like login.txt:7: click Shop, with the cause on the next
                // line. Other kinds of exception pass through unchanged, even when steps are typed
                // by hand.
                throw new JourneyException($"{name}:{number}: {line}\n{error.Message}", error);
            }
        }

        string Played() => (game.Sandbox.Time.GetUtcNow() - start).ToString(@"h\:mm\:ss", CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// The order of the patterns matters, narrow ones first. "click Buy 1" picks the second Buy,
    /// while "click Buy now" has no number at its end and looks for the whole text. Quoting "Buy 1"
    /// makes it one word and so a text. In the same way "wait 3" lets time pass and "wait Shop 3"
    /// waits for a target, but a target of several words needs quotes if seconds follow. A word
    /// that names a key is held as a key, not sought as a target.
    /// </summary>
    private Game Perform(string[] words) =>
        words switch
        {
            ["click", var place] when Pixel(place) is { } pixel => game.ClickAt(pixel),
            ["click", var target, var index] when int.TryParse(index, out int n) && n >= 0 => game.Click(target, n),
            ["click", _, ..] => game.Click(Rest(words, 1)),
            ["double", var place] when Pixel(place) is { } pixel => game.DoubleClickAt(pixel),
            ["double", _, ..] => game.DoubleClick(Rest(words, 1)),
            ["type", _, ..] => game.Type(Rest(words, 1)),
            ["fill", var target, ..] => game.Fill(target, Rest(words, 2)),
            ["key", var keys] => game.Press(Keys(keys) ?? throw new FormatException($"There is no key \"{keys}\".")),
            ["hold", var names, var seconds] when Keys(names) is { } keys => game.Hold(keys, Number(seconds)),
            ["hold", var target, var seconds] => game.Hold(target, Number(seconds)),
            ["drag", var target, var by] when Pixel(by) is { } offset => game.Drag(target, offset),
            ["drag", var target, var onto] => game.Drag(target, onto),
            ["scroll", var target, var notches] => game.Scroll(target, Number(notches)),
            ["wait", var seconds] when IsNumber(seconds) => game.Pass(Number(seconds)),
            ["wait", var target, var seconds] when IsNumber(seconds) => game.WaitFor(target, Number(seconds)),
            ["wait", _, ..] => game.WaitFor(Rest(words, 1)),
            ["gone", _, ..] => game.WaitForGone(Rest(words, 1)),
            ["size", var width, var height] => game.Resize((int)Number(width), (int)Number(height)),
            ["restart"] => Restart(),
            ["dump"] => Dump(),
            ["shot", var file] => game.Shot(file),
            _ => throw new FormatException($"Not a step. The steps are:\n{Help}"),
        };

    /// <summary>
    /// The event comes after game.Restart has returned, so its handlers act on the restarted
    /// client.
    /// </summary>
    private Game Restart()
    {
        game.Restart();
        Restarted?.Invoke();
        return game;
    }

    private Game Dump()
    {
        output.WriteLine(game.Dump());
        return game;
    }

    /// <summary>
    /// Joins with single spaces, so wider gaps survive only inside quotes. When no words are left
    /// the result is empty, as for a fill without text.
    /// </summary>
    private static string Rest(string[] words, int start) => string.Join(' ', words[start..]);

    /// <summary>
    /// The invariant culture makes the point the decimal sign on any machine. A comma is refused,
    /// which leaves it free to separate the two parts of a pixel.
    /// </summary>
    private static bool IsNumber(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out _);

    private static float Number(string word) => float.Parse(word, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>
    /// Needs exactly two numbers: 120,-30 is accepted and 1,2,3 gives null, so that Perform tries
    /// its next pattern. Drag uses the same form as an offset.
    /// </summary>
    private static Vector2? Pixel(string word) =>
        word.Split(',') is [var x, var y] && IsNumber(x) && IsNumber(y) ? new(Number(x), Number(y)) : null;

    /// <summary>
    /// One unknown name makes the whole result null. Names are compared first because Enum.Parse
    /// would also accept a plain number, and "hold 5 2" should seek a target called 5.
    /// </summary>
    private static Key[]? Keys(string word)
    {
        string[] names = word.Split('+');
        bool known = names.All(name => Enum.GetNames<Key>().Contains(name, StringComparer.OrdinalIgnoreCase));
        return known ? [.. names.Select(name => Enum.Parse<Key>(name, ignoreCase: true))] : null;
    }

    /// <summary>
    /// The quoted form is tried first and loses its quotes: fill "Player name" Ann gives three
    /// words. A quote counts only at the start of a word, and one that is never closed stays part
    /// of the text.
    /// </summary>
    [GeneratedRegex("\"(?<word>[^\"]*)\"|(?<word>\\S+)")]
    private static partial Regex Word();
}
