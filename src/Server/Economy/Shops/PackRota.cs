namespace Fernreach.Server.Economy.Shops;

/// <summary>
/// Packs that are sold for money and change every week. A pack's goods id counts on through the weeks, so an order says
/// which week it belongs to.
/// </summary>
/// <param name="FirstDrop">The table holds the packs of two weeks, which take turns.</param>
public sealed record PackRota(int FirstGoodsId, int FirstDrop, IReadOnlyList<int> Prices)
{
    private const int WeeksInTable = 2;
    private const int GoodsIdRange = 10_000_000;

    public IEnumerable<int> OnSale(Round round) =>
        Enumerable.Range(FirstGoodsId + round.Number * Prices.Count, Prices.Count);

    /// <summary>Whether the goods are a pack of any week.</summary>
    public bool Holds(int goodsId) => goodsId - FirstGoodsId is >= 0 and < GoodsIdRange;

    public int PlaceOf(int goodsId) => (goodsId - FirstGoodsId) % Prices.Count;

    public int PriceOf(int goodsId) => Prices[PlaceOf(goodsId)];

    public int DropOf(int goodsId) => FirstDrop + (goodsId - FirstGoodsId) % (Prices.Count * WeeksInTable);
}
