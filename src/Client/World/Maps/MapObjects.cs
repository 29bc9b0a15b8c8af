/*
 * Turns layout records into scene objects: templates are loaded by path and copied, and plain
 * markers are built from a name, a tag and a Placement. Marker and WithBox hand back the object
 * they worked on, so calls chain into a placed object with a collider. Portals, patrol areas and
 * effects are put together from these pieces, and a template that cannot be loaded is logged and
 * its object skipped.
 */
namespace Fernreach.Client.World.Maps;

/// <summary>Makes the objects that layout records describe, for both map builders.</summary>
public static class MapObjects
{
    public const string EffectFolder = "Effects/Maps/";

    /// <summary>A built-in template, only to be copied; null, and logged as missing, when there is none.</summary>
    public static SceneObject? Prototype(string path)
    {
        var prototype = BuiltInAssets.Load<Template>(path)?.Prototype;
        if (prototype == null)
            Log.Missing("built-in object", path);
        return prototype;
    }

    /// <summary>A copy of a built-in template at the origin of <paramref name="parent"/>.</summary>
    public static SceneObject? Create(string path, SceneObject? parent) => Prototype(path)?.Instantiate(parent);

    internal static SceneObject Marker(string name, string? tag, Placement place, SceneObject? parent)
    {
        var marker = place.Apply(new SceneObject(name), parent);
        if (tag != null)
            marker.Tag = tag;
        return marker;
    }

    internal static SceneObject WithBox(this SceneObject target, Vector3 center, Vector3 size, bool isTrigger = true)
    {
        target.Add<BoxCollider>(box => (box.Center, box.Size, box.IsTrigger) = (center, size, isTrigger));
        return target;
    }

    internal static SceneObject WithBox(this SceneObject target, string center, string size, bool isTrigger = true) =>
        target.WithBox(JxUtils.ParseVector3(center), JxUtils.ParseVector3(size), isTrigger);

    internal static SceneObject? Portal(string template, RbMapPortalInfo record, Placement place, SceneObject parent)
    {
        if (Create(template, parent) is not { } portal)
            return null;
        (portal.Name, portal.Tag) = (record.m_portalName, JxTagLayer.PortalTag);
        // Create has already put the copy under the parent; Apply then overwrites its local pose
        // and scale with the record's, and the trigger box is centred on the portal's own origin.
        return place.Apply(portal, parent).WithBox(Vector3.Zero, JxUtils.ParseVector3(record.m_colliderSize));
    }

    internal static List<SceneObject> LoadPatrolInfo(RbLocalMap map, SceneObject parent) =>
        [
            .. map.m_patrolList.Select(
                (area, index) =>
                {
                    // The collider size becomes the marker's scale while the box stays one unit
                    // wide, so a size of (4, 1, 6) gives a trigger of 4 by 1 by 6.
                    var place = Placement.At(JxUtils.ParseVector3(area.m_localPosition)) with
                    {
                        Scale = JxUtils.ParseVector3(area.m_colliderSize),
                    };
                    return Marker($"PatrolPoint_{index}", JxTagLayer.PatrolTag, place, parent)
                        .WithBox(Vector3.Zero, Vector3.One);
                }
            ),
        ];

    internal static void LoadSceneEffect(RbLocalMap map, SceneObject parent)
    {
        var group = new SceneObject("EffectParent", parent);
        foreach (var record in map.m_effectList)
        {
            var place = Placement.At(
                JxUtils.ParseVector3(record.m_localPosition),
                JxUtils.ParseVector3(record.m_localEulerAngle)
            );
            // A missing effect leaves only a log entry, and the remaining records still load.
            if (Create(EffectFolder + record.m_name, group) is { } effect)
                place.Apply(effect, group).Tag = JxTagLayer.SceneEffectTag;
        }
    }
}
