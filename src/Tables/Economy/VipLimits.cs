/*
 * Answers two questions from the VIP table: how often an action may be done and what the n-th time
 * costs. For the first, PrivilegesAt goes from a VIP level to its privilege row, whose
 * TimesAllowed picks a column. For the second, PricesAt finds the row of a repetition, whose
 * PriceOf and CostIdOf pick the columns. A row that is not found comes back as null and a column
 * that does not exist as -1, so a caller has to provide for both.
 */
using static Fernreach.Tables.Economy.VipTypePermission;

namespace Fernreach.Tables.Economy;

/// <summary>What the VIP table allows and charges for an action, for those who hold the whole table.</summary>
public static class VipLimits
{
    /// <summary>The answer for a missing row, or an action that has no such column.</summary>
    public const int None = -1;

    /// <summary>
    /// Null if the level has no row, or if its row names a privilege set that is not in the list.
    /// </summary>
    public static JxLocalVipPrivilegeData? PrivilegesAt(this JxlocalVipdataInfo table, int vipLevel)
    {
        // A level holds only the id of its set, so several levels can share one set. The search is
        // by value and takes the first match, so the order of the rows does not matter unless a
        // level is repeated.
        var id = table.m_vipExpInfoList.Find(row => row.m_vipLv == vipLevel)?.m_vipPrivilegeId;
        // For an unknown level the id is null, which equals no row's id, so the result is null
        // rather than an exception.
        return table.m_vipPrivilegeList.Find(row => row.m_privilegeId == id);
    }

    /// <summary>The prices of doing things for the n-th time, counted from 1.</summary>
    public static JxLocalVipTimeToPriceData? PricesAt(this JxlocalVipdataInfo table, int repetition) =>
        table.m_vipTimeToPriceList.Find(row => row.m_actionTimes == repetition);
}

public partial class JxLocalVipPrivilegeData
{
    /// <summary>
    /// Actions joined by "or" share one column, but PriceOf groups them differently. E_ZODIAC, for
    /// example, is limited by the zodiac shop's column and priced by the risker shop's, so a change
    /// here has to be checked there too.
    /// </summary>
    public int TimesAllowed(VipTypePermission code) =>
        code switch
        {
            E_AP => m_apBuyTimes,
            E_ARENA => m_arenaExtendChallenge,
            E_ZODIAC or E_ZODIACSHOP => m_zodiacShopRefreshTimes,
            E_PLUNDER or E_DRAGIN or E_RISKER => m_riskerShopRefreshTimes,
            E_ARENASHOP => m_arenaShopRefrsshTimes,
            E_TRADE or E_WIPE => m_wipeTimes,
            E_ORE or E_VIPSHOP => m_vipShopTimes,
            E_RB_RECOVER => m_rbExtraRecoveryTimes,
            E_RB_BUYGOLD => m_rbGoldBuyTimes,
            E_RB_HARD_NPC_TIMES => m_rbHardNpcTimes,
            E_REAL_PVP_SHOP => m_allianceShopRefreshTimes,
            E_GULID_GX_SHOP => m_gulidWarGXRefreshTimes,
            E_GLOD_SYS => m_goldSysTimes,
            E_EXP_SYS => m_experienceSysTimes,
            E_FAIR_BATTLE => m_fairBattleTimes,
            E_CATCH_TASK => m_catchQuestTime,
            E_MATERIAL_SHOP => m_materialRefreshTime,
            _ => VipLimits.None,
        };
}

public partial class JxLocalVipTimeToPriceData
{
    /// <summary>
    /// Five actions priced here have no case in CostIdOf: E_VIPSHOP, E_RB_RECOVER,
    /// E_RB_HARD_NPC_TIMES, E_CATCH_TASK and E_MATERIAL_SHOP. Their currency must come from
    /// elsewhere, as from RenewalCurrency in TimedShop. Test for -1 before charging the result.
    /// </summary>
    public int PriceOf(VipTypePermission code) =>
        code switch
        {
            E_ZODIAC or E_PLUNDER or E_DRAGIN or E_RISKER => m_riskerShopPrice,
            E_ZODIACSHOP => m_zodiacShopPrice,
            E_ARENASHOP => m_arenaShopPrice,
            E_VIPSHOP => m_vipShopPrice,
            E_RB_RECOVER => m_rbExtendRecoveryPrice,
            E_RB_HARD_NPC_TIMES => m_hardNpcPrice,
            E_REAL_PVP_SHOP => m_realTimeArenaChallengePrice,
            E_GULID_GX_SHOP => m_gulidWarGXPrice,
            E_CATCH_TASK => m_catchQuestPrice,
            E_MATERIAL_SHOP => m_materialShopPrice,
            _ => VipLimits.None,
        };

    /// <summary>The item paid with. For the two reward-task actions this column holds the price instead.</summary>
    public int CostIdOf(VipTypePermission code) =>
        code switch
        {
            E_ZODIAC or E_PLUNDER or E_DRAGIN or E_RISKER => m_riskerShopId,
            E_ZODIACSHOP => m_zodiacShopId,
            E_ARENASHOP => m_arenaShopId,
            E_REAL_PVP_SHOP => m_realTimeArenaChallengeId,
            E_REWARD_PRICE_REFRESH => m_rewardQuestPrice,
            E_FAST_FINISH_PRICE => m_fastfFinishStarPrice,
            E_GULID_GX_SHOP => m_gulidWarGXId,
            _ => VipLimits.None,
        };
}
