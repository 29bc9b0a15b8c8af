/*
 * Puts a player at or past a limit, sends the request that the limit forbids, and checks that the
 * reason fits and that no item or creature was gained or lost. Each entry of Limits holds part of
 * the expected reason, the request's id and a function that edits the player's state and returns
 * the message. TryAll runs such entries, from here, from ModeLimits and from the test of prices,
 * one after another on a single player per test. Changes therefore pile up, and an entry may rely
 * on what earlier ones left behind.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Robustness;

/// <summary>What the client does not offer any more, the server refuses too, and takes nothing for it.</summary>
public sealed partial class LimitTests
{
    /// <summary>
    /// 99 is meant to lie at or above the limits it is used against. Mount levels and stage
    /// attempts are set to Many * Many instead, which is 9801.
    /// </summary>
    private const int Many = 99,
        NorthKing = 110400640,
        MeadowWay = 110700001,
        Tonic = 100300001,
        DropOfInsight = 100800001;

    /// <summary>
    /// Reason need only be a part of the message, and null from Exhaust means a request without a
    /// message. The order matters: "rested already" needs an untouched ladder, so it stands before
    /// the entry that sets RestedAt, and "still have attempts" stands before the one that uses up
    /// the attempts of the same stage.
    /// </summary>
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
        ("made all of today's swaps", E_SEND_TASK_251148, player =>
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
            // RestedAt has to move as well, or the refusal would be "rested already" as in the
            // entry before, and the count of resets would go untested.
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
            // The second bench keeps IsOpen at false. itemId counts from 1, so 2 names that bench.
            player.Get<StoneStudy>().State.Benches = [new() { IsOpen = true }, new()];
            return new StartRoughTrainingCS { itemId = 2, roughId = 100500021 };
        }),
        ("already yours", E_RECHARGE_PROPERTY_MSG_9502, _ => new UnlockRoughTrainingColumnCS { itemId = 1 }),
        ("enough studies for today", E_RECHARGE_PROPERTY_MSG_9503, player =>
        {
            // Bench 1 is still open from the entry that set Benches, so the count of starts is
            // what stands in the way.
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
        ("already claimed that", E_NOVICE_GETREWARD_7164, player =>
        {
            player.Get<NovicePack>().State.Stage = AwardState.Claimed;
            return null;
        }),
        ("no renewals left today", E_MATERIAL_REFRESH_SHOP_1235, player =>
        {
            // Replaces the stock with one that is not due until MaxValue, so that it does not fall
            // due during the test and Renewals stays at 99.
            player.Get<TimedShops>().State.Stocks[(int)TimedShop.Material.Allowance] = new()
            {
                Renews = DateTimeOffset.MaxValue,
                Renewals = Many,
            };
            return null;
        }),
        ("already had this reward", E_COMPLETE_TASK_8002, player =>
        {
            var task = player.Get<TaskLog>().State.Tasks[0];
            task.state = (int)TaskState.TASK_STATE_COMPLETE;
            return new CompleteTaskCS { id = task.id };
        }),
        ("no attempts left today", E_DUPCIONOREXP_CHALLENGE_251072, player =>
        {
            player.Get<RewardZones>().State.UsedToday[JxLocalRewardInstanceInfo.GoldZone] = Many;
            return new GoldExpZoneStartFightCS { type = JxLocalRewardInstanceInfo.GoldZone, level = 1 };
        }),
        ("Earn something here", E_DUPCIONOREXP_SWEEP_251074, player =>
        {
            player.Get<RewardZones>().State.Records.Clear();
            return new GoldExpZoneSweepCS { type = JxLocalRewardInstanceInfo.GoldZone, level = 1 };
        }),
        ("kings will not see you again", E_RECHARGE_ACTIVITY_MSG_1244, player =>
        {
            var kings = player.Get<Kings>().State;
            (kings.Beaten[1], kings.BattlesToday) = (Many, Many);
            return new SweepBattleOfDragonRaidCS { levelId = NorthKing };
        }),
        ("no sweeps left today", E_RECHARGE_ACTIVITY_MSG_1244, player =>
        {
            // Beaten[1] and BattlesToday still hold 99 from the entry before, so the refusal for
            // sweeps has to win over the one for battles.
            var kings = player.Get<Kings>().State;
            (kings.FreeSweepsToday, kings.BoughtSweepsToday) = (Many, Many);
            return new SweepBattleOfDragonRaidCS { levelId = NorthKing };
        }),
        ("beaten all of today's bosses", E_DAILYBOSSREFRESH_251068, player =>
        {
            player.Get<DailyBosses>().State.Offers = [new() { die = true }];
            return null;
        }),
        ("no sweeps left today", E_CREATE_TEAM_251123, player =>
        {
            player.Get<Parties>().State.Cleared = DungeonRules.Easy;
            // Both the free and the bought count must be full; with only the free one used up, the
            // sweep has a price in crystals, which Prices tests.
            var sweeps = player.Get<DungeonSweeps>().State;
            (sweeps.FreeToday, sweeps.BoughtToday) = (Many, Many);
            return new DoubleZoneSweepCS { checkPointId = DungeonRules.AreaId, diff = DungeonRules.Easy };
        }),
        ("begin the tower again today", E_CHAMPION_RESET_2506, player =>
        {
            player.Get<TowerClimb>().State.ResetsToday = Many;
            return null;
        }),
        ("opened this chest already", E_RECEIVE_CHAPTER_REWARD_1211, player =>
        {
            var progress = player.Get<StageProgress>();
            // Three stars on each stage meet the star condition, so that the receivedReward1 flag
            // is what refuses the chest. ToList fetches the stages first, so that EditLevel may
            // change progress inside the loop.
            foreach (var stage in progress.StagesOf(MeadowWay).ToList())
                progress.EditLevel(stage.m_id).star = 3;
            progress.EditChapter(MeadowWay).receivedReward1 = true;
            return new ReceiveChapterRewardCS { chapterId = MeadowWay, step = 1 };
        }),
        ("too few stars", E_RECEIVE_CHAPTER_REWARD_1211, player =>
        {
            player.Get<StageProgress>().State.Levels.Clear();
            return new ReceiveChapterRewardCS { chapterId = MeadowWay, step = 1 };
        }),
        ("cannot buy more attempts", E_BUY_NPC_TIMES_1204, player =>
        {
            // The entry above cleared Levels, so EditLevel has to supply the stage anew. Attempts
            // must be used up as well as purchases, otherwise the answer is "still have attempts".
            var stage = player.Get<StageProgress>().EditLevel(110400103);
            (stage.attackTimes, stage.boughtTimes) = (Many * Many, Many);
            return new BuyLevelAttackTimesCS { levelId = stage.id };
        }),
        ("all of its stars", E_CHARACTER_UPGRADE_STAR_1405, player =>
        {
            player.Get<Roster>().All[0].star = Many;
            return new CardUpStarCS { cardId = IdOf(player) };
        }),
        ("no earlier nature", E_CHANGE_CHARACTER_1416, player => new CardAwakenChangeCharacterCS
        {
            cardId = IdOf(player),
        }),
        ("no points left to add", E_CSRW_TASK_251134, player => new requestAbilityCS
        {
            cardId = IdOf(player),
            type = 1,
        }),
        ("rise no further", E_Z_SKILL_UPGRADE_22014, player =>
        {
            player.Get<Roster>().All[0].zSkillGrade = Many;
            return new ZSkillUpgradeCS { petId = IdOf(player) };
        }),
        ("already perfect", E_CHARACTER_RESET_1410, player =>
        {
            player.Get<Roster>().All[0].individualAbility.ForEach(talent => talent.value = Many);
            return new CardResetIndividualAbilityCS { cardId = IdOf(player) };
        }),
        ("above your own level", E_CHARACTER_UP_GREADE_1418, player =>
        {
            // A creature may be level with its owner but not above, so one more level from
            // DropOfInsight is one too many.
            player.Get<Roster>().All[0].level = player.Get<Profile>().State.Level;
            return new CardUpgradeByButtonCS
            {
                petId = IdOf(player),
                itemId = DropOfInsight,
                level = 1,
            };
        }),
        ("cannot hold that", E_EQUIP_1411, player => new PutOnEquipmentCS
        {
            cardId = IdOf(player),
            itemId = Tonic,
            pos = 1,
        }),
        ("needs the nurse", E_UPDATE_BACKPACK_7002, player =>
        {
            player.Get<Roster>().All[0].hp = 0;
            return new OpenItemMsgCS { itemId = Tonic, cardPId = IdOf(player) };
        }),
        ("cannot like yourself", E_RECHARGE_ARENAS_MSG_1626, player => new FallInLoveWithCS { playerId = player.Id }),
    ];

    // The board deals its missions when it is first looked at.
    [Fact]
    public void A_request_beyond_a_limit_is_refused_and_costs_nothing()
    {
        using var host = new TestServer();
        // ModeLimits come after Limits on the same player, and so find the changes made above.
        TryAll(host, Limits.Concat(ModeLimits), E_SEND_TASK_251144);
    }

    /// <param name="first">What the player looks at before.</param>
    private static void TryAll(
        TestServer host,
        IEnumerable<(string, ProtocolId, Func<Player, object?>)> limits,
        params ProtocolId[] first
    )
    {
        var client = host.Join(PreparedSave.WellStocked);
        // The answers are not checked here; these requests make the server set up state that
        // entries read, such as the board's slots.
        foreach (var id in first)
            client.Send(id);
        foreach (var (reason, id, exhaust) in limits)
        {
            object? request = null;
            List<(long, int)> before = [];
            // Preparing the player and listing the belongings happen in one edit, and in this
            // order, so that what exhaust itself adds or removes is not taken for a cost.
            host.Server.Edit(client.PlayerId, player =>
            {
                request = exhaust(player);
                before = Belongings(player);
            });
            // A refusal for another reason fails too, so an entry cannot pass because of an
            // unrelated check.
            Assert.Contains(reason, client.Refused(id, request));
            Assert.Equal(before, host.Server.Edit(client.PlayerId, Belongings));
        }
    }

    /// <summary>
    /// Items become (id, amount) and creatures (id, 1), with long ids so that both fit in one list.
    /// Spent currency shows up as a changed amount and a used creature as a missing pair, but a
    /// change to a creature's level or other fields does not show.
    /// </summary>
    private static List<(long, int)> Belongings(Player player) =>
        [
            .. player.Get<Inventory>().State.Counts.Select(stack => ((long)stack.Key, stack.Value)),
            .. player.Get<Roster>().All.Select(card => (card.id, 1)),
        ];

    /// <summary>
    /// The entries that alter a creature edit All[0] too, so the request names the very creature
    /// that was changed. An empty roster throws.
    /// </summary>
    private static long IdOf(Player player) => player.Get<Roster>().All[0].id;
}
