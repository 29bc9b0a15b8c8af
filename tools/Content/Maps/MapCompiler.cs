namespace Fernreach.Content.Maps;

/// <summary>Turns the maps of content/maps into layouts, table rows, scenes, ground models and tiles.</summary>
public sealed class MapCompiler : ITableHook
{
    public const string Folder = "content/maps";

    public IEnumerable<string> Inputs => ["src/Widgets/Markup/Syntax", "src/Engine/Rendering/Meshes"];

    public void Derive(TableBuild build)
    {
        var legend = new Legend(
            build.Section<Surface>("surfaces"),
            build.Section<Terrain>("terrain"),
            build.Section<Scenery>("scenery")
        );
        var maps = build.Section<MapSource>("maps");
        var themes = build.Section<Theme>("themes");
        foreach (var scenery in legend.Scenery)
            scenery.Models.ForEach(model => SceneWriter.WriteTile(build.Content, model, scenery));
        foreach (var map in maps)
        {
            var theme = themes.Find(each => map.Theme is null || each.Name == map.Theme)
                ?? throw build.OriginOf(map).Error($"there is no theme '{map.Theme}'");
            map.Area.m_battleMap = theme.Arena;
            var grid = new MapGrid(map, legend.In(theme), build.OriginOf(map));
            new LayoutWriter(build, legend, map, grid).Write(maps);
            SceneWriter.WriteScene(build.Content, map, theme, new GroundPainter(map, grid, legend.In(theme)).Paint());
        }
    }
}
