/*
 * Reads the property file into one object and answers lookups in it. Before LoadLocalPropertyData
 * has run, that object is a new one without file data.
 */
namespace Fernreach.Client.Creatures.Store;

/// <summary>The help guides and the names of the characteristics.</summary>
public class JxPropertyDataMgr : JxSingleton<JxPropertyDataMgr>
{
    public JxPropertyInfo mPropertyInfo = new();

    /// <summary>
    /// Starts from a new object, so a second load cannot mix with rows of the first; lists handed
    /// out earlier stay with the old object.
    /// </summary>
    public void LoadLocalPropertyData()
    {
        mPropertyInfo = new();
        JxFileUtils.ReadPbFile(TableFiles.Property.Path, mPropertyInfo);
    }

    public List<JxHelpGuideLogicData> GetHelpGuideLogicDataList() => mPropertyInfo.m_HelpGuideLogicList;

    public List<JxHelpGuideData> GetHelpGuideList() => mPropertyInfo.m_HelpGuideList;

    public JxHelpGuideData? GetHelpGuideData(int guideId) =>
        GetHelpGuideList().Find(row => row.m_helpGuideId == guideId);

    /// <summary>
    /// An unknown id gives the localized text for NONE, never null.
    /// </summary>
    public string GetCharacteristicName(int characteristicId) =>
        mPropertyInfo.m_RbAbilityList.Find(row => row.m_rbAbilityId == characteristicId)?.m_rbAbilityName
        ?? JxLocalization.Get("NONE");
}
