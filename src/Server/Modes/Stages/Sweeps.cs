/*
 * A sweep request names either one stage, to be repeated n times, or a chapter, whose ready stages
 * are taken once each. Sweep checks the pass and the daily allowance and picks the stages, and Run
 * then pays for and rewards them one at a time. Pass bonuses are worked out over all runs at the
 * end, because they need the complete list of rewards. SweepState holds the day's count, which Run
 * raises and a new day clears.
 */
namespace Fernreach.Server.Modes.Stages;

public sealed class SweepState() : SavedState("sweep")
{
    public int UsedToday { get; set; }
}

/// <summary>
/// Raised once for each run, after its prize has been granted, so a sweep of five raises five.
/// </summary>
public sealed record StageSwept(JxLocalNpc Npc) : GameEvent;

/// <summary>Pays the prize of a beaten, rested trainer without a battle, to holders of a month card.</summary>
public sealed class Sweeps : Feature<SweepState>
{
    private StageProgress Progress => Get<StageProgress>();

    /// <summary>
    /// This can fall below zero if the allowance shrinks after sweeps were used; the check in Sweep
    /// then refuses any n.
    /// </summary>
    private int SweepsLeft => Get<VipStanding>().Privileges.m_wipeTimes - State.UsedToday;

    [Handles(ProtocolId.E_GET_SWEEP_MSG_1212)]
    [Renewed]
    private WipeInfoSC Describe() => new() { wipeTimes = State.UsedToday };

    [Handles(ProtocolId.E_START_SWEEP_MSG_1213)]
    private StartWipeSC Sweep(StartWipeCS request)
    {
        bool isChapter = request.checkPointId != 0;
        Require(
            Get<MonthCards>().Has(isChapter ? MonthCardPerk.OneKeySweep : MonthCardPerk.RemoteChallenge),
            "Sweeping needs a pass."
        );
        Require(request.n > 0 && request.n <= SweepsLeft, "You have too few sweeps left today.");
        Get<Inventory>().IsSilent = true;
        var reply = new StartWipeSC { passLevelSc = new() };
        var asked = isChapter
            ? ReadyIn(request.checkPointId)
            : [.. Enumerable.Repeat(Ready(request.levelId), request.n)];
        // As many as there is energy for. Without any, the first one is refused.
        foreach (var npc in asked.Where(HasEnergyFor).DefaultIfEmpty(asked[0]))
            reply.wipeResults.Add(Run(npc, reply.passLevelSc));
        // Run has already granted the stacks by now, so ShareOut changes their counts only
        // afterwards, for the list in the reply.
        Get<MonthCards>().AddBonuses(reply.passLevelSc, reply.wipeResults.SelectMany(run => run.reward));
        ShareOut(reply.passLevelSc.monthCardAddGold, reply.wipeResults);

        // The client counts the sweeps as attempts when this arrives, so the fresh list of stages has to follow it.
        Push(ProtocolId.E_GET_SWEEP_MSG_1212, Describe());
        return reply;
    }

    /// <summary>
    /// Where asks this lazily, just before each run, so it sees the energy that earlier runs have
    /// left. With 25 energy and a cost of 10, two runs go through and a third is skipped. Turning
    /// the filtered stages into a list first would let all three pass.
    /// </summary>
    private bool HasEnergyFor(JxLocalNpc npc) => npc.m_apCost <= Get<Inventory>().Count(ItemId.E_ACTION_POWER);

    private JxLocalNpc Ready(int npcId)
    {
        if (Tables.Npc(npcId) is not { IsStage: true } npc || !Progress.LevelOf(npcId).passed)
            throw new Refusal("Beat this trainer first.");
        Progress.RequireRested(npc);
        return npc;
    }

    private List<JxLocalNpc> ReadyIn(int areaId)
    {
        var ready = Progress
            .StagesOf(areaId)
            .Where(npc => Progress.LevelOf(npc.m_id).passed && Progress.IsRested(npc.m_id) && Progress.HasAttempts(npc))
            .Take(SweepsLeft)
            .ToList();
        Require(ready.Count > 0, "Nobody here is ready for a rematch.");
        return ready;
    }

    private WipeResult Run(JxLocalNpc npc, PassLevelSC summary)
    {
        // Checked on every run, since repeating one stage uses up its attempts as it goes.
        Progress.RequireAttempts(npc);
        Progress.EditLevel(npc.m_id).attackTimes++;
        State.UsedToday++;
        var (inventory, battles) = (Get<Inventory>(), Get<BattleReports>());
        if (npc.m_apCost > 0)
            inventory.Charge(ItemId.E_ACTION_POWER, npc.m_apCost);

        var result = new WipeResult();
        var factors = PrizeFactors.Of(Player, PrizeKind.Stage);
        result.reward.AddRange(inventory.Roll(npc.m_dropListId, factors.Drops));
        int exp = battles.TakeSweepExp(npc, factors.Exp);
        if (exp > 0)
            result.reward.Add(Inventory.Stack(ItemId.E_PLAYER_EXP, exp));
        inventory.Grant(result.reward);
        // Experience adds up over the runs, while the day's count and limit are overwritten, so
        // the last run's values stand.
        summary.gainExp += exp;
        (summary.gainExpCount, summary.gainExpLimit) = (battles.State.ExpToday, battles.DailyExpLimit);
        Player.Raise(new StageSwept(npc));
        return result;
    }

    /// <summary>What a pass adds to the gold is listed with the runs that have brought it.</summary>
    private static void ShareOut(int bonus, List<WipeResult> runs)
    {
        // Each stack takes its part of what is still left, so rounding loses nothing. A bonus of
        // 10 over three stacks of 3 gives 3, 3 and 4. Without gold the loop does not run and
        // nothing is divided.
        var gold = runs.SelectMany(run => run.reward).Where(stack => stack.itemId == (int)ItemId.E_GOLD).ToList();
        int left = gold.Sum(stack => stack.itemCount);
        foreach (var stack in gold)
        {
            int share = (int)((long)bonus * stack.itemCount / left);
            (bonus, left) = (bonus - share, left - stack.itemCount);
            stack.itemCount += share;
        }
    }

    [Listens]
    private void Renew(NewDay _) => State.UsedToday = 0;
}
