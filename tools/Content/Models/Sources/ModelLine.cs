/*
 * Splits one statement into bone, verb, arguments and options, and reads their text as numbers
 * when asked. The constructor does the splitting once; the indexer, Number and the methods built
 * on it check values on use and throw through Error, which attaches the file and line.
 */
using System.Globalization;

namespace Fernreach.Content.Models.Sources;

/// <summary>One statement of a model file: <c>[bone:] [*]verb argument... [option=value...]</c>.</summary>
public sealed class ModelLine
{
    private readonly string _file;
    private readonly int _number;

    public ModelLine(string file, int number, string text)
    {
        (_file, _number, Text) = (file, number, text);
        // The text must hold a word, as Peek throws on an empty queue. '*leg: *ball 1 size=2'
        // gives the paired bone 'leg', the mirrored verb 'ball', the argument '1' and the option
        // 'size'.
        var words = new Queue<string>(text.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        if (words.Peek().EndsWith(':'))
        {
            BoneIsPaired = words.Peek().StartsWith('*');
            Bone = words.Dequeue().Trim('*', ':');
        }
        // A bone prefix alone leaves an empty verb.
        var verb = words.Count > 0 ? words.Dequeue() : "";
        IsMirrored = verb.StartsWith('*');
        Verb = verb.TrimStart('*');
        // Only the first '=' splits a word, and an option written twice keeps its last value.
        foreach (var pair in words.Select(word => word.Split('=', 2)))
        {
            if (pair.Length == 1)
                Arguments.Add(pair[0]);
            else
                Options[pair[0]] = pair[1];
        }
    }

    public string Text { get; }
    public string? Bone { get; }
    public bool BoneIsPaired { get; }
    public string Verb { get; }
    public bool IsMirrored { get; }
    public List<string> Arguments { get; } = [];
    public Dictionary<string, string> Options { get; } = [];

    public string this[int index] =>
        index < Arguments.Count ? Arguments[index] : throw Error($"'{Verb}' needs more arguments");

    public ContentException Error(string message) => new(_file, _number, message);

    /// <summary>
    /// The invariant culture reads '0.5' alike on every machine; NaN and infinity, which TryParse
    /// accepts, are refused.
    /// </summary>
    public float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value)
            ? value
            : throw Error($"'{text}' is not a number");

    public float[] Numbers(string text, int least = 1)
    {
        float[] numbers = [.. text.Split(',').Select(Number)];
        return numbers.Length >= least ? numbers : throw Error($"'{text}' should hold {least} numbers");
    }

    /// <summary>Two numbers; one stands for both.</summary>
    public Vector2 Pair(string text)
    {
        var numbers = Numbers(text);
        // With one number, the first and the last are the same element.
        return new(numbers[0], numbers[^1]);
    }

    /// <summary>Three numbers or an axis letter. One number stands for all three, two for across and up.</summary>
    public Vector3 Triple(string text) =>
        text switch
        {
            "x" => Vector3.UnitX,
            "y" => Vector3.UnitY,
            "z" => Vector3.UnitZ,
            _ => Numbers(text) switch
            {
                [var all] => new(all),
                [var across, var up] => new(across, up, across),
                [var x, var y, var z] => new(x, y, z),
                _ => throw Error($"'{text}' holds too many numbers"),
            },
        };

    /// <summary>
    /// The fallback serves only a missing option; a malformed one throws.
    /// </summary>
    public float Option(string name, float fallback) =>
        Options.TryGetValue(name, out var text) ? Number(text) : fallback;

    public Vector3 Option(string name, Vector3 fallback) =>
        Options.TryGetValue(name, out var text) ? Triple(text) : fallback;
}
