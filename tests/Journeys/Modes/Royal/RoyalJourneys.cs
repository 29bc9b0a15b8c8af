/*
 * Plays the two contests in which four sides fight each other, the herald's melee (HJDZ) and the
 * last stand (XZDD), from the lobby through search and battle to the settlement and back. InLobby
 * prepares a client for the last stand, while ShownScore and GainIn turn the texts of lobby and
 * settlement into numbers, so that the gain shown after a battle can be added to the score before
 * it. Leaving early costs 15 points and a match, and several tests kill or cut off a client to see
 * that this is settled once and holds nobody else up.
 */
using System.Globalization;
using static Fernreach.Journeys.Battle.TeamArranging;

namespace Fernreach.Journeys.Modes.Royal;

public sealed class RoyalJourneys
{
    private const string Find = "Find a match",
        Leave = "Settlement/Leave",
        Statistics = "Statistics/CloseButton";
    /// <summary>
    /// Given to waits that may have to outlast the herald's speech, a countdown or the replay of a
    /// turn.
    /// </summary>
    private const float Patience = 90;

    [Fact]
    public void The_herald_admits_to_a_melee_that_is_played_twice_and_counts()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        var ids = game.TeamIds();
        game.OpenContest("HJDZ").WaitFor("no friends until supper", Patience);
        // Space is pressed anew at every check, so the herald's speech may have any number of
        // lines.
        game.WaitUntil(() => game.Press(Key.Space).Sees(Find), "the lobby");
        // The first three of the adventure team are there to begin with.
        game.Click("Change team").Click($"{ids[2]}/Pet").Click("JxEnterGameUI/BackButton");
        // The click above took the third creature out, and two are not enough for a search. The
        // same click below puts it back.
        game.Click(Find).WaitFor("exactly three");
        game.Click("Change team").Click($"{ids[2]}/Pet").Click("JxEnterGameUI/BackButton");

        foreach (int left in new[] { 9, 8 })
        {
            int before = ShownScore(game);
            // The team on show is the one that fights.
            Assert.False(game.Click(Find).CanClick("Change team"));
            // The statistics lie over the settlement and are closed with a key after two seconds,
            // before the gain is read.
            game.FightUntil(Statistics).Pass(2).Press(Key.Space).WaitForGone(Statistics);
            // The gain has to be read before the settlement is left, as the lobby shows just the
            // new total.
            int gain = GainIn(game.TextOf("Player_0/RoyalLabel"));
            game.Click(Leave).WaitFor($"Matches left today: {left}");
            Assert.Equal(before + gain, ShownScore(game));
        }

        int score = ShownScore(game);
        // Opened directly this time, without the herald; score and count have to be there after a
        // fresh start.
        game.Restart()
            .Run(() => JxUIDataMgr.Instance.OpenUI(OpenUIStyle.OPENUI_ROYAL))
            .WaitFor("Matches left today: 8");
        Assert.Equal(score, ShownScore(game));
        Assert.True(game.Sees("item2/Have"));
    }

    [Fact]
    public void Last_stand_is_cancelled_played_and_deserted_which_earns_a_wait()
    {
        using var game = InLobby(Game.Start(PreparedSave.WellStocked).WithBots());
        // The first search is cancelled and the second played, yet 9 matches are left, so the
        // cancelled one did not count.
        game.Click(Find).Click("Cancel").Click(Find).FightUntil(Leave);
        int gain = GainIn(game.TextOf("Label_FightScore"));
        game.Click(Leave).WaitFor("Matches left today: 9");
        // A new player starts from 1000 points.
        Assert.Equal(1000 + gain, ShownScore(game));

        // The warning must name the wait before the player confirms, as giving up here counts as
        // desertion.
        game.Click(Find).AtChoice().Click("Give up").WaitFor("wait two minutes").Click("Confirm");
        game.WaitFor("(-15)").Click(Leave);
        game.WaitFor("Matches left today: 8")
            .Click(Find)
            .WaitFor("You left your last Grand Melee")
            .Click("UIRotal_Tips/ConfirmButton");
        game.Skip(Desertion.Wait).Click(Find).WaitFor("Everyone for themselves!", Patience);
    }

    [Fact]
    public void A_player_who_has_just_come_of_level_is_found_three_rivals()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            // The player gets the very level at which the contest opens, and the formation is set
            // on the server with three creatures of level 15.
            player.Get<Profile>().State.Level = player.Get<Levels>().OpeningLevel(SystemType.E_ROYAL_SD);
            player
                .Get<Formations>()
                .Set(
                    TeamType.E_TYPE_RoYAL_SD,
                    [
                        .. new[] { Kilnail, Puddlit, Kilnail }.Select(species =>
                            player.Get<Roster>().Grant(species, 15).id
                        ),
                    ]
                );
        });
        game.WithBots().OpenContest("XZDD").WaitFor("Matches left today: 10").Click(Find).AtChoice();

        var seats = game.Server.Edit(game.PlayerId, player => player.Get<Matchmaking>().Seat!.Match.Seats);
        // Rivals have to suit the player's 15: the average level of a seat's team may lie five
        // levels to either side. The player's own seat passes too.
        Assert.All(seats, seat => Assert.InRange(seat.Entry.defCards.Average(card => card.level), 10, 20));
    }

    [Fact]
    public void The_countdown_chooses_move_and_replacement_and_the_first_one_out_is_fourth()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // Both creatures of a team share level and move, so it does not matter which of them the
        // countdown picks.
        Card[] Team(int level, SkillId move) =>
            game.Server.Edit<Card[]>(game.PlayerId, player =>
                [player.Recruit(Kilnail, level, move), player.Recruit(Puddlit, level, move)]
            );
        // Two strong teams can do no harm, and the third fells the player's creatures with a blow at everybody.
        var match = new[] { game }.OpenBattleOfFour(
            ManySidedBattle.RoyalSD,
            [Team(2, SkillId.Tackle), Team(90, SkillId.Harden), Team(90, SkillId.Harden), Team(30, SkillId.Earthquake)]
        );
        // No move is chosen in this test: the countdown plays Kilnail's move, and after its fall
        // the replacement is open.
        game.AtChoice()
            .WaitFor("Time is up. Kilnail will try", Patience)
            .WaitFor(() => ManySidedDriver.Running!.IsReplacing, Patience);
        // A fallen creature must be replaced, so there is no way back out of this window.
        Assert.False(game.Sees("Cancel"));
        Assert.True(game.Sees("If time runs out, Puddlit goes in."));
        game.WaitFor(Leave, Patience);

        // Fourth place costs the same 15 points as desertion, which is why the check below also
        // asks whether the player counts as a deserter.
        Assert.Equal(-15, GainIn(game.TextOf("Label_FightScore")));
        game.WaitUntil(() => match.IsOver, "the settlement");
        Assert.Equal((4, false), (match.Seats[0].Place, RoyalReferee.HasDeserted(match.Seats[0])));
        Assert.True(game.Sees("Fourth place"));
    }

    [Fact]
    public void Two_players_meet_and_one_plays_on_when_the_other_is_killed_in_a_replay()
    {
        using var tamsin = InLobby(Game.Start(PreparedSave.WellStocked).WithBots());
        var odo = InLobby(tamsin.Join(PreparedSave.WellStocked, "Odo"));
        tamsin.Click(Find);
        odo.Click(Find).AtChoice().Answer();
        // Both have answered, so a second later the turn is being replayed, and that is when Odo's
        // client is killed.
        tamsin.AtChoice().Answer().Pass(1);

        odo.Restart();
        tamsin.WaitFor("Odo has left the battle.", Patience).FightUntil(Leave);
        odo.Click("Got it").OpenContest("XZDD").WaitFor("Matches left today: 9");
        // 1000 less 15: Odo's absence cost him one match and one penalty.
        Assert.Equal(985, ShownScore(odo));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_client_killed_in_the_search_or_in_a_choice_holds_nobody_up_and_is_settled_once(bool inSearch)
    {
        using var tamsin = InLobby(Game.Start(PreparedSave.WellStocked).WithBots());
        var odo = InLobby(tamsin.Join(PreparedSave.WellStocked, "Odo"));
        tamsin.Click(Find);
        odo.Click(Find).Pass(1);
        // In the search Odo is killed a second after he pressed the button; otherwise he first
        // reaches his choice and leaves it open.
        if (!inSearch)
            odo.AtChoice();

        odo.Restart(signIn: false);
        tamsin.AtChoice().Answer().WaitFor("Odo has left the battle.", Patience).AtChoice();
        // Odo is not signed in, so his record is read on the server. Settled twice, it would hold
        // 2 battles and 970 points.
        var record = tamsin.Server.Edit(odo.PlayerId, player => player.Get<SdRoyal>().State);
        Assert.Equal((1, 985), (record.Battles, record.Score));
    }

    [Fact]
    public void A_stopped_server_returns_the_player_to_a_lobby_that_can_be_closed()
    {
        using var game = InLobby(Game.Start(PreparedSave.WellStocked).WithBots());
        game.Click(Find).AtChoice();
        game.Server.StopListening();
        game.WaitFor(game.Wording("SERVER_DISCONNECTED"));
        game.Server.Listen();
        // The match that the outage broke off is not counted: all ten are left, and the last click
        // shows that the lobby still reacts.
        game.WaitFor("The match was called off.")
            .WaitFor(Find)
            .WaitFor("Matches left today: 10")
            .Click("JxRoyalMatch/BackButton");
    }

    [Fact]
    public void A_sample_of_the_live_soak_stays_in_step()
    {
        var trials = SoakRun.Plan().Everything().Where(trial => trial.Name.StartsWith("sequence")).Take(4);
        if (LiveSoakRun.Failures(trials, LiveSoak.Royal).FirstOrDefault() is { } failure)
            Assert.Fail(failure);
    }

    /// <summary>
    /// Waits for all ten matches, so it suits a player who has not fought in this contest today.
    /// </summary>
    private static Game InLobby(Game game) =>
        game.FieldTeam(TeamType.E_TYPE_RoYAL_SD, 3).OpenContest("XZDD").WaitFor("Matches left today: 10");

    /// <summary>
    /// Accepts "1,024" as 1024 where the comma parts thousands. Signs and spaces are not allowed
    /// and make it throw.
    /// </summary>
    private static int ShownScore(Game game) =>
        int.Parse(game.TextOf("PlayerInfo_0/Label_integral"), NumberStyles.AllowThousands);

    /// <summary>
    /// Takes what stands between the first pair of brackets: "985 (-15)" gives -15, and "(+24)"
    /// gives 24. A line without brackets throws.
    /// </summary>
    private static int GainIn(string scoreLine) => int.Parse(scoreLine.Split('(', ')')[1]);
}
