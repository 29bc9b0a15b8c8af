using System.Runtime.CompilerServices;

namespace Fernreach.Widgets.Markup;

/// <summary>Connects templates, atlases and textures to the engine's assets.</summary>
public static class WidgetAssets
{
    public const string TextureFolder = "/AssetBundles/Textures/";
    public const string TextureKind = "texture";
    public const string DefaultLanguage = "Chinese";

    /// <summary>The copy of the localisation table that is there before any data is loaded.</summary>
    public const string BuiltInTexts = "Localization/" + DefaultLanguage;

    /// <summary>Every sprite that is not drawn for an atlas of its own.</summary>
    public static Atlas? SharedAtlas => BuiltInAssets.Load<Atlas>(AtlasFile.SharedName);

    /// <summary>Runs when the assembly is first used. A host whose first act is to load a scene calls it itself.</summary>
    [ModuleInitializer]
    public static void Install()
    {
        AssetKinds.Register(MarkupFile.TemplateKind, asset => new Template(
            asset.Name,
            MarkupFile.Read(asset.Bytes)[0]
        ));
        AssetKinds.Register(MarkupFile.KitKind, DecodeKit);
        AssetKinds.Register(AtlasFile.Kind, DecodeAtlas);
        AssetKinds.Register(TextureKind, asset =>
            Picture.Decode(asset.Bytes) ?? throw new AssetException($"The texture \"{asset.Name}\" is damaged.")
        );
        Sprite.FindAtlas ??= _ => SharedAtlas;
        Scene.Source ??= name => BuiltInAssets.Load<Template>(Templates.SceneFolder + name)?.Prototype;
    }

    /// <summary>Layout measures texts, and the first scene is laid out before its scripts have chosen a language.</summary>
    public static void EnsureTexts()
    {
        if (Localization.Language.Length == 0 && BuiltInAssets.Load<byte[]>(BuiltInTexts) is { } table)
            Localization.Install(DefaultLanguage, Localization.Parse(table));
    }

    /// <summary>The asset that a template names for a field: an atlas, a texture, a template or any built-in asset.</summary>
    internal static object? Find(Type type, string name)
    {
        if (type == typeof(ModelAsset))
            return ModelAsset.Find(name);
        if (type == typeof(Template))
            return Templates.Find(name);
        if (type == typeof(Atlas) && !AtlasFile.IsBuiltIn(name))
            return AssetPackage.Open(Installation.PackagedFolder + AtlasFile.PackageOf(name))?.LoadMain<Atlas>();
        if (
            type == typeof(Texture)
            && Installation.PackagedFolder + TextureFolder + name is var file
            && ShippedFile.Exists(file)
        )
            return Picture.Decode(ShippedFile.ReadAllBytes(file));
        return BuiltInAssets.Load<object>(name) is { } asset && type.IsInstanceOfType(asset) ? asset : null;
    }

    private static MarkupKit DecodeKit(AssetData asset)
    {
        var kit = new MarkupKit();
        MarkupFile.Read(asset.Bytes).ForEach(kit.Add);
        return kit;
    }

    private static Atlas DecodeAtlas(AssetData asset) =>
        new(
            asset.Name,
            AtlasFile
                .Read(asset.Bytes)
                .SelectMany(page =>
                {
                    var texture = new EncodedTexture(page.Width, page.Height, page.Png) { Name = asset.Name };
                    return page.Cells.Select(cell => new AtlasSprite(
                        cell.Name,
                        texture,
                        new(cell.X, cell.Y, cell.Width, cell.Height),
                        cell.Scale
                    )
                    {
                        Border = new(cell.Border.X, cell.Border.Y, cell.Border.Z, cell.Border.W),
                        Outset = new(cell.Outset),
                        Middle = cell.Middle,
                    });
                })
        );
}
