/*
 * Reads the local tables and stores them in the data hub, most of them as dictionaries keyed by
 * row position. LoadXmlData runs the three loaders in turn, and each can also be called alone.
 * Every load builds new dictionaries and replaces the old ones, so a reference taken earlier keeps
 * the old rows.
 */
namespace Fernreach.Client.App.Interface;

// Fills the tables of the data hub.
public partial class JxUISystem
{
    public void LoadXmlData()
    {
        LoadElfCenterXmlData();
        LoadActivityXmlData();
        LoadSystemActiveXmlData();
    }

    /// <summary>Reads the pet-centre and property tables into new records, so that rows never pile up.</summary>
    public static void LoadElfCenterXmlData()
    {
        // The wheel news is emptied here as well, so a reload in mid-session loses the lines
        // gathered so far.
        Hub.m_WheelMesg.Clear();
        Hub.m_WheeMylMesg.Clear();
        // Must be read before the skin, condition and reset tables below, which are all taken from
        // it.
        Hub.m_ElfCenterInfo = JxFileUtils.ReadPbFile(TableFiles.ElfCenter);
        Hub.m_JxSendInfo = JxFileUtils.ReadPbFile(TableFiles.Dispatch);
        Hub.m_JxPropertyInfo = JxFileUtils.ReadPbFile(TableFiles.Property);
        Hub.m_CharacterSkinXml = ByPosition(Hub.m_ElfCenterInfo.m_CharacterSkinList, row => new CharacterSkinXml(
            row.m_SkinId,
            row.m_SkinName,
            row.m_SkinOrder,
            row.m_SkinResource,
            row.m_SkinUnlockCodition
        ));
        Hub.m_SkinConditionXml = ByPosition(Hub.m_ElfCenterInfo.m_SkinConditionList, row => new SkinConditionXml(
            row.m_unLockConditionID,
            row.m_conditionType,
            row.m_specialCost,
            row.m_item1Cost,
            row.m_item1Number,
            row.m_item2Cost,
            row.m_item2Number
        ));
        Hub.m_RbResetXml = ByPosition(Hub.m_ElfCenterInfo.m_ResetList, row => new RbResetXml(
            row.m_RbResetOrder,
            row.m_RbResetPrice,
            row.m_RbResetReturn
        ));
    }

    public static void LoadActivityXmlData() =>
        Hub.m_ActivityunlockXml = ByPosition(XmlRow.ReadTable("unlockCondition"), row => new ActivityunlockXml(
            row.Int("unlockConditionId"),
            row.Int("userLvCondition")
        ));

    /// <summary>Needs the personality table and the texts: two functions are recognised by their names.</summary>
    public static void LoadSystemActiveXmlData()
    {
        Hub.m_SystemActiveXml = ByPosition(
            JxPersonalityDataMgr.SharedInstance.Data.m_localSystemActiveInfoList,
            row => new SystemActiveXml(row.m_systemName, row.m_activeAccountLv, row.m_systemId)
        );
        // If no row bears the name, the level already in the hub stays.
        Hub.m_TraniningOpenLv = LevelOf("ACTIVITY_TITLE_48") ?? Hub.m_TraniningOpenLv;
        Hub.m_EggOpenLv = LevelOf("ACTIVITY_TITLE_180") ?? Hub.m_EggOpenLv;

        // Searches the table filled just above, so it must run after it. If two rows share the
        // name, with levels 10 and 20, the last one wins and the result is 20.
        int? LevelOf(string nameKey) =>
            Hub
                .m_SystemActiveXml.Values.LastOrDefault(row => row.XnlDate_1 == Localization.Translate(nameKey))
                ?.XnlDate_2;
    }

    /// <summary>
    /// Positions count from 0, so the keys follow the order of the rows and not any id within them.
    /// </summary>
    private static Dictionary<int, T> ByPosition<TRow, T>(IEnumerable<TRow> rows, Func<TRow, T> convert) =>
        rows.Index().ToDictionary(row => row.Index, row => convert(row.Item));
}
