namespace Fernreach.Client.Creatures.Store;

// The hub's tables. Each map is keyed by the row's position in its file.
public partial class JxUIDataMgr
{
    public JxElfCenterInfo m_ElfCenterInfo = new();
    public JxPropertyInfo m_JxPropertyInfo = new();
    public JxSendInfo m_JxSendInfo = new();
    public Dictionary<int, CharacterSkinXml> m_CharacterSkinXml = [];
    public Dictionary<int, SkinConditionXml> m_SkinConditionXml = [];
    public Dictionary<int, RbResetXml> m_RbResetXml = [];

    // These stay empty until their loaders are called; start-up calls none of them.
    public Dictionary<int, RbStoreXml> m_RbStoreXml = [];
    public Dictionary<int, TrainingLockXml> m_TrainingLockXml = [];
    public Dictionary<int, TrainingSysXml> m_TrainingSysXml = [];
    public Dictionary<int, ActivityunlockXml> m_ActivityunlockXml = [];
    public Dictionary<int, MakePlayerXmlData> m_MakePlayerXml = [];
    public Dictionary<int, SystemActiveXml> m_SystemActiveXml = [];
    public int m_TraniningOpenLv;
    public int m_EggOpenLv;

    /// <summary>Reads the pet-centre and property tables into new records, so that rows never pile up.</summary>
    public void LoadElfCenterXmlData()
    {
        m_ElfCenterInfo = JxFileUtils.ReadPbFile(TableFiles.ElfCenter);
        m_JxSendInfo = JxFileUtils.ReadPbFile(TableFiles.Dispatch);
        m_JxPropertyInfo = JxFileUtils.ReadPbFile(TableFiles.Property);
        m_CharacterSkinXml = ByPosition(m_ElfCenterInfo.m_CharacterSkinList, row => new CharacterSkinXml(
            row.m_SkinId,
            row.m_SkinName,
            row.m_SkinOrder,
            row.m_SkinResource,
            row.m_SkinUnlockCodition
        ));
        m_SkinConditionXml = ByPosition(m_ElfCenterInfo.m_SkinConditionList, row => new SkinConditionXml(
            row.m_unLockConditionID,
            row.m_conditionType,
            row.m_specialCost,
            row.m_item1Cost,
            row.m_item1Number,
            row.m_item2Cost,
            row.m_item2Number
        ));
        m_RbResetXml = ByPosition(m_ElfCenterInfo.m_ResetList, row => new RbResetXml(
            row.m_RbResetOrder,
            row.m_RbResetPrice,
            row.m_RbResetReturn
        ));
    }

    public void LoadRbStoreXmlData() =>
        m_RbStoreXml = ByPosition(XmlRow.ReadTable("rbStore"), row => new RbStoreXml(
            row.Int("storeContent"),
            row.Int("unlockGoldCost"),
            row.Int("unlockCrystalCost")
        ));

    public void LoadTrainingLockXmlData() =>
        m_TrainingLockXml = ByPosition(XmlRow.ReadTable("trainingUnitUnlockCondition"), row => new TrainingLockXml(
            row.Int("trainingUnitId"),
            row.Bool("isOpenDefault"),
            row.Int("unlockCost")
        ));

    public void LoadTrainingSysXmlData() =>
        m_TrainingSysXml = ByPosition(XmlRow.ReadTable("trainingSys"), row => new TrainingSysXml(
            row.Int("trainingLv"),
            row.Int("levelUpCost"),
            row.Int("expPerSecond")
        ));

    public void LoadActivityXmlData() =>
        m_ActivityunlockXml = ByPosition(XmlRow.ReadTable("unlockCondition"), row => new ActivityunlockXml(
            row.Int("unlockConditionId"),
            row.Int("userLvCondition")
        ));

    public void LoadMakePlayerXmlData() =>
        m_MakePlayerXml = ByPosition(XmlRow.ReadTable("RbChoosen"), row => new MakePlayerXmlData(
            row.Int("orederId"),
            row.Int("rbId"),
            row.Int("defaultLv")
        ));

    /// <summary>Needs the personality table and the texts: two functions are recognised by their names.</summary>
    public void LoadSystemActiveXmlData()
    {
        m_SystemActiveXml = ByPosition(
            JxPersonalityDataMgr.SharedInstance.Data.m_localSystemActiveInfoList,
            row => new SystemActiveXml(row.m_systemName, row.m_activeAccountLv, row.m_systemId)
        );
        m_TraniningOpenLv = LevelOf("ACTIVITY_TITLE_48") ?? m_TraniningOpenLv;
        m_EggOpenLv = LevelOf("ACTIVITY_TITLE_180") ?? m_EggOpenLv;

        int? LevelOf(string nameKey) =>
            m_SystemActiveXml.Values.LastOrDefault(row => row.XnlDate_1 == Localization.Translate(nameKey))?.XnlDate_2;
    }

    private static Dictionary<int, T> ByPosition<TRow, T>(IEnumerable<TRow> rows, Func<TRow, T> convert) =>
        rows.Index().ToDictionary(row => row.Index, row => convert(row.Item));
}
