/*
 * Gathers the account-wide tables in one protobuf message, so that a single read yields them all.
 * The lists have no setter and start empty: protobuf-net adds the rows it reads to them, and a
 * table absent from the data stays empty. The three single-row tables are nullable instead and
 * stay null when absent, so callers must check them. Tag numbers, not property names, tie a
 * property to its stored data.
 */
namespace Fernreach.Tables.Accounts;

/// <summary>Root of the account-wide rules.</summary>
[ProtoContract]
public sealed partial class JxLocalUserData : Extensible
{
    /// <summary>One row per level from 1 to 100, taken by position, like m_apInfoList.</summary>
    [ProtoMember(1)]
    public List<JxLocalUserLvExpInfo> m_expInfoList { get; } = [];

    /// <summary>
    /// Row order carries the level, the first row being level 1, so inserting or dropping a row
    /// shifts every level after it.
    /// </summary>
    [ProtoMember(2)]
    public List<JxLocalApInfo> m_apInfoList { get; } = [];

    [ProtoMember(3)]
    public List<JxLocalTiredInfo> m_tiredInfoList { get; } = [];

    [ProtoMember(4)]
    public List<JxLocalRealPvpDataInfo> m_realPvpDataList { get; } = [];

    [ProtoMember(5)]
    public List<JxLocalRealPvpConfigInfo> m_realPvpConfigList { get; } = [];

    [ProtoMember(6)]
    public JxLocalSpInfo? m_localSpInfo { get; set; }

    [ProtoMember(7)]
    public JxFriendInfo? m_localfriendInfo { get; set; }

    [ProtoMember(8)]
    public List<JxlocalTitleInfo> m_TitleInfoList { get; } = [];

    [ProtoMember(9)]
    public List<JxLocalRoyalDataInfo> m_royalDataList { get; } = [];

    [ProtoMember(10)]
    public List<JxLocalRoyalBattleSys> m_royalConfigList { get; } = [];

    [ProtoMember(11)]
    public List<JxLocalBillboardCond> m_billboardCondList { get; } = [];

    /// <summary>
    /// Shares its row type with m_royalDataList and differs only by tag, so the compiler can't
    /// catch a mix-up of the two.
    /// </summary>
    [ProtoMember(12)]
    public List<JxLocalRoyalDataInfo> m_royalSDDataList { get; } = [];

    [ProtoMember(13)]
    public List<JxLocalRoyalBattleSys> m_royalSDConfigList { get; } = [];

    [ProtoMember(14)]
    public List<JxLocalTeamPvpDataInfo> m_teamPvpInfoList { get; } = [];

    [ProtoMember(15)]
    public JxLocalCharacterMoveSpeedInfo? m_characterMoveSpeedInfo { get; set; }

    /// <summary>Moves barred in real-time battles.</summary>
    [ProtoMember(16)]
    public List<int> m_realPvpNotSupportSkills { get; } = [];

    /// <summary>Moves that guild and mythical bosses are immune to.</summary>
    [ProtoMember(17)]
    public List<int> m_guildWarNotSupportSkills { get; } = [];

    [ProtoMember(18)]
    public List<int> m_guildWarNotSupportBuffs { get; } = [];

    [ProtoMember(19)]
    public List<JxGameDataValue> m_gameDataValueList { get; } = [];

    /// <summary>The three starters.</summary>
    [ProtoMember(20)]
    public List<JxGameInitSelectPet> m_selectPetData { get; } = [];

    [ProtoMember(21)]
    public List<JxLocalRealPvpConfigInfo> m_fairPvpConfigList { get; } = [];

    [ProtoMember(22)]
    public List<JxLocalRealPvpConfigInfo> m_standardPvpConfigList { get; } = [];
}
