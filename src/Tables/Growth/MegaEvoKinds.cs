namespace Fernreach.Tables.Growth;

/// <summary>What a mega level raises: a base stat (AB), a computed value (EX), or the characteristic.</summary>
public enum MegaEvoEffectType
{
    E_AB_ATK = 1,
    E_AB_DEF = 2,
    E_AB_SATK = 3,
    E_AB_SDEF = 4,
    E_AB_SPD = 5,
    E_EX_ATK = 6,
    E_EX_DEF = 7,
    E_EX_SATK = 8,
    E_EX_SDEF = 9,
    E_EX_SPD = 10,
    E_EX_POWER = 11,
    E_UNLOCK_CHARACTERISTIC = 12,
}

/// <summary>Whether a mega level's value is added or is a factor.</summary>
public enum MegaEvoAddingType
{
    E_STATIC = 1,
    E_PERCENT = 2,
}
