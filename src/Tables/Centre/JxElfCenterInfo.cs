/*
 * Gathers the pet-centre rows into one object that protobuf-net fills, one repeated field per
 * list. The lists have no setter; they start empty and loading adds rows to them, so a list
 * without data is empty, not null. Rows keep the order of the data, and NextCapacityStep relies on
 * that order when it looks for a store's next capacity.
 */
namespace Fernreach.Tables.Centre;

/// <summary>Root of the pet-centre table: skins, capacities, player skills, guilds and research.</summary>
[ProtoContract]
public sealed partial class JxElfCenterInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxCharacterSkinData> m_CharacterSkinList { get; } = [];

    [ProtoMember(2)]
    public List<JxSkinConditionData> m_SkinConditionList { get; } = [];

    [ProtoMember(3)]
    public List<JxResetData> m_ResetList { get; } = [];

    [ProtoMember(4)]
    public List<JxGuildData> m_Guildist { get; } = [];

    [ProtoMember(5)]
    public List<JxEstablishGuildData> m_EstablishGuildist { get; } = [];

    [ProtoMember(6)]
    public List<JxGuildScienceData> m_GuildScienceList { get; } = [];

    [ProtoMember(7)]
    public List<JxFruitTreeData> m_FruitTreeList { get; } = [];

    [ProtoMember(8)]
    public List<JxGuildScienceSysData> m_JxGuildScienceSysDataList { get; } = [];

    [ProtoMember(9)]
    public List<JxGuildSUnlockData> m_JxGuildSUnlockDataList { get; } = [];

    [ProtoMember(10)]
    public List<JxGuildSConditionData> m_JxGuildSConditionDataList { get; } = [];

    [ProtoMember(11)]
    public List<JxPetResarchData> m_JxPetResarchData { get; } = [];

    [ProtoMember(12)]
    public List<JxPResarchScienceData> m_JxPResarchScienceData { get; } = [];

    [ProtoMember(13)]
    public List<JxResearchSysData> m_JxResearchSysDatalist { get; } = [];

    [ProtoMember(14)]
    public List<JxPetClearData> m_JxPetClearlist { get; } = [];

    [ProtoMember(15)]
    public List<JxResearchAttributeData> m_JxResearchAttributeData { get; } = [];

    [ProtoMember(16)]
    public List<JxEquipmentSysData> m_JxEquipmentSysData { get; } = [];

    [ProtoMember(17)]
    public List<JxEquipmentStrengData> m_EquipmentStrengDatalist { get; } = [];

    [ProtoMember(18)]
    public List<JxEquipmentSuitData> m_JxEquipmentSuitDataDatalist { get; } = [];

    [ProtoMember(19)]
    public List<JxLocalCharacterResetPriceInfo> m_characterRestPriceInfoList { get; } = [];

    [ProtoMember(20)]
    public List<JxLocalAvatarBodyEffectInfo> m_avatarEffectInfoList { get; } = [];

    [ProtoMember(21)]
    public List<JxGuildBuildingData> m_guildBuildingData { get; } = [];

    [ProtoMember(22)]
    public List<JxGuildBuildingRewardData> m_guildBuildingRewardData { get; } = [];

    /// <summary>
    /// NextCapacityStep does not read this list; even for store type 4, hatching, it searches
    /// m_localComputerCapacityDataList.
    /// </summary>
    [ProtoMember(23)]
    public List<JxLocalHatchStoreData> m_localhatchStoreDataList { get; } = [];

    /// <summary>
    /// Within each m_storeType the rows must ascend by m_storeContent, because NextCapacityStep
    /// takes the row after the match and does not sort. With 100, 120 and 140, a capacity of 120
    /// gives the 140 row, while 140 or 130 gives null. Rows of different stores may be mixed, since
    /// they are filtered first.
    /// </summary>
    [ProtoMember(24)]
    public List<JxLocalComputerCapacityData> m_localComputerCapacityDataList { get; } = [];

    [ProtoMember(25)]
    public List<JxLocalPlayerSkillSysData> m_localPlayerSkillSysDataList { get; } = [];

    [ProtoMember(26)]
    public List<JxLocalPlayerSkillData> m_localPlayerSkillDataList { get; } = [];

    [ProtoMember(27)]
    public List<JxlocalPetExchangeData> m_localPetExchangeDataList { get; } = [];
}
