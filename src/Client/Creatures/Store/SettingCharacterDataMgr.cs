namespace Fernreach.Client.Creatures.Store;

/// <summary>The creature centre's settings: skins, guild grades and buildings, and the steps by which the stores grow.</summary>
public partial class SettingCharacterDataMgr : Singleton<SettingCharacterDataMgr>
{
    private JxElfCenterInfo m_table = new();

    [Unused]
    public List<JxCharacterSkinData> m_settingCharacterSkinList => m_table.m_CharacterSkinList;
    public List<JxGuildData> m_guildDataList => m_table.m_Guildist;
    public List<JxEstablishGuildData> m_createGuildDataList => m_table.m_EstablishGuildist;
    public List<JxGuildBuildingData> m_guildBuildingDataList => m_table.m_guildBuildingData;
    public List<JxGuildBuildingRewardData> m_guildBuildingRewardDataList => m_table.m_guildBuildingRewardData;

    [Unused]
    public List<JxLocalHatchStoreData> m_hatchStoreDataList => m_table.m_localhatchStoreDataList;

    [Unused]
    public List<JxLocalComputerCapacityData> m_ComputerCapacityDataList => m_table.m_localComputerCapacityDataList;

    /// <summary>A read that fails leaves the earlier rows in place.</summary>
    public void LoadCharacterData()
    {
        SetLocalInfos(JxFileUtils.ReadPbFile(TableFiles.ElfCenter));
        JxPetPotencyDataMgr.GetInstance().SetLocalPetPotencyData(m_table);
    }

    [Unused]
    public void LoadCharacterData(byte[] datas) => SetLocalInfos(JxFileUtils.ReadPbFile(datas, new JxElfCenterInfo()));

    public void SetLocalInfos(JxElfCenterInfo instance) => m_table = instance;

    /// <summary>Empties the guild lists.</summary>
    public void Clear()
    {
        m_guildDataList.Clear();
        m_createGuildDataList.Clear();
        m_guildBuildingDataList.Clear();
        m_guildBuildingRewardDataList.Clear();
    }

    [Unused]
    public JxCharacterSkinData? GetSkinInfo(int skinId) =>
        m_settingCharacterSkinList.Find(row => row.m_SkinId == skinId);

    [Unused]
    public List<JxLocalHatchStoreData> GetHatchStoreDataList() => m_hatchStoreDataList;

    [Unused]
    public JxGuildData? GetLocalGuildDataInfo(int guildLv) => m_guildDataList.Find(row => row.m_guildGrade == guildLv);

    [Unused]
    public List<JxLocalComputerCapacityData> GetComputerCapacityDataList() =>
        m_ComputerCapacityDataList.FindAll(row => row.m_storeType == (int)UpperLimitType.Computer);

    /// <summary>The step above a store's capacity; null at the top, or for a capacity that is no step.</summary>
    public JxLocalComputerCapacityData? GetUpperLimitInfo(UpperLimitType limitType, int currentCount) =>
        m_table.NextCapacityStep((int)limitType, currentCount);
}
