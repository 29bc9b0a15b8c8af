namespace Fernreach.Tables.Creatures;

/// <summary>The six stats, as the lists of a creature record number them.</summary>
public enum PBCardAblityType
{
    E_HP = 1,
    E_PHYDMG = 2,
    E_PHYDEF = 3,
    E_SPECIAL_DMG = 4,
    E_SPECIAL_DEF = 5,
    E_SPEED = 6,
}

/// <summary>A species' best stat. The order differs from <see cref="PBCardAblityType"/>.</summary>
public enum MainAttrType
{
    E_TYPE_NONE = 0,
    E_TYPE_LIFE = 1,
    E_TYPE_PHYSICAL_ATK = 2,
    E_TYPE_MAGICAL_ATK = 3,
    E_TYPE_PHYSICAL_DEF = 4,
    E_TYPE_MAGICAL_DEF = 5,
    E_TYPE_SPEED = 6,
}

/// <summary>A species' role. The last serves only as improvement material.</summary>
public enum AttrType
{
    E_TYPE_PHYSICAL_ATK = 1,
    E_TYPE_MAGICAL_ATK = 2,
    E_TYPE_DEFENCE = 3,
    E_TYPE_SPECIAL = 4,
    E_TYPE_IMPR_MAT = 5,
}

/// <summary>A species' rarity. The first has no label.</summary>
public enum PetRare
{
    Common = 1,
    NORMAL = 2,
    SPECIAL = 3,
    EPIC = 4,
    LEGEND = 5,
    SUPREMACY = 6,
}

/// <summary>A creature's quality grade: a colour and steps within it.</summary>
public enum CreatureQuality
{
    E_WHITE = 1,
    E_GREEN = 2,
    E_GREEN_1 = 3,
    E_BLUE = 4,
    E_BLUE_1 = 5,
    E_BLUE_2 = 6,
    E_PURPLE = 7,
    E_PURPLE_1 = 8,
    E_PURPLE_2 = 9,
    E_PURPLE_3 = 10,
    E_ORANGE = 11,
    E_ORANGE_1 = 12,
    E_ORANGE_2 = 13,
    E_ORANGE_3 = 14,
    E_ORANGE_4 = 15,
    E_RED = 16,
    E_RED_1 = 17,
    E_RED_2 = 18,
    E_RED_3 = 19,
    E_RED_4 = 20,
    E_RED_5 = 21,
}

/// <summary>The kinds of screen for which a model has a scale of its own.</summary>
public enum enScaleUI
{
    scalePetSynthesis = 0,
    scalePetReset = 1,
    scalePetRelease = 2,
    scalePetAttribute = 3,
    scalePetEvolution = 4,
    scaleGashaponShop = 5,
    scaleRankingList = 6,
    scaleRoadMuseum = 7,
    scaleMainInterface = 8,
    scaleInstance = 9,
}

/// <summary>The picture guides.</summary>
public enum SpeGuideType
{
    E_HATCH = 1,
}
