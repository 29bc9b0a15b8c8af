/*
 * Grows and clears grass tufts per check point: entering makes them from the stored tiles, leaving
 * hands them back to the object pool by kind. m_areaGrassDict records what stands where, and its
 * key also marks a check point as already planted. The areas' colliders decide which grass row a
 * tile belongs to, and that row is attached to each tuft.
 */
using PoolType = Fernreach.Client.Util.Pools.JxObjectPoolMgr.ObjectPoolType;

namespace Fernreach.Client.World.Maps;

// The tufts of tall grass, which exist only around the player.
public sealed partial class JxSceneMgr
{
    /// <summary>The chance that stepping into a tuft starts a battle.</summary>
    public const float EncounterRate = 0.06f;

    private const float TuftScale = 0.8f;

    /// <summary>
    /// Needs an entry for each kind that GrassKindOf can return, since a missing key throws when
    /// the pool has no tuft to give.
    /// </summary>
    private static readonly Dictionary<PoolType, string> GrassTemplates = new()
    {
        [PoolType.Grass1] = "SpriteAnimations/CaoChong_01",
        [PoolType.Grass2] = "SpriteAnimations/CaoChong_01_dark",
        [PoolType.Grass3] = "SpriteAnimations/CaoChong_07",
        [PoolType.Grass4] = "SpriteAnimations/CaoChong_04",
    };

    private readonly Dictionary<int, List<(PoolType Kind, SceneObject Tuft)>> m_areaGrassDict = [];
    private List<RbMapAreaGrasses> m_areaGrassList = [];
    private List<SceneObject> m_grassAreaList = [];

    public SceneObject? GetGrassArea(int grassId) =>
        m_grassAreaList.Find(area => JxUtils.ParseInt(area.Name) == grassId);

    public List<RbLocalMapTileData>? GetCheckPointGrassInfo(int checkPointId) =>
        m_areaGrassList.Find(group => group.m_areaId == checkPointId)?.m_grassList;

    /// <summary>
    /// Leaving a check point that has no tufts recorded does nothing, so a repeated leave has no
    /// effect.
    /// </summary>
    public void EnterCheckPoint(int checkPointId, bool isEnter)
    {
        if (isEnter)
            CreateCheckPointGrass(checkPointId);
        else if (m_areaGrassDict.Remove(checkPointId, out var tufts))
            tufts.ForEach(grass => JxObjectPoolMgr.GetInstance().SaveObject(grass.Kind, grass.Tuft));
    }

    public void CreateCheckPointGrass(int checkPointId)
    {
        // A player who is hidden and shown again enters without having left; a second set would double the encounters.
        if (!m_areaGrassDict.ContainsKey(checkPointId) && GetCheckPointGrassInfo(checkPointId) is { } tiles)
            CreateGrassInstance(checkPointId, tiles);
    }

    private static PoolType? GrassKindOf(string tileName) =>
        tileName switch
        {
            "rbg_obj_lucao_002" or "rbg_obj_lvcao_005" => PoolType.Grass1,
            "rbg_obj_lvcao_005_dark" or "rbg_obj_lvcao_001" => PoolType.Grass2,
            "rbg_obj_xuedilvcao_001" => PoolType.Grass3,
            "RBNG_Scene_Xiaohongcao" => PoolType.Grass4,
            _ => null,
        };

    /// <summary>The box of each grass area, with its row.</summary>
    private List<(Bounds Box, JxLocalRbGrassInfo? Row)> GetInVisibleGrass()
    {
        var rows = Store.GetAllGrassInfoByCheckPoint(JxSceneDataMgr.currentSceneId);
        // An area finds its row only if its object is named with the plain id, such as 12 for
        // m_grassId 12; otherwise the row is null.
        return m_grassAreaList.ConvertAll(area =>
            (area.Require<Collider>().Bounds, rows.Find(row => $"{row.m_grassId}" == area.Name))
        );
    }

    /// <summary>A tile outside every area, or of an unknown kind, goes with the tile before it.</summary>
    private void CreateGrassInstance(int checkPointId, List<RbLocalMapTileData> tiles)
    {
        // Registered before it is filled, so that tufts made before an early return are still
        // handed back on leaving.
        var made = m_areaGrassDict[checkPointId] = [];
        var areas = GetInVisibleGrass();
        JxLocalRbGrassInfo? row = null;
        var kind = PoolType.Grass1;
        foreach (var tile in tiles)
        {
            var place = Placement.Of(tile) with { Scale = new(TuftScale) };
            if (areas.FindIndex(area => area.Box.Contains(place.Position)) is >= 0 and var index)
                row = areas[index].Row;
            if (row == null)
            {
                Log.Error("The first tile of grass lies in no patch, so none grows.");
                return;
            }
            if (!row.m_visible)
                continue;

            // An unknown name after rbg_obj_xuedilvcao_001 stays Grass3; tiles of hidden rows are
            // passed over above and do not change the kind.
            kind = GrassKindOf(tile.m_name) ?? kind;
            if (
                (
                    JxObjectPoolMgr.GetInstance().GetObject(kind)
                    ?? MapObjects.Create(GrassTemplates[kind], m_grassesRoot)
                )
                is not { } tuft
            )
                return;
            place.Apply(tuft, m_grassesRoot).Name = tile.m_name;
            // A tuft from the pool may still carry the component with another row, so it is reused
            // and overwritten.
            tuft.GetOrAdd<GrassInfoMode>().v_GrassMode = row;
            // The kind is stored too because SaveObject needs it on the way back.
            made.Add((kind, tuft));
        }
    }
}
