/*
 * Turns a model name into a ready copy. CreateAvatar looks for a prototype in the cache, lets Load
 * open the package on a miss, then instantiates it and applies colouring, materials, idle clip and
 * effects. The other Create methods resolve an id to a species or add a window layer and
 * animation, and they all come down to that one method. Init has to run before the first copy if
 * the material table is to be applied.
 */
namespace Fernreach.Client.World.Models;

/// <summary>The one factory of creature and person models: it finds and caches their packages and readies each copy.</summary>
public sealed partial class JxAvatarMgr
{
    public const string Idle = "idle";
    public const string Speact = "speact";
    public const string UiLayer = "UI";

    /// <summary>
    /// Checked before a model is added, and only a larger count triggers the purge: a cache of 30
    /// may grow to 31, and the next call then clears it down to the team's models.
    /// </summary>
    private const int MaxCachedModels = 30;
    private const string Folder = "Characters";
    private const string FakeModelFolder = "Characters_1";
    private const string FallbackCreature = "rb_monster_tuftle";
    private const string FallbackModel = "rb_pet";

    private static readonly string[] HeroModelNames =
    [
        HeroModels.Male,
        HeroModels.Female,
        "rbg_hero_ranger",
        "rbg_hero_mariner",
        "rbg_hero_aviator",
        "rbg_hero_stargazer",
        "rbg_hero_frostwalker",
    ];

    /// <summary>
    /// Prototypes by the requested name, not by the package that was really loaded. They are
    /// instantiated for each request and not handed out themselves.
    /// </summary>
    private readonly Dictionary<string, SceneObject> m_avatarABList = [];
    private JxModelMatDataContex m_matDataCntx = new();

    public static JxAvatarMgr SharedInstance { get; } = new();

    public void Init() => m_matDataCntx = JxFileUtils.ReadPbFile("/Xml/RC2/matData.pb", new JxModelMatDataContex());

    /// <summary>
    /// Empties the cache only; the material table that Init read stays in place.
    /// </summary>
    public void Release() => m_avatarABList.Clear();

    [Unused]
    public int GetAvatarCount() => m_avatarABList.Count;

    /// <summary>
    /// Compares whole names, so a skeleton or body name with its suffix is not a hero, and null
    /// gives false.
    /// </summary>
    public bool IsMainHero(string? modelName) => HeroModelNames.Contains(modelName);

    /// <summary>Forgets every cached model but those of the player's team.</summary>
    public void ClearAvatarABList()
    {
        // The names are gathered into a list first, so that the dictionary is not changed while
        // its keys are being enumerated.
        foreach (var name in m_avatarABList.Keys.Except(JxTeamsData.SharedInstance.GetPveTeamModelNameList()).ToList())
            m_avatarABList.Remove(name);
    }

    /// <returns>A model that idles, or null when neither it nor a stand-in exists.</returns>
    public SceneObject? CreateAvatar(string? modelName, int isFlash, bool isUI)
    {
        // A null key would make the dictionary throw, so a missing name is treated as an empty
        // one.
        modelName ??= "";
        if (m_avatarABList.Count > MaxCachedModels)
            ClearAvatarABList();
        if ((m_avatarABList.GetValueOrDefault(modelName) ?? Load(modelName)) is not { } prototype)
            return null;
        m_avatarABList[modelName] = prototype;

        var model = prototype.Instantiate();
        if (isFlash == 1)
            SetFlashTex(model);
        SetMatData(modelName, isFlash, model, SceneLook);
        model.Name = modelName;
        JxUtils.PlayAnimation(model, Idle, true);
        CreateAvatarEffect(model, modelName, isUI);
        return model;
    }

    [Unused]
    public SceneObject? CreateAvatar(int cardId) => CreateAvatar(Species(cardId)?.m_modelName, 0, true);

    [Unused]
    public SceneObject? CreateAvatar(long serId) => CreateAvatarOf(Owned(serId));

    public SceneObject? CreateAvatarWithEffects(int cardId) => CreateAvatarOf(Species(cardId));

    public SceneObject? CreateAvatarWithEffects(string? modelName, int isFlash, bool isUI) =>
        CreateAvatar(modelName, isFlash, isUI);

    [Unused]
    public SceneObject? CreateAvatarAndPlayIdle(long serId) => CreateAvatar(serId);

    public SceneObject? CreateAvatarAndPlayIdle(string? modelName, int isFlash) =>
        CreateAvatar(modelName, isFlash, true);

    /// <summary>
    /// CreateAvatar has already started the idle loop, so this clip must be played after it; it
    /// runs without looping.
    /// </summary>
    public SceneObject? CreateAvatarAndPlaySpeact(string? modelName, int isFlash)
    {
        var model = CreateAvatar(modelName, isFlash, true);
        JxUtils.PlayAnimation(model, Speact, false);
        return model;
    }

    public SceneObject? CreateOpenAniAvatar(string modelName)
    {
        var model = CreateAvatar(modelName, 0, true);
        CreateOpenSceneAvatarEffect(model, modelName);
        return model;
    }

    [Unused]
    public JxEntityAppearence? CreateMountRidingAvatar(int cardId, SceneObject owner, bool isUI)
    {
        // Passing false for isPlayer makes the mount a single piece, even if its name were that of
        // a hero.
        if (
            Species(cardId) is not { } species
            || JxEntityAppearence.CreateAppearence(species.m_modelName, species.m_isFlash, false, isUI) is not { } mount
        )
            return null;
        mount.AppearenceOwner = owner;
        JxUtils.PlayAnimation(mount.Object, "mounts_idle", true);
        return mount;
    }

    public SceneObject? CreateUiAvatar(int cardId) => CreateUiAvatar(Species(cardId));

    [Unused]
    public SceneObject? CreateUiAvatar(long serId) => CreateUiAvatar(Owned(serId));

    public SceneObject? CreateUiAvatar(JxLocalCharacterInfo? species) => SetAvatarToUi(CreateAvatarOf(species));

    public SceneObject? CreateUiAvatar(string? modelName, int isFlash = 0) =>
        SetAvatarToUi(CreateAvatar(modelName, isFlash, true));

    public SceneObject? CreateUiAvatarWithAnimation(int cardId) => Enliven(CreateUiAvatar(cardId));

    [Unused]
    public SceneObject? CreateUiAvatarWithAnimation(long serId) => Enliven(CreateUiAvatar(serId));

    public SceneObject? CreateUiAvatarWithAnimation(string? modelName, int isFlash) =>
        Enliven(CreateUiAvatar(modelName, isFlash));

    /// <summary>The silhouette of a species that the player has not met.</summary>
    [Unused]
    public SceneObject? CreateBlackAvatar(int cardId)
    {
        var model = SetAvatarToUi(CreateAvatar(cardId));
        foreach (var part in PartsOf(model))
            (part.Material.MainTexture, part.Material.Color) = (null, Color.Black);
        return model;
    }

    /// <returns>The same model.</returns>
    public SceneObject? SetAvatarToUi(SceneObject? model)
    {
        // Inactive parts are included, so one that is switched on later is already on the window
        // layer.
        foreach (var part in PartsOf(model))
            JxUtils.SetLayer(part.Object, UiLayer);
        JxUtils.PlayAnimation(model, Idle, true);
        return model;
    }

    private static JxLocalCharacterInfo? Species(int cardId) =>
        JxCharacterDataMgr.SharedInstance.GetLocalCharacter(cardId);

    /// <summary>
    /// The argument's type selects the lookup: an int is read as a card id, a long as the serId of
    /// an owned creature. A cast between them changes which record is found.
    /// </summary>
    private static JxLocalCharacterInfo? Owned(long serId) =>
        JxCharacterDataMgr.SharedInstance.GetLocalCharacter(serId);

    private static IEnumerable<ModelRenderer> PartsOf(SceneObject? model) =>
        model?.GetAllInChildren<ModelRenderer>(true) ?? [];

    /// <summary>
    /// Add returns the component, and its Object leads back to the model, so calls can be chained;
    /// null stays null.
    /// </summary>
    private static SceneObject? Enliven(SceneObject? model) => model?.Add<JxUIAvatarAnimation>().Object;

    /// <summary>
    /// The name is lowered before hashing, so spellings that differ only in case share one file,
    /// although the cache keeps a separate entry for each.
    /// </summary>
    private static string PathOf(string folder, string modelName) =>
        JxFileUtils.GetAbFilePath($"{folder}/{JxUtils.GetMD5(modelName.ToLowerInvariant())}.ab");

    /// <summary>What is shown in place of a missing model. A missing part is better left out.</summary>
    private static string? FallbackFor(string modelName) =>
        modelName.Contains("_eye") || modelName.Contains("_body") ? null
        : modelName.Contains("rbg_hero") ? HeroModels.Male
        : modelName.Contains("rb_monster") ? FallbackCreature
        : FallbackModel;

    private static SceneObject? Load(string modelName)
    {
        try
        {
            // A model that has no substitute stays as it is.
            var path =
                JxPlatformDataMgr.SharedInstance.IsFakeModel()
                && PathOf(FakeModelFolder, modelName) is var substitute
                && ShippedFile.Exists(substitute)
                    ? substitute
                    : PathOf(Folder, modelName);
            var package = AssetPackage.Open(path);
            if (package == null)
            {
                Log.Missing("model", modelName);
                package = FallbackFor(modelName) is { } fallback ? AssetPackage.Open(PathOf(Folder, fallback)) : null;
            }
            if (package?.LoadMain<ModelAsset>() is not { } asset)
                return null;
            var prototype = asset.CreatePrototype();
            // The test uses the requested name. UpdatePart later finds these bone names on the
            // copy and uses them to tie the mesh to the hero's skeleton.
            if (JxEntityAppearence.IsWorn(modelName))
                prototype.Add<SmrBoneInfo>().BoneInfo = [.. asset.Bones.Select(bone => bone.Name)];
            return prototype;
        }
        catch (Exception error) when (JxFileUtils.IsReadFailure(error))
        {
            // Only read failures are turned into null; other exceptions reach the caller.
            Log.Warning($"The model {modelName} cannot be made: {error.Message}");
            return null;
        }
    }

    private SceneObject? CreateAvatarOf(JxLocalCharacterInfo? species) =>
        species == null ? null : CreateAvatar(species.m_modelName, species.m_isFlash, true);

    /// <summary>
    /// Drops the whole cache, the team's models included, unlike ClearAvatarABList.
    /// </summary>
    [ForgetsPlayer]
    private static void ForgetPlayer() => SharedInstance.Release();
}
