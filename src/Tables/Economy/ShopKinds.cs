namespace Fernreach.Tables.Economy;

/// <summary>The pages of the mall.</summary>
public enum DisplayType
{
    E_NONE,
    E_CHARACTER,
    E_CRYSTAL,
    E_GOLD,
    E_EQUIPMENT,
    E_OTHER,
}

/// <summary>What an offer of a shop is paid with.</summary>
public enum PriceType
{
    Gold = 1,
    Crystal = 5,
}

/// <summary>How a mount or a skin is unlocked.</summary>
public enum UnlockKind
{
    Free,
    Items,
    Purchase,
    Task,
    Area,
    Handbook,
    PvpWins,
}
