/*
 * Holds the collection, unlock, ladder and constant tables as flat lists that refer to one another
 * by id, with no index or check that an id exists. LevelsReached shows the pattern: it finds a
 * mount's row, takes its ladder id and filters the ladder rows by that id and by level. A mount
 * without a row yields no levels.
 */
namespace Fernreach.Tables.Accounts;

/// <summary>Root of the table of collections, function unlocks, ladders and typed constants.</summary>
[ProtoContract]
public sealed partial class JxPersonalityInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxTitleInfo> m_TitleList { get; } = [];

    [ProtoMember(2)]
    public List<JxMountInfo> m_MountList { get; } = [];

    [ProtoMember(3)]
    public List<JxMountConditionInfo> m_MountConditionList { get; } = [];

    [ProtoMember(4)]
    public List<JxBadgeInfo> m_badgeInfoList { get; } = [];

    [ProtoMember(5)]
    public List<JxBadgeConditionInfo> m_badgeConditonList { get; } = [];

    [ProtoMember(6)]
    public List<JxChampionChestInfo> m_championChestList { get; } = [];

    /// <summary>
    /// BandOf counts the first five bounds that a distance has reached and adds 1, so a distance
    /// equal to the first bound alone is already in band 2.
    /// </summary>
    [ProtoMember(7)]
    public List<JxAppearDisInfo> m_appearDisInfoList { get; } = [];

    [ProtoMember(8)]
    public List<JxLocalSystemActiveInfo> m_localSystemActiveInfoList { get; } = [];

    [ProtoMember(9)]
    public List<JxLocalFourKingInfo> m_localFourKingInfoList { get; } = [];

    [ProtoMember(10)]
    public List<JxLocalArenaLevelInfo> m_localArenaLevelInfoList { get; } = [];

    /// <summary>
    /// Rows are keyed by m_type, with the values of TypedConstant, not by position.
    /// </summary>
    [ProtoMember(11)]
    public List<JxLocalTypeValueInfo> m_localTypeValueList { get; } = [];

    [ProtoMember(12)]
    public List<JxChampionSaoInfo> m_ChampionSaoList { get; } = [];

    [ProtoMember(13)]
    public List<JxFightChatTypeInfo> m_fightChatTypeList { get; } = [];

    [ProtoMember(14)]
    public List<JxFightChatIdInfo> m_fightChatIdList { get; } = [];

    [ProtoMember(15)]
    public List<JxAwakenExpSys> m_awakenExpSysList { get; } = [];

    [ProtoMember(16)]
    public List<JxTowerReward> m_localTowerRewardList { get; } = [];

    [ProtoMember(17)]
    public List<JxelementTide> m_LocalElementTideList { get; } = [];

    [ProtoMember(18)]
    public List<JxBadgeAdditionInfo> m_JxBadgeAdditionInfo { get; } = [];

    /// <summary>
    /// Holds the ladders of all mounts together, so filter by m_attributeId before comparing
    /// levels. A mount at level 3 counts its ladder's rows for levels 1, 2 and 3.
    /// </summary>
    [ProtoMember(19)]
    public List<JxMountAttributeInfo> m_mountAttributeList { get; } = [];

    [ProtoMember(20)]
    public List<JxLocalMountLevelColor> m_mountLevelColor { get; } = [];

    /// <summary>
    /// The tags jump from 20 to 24. Should data carry 21 to 23, the Extensible base keeps those
    /// fields as extension data.
    /// </summary>
    [ProtoMember(24)]
    public List<JxInviteRewardItems> m_JxInviteRewardItems { get; } = [];

    [ProtoMember(25)]
    public List<JxLocalRealPvpDataInfo> m_fairArenaLevelInfoList { get; } = [];

    [ProtoMember(26)]
    public List<JxLocalStandardArenaInfo> m_standardArenaInfoList { get; } = [];

    [ProtoMember(27)]
    public List<JxLocalRealPvpDataInfo> m_standardAwardInfoList { get; } = [];

    [ProtoMember(28)]
    public List<JxNpcBattleDebuffInfo> m_npcBattleDebuffInfoList { get; } = [];
}
