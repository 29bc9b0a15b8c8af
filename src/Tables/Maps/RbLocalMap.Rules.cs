using System.Globalization;

namespace Fernreach.Tables.Maps;

public partial class RbLocalMap
{
    /// <summary>The name of the walls between land and water, which routes may cross because a surfer can.</summary>
    public const string ShoreWall = "Shore";

    /// <summary>Where simulated players stand. The first place of the list is the start.</summary>
    public IEnumerable<(float X, float Z)> VisitorPlaces =>
        m_bornList
            .Skip(1)
            .Select(place => place.m_localPosition.Split(','))
            .Select(axes =>
                (float.Parse(axes[0], CultureInfo.InvariantCulture), float.Parse(axes[2], CultureInfo.InvariantCulture))
            );

    /// <summary>Whether a point of the ground lies on the map.</summary>
    public bool Covers(float x, float z)
    {
        var (east, north) = (x - (m_BasePos?.x ?? 0), z - (m_BasePos?.z ?? 0));
        return east >= 0 && east <= m_sceneWidth && north >= 0 && north <= m_sceneHeight;
    }
}
