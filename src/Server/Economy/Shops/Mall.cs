/*
 * Builds the list of goods for real money afresh from the tables and the saved set of bought ids
 * whenever it is read. An order passes through in two steps: Offer marks maps, crystal packs and
 * month cards as for sale when OrderRequested is raised, and Deliver records the goods and grants
 * their drop once Orders raises OrderPaid. Other listed goods get only a price here, so another
 * listener has to approve their sale. The bought set decides the double of a first pack, which
 * maps are owned and how unlock conditions are answered.
 */
namespace Fernreach.Server.Economy.Shops;

public sealed class MallState() : SavedState("mall")
{
    /// <summary>The goods that have been paid for at least once.</summary>
    public HashSet<int> Bought { get; set; } = [];
}

/// <summary>The catalogue of what is always sold for money. It delivers crystal packs and maps; other features deliver their own goods.</summary>
public sealed class Mall : Feature<MallState>
{
    public const int FirstPackId = 1001;
    private const int FirstPackDrop = 300600001;
    private const int MapDrop = 300600020;
    private const int MapPrice = 2;
    private const int StepPrice = 1;
    private const int LookPrice = 6;

    /// <summary>
    /// The position ties a price to its goods id and its drop: index 3 costs 20, is goods 1004 and
    /// grants drop 300600004. A price inserted in the middle would shift the ids after it, under
    /// which purchases are saved.
    /// </summary>
    private static readonly int[] PackPrices = [1, 5, 10, 20, 30, 50, 75, 100];

    /// <summary>
    /// The cost column of an unlock row is read as a goods id, not as an amount. Rows without a
    /// positive id are left out, and rows that share one count as a single map.
    /// </summary>
    private IEnumerable<int> MapIds =>
        Tables.Scene.m_UnLockConditionList.Select(row => row.m_unLockCost).Where(id => id > 0).Distinct();

    public bool HasBought(int goodsId) => State.Bought.Contains(goodsId);

    /// <summary>0 for goods that are not in the catalogue.</summary>
    public int PriceOf(int goodsId) => Find(goodsId)?.costCount ?? 0;

    /// <summary>The crystals of a pack, without the double of its first purchase; 0 for other goods.</summary>
    public int CrystalsIn(int goodsId) =>
        Find(goodsId) is { displayPage: (int)DisplayType.E_CRYSTAL } pack ? Tables.Prizes(pack.dropId)[0].m_amount : 0;

    private static MallPageModel Goods(int id, DisplayType page, string name, int price, int dropId = 0) =>
        new()
        {
            mallGoodsId = id,
            displayPage = (int)page,
            titleContent = name,
            costCount = price,
            dropId = dropId,
            bgPic = "mall_map",
        };

    private IEnumerable<MallPageModel> Catalogue()
    {
        foreach (var (index, price) in PackPrices.Index())
        {
            // A new price needs a row in the drop table too, because the name is read from that
            // row without a null check.
            var pack = Goods(
                FirstPackId + index,
                DisplayType.E_CRYSTAL,
                Tables.Drop(FirstPackDrop + index)!.m_desc,
                price,
                FirstPackDrop + index
            );
            pack.isdouble = !HasBought(pack.mallGoodsId);
            yield return pack;
        }
        foreach (var card in CardGoods.All)
            yield return card.Describe();
        foreach (int id in MapIds)
            yield return Goods(id, DisplayType.E_OTHER, "Map", MapPrice, MapDrop);
        foreach (int id in Get<BranchMaps>().AreaIds)
            yield return Goods(id, DisplayType.E_OTHER, "Day pass", StepPrice);
        foreach (
            int id in Tables.ElfCenter.m_localComputerCapacityDataList.Select(step => step.m_unlockMoneyCost).Distinct()
        )
            yield return Goods(id, DisplayType.E_OTHER, "More room", StepPrice);
        foreach (int id in Sold(Tables.Personality.m_MountConditionList))
            yield return Goods(id, DisplayType.E_CHARACTER, "Saddle", LookPrice);
        foreach (int id in Sold(Tables.ElfCenter.m_SkinConditionList))
            yield return Goods(id, DisplayType.E_CHARACTER, "Outfit", LookPrice);
    }

    /// <summary>
    /// Only in rows of the Purchase kind is m_specialCost taken as a goods id.
    /// </summary>
    private static IEnumerable<int> Sold(IEnumerable<IUnlockCondition> conditions) =>
        conditions.Where(row => row.m_conditionType == (int)UnlockKind.Purchase).Select(row => row.m_specialCost);

    /// <summary>
    /// Each call walks a newly built catalogue, so the result shows the purchases known at that
    /// moment, and changing it alters nothing saved.
    /// </summary>
    private MallPageModel? Find(int goodsId) => Catalogue().FirstOrDefault(goods => goods.mallGoodsId == goodsId);

    [Handles(ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100)]
    [Renewed]
    public MallInfoSC ListGoods()
    {
        var cards = Get<MonthCards>();
        MallInfoSC mall = new()
        {
            serverTime = Now.ToUnixTimeMilliseconds(),
            monthcard = cards.DaysLeft(MonthCardType.PassImpeded),
            vipmonthcard = cards.DaysLeft(MonthCardType.ToEnjoy),
        };
        mall.pageList.AddRange(Catalogue());
        Get<Temple>().Describe(mall);
        return mall;
    }

    [Listens]
    private void Offer(OrderRequested order)
    {
        bool isMap = MapIds.Contains(order.GoodsId);
        // A map can be ordered only until it is owned, whereas packs and month cards can be bought
        // again.
        Require(!isMap || !HasBought(order.GoodsId), "You already own that map.");
        // The |= keeps a yes that another listener has already given. Goods outside the catalogue
        // match neither pattern and leave the flag as it was.
        order.IsForSale |=
            isMap || Find(order.GoodsId) is { displayPage: (int)DisplayType.E_CRYSTAL } or { isMonthCard: > 0 };
    }

    [Listens]
    private void Deliver(OrderPaid order)
    {
        if (Find(order.GoodsId) is not { } goods)
            return;
        // The goods were looked up, and their double fixed, before this line. With the id added
        // first, no pack would count as a first purchase.
        State.Bought.Add(goods.mallGoodsId);
        var gifts = Get<Inventory>().GrantDrop(goods.dropId, goods.isdouble ? 2 : 1);
        // The first gift is taken for the crystals, so a pack's drop must list them first;
        // CrystalsIn relies on the same order.
        if (goods.displayPage == (int)DisplayType.E_CRYSTAL)
            AnnounceCrystals(gifts[0].itemCount);
        else if (MapIds.Contains(goods.mallGoodsId))
            SendMaps();
    }

    private void AnnounceCrystals(int crystals)
    {
        var vip = Get<VipStanding>().Describe();
        Push(
            ProtocolId.E_RECHARGE_DIAMOND_MSG_7101,
            new PrepaidSC
            {
                crystal = crystals,
                vipLv = vip.vipLv,
                vipRate = vip.vipRate,
                vipNeedCrystal = vip.vipNeedCrystal,
            }
        );
    }

    [AtLogin(LoginPhase.Collections)]
    private void SendMaps()
    {
        UnLockMapGoodsIds maps = new();
        maps.goodsIds.AddRange(MapIds.Where(HasBought));
        Push(ProtocolId.E_PLAYEROWNMAPS7012, maps);
    }

    /// <summary>
    /// Looks up the same column that MapIds reads, so paying for a map meets each condition that
    /// names its id.
    /// </summary>
    [Listens]
    private void Vouch(ConditionTested test) => test.IsBought = HasBought(test.Condition.m_unLockCost);
}
