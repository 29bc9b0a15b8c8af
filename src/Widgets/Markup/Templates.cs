namespace Fernreach.Widgets.Markup;

/// <summary>The templates that ship with the game, and the kit that they are made of.</summary>
public static class Templates
{
    public const string SceneTag = "Scene";
    public const string SceneFolder = "Scenes/";
    public const string IndexName = "Templates/Index";
    private const string PackageFolder = "/AssetBundles/AllABS/";

    public static MarkupKit Kit =>
        BuiltInAssets.Load<MarkupKit>(MarkupFile.KitName)
        ?? throw new AssetException("The template kit is not installed.");

    public static string[] Paths =>
        BuiltInAssets.Load<string>(IndexName)?.Split('\n', StringSplitOptions.RemoveEmptyEntries) ?? [];

    /// <summary>The packaged or built-in template at a path, or null.</summary>
    public static Template? Find(string path) =>
        AssetPackage.Open(Installation.PackagedFolder + PackageFolder + path.ToLowerInvariant())?.LoadMain<Template>()
        ?? BuiltInAssets.Load<Template>(path);
}
