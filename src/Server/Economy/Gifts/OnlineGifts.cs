namespace Fernreach.Server.Economy.Gifts;

public sealed class OnlineGiftsState() : SavedState("online-gifts")
{
    /// <summary>How many gifts were claimed today.</summary>
    public int Claimed { get; set; }

    /// <summary>Today's time in the game, up to <see cref="CountedAt"/>.</summary>
    public TimeSpan Played { get; set; }
    public DateTimeOffset CountedAt { get; set; }
}

/// <summary>Gifts for the minutes played in a day.</summary>
public sealed class OnlineGifts : Feature<OnlineGiftsState>
{
    /// <summary>The time is written down only this often, to spare the save.</summary>
    private static readonly TimeSpan CountEvery = TimeSpan.FromSeconds(20);

    /// <summary>A longer gap was spent away from the game.</summary>
    private static readonly TimeSpan LongestGap = TimeSpan.FromSeconds(60);

    /// <summary>The client counts for itself, and may be ready a little sooner.</summary>
    private static readonly TimeSpan Leeway = TimeSpan.FromSeconds(2);

    private bool IsOpen => Get<EventCalendar>().Admits(Audience.Settled);

    private JxLocalOnLineReward? Next =>
        IsOpen ? Tables.Activity.m_onlineRewardList.ElementAtOrDefault(State.Claimed) : null;

    private TimeSpan Uncounted =>
        Now - State.CountedAt is var gap && gap > TimeSpan.Zero && gap <= LongestGap ? gap : TimeSpan.Zero;

    private TimeSpan WaitFor(JxLocalOnLineReward gift) =>
        TimeSpan.FromMinutes(gift.m_OnlineTime) - State.Played - Uncounted;

    /// <summary>The time played starts over at midnight, so a countdown that ran past it would never end.</summary>
    private bool IsReadyToday(JxLocalOnLineReward gift) => WaitFor(gift) <= TimeSpan.FromDays(1) - Now.TimeOfDay;

    [Handles(ProtocolId.E_GET_ONLINE_REWARD_INFO_6305)]
    private OnlineGiftInfoSC Describe() =>
        Next is { } gift && IsReadyToday(gift)
            ? new() { progress = gift.m_OnlineTime, timeRemaining = (int)Math.Ceiling(WaitFor(gift).TotalSeconds) }
            : new() { isOverToday = true };

    [Handles(ProtocolId.E_GET_ONLINE_REWARD_6306)]
    private GetOnlineGiftSC Claim(GetOnlineGiftCS request)
    {
        Get<EventCalendar>().RequireAdmitted(Audience.Settled);
        var gift = Next;
        Require(gift != null && gift.m_OnlineTime == request.progress, "That is not your next gift.");
        Require(WaitFor(gift) <= Leeway, "That gift is not ready yet.");
        State.Claimed++;
        GetOnlineGiftSC reply = new() { next = Describe() };
        reply.award.AddRange(Get<Inventory>().GrantDrop(gift.m_OnlineRewardId));
        return reply;
    }

    [Renewed]
    private void Send()
    {
        if (!Player.IsBot && Next != null)
            Push(ProtocolId.E_GET_ONLINE_REWARD_INFO_6305, Describe());
    }

    /// <summary>The minutes of the day on which the gifts open count from its first, as on any other.</summary>
    [Listens]
    private void Count(TimePassed _)
    {
        var gap = (Now - State.CountedAt).Duration();
        if (Player.IsBot || gap < CountEvery || (IsOpen && Next == null))
            return;
        (State.Played, State.CountedAt) = (State.Played + Uncounted, Now);
        // The client's countdown has run on through the gap.
        if (gap > LongestGap)
            Send();
    }

    [Listens]
    private void Open(AudienceJoined _) => Send();

    [Listens]
    private void StartOver(NewDay _)
    {
        if (Player.IsBot)
            return;
        if (IsOpen)
            SendWhatIsOwed();
        (State.Claimed, State.Played, State.CountedAt) = (0, TimeSpan.Zero, Now);
    }

    /// <summary>What was ready and not claimed before midnight comes by mail.</summary>
    private void SendWhatIsOwed()
    {
        var ready = Tables
            .Activity.m_onlineRewardList.Skip(State.Claimed)
            .TakeWhile(gift => WaitFor(gift) <= TimeSpan.Zero);
        Get<Mailbox>()
            .SendUnclaimed(
                "Unclaimed play gifts",
                "These were ready when the day ended.",
                ready.Select(gift => gift.m_OnlineRewardId)
            );
    }
}
