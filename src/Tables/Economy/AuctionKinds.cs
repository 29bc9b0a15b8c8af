namespace Fernreach.Tables.Economy;

/// <summary>The two markets of the auction house.</summary>
public enum AuctionType
{
    Pet,
    Item,
}

/// <summary>The tabs of the item market. Those of the creature market are the rarities, and 0 for all.</summary>
public enum AuctionItemType
{
    ALL,
    SKILL,
    TAKEALONG,
    EXPENDABLE,
    PETBALL,
    OTHER,
}

/// <summary>The ascending orders of a market. The number after each means descending.</summary>
public enum AuctionSort
{
    TimeLeft = 1,
    Bid = 3,
    BuyOut = 5,
}
