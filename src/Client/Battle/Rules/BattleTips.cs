using System.Globalization;

namespace Fernreach.Client.Battle.Rules;

/// <summary>Words and shows the lines of the battle's message box.</summary>
public static class BattleTips
{
    /// <summary>Rules that share a key may pass fewer values than its text names; the rest read as blank.</summary>
    private static readonly object[] Blanks = ["", "", "", ""];

    public static string Text(string key, params object?[] values) =>
        string.Format(CultureInfo.InvariantCulture, JxLocalization.Get(key), [.. values, .. Blanks]);

    /// <summary>Shows a line that belongs to no unit.</summary>
    public static void Show(string key, params object?[] values) => JxGameUtils.ShowBattleTips(Text(key, values));
}
