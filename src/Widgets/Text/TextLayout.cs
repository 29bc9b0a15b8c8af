using System.Runtime.InteropServices;
using System.Text;

namespace Fernreach.Widgets.Text;

/// <summary>What decides where a text breaks and how large it comes out.</summary>
/// <param name="MaxLines">Lines beyond this number are cut off with an ellipsis.</param>
public readonly record struct TextFormat(
    float Size,
    bool Bold = false,
    float MaxWidth = float.PositiveInfinity,
    int MaxLines = int.MaxValue,
    float LetterSpacing = 0,
    float LineSpacing = 0
)
{
    private const float LineHeightPerSize = 1.25f;

    public float LineHeight => Size * LineHeightPerSize + LineSpacing;
}

/// <summary>A character at its distance from the start of its line.</summary>
public readonly record struct PlacedRune(StyledRune Style, float X, float Advance);

/// <summary>A run of <see cref="TextLayout.Runes"/> that shares a line.</summary>
/// <param name="Source">How many characters of the text come before it, counting those dropped at breaks.</param>
public readonly record struct TextLine(int Start, int Count, float Width, int Source);

/// <summary>Breaks styled characters into lines. One instance is reused, so laying out again allocates nothing.</summary>
public sealed class TextLayout
{
    // Widths are rounded on their way through templates and must still hold the text they were measured from.
    private const float Tolerance = 0.6f;
    private const int FirstWideCharacter = 0x2E80;

    public List<PlacedRune> Runes { get; } = [];
    public List<TextLine> Lines { get; } = [];
    public TextFormat Format { get; private set; }
    public Vector2 Size { get; private set; }

    /// <summary>Some of the text found no room.</summary>
    public bool IsCut { get; private set; }

    /// <summary>A word was wider than a whole line.</summary>
    public bool SplitsWord { get; private set; }

    /// <summary>The size of a text without a label to show it.</summary>
    public static Vector2 Measure(string text, TextFormat format, bool readTags = true) =>
        Of(text, format, readTags).Size;

    /// <summary>The text without its tags and with a line feed wherever it breaks.</summary>
    public static string Wrap(string text, TextFormat format) => Of(text, format).ToString();

    /// <summary>The part of a text that its first line holds, as it was written.</summary>
    public static string FirstLine(string text, TextFormat format)
    {
        var layout = Of(text, format);
        return layout.Lines[0].Count > 0 ? text[..layout.Runes[layout.Lines[0].Count - 1].Style.End] : "";
    }

    public void Arrange(List<StyledRune> text, TextFormat format)
    {
        (Format, IsCut, SplitsWord) = (format, false, false);
        Runes.Clear();
        Lines.Clear();
        var (next, widest) = (0, 0f);
        do
        {
            var start = next;
            var end = FindLineEnd(text, start, out next);
            IsCut = next < text.Count && Lines.Count + 1 >= format.MaxLines;
            AddLine(text, start, end);
            widest = Math.Max(widest, Lines[^1].Width);
        } while (next < text.Count && !IsCut);
        Size = new Vector2(MathF.Ceiling(widest), MathF.Ceiling(Lines.Count * format.LineHeight - format.LineSpacing));
    }

    public override string ToString() =>
        string.Join('\n', Lines.Select(l => string.Concat(Runes.GetRange(l.Start, l.Count).Select(r => r.Style.Rune))));

    private static TextLayout Of(string text, TextFormat format, bool readTags = true)
    {
        var (runes, layout) = (new List<StyledRune>(), new TextLayout());
        RichText.Parse(text, readTags, runes);
        layout.Arrange(runes, format);
        return layout;
    }

    private int FindLineEnd(List<StyledRune> text, int start, out int next)
    {
        var (width, lastBreak) = (0f, -1);
        for (var i = start; i < text.Count; i++)
        {
            var value = text[i].Rune.Value;
            if (value == '\n')
            {
                next = i + 1;
                return i;
            }
            if (
                i > start
                && (value is ' ' or >= FirstWideCharacter || BreaksAfter(text[i - 1].Rune, text[i].Rune))
                && (lastBreak < 0 || !IsClosingNumeral(text, i + 1))
            )
                lastBreak = i;
            width += AdvanceOf(text[i]);
            if (width <= Format.MaxWidth + Tolerance || i == start)
                continue;
            SplitsWord |= lastBreak < 0;
            var end = next = lastBreak < 0 ? i : lastBreak;
            while (next < text.Count && text[next].Rune.Value == ' ')
                next++;
            return end;
        }
        return next = text.Count;
    }

    private void AddLine(List<StyledRune> text, int start, int end)
    {
        var (first, x) = (Runes.Count, 0f);
        var ellipsis = IsCut ? text[Math.Max(end - 1, start)] with { Rune = new Rune('…') } : default;
        var room = IsCut ? Format.MaxWidth - AdvanceOf(ellipsis) : float.PositiveInfinity;
        for (var i = start; i < end && x + AdvanceOf(text[i]) <= room; i++)
            x = Place(text[i], x);
        if (IsCut)
            x = Place(ellipsis, x);
        ReadingOrder.Apply(CollectionsMarshal.AsSpan(Runes)[first..]);
        Lines.Add(new TextLine(first, Runes.Count - first, x, start));
    }

    private float Place(StyledRune rune, float x)
    {
        var advance = AdvanceOf(rune);
        Runes.Add(new PlacedRune(rune, x, advance));
        return x + advance;
    }

    private float AdvanceOf(StyledRune rune) =>
        Font.Of(Format.Bold || rune.Bold).Advance(rune.Rune) * Format.Size + Format.LetterSpacing;

    /// <summary>The "II" of "Tide Heart Rune II", which keeps the word before it for company.</summary>
    private static bool IsClosingNumeral(List<StyledRune> text, int start)
    {
        var next = start;
        while (next < text.Count && text[next].Rune.Value is 'I' or 'V' or 'X')
            next++;
        return next == text.Count && next > start;
    }

    /// <summary>A line may end with a hyphen or a slash, but not inside a count such as 3/5.</summary>
    private static bool BreaksAfter(Rune last, Rune next) =>
        last.Value == '-' || (last.Value == '/' && !Rune.IsDigit(next));
}
