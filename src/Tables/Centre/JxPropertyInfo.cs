/*
 * Gathers characteristics, stone research, groups, fetters and the help guide into one object, and
 * answers the research lookups from its lists. Those lookups scan the list on each call and take
 * the first match, or the last row for prices, so row order matters.
 */
namespace Fernreach.Tables.Centre;

/// <summary>Root of the property table: characteristics, groups, fetters and the help guide.</summary>
[ProtoContract]
public sealed partial class JxPropertyInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxRoughResearchData> m_RoughResearchList { get; } = [];

    /// <summary>
    /// Only the last row sets prices, so a row added at the end replaces the earlier ones. At 2
    /// crystals a minute, 61 seconds left gives (61 + 59) / 60 = 2 minutes, so 4 crystals. With no
    /// rows, unlocking costs 0 and a minute costs 1.
    /// </summary>
    [ProtoMember(2)]
    public List<JxRoughResearchSysData> m_RoughResearchSysList { get; } = [];

    /// <summary>
    /// Rows without a stone hold an id below 1, so TraitOfStone rejects such item ids before
    /// searching; otherwise 0 could match one of them.
    /// </summary>
    [ProtoMember(3)]
    public List<JxRbAbilityData> m_RbAbilityList { get; } = [];

    [ProtoMember(4)]
    public List<JxRbCharacteristicData> m_JxRbCharacteristicList { get; } = [];

    [ProtoMember(5)]
    public List<JxRbGroupData> m_RbGroupList { get; } = [];

    [ProtoMember(6)]
    public List<JxRbGroupSetData> m_RbGroupSetList { get; } = [];

    [ProtoMember(7)]
    public List<JxRbGroupUnlockCondData> m_RbGroupUnlockCondList { get; } = [];

    [ProtoMember(8)]
    public List<JxRbGroupAbilityData> m_RbGroupAbilityList { get; } = [];

    [ProtoMember(9)]
    public List<JxRbGroupAbilityCondData> m_RbGroupAbilityCondList { get; } = [];

    [ProtoMember(10)]
    public List<JxHelpGuideData> m_HelpGuideList { get; } = [];

    [ProtoMember(11)]
    public List<JxHelpGuideLogicData> m_HelpGuideLogicList { get; } = [];

    [ProtoMember(12)]
    public List<JxPlayerSkillData> m_PlayerSkillList { get; } = [];

    [ProtoMember(13)]
    public List<JxPlayerSkillSysData> m_PlayerSkillSysList { get; } = [];

    [ProtoMember(14)]
    public List<JxKeyUpgradeData> m_KeyUpgradeList { get; } = [];

    [ProtoMember(15)]
    public List<JxPetBookFettersData> m_PetBookFettersList { get; } = [];

    [ProtoMember(16)]
    public List<JxPetBookFettersSysData> m_PetBookFettersSysList { get; } = [];

    [ProtoMember(17)]
    public List<JxCoinExchangeData> m_CoinExchangeDataList { get; } = [];

    [ProtoMember(18)]
    public List<JxJdlsData> m_JdlsDataDataList { get; } = [];

    [ProtoMember(19)]
    public List<JxAbilityCostData> m_AbilityCostDataList { get; } = [];

    [ProtoMember(20)]
    public List<JxAbilityOldtData> m_AbilityOldtDataList { get; } = [];
}
