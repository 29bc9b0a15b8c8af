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
        foreach (var scenery in legend.Scenery)
            SceneWriter.WriteTile(build.Content, scenery);
        foreach (var map in maps)
        {
            var grid = new MapGrid(map, legend, build.OriginOf(map));
            new LayoutWriter(build, legend, map, grid).Write(maps);
            SceneWriter.WriteScene(build.Content, map, new GroundPainter(map, grid, legend).Paint());
        }
    }
}
