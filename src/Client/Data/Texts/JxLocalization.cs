namespace Fernreach.Client.Data.Texts;

/// <summary>
/// Fills the localisation table: first from the texts built into the game, then at every data load from the data file,
/// so that a resource update can replace any text.
/// </summary>
public class JxLocalization : Component
{
    /// <summary>The name that the table goes by, whatever language it is written in.</summary>
    public const string TableName = "Chinese";

    public const string FileName = $"{TableFiles.Folder}{TableName}.rc2";

    public string m_currLanguage = TableName;

    /// <summary>The names of the built-in language texts.</summary>
    public string[] m_languages = [TableName];

    /// <summary>The text of a key; a key that the table lacks shows as itself.</summary>
    public static string Get(string? key) => Localization.Get(key);

    /// <summary>Replaces the whole table by the data file's. Without one that holds texts, they stay as they are.</summary>
    public static void UpdateLanguage()
    {
        if (!ShippedFile.Exists(JxFileUtils.GetFilePath(FileName)))
            return;
        if (JxFileUtils.ReadFileBytes(FileName) is { } file && Localization.Parse(file) is { Count: > 0 } texts)
            Localization.Install(TableName, texts);
        else
            Log.Warning($"{FileName} holds no texts.");
    }

    public byte[]? LoadFunction(string language) =>
        m_languages.Contains(language) ? BuiltInAssets.Load<byte[]>($"Localization/{language}") : null;

    protected override void OnCreate()
    {
        Localization.Loader = LoadFunction;
        Localization.Select(m_currLanguage);
        Object.KeepAcrossScenes();
    }
}
