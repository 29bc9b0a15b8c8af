namespace Fernreach.Content.Models;

/// <summary>
/// Compiles <c>content/models</c>. Creatures, people and their gear go into the packages that the model factory opens; scenery and
/// props are built in under "Models/".
/// </summary>
public sealed class ModelStep : IContentStep
{
    public const string Creatures = "creatures";
    public const string People = "people";

    private const string Gear = "gear";
    private const string HeroPrefix = "rbg_hero_";

    public IEnumerable<string> Inputs =>
        [ModelLibrary.Folder, "src/Engine/Rendering/Meshes/ModelFile.cs", "src/Engine/Rendering/Meshes/Vertex.cs"];

    public void Build(ContentBuild build)
    {
        var library = ModelLibrary.Load(build.Sources);
        build.ForEach(library.Models, model =>
        {
            var bytes = build.Cached(library.Fingerprint(model), () => ModelFile.Write(Compile(library, model)));
            if (!IsCharacter(model.Folder) && model.Folder != Gear)
            {
                build.WriteBuiltIn(new(ModelAsset.BuiltInFolder + model.Name, ModelFile.Kind, bytes));
                return;
            }
            WriteCharacter(build, model.Name, bytes);
            if (model.Name.StartsWith(HeroPrefix))
            {
                // The game assembles a hero from a skeleton and a body. Ours are rigid, so the skeleton brings everything.
                WriteCharacter(build, model.Name + "_bones", bytes);
                WriteCharacter(build, model.Name + "_body", ModelFile.Write(new(model.Name + "_body", [], [], [])));
            }
        });
    }

    public static bool IsCharacter(string folder) => folder is Creatures or People;

    public static ModelAsset Compile(ModelLibrary library, ModelBlock model)
    {
        var figure = FigureBuilder.Build(library, model);
        return FigureCompiler.Compile(
            figure,
            figure.HasFlash ? FigureBuilder.Build(library, model, flash: true) : null
        );
    }

    private static void WriteCharacter(ContentBuild build, string name, byte[] bytes) =>
        build.WritePackage(ModelAsset.PackageOf(name), new AssetData(name, ModelFile.Kind, bytes));
}
