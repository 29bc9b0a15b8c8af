using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Dev.Sweeps;

/// <summary>
/// All that may become different for a player while a window is open, in one go. It comes out alike for the same player with the
/// same luck. Whoever adds a store that windows draw from adds to it.
/// </summary>
internal static class Changes
{
    private const int Tuftle = 170100010;
    private const int Levels = 2,
        VipPoints = 3000;

    public static void Make(Game game, Company company)
    {
        game.Edit(ChangeThings).Edit(ChangeCreatures).Edit(ChangeStandings);
        company.Unfriend();
        company.Befriend();
        company.BuyLot();
        company.Outbid();
        Ask(game, E_MOUNT_UNLOCK_MOUNT_1442, new MountUnlockCS { mountId = LockedMount(game) });
    }

    private static void ChangeThings(Player player)
    {
        var inventory = player.Get<Inventory>();
        foreach (var (index, (itemId, count)) in inventory.State.Counts.OrderBy(stack => stack.Key).ToList().Index())
            if (index % 2 == 0)
                inventory.Charge(itemId, Math.Min(count, 9));
            else if (inventory.Row(itemId).TakesRoom)
                inventory.Grant(itemId, 7);
        inventory.Grant(ItemId.E_GOLD, 4321);
    }

    private static void ChangeCreatures(Player player)
    {
        var (roster, formations) = (player.Get<Roster>(), player.Get<Formations>());
        var team = formations.Members();
        var stored = roster.All.Except(team).ToList();
        roster.Edit(team[0].id).name = "Ash";
        roster.AddExp(roster.Edit(team[^1].id), 20_000);
        // The first one is what most windows have chosen.
        if (team.Count > 2)
            formations.Set(
                TeamType.E_TYPE_PVE,
                [team[0].id, .. team.Skip(1).SkipLast(1).Reverse().Select(card => card.id)]
            );
        if (stored.Count > 2)
        {
            roster.Remove(stored[^1]);
            roster.Edit(stored[0].id).inHatch = true;
        }
        roster.Grant(Tuftle, 12, present: false);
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

    /// <summary>As another window does.</summary>
    private static void Ask(Game game, ProtocolId id, object request) =>
        game.Run(() => HttpMgr.HttpCmdRequest(id, request)).Settle();
}
