using System.Globalization;
using System.Text.RegularExpressions;

namespace Fernreach.Widgets.Text;

/// <summary>The one form in which a player reads prices and sums: 12,500.</summary>
public static partial class Amounts
{
    public static string Grouped(long amount) => amount.ToString("N0", CultureInfo.InvariantCulture);

    internal static string GroupAll(string text) =>
        LongNumber().Replace(text, number => Grouped(long.Parse(number.ValueSpan, CultureInfo.InvariantCulture)));

    // Neither a colour tag nor what follows a decimal point.
    [GeneratedRegex(@"(?<![0-9.]|\[\w*)[1-9][0-9]{3,17}(?![0-9])")]
    private static partial Regex LongNumber();
}
