/*
 * Converts between vectors and the comma-separated text that tile records keep, and builds such
 * records. Text and Point are a pair: both use the invariant culture, so the machine's decimal
 * sign has no influence, and only three decimals survive the way there and back.
 */
namespace Fernreach.Content.Maps;

/// <summary>Writes vectors and boxes in the forms that layout records have.</summary>
internal static class Records
{
    public const string One = "1,1,1";

    public static string Text(this Vector3 vector) =>
        FormattableString.Invariant($"{vector.X:0.###},{vector.Y:0.###},{vector.Z:0.###}");

    /// <summary>
    /// An empty text, or a part that is not a number, throws.
    /// </summary>
    public static Vector3 Point(string text) =>
        new([
            .. text.Split(',').Select(number => float.Parse(number, System.Globalization.CultureInfo.InvariantCulture)),
        ]);

    public static PbVector3 Stored(this Vector3 vector) =>
        new()
        {
            x = vector.X,
            y = vector.Y,
            z = vector.Z,
        };

    public static RbLocalMapTileData Tile(string name, Vector3 position, float turn = 0, Vector3? scale = null) =>
        new()
        {
            m_name = name,
            m_localPostion = position.Text(),
            m_localEulerAngle = (Vector3.Up * turn).Text(),
            m_localScale = scale?.Text() ?? One,
        };

    /// <summary>A box that stands on the ground.</summary>
    public static RbLocalMapTileData Box(string name, Vector3 position, Vector3 size)
    {
        // The position is the foot, so the collider is raised by half its height: a size of 2,3,4
        // gets the centre 0,1.5,0.
        var box = Tile(name, position);
        (box.m_colliderCenter, box.m_colliderSize) = ((Vector3.Up * size.Y / 2).Text(), size.Text());
        return box;
    }
}
