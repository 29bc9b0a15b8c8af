/*
 * Tests typed text by its characters alone; null and empty text fail each test.
 */
using System.Text.RegularExpressions;

namespace Fernreach.Client.Util.Helpers;

// Whether a text that somebody typed is of a certain kind.
[Unused]
public static partial class JxStringUtils
{
    /// <summary>
    /// IsNumeric runs first and keeps the index off null or empty text. "0" and "007" fail, and
    /// length is not limited.
    /// </summary>
    public static bool IsPositiveInt(string? text) => IsNumeric(text) && text![0] != '0';

    public static bool IsQQ(string? text) => text?.Length >= 5 && IsPositiveInt(text);

    public static bool IsEmail(string? text) => text?.Length >= 6 && Regex.IsMatch(text, @"[\w.+-]+@[\w-]+(\.[\w-]+)+");

    public static bool IsNumericAndEn(string? text) =>
        !string.IsNullOrEmpty(text) && text.All(char.IsAsciiLetterOrDigit);
}
