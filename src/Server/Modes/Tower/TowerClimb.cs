/*
 * Runs a player's climb through a list of floors kept in TowerState, where Passed is both the
 * number of floors beaten and the index of the next one. Attack notes the fighters, and Report
 * accepts a result only while they are noted, stores the wounds and passes the floor on a win.
 * Sweep passes several floors for a payment without a battle. Chests are opened singly, together
 * or by Reset, which then lays out new floors. Most replies are built by Describe from the state
 * as it stands after the change.
 */
using static Fernreach.Protocol.ProtocolId;
using static Fernreach.Tables.Creatures.TeamType;

namespace Fernreach.Server.Modes.Tower;

/// <summary>The champion tower. It is climbed with copies of the creatures, whose wounds last until it is reset.</summary>
public sealed partial class TowerClimb : Feature<TowerState>
{
    private Formations Teams => Get<Formations>();
    private JxLocalVipPrivilegeData Vip => Get<VipStanding>().Privileges;

    /// <summary>The first look lays out the floors.</summary>
    private void Attend()
    {
        // This comes first so that no floors are laid out for a player whose tower is still
        // closed.
        Get<Levels>().RequireOpen(SystemType.E_CHAMPION_ROAD);
        if (State.Floors.Count == 0)
            LayOutFloors();
    }

    [Handles(E_CHAMPION_INFO_2501)]
    [Renewed]
    private GetChampionInfoSC Describe()
    {
        Attend();
        // Once all floors are beaten, Passed lies one past the end, and the next target is null.
        var info = new GetChampionInfoSC
        {
            lastPassId = State.Passed,
            leftRestTimes = State.ResetsToday,
            formation = Teams.Describe(E_TYPE_CHAMPION),
            tartgets = new(),
            tartget = State.Floors.ElementAtOrDefault(State.Passed)?.Defender,
        };
        info.alivePet.AddRange(AsClimbers(Get<Roster>().All));
        info.rewardStatus.AddRange(Chests().rewardStatus);
        foreach (var floor in State.Floors)
        {
            info.tartgets.targets.Add(floor.Defender);
            info.elementTideStatus.Add(new() { tideId = floor.TideId, state = floor.IsTideWon ? 1 : 0 });
        }
        return info;
    }

    [Handles(E_CHAMPION_RESET_FORMATION_2507)]
    private UpdateMyChampionFormationSC ChangeTeam(UpdateMyChampionFormationCS request)
    {
        Attend();
        var ids = FormationText.Members(request.formation?.info);
        Require(ids.Count > 0, "Keep at least one creature in your team.");
        Teams.Choose(E_TYPE_CHAMPION, ids);
        return new() { formation = Teams.Describe(E_TYPE_CHAMPION) };
    }

    [Handles(E_CHAMPION_BATTLE_START_2502)]
    private void Attack(EnterChampionBattleCS request)
    {
        Attend();
        // With three floors passed, only enterId 3 is accepted, which is the fourth floor. A
        // finished tower has no next floor and is refused.
        Require(request.enterId == State.Passed && State.Passed < State.Floors.Count, "That is not your next floor.");
        var team = request.petIs.ConvertAll(Get<Roster>().Owned);
        // Somebody may have joined it by themselves since the client has looked.
        Require(
            team.Count > 0 && team.TrueForAll(Teams.Members(E_TYPE_CHAMPION).Contains),
            "That is not your tower team."
        );
        RequireStanding(team);
        // A filled list marks the battle as open. Report depends on it and reads the team from
        // here, not from the client's report.
        State.Fighters = [.. request.petIs];
    }

    [Handles(E_CHAMPION_BATTLE_END_2503)]
    private GetChampionInfoSC Report(EndChampionBattleCS report)
    {
        report.myPetState.ForEach(card => Get<Roster>().Owned(card.id));
        Require(State.Fighters.Count > 0 && report.enterId == State.Passed, "There is no tower battle to report.");
        // What a battle has given back, it leaves: only a creature's full health and PP are the limit.
        var team = AsRested(State.Fighters.Select(Get<Roster>().Find).OfType<Card>());
        // Clearing the list closes the battle, so the same report cannot count a second time.
        State.Fighters = [];
        WearDown(team, report.myPetState);
        // This changes the stored defender itself, so its wounds remain after a lost battle and
        // the next attempt meets it weakened.
        WearDown(State.Floors[State.Passed].Defender.defCards, report.enemyPetState);
        // Fighters missing from the report keep the wear they had. Noting full health lets later
        // growth count: 40 HP left of 100 becomes 60 once full health is 120, but a fainted
        // creature stays at 0.
        foreach (var card in team.Where(card => report.myPetState.Exists(fought => fought.id == card.id)))
            State.Wear[card.id] = TowerWear.Of(card) with { FullHp = Tables.StatsOf(card).m_hp };
        if (report.isWin)
        {
            PassFloor(team);
            Player.Raise(new ChallengeWon());
        }
        return Describe();
    }

    [Handles(E_CHAMPION_LOAD_251062)]
    private ChampionSweepSC Sweep(ChampionSweepCS _)
    {
        Attend();
        int reach = Math.Min(Vip.m_championSweepNum, State.Floors.Count);
        Require(State.Passed < reach, "Your VIP level sweeps no higher than this.");
        var team = Teams.Members(E_TYPE_CHAMPION);
        RequireStanding(team);
        // One charge covers all floors up to the reach. From 2 passed with a reach of 5, the loop
        // passes indexes 2, 3 and 4 for a single payment.
        Get<Inventory>().Charge(ItemId.E_CRYSTAL, Vip.m_championSweepCost);
        // An open battle belongs to a floor that the sweep is about to pass, so it is dropped.
        State.Fighters = [];
        while (State.Passed < reach)
            PassFloor(team);
        return new() { info = Describe() };
    }

    [Handles(E_CHAMPION_REWARD_GET_2504)]
    private GetChampionChestsSC OpenChest(GetChampionChestsCS request)
    {
        // Chest ids count from 1 and floors from 0, so chest 3 belongs to index 2 and needs three
        // floors passed.
        Require(request.chestId >= 1 && request.chestId <= State.Passed, "Beat this floor's defender first.");
        Require(!State.Floors[request.chestId - 1].IsChestTaken, "You have opened this chest already.");
        return Empty([request.chestId - 1]);
    }

    /// <summary>The client reads only the message of a single chest.</summary>
    [Handles(E_CHAMPION_AllChampionReward_2509)]
    private void OpenAllChests(ReceiveAllChampionRewardCS _)
    {
        Require(WaitingChests().Count > 0, "No chest is waiting.");
        Push(E_CHAMPION_REWARD_GET_2504, Empty(WaitingChests()));
    }

    /// <summary>Chests that were won and left lying are handed over.</summary>
    [Handles(E_CHAMPION_RESET_2506)]
    private GetChampionInfoSC Reset()
    {
        Attend();
        Require(State.ResetsToday < Vip.m_championRoadTimes, "You cannot begin the tower again today.");
        // This has to happen before Passed returns to 0 and the floors are replaced, because both
        // decide which chests are waiting and what they hold.
        Empty(WaitingChests());
        State.ResetsToday++;
        (State.Passed, State.Wear, State.Fighters) = (0, [], []);
        // The old defenders are handed over so that none of their bots is chosen again.
        LayOutFloors(State.Floors.ConvertAll(floor => floor.Defender));
        return Describe();
    }

    /// <summary>The adventure page shows how many are left before the tower is opened. Unless told otherwise it is all.</summary>
    [AtLogin(LoginPhase.Progress)]
    private void TellResets()
    {
        if (State.ResetsToday > 0 && Get<Levels>().IsOpen(SystemType.E_CHAMPION_ROAD))
            Push(E_CHAMPION_INFO_2501, Describe());
    }

    /// <summary>
    /// Only the count of resets is renewed; floors, wear and chests carry over to the next day.
    /// </summary>
    [Listens]
    private void RenewResets(NewDay _) => State.ResetsToday = 0;

    [Listens]
    private void Forget(CreatureRemoved removed) => State.Wear.Remove(removed.Card.id);

    [Listens]
    private void HideOthers(NeighboursFound found)
    {
        if (found.AreaId == TowerRules.AreaId)
            found.Spots.Clear();
    }

    /// <summary>
    /// Cards are matched by id and changed in place; one without a report stays as it is.
    /// </summary>
    private static void WearDown(List<Card> cards, List<Card> reported)
    {
        foreach (var card in cards)
        {
            if (reported.Find(fought => fought.id == card.id) is { } fought)
                TowerWear.Of(fought).ApplyTo(card);
        }
    }

    private void RequireStanding(List<Card> team) =>
        Require(AsClimbers(team).Exists(card => card.hp > 0), "All of your tower creatures have fainted.");

    /// <summary>Copies that know nothing of the wounds of the world, only of the tower's.</summary>
    private List<Card> AsClimbers(IEnumerable<Card> cards)
    {
        // Wear goes on after the copies are rested, since ApplyTo can only lower the HP and PP it
        // finds.
        var copies = AsRested(cards);
        copies.ForEach(copy => State.Wear.GetValueOrDefault(copy.id)?.ApplyTo(copy));
        return copies;
    }

    private List<Card> AsRested(IEnumerable<Card> cards)
    {
        var copies = Get<Matchmaking>().Present(cards, withTalents: false).defCards;
        copies.ForEach(copy => copy.Refresh(Tables));
        return copies;
    }

    /// <summary>
    /// Callers make sure that a floor is left. The tide is won if a single team member has the
    /// floor's element, even one that has fainted.
    /// </summary>
    private void PassFloor(List<Card> team)
    {
        var floor = State.Floors[State.Passed++];
        int element = TowerRules.ElementOf(floor.TideId);
        floor.IsTideWon = team.Exists(card => Get<Roster>().Species(card.cardId).HasElement(element));
    }

    private List<int> WaitingChests() =>
        [.. Enumerable.Range(0, State.Passed).Where(index => !State.Floors[index].IsChestTaken)];

    private GetChampionChestsSC Chests()
    {
        var chests = new GetChampionChestsSC();
        chests.rewardStatus.AddRange(State.Floors.Select(floor => floor.IsChestTaken ? 1 : 0));
        return chests;
    }

    /// <summary>
    /// Takes floor indexes, which the callers have checked to be passed and unopened. The marks are
    /// set before Chests is built, so the reply already shows these chests as taken. An empty list,
    /// as Reset may pass, marks nothing.
    /// </summary>
    private GetChampionChestsSC Empty(List<int> floors)
    {
        var contents = Inventory.Merge(
            floors.SelectMany(index =>
                Tables.Personality.m_localTowerRewardList[index].Contents(State.Floors[index].IsTideWon)
            )
        );
        floors.ForEach(index => State.Floors[index].IsChestTaken = true);
        Get<Inventory>().Grant(contents);
        var reply = Chests();
        reply.reward.AddRange(contents);
        return reply;
    }
}
