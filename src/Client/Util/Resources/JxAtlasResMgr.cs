/*
 * Loads numbered atlas bundles into one list per kind and answers look-ups from those lists alone.
 * LoadAllAtlasRes must run first: until then the lists are empty and both look-ups return null.
 * The path arrays are built once and serve loading and deletion alike, so the two cover the same
 * files.
 */
namespace Fernreach.Client.Util.Resources;

/// <summary>Holds the large atlases of item icons and creature portraits, which are loaded with the local data.</summary>
public partial class JxAtlasResMgr
{
    public const int CST_MAX_ITEM_ATLAS = 2;
    public const int CST_MAX_CHARACTER_ALTAS = 4;
    public const int CST_MAX_FLASH_CHARACTER_ATLAS = 4;
    private const string PortraitFailure = "Creature portraits cannot be loaded: ";

    private static readonly string[] ItemFiles = Files("ItemAtlas_{0:d2}", CST_MAX_ITEM_ATLAS);
    private static readonly string[] PortraitFiles = Files("CharacterPortrait_{0:d2}_Atlas", CST_MAX_CHARACTER_ALTAS);
    private static readonly string[] FlashPortraitFiles = Files(
        "CharacterFlashPortraitAtlas_{0:d2}",
        CST_MAX_FLASH_CHARACTER_ATLAS
    );
    private static JxAtlasResMgr? m_self;

    private List<Atlas> m_itemAtlasList = [];
    private List<Atlas> m_characterPortraitAtlasList = [];
    private List<Atlas> m_characterFlashPortraitAtlasList = [];

    public static JxAtlasResMgr SharedInstance => m_self ??= new JxAtlasResMgr();

    /// <summary>
    /// The next use of SharedInstance builds a manager with empty lists, so LoadAllAtlasRes has to
    /// run again.
    /// </summary>
    [ForgetsPlayer]
    public static void Release() => m_self = null;

    /// <summary>Deletes the downloaded atlases, so that the packaged ones count again.</summary>
    public static void DeleteAllExternalAtlases()
    {
        string[] files = [.. ItemFiles, .. PortraitFiles, .. FlashPortraitFiles, .. BackupPortraitFiles];
        // File.Delete ignores a missing file but throws when the folder is missing, hence the
        // check for existence.
        foreach (var path in files.Select(file => JxFileUtils.GetFilePath(file, false)).Where(File.Exists))
            File.Delete(path);
    }

    public void LoadAllAtlasRes()
    {
        // The query is lazy and ends at the first failure: if atlas 01 cannot be loaded, 02 is not
        // even tried and one error is logged. LoadEach, by contrast, skips a gap and goes on.
        m_itemAtlasList =
        [
            .. ItemFiles
                .Select(file => Load(file, "Item icons cannot be loaded: "))
                .TakeWhile(atlas => atlas != null)
                .OfType<Atlas>(),
        ];
        m_characterPortraitAtlasList = LoadEach(PortraitFiles, PortraitFailure);
        m_characterFlashPortraitAtlasList = LoadEach(FlashPortraitFiles, null);
        LoadBackupPortraits();
    }

    /// <summary>The atlas that holds the item's icon, whose sprite is named by the icon's number.</summary>
    public Atlas? GetItemAtlas(JxLocalItemInfo item)
    {
        // When several atlases hold the sprite, the lowest-numbered one wins.
        var atlas = m_itemAtlasList.Find(atlas => atlas.Contains($"{item.m_iconName}"));
        if (atlas == null)
            Log.Error($"No atlas has the picture {item.m_iconName} of {item.m_name}.");
        return atlas;
    }

    /// <summary>All portraits are in the first atlas of their kind, whatever the sprite.</summary>
    public Atlas? GetCharacterPortraitAtlas(string? spriteName, bool isFlash = false) =>
        (
            isFlash && !JxAppManager.IsApCheck() ? m_characterFlashPortraitAtlasList : m_characterPortraitAtlasList
        ).FirstOrDefault();

    private static string FileOf(string atlasName) => $"/AssetBundles/Atlases/{atlasName}.assetbundle";

    /// <summary>
    /// Numbers start at 1 and are padded by the pattern, so a count of 2 gives names ending in 01
    /// and 02.
    /// </summary>
    private static string[] Files(string pattern, int count) =>
        [.. Enumerable.Range(1, count).Select(number => FileOf(string.Format(pattern, number)))];

    private static List<Atlas> LoadEach(string[] files, string? failure) =>
        [.. files.Select(file => Load(file, failure)).OfType<Atlas>()];

    /// <summary>
    /// A null failure text marks the atlas as optional: its absence is not logged here, and the
    /// caller just gets null.
    /// </summary>
    private static Atlas? Load(string file, string? failure)
    {
        var path = JxFileUtils.GetFilePath(file, true);
        var atlas = JxUtils.LoadAssetBundle(path)?.LoadMain<Atlas>();
        if (atlas == null && failure != null)
            Log.Error(failure + path);
        return atlas;
    }
}
