/*
 * Holds the VIP table as protocol-buffers records, filled by LocalDataProtoSerializer. The root
 * has four lists that refer to each other by value, not by position: a level row names its
 * privilege set by id, and a price row is found by its repetition. VipLimits does these searches
 * and chooses among the columns. The member numbers are the stored format, so renumbering one
 * makes existing files load into the wrong property, while renaming a property leaves the bytes as
 * they are.
 */
namespace Fernreach.Tables.Economy;

/// <summary>Root of the VIP table.</summary>
[ProtoContract]
public sealed partial class JxlocalVipdataInfo : Extensible
{
    /// <summary>
    /// Has no setter because reading adds to the list. Merging a file twice into the same root
    /// would therefore double its rows.
    /// </summary>
    [ProtoMember(1)]
    public List<JxLocalVipPrivilegeData> m_vipPrivilegeList { get; } = [];

    [ProtoMember(2)]
    public List<JxLocalVipTimeToPriceData> m_vipTimeToPriceList { get; } = [];

    [ProtoMember(3)]
    public List<JxLocalGoldToPriceData> m_goldToPriceList { get; } = [];

    /// <summary>
    /// Searched by m_vipLv, so the position of a row is not its level.
    /// </summary>
    [ProtoMember(4)]
    public List<JxLocalVipExpInfo> m_vipExpInfoList { get; } = [];
}

/// <summary>Prices, and their currencies, of doing things for the n-th time.</summary>
[ProtoContract]
public sealed partial class JxLocalVipTimeToPriceData : Extensible
{
    /// <summary>n, from 1.</summary>
    [ProtoMember(1)]
    public int m_actionTimes { get; set; }

    /// <summary>
    /// Returned by PriceOf for E_RB_RECOVER. CostIdOf does not return the id that follows.
    /// </summary>
    [ProtoMember(2)]
    public int m_rbExtendRecoveryPrice { get; set; }

    [ProtoMember(3)]
    public int m_rbExtendRecoveryId { get; set; }

    [ProtoMember(4)]
    public int m_veteranRefreshPrice { get; set; }

    [ProtoMember(5)]
    public int m_veteranRefreshId { get; set; }

    /// <summary>
    /// Here the id comes before the price, unlike in the pairs around it, so go by the names and
    /// not by the position when adding or copying columns.
    /// </summary>
    [ProtoMember(6)]
    public int m_fourKingsRaidId { get; set; }

    [ProtoMember(7)]
    public int m_fourKingsRaidPrice { get; set; }

    /// <summary>
    /// Prices four actions at once: E_ZODIAC, E_PLUNDER, E_DRAGIN and E_RISKER. A new value also
    /// changes what TimedShop.Wild charges for a renewal, as that shop is priced by E_ZODIAC.
    /// </summary>
    [ProtoMember(8)]
    public int m_riskerShopPrice { get; set; }

    [ProtoMember(9)]
    public int m_riskerShopId { get; set; }

    [ProtoMember(10)]
    public int m_veteranShopPrice { get; set; }

    [ProtoMember(11)]
    public int m_veteranShopId { get; set; }

    [ProtoMember(12)]
    public int m_arenaShopPrice { get; set; }

    [ProtoMember(13)]
    public int m_arenaShopId { get; set; }

    /// <summary>
    /// Prices the renewals of TimedShop.Vip, which are paid in the currency that the shop itself
    /// names, not in the one of the next column.
    /// </summary>
    [ProtoMember(14)]
    public int m_vipShopPrice { get; set; }

    [ProtoMember(15)]
    public int m_vipShopId { get; set; }

    [ProtoMember(16)]
    public int m_championPathId { get; set; }

    [ProtoMember(17)]
    public int m_ancientPathPrice { get; set; }

    [ProtoMember(18)]
    public int m_arenaResetId { get; set; }

    [ProtoMember(19)]
    public int m_arenaResetPrice { get; set; }

    [ProtoMember(20)]
    public int m_rbHardNpcId { get; set; }

    [ProtoMember(21)]
    public int m_hardNpcPrice { get; set; }

    /// <summary>
    /// Used for E_ZODIACSHOP but not for E_ZODIAC. TimedShop.Medal takes its renewal price from
    /// here, although its allowance comes from E_REAL_PVP_SHOP.
    /// </summary>
    [ProtoMember(22)]
    public int m_zodiacShopPrice { get; set; }

    [ProtoMember(23)]
    public int m_zodiacShopId { get; set; }

    [ProtoMember(24)]
    public int m_realTimeArenaChallengeId { get; set; }

    /// <summary>
    /// PriceOf returns it for E_REAL_PVP_SHOP, and CostIdOf returns the id above for the same
    /// action.
    /// </summary>
    [ProtoMember(25)]
    public int m_realTimeArenaChallengePrice { get; set; }

    /// <summary>
    /// A price that is reached through CostIdOf, with E_REWARD_PRICE_REFRESH; PriceOf answers -1
    /// for that action.
    /// </summary>
    [ProtoMember(26)]
    public int m_rewardQuestPrice { get; set; }

    /// <summary>Looked up with the task's quality as n.</summary>
    [ProtoMember(27)]
    public int m_fastfFinishStarPrice { get; set; }

    [ProtoMember(28)]
    public int m_gulidWarGXPrice { get; set; }

    [ProtoMember(29)]
    public int m_gulidWarGXId { get; set; }

    [ProtoMember(30)]
    public int m_sendResetPrice { get; set; }

    [ProtoMember(31)]
    public int m_catchQuestChallengeID { get; set; }

    [ProtoMember(32)]
    public int m_catchQuestPrice { get; set; }

    [ProtoMember(33)]
    public int m_materialShopId { get; set; }

    /// <summary>
    /// Prices E_MATERIAL_SHOP, and so the renewals of TimedShop.Material.
    /// </summary>
    [ProtoMember(34)]
    public int m_materialShopPrice { get; set; }
}

/// <summary>Crystals paid and gold received for the n-th gold purchase.</summary>
[ProtoContract]
public sealed partial class JxLocalGoldToPriceData : Extensible
{
    [ProtoMember(1)]
    public int m_goldBuyTimes { get; set; }

    [ProtoMember(2)]
    public int m_costId { get; set; }

    [ProtoMember(3)]
    public int m_costCount { get; set; }

    [ProtoMember(4)]
    public int m_goldGetCount { get; set; }
}

/// <summary>A VIP level.</summary>
[ProtoContract]
public sealed partial class JxLocalVipExpInfo : Extensible
{
    [ProtoMember(1)]
    public int m_vipLv { get; set; }

    /// <summary>
    /// The declared default and the initial value must agree: a text equal to the default is left
    /// out of the bytes, and a reader then keeps the initial value.
    /// </summary>
    [ProtoMember(2), DefaultValue("")]
    public string m_vipDescription { get; set; } = "";

    [ProtoMember(3)]
    public int m_vipExp { get; set; }

    [ProtoMember(4)]
    public int m_totalCrystalGet { get; set; }

    /// <summary>
    /// Matched against m_privilegeId in the root's list of privilege sets.
    /// </summary>
    [ProtoMember(5)]
    public int m_vipPrivilegeId { get; set; }

    [ProtoMember(6)]
    public int m_vipExtendRewardDrop { get; set; }

    [ProtoMember(7)]
    public List<PrivilegeItem> m_priviItemList { get; } = [];

    /// <summary>A line of its description.</summary>
    [ProtoContract]
    public sealed partial class PrivilegeItem : Extensible
    {
        [ProtoMember(1), DefaultValue("")]
        public string m_desc { get; set; } = "";

        [ProtoMember(2), DefaultValue("")]
        public string m_iconName { get; set; } = "";
    }
}
