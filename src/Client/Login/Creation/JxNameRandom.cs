namespace Fernreach.Client.Login.Creation;

/// <summary>Makes up player names by joining the first part of one row of the name table to the second part of another.</summary>
public sealed class JxNameRandom(List<string[]> m_randNameList)
{
    private const int MaxAttempts = 1000;
    private const int MaxLength = 18;

    public static JxNameRandom SharedInstance => field ??= new(LoadData());

    /// <returns>A name other than the old one, or null when none was found.</returns>
    public string? GetRandName(string? oldName)
    {
        for (var attempt = 0; attempt < MaxAttempts && m_randNameList.Count > 1; attempt++)
        {
            var (a, b) = (Rng.Range(0, m_randNameList.Count), Rng.Range(0, m_randNameList.Count));
            if (a == b || m_randNameList[b].Length < 2)
                continue;
            var name = m_randNameList[a][0] + m_randNameList[b][1];
            if (string.IsNullOrEmpty(oldName) || name != oldName && name.Length <= MaxLength)
                return name;
        }
        return null;
    }

    private static List<string[]> LoadData()
    {
        var isNeutral = JxAppManager.IsApCheck() || JxPlatformDataMgr.SharedInstance.IsFakeModel();
        List<string[]> rows = [];
        try
        {
            JxFileUtils.ReadCSVFile(
                rows,
                isNeutral ? "/Xml/RandomName/random_name_1.csv" : "/Xml/RandomName/random_name.csv"
            );
        }
        catch (IOException error)
        {
            // The player can still type a name.
            Log.Warning($"The names to choose from cannot be read: {error.Message}");
        }
        return rows;
    }
}
