/*
 * Turns table and XML text into numbers, vectors and colours, and converts vectors to and from
 * their Pb records. Text with several numbers is cut by Pieces, each piece is read by ParseFloat
 * through Numbers, and a list pattern then checks the count. Numbers are read in the invariant
 * culture, so the player's regional settings do not change the result.
 */
using System.Globalization;

namespace Fernreach.Client.Util.Helpers;

// Table and XML text never fails to parse: what cannot be read gives zero, false or black.
public static partial class JxUtils
{
    /// <summary>
    /// A fraction or a value beyond the range of int gives 0: "1.5" and "3000000000" both do.
    /// </summary>
    public static int ParseInt(string? pStr) => Parse<int>(pStr, NumberStyles.Integer);

    public static long ParseLong(string? str) => Parse<long>(str, NumberStyles.Integer);

    /// <summary>
    /// Exponents are accepted but thousands separators are not: "1e3" gives 1000, "1,000" gives 0.
    /// </summary>
    public static float ParseFloat(string? str) => Parse<float>(str, NumberStyles.Float);

    [Unused]
    public static double ParseDouble(string? str) => Parse<double>(str, NumberStyles.Float);

    /// <summary>
    /// The match is exact, so "True" and " 1" are false.
    /// </summary>
    public static bool ParseBool(string? str) => str is "true" or "1";

    /// <summary>
    /// A wrong count discards the whole vector, while an unreadable piece only zeroes its own part:
    /// "1,2,3" gives (0, 0), "1,x" gives (1, 0).
    /// </summary>
    public static Vector2 ParseVector2(string? str) =>
        Numbers(str, ',') is [var x, var y] ? new Vector2(x, y) : Vector2.Zero;

    /// <summary>
    /// Both separators may be mixed, as in "1,2;3".
    /// </summary>
    public static Vector3 ParseVector3(string? str) =>
        Numbers(str, ',', ';') is [var x, var y, var z] ? new Vector3(x, y, z) : Vector3.Zero;

    /// <summary>An opaque colour from three numbers between 0 and 255.</summary>
    public static Color ParseColor(string? str) =>
        Numbers(str, ',', ';') is [var r, var g, var b] ? new Color(r / 255f, g / 255f, b / 255f) : Color.Black;

    /// <summary>The integers of a list separated by semicolons; null when it holds none.</summary>
    [Unused]
    public static List<int>? SplitString(string? str) =>
        Pieces(str, ';') is { Length: > 0 } pieces ? [.. pieces.Select(ParseInt)] : null;

    /// <summary>
    /// Unlike ParseVector3, this splits at commas only: "1;2;3" stays one piece and gives the zero
    /// vector.
    /// </summary>
    public static PbVector3 ParsePbVector3(string? str) =>
        ParsePbVector3(Numbers(str, ',') is [var x, var y, var z] ? new Vector3(x, y, z) : Vector3.Zero);

    public static PbVector3 ParsePbVector3(Vector3 vector) =>
        new()
        {
            x = vector.X,
            y = vector.Y,
            z = vector.Z,
        };

    public static Vector3 ParseVector3(PbVector3? record) => PbVector3ToVector3(record);

    public static Vector3 PbVector3ToVector3(PbVector3? record) =>
        record == null ? Vector3.Zero : new Vector3(record.x, record.y, record.z);

    /// <summary>Lays a table's flat points on the ground.</summary>
    [Unused]
    public static Vector3[] ParsePbVector2ToVector3(List<PbVector2>? v2List) =>
        [.. v2List?.Select(point => new Vector3(point.x, 0, point.y)) ?? []];

    [Unused]
    public static Vector2[] ParsePbVector2ToVector2(List<PbVector2>? v2List) =>
        [.. v2List?.Select(point => new Vector2(point.x, point.y)) ?? []];

    /// <summary>
    /// The finite check matters for float and double, where "NaN" or "Infinity" parses successfully
    /// and would otherwise spread through later arithmetic.
    /// </summary>
    private static T Parse<T>(string? text, NumberStyles style)
        where T : struct, INumberBase<T> =>
        T.TryParse(text, style, CultureInfo.InvariantCulture, out var value) && T.IsFinite(value) ? value : T.Zero;

    /// <summary>
    /// Empty pieces are dropped, so later values move up: "1,,2" yields two pieces, not three.
    /// </summary>
    private static string[] Pieces(string? text, params char[] separators) =>
        text?.Split(separators, StringSplitOptions.RemoveEmptyEntries) ?? [];

    private static float[] Numbers(string? text, params char[] separators) =>
        [.. Pieces(text, separators).Select(ParseFloat)];
}
