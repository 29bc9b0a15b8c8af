using System.Globalization;

namespace Fernreach.Tables.Format;

/// <summary>Reads the numbers that some rows keep in texts.</summary>
public static class TableText
{
    /// <summary>Empty parts are dropped, and a part that is no whole number reads as 0.</summary>
    public static List<int> Numbers(string text, char separator = ';') =>
        [
            .. text.Split(separator, StringSplitOptions.RemoveEmptyEntries)
                .Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : 0),
        ];
}
