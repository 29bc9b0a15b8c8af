namespace Fernreach.Client.Util.Resources;

/// <summary>Turns names into live objects: windows, rows and effects, from the downloaded package or else the packaged one.</summary>
public partial class ResourceMgr : Component
{
    public const string mAssetBundlePath = "/AssetBundles/AllABS/";

    private const string ManifestPackage = "AllABS";
    private const int EffectCacheLimit = 80;

    private static readonly Dictionary<string, object?> m_staEffectAbDict = [];
    private static readonly Dictionary<string, AssetPackage> m_staUiAssetDepencesList = [];

    /// <summary>
    /// The templates that were asked for in this frame. A list copies one many times over, and each look at the package's
    /// files takes nearly as long as the copy.
    /// </summary>
    private static readonly Dictionary<string, SceneObject> AtHand = [];
    private static int _atHandSince;
    private static PackageManifest? mMainBundleMainfest;

    public static ResourceMgr? SharedInstance { get; private set; }

    public static PackageManifest? GetMainfest() =>
        mMainBundleMainfest ??= JxUtils
            .LoadAssetBundle(GetBundlePath(ManifestPackage, false))
            ?.LoadMain<PackageManifest>();

    public static string GetBundlePath(string name, bool toLower) =>
        JxFileUtils.GetFilePath(mAssetBundlePath + (toLower ? name.ToLowerInvariant() : name), true);

    /// <summary>A new copy of a template, with no parent; null, and logged as missing, when there is no such template.</summary>
    public static SceneObject? CreateUiPrefab(string fileName) => LoadTemplate(fileName)?.Instantiate();

    /// <summary>A new copy of a template that must exist, and the script on it.</summary>
    public static T CreateUiPrefab<T>(string fileName, SceneObject? parent = null)
        where T : class =>
        LoadTemplate(fileName)?.Instantiate(parent).GetInChildren<T>(includeInactive: true)
        ?? throw new AssetException($"There is no template \"{fileName}\" with a {typeof(T).Name}.");

    /// <summary>The shared prototype of a template, which is only to be copied.</summary>
    public static SceneObject? LoadTemplate(string fileName)
    {
        if (_atHandSince != Clock.FrameCount)
        {
            AtHand.Clear();
            _atHandSince = Clock.FrameCount;
        }
        if (AtHand.TryGetValue(fileName, out var known))
            return known;

        foreach (var dependency in GetMainfest()?.GetAllDependencies(fileName.ToLowerInvariant()) ?? [])
            OpenDependency(dependency);

        var package = OpenPackage(fileName.ToLowerInvariant());
        if (package?.Load<Template>(fileName)?.Prototype is { } template)
            return AtHand[fileName] = template;
        if (package != null)
            Log.Warning($"The package {fileName} does not hold its template.");
        Log.Missing("template", fileName);
        return null;
    }

    /// <summary>A new copy of an effect; an empty object stands in for a missing one.</summary>
    public static SceneObject CreateEffectByAb(string effectName)
    {
        var name = effectName.ToLowerInvariant();
        return CreateEffect(name, JxUtils.GetMD5(name), EffectCacheLimit) ?? new SceneObject("空的特效");
    }

    public static SceneObject CreateEffectByAb(SceneObject? parent, Vector3 localPosition, string effectName)
    {
        var effect = CreateEffectByAb(effectName);
        effect.Parent = parent;
        (effect.LocalScale, effect.LocalPosition) = (Vector3.One, localPosition);
        return effect;
    }

    public static SceneObject? LoadUIEffect(string id)
    {
        var effect = CreateBuiltIn("Effects/UI/" + id);
        if (effect == null)
            Log.Error($"There is no effect {id}.");
        return effect;
    }

    /// <summary>A new copy of an object that is built into the application; null, and logged as missing, if none is.</summary>
    public static SceneObject? CreateBuiltIn(string path) =>
        Copy(BuiltInAssets.Load<object>(path), "built-in object", path);

    /// <summary>Deletes the downloaded packages, so that the packaged ones count again.</summary>
    public static void DeleteOutSideBundle()
    {
        var folder = JxAppManager.GetDataPath() + mAssetBundlePath;
        try
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
            else
                Log.Info("There are no downloaded packages to delete.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The downloaded packages cannot be deleted: {error.Message}");
        }
    }

    protected override void OnCreate() => SharedInstance = this;

    protected override void OnStart() => GetMainfest();

    protected override void OnDestroy() => SharedInstance = null;

    private static AssetPackage? OpenPackage(string name) => JxUtils.LoadAssetBundle(GetBundlePath(name, false));

    private static void OpenDependency(string name)
    {
        // Models are loaded by the model factory, when they are shown.
        if (m_staUiAssetDepencesList.ContainsKey(name) || name.Contains("rbp_monster") || name.Contains("rbp_hero"))
            return;
        if (OpenPackage(name) is not { } package)
        {
            Log.Missing("package", name);
            return;
        }
        m_staUiAssetDepencesList[name] = package;
        package.LoadAll();
    }

    private static SceneObject? CreateEffect(string name, string packageName, int cacheLimit)
    {
        if (m_staEffectAbDict.Count > cacheLimit)
            m_staEffectAbDict.Clear();
        if (!m_staEffectAbDict.TryGetValue(name, out var template) && OpenPackage(packageName) is { } package)
            m_staEffectAbDict[name] = template = package.Load<object>(name);
        return Copy(template, "effect", name);
    }

    /// <summary>Brings a loaded asset into the scene; null, and logged as missing, when it is no object.</summary>
    internal static SceneObject? Copy(object? asset, string kind, string name)
    {
        if (asset is Template template)
            return template.Instantiate();
        if (asset is ModelAsset model)
            return model.Instantiate();
        Log.Missing(kind, name);
        return null;
    }
}
