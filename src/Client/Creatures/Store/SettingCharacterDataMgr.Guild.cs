namespace Fernreach.Client.Creatures.Store;

// The whole lists: what outfits cost, and the guild's grades and buildings.
[Unused]
public partial class SettingCharacterDataMgr
{
    public List<JxSkinConditionData> m_settingCharacterConList => m_table.m_SkinConditionList;

    public List<JxEstablishGuildData> GetCreateGuildDataList() => m_createGuildDataList;

    public List<JxGuildData> GetGuildDataList() => m_guildDataList;

    public List<JxGuildBuildingData> GetLocalGuildBuildList() => m_guildBuildingDataList;

    public List<JxGuildBuildingRewardData> GetLocalGuildRewardList() => m_guildBuildingRewardDataList;
}
