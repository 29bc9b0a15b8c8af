using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Robustness;

/// <summary>What the client does not offer any more, the server refuses too, and takes nothing for it.</summary>
public sealed class LimitTests
{
    private const int Many = 99;

    private static readonly (string Reason, ProtocolId Id, Func<Player, object?> Exhaust)[] Limits =
    [
        ("enough missions for today", E_SEND_TASK_251145, player =>
        {
            var board = player.Get<DispatchBoard>().State;
            board.StartsToday = Many;
            var request = new startSendTaskCS { sendTaskId = board.Slots[0].MissionId };
            request.cardIdList.Add(player.Get<Roster>().All[0].id);
            return request;
        }),
        ("no more missions today", E_SEND_TASK_251148, player =>
        {
            var board = player.Get<DispatchBoard>().State;
            board.RefreshesToday = Many;
            return new refreshSendTaskCS { sendTaskId = board.Slots[0].MissionId };
        }),
        ("cannot swap any more requests", E_REFRESH_TASK_8011, player =>
        {
            player.Get<TaskLog>().EditCounters().catchRefreshCount = Many;
            return new RefreshCatchTaskCS { taskId = player.Get<TaskLog>().OfKind(TaskKind.TASK_TYPE_CATCH)[0].id };
        }),
        ("No entries are left today", E_JDLS_PVP_251125, player =>
        {
            player.Get<DraftCup>().State.BoughtToday = Many;
            return null;
        }),
        ("rested already", E_RECHARGE_ARENAS_MSG_1611, _ => null),
        ("cannot do that again today", E_RECHARGE_ARENAS_MSG_1611, player =>
        {
            var ladder = player.Get<ArenaLadder>().State;
            (ladder.RestedAt, ladder.ResetsToday) = (DateTimeOffset.MaxValue, Many);
            return null;
        }),
        ("no other bargains today", E_UPDATE_ADVENTURE_SHOPPING_LIST_ITEM_1123, player =>
        {
            player.Get<AdventurerShop>().State.Refreshes = Many;
            return null;
        }),
        ("still have attempts", E_BUY_NPC_TIMES_1204, _ => new BuyLevelAttackTimesCS { levelId = 110400103 }),
        ("That bench is locked", E_RECHARGE_PROPERTY_MSG_9503, player =>
        {
            player.Get<StoneStudy>().State.Benches = [new() { IsOpen = true }, new()];
            return new StartRoughTrainingCS { itemId = 2, roughId = 100500021 };
        }),
        ("already yours", E_RECHARGE_PROPERTY_MSG_9502, _ => new UnlockRoughTrainingColumnCS { itemId = 1 }),
        ("enough studies for today", E_RECHARGE_PROPERTY_MSG_9503, player =>
        {
            player.Get<StoneStudy>().State.StartsToday = Many;
            return new StartRoughTrainingCS { itemId = 1, roughId = 100500021 };
        }),
        ("no effort to reset", E_EFFORT_VALUE_RESET_1453, player => new ResetBaseStatCS { cardId = IdOf(player) }),
        ("No copy has been saved", E_RESTORE_ABILITY_1427, player => new RestoreIndividualAbilitiesCS
        {
            cardId = IdOf(player),
        }),
        ("quality is at its highest", E_CHARACTER_UPGRADE_QUALITY_1404, player =>
        {
            player.Get<Roster>().All[0].quality = Many;
            return new CardUpQualityCS { cardId = IdOf(player) };
        }),
        ("fully trained", E_MOUNT_UPGRADE_MOUNT_1443, player =>
        {
            var mount = player.Get<Stable>().State.Mounts[0];
            mount.level = Many * Many;
            return new MountUpgradeCS { mountId = mount.mountId };
        }),
        ("No chest is waiting", E_CHAMPION_AllChampionReward_2509, player =>
        {
            player.Get<TowerClimb>().State.Floors.ForEach(floor => floor.IsChestTaken = true);
            return new ReceiveAllChampionRewardCS();
        }),
        ("cannot like yourself", E_RECHARGE_ARENAS_MSG_1626, player => new FallInLoveWithCS { playerId = player.Id }),
    ];

    [Fact]
    public void A_request_beyond_a_limit_is_refused_and_costs_nothing()
    {
        using var host = new TestServer();
        var client = host.Join(PreparedSave.WellStocked);
        // The board deals its missions when it is first looked at.
        client.Send(E_SEND_TASK_251144);
        foreach (var (reason, id, exhaust) in Limits)
        {
            object? request = null;
            Dictionary<int, int> purse = [];
            host.Server.Edit(client.PlayerId, player =>
            {
                request = exhaust(player);
                purse = new(player.Get<Inventory>().State.Counts);
            });
            Assert.Contains(reason, client.Refused(id, request));
            host.Server.Edit(client.PlayerId, player => Assert.Equal(purse, player.Get<Inventory>().State.Counts));
        }
    }

    private static long IdOf(Player player) => player.Get<Roster>().All[0].id;
}
