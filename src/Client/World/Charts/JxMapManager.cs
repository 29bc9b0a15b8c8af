/*
 * Assembles a map when the component starts: OnStart reads the table and the atlas of the map
 * named in m_staMapName, and AddSprite turns each table row into a child object. The name is
 * static and read only there, so a change affects only components that start later.
 */
namespace Fernreach.Client.World.Charts;

/// <summary>Builds a flat picture of a map out of the sprites that the map's table lists.</summary>
public sealed class JxMapManager : Component
{
    /// <summary>
    /// Pivots by their enum names. A row with an unknown anchor keeps the sprite's own pivot.
    /// </summary>
    private static readonly Dictionary<string, Pivot> Anchors = Enum.GetValues<Pivot>()
        .ToDictionary(pivot => $"{pivot}");
    private static string m_staMapName = "RB_Map_SceneMap_Town_01";

    [Unused]
    public static void SetMapName(string name) => m_staMapName = name;

    public Sprite AddSprite(JxLocalMapSpriteInfo row, Atlas? atlas)
    {
        var piece = new SceneObject(row.m_goName).AttachTo(Object);
        piece.EulerAngles = JxUtils.ParseVector3(row.m_rotation);
        piece.LocalScale = JxUtils.ParseVector3(row.m_scale);
        var sprite = piece.Add<Sprite>();
        (sprite.Atlas, sprite.SpriteName, sprite.Depth) = (atlas, row.m_spriteName, row.m_depth);
        sprite.Mode = row.m_type switch
        {
            "Sliced" => GraphicMode.Sliced,
            "Tiled" => GraphicMode.Tiled,
            _ => GraphicMode.Simple,
        };
        sprite.Pivot = Anchors.GetValueOrDefault(row.m_anchor, sprite.Pivot);
        // Fractions are cut off, not rounded: 10.7 by 5.2 becomes 10 by 5.
        sprite.Size = Vector2.Truncate(JxUtils.ParseVector2(row.m_size));
        (piece.LocalPosition, piece.Layer) = (JxUtils.ParseVector3(row.m_position), JxTagLayer.Layer_Map);
        return sprite;
    }

    protected override void OnStart()
    {
        string path = $"/AssetBundles/Maps/{m_staMapName}/{m_staMapName}";
        var table = JxFileUtils.ReadPbFileOrEmpty<JxLocalMapSceneInfo>(new(path + ".pb"));
        var package = JxFileUtils.CreateAssetBundle(path + ".assetbundle");
        // Without a package the atlas is null, yet the objects are still made.
        var atlas = package?.LoadMain<Atlas>();
        table.m_spriteList.ForEach(row => AddSprite(row, atlas));
    }
}
