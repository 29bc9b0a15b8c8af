/*
 * Draws map areas over the scene, either from a ready overlay in an asset bundle or as meshes
 * built from area outlines. LoadAreaInfo makes one child per area under a raised root, and
 * DrawPlane gives it a mesh and a collider from the same triangles.
 */
namespace Fernreach.Client.World.Maps;

// An overlay that shows how a map divides into areas. The ordinary build leaves it out.
[Unused]
public sealed partial class JxSceneMgr
{
    private const float AreaOverlayHeight = 60f;

    public static void LoadAreaDivide(string area)
    {
        var package = JxFileUtils.CreateAssetBundle($"{RbMapDataMgr.CST_MAP_DATA_DIR}Areas/{area}_Area.assetbundle");
        if (package?.LoadMain<Template>() is { } overlay)
            overlay.Instantiate().ResetTransform();
        else
            JxCommon.DebugForEditor($"There is no area overlay for {area}.");
    }

    public static void LoadAreaInfo(List<JxLoaclAreaInfo> areas)
    {
        var root = new SceneObject("Areas") { Position = Vector3.Up * AreaOverlayHeight };
        foreach (var area in areas)
            DrawPlane(
                new SceneObject($"{area.m_AreaId}", root) { Layer = JxTagLayer.Layer_Map },
                JxUtils.ParsePbVector2ToVector3(area.m_PointList)
            );
    }

    /// <summary>Fills an outline with triangles that zigzag inwards from its two ends.</summary>
    private static void DrawPlane(SceneObject plane, Vector3[] outline)
    {
        List<int> corners = [];
        // Each pass adds three corners, so the parity of the count alternates between the two
        // ends. Five points give 0 1 4, then 1 3 4, then 1 2 3, with corners ascending so that the
        // triangles wind alike. Fewer than three points give none.
        for (int low = 0, high = outline.Length - 1; high - low > 1; )
        {
            if (corners.Count % 2 == 0)
                corners.AddRange(low, ++low, high);
            else
                corners.AddRange(low, high - 1, high--);
        }
        plane.Add<MeshRenderer>().Mesh = new(
            [.. outline.Select(point => new Vertex(point, Vector3.Up, Color.White))],
            [.. corners]
        );
        plane.Add<MeshCollider>().SetTriangles(outline, [.. corners]);
    }
}
