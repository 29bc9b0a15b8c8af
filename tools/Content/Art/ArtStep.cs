namespace Fernreach.Content.Art;

/// <summary>Turns the SVG sheets into the shared atlas, the named atlases and the loose textures.</summary>
public sealed class ArtStep : IContentStep
{
    /// <summary>A sheet that names this atlas ships each of its drawings as a texture file.</summary>
    private const string Textures = "textures";

    /// <summary>A sheet that names a folder below this one ships each drawing as a built-in texture in that folder.</summary>
    private const string BuiltInTextures = "Texture/";

    /// <summary>The game opens it even when the first item atlas holds every icon.</summary>
    private const string SpareItemAtlas = "ItemAtlas_02";

    private const string Folder = "content/art";
    private const string Theme = "content/templates/kit/theme.xml";

    public IEnumerable<string> Inputs => [Folder, Theme, "src/Widgets/Markup/Atlases/AtlasFile.cs"];

    public static bool ShipsTextures(string? atlas) =>
        atlas == Textures || atlas?.StartsWith(BuiltInTextures, StringComparison.Ordinal) == true;

    public void Build(ContentBuild build)
    {
        var theme = new MarkupKit();
        var sheets = new List<SvgSheet>();
        foreach (var file in build.Files(Theme))
            build.TryMarkup(() => theme.Add(MarkupNode.Parse(file.ReadText(), file.RelativePath)));
        foreach (var file in build.Files(Folder, "*.svg"))
            build.TryMarkup(() => sheets.Add(new SvgSheet(file, theme)));

        var atlases = sheets
            .SelectMany(sheet => sheet.Sprites)
            .GroupBy(sprite => sprite.Atlas ?? AtlasFile.SharedName)
            .ToDictionary(atlas => atlas.Key, atlas => ByName(build, atlas));
        atlases.TryAdd(SpareItemAtlas, []);
        var shared = atlases.GetValueOrDefault(AtlasFile.SharedName, []);
        build.ForEach(atlases, atlas =>
        {
            if (ShipsTextures(atlas.Key))
                build.ForEach(atlas.Value.Values, sprite =>
                    build.TryMarkup(() => WriteTexture(build, atlas.Key, sprite, shared))
                );
            else
                WriteAtlas(build, atlas.Key, atlas.Value.Values, shared);
        });
    }

    private static Dictionary<string, SvgSprite> ByName(ContentBuild build, IEnumerable<SvgSprite> drawn)
    {
        var sprites = new Dictionary<string, SvgSprite>();
        foreach (var sprite in drawn.Where(sprite => !sprites.TryAdd(sprite.Name, sprite)))
            build.Report(
                new(
                    sprite.Source.File,
                    sprite.Source.Line,
                    $"'{sprite.Name}' is already drawn at {sprites[sprite.Name].Source}"
                )
            );
        return sprites;
    }

    private static void WriteTexture(
        ContentBuild build,
        string atlas,
        SvgSprite sprite,
        Dictionary<string, SvgSprite> shared
    )
    {
        string document = sprite.ToDocument(shared.GetValueOrDefault);
        var png = build.Cached("texture" + document, () => sprite.Rasterise(document).ToPng());
        if (atlas == Textures)
        {
            build.WriteFile(WidgetAssets.TextureFolder + sprite.Name, png);
            if (sprite.Name == WindowsIcon.Source)
                build.WriteFile($"/{sprite.Name}.ico", WindowsIcon.Wrap(png, (int)sprite.Size.X));
        }
        else
        {
            build.WriteBuiltIn(new($"{atlas}/{sprite.Name}", WidgetAssets.TextureKind, png));
        }
    }

    /// <summary>Each folder gets pages of its own: only a changed one is drawn again, and only a used one is loaded.</summary>
    private static void WriteAtlas(
        ContentBuild build,
        string name,
        IEnumerable<SvgSprite> sprites,
        Dictionary<string, SvgSprite> shared
    )
    {
        var folders = sprites.GroupBy(sprite => Path.GetDirectoryName(sprite.Source.File)).ToArray();
        var packed = new byte[folders.Length][];
        build.ForEach(folders.Index(), folder => build.TryMarkup(() =>
            {
                string[] documents = [.. folder.Item.Select(sprite => sprite.ToDocument(shared.GetValueOrDefault))];
                packed[folder.Index] = build.Cached(string.Concat(documents), () =>
                    AtlasPacker.Pack(folder.Item.Zip(documents, (sprite, document) => sprite.Rasterise(document)))
                );
            }));
        build.WriteAtlas(name, packed.SelectMany(pages => pages ?? []).ToArray());
    }
}
