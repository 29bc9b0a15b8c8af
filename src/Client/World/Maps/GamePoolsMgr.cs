namespace Fernreach.Client.World.Maps;

/// <summary>The pools of map tiles: one per distinct tile model of the current map.</summary>
public class GamePoolsMgr : Component
{
    private const string mPoolSuffix = "_Pool";

    public int MaxNumber = 10;

    /// <summary>Whether an empty pool makes another copy.</summary>
    public bool AutoExtend;

    private readonly Dictionary<string, GamePool<TilePosition>> GamePoolsDic = [];

    public static GamePoolsMgr instance { get; private set; } = null!;

    /// <summary>Makes the map's layout the current one and pools each of its tiles that has no pool yet.</summary>
    public void CreateMapTilePools(string mapName)
    {
        var layout = RbMapDataMgr.LocalMapInfo = RbMapDataMgr.ReadBpMapInfo(mapName);
        Dictionary<string, Material> materials = [];
        foreach (var name in layout?.m_mapDataList.Select(tile => tile.m_name).OfType<string>().Distinct() ?? [])
        {
            if (GamePoolsDic.ContainsKey(name) || LoadTile(name) is not { } tile)
                continue;
            ShareMaterials(tile, materials);
            GamePoolsDic[name] = new GamePool<TilePosition>();
            GamePoolsDic[name]
                .Init(
                    new SceneObject(name + mPoolSuffix, Object),
                    name,
                    tile.Add<TilePosition>(),
                    MaxNumber,
                    AutoExtend
                );
        }
    }

    public GamePool<TilePosition>? GetTilePool(string name) => GamePoolsDic.GetValueOrDefault(name);

    public void DeleteMapTilePools()
    {
        foreach (var pool in GamePoolsDic.Values)
            pool.DestroyPool();
        GamePoolsDic.Clear();
        Object.DestroyChildren();
    }

    protected override void OnCreate()
    {
        instance = this;
        Object.KeepAcrossScenes();
    }

    protected override void OnDestroy() => DeleteMapTilePools();

    /// <summary>Lets the tiles of one map use one material per name, with the shader that the first tile's tag asks for.</summary>
    internal static void ShareMaterials(SceneObject tile, Dictionary<string, Material> materials)
    {
        var shader = tile.Tag switch
        {
            JxTagLayer.GroundTag => "Qm/SimpleDiffuse",
            JxTagLayer.SlopeTag or JxTagLayer.GrassGroundTag => "Custom/Scene_Back_2",
            JxTagLayer.BuildingShadow => "Custom/Scene_Back_1",
            _ => null,
        };
        foreach (var renderer in tile.GetAllInChildren<MeshRenderer>())
        {
            if (renderer.SharedMaterial is not { Name.Length: > 0 } own)
                continue;
            if (materials.TryAdd(own.Name, own))
                own.Shader = shader ?? own.Shader;
            renderer.SharedMaterial = materials[own.Name];
        }
    }

    internal static SceneObject? LoadTile(string name)
    {
        var package = JxFileUtils.CreateAssetBundle($"/AssetBundles/RbMaps/Bundles/{name}.assetbundle");
        return ResourceMgr.Copy(package?.LoadMain<object>(), "tile", name);
    }
}
