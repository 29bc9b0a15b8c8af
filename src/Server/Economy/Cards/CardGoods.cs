namespace Fernreach.Server.Economy.Cards;

/// <summary>A month card in one of the lengths in which the mall sells it.</summary>
public sealed record CardGoods(MonthCardType Card, int Length)
{
    private const int FirstId = 2000;
    private const int IdsPerLength = 100;

    private static readonly (int Days, int Price)[] Lengths = [(30, 5), (90, 13), (360, 45)];

    /// <summary>The longest first: a platform that does not sell it leaves out the first of the list.</summary>
    public static IEnumerable<CardGoods> All =>
        from card in Enum.GetValues<MonthCardType>()
        from length in Enumerable.Range(0, Lengths.Length).Reverse()
        select new CardGoods(card, length);

    public int Id => FirstId + IdsPerLength * Length + (int)Card;

    public int Days => Lengths[Length].Days;

    public static CardGoods? Find(int goodsId) => All.FirstOrDefault(goods => goods.Id == goodsId);

    public MallPageModel Describe() =>
        new()
        {
            mallGoodsId = Id,
            displayPage = (int)DisplayType.E_OTHER,
            titleContent = $"{(Card == MonthCardType.PassImpeded ? "Wayfarer's" : "Patron's")} Pass: {Days} days",
            costCount = Lengths[Length].Price,
            bgPic = $"card_goods_{(int)Card}_{Length}",
            isMonthCard = (int)Card,
        };
}
