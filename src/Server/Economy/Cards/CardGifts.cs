/*
 * Adds up the days bought of each month card and hands out a gift once both totals reach what its
 * table row asks. A paid order reaches Count through MonthCards, and the client then claims by
 * gift id. Both steps end by pushing the fresh totals and gift lists.
 */
namespace Fernreach.Server.Economy.Cards;

public sealed class CardGiftsState() : SavedState("card-gifts")
{
    /// <summary>
    /// Running totals that do not shrink as a card runs out: buying 30 and later 90 days makes 120.
    /// </summary>
    public Dictionary<MonthCardType, int> DaysBought { get; set; } = [];
    public List<int> Claimed { get; set; } = [];
}

/// <summary>The three gifts for buying many days of both month cards.</summary>
public sealed class CardGifts : Feature<CardGiftsState>
{
    private List<JxLocalMonthCardInfo.MonthCardGift> Gifts => Tables.MonthCard.m_monthCardGiftList;

    public int Bought(MonthCardType card) => State.DaysBought.GetValueOrDefault(card);

    public void Count(MonthCardType card, int boughtDays)
    {
        State.DaysBought[card] = Bought(card) + boughtDays;
        Send();
    }

    /// <summary>
    /// Both totals must suffice: a gift that asks 90 days of each is not earned by 360 of one and
    /// 30 of the other.
    /// </summary>
    private bool IsEarned(JxLocalMonthCardInfo.MonthCardGift gift) =>
        Bought(MonthCardType.PassImpeded) >= gift.m_primeCardDays
        && Bought(MonthCardType.ToEnjoy) >= gift.m_priviegeCardDays;

    /// <summary>The message names the two cards the other way round from the table.</summary>
    [Handles(ProtocolId.E_MONTH_CARDGIFT_INFO_7135)]
    [Renewed]
    private GetMonthCardGiftInfoSC Describe()
    {
        GetMonthCardGiftInfoSC info = new()
        {
            privilegeCardTotalDays = Bought(MonthCardType.PassImpeded),
            primeCardTotalDays = Bought(MonthCardType.ToEnjoy),
        };
        info.receivedGiftIds.AddRange(State.Claimed);
        // A claimed gift stays earned, so it has to be taken out here or it would be offered
        // again.
        info.receivableGiftIds.AddRange(
            Gifts.Where(IsEarned).Select(gift => gift.m_monthCardGiftId).Except(State.Claimed)
        );
        return info;
    }

    [Handles(ProtocolId.E_MONTH_CARDGIFT_GET_7136)]
    private void Claim(ReceiveMonthCardGiftCS request)
    {
        var gift = Gifts.Find(gift => gift.m_monthCardGiftId == request.giftId);
        // An unknown gift id gets the same refusal as a gift not yet earned.
        Require(gift != null && IsEarned(gift), "That gift needs more days of the passes.");
        Require(!State.Claimed.Contains(request.giftId), "You have already claimed that gift.");
        State.Claimed.Add(request.giftId);
        Get<Inventory>().GrantDrop(gift.m_giftDropId);
        Send();
    }

    private void Send() => Push(ProtocolId.E_MONTH_CARDGIFT_INFO_7135, Describe());
}
