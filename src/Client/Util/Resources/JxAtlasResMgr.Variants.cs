namespace Fernreach.Client.Util.Resources;

// Atlases that stand in for others: grey ones, those of another language, and backup portraits.
public partial class JxAtlasResMgr
{
    public const int CST_MAX_CHARACTER_BAK_ATLAS = 4;

    private const string TextAtlasMark = "_Text_";

    private static readonly string[] BackupPortraitFiles = Files(
        "CharacterPortrait_bak_{0:d2}_Atlas",
        CST_MAX_CHARACTER_BAK_ATLAS
    );

    private readonly List<Atlas> m_characterPortraitBakAtlasList = [];
    private readonly List<Atlas> m_grayAtlasList = [];
    private readonly Dictionary<string, Atlas> m_multiLangTextAtlasList = [];

    [Unused]
    public void AddGrayAtlas(Atlas atlas) => m_grayAtlasList.Add(atlas);

    [Unused]
    public Atlas? GetGrayAtlas(string name) => m_grayAtlasList.Find(atlas => atlas.Name == name);

    [Unused]
    public void ReleaseAllGrayAtlases() => m_grayAtlasList.Clear();

    /// <summary>The current language's counterpart of an atlas of lettering, or else the atlas itself.</summary>
    [Unused]
    public Atlas? GetMultiLangTextAtlas(Atlas? atlas)
    {
        var locale = JxPlatformDataMgr.SharedInstance.GetLanguageLocale();
        if (atlas == null || !atlas.Name.Contains(TextAtlasMark) || atlas.Name.Contains(locale))
            return atlas;
        var name = atlas.Name[..atlas.Name.IndexOf(TextAtlasMark, StringComparison.Ordinal)] + TextAtlasMark + locale;
        if (
            !m_multiLangTextAtlasList.ContainsKey(name)
            && Load(FileOf(name), "Lettering cannot be loaded: ") is { } translated
        )
            m_multiLangTextAtlasList[name] = translated;
        return m_multiLangTextAtlasList.GetValueOrDefault(name, atlas);
    }

    /// <summary>A package need not have substitutes for its portraits.</summary>
    private void LoadBackupPortraits()
    {
        if (JxPlatformDataMgr.SharedInstance.IsDoubleModels())
            m_characterPortraitBakAtlasList.AddRange(LoadEach(BackupPortraitFiles, null));
    }
}
