/*
 * Keeps one player's progress in the catalogued activities and tells the client about it. Game
 * events reach the listeners, which add to the progress or only mark plans as changed; client
 * requests reach the handlers, which look up a running activity and let its plan decide. Marked
 * plans gather in a set until Flush pushes their states together, or sends the whole list if that
 * has gone stale. The plans hold the rules and the saved state holds the progress, and an
 * ActivityRun joins the two for one player and one round.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Economy.Activities;

public sealed class ActivityBookState() : SavedState("activities")
{
    /// <summary>By activity id.</summary>
    public Dictionary<int, ActivityProgress> Progress { get; set; } = [];

    /// <summary>The meal that the client knows to be on.</summary>
    public int Meal { get; set; }
}

/// <summary>
/// Runs the activities of the <see cref="ActivityCatalogue"/> for one player: lists them, feeds them what they count,
/// takes the claims of all three windows, and settles the weekly ones when their round ends.
/// </summary>
public sealed class ActivityBook : Feature<ActivityBookState>
{
    private const int LoungePlace = 9;

    /// <summary>
    /// Plans whose state goes out at the next flush. As a set, it sends a plan once however often
    /// it was marked.
    /// </summary>
    private readonly HashSet<ActivityPlan> _changed = [];
    /// <summary>
    /// Set when a new day has been counted, because then the descriptions have to go out again and
    /// not just the states.
    /// </summary>
    private bool _isListStale;

    private EventCalendar Calendar => Get<EventCalendar>();

    /// <summary>What the player is shown. Simulated players take no part.</summary>
    public IEnumerable<ActivityRun> Running =>
        ActivityCatalogue
            .All.Where(plan => !Player.IsBot && Calendar.Admits(plan.Audience))
            .Select(RunOf)
            .Where(run => run.Plan.IsListed(run));

    public override void Flush()
    {
        // This comes first because SendAll also empties the set of changed plans, so the check
        // below returns and no state is sent twice.
        if (_isListStale)
            SendAll(new());
        if (_changed.Count == 0)
            return;
        // Plans are marked without asking whether the player can see them. Going through Running
        // leaves out those that are not listed or not admitted.
        foreach (var run in Running.Where(run => _changed.Contains(run.Plan)))
            Push(E_RECHARGE_ACTIVITYING_MSG_6503, new UpdateActivityStateSC { activityState = run.Plan.StateOf(run) });
        if (_changed.Contains(ActivityCatalogue.LoginDays))
            SendCountdown();
        _changed.Clear();
    }

    /// <summary>
    /// Always the current round. Settle builds its own run, because it needs the round that has
    /// just ended.
    /// </summary>
    private ActivityRun RunOf(ActivityPlan plan) => new(plan, Player, Calendar.Round);

    [AtLogin(LoginPhase.Progress)]
    private void SendAtLogin()
    {
        GetActivityListSC list = new();
        list.orderList.AddRange(Get<RoundNews>().Announce());
        SendAll(list);
    }

    /// <summary>
    /// The list may arrive with its orders already filled in, as at login. It carries every
    /// description, and the states follow in a message of their own.
    /// </summary>
    private void SendAll(GetActivityListSC list)
    {
        _isListStale = false;
        _changed.Clear();
        list.activityList.AddRange(Running.Select(run => run.Plan.Describe(run)));
        Push(E_RECHARGE_ACTIVITYING_MSG_6502, list);
        Push(E_RECHARGE_ACTIVITYING_MSG_6506, States());
        SendCountdown();
    }

    private void SendCountdown()
    {
        var days = ActivityCatalogue.LoginDays;
        if (Calendar.Admits(days.Audience))
            Push(E_GETHERO_STATE_MSG_6508, days.Countdown(RunOf(days), Now));
    }

    /// <summary>
    /// Answers the client's request, and SendAll pushes the same message unasked.
    /// </summary>
    [Handles(E_RECHARGE_ACTIVITYING_MSG_6506)]
    private GetActivityStateSC States()
    {
        GetActivityStateSC states = new();
        states.activityState.AddRange(Running.Select(run => run.Plan.StateOf(run)));
        return states;
    }

    [Handles(E_RECHARGE_ACTIVITYING_MSG_6505)]
    private void Claim(GetActivityAwardCS request) => Claim(Find(request.activityId), request.awardIndex);

    /// <summary>
    /// This request names no activity, so the key comes from the catalogue.
    /// </summary>
    [Handles(E_VIPGIFT_Get_7166)]
    private void Claim(ReceiveVipGiftCS request) => Claim(Find(ActivityCatalogue.VipGifts.Key), request.index);

    [Handles(E_RECHARGE_RECHARGERANK_MSG_7160)]
    private IntegrationExchangeSC Exchange(IntegrationExchangeCS request)
    {
        var run = Find(request.activityId);
        // Checked before the claim, so that a wrong id costs nothing. The points in the answer are
        // read after the claim and are what is left.
        var exchange = run.Plan as PointsExchange ?? throw new Refusal("That is not had for points.");
        Claim(run, request.awardIndex);
        return new() { activityId = run.Id, integration = exchange.Points(run) };
    }

    [Handles(E_RECHARGE_ACTIVITYING_MSG_6509)]
    private void RefuseUnpaid() => throw new Refusal("A fund is bought on its page.");

    /// <summary>
    /// Searching Running rather than the catalogue means that an activity the player is not shown
    /// cannot be claimed either.
    /// </summary>
    private ActivityRun Find(int activityId) =>
        Running.FirstOrDefault(run => run.Id == activityId)
        ?? throw new Refusal("That event is over, or not yet open.");

    /// <summary>
    /// The index is passed on as the client counts it, from 1. A refusal is thrown, so the plan is
    /// marked only after a claim that succeeded.
    /// </summary>
    private void Claim(ActivityRun run, int index)
    {
        Require(!run.IsLocked, $"That needs VIP {run.Plan.VipLevel}.");
        Calendar.TakePart();
        run.Plan.Claim(run, index);
        _changed.Add(run.Plan);
    }

    /// <summary>Whoever comes to belong to an audience reads how much they have done this week, so it counts before that too.</summary>
    private void Count(Deed deed, int amount)
    {
        Calendar.TakePart();
        if (Player.IsBot)
            return;
        // Neither audience nor VIP level is asked here. A payment of 10 is counted for each plan
        // that counts coins, also for one that is still locked.
        foreach (var plan in ActivityCatalogue.All.Where(plan => plan.Counts == deed))
        {
            plan.Count(RunOf(plan), amount);
            _changed.Add(plan);
        }
    }

    private void Touch(Func<ActivityPlan, bool> isChanged) =>
        _changed.UnionWith(ActivityCatalogue.All.Where(isChanged));

    private void TouchExchanges(JxLocalItemInfo item) =>
        Touch(plan => plan is ItemExchange exchange && !Player.IsBot && exchange.Takes(RunOf(plan), item.m_id));

    /// <summary>
    /// Does nothing for a player outside the audience. When that player joins it later in the day,
    /// AudienceJoined calls this again, so the day of joining counts too.
    /// </summary>
    private void BeginDay()
    {
        var days = ActivityCatalogue.LoginDays;
        if (Player.IsBot || !Calendar.Admits(days.Audience))
            return;
        days.CountToday(RunOf(days));
        _isListStale = true;
    }

    /// <summary>
    /// The passes promise a gift every day, so one that the player has left comes by mail, also before the page opens on which
    /// it would wait for whoever has bought the pass.
    /// </summary>
    private void SendPassGifts(DateOnly day)
    {
        // The query is deferred: TakeUnclaimed runs only while SendUnclaimed goes through the
        // drops.
        var left = ActivityCatalogue
            .All.OfType<PassGift>()
            .Where(gift => !Player.IsBot && (Calendar.Admits(gift.Audience) || Get<CardGifts>().Bought(gift.Pass) > 0))
            .Where(gift => gift.TakeUnclaimed(RunOf(gift), day));
        Get<Mailbox>()
            .SendUnclaimed(
                "Unclaimed pass perks",
                "These were ready when the day ended.",
                left.Select(gift => gift.FirstDrop)
            );
    }

    [Listens]
    private void Offer(OrderRequested order)
    {
        // Only what is running can be offered, whereas a paid order is delivered from the whole
        // catalogue, even if the activity has left the list in between.
        foreach (var run in Running)
            if (run.Plan is PaidPlan seller && seller.Sells(order.GoodsId))
                seller.Offer(run, order);
    }

    /// <summary>A payment may also have bought a pass, or raised the VIP level that unlocks a fund.</summary>
    [Listens]
    private void Count(OrderPaid order)
    {
        foreach (var seller in ActivityCatalogue.All.OfType<PaidPlan>().Where(plan => plan.Sells(order.GoodsId)))
            seller.Deliver(RunOf(seller), order.GoodsId);
        Count(Deed.CoinsPaid, order.Price);
        Touch(plan => plan is PaidPlan or PassGift);
    }

    [Listens]
    private void Count(CrystalsSpent spent) => Count(Deed.CrystalsSpent, spent.Count);

    [Listens]
    private void Count(Summoned summoned) => Count(Deed.Summons, summoned.Times);

    /// <summary>
    /// No deed feeds these plans, so there is nothing to add. Marking them is enough to have their
    /// states worked out anew.
    /// </summary>
    [Listens]
    private void Notice(PlayerLevelled _) => Touch(plan => plan is LevelGifts or GrowthFund);

    [Listens]
    private void Notice(SpeciesDiscovered _) => Touch(plan => plan is CollectorRanking);

    [Listens]
    private void Notice(ItemGained gained) => TouchExchanges(gained.Item);

    [Listens]
    private void Notice(ItemSpent spent) => TouchExchanges(spent.Item);

    [Listens]
    private void LayTheTable(TimePassed _)
    {
        // Time passes far more often than the meal changes, so only a difference from the saved
        // meal marks the plan.
        if (State.Meal == Meals.At(Now))
            return;
        State.Meal = Meals.At(Now);
        Touch(plan => plan is Meals);
    }

    [Listens]
    private void BeginDay(NewDay turn)
    {
        // The gifts of the day last seen are settled before the new day is counted.
        SendPassGifts(turn.LastSeen);
        BeginDay();
    }

    [Listens]
    private void BeginDay(AudienceJoined _) => BeginDay();

    [Listens]
    private void Settle(RoundEnded ended)
    {
        foreach (var plan in ActivityCatalogue.All.Where(plan => plan.IsWeekly && !Player.IsBot))
        {
            // The round that ended picks the prize set. In a plan of four tiers, the first tier is
            // at place 0 in one week and at place 4 in the next.
            var run = new ActivityRun(plan, Player, new(ended.Number));
            // The list pattern matches only if something is owed, so no empty mail is sent.
            if (Calendar.Admits(plan.Audience) && !run.IsLocked && plan.Owed(run).ToList() is [_, ..] owed)
                Get<Mailbox>().Send(plan.Name, plan.OwedText(run), owed);
            // Comes after the mail, which is worked out from this progress, and happens even when
            // nothing was owed.
            State.Progress.Remove(run.Id);
        }
    }

    /// <summary>
    /// Seasoned is also the audience of every plan in the lounge, so the switch and its contents
    /// open together.
    /// </summary>
    [Listens]
    private void ShowLounge(GatheringSwitches switches) =>
        switches.Add(ActivityType.E_VIP_CENTRE, Calendar.Admits(Audience.Seasoned), LoungePlace);
}
