/*
 * Writes the assets that show a map, building their markup as text and parsing it in Template.
 * WriteScene stores each ground chunk as a model, then a scene that refers to these models by
 * name. WriteTile wraps one scenery model in a prop.
 */
namespace Fernreach.Content.Maps;

/// <summary>Ships what a map is seen as: its engine scene with the ground, and the tiles that stand on it.</summary>
internal static class SceneWriter
{
    public static void WriteScene(ContentBuild build, int id, Theme theme, List<Lazy<Mesh>> ground, string groundKey)
    {
        var names = ground.Select((_, index) => $"ground_{id}_{index}").ToList();
        foreach (var (name, mesh) in names.Zip(ground))
        {
            // The chunks of a map share the ground key, so the name tells them apart. The mesh is
            // asked for only inside the callback, so a cached model needs no painting.
            var model = build.Cached(name + groundKey, () =>
                ModelFile.Write(new(name, [], [new(name, [new(Mesh.Empty, Mesh.Empty, mesh.Value)])], []))
            );
            build.WriteBuiltIn(new(ModelAsset.BuiltInFolder + name, ModelFile.Kind, model));
        }
        build.WriteBuiltIn(
            Template(
                $"{Templates.SceneFolder}{id}",
                $"""
                <Scene>
                  <Node name="{id}">
                    <Sky horizon="#{theme.Haze}" fog-start="22" fog-end="70" />
                    <Light name="Main Light" rot="52,38,0" />
                    {string.Concat(names.Select(name => $"<Prop name='Ground' model='{name}' shadow='0' />"))}
                  </Node>
                  <Node name="SceneMgr" script="JxSceneMgr JxCityManager" />
                </Scene>
                """
            )
        );
    }

    public static void WriteTile(ContentBuild build, string model, Scenery scenery)
    {
        // A crown of exactly two numbers gets a collider: 3 and 1.5 give a sphere of radius 1.5
        // centred at height 3. Any other count gives a bare prop. The format is invariant because
        // a decimal comma would break up the centre.
        var markup = scenery.Crown is [var height, var radius]
            ? FormattableString.Invariant(
                $"<Prop model='{model}' tag='Tree'><SphereCollider center='0,{height},0' radius='{radius}' /></Prop>"
            )
            : $"<Prop model='{model}' />";
        build.WritePackage($"/AssetBundles/RbMaps/Bundles/{model}.assetbundle", Template(model, markup));
    }

    /// <summary>
    /// This markup is made in code, so the folder of the maps is given where a file's path would
    /// stand.
    /// </summary>
    private static AssetData Template(string name, string markup) =>
        new(name, MarkupFile.TemplateKind, MarkupFile.Write(MarkupNode.Parse(markup, MapCompiler.Folder)));
}
