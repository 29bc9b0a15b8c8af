namespace Fernreach.Tables.Modes;

/// <summary>The contests of four as a match request numbers them.</summary>
public enum ManySidedMatch
{
    Royal = 2,
    RoyalSD = 4,
    Pairs = 6,
}

/// <summary>The contests of four as a result numbers them.</summary>
public enum ManySidedBattle
{
    Royal = 5,
    Pairs = 6,
    RoyalSD = 7,
}
