/*
 * Plays the two daily battle zones, the Treasure Grounds for gold and the Practice Grounds for
 * experience items, and checks that what the result window promises is what the player receives. A
 * test typically opens a zone, fights or sweeps, reads the amount through Earned and compares it
 * with the holdings. Attempts, records and VIP points live in the player's state, where Edit sets
 * them up so that limits can be reached without playing many battles.
 */
namespace Fernreach.Journeys.Modes.Zones;

public class ZoneJourneys
{
    private const int ExpDrop = 100800001;

    /// <summary>
    /// Waits for the result window first, so it can follow a battle directly. The thousands
    /// separators are taken out before parsing: "1,300" becomes 1300.
    /// </summary>
    private static int Earned(Game game) => int.Parse(game.WaitFor("Earned").TextOf("Earned").Replace(",", ""));

    [Fact]
    public void The_treasure_grounds_pay_what_their_result_says_and_are_played_again_from_it()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(7));
        int gold = game.Gold();
        game.OpenMode("Treasure Grounds").Click("Normal").WaitFor("Opens at level 20");
        game.Click("Challenge").InBattle().WaitFor("Turn 1/14").AtCommand().Click("skillBtn00").Pass(0.5f);
        // Half a second after the skill is chosen the counter must still stand at the first turn,
        // so the wait is given just one second.
        game.WaitFor("Turn 1/14", 1);
        game.PlayMatch();
        int first = Earned(game);
        Assert.InRange(first, 100, 1500);
        game.Click("Again").WaitFor("Turn 1/14", BattleSteps.TurnPatience).PlayChallenge();
        int second = Earned(game);
        // The first battle and one repeat use up the day's two attempts, so the third press is
        // refused.
        game.Click("Again").WaitFor("You have no attempts left today.");

        // Both payments must be there after a restart, each exactly as its result window stated
        // it.
        Assert.Equal(gold + first + second, game.Restart().Gold());
        game.OpenMode("Treasure Grounds")
            .WaitFor("Your best")
            .Click("Challenge")
            .WaitFor("A higher VIP level allows more.");

        game.Edit(player =>
            {
                // With this many points, five used attempts are the limit. The refusal must then
                // come without the hint at a higher VIP level.
                player.Get<VipStanding>().State.Points = 20_000;
                player.Get<RewardZones>().State.UsedToday[JxLocalRewardInstanceInfo.GoldZone] = 5;
            })
            .Restart()
            .OpenMode("Treasure Grounds")
            .Click("Challenge")
            .WaitFor("You have no attempts left today.");
        Assert.False(game.Sees("A higher VIP level"));
    }

    [Fact]
    public void The_practice_grounds_pay_for_every_turn()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(9));
        int drops = game.Held(ExpDrop);
        game.OpenMode("Practice Grounds").Click("Challenge").PlayChallenge();
        int earned = Earned(game);
        Assert.InRange(earned, 4000, 8000);
        game.Click("Again").WaitFor("Turn 1/7", BattleSteps.TurnPatience).AtCommand();
        game.Click("Give up").WaitFor("You keep what you have earned.").Click("Cancel");
        // Auto play carries the battle on after the cancelled surrender. An item must first lie on
        // the field and then be picked up, and the last wait allows for all seven turns.
        game.Run(() => JxBattleDataMgr.SetIsAutoPlay(true))
            .WaitFor(() => Scene.Find<JxBattleDroppingItem>() != null, BattleSteps.TurnPatience)
            .WaitFor(() => Scene.Find<JxDroppingItemPickUpAnim>() != null)
            .WaitFor("Turn 7/7", 7 * BattleSteps.TurnPatience);
        // As when a creature faints in the last turn, and another one has to come.
        game.Run(() => JxBattleDataMgr.m_staTurnCount = 8);
        Assert.False(game.Sees("Turn 8/7"));
        // One item stands for 1000 earned and the division drops the rest, so 7,400 gives 7 items.
        // The second battle is cut off by the restart and adds nothing to the expected count.
        Assert.Equal(drops + earned / 1000, game.Restart().Held(ExpDrop));
    }

    [Fact]
    public void An_answer_in_the_frame_of_the_press_still_begins_a_whole_battle()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 50);
        game.OpenMode("Treasure Grounds").Click("Fierce").Click("Challenge").InBattle().FightItOut().WaitFor("Earned");
        // What the press does, with the zone's reply overtaken by the battle's.
        game.Run(() =>
            {
                JxDupCoinOrExpWindow.RequestFight(JxLocalRewardInstanceInfo.GoldZone, 4);
                // Waiting inside the same Run lets the answers come in before BackToCity is
                // called. The leaving of the old battle must then not take the new one with it,
                // which the first turn and its command prompt show.
                BackgroundWork.WaitUntilIdle(TimeSpan.FromSeconds(30));
                JxBattleUICtrl.BackToCity();
            })
            .WaitFor("Turn 1/", BattleSteps.TurnPatience)
            .AtCommand();
    }

    [Fact]
    public void A_result_left_open_over_midnight_offers_the_attempts_of_the_new_day()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(9));
        // One of the two attempts is marked as used, so the battle that follows takes the last one
        // and the result shows 0 left.
        game.Edit(player => player.Get<RewardZones>().State.UsedToday[JxLocalRewardInstanceInfo.ExperienceZone] = 1);
        game.OpenMode("Practice Grounds").Click("Challenge").PlayChallenge().WaitFor("Earned");
        Assert.Equal("0", game.TextOf("CionOrExpDataSet/Left"));
        // The result window stays open while the day changes. Its count must go from 0 to 2 by the
        // pushes alone, and Again must then really start a battle.
        game.Skip(TimeSpan.FromDays(1)).FetchPushes();
        Assert.Equal("2", game.TextOf("CionOrExpDataSet/Left"));
        game.Click("Again").WaitFor("Turn 1/7", BattleSteps.TurnPatience);
    }

    [Fact]
    public void A_practice_partner_outlasts_a_strong_team_on_auto_play()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.OpenMode("Practice Grounds").Click("Normal").Click("Challenge").InBattle().FightItOut();
        // The exact total is the evidence that the partner lasted: the test does not look at the
        // partner itself.
        Assert.Equal(16_000, Earned(game));
    }

    [Fact]
    public void A_practice_partner_does_not_wear_itself_out_on_a_creature_that_it_cannot_bump()
    {
        const int Wispel = 170100055;
        // The team is replaced before the game starts, so the newly granted creature at level 20
        // fights alone.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [player.Get<Roster>().Grant(Wispel, 20).id])
        );
        game.OpenMode("Practice Grounds").Click("Easy").Click("Challenge").InBattle().FightItOut();
        Assert.Equal(8_000, Earned(game));
    }

    /// <summary>
    /// The last two numbers are the pay for one sweep with a record of 2. Two sweeps are made, so
    /// the first case expects 2600 gold and no items, the second no gold and 4 items.
    /// </summary>
    [Theory]
    [InlineData("Treasure Grounds", 171790001, 1300, 0)]
    [InlineData("Practice Grounds", 171790011, 0, 2)]
    public void A_sweep_pays_for_the_best_battle_once_more(string grounds, int boss, int gold, int drops)
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(9));
        var before = (game.Gold(), game.Held(ExpDrop));
        game.OpenMode(grounds).Click("Sweep").WaitFor("Earn something here in a battle first.");

        // A record is written in place of a battle won. The zone is then left and opened again, so
        // that the window is built with the record present.
        game.Edit(player => player.Get<RewardZones>().State.Records[boss] = 2).Click("BackButton");
        game.Click(grounds).Click("Sweep").WaitFor("Turns in your best battle").Click("Sweep again");
        game.WaitFor("Turns in your best battle");
        game.Click("Sweep again").WaitFor("You have no attempts left today.");
        Assert.Equal((before.Item1 + 2 * gold, before.Item2 + 2 * drops), (game.Restart().Gold(), game.Held(ExpDrop)));
    }

    [Fact]
    public void A_team_that_faints_at_once_carries_no_gold_out()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 50);
        int gold = game.Gold();
        game.OpenMode("Treasure Grounds").Click("Fierce").Click("Challenge").InBattle().FightItOut();
        // The tuple is evaluated from left to right, so Earned waits for the result before the
        // gold is read.
        Assert.Equal((0, gold), (Earned(game), game.Gold()));
    }
}
