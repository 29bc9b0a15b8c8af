using System.Globalization;
using Rune = System.Text.Rune;

namespace Fernreach.Widgets.Text;

/// <summary>What counts as one character of a text that players type. The server compiles this file too, so both count alike.</summary>
internal static class TypedText
{
    /// <summary>In UTF-16 units. A family of four with a skin tone each takes 19; whatever goes on for longer counts again.</summary>
    private const int LongestEmoji = 20;

    private const char ZeroWidthJoiner = '\u200D';

    extension(string text)
    {
        public int TypedLength => text.TypedCharacters.Count();

        public IEnumerable<string> TypedCharacters
        {
            get
            {
                for (int start = 0, length; start < text.Length; start += length)
                    yield return text.Substring(start, length = FirstLength(text.AsSpan(start)));
            }
        }
    }

    /// <summary>
    /// How many UTF-16 units the first character takes. Only what makes up an emoji joins it: a letter under a heap of accents
    /// would pass as a short name otherwise.
    /// </summary>
    public static int FirstLength(ReadOnlySpan<char> text)
    {
        Rune.DecodeFromUtf16(text, out _, out var length);
        // Nearly every text goes this way, which is much quicker.
        if (text.Length == length || text[length] < ZeroWidthJoiner)
            return length;
        var whole = StringInfo.GetNextTextElementLength(text[..Math.Min(text.Length, LongestEmoji)]);
        foreach (var rune in text[length..Math.Max(length, whole)].EnumerateRunes())
            if (!IsOfEmoji(rune))
                return length;
        return Math.Max(length, whole);
    }

    private static bool IsOfEmoji(Rune rune) =>
        rune.Value is 0x20E3 or (>= 0xFE00 and <= 0xFE0F)
        || Rune.GetUnicodeCategory(rune)
            is UnicodeCategory.Format
                or UnicodeCategory.MathSymbol
                or UnicodeCategory.ModifierSymbol
                or UnicodeCategory.OtherSymbol;
}
