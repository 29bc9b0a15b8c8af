using System.Globalization;

namespace Fernreach.Client.Util.Helpers;

/// <summary>Loose conversions of text.</summary>
[Unused]
public static class Utils
{
    public static int ToInt(string? str) => JxUtils.ParseInt(str);

    /// <summary>The number that the text spells, or else the text itself.</summary>
    public static object? ToBaseValue(string? str) =>
        float.TryParse(str, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : str;
}
