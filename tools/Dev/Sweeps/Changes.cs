using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Dev.Sweeps;

/// <summary>
/// All that may become different for a player while a window is open, in one go. It comes out alike for the same player with the
/// same luck. Whoever adds a store that windows draw from adds to it.
/// </summary>
internal static class Changes
{
    private const int Tuftle = 170100010;

    /// <summary>So few that an entry could run out of them.</summary>
    private const int Few = 20;
    private const int Levels = 2,
        VipPoints = 3000;

    /// <summary>Enough for a badge and a title.</summary>
    private const int Wins = 200;

    public static void Make(Game game, Company company)
    {
        game.Edit(ChangeThings).Edit(ChangeCreatures).Edit(ChangeStandings);
        Release(game);
        SendOut(game);
        company.Unfriend();
        company.Befriend();
        company.BuyLot();
        company.Outbid();
        Ask(game, E_MOUNT_UNLOCK_MOUNT_1442, new MountUnlockCS { mountId = LockedMount(game) });
    }

    private static void ChangeThings(Player player)
    {
        var inventory = player.Get<Inventory>();
        // An entry may have taken some away, and the rest must change alike.
        foreach (var (itemId, count) in inventory.State.Counts.OrderBy(stack => stack.Key).ToList())
            if (itemId % 2 == 0)
                inventory.Charge(itemId, count > Few ? 9 : Math.Min(count, 1));
            else if (inventory.Row(itemId).TakesRoom)
                inventory.Grant(itemId, 7);
        inventory.Grant(ItemId.E_GOLD, 4321);
    }

    private static void ChangeCreatures(Player player)
    {
        var (roster, formations) = (player.Get<Roster>(), player.Get<Formations>());
        var team = formations.Members();
        // The tutorials begin before the first creature.
        if (team.Count == 0)
            return;
        roster.Edit(team[0].id).name = "Ash";
        if (team.Count > 1)
            Evolve(player, team[1]);
        roster.AddExp(roster.Edit(team[^1].id), 20_000);
        // The first one is what most windows have chosen.
        if (team.Count > 2)
            formations.Set(
                TeamType.E_TYPE_PVE,
                [team[0].id, .. team.Skip(1).SkipLast(1).Reverse().Select(card => card.id)]
            );
        player.Get<Badges>().State.Wins += Wins;
        roster.Grant(Tuftle, 12, present: false);
    }

    private static void Evolve(Player player, Card card)
    {
        var species = player.Get<Roster>().Species(card.cardId);
        player.Get<Roster>().Edit(card.id).cardId = species.m_superiorId;
        player.Raise(new CreatureEvolved(card, species.m_id));
    }

    private static void ChangeStandings(Player player)
    {
        player.Get<TaskLog>().Advance(TaskConditions.DefeatWild, amount: 100);
        player.Get<VipStanding>().Credit(VipPoints);
        player.Get<MonthCards>().Extend(MonthCardType.PassImpeded, MonthCards.DaysPerCard);
        player.Get<MonthCards>().SendPerks();
        player.Get<Server.Economy.Wallet.Levels>().RaiseTo(player.Get<Profile>().State.Level + Levels);
    }

    private static int LockedMount(Game game)
    {
        int mountId = 0;
        game.Edit(player =>
            mountId = game
                .Server.Dispatcher.Tables.Personality.m_MountList.First(row =>
                    row.m_isOpen > 0
                    && !player.Get<Stable>().State.Mounts.Exists(mount => mount.mountId == row.m_mountId)
                )
                .m_mountId
        );
        return mountId;
    }

    /// <summary>Whoever uses a creature up takes it out of the client's store as well.</summary>
    private static void Release(Game game)
    {
        if (FindFree(game, CreatureUse.Release) is not [.., var id])
            return;
        // News of it that still waits would bring it back.
        Ask(game, E_GET_FORMATIONS_1501, 0);
        game.Edit(player => player.Get<Roster>().Consume(id, CreatureUse.Release))
            .Run(() => JxCharacterDataMgr.SharedInstance.RemovePbCard(id));
    }

    /// <summary>One creature is back from its mission, and another is still away.</summary>
    private static void SendOut(Game game)
    {
        Ask(game, E_SEND_TASK_251144, 0);
        var missions = new List<int>();
        game.Edit(player =>
            missions = player
                .Get<DispatchBoard>()
                .State.Slots.FindAll(slot => slot.State == DispatchState.Open)
                .ConvertAll(slot => slot.MissionId)
        );
        foreach (
            var (mission, id) in missions.AsEnumerable().Reverse().Take(2).Zip(FindFree(game, CreatureUse.Mission))
        )
            Ask(game, E_SEND_TASK_251145, new startSendTaskCS { sendTaskId = mission, cardIdList = { id } });
        game.Edit(player =>
        {
            if (
                player.Get<DispatchBoard>().State.Slots.FindLast(slot => slot.State == DispatchState.UnderWay) is
                { } slot
            )
                (slot.Payouts, slot.Until) = (1, game.Sandbox.Time.GetUtcNow());
            player.Raise(new TimePassed());
        });
    }

    /// <summary>Those outside the team who can be used for something.</summary>
    private static long[] FindFree(Game game, CreatureUse use)
    {
        long[] ids = [];
        game.Edit(player =>
            ids = [
                .. player
                    .Get<Roster>()
                    .All.Except(player.Get<Formations>().Members())
                    .Where(card => player.Get<Roster>().WhyNot(card, use) == null)
                    .Select(card => card.id),
            ]
        );
        return ids;
    }

    /// <summary>As another window does.</summary>
    private static void Ask(Game game, ProtocolId id, object request) =>
        game.Run(() => HttpMgr.HttpCmdRequest(id, request)).Settle();
}
