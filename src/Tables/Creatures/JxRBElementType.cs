namespace Fernreach.Tables.Creatures;

/// <summary>The element of a creature or move. The type chart covers 0 to 17.</summary>
public enum JxRBElementType
{
    E_NONE = -1,
    E_NORMAL = 0,
    E_FIGHTING = 1,
    E_FLYING = 2,
    E_POISON = 3,
    E_GROUND = 4,
    E_ROCK = 5,
    E_BUG = 6,
    E_GHOST = 7,
    E_STEEL = 8,
    E_FIRE = 9,
    E_WATER = 10,
    E_GRASS = 11,
    E_ELECTRIC = 12,
    E_PSYCHIC = 13,
    E_ICE = 14,
    E_DRAGON = 15,
    E_DARK = 16,
    E_FAIRY = 17,
    E_ALL = 99,
    E_MAX = 100,
    E_NOT_ELEMENT = 999999,
}
