namespace Fernreach.Tables.Economy;

/// <summary>The two markets of the auction house.</summary>
public enum AuctionType
{
    Pet,
    Item,
}

/// <summary>The tabs of the item market.</summary>
public enum AuctionItemType
{
    ALL,
    SKILL,
    TAKEALONG,
    EXPENDABLE,
    PETBALL,
    OTHER,
}

/// <summary>The tabs of the creature market, numbered as the rarities are.</summary>
public enum AuctionPetType
{
    ALL,
    COMMON,
    NORMAL,
    RARE,
    EPIC,
    LEGEND,
    EXTREME,
}

/// <summary>The ascending orders of a market. The number after each means descending.</summary>
public enum AuctionSort
{
    TimeLeft = 1,
    Bid = 3,
    BuyOut = 5,
}
