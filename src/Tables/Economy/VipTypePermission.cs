namespace Fernreach.Tables.Economy;

/// <summary>A limited action: it selects a column of the privilege sets and of the price rows.</summary>
public enum VipTypePermission
{
    E_AP = 1,
    E_ARENA = 2,
    E_ZODIAC = 3,
    E_PLUNDER = 4,
    E_DRAGIN = 5,
    E_RISKER = 6,
    E_ZODIACSHOP = 7,
    E_ARENASHOP = 8,
    E_TRADE = 9,
    E_WIPE = 10,
    E_ORE = 11,
    E_VIPSHOP = 12,
    E_RB_RECOVER = 13,
    E_RB_BUYGOLD = 14,
    E_RB_HARD_NPC_TIMES = 15,
    E_REAL_PVP_SHOP = 16,
    E_REWARD_PRICE_REFRESH = 17,
    E_FAST_FINISH_PRICE = 18,
    E_GULID_GX_SHOP = 19,
    E_GLOD_SYS = 20,
    E_EXP_SYS = 21,
    E_FAIR_BATTLE = 22,
    E_CATCH_TASK = 23,
    E_MATERIAL_SHOP = 24,
    E_MAX = 25,
}
