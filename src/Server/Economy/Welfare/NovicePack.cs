namespace Fernreach.Server.Economy.Welfare;

public sealed class NovicePackState() : SavedState("novice-pack")
{
    /// <summary>An <see cref="AwardState"/>.</summary>
    public int Stage { get; set; }
}

/// <summary>A pack that is on offer once, for a week from the day on which paid offers open.</summary>
public sealed class NovicePack : Feature<NovicePackState>
{
    private const string Name = "Newcomer's Kit";
    private const int GoodsId = 3942;
    private const int Price = 2;
    private const int Drop = 300126045;
    private const int Days = 7;

    private TimeSpan Left =>
        Get<EventCalendar>().JoinedOn(Audience.Seasoned) is { } first
            ? Get<EventCalendar>().StartOf(first.AddDays(Days)) - Now
            : TimeSpan.Zero;

    private bool IsOnOffer => Left > TimeSpan.Zero;

    /// <summary>A pack that was left unclaimed is shown once more, with no time left, so the client asks for the mail.</summary>
    [Handles(ProtocolId.E_NOVICE_PRIVILEGE_7162)]
    private ZqflDisposerInfoSC Describe() =>
        new()
        {
            activityIntro = IsOnOffer || State.Stage == AwardState.Ready ? Name : null,
            dropItems = Prizes.Of(Get<Inventory>().Roll(Drop)),
            isGetReward = State.Stage,
            time = (int)Math.Max(0, Math.Ceiling(Left.TotalMilliseconds)),
            goodsId = GoodsId,
            goodsName = Name,
            goodsPrice = Price,
        };

    [Handles(ProtocolId.E_NOVICE_GETREWARD_7164)]
    private void Claim()
    {
        Require(State.Stage != AwardState.Claimed, "You have already claimed that.");
        Require(State.Stage == AwardState.Ready, "Buy the kit first.");
        State.Stage = AwardState.Claimed;
        Get<Inventory>().GrantDrop(Drop);
    }

    [Handles(ProtocolId.E_NONICE_SENDMAIL_7163)]
    private void MailUnclaimed()
    {
        if (IsOnOffer || State.Stage != AwardState.Ready)
            return;
        State.Stage = AwardState.Claimed;
        Get<Mailbox>().Send(Name, "You paid for this and left it on the counter.", Get<Inventory>().Roll(Drop));
    }

    /// <summary>The client asks for the mail only while it shows the offer, and nobody has to look there again.</summary>
    [Listens]
    private void SendLeft(NewDay _) => MailUnclaimed();

    [Listens]
    private void Offer(OrderRequested order)
    {
        if (order.GoodsId != GoodsId || !IsOnOffer)
            return;
        Require(State.Stage == AwardState.Unmet, "You have already bought that.");
        order.Sell(Price);
    }

    [Listens]
    private void Deliver(OrderPaid order)
    {
        if (order.GoodsId != GoodsId)
            return;
        if (State.Stage == AwardState.Unmet)
            State.Stage = AwardState.Ready;
        Push(ProtocolId.E_NOVICE_PRIVILEGE_7162, Describe());
    }
}
