namespace Fernreach.Tables.Items;

/// <summary>An item's quality, which gives its name a colour.</summary>
public enum ItemQuality
{
    E_WHITE = 1,
    E_GREEN = 2,
    E_BLUE = 3,
    E_PURPLE = 4,
    E_ORANGE = 5,
    E_RED = 6,
    E_MAX = 7,
}

/// <summary>Where a piece of equipment is worn.</summary>
public enum EquipmentPart
{
    E_WEAPON = 1,
    E_HEAD = 2,
    E_TORSO = 3,
    E_LEG = 4,
    E_FOOT = 5,
    E_JEWELRY = 6,
    E_MAX = 7,
}

/// <summary>The tab of the battle's item menu that lists an item; 0 is not usable there.</summary>
public enum BattleUseType
{
    E_HP_PP = 1,
    E_STATUS = 2,
    E_BATTLE = 3,
    E_PETBALL = 4,
}

/// <summary>How a medicine restores HP.</summary>
public enum HpCoverType
{
    E_NONE = 0,
    E_STATIC = 1,
    E_PERCENT = 2,
}

/// <summary>Which moves a medicine refills.</summary>
public enum PPRecoverType
{
    E_NONE = 0,
    E_ONE_SKILL = 1,
    E_ALL_SKILL = 2,
}

/// <summary>Which status a medicine cures.</summary>
public enum StatusCoverType
{
    NONE = 0,
    Burn = 1,
    Freeze = 2,
    Poison = 3,
    Sleep = 4,
    Paralysis = 5,
    All = 6,
}

/// <summary>What a held item does in battle.</summary>
public enum EquipmentType
{
    E_INC_SKILL_HIT_HEART_RATE = -14,
    E_NONE = 0,
    E_INC_BASE_ABILITY = 1,
    E_INC_SKILL_ELEMENT = 2,
    E_BUFF_DEBUFF = 3,
    E_ATTACK_FIRST = 4,
    E_ESCAPE_MUST_SUCC = 7,
    E_FOCUS_BAND = 8,
    E_EAT_LEFT_OVERS = 10,
    E_CONFUSED = 11,
    E_INVALID_WEATHER_AND_KnockOff = 14,

    /// <summary>From here on, the item can be neither knocked off nor barred.</summary>
    E_ADD_ATK_SATK_IN_TURN_START = 15,
    E_ADD_SPEED_AND_RAND_DODGE_WHEN_BE_HIT = 16,
    E_ADD_ATK_DEF_AND_THORNS_WHEN_BE_HIT = 17,
    E_ADD_AB_LV_TURN_BY_TURN = 18,
    E_THORNS_WHEN_HURT_BY_DIRECT_DMG = 19,
    E_SUCK_HP_TURN_BY_TURN = 20,
    E_DEC_AB_LV_WHEN_HIT = 21,
    E_ADD_ATK_SATK_AND_EMM_EQUIPMENT = 22,
    E_ADD_ATK_OR_SATK_WHEN_CRITICAL_HIT = 23,
    E_CONSUME_OPPONENT_PP = 24,
    E_ADD_DEF_SDEF_INVALID_WEATHER = 25,
    E_FIRE_BLADE = 26,
    E_LOCK_CRYSTAL = 27,
    E_COLORFUL_ARMAR = 28,
    E_GRAVITY_UP = 29,
    E_BLOOD_BADGE = 30,
    E_SILENCE_AMULET = 31,
    E_REFLECT_GUARD = 32,
    E_ABILITY_DOWN_SWAP = 33,
    E_POWER_DICE = 34,
    E_MAGIC_KETTLE = 35,

    /// <summary>The number of kinds: it moves up when one is added.</summary>
    E_MAX = 36,
}

/// <summary>A value that a held item raises.</summary>
public enum EquipmentIncAbilityType
{
    E_NONE = 0,
    E_INC_PHYSICAL_ATK = 1,
    E_INC_PHYSICAL_DEF = 2,
    E_INC_MAGICAL_ATK = 3,
    E_INC_MAGICAL_DEF = 4,
    E_INC_SPEED = 5,
    E_INC_HIT_HEART_RATE = 6,
    E_INC_DODGE_CHANCE = 7,
    E_INC_HIT_RATE = 8,
    E_MAX = 9,
}
