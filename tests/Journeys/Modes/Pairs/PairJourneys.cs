/*
 * Plays the contest for pairs through the client's own windows, either with one client and a
 * simulated partner or with two clients, Tamsin as captain and Odo as mate. The path runs from the
 * room through an invitation and the mate's readiness to the search, the battle, the result page
 * and back to the room. Two clients share one server, so the order of the calls between them is
 * the scenario itself, and a wait on one side often has to come before a click on the other. The
 * checks compare what the two screens show, the score, and the matches left, of which a fresh day
 * has ten.
 */
namespace Fernreach.Journeys.Modes.Pairs;

public sealed class PairJourneys
{
    /// <summary>
    /// Find is pressed after Ready has appeared, because a search without a ready partner is
    /// refused.
    /// </summary>
    private const string Find = "Find a match",
        Result = "PairResult/Next",
        Ready = "Right/PrepareState",
        MateScore = "Right/ScoreSet/Value";

    [Fact]
    public void With_a_simulated_mate_two_battles_are_played_and_count()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        var ids = game.TeamIds();
        game.OpenContest("TEAM_PVP").Click(Find).WaitFor("You need a partner who is ready.");
        game.Click("Guests/Invite").WaitFor(Ready);
        game.Click("Left/Adjust").Click($"{ids[0]}/Pet").Click($"{ids[1]}/Pet").Click("JxEnterGameUI/BackButton");
        // This search is called off before a battle, and the first round below still ends with 9
        // left, so a cancelled search uses up no match.
        game.Click(Find).Click("CancelMatch").WaitForGone("PreparePanel/Time");

        foreach (int left in new[] { 9, 8 })
        {
            // The mate's score is read before the battle, so that a room which still shows the old
            // one afterwards fails the last check of the round.
            string mateScore = game.WaitFor(Ready).TextOf(MateScore);
            game.Click(Find).FightUntil(Result).Click(Result);
            string line = game.WaitFor("comes by mail").TextOf("Own/Score");
            game.Click("PairFinish/Leave").WaitFor($"Matches left today: {left}");
            // The line was read on the result page, which is gone by now. The space after the
            // score keeps a shown 102 from matching "Score: 1024".
            Assert.StartsWith($"Score: {ShownScore(game)} ", line);
            Assert.NotEqual(mateScore, game.TextOf(MateScore));
        }

        string score = ShownScore(game);
        game.Restart().OpenContest("TEAM_PVP").WaitFor("Invite a partner").WaitFor("Matches left today: 8");
        Assert.Equal(score, ShownScore(game));
    }

    [Fact]
    public void Two_friends_come_together_fight_as_mates_and_the_room_changes_hands()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked).WithBots().FieldTeam(TeamType.E_TYPE_TEAM_PVP, 1);
        var odo = tamsin.Join(PreparedSave.WellStocked, "Odo").FieldTeam(TeamType.E_TYPE_TEAM_PVP, 2);
        string invite = $"Guest{odo.PlayerId}/Invite";
        tamsin.Befriend(odo).OpenContest("TEAM_PVP").Click(invite);
        // The first invitation is declined from the list, which is empty then; the second is
        // declined and the window closed; the third is accepted in Join.
        odo.Click("TeamInvite").Click("Decline").WaitFor("Nobody has invited you.");
        // The window shows the next one when it comes.
        tamsin.Click(invite);
        odo.Click("Decline").Click("BeInviteWin/CloseButton").WaitForGone("TeamInvite");
        Join();
        // Odo is in the room here but has not said that he is ready, so the search is refused just
        // as it is without a partner.
        tamsin.Click(Find).WaitFor("You need a partner who is ready.").Click("Kick");
        odo.WaitFor("The leader has sent you away.");
        Join();

        Assert.False(odo.Sees("Left/Adjust"));
        odo.Click("I'm ready");
        tamsin.WaitFor(Ready).Click(Find);
        // The mate's click does not end the search, and the battle follows from it.
        odo.Click("CancelMatch").WaitFor("Only the leader");
        Game[] pair = [tamsin, odo];
        pair.FightUntil(Result);
        // Who wins is left open; mates must merely read the same outcome.
        Assert.Equal(tamsin.Sees("PairResult/Won"), odo.Sees("PairResult/Won"));

        // The captain is gone before the mate has left the result.
        tamsin
            .Click(Result)
            .Click("PairFinish/Leave")
            .WaitFor("Right/NoPrepareState")
            .Click("TeamPvpUIWindow/BackButton");
        // The pause puts Odo's first click well after the captain's departure. He then finds the
        // room without a partner and, below, his own name on its left side.
        odo.Pass(2)
            .Click(Result)
            .Click("PairFinish/Leave")
            .WaitFor("Invite a partner")
            .WaitFor("Matches left today: 9");
        Assert.Equal("Odo", odo.TextOf("Left/NameSet/Label"));

        // Needs Tamsin in the room and Odo outside it. It returns when both screens show him as a
        // mate who is not ready yet, so it can be used again after he was sent away.
        void Join()
        {
            tamsin.Click(invite);
            odo.Click("TeamInvite").Click("invites0/Agree").WaitFor("I'm ready");
            tamsin.WaitFor("Right/NoPrepareState");
        }
    }

    [Fact]
    public void A_friend_who_looks_for_a_partner_too_joins_from_their_own_room()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.Befriend(odo).OpenContest("TEAM_PVP");
        odo.OpenContest("TEAM_PVP").WaitFor("Invite a partner");
        tamsin.Click($"Guest{odo.PlayerId}/Invite");

        // Odo has the contest open already, so the invitation is accepted without a click on
        // TeamInvite.
        odo.Click("invites0/Agree").WaitFor("I'm ready");
        tamsin.WaitFor("Right/NoPrepareState");
    }

    [Fact]
    public void A_mate_who_gives_up_loses_and_the_other_fights_on()
    {
        using var tamsin = Game.Start(PreparedSave.FirstRoute);
        var odo = tamsin.Join(PreparedSave.FirstRoute, "Odo");
        // The battle is opened directly, without room or search. Two clients take part in a battle
        // of four teams.
        var match = new[] { tamsin, odo }.OpenBattleOfFour(
            ManySidedBattle.Pairs,
            SoakRun.Plan().RandomBattle(2).FourTeams()
        );

        // Odo is brought to his choice and leaves it open, which is why Tamsin's answer has to
        // wait for him.
        odo.AtChoice();
        tamsin.AtChoice().Answer().WaitFor("Waiting for Odo");
        odo.Click("Give up").Click("Confirm").Click(Result).WaitFor("(-12)");
        tamsin.WaitFor("Odo has left the battle.", BattleSteps.TurnPatience).AtChoice();
        Assert.Equal("Odo has left the battle.", tamsin.TextOf("Departure/Note/Text"));
        tamsin.FightUntil(Result).WaitFor("left the battle");
        // Odo is the second of the clients handed in, hence seat 1. Place 2 is the losing side,
        // though Tamsin fought on after he had gone.
        Assert.Equal((2, true), (match.Seats[1].Place, match.IsOver));
    }

    [Fact]
    public void A_mate_killed_in_the_search_costs_the_captain_nothing()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked).WithBots().FieldTeam(TeamType.E_TYPE_TEAM_PVP, 1);
        var odo = tamsin.Join(PreparedSave.WellStocked, "Odo").FieldTeam(TeamType.E_TYPE_TEAM_PVP, 1);
        tamsin.Befriend(odo).OpenContest("TEAM_PVP").Click($"Guest{odo.PlayerId}/Invite");
        odo.Click("TeamInvite").Click("invites0/Agree").Click("I'm ready");
        // CancelMatch shows that the search is running; if Odo were killed earlier, this would
        // test the room and not the search.
        tamsin.WaitFor(Ready).Click(Find).WaitFor("CancelMatch");

        // Without signing in again Odo stays away, so that his return cannot hide how the room
        // treats his absence.
        odo.Restart(signIn: false);
        tamsin.WaitFor("The match was called off", 30).WaitFor("Invite a partner", 30);
        Assert.True(tamsin.Sees("Matches left today: 10"));
    }

    [Fact]
    public void A_mate_who_quits_the_game_in_the_battle_is_not_waited_for_in_the_room_and_one_who_gives_up_is_still_there()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked).WithBots().FieldTeam(TeamType.E_TYPE_TEAM_PVP, 1);
        var odo = tamsin.Join(PreparedSave.WellStocked, "Odo").FieldTeam(TeamType.E_TYPE_TEAM_PVP, 1);
        tamsin.Befriend(odo).OpenContest("TEAM_PVP").Click($"Guest{odo.PlayerId}/Invite");
        odo.Click("TeamInvite").Click("invites0/Agree");
        Begin();
        odo.Click("Give up").Click("Confirm").WaitFor(Result);
        Leave();
        // Odo still stands on his result page. Eight seconds are as long as the wait at the end,
        // in which the room does give up a mate who quit.
        Assert.True(tamsin.Pass(8).Sees("Right/NoPrepareState"));
        odo.Click(Result).Click("PairFinish/Leave");

        Begin();
        odo.Restart(signIn: false);
        Leave();
        tamsin.WaitFor("Invite a partner", 8);

        // Needs both players in the room, and returns when both have a choice to make, so that
        // either can give up at once.
        void Begin()
        {
            odo.Click("I'm ready");
            tamsin.WaitFor(Ready).Click(Find).AtChoice();
            odo.AtChoice();
        }

        void Leave() => tamsin.Click("Give up").Click("Confirm").Click(Result).Click("PairFinish/Leave");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_mate_who_was_cut_off_finds_the_room_unless_they_were_waited_for_which_they_read(bool isWaitedFor)
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked).WithBots().FieldTeam(TeamType.E_TYPE_TEAM_PVP, 1);
        var odo = tamsin.Join(PreparedSave.WellStocked, "Odo").FieldTeam(TeamType.E_TYPE_TEAM_PVP, 1);
        tamsin.Befriend(odo).OpenContest("TEAM_PVP").Click($"Guest{odo.PlayerId}/Invite");
        odo.Click("TeamInvite").Click("invites0/Agree").Click("I'm ready");
        tamsin.WaitFor(Ready).Click(Find).AtChoice();
        odo.AtChoice().Unplug();
        // When Tamsin gives up, Odo is waited for while he is out of reach, and he loses his
        // place. Otherwise she does nothing, and he finds the room on his return.
        if (isWaitedFor)
            tamsin.Click("Give up").Click("Confirm");
        odo.Pass(15).PlugIn().Click(Result).Click("PairFinish/Leave");
        odo.WaitFor(isWaitedFor ? "You were out of reach for too long" : "I'm ready");
    }

    [Fact]
    public void A_stopped_server_returns_the_player_to_the_room()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots().FieldTeam(TeamType.E_TYPE_TEAM_PVP, 1);
        game.PairUp().Click(Find).AtChoice();
        game.Server.StopListening();
        // The client must have noticed the loss before the server listens again, or the outage
        // might pass unseen.
        game.WaitFor(game.Wording("SERVER_DISCONNECTED"));
        game.Server.Listen();
        game.WaitFor("The match was called off.")
            .WaitFor(Find)
            .WaitFor("Matches left today: 10")
            .Click("TeamPvpUIWindow/BackButton");
    }

    [Fact]
    public void A_sample_of_the_live_soak_stays_in_step()
    {
        // The first failure found becomes the message of the test; without one it passes.
        if (LiveSoakRun.Failures([SoakRun.Plan().RandomDuel(1)], LiveSoak.Pair).FirstOrDefault() is { } failure)
            Assert.Fail(failure);
    }

    /// <summary>
    /// The score stays text, good for comparing as a whole but not for reckoning.
    /// </summary>
    private static string ShownScore(Game game) => game.TextOf("Left/ScoreSet/Value");
}
