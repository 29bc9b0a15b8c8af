/*
 * Carries one row of limits, switches and sweep prices for a VIP level, as plain data that
 * protobuf-net fills in. The number in each ProtoMember, not the property's name or place, ties a
 * value to the stored data, so properties may be renamed or moved but not renumbered. Fields with
 * unknown numbers are kept by the Extensible base instead of being lost.
 */
namespace Fernreach.Tables.Economy;

/// <summary>How often limited actions may be done at one VIP level.</summary>
[ProtoContract]
public sealed partial class JxLocalVipPrivilegeData : Extensible
{
    /// <summary>Its last two digits are the VIP level.</summary>
    [ProtoMember(1)]
    public int m_privilegeId { get; set; }

    /// <summary>
    /// A number missing from the data stays 0, so a row that leaves it out looks the same as one
    /// that states 0.
    /// </summary>
    [ProtoMember(2)]
    public int m_apBuyTimes { get; set; }

    [ProtoMember(3)]
    public int m_rbGoldBuyTimes { get; set; }

    [ProtoMember(4)]
    public int m_wipeTimes { get; set; }

    [ProtoMember(5)]
    public int m_rbHardNpcTimes { get; set; }

    [ProtoMember(6)]
    public int m_arenaExtendChallenge { get; set; }

    [ProtoMember(7)]
    public int m_veteranTimes { get; set; }

    [ProtoMember(8)]
    public int m_fourKingsRaidTimes { get; set; }

    [ProtoMember(9)]
    public int m_riskerShopRefreshTimes { get; set; }

    [ProtoMember(10)]
    public int m_veteranShopExtendRefreshTimes { get; set; }

    [ProtoMember(11)]
    public int m_arenaShopRefrsshTimes { get; set; }

    [ProtoMember(12)]
    public int m_vipShopTimes { get; set; }

    [ProtoMember(13)]
    public int m_championRoadTimes { get; set; }

    [ProtoMember(14)]
    public int m_rbRecoveryTimes { get; set; }

    [ProtoMember(15)]
    public int m_rbExtraRecoveryTimes { get; set; }

    [ProtoMember(16)]
    public int m_arenaResetTimes { get; set; }

    /// <summary>
    /// Reads as false when the data leaves it out.
    /// </summary>
    [ProtoMember(17)]
    public bool m_wipeFunction { get; set; }

    [ProtoMember(18)]
    public bool m_wipeContinuousFunction { get; set; }

    [ProtoMember(19)]
    public int m_zodiacShopRefreshTimes { get; set; }

    [ProtoMember(20)]
    public int m_allianceShopRefreshTimes { get; set; }

    /// <summary>The follower may be ridden.</summary>
    [ProtoMember(21)]
    public bool m_followVipLimit { get; set; }

    [ProtoMember(22)]
    public int m_roughResearchTime { get; set; }

    [ProtoMember(23)]
    public bool m_championFunction { get; set; }

    [ProtoMember(24)]
    public int m_gulidWarGXRefreshTimes { get; set; }

    /// <summary>Last floor that the quick sweep reaches; 0 for no sweep.</summary>
    [ProtoMember(25)]
    public int m_championSweepNum { get; set; }

    /// <summary>
    /// Has no use where m_championSweepNum is 0, since there is no sweep to pay for.
    /// </summary>
    [ProtoMember(26)]
    public int m_championSweepCost { get; set; }

    [ProtoMember(27)]
    public int m_fourKingsRaidSweepCostId { get; set; }

    /// <summary>Prices of successive paid sweeps, separated by ";".</summary>
    [ProtoMember(28), DefaultValue("")]
    public string m_fourKingsRaidSweepCostNum { get; set; } = "";

    [ProtoMember(29)]
    public int m_fourKingsRaidSweepFreeTime { get; set; }

    [ProtoMember(30)]
    public int m_fourKingsRaidSweepPayTimes { get; set; }

    /// <summary>
    /// Members 31 to 34 have the same types in the same order as 27 to 30, so numbers mixed up
    /// between the two groups would still load, but into the wrong properties.
    /// </summary>
    [ProtoMember(31)]
    public int m_doubleCopySweepCostId { get; set; }

    /// <summary>
    /// An empty text equals the declared default and is not written; the initialiser restores it on
    /// reading, so the two must agree.
    /// </summary>
    [ProtoMember(32), DefaultValue("")]
    public string m_doubleCopySweepCostNum { get; set; } = "";

    [ProtoMember(33)]
    public int m_doubleCopySweepFreeTime { get; set; }

    [ProtoMember(34)]
    public int m_doubleCopySweepPayTimes { get; set; }

    [ProtoMember(35)]
    public int m_goldSysTimes { get; set; }

    [ProtoMember(36)]
    public int m_experienceSysTimes { get; set; }

    [ProtoMember(37)]
    public int m_fairBattleTimes { get; set; }

    [ProtoMember(38)]
    public int m_catchQuestTime { get; set; }

    /// <summary>
    /// The highest member number here; a new property needs an unused one.
    /// </summary>
    [ProtoMember(39)]
    public int m_materialRefreshTime { get; set; }
}
