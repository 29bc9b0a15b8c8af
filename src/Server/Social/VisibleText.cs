using System.Globalization;
using Rune = System.Text.Rune;

namespace Fernreach.Server.Social;

/// <summary>Tells a text from one that only takes up room.</summary>
internal static class VisibleText
{
    /// <summary>These count as letters or symbols, and are drawn as nothing.</summary>
    private const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0";

    public static bool IsIn(string text) => text.EnumerateRunes().Any(IsVisible);

    private static bool IsVisible(Rune letter) =>
        !(letter.IsBmp && Blanks.Contains((char)letter.Value))
        && Rune.GetUnicodeCategory(letter)
            is not (
                UnicodeCategory.Control
                or UnicodeCategory.Format
                or UnicodeCategory.SpaceSeparator
                or UnicodeCategory.LineSeparator
                or UnicodeCategory.ParagraphSeparator
                or UnicodeCategory.NonSpacingMark
                or UnicodeCategory.EnclosingMark
                or UnicodeCategory.PrivateUse
                or UnicodeCategory.OtherNotAssigned
            );
}
