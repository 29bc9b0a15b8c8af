namespace Fernreach.Server.Battle;

public sealed class BattleState() : SavedState("battle")
{
    public OpenBattle? Open { get; set; }

    /// <summary>The account experience that battles have given today.</summary>
    public int ExpToday { get; set; }
}

/// <summary>Keeps the open battle, and settles it when its report arrives.</summary>
public sealed class BattleReports : Feature<BattleState>
{
    private const int MaxStars = 3;
    private const int BerryPosition = 1;

    /// <summary>How much more a battle teaches each creature than its keeper. With it a team stays a little behind, and potions close the gap.</summary>
    private const int CreatureShare = 2;

    public int DailyExpLimit => 1500 * (Get<Profile>().State.Level + 4);

    /// <summary>As much of some account experience as today's limit has room for.</summary>
    public int ExpAllowed(int exp) => Math.Clamp(DailyExpLimit - State.ExpToday, 0, exp);

    /// <summary>
    /// The account experience for a trainer who is swept, as much as a battle would bring. It counts towards today's limit,
    /// and has yet to be granted.
    /// </summary>
    public int TakeSweepExp(JxLocalNpc npc, int factor)
    {
        int worth = npc.m_petList.Sum(enemy => Tables.Enemy(enemy)?.m_exp ?? 0);
        int exp = ExpAllowed((int)(TrainerBattles.TrainedCreatureExp * factor * worth));
        State.ExpToday += exp;
        return exp;
    }

    /// <summary>Replaces the open battle: one that was never reported is forfeit.</summary>
    public void Begin(OpenBattle battle, IEnumerable<int> dropIds, float expFactor = 1)
    {
        Require(Get<Formations>().Members().Exists(card => card.hp > 0), "Your team has no creature that can fight.");
        battle.Cost.ForEach(price => Get<Inventory>().RequireHeld(price.itemId, price.itemCount));
        battle.BegunOn = Get<Attendance>().Day;
        battle.Fighters = Get<Formations>().Members().ConvertAll(card => card.id);
        int worth = (int)(expFactor * battle.Enemies.Sum(enemy => Tables.Enemy(enemy.enemyId)?.m_exp ?? 0));
        battle.CreatureExp = CreatureShare * worth;
        battle.Reward = Inventory.Merge(
            dropIds
                .Where(id => id != 0)
                .SelectMany(id => Get<Inventory>().Roll(id))
                .Append(Inventory.Stack(ItemId.E_PLAYER_EXP, worth))
        );
        var exp = battle.Reward.Find(IsAccountExp);
        exp?.itemCount = ExpAllowed(exp.itemCount);
        battle.Reward.RemoveAll(stack => stack.itemCount == 0);
        State.Open = battle;
    }

    /// <summary>Pays for wild creatures that the whole team beats without a battle.</summary>
    public PassLevelSC WinOutright(List<Enemy> enemies)
    {
        var (battle, result) = (new OpenBattle { Enemies = enemies }, new PassLevelSC());
        Begin(battle, enemies.Select(enemy => enemy.dropId));
        State.Open = null;
        PayOut(battle, new(), result);
        (result.gainExpCount, result.gainExpLimit) = (State.ExpToday, DailyExpLimit);
        Get<Roster>().Flush();
        return result;
    }

    private bool IsOfToday(OpenBattle battle) => Get<Attendance>().IsOfToday(battle.BegunOn);

    private static bool IsAccountExp(ItemMsg stack) => stack.itemId == (int)ItemId.E_PLAYER_EXP;

    [Listens]
    private void ResetDailyExp(NewDay _) => State.ExpToday = 0;

    /// <summary>Not a refusal: a battle that the client has dropped stays open, and would hold its team for good.</summary>
    [Listens]
    private void Forfeit(CreatureClaimed claimed) => Forfeit(claimed.Card);

    [Listens]
    private void Forfeit(CreatureLent lent) => Forfeit(lent.Card);

    private void Forfeit(Card spent)
    {
        if (State.Open?.Fighters.Contains(spent.id) == true)
            State.Open = null;
    }

    [Handles(ProtocolId.E_BATTLE_RESULT_1203)]
    private void Report(PassLevelCS report)
    {
        var result = new PassLevelSC();

        // With no open battle this is a report sent again, and it has been settled already.
        if (State.Open is { } battle)
        {
            State.Open = null;
            battle.Cost.ForEach(Charge);
            report.currCard.ForEach(StoreCondition);
            report.usedItem.ForEach(UseUp);
            if (report.remainCardNum >= 0)
                PayOut(battle, report, result);
            else
                Player.Raise(
                    new BattleLost(Tables.Npc(battle.NpcId), IsOfToday(battle), WasFought: report.roundCount > 1)
                );
        }
        (result.gainExpCount, result.gainExpLimit) = (State.ExpToday, DailyExpLimit);

        // The result screen reads the creatures as they now are.
        Get<Roster>().Flush();
        Reply(result);
    }

    /// <summary>Never a refusal, which would leave the battle without an end.</summary>
    private void Charge(ItemMsg price)
    {
        var inventory = Get<Inventory>();
        inventory.Charge(price.itemId, Math.Min(price.itemCount, inventory.Count(price.itemId)));
    }

    private void StoreCondition(CurrCard condition)
    {
        var roster = Get<Roster>();
        var card = roster.Edit(condition.cardId);
        card.hp = Math.Clamp(condition.hp, 0, roster.FullHealth(card));
        foreach (var used in condition.usedSkill)
        {
            if (card.skills.Find(known => known.skillId == used.skillId) is { } move)
                move.pp = Math.Clamp(used.times, 0, Math.Max(move.pp, Tables.Move(move.skillId)?.m_ppVal ?? 0));
        }
        card.buff.Clear();
        if (card.hp > 0)
            card.buff.AddRange(condition.buff.Where(status => MajorStatuses.Include(status.buffId)).Take(1));
    }

    /// <summary>An entry that names a creature is its eaten berry; any other gives the count left in the bag.</summary>
    public void UseUp(UsedItem item)
    {
        if (item.cardId != 0)
        {
            Get<Roster>()
                .Edit(item.cardId)
                .equipments.RemoveAll(held => held.pos == BerryPosition && held.itemId == item.itemId);
            return;
        }
        var inventory = Get<Inventory>();
        // The client does not count what it has yet to hear of, such as a lot that ended just now.
        int unheard = Player
            .Unheard<UpdataItemMsgSC>(ProtocolId.E_UPDATE_BACKPACK_7002)
            .SelectMany(update => update.itemList)
            .Where(change => change.itemId == item.itemId)
            .Sum(change => change.itemCount);
        int used = inventory.Count(item.itemId) - unheard - Math.Max(item.num, 0);
        if (used > 0)
            inventory.Unannounced(() => inventory.UseUp(item.itemId, used));
    }

    private void PayOut(OpenBattle battle, PassLevelCS report, PassLevelSC result)
    {
        var inventory = Get<Inventory>();
        result.score = Math.Max(1, MaxStars - report.remainCardNum);
        result.reward.AddRange(battle.Reward);
        result.gainExp = battle.Reward.Find(IsAccountExp)?.itemCount ?? 0;
        if (IsOfToday(battle))
            State.ExpToday += result.gainExp;

        // The account levels first, because its level is the limit of its creatures'.
        inventory.Grant(battle.Reward);
        Get<MonthCards>().AddBonuses(result, battle.NpcId == 0 ? [] : battle.Reward, battle.BegunOn);
        if (battle.GrassId != 0)
            Charge(Inventory.Stack(ItemId.E_TIRED, Get<WildBattles>().Costs.m_battleCompleteCost));

        // A report without creatures comes from a battle that the whole team fought at full health.
        var team = Get<Formations>()
            .Members()
            .FindAll(card => report.currCard.Count == 0 || report.currCard.Exists(fought => fought.cardId == card.id));
        var standing = team.FindAll(card => report.currCard.Count == 0 || card.hp > 0);
        // Whoever has fainted has done most of the work, and learns as much as the others.
        foreach (var card in team)
            result.addExps.Add(new() { cardPId = card.id, addExp = Get<Roster>().AddExp(card, battle.CreatureExp) });
        Player.Raise(
            new BattleWon(
                Tables.Npc(battle.NpcId),
                battle.GrassId,
                battle.Enemies,
                standing,
                result.score,
                IsOfToday(battle)
            )
        );
    }
}
