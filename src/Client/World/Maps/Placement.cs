/*
 * Brings differently stored layout records to one form, so that the builders place every kind of
 * object the same way. Each Of overload reads one record type, mostly by parsing its vector
 * strings. Apply then attaches an object to a parent and writes the three values as local ones,
 * with the angles as Euler angles.
 */
namespace Fernreach.Client.World.Maps;

/// <summary>The position, rotation and scale of a layout record, whichever way the record stores them.</summary>
public readonly record struct Placement(Vector3 Position, Vector3 Angles, Vector3 Scale)
{
    /// <summary>
    /// The scale is set to one because a default Placement has a scale of zero; leaving out the
    /// angles means no rotation.
    /// </summary>
    public static Placement At(Vector3 position, Vector3 angles = default) => new(position, angles, Vector3.One);

    /// <summary>Where a statue stands, and which way it looks.</summary>
    public static Placement Of(StatueInfo statue) =>
        At(new(statue.x, statue.y, statue.z), Vector3.Up * statue.direction);

    public static Placement Of(RbLocalMapTileData tile) =>
        Parse(tile.m_localPostion, tile.m_localEulerAngle, tile.m_localScale);

    public static Placement Of(RbMapNpcInfo npc) => Parse(npc.m_localPosition, npc.m_localEulerAngle, npc.m_localScale);

    public static Placement Of(RbMapPortalInfo portal) =>
        Parse(portal.m_localPosition, portal.m_localEulerAngle, portal.m_localScale);

    public static Placement Of(RbMapGrassAreaInfo area) =>
        Parse(area.m_localPosition, area.m_localEulerAngle, area.m_localScale);

    public static Placement Of(RbMapAreaTriggerInfo box) =>
        new(
            JxUtils.ParseVector3(box.m_localPosition),
            JxUtils.ParseVector3(box.m_localEulerAngle),
            JxUtils.ParseVector3(box.m_localScale)
        );

    /// <summary>Puts an object here, in the space of <paramref name="parent"/>.</summary>
    public SceneObject Apply(SceneObject target, SceneObject? parent)
    {
        // The parent comes first, because the local values that follow are measured in its space.
        target.SetParent(parent, keepWorld: false);
        (target.LocalPosition, target.LocalEulerAngles, target.LocalScale) = (Position, Angles, Scale);
        return target;
    }

    private static Placement Parse(string position, string angles, string scale) =>
        new(JxUtils.ParseVector3(position), JxUtils.ParseVector3(angles), JxUtils.ParseVector3(scale));
}
