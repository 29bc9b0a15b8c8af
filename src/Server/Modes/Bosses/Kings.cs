/*
 * Admits, prices and counts the battles with the kings, and sweeps those already won. A fought
 * battle comes in by events: Admit adds its price and lets it start, and a Record handler takes
 * the outcome. A sweep does it all in one request. Both ways take their price from PriceOfBattle,
 * which also holds the checks of day, tier and daily limit, and both raise BattlesToday. They only
 * mark the record as changed, and Flush sends it.
 */
using System.Text.Json.Nodes;

namespace Fernreach.Server.Modes.Bosses;

public sealed class KingsState() : SavedState("kings")
{
    /// <summary>The highest tier, from 1, at which each king has been beaten.</summary>
    public Dictionary<int, int> Beaten { get; set; } = [];
    /// <summary>
    /// Wins, losses and sweeps all count here. The number limits the day's battles and selects the
    /// price of the next.
    /// </summary>
    public int BattlesToday { get; set; }
    public int FreeSweepsToday { get; set; }
    public int BoughtSweepsToday { get; set; }

    protected internal override int Version => 2;

    /// <summary>The battle now knows its day by itself.</summary>
    protected internal override void Upgrade(JsonObject saved, int version) => saved.Remove("IsOpenFromThePast");
}

/// <summary>The four kings: trainers who stand in no area, two of whom hold court each day. A sweep counts as a battle.</summary>
public sealed class Kings : Feature<KingsState>
{
    /// <summary>
    /// Not part of the saved state. Sweeps and reported battles set it and Send clears it, so
    /// several changes before a Flush go out as one message.
    /// </summary>
    private bool _hasChanged;

    private List<JxLocalFourKingInfo> All => Tables.Personality.m_localFourKingInfoList;
    private JxLocalVipPrivilegeData Vip => Get<VipStanding>().Privileges;

    public override void Flush()
    {
        if (_hasChanged)
            Send();
    }

    [AtLogin(LoginPhase.Progress)]
    [Renewed]
    private void Send()
    {
        _hasChanged = false;
        var info = new GetDragonRaidInfoSC
        {
            battleNum = State.BattlesToday,
            sweepNum = State.FreeSweepsToday,
            canBuySweepNum = State.BoughtSweepsToday,
        };
        foreach (var king in All)
        {
            // Each king is listed, with 0 for one not yet beaten, even if he holds no court today.
            info.battles.Add(
                new() { id = king.m_orderId, difficultyLevel = State.Beaten.GetValueOrDefault(king.m_orderId) }
            );
            if (king.HoldsCourtOn(Now.DayOfWeek))
                info.openingIds.Add(king.m_orderId);
        }
        Push(ProtocolId.E_RECHARGE_ACTIVITY_MSG_1241, info);
    }

    [Handles(ProtocolId.E_RECHARGE_ACTIVITY_MSG_1244)]
    private SweepBattleOfDragonRaidSC Sweep(SweepBattleOfDragonRaidCS request)
    {
        var (king, tier) = Find(request.levelId) ?? throw new Refusal("There is no such king.");
        Require(State.Beaten.GetValueOrDefault(king.m_orderId) >= tier, "Win this battle once before you sweep it.");
        // This price and that of the battle depend on the counts before the sweep, so the counters
        // must rise only after both are known. A sweep pays the two prices.
        int price = Vip.KingSweepPrice(State.FreeSweepsToday, State.BoughtSweepsToday)
            ?? throw new Refusal("You have no sweeps left today.");
        var inventory = Get<Inventory>();
        inventory.Charge(PriceOfBattle(king, tier));
        State.BattlesToday++;
        _hasChanged = true;
        inventory.Charge(Vip.m_fourKingsRaidSweepCostId, price);
        if (State.FreeSweepsToday < Vip.m_fourKingsRaidSweepFreeTime)
            State.FreeSweepsToday++;
        else
            State.BoughtSweepsToday++;
        var reply = new SweepBattleOfDragonRaidSC();
        inventory.IsSilent = true;
        var (npc, factors) = (Tables.Npc(request.levelId)!, PrizeFactors.Of(Player, PrizeKind.Boss));
        reply.reward.AddRange(inventory.GrantDrop(npc.m_dropListId, factors.Drops));
        int exp = Get<BattleReports>().TakeSweepExp(npc, factors.Exp);
        inventory.Grant(ItemId.E_PLAYER_EXP, exp);
        // A pass adds to a sweep as it does to a battle.
        PassLevelSC bonus = new() { gainExp = exp };
        Get<MonthCards>().AddBonuses(bonus, reply.reward);
        reply.reward.Find(stack => stack.itemId == (int)ItemId.E_GOLD)?.itemCount += bonus.monthCardAddGold;
        // With 100 from the sweep and 20 from the pass, the reply shows 120, while the Grant above
        // was of 100.
        if (exp > 0)
            reply.reward.Add(Inventory.Stack(ItemId.E_PLAYER_EXP, exp + bonus.monthCardAddExp));
        return reply;
    }

    [Listens]
    private void Admit(StageStarting starting)
    {
        // A stage that is not a king's is left as it came.
        if (Find(starting.Npc.m_id) is not var (king, tier))
            return;
        starting.Cost.AddRange(PriceOfBattle(king, tier));
        (starting.IsAdmitted, starting.Prize) = (true, PrizeKind.Boss);
    }

    [Listens]
    private void Record(BattleWon won)
    {
        if (Find(won.Npc?.m_id ?? 0) is not var (king, tier))
            return;
        // After a win at tier 3, one at tier 1 leaves the 3 in place.
        State.Beaten[king.m_orderId] = Math.Max(State.Beaten.GetValueOrDefault(king.m_orderId), tier);
        CountReported(won.IsOfToday);
    }

    [Listens]
    private void Record(BattleLost lost)
    {
        if (Find(lost.Npc?.m_id ?? 0) != null)
            CountReported(lost.IsOfToday);
    }

    [Listens]
    private void Renew(NewDay _) => (State.BattlesToday, State.FreeSweepsToday, State.BoughtSweepsToday) = (0, 0, 0);

    /// <summary>
    /// Tiers count from 1, so the third id in a king's list is tier 3. Null means that the id
    /// belongs to no king.
    /// </summary>
    private (JxLocalFourKingInfo King, int Tier)? Find(int npcId) =>
        All.Find(king => king.m_levelList.Contains(npcId)) is { } king
            ? (king, king.m_levelList.IndexOf(npcId) + 1)
            : null;

    private void CountReported(bool isOfToday)
    {
        // A battle from an earlier day uses up none of today's, but a win in it may still have
        // raised Beaten, so the record is sent either way.
        _hasChanged = true;
        if (isOfToday)
            State.BattlesToday++;
    }

    /// <summary>Refuses whom the king does not see today.</summary>
    private List<ItemMsg> PriceOfBattle(JxLocalFourKingInfo king, int tier)
    {
        Get<Levels>().RequireOpen(SystemType.E_KING);
        Require(king.HoldsCourtOn(Now.DayOfWeek), $"The {king.m_raidName} holds no court today.");
        int conditionId = king.m_levelUnlockConditionList[tier - 1];
        Require(Get<Whereabouts>().Meets(conditionId), "Your level is too low for that tier.");
        Require(State.BattlesToday < Vip.m_fourKingsRaidTimes, "The kings will not see you again today.");
        // After two battles the row for the third is read. Without such a row the battle costs
        // nothing.
        return Tables.Vip.PricesAt(State.BattlesToday + 1) is { } prices
            ? [Inventory.Stack(prices.m_fourKingsRaidId, prices.m_fourKingsRaidPrice)]
            : [];
    }
}
