using System.Globalization;

namespace Fernreach.Tables.Creatures;

/// <summary>A team as it travels: the instance ids of its places, separated by commas, with 0 for an empty place.</summary>
public static class FormationText
{
    public const int Places = 6;
    public const string Empty = "0,0,0,0,0,0";

    /// <summary>Empty entries are dropped, and one that is no number reads as 0.</summary>
    public static List<long> Read(string? text) =>
        [
            .. (text ?? "")
                .Split(',', StringSplitOptions.RemoveEmptyEntries)
                .Select(entry => long.TryParse(entry, CultureInfo.InvariantCulture, out var id) ? id : 0),
        ];

    /// <summary>The ids of the occupied places.</summary>
    public static List<long> Members(string? text) => Read(text).FindAll(id => id > 0);

    /// <summary>Always six entries.</summary>
    public static string Write(IEnumerable<long> ids) => string.Join(',', ids.Concat(new long[Places]).Take(Places));
}
