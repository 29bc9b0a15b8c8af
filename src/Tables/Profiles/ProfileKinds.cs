namespace Fernreach.Tables.Profiles;

/// <summary>The kind of a profile's move row.</summary>
public enum SkillType
{
    E_ACTIVE_SKILL = 0,
    E_NORMAL_ATTACK = 1,
    E_CRITICAL_ATTACK = 2,
    E_NORMAL_SKILL = 3,
    E_SUPER_SKILL = 4,
    E_COMBINATION_SKILL = 5,
    E_PASSIVE_SKILL = 6,
    E_FOR_DEFAULT_EFFECT_ONLY = 999,
    E_MAX = 1000,
}

/// <summary>What a move does, which decides its targets and how it is staged.</summary>
public enum EffectType
{
    E_PYSICAL_ATTACK = 1,
    E_PYSICAL_BUFF_ATTACK = 2,
    E_PYSICAL_DEBUFF_ATTACK = 3,
    E_MAGICAL_ATTACK = 4,
    E_MAGICAL_BUFF_ATTACK = 5,
    E_MAGICAL_DEBUFF_ATTACK = 6,
    E_BUFF = 7,
    E_DEBUFF = 8,
    E_HEALING = 9,
    E_MAX = 10,
}

/// <summary>The pattern of an attack.</summary>
public enum AttackType
{
    E_MEELEE_FRONT = 1,
    E_MEELEE_MIDDLE = 2,
    E_MEELEE_BACK = 3,
    E_RANGE_FRONT = 4,
    E_HEALING_ONE = 5,
    E_HEALING_ALL = 6,
    E_HEALING_ONE_FOR_ALL = 7,
    E_RANGE_RAND_ONE_BY_ONE = 8,
    E_MEELEE_FRONT_NEED_PRE = 9,
    E_MAX = 10,
}

/// <summary>How a move picks its targets on a side.</summary>
public enum AttackPriority
{
    E_START = 0,
    E_FRONT = 1,
    E_FRONT_RAND = 2,
    E_FRONT_ALL = 3,
    E_BACK_REVERSE = 4,
    E_BACK_RAND = 5,
    E_BACK_ALL = 6,
    E_ALL_RAND = 7,
    E_ALL_RAND_TWO = 8,
    E_ALL_RAND_THREE = 9,
    E_ALL_WITHOUT_SELF = 10,
    E_ALLS = 11,
    E_SELF = 12,
    E_LESS_LIFE = 13,
    E_MOST_LIFE = 14,
    E_MAX = 15,
}

/// <summary>Whom a status goes to.</summary>
public enum TargetType
{
    E_TO_MYSELF = 1,
    E_TO_ENEMY = 2,
    E_TO_OURSELVES = 3,
    E_TO_ENEMY_GROUP = 4,
    E_TO_BATTLE_FIELD = 5,
    E_TO_WEATHER = 6,
    E_TO_PARTNER = 10,
}

/// <summary>When a status is applied.</summary>
public enum AddType
{
    E_NONE = 0,
    E_BEFORE_SKILL = 1,
    E_AFTER_SKILL = 2,
    E_IN_BULLET = 3,
    E_MAX = 4,
}

/// <summary>The stat that a status is measured against.</summary>
public enum BuffProperty
{
    E_NONE = 0,
    E_ATTACK = 1,
    E_DEFENSE = 2,
    E_SPE_ATTACK = 3,
    E_SPE_DEFENSE = 4,
    E_HIT_RATE = 5,
    E_DODGE_CHANCE = 6,
    E_SPEED = 7,
    E_CRITICAL_RATE = 8,
    E_HIT_HEART_RATE = 9,
    E_MAX = 10,
}

/// <summary>The faces of a creature model.</summary>
public enum EmojiType
{
    E_NORMAL = 0,
    E_PAIN = 1,
    E_EXCITING = 2,
    E_SAD = 3,
    E_ANGER = 4,
    E_EYE_OPEN = 5,
    E_EYE_CLOSE = 6,
    E_SPEAK_OPEN_MOUTH = 7,
    E_MAX = 8,
}
