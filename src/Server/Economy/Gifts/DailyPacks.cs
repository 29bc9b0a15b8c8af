/*
 * Counts the days on which the player pays and gives a pack for each, from a set of seven. Count
 * listens to payments and raises State.Days, Claim grants a pack whose place lies below that
 * number, and Describe tells the client how all seven stand. Once seven packs are claimed, Claim
 * takes seven days off and empties the set, so the round begins again.
 */
namespace Fernreach.Server.Economy.Gifts;

public sealed class DailyPacksState() : SavedState("daily-packs")
{
    /// <summary>The days that have counted since the packs last started over.</summary>
    public int Days { get; set; }
    public HashSet<int> Claimed { get; set; } = [];
    public DateOnly LastPaid { get; set; }

    /// <summary>The sum of the payments of <see cref="LastPaid"/>.</summary>
    public int Paid { get; set; }
}

/// <summary>A pack for each day on which the player pays enough. They start over when all are claimed.</summary>
public sealed class DailyPacks : Feature<DailyPacksState>
{
    private const int FirstDrop = 300126540;
    private const int Packs = 7;
    private const int LeastPayment = 1;
    private const int Claimable = 1;
    private const int Claimed = 2;

    private EventCalendar Calendar => Get<EventCalendar>();

    private bool IsOpen => Calendar.Admits(Audience.Seasoned);

    /// <summary>
    /// A sum left from an earlier day reads as 0, so Paid needs no clearing at midnight.
    /// </summary>
    private int PaidToday => State.LastPaid == Calendar.Today ? State.Paid : 0;

    [Handles(ProtocolId.E_EVERYDAYGIFT_LIST_MSG_7112)]
    [Renewed]
    private DdGiftPackSC Describe()
    {
        DdGiftPackSC list = new()
        {
            rechargeCount = State.Days,
            tdRechargeNum = PaidToday,
            minAmount = LeastPayment,
            actTime = "They start over once all are claimed.",
        };
        for (int day = 0; day < Packs; day++)
        {
            DdPackInfo pack = new()
            {
                collectState =
                    State.Claimed.Contains(day) ? Claimed
                    : day < State.Days ? Claimable
                    : 0,
            };
            pack.award.AddRange(Tables.Stacks(FirstDrop + day));
            list.packInfo.Add(pack);
            list.dayTerms.Add(day + 1);
        }
        // The window draws a marker for each term before the first 0.
        list.dayTerms.Add(0);
        return list;
    }

    [Handles(ProtocolId.E_EVERYDAYGIFT_GIFT_MSG_7113)]
    private DdGiftPackCollectSC Claim(DdGiftPackCollectCS request)
    {
        Require(request.index >= 0 && request.index < State.Days, "You have not earned that pack yet.");
        // Add returns false for a pack already in the set, so this one call both tests and records
        // the claim.
        Require(State.Claimed.Add(request.index), "You have already claimed that pack.");
        // Days beyond the seven are kept: if 9 have counted, 2 remain, and packs 0 and 1 can be
        // claimed again at once.
        if (State.Claimed.Count == Packs)
            (State.Days, State.Claimed) = (State.Days - Packs, []);
        DdGiftPackCollectSC reply = new() { index = request.index };
        reply.award.AddRange(Get<Inventory>().GrantDrop(FirstDrop + request.index));
        return reply;
    }

    [Listens]
    private void Count(OrderPaid order)
    {
        // Read before the sum changes, so that a day counts once: of two payments of 1 and 5, only
        // the first finds this false and raises Days.
        bool hasCounted = PaidToday >= LeastPayment;
        (State.Paid, State.LastPaid) = (PaidToday + order.Price, Calendar.Today);
        if (!hasCounted && State.Paid >= LeastPayment)
            State.Days++;
    }

    [Listens]
    private void ShowButton(GatheringSwitches switches) => switches.Add(ActivityType.E_EVERT_PACKAGE, IsOpen, order: 4);
}
