/*
 * Numbers the activity kinds and the windows they belong to; the values are explicit and the kinds
 * have gaps, so position in the list says nothing about a number.
 */
namespace Fernreach.Tables.Economy;

/// <summary>The kinds of activity that the server lists.</summary>
public enum ActivityType
{
    E_TOTAL_RECHARGE = 1,
    E_SINGLE_RECHARGE = 12,
    E_VIP_GIFT = 28,
    E_FLASH_COMING = 29,
    E_TURN_TABLE = 30,
    E_LIMIT_MYTHICAL = 32,
    E_LOOP_CHARGING = 33,
    E_FLASH_THEME = 34,
    E_RANK_RECHARGE = 36,
    E_RANK_DIANMOND = 37,
    E_RECHARGE_SHOP = 38,
    E_RECHARGE_SCORE_EXCHANGE = 39,
    E_EVERT_PACKAGE = 43,
    E_ALLRANK_RECHARGE = 47,
    E_MYSTERY_PACKAGE = 48,
    E_SEVEN_TARGET = 49,
    E_STAGE_ACTIVITY = 50,
    /// <summary>
    /// ActivityKind.VipGifts is cast from this entry and changes with it.
    /// </summary>
    E_VIP_CENTRE = 53,
    E_DEPTREASURE_TYPE = 54,
    E_GiftBag_Mall = 56,
    E_PetShop = 57,
    E_InvitationCode = 71,
    /// <summary>
    /// One above the highest kind, 71.
    /// </summary>
    MAX = 72,
}

/// <summary>The window that an activity belongs to.</summary>
public enum ActivityClass
{
    E_NORMAL = 0,
    E_WELFARE = 1,
    E_VIP = 2,
}
