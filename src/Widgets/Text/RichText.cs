using System.Globalization;
using System.Text;

namespace Fernreach.Widgets.Text;

/// <summary>One character of a text with the style that the inline tags before it give it.</summary>
/// <param name="Rgba">The inline colour, or null where the label's own colour holds.</param>
/// <param name="End">The index after it in the text as it was written, where an emoji takes two places or more.</param>
public readonly record struct StyledRune(Rune Rune, uint? Rgba, bool Bold, bool Underline, int End);

/// <summary>
/// The inline tags of labels: <c>[rrggbb]</c> or <c>[rrggbbaa]</c> up to <c>[-]</c>, <c>[u]</c> and <c>[b]</c>.
/// Anything else in brackets is ordinary text.
/// </summary>
public static class RichText
{
    private const int LongestTag = 8;
    private const int FirstPicture = 0x2190;

    private enum Tag
    {
        None,
        Colour,
        EndColour,
        Bold,
        EndBold,
        Underline,
        EndUnderline,
    }

    /// <summary>The text as a player reads it.</summary>
    public static string Strip(string text)
    {
        if (!text.Contains('['))
            return text;
        var plain = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; )
        {
            if (ReadTag(text.AsSpan(i), out var length, out _) == Tag.None)
                plain.Append(text[i]);
            i += length;
        }
        return plain.ToString();
    }

    /// <summary>Replaces the contents of <paramref name="runes"/> with the styled characters of a text.</summary>
    public static void Parse(string text, bool readTags, List<StyledRune> runes)
    {
        runes.Clear();
        Span<uint> colours = stackalloc uint[32];
        var (open, bold, underline) = (0, false, false);
        for (var i = 0; i < text.Length; )
        {
            var (length, rgba) = (1, 0u);
            switch (readTags ? ReadTag(text.AsSpan(i), out length, out rgba) : Tag.None)
            {
                case Tag.Colour:
                    open = Math.Min(open + 1, colours.Length);
                    colours[open - 1] = rgba;
                    break;
                case Tag.EndColour:
                    open = Math.Max(open - 1, 0);
                    break;
                case var tag and (Tag.Bold or Tag.EndBold):
                    bold = tag == Tag.Bold;
                    break;
                case var tag and (Tag.Underline or Tag.EndUnderline):
                    underline = tag == Tag.Underline;
                    break;
                default:
                    Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out _);
                    length = TypedText.FirstLength(text.AsSpan(i));
                    if (rune.Value >= FirstPicture && !Font.Regular.Knows(rune))
                        rune = Font.Unknown;
                    if (rune.Value == '\n' || !Rune.IsControl(rune))
                        runes.Add(new(rune, open > 0 ? colours[open - 1] : null, bold, underline, i + length));
                    break;
            }
            i += length;
        }
    }

    private static Tag ReadTag(ReadOnlySpan<char> text, out int length, out uint rgba)
    {
        (length, rgba) = (1, 0);
        var end = text[0] == '[' ? text[..Math.Min(text.Length, LongestTag + 2)].IndexOf(']') : -1;
        if (end < 0)
            return Tag.None;
        var body = text[1..end];
        var tag = body switch
        {
            "-" => Tag.EndColour,
            "b" => Tag.Bold,
            "/b" => Tag.EndBold,
            "u" => Tag.Underline,
            "/u" => Tag.EndUnderline,
            { Length: 6 or 8 } when uint.TryParse(body, NumberStyles.AllowHexSpecifier, null, out rgba) => Tag.Colour,
            _ => Tag.None,
        };
        if (body.Length == 6)
            rgba = (rgba << 8) | 0xFF;
        if (tag != Tag.None)
            length = end + 1;
        return tag;
    }
}
