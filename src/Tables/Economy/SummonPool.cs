namespace Fernreach.Tables.Economy;

/// <summary>One of the temple's two pools. Its prizes are a drop, whose chances are weights.</summary>
/// <param name="Mode">Names the pool in a request.</param>
/// <param name="Place">From the left: 0 or 1.</param>
/// <param name="Points">What each summons earns.</param>
public sealed record SummonPool(int Mode, int Place, int DropId, ItemId Currency, int Price, int Points)
{
    public const int Tenfold = 10;

    /// <summary>A tenfold summons adds a creature for luck.</summary>
    public const int TenfoldPrizes = Tenfold + 1;

    public static SummonPool Gold { get; } = new(2, 0, 300126500, ItemId.E_GOLD, 2000, 1);

    public static SummonPool Crystal { get; } = new(1, 1, 300126501, ItemId.E_CRYSTAL, 120, 10);

    public static IReadOnlyList<SummonPool> All { get; } = [Gold, Crystal];

    /// <summary>Names the pool in the list of prizes.</summary>
    public int LotteryType => Place + 1;

    /// <summary>Ten for the price of nine.</summary>
    public int TenfoldPrice => Price * (Tenfold - 1);
}
