namespace Fernreach.Server.Economy.Cards;

public sealed class MonthCardState() : SavedState("monthcard")
{
    /// <summary>The first day on which each card no longer holds.</summary>
    [ByCalendar]
    public Dictionary<MonthCardType, DateOnly> Ends { get; set; } = [];
}

/// <summary>The month cards and the perks that they open.</summary>
public sealed class MonthCards : Feature<MonthCardState>
{
    public const int DaysPerCard = 30;

    /// <summary>Without the first card nobody sweeps from afar, nor travels at once in the first half of the story, so every player starts with it.</summary>
    private const int WelcomeDays = 365;

    private const int BonusPercent = 20;

    private DateOnly Today => DateOnly.FromDateTime(Now.DateTime);

    private IEnumerable<int> PerksOn(DateOnly day) =>
        Tables
            .MonthCard.m_monthCardList.Where(row => WasHeldOn(day, (MonthCardType)row.m_monthCardTpye))
            .Select(row => row.m_monthCardFunction)
            // The tutorials and the tasks lead by guided walks, so those outlast every card.
            .Append((int)MonthCardPerk.AutoFind)
            .Distinct();

    public int DaysLeft(MonthCardType card) =>
        Math.Max(0, State.Ends.GetValueOrDefault(card).DayNumber - Today.DayNumber);

    public bool WasHeldOn(DateOnly day, MonthCardType card) => State.Ends.GetValueOrDefault(card) > day;

    public bool Has(MonthCardPerk perk) => PerksOn(Today).Contains((int)perk);

    /// <summary>Pays what the cards add to a prize. The extra experience does not count towards the daily limit.</summary>
    /// <param name="begunOn">The day on which a battle began, which may have outlasted a card.</param>
    public void AddBonuses(PassLevelSC result, IEnumerable<ItemMsg> prize, DateOnly? begunOn = null)
    {
        var perks = PerksOn(begunOn ?? Today).ToList();
        int prizeGold = prize.Where(stack => stack.itemId == (int)ItemId.E_GOLD).Sum(stack => stack.itemCount);
        result.monthCardAddExp = perks.Contains((int)MonthCardPerk.ExpGetSpeed)
            ? result.gainExp * BonusPercent / 100
            : 0;
        result.monthCardAddGold = perks.Contains((int)MonthCardPerk.GoldGetAddition)
            ? prizeGold * BonusPercent / 100
            : 0;
        Get<Inventory>().Grant(ItemId.E_PLAYER_EXP, result.monthCardAddExp);
        Get<Inventory>().Grant(ItemId.E_GOLD, result.monthCardAddGold);
    }

    public void Extend(MonthCardType card, int days) => State.Ends[card] = Today.AddDays(DaysLeft(card) + days);

    [AtLogin(LoginPhase.Collections)]
    [Renewed]
    public void SendPerks()
    {
        Protocol.Economy.MonthCardFunction open = new();
        open.functionIds.AddRange(PerksOn(Today));
        Push(ProtocolId.E_MONTH_CARD_FUNCTION_7154, open);
    }

    [Handles(ProtocolId.E_RECHARGE_MONTHCARD_MSG_7105)]
    private void RefuseUnpaid() => throw new Refusal("A pass is bought under Passes, on the main screen.");

    [Listens]
    private void Deliver(OrderPaid order)
    {
        if (CardGoods.Find(order.GoodsId) is not { } goods)
            return;
        Extend(goods.Card, goods.Days);
        SendPerks();
        Push(
            ProtocolId.E_RECHARGE_MONTHCARD_MSG_7105,
            new BugMonthCardSC { monthCardType = (int)goods.Card, monthCardDay = DaysLeft(goods.Card) }
        );
        Get<CardGifts>().Count(goods.Card, goods.Days);
        Push(ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100, Get<Mall>().ListGoods());
    }

    [Listens]
    private void Welcome(PlayerCreated _) => Extend(MonthCardType.PassImpeded, WelcomeDays);

    [Prepares(PreparedSave.WellStocked)]
    private void HoldBoth() => Extend(MonthCardType.ToEnjoy, DaysPerCard);
}
