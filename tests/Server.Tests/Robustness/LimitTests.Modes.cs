/*
 * Lists requests from battles, sweeps, the tower, the league, tasks and missions that the server
 * must refuse. Each entry changes the player's progress or counters, then returns the request that
 * runs into the limit. Where a request can be refused on several grounds, the entry first clears
 * the others, for instance by resetting a daily counter or extending a pass. Times of rest are
 * pushed to a fixed later date instead of waiting on a clock.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Robustness;

// The modes, the world and the story.
public sealed partial class LimitTests
{
    /// <summary>
    /// Firstling is granted at level 20 where an entry needs a creature that is not in the team the
    /// player has set.
    /// </summary>
    private const int DayStage = 110400103,
        Firstling = 170100032;

    /// <summary>
    /// Must stay ahead of the test server's clock, or the trainers resting until then would be
    /// ready again.
    /// </summary>
    private static readonly DateTimeOffset Later = new(2031, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private static readonly (string Reason, ProtocolId Id, Func<Player, object?> Exhaust)[] ModeLimits =
    [
        ("user name is taken", E_REGISTER_ACCOUNT_10007, player => new RegisterCS
        {
            account = player.Name,
            password = "mine",
        }),
        ("no longer on offer", E_SEND_TASK_251145, player =>
        {
            // No starts are counted for today, so the refusal comes from the slot's state and not
            // from a daily limit.
            var board = player.Get<DispatchBoard>().State;
            (board.Slots[0].State, board.StartsToday) = (DispatchState.Succeeded, 0);
            var request = new startSendTaskCS { sendTaskId = board.Slots[0].MissionId };
            request.cardIdList.Add(IdOf(player));
            return request;
        }),
        ("See this mission through", E_SEND_TASK_251148, player =>
        {
            // The mission has succeeded but is not yet claimed, and the refresh counter is at zero
            // so that it cannot be the reason.
            var board = player.Get<DispatchBoard>().State;
            (board.Slots[0].State, board.RefreshesToday) = (DispatchState.Succeeded, 0);
            return new refreshSendTaskCS { sendTaskId = board.Slots[0].MissionId };
        }),
        ("nothing to claim", E_SEND_TASK_251147, player =>
        {
            // A payout is still recorded although the slot is claimed, so the state alone has to
            // be enough to refuse.
            var slot = player.Get<DispatchBoard>().State.Slots[0];
            (slot.State, slot.Payouts) = (DispatchState.Claimed, 1);
            return new getSendTaskRewardCS { sendTaskId = slot.MissionId };
        }),
        ("more than was asked for", E_COMPLETE_TASK_8002, player =>
        {
            // Needs a running task of another kind than reward in the player's log. Find gives
            // null without one, and reading its id would then throw.
            var task = player
                .Get<TaskLog>()
                .State.Tasks.Find(task =>
                    task.State == TaskState.TASK_STATE_RUN && task.Kind != TaskKind.TASK_TYPE_REWARD
                )!;
            return new CompleteTaskCS { id = task.id, usingIds = { IdOf(player) } };
        }),
        ("already have today's pass", E_CHARGING_GET_ORDER_ID_1801, player =>
        {
            // The area's id doubles as the id of the goods, so the order asks for the very pass
            // just granted.
            int areaId = player.Get<BranchMaps>().AreaIds.First();
            player.Get<BranchMaps>().GrantPass(areaId);
            return new CreateOrderCS { goodsId = areaId };
        }),
        ("no nurse here", E_PET_RECOVER_1422, player =>
        {
            player.Get<Whereabouts>().MoveTo(MeadowWay);
            return new CardResumeCS { costType = 1 };
        }),
        ("no apex form", E_MEGA_EVO_3001, player =>
        {
            // Only the first creature loses its apex forms, so IdOf must name that same one.
            player.Get<Roster>().All[0].megaInfo.Clear();
            return new BattleUseItemForMegaCS { cardId = IdOf(player) };
        }),
        ("at its highest level", E_CHECK_POINT_CHALLENGE_LEVELUP_1215, player =>
        {
            player.Get<AdventureBoard>().State.Levels[101] = 3;
            return new CheckPointChallengeUpLevelCS { coordinatesId = 1, nodeId = 101 };
        }),
        ("have not won enough stages", E_STAGE_ACTIVITY_251117, _ => new GetStageRewardCS { type = 1 }),
        ("claimed this reward already", E_STAGE_ACTIVITY_251117, player =>
        {
            // Plenty of wins rule out the refusal of the entry above, which leaves the earlier
            // claim as the obstacle.
            var festival = player.Get<StageFestival>().State;
            festival.Wins = Many;
            festival.Claimed.Add(300121401);
            return new GetStageRewardCS { type = 1 };
        }),
        ("battled enough for today", E_START_BATTLE_1202, player =>
        {
            player.Get<StageProgress>().EditLevel(DayStage).attackTimes = Many * Many;
            return new StartLevelCS { levelId = DayStage };
        }),
        ("Beat this trainer first", E_START_SWEEP_MSG_1213, player =>
        {
            player.Get<StageProgress>().EditLevel(DayStage).passed = false;
            return new StartWipeCS { levelId = DayStage, n = 1 };
        }),
        ("Nobody here is ready", E_START_SWEEP_MSG_1213, player =>
        {
            // Each stage of the place has to rest, since a single trainer who is ready would let
            // the sweep go ahead.
            foreach (var stage in player.Get<StageProgress>().StagesOf(MeadowWay).ToList())
                player.Get<StageProgress>().State.RestsUntil[stage.m_id] = Later;
            return new StartWipeCS { checkPointId = MeadowWay, n = 1 };
        }),
        ("Sweeping needs a pass", E_START_SWEEP_MSG_1213, player =>
        {
            player.Get<MonthCards>().State.Ends.Clear();
            return new StartWipeCS { checkPointId = MeadowWay, n = 1 };
        }),
        ("Healing from afar needs a pass", E_PET_RECOVER_1422, player =>
        {
            // The cost type stays at 0 here, where the entry about the nurse sends 1. That
            // difference is what makes this healing from afar.
            player.Get<MonthCards>().State.Ends.Clear();
            return new CardResumeCS();
        }),
        ("not your tower team", E_CHAMPION_BATTLE_START_2502, player => new EnterChampionBattleCS
        {
            enterId = player.Get<TowerClimb>().State.Passed,
            petIs = { player.Get<Roster>().Grant(Firstling, 20).id },
        }),
        ("tower creatures have fainted", E_CHAMPION_BATTLE_START_2502, player =>
        {
            var tower = player.Get<TowerClimb>().State;
            var request = new EnterChampionBattleCS { enterId = tower.Passed };
            request.petIs.AddRange(player.Get<Formations>().Members(TeamType.E_TYPE_CHAMPION).Select(card => card.id));
            // The wear is taken from a blank card whose hp is 0, so each creature counts as
            // fainted. The ids come from the tower team itself, which keeps the refusal about the
            // team out of the way.
            request.petIs.ForEach(id => tower.Wear[id] = TowerWear.Of(new Card { id = id }));
            return request;
        }),
        ("not the team you have set", E_REAL_PVP_MATCH_1901, player => new PVPRequestMatchCS
        {
            type = (int)LadderMatch.Ranked,
            fights = { new CardFightingCapacity { cardId = player.Get<Roster>().Grant(Firstling, 20).id } },
        }),
        ("no matches left today", E_REAL_PVP_MATCH_1901, player =>
        {
            // The team has to be drawn before its first member is read below. That member is a
            // valid choice, so the used-up matches are what stops the request.
            player.Get<LeagueTeam>().DrawAtRandom();
            player.Get<LeagueMatches>().State.MatchesToday = Many;
            return new PVPRequestMatchCS
            {
                type = (int)LadderMatch.Fair,
                fights = { new CardFightingCapacity { cardId = player.Get<LeagueTeam>().Members[0].id } },
            };
        }),
        ("Keep at least one creature", E_FairBattle_253005, player =>
        {
            // Asks to remove the whole formation in one request, which would leave the team empty.
            var team = player.Get<LeagueTeam>();
            team.DrawAtRandom();
            var request = new FairFightUpdateFormationCS { type = (int)LeagueTeamChange.Remove };
            request.formation.AddRange(team.Formation);
            return request;
        }),
        ("cannot challenge yourself", E_FRIEND_FIGHT_5230, player => new FriendFightCS { targetId = player.Id }),
        ("name has at most", E_CREATE_RING_5252, _ => new SetupRingCS
        {
            ringName = new('M', Many),
            levelLimitMax = Many,
        }),
        ("before you sweep it", E_RECHARGE_ACTIVITY_MSG_1244, player =>
        {
            player.Get<Kings>().State.Beaten.Clear();
            return new SweepBattleOfDragonRaidCS { levelId = NorthKing };
        }),
        ("too few sweeps left", E_START_SWEEP_MSG_1213, player =>
        {
            // The pass comes first, since without one the request would be refused for that and
            // the count of sweeps would not be reached.
            player.Get<MonthCards>().Extend(MonthCardType.PassImpeded, 1);
            player.Get<Sweeps>().State.UsedToday = Many;
            return new StartWipeCS { levelId = DayStage, n = 1 };
        }),
        ("sweeps no higher", E_CHAMPION_LOAD_251062, player =>
        {
            player.Get<TowerClimb>().State.Passed = Many;
            return null;
        }),
        ("cannot do that again today", E_REFRESH_REWARD_TASK_8008, player =>
        {
            player.Get<TaskLog>().EditCounters().optionalRefreshCount = Many * Many;
            return null;
        }),
        ("task is not on offer", E_REQUIRE_TASK_8010, player => new AcquireTaskCS
        {
            taskId = player.Get<TaskLog>().State.Tasks.Find(task => task.State == TaskState.TASK_STATE_RUN)!.taskId,
            acquire = true,
        }),
        ("node before it", E_CHECK_POINT_CHALLENGE_LEVELUP_1215, _ => new CheckPointChallengeUpLevelCS
        {
            coordinatesId = 2,
            nodeId = 202,
        }),
        ("too few stars", E_CHECK_POINT_CHALLENGE_LEVELUP_1215, player =>
        {
            // With no stage results there are no stars. Node 201 is used because node 202, in the
            // entry above, is refused for the node before it.
            player.Get<StageProgress>().State.Levels.Clear();
            return new CheckPointChallengeUpLevelCS { coordinatesId = 2, nodeId = 201 };
        }),
        // Below the highest tiers, and above where everything opens.
        ("too low for that tier", E_START_BATTLE_1202, player =>
        {
            // At level 45 the player is past the general openings, and the third id after
            // NorthKing asks for a higher tier than that level allows.
            player.Get<Profile>().State.Level = 45;
            return new StartLevelCS { levelId = NorthKing + 3 };
        }),
        ("opens at level 46", E_DUPCIONOREXP_CHALLENGE_251072, player =>
        {
            // Clears the day's visits so that they cannot be the reason. The level is not set
            // here, so the entry counts on a player below 46.
            player.Get<RewardZones>().State.UsedToday.Clear();
            return new GoldExpZoneStartFightCS { type = JxLocalRewardInstanceInfo.GoldZone, level = 4 };
        }),
        ("no creature that can fight", E_START_BATTLE_1202, player =>
        {
            // The whole roster faints, not just the team, and the day's battles are reset so that
            // a daily limit does not answer first.
            player.Get<Kings>().State.BattlesToday = 0;
            player.Get<Roster>().All.ToList().ForEach(card => card.hp = 0);
            return new StartLevelCS { levelId = NorthKing };
        }),
    ];
}
