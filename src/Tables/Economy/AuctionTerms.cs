namespace Fernreach.Tables.Economy;

/// <summary>The fees, floors and limits of the auction house, which the client shows and the server enforces.</summary>
public sealed class AuctionTerms(Func<TypedConstant, JxLocalTypeValueInfo?> rowOf)
{
    /// <summary>Leaves room for a few steps up within 32 bits.</summary>
    public const int HighestPrice = 500_000_000;

    /// <summary>What simulated players pay people at most, in percent of the lowest start price.</summary>
    public const int FairPercent = 150;

    /// <summary>How far they go when they outbid someone on each other's lots.</summary>
    public const int RivalryPercent = 180;

    public List<int> Durations => Row(TypedConstant.AuctionDurations).Ids();

    public int RaisePercent => Row(TypedConstant.AuctionRaisePercent).Number;

    /// <summary>The item that listing rare goods costs; 0 while it is switched off.</summary>
    public int CouponId => Row(TypedConstant.AuctionCoupon) is { m_nums: not "0" } coupon ? coupon.Id : 0;

    public static AuctionItemType TabOf(JxLocalItemInfo item) =>
        item.Kind switch
        {
            ItemType.E_STUDY_MACHINE => AuctionItemType.SKILL,
            ItemType.E_BATTLE_EQUIPMENT or ItemType.E_HATCH_EQUIPMENT => AuctionItemType.TAKEALONG,
            ItemType.E_BATTLE_EXPEND or ItemType.E_FRUIT or ItemType.E_EXP_POTION => AuctionItemType.EXPENDABLE,
            ItemType.E_PETBALL => AuctionItemType.PETBALL,
            _ => AuctionItemType.OTHER,
        };

    public JxLocalTypeValueInfo Row(TypedConstant type) => rowOf(type) ?? new();

    /// <summary>An unknown duration costs what the first does.</summary>
    public long KeepingFee(long startPrice, int hours) =>
        startPrice
        * Row(TypedConstant.AuctionDurations).Numbers().ElementAtOrDefault(Math.Max(0, Durations.IndexOf(hours)))
        / 100;

    /// <summary>What taking a lot down costs: nothing until someone has bid.</summary>
    public long Penalty(int startPrice, int price) =>
        price == startPrice ? 0 : (long)price * Row(TypedConstant.AuctionWithdrawalPercent).Number / 100;

    public int LowestBid(int price, int buyOut) => (int)Math.Min(buyOut, PercentUp(price, 100 + RaisePercent));

    public long LowestBuyOut(long startPrice) => PercentUp(startPrice, Row(TypedConstant.AuctionBuyOutPercent).Number);

    /// <summary>How many lots of a kind one player may have.</summary>
    public int Limit(AuctionType type, bool hasPerk) =>
        Row(
            (type, hasPerk) switch
            {
                (AuctionType.Item, true) => TypedConstant.AuctionItemLimitWithPerk,
                (AuctionType.Item, false) => TypedConstant.AuctionItemLimit,
                (_, true) => TypedConstant.AuctionCreatureLimitWithPerk,
                _ => TypedConstant.AuctionCreatureLimit,
            }
        ).Number;

    private static long PercentUp(long amount, int percent) => (amount * percent + 99) / 100;
}
