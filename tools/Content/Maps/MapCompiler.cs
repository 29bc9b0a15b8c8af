/*
 * Reads the legend, themes and maps from the tables, then handles the maps in two rounds. The
 * first gives each map its theme, reads its grid and has its layout written. The second, which
 * starts after the last layout, paints the ground and ships the scene and the picture. Both use
 * the same lazy chunks, so a chunk is painted at most once, and not at all when the cache already
 * holds what needs it.
 */
using System.Text.Json;

namespace Fernreach.Content.Maps;

/// <summary>Turns the maps of content/maps into layouts, table rows, scenes, ground models, tiles and pictures.</summary>
public sealed class MapCompiler : ITableHook
{
    public const string Folder = "content/maps";

    private const string SceneryFolder = ModelLibrary.Folder + "/scenery";

    public IEnumerable<string> Inputs => ["src/Widgets/Markup/Syntax", "src/Engine/Rendering/Meshes", SceneryFolder];

    public void Derive(TableBuild build)
    {
        var legend = new Legend(
            build.Section<Surface>("surfaces"),
            build.Section<Terrain>("terrain"),
            build.Section<Scenery>("scenery")
        );
        var themes = build.Section<Theme>("themes");
        var maps = build.Section<MapSource>("maps");
        foreach (var scenery in legend.Scenery)
            scenery.Models.ForEach(model => SceneWriter.WriteTile(build.Content, model, scenery));

        List<Action> paintings = [];
        foreach (var map in maps)
        {
            // A map without a theme gets the first of the list, because the test then passes at
            // once. The error comes for an unknown name, and also when there are no themes at all.
            var theme = themes.Find(each => map.Theme is null || each.Name == map.Theme)
                ?? throw build.OriginOf(map).Error($"there is no theme '{map.Theme}'");
            map.Area.m_battleMap = theme.Arena;
            var themed = legend.In(theme);
            var grid = new MapGrid(map, themed, build.OriginOf(map));
            new LayoutWriter(build, themed, map, grid).Write(maps);
            // Looked up after the writer has run, because the picture is drawn from these records.
            var layout = build.Tables.Map(map.Area.m_id);
            paintings.Add(() => Paint(build.Content, map, theme, themed, grid, layout));
        }
        build.Content.ForEach(paintings, paint => paint());
    }

    /// <summary>The slow part, which is remembered while only other tables change.</summary>
    private static void Paint(
        ContentBuild build,
        MapSource map,
        Theme theme,
        Legend legend,
        MapGrid grid,
        RbLocalMap layout
    )
    {
        var (id, painter) = (map.Area.m_id, new GroundPainter(map, grid, legend));
        // Holds the themed legend, so a changed paint of the theme renews the ground too. The haze
        // is left out: it goes only into the scene markup, which is written without the cache.
        var groundKey = JsonSerializer.Serialize(
            new
            {
                id,
                map.Grid,
                legend,
            }
        );
        var chunks = painter.Chunks().Select(corner => new Lazy<Mesh>(() => painter.Paint(corner))).ToList();
        SceneWriter.WriteScene(build, id, theme, chunks, groundKey);

        // The picture also shows props, portals and grass, so their records and the text of the
        // scenery files join the key. A moved portal renews the picture but leaves the ground
        // cached.
        var pictureKey =
            groundKey
            + JsonSerializer.Serialize(
                new
                {
                    layout.m_mapDataList,
                    layout.m_portalList,
                    layout.m_mapAreaGrassList,
                }
            )
            + string.Concat(build.Files(SceneryFolder).Select(file => file.ReadText()));
        build.WriteFile(
            WidgetAssets.TextureFolder + id,
            build.Cached(pictureKey, () =>
                new MapPicture(ModelLibrary.Load(build.Sources)).Draw(layout, chunks.Select(chunk => chunk.Value))
            )
        );
    }
}
