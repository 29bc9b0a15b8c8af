/*
 * Plays the tower mode through its window and its walkable scene: fights, sweeps, chests, the
 * reset and the HP that carries over. A test starts its own game from a prepared save and drives
 * it by element names and visible texts in chained calls. Edit reaches the player's state, such as
 * TowerClimb and Formations, while Read and Run reach the client's own objects, so a test can set
 * up one side and check the other. The waits between clicks keep the steps in order, and a Restart
 * before an assertion shows that the result outlives the session.
 */
namespace Fernreach.Journeys.Modes.Tower;

public class TowerJourneys
{
    private const string Tower = "Champion Tower";

    /// <summary>
    /// Needs the tower window open, because the instance is dereferenced without a check.
    /// ConvertAll builds a new list of plain numbers, so the caller compares a snapshot.
    /// </summary>
    private static List<int> WindowHp(Game game) =>
        game.Read(() => JxElfexpeditionMgr.instance!.cardList.ConvertAll(card => card.hp));

    [Fact]
    public void A_floor_is_won_from_the_window_and_the_next_in_the_scene_with_the_HP_that_was_left()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(12)).WithBots();
        var home = game.OnFoot().PlayerPosition();
        var health = game.Team().ConvertAll(card => card.hp);
        game.OpenMode(Tower).Click("Challenge").PlayChallenge().LeaveBattle().WaitFor("FloorTitle");
        Assert.Equal("Floor 2", game.TextOf("FloorTitle"));
        // Whatever the battle did, the lead goes on with exactly this much.
        game.Edit(player =>
        {
            // Wear is kept by card id and apart from the creature's own HP. With 50 HP at the
            // start the lead would enter the next battle with 47, while the adventure team still
            // shows 50 at the end.
            var wear = player.Get<TowerClimb>().State.Wear;
            long lead = player.Get<Formations>().Members()[0].id;
            wear[lead] = wear[lead] with { Hp = health[0] - 3 };
        });

        game.WalkTheTower().WaitFor("Floor 2/15");
        int gold = game.Gold();
        var chest = game.Read(() => Scene.Find("Chest1")!.Position);
        // The player stops one unit short of the chest and then clicks it. Its disappearance is
        // the sign that the claim went through, so the gold is compared only after that.
        game.WalkTo(chest with { Z = chest.Z - 1 }).ClickWorld(chest).WaitFor(() => Scene.Find("Chest1") == null);
        Assert.Equal(gold + 300, game.Gold());

        // Defenders are numbered from the first floor's, so an offset of 1 is floor 2, the same
        // one as names[1] below.
        var defender = game.Read(() =>
            JxSceneMgr.Instance!.GetSceneNpcInfo(ChallengeSteps.FirstTowerNpc + 1)!.GetBasePosition()
        );
        game.OnFoot().Hold(Key.D, 3);
        Assert.True(game.PlayerPosition().X < defender.X, "An unbeaten defender bars the way.");
        var names = Defenders();
        // The names must differ, or seeing names[1] in the talk would not show which defender is
        // speaking.
        Assert.Equal(names.Distinct(), names);
        game.ClickWorld(defender + Vector3.UnitY)
            .WaitUntil(() => game.VisibleTexts.Contains(names[1]), "a talk under the defender's own name")
            .HearOut()
            .InBattle();
        Assert.Equal(health[0] - 3, game.Read(() => (int)JxBattleEntityManager.GetCurrPlayerEntity()!.GetCurrHp()));
        game.PlayMatch().LeaveBattle().HearOut().WaitFor("Floor 3/15");

        game.OnFoot().Click("Leave").WaitFor("Adventure", seconds: 60).OnFoot();
        Assert.True(Vector3.Distance(home, game.PlayerPosition()) < 1);
        // The tower's wear must not leak into the adventure team: its HP equals the values taken
        // before the first fight, even after a restart.
        Assert.Equal(health, game.Restart().Team().ConvertAll(card => card.hp));
        Assert.Equal("Floor 3", game.OpenMode(Tower).TextOf("FloorTitle"));

        // Sends the reset request directly, without the window's button. The new climb must draw
        // new defenders: not one name from the old list may turn up on any floor.
        game.Run(() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CHAMPION_RESET_2506, 0)).WaitFor("Reset (0)");
        Assert.Empty(names.Intersect(Defenders()));

        // Collects the names from the player's state in floor order, so index 0 is floor 1. A call
        // after the reset gives the new set.
        List<string?> Defenders()
        {
            List<string?> names = [];
            game.Edit(player =>
                names.AddRange(player.Get<TowerClimb>().State.Floors.Select(floor => floor.Defender.name))
            );
            return names;
        }
    }

    [Fact]
    public void The_tower_is_swept_emptied_and_reset_once_a_day()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var (gold, crystals) = (game.Gold(), game.Crystals());
        game.OpenMode(Tower).Click("Sweep").Click("Confirm").Settle();
        // The sweep passes six floors for 20 crystals, which leaves floor 7 as the next. A second
        // sweep from there is refused, since it reaches no higher than floor 6.
        Assert.Equal(("Floor 7", crystals - 20), (game.TextOf("FloorTitle"), game.Crystals()));
        game.Click("Floor9").WaitFor("Floor 7 is next");
        // With chests still unclaimed the reset button leads to a reminder and not to the
        // confirmation, so the chests are emptied before the reset is tried again.
        game.Click("Sweep").WaitFor("no higher than floor 6").Click("Reset (1)").WaitFor("Claim your chests");
        game.Click("Claim all").WaitFor("Nothing");
        // Asks for a chest that Claim all has already emptied. The gold is compared after this
        // refusal, so a chest paid twice would break the total of 3300.
        game.Run(() =>
                HttpMgr.HttpCmdWaitingRequest(
                    ProtocolId.E_CHAMPION_REWARD_GET_2504,
                    new GetChampionChestsCS { chestId = 1 }
                )
            )
            .WaitFor("You have opened this chest already.");
        Assert.Equal(gold + 3300, game.Gold());

        game.Click("Reset (1)").WaitFor("Resets left today: 1").Click("Confirm").WaitFor("Reset (0)");
        Assert.Equal("0", game.Restart().Click("Adventure").WaitFor("Resets left").TextOf("GJZL/Count"));
        game.ClickTile(Tower).Settle().Click("Reset (0)").WaitFor("You cannot begin the tower again today.");
        Assert.Equal("Floor 1", game.TextOf("FloorTitle"));
        // Skipping a day gives back the one reset. The tile's count and the window's button are
        // both checked, as each shows the number for itself.
        game.Skip(TimeSpan.FromDays(1)).Restart().Click("Adventure").WaitFor("Resets left");
        Assert.Equal("1", game.TextOf("GJZL/Count"));
        game.ClickTile(Tower).WaitFor("Reset (1)");
    }

    [Fact]
    public void In_the_scene_the_team_is_reordered_floors_are_swept_and_a_restart_resumes_there()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var team = game.TeamIds();
        game.OpenMode(Tower).WalkTheTower().Pass(4);
        Assert.Empty(game.TextProblems);
        game.Drag("Team/1/Have", new Vector2(130, 0)).Settle();
        game.Click("Sweep").Click("Confirm").WaitFor("Floor 7/15");
        game.Restart().WaitFor("Floor 7/15", seconds: 60);
        // The drag puts the second creature in the lead, and the order is read after the restart,
        // so it must have been kept and not just shown.
        Assert.Equal(team[1], game.Read(() => JxChampionLoadMgr.instance!.cardList[0].id));

        // An offset of 9 is the defender of floor 10, while floor 7 is the next to beat, so he
        // refuses to fight. Visiting him by call spares the walk past the floors between.
        game.OnFoot().Run(() => JxSceneMgr.Instance!.GetNpcController(ChallengeSteps.FirstTowerNpc + 9)!.VisitNpc());
        game.WaitFor("The floors below me come first.").HearOut().OnFoot();
        game.Click("Reset (1)").Click("Confirm").WaitFor("Floor 1/15").Click("Leave").WaitFor("Adventure", seconds: 60);
    }

    [Fact]
    public void Nobody_at_the_top_speaks_of_tomorrow_while_a_reset_is_left_today()
    {
        const int Finial = 110410621;
        using var game = Game.Start(PreparedSave.WellStocked).OpenMode(Tower);
        game.Edit(player => player.Get<TowerClimb>().State.Passed = 15);
        game.Restart().OpenMode(Tower).WalkTheTower().WaitFor("Reset (1)");
        // The two seconds after his greeting leave time for a further line to appear; checking at
        // once could miss it.
        game.TalkTo(Finial).WaitFor("All the way up!").Pass(2);
        Assert.False(game.Sees("Tomorrow"));
    }

    [Fact]
    public void A_beaten_team_stays_down_and_so_do_the_defenders_it_felled()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OpenMode(Tower);
        game.Edit(player =>
        {
            var (teams, tower) = (player.Get<Formations>(), player.Get<TowerClimb>().State);
            var weakest = player.Get<Roster>().All.MinBy(card => card.level)!;
            weakest.level = 9;
            // A team of one creature at level 9 is meant to lose. Passed = 14 makes floor 15 the
            // next, which is Floors[14], and its first defender is already down, so the test can
            // see that both sides keep their losses.
            teams.Set(TeamType.E_TYPE_CHAMPION, [weakest.id]);
            tower.Passed = 14;
            tower.Floors[14].Defender.defCards[0].hp = 0;
        });
        game.Restart().OpenMode(Tower).Click("Challenge").InBattle().FightItOut();
        Assert.False(game.HasWon());
        game.LeaveBattle().Click("Challenge").WaitFor("All of your tower creatures have fainted.");
        Assert.Equal([0], WindowHp(game));
        Assert.Equal(0, game.Read(() => JxElfexpeditionMgr.instance!.mChampionTarget!.defCards[0].hp));

        // A fresh creature takes over, against the first defender that still stands.
        game.Click("ChangeTeam").Pass(0.5f);
        // The fainted creature still holds the first place on the board with an empty bar, until
        // the pick from the list replaces it.
        Assert.Equal(0, game.Read(() => Scene.Find<FormationBoard>()!.m_places[0].Child<Slider>("Blood").Value));
        game.Click("List/Pet", 0).Click("Done").Settle();
        game.Click("Challenge").InBattle();
        // Level 45 shows that the fresh creature is fighting and not the one set to level 9. The
        // enemy's HP above zero shows that the felled first defender was passed over.
        Assert.Equal(45, game.Read(() => JxBattleEntityManager.GetCurrPlayerEntity()!.m_cardInfo.level));
        Assert.True(game.Read(() => JxBattleEntityManager.m_staCurrEnemyEntity!.GetCurrHp() > 0));
    }

    [Fact]
    public void The_team_of_the_terraces_follows_the_adventure_team_and_its_win_counts()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OpenMode(Tower).WalkTheTower().Pass(4);
        var team = game.TeamIds();
        // The last member leaves the adventure team, so a team of A, B, C must show as A, B on the
        // terraces.
        long lent = team[^1];
        game.Run(() => JxTeamsData.SharedInstance.TakeOffPveTeam([JxCharacterDataMgr.SharedInstance.GetPbCard(lent)!]))
            .Settle();
        Assert.Equal(team[..^1], Shown());

        // It comes home while the player is talking to the defender.
        game.OnFoot().Run(() => JxSceneMgr.Instance!.GetNpcController(ChallengeSteps.FirstTowerNpc)!.VisitNpc());
        // The team is made whole between the start of the talk and the battle. The win must still
        // count and move the climb to floor 2, with the full team shown in its old order.
        game.InTalk().Edit(player => player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [.. team]));
        game.HearOut().InBattle().PlayMatch().LeaveBattle().HearOut().WaitFor("Floor 2/15");
        Assert.Equal(team, Shown());

        List<long> Shown() => game.Read(() => JxChampionLoadMgr.instance!.cardList.ConvertAll(card => card.id));
    }
}
