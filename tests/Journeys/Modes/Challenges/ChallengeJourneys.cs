/*
 * Plays friend challenges through running clients: sending and answering one, the room where both
 * get ready, the battle, and the ways out. A test starts a game with its own server and, where it
 * needs a human opponent, joins a second client to it. Meet is the common way into the room and
 * hands back the second client once both are inside. What the screen says is checked by waiting
 * for text, while IsEngaged and Standing read the server's own state, so a player whose window has
 * closed but who is still held by a duel is found out. Waits with a number are limits in seconds,
 * and several are chosen just above the minute a challenge or a room lasts.
 */
namespace Fernreach.Journeys.Modes.Challenges;

public sealed class ChallengeJourneys
{
    /// <summary>
    /// Meet fields this formation for both players, whereas the test against a bot sets only the
    /// adventure formation.
    /// </summary>
    private const TeamType Team = TeamType.E_TYPE_REAL_PVP;

    [Fact]
    public void A_bot_accepts_and_fights_the_adventure_team_for_no_score_and_no_pay()
    {
        // Cuts the adventure formation down to one creature, its fourth member (index 3), so that
        // formation alone decides whom the player brings.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
                player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [player.Get<Formations>().Members()[3].id])
            )
            .WithBots();
        // The standing is taken before the challenge goes out, because the check after the battle
        // compares against it. The bot is looked up on the server's dispatcher, where a Call is at
        // hand.
        var (bot, before) = (game.Server.Dispatcher.Run(call => BotLike(call, game.PlayerId)), Standing(game));

        // Nobody speaks to the player at the end of an automatic walk while they wait for the answer.
        game.Run(() => JxMainPlayerController.SharedInstance!.SeekNpc(TalkingSteps.TownNurse))
            .SendChallenge(bot)
            .WaitFor("FriendFightWaittingWindow_UI_Root")
            .Pass(0.2f);
        // The walk to the nurse was still under way when the challenge went out, so standing still
        // here shows that the waiting window ended it.
        Assert.False(game.Read(() => JxMainPlayerController.SharedInstance!.isMove));
        game.Click("Prepare").AtVersus().PlayMatch().WaitFor("Well fought!").LeaveBattle().WaitFor("Prepare");

        Assert.Equal(before, Standing(game));
        // Having fought once, the player lets the next countdown in the room run out. 70 seconds
        // leaves ten over the minute it lasts.
        game.WaitFor("The time to get ready has run out.", 70).Click("Got it").WaitFor("Company/Sparring");
        Assert.False(IsEngaged(game.FetchPushes()));
    }

    [Fact]
    public void A_challenge_is_declined_withdrawn_left_to_lapse_and_kept_off_by_the_shield()
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        var second = first.Join(PreparedSave.WellStocked, "Rival");

        // With no challenge waiting, this button sends one. When the other player has already sent
        // one, the same button takes it up, as a later test relies on.
        first.Click("InteractionBtn3");
        // A double click opens the tips and shuts them again, so the entry beneath must not be
        // clickable. The single click that follows leaves them open.
        second.WaitFor("Challenges waiting: 1").Pass(0.5f).DoubleClick("Sparring/ShowTips").Pass(0.5f);
        Assert.False(second.CanClick("Slit/Tips"));
        second.Click("Sparring/ShowTips").Pass(0.5f).Click("Slit/Tips").Click("Decline");
        first.WaitFor("Your challenge was declined.").WaitForGone("Cancel");

        // Sending one back and cancelling at once covers withdrawal. The first player then finds
        // an entry that offers to challenge back instead of one to accept.
        second.Click("Challenge back").Click("Cancel");
        first.OpenChallenges().WaitFor("Challenge back");

        second.SendChallenge(first.PlayerId);
        // Nobody answers, so the challenge lapses after about a minute. The limit of 65 leaves a
        // little over, and the buttons must go on both sides: Accept here and Cancel at the
        // sender.
        first.WaitFor("Accept").WaitFor("This challenge has lapsed.", 65).WaitForGone("Accept");
        second.WaitForGone("Cancel");

        // Restarting and signing in again shows that the shield is kept beyond the running client.
        // The checkmark proves the display, and the refused challenge after it proves the effect.
        first.Click("Shield").FetchPushes().Restart().OpenChallenges();
        Assert.True(first.Sees("Shield/Checkmark"));
        second.SendChallenge(first.PlayerId).WaitFor("takes no challenges");
    }

    [Fact]
    public void A_challenge_that_lapses_during_a_battle_is_told_of_afterwards()
    {
        using var busy = Game.Start(PreparedSave.WellStocked);
        var friend = busy.Join(PreparedSave.WellStocked, "Rival");
        busy.FightWild();
        // The sender's wait ends by itself while the other is still in the wild battle. Only after
        // fleeing does the challenged player read of it.
        friend.SendChallenge(busy.PlayerId).WaitFor("Waiting for an answer").WaitForGone("Waiting for an answer", 70);
        busy.Click("Flee").WaitFor("Rival challenged you while you were in a battle.", 30);
    }

    [Fact]
    public void An_accepted_challenge_is_fought_twice_and_the_one_who_stays_is_told()
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        var second = Meet(first);

        // Getting ready, taking it back and getting ready again must end as ready, which the
        // second player's message confirms.
        first.Click("Prepare").WaitFor("Waiting for your opponent").Click("CancelPrepare").Click("Prepare");
        second.WaitFor("Your opponent is ready");
        // A battle may outlast the minute in which to get ready for it.
        second.Click("Prepare").AtCommand().Pass(65).AtCommand();
        // What the other one reads, or is asked, does not lie over the result.
        first.AtCommand().Click("skillBtn00/DescBtn").WaitFor("SkillShortcutShowWindow");
        // The loser gives up while the winner still has a skill description open, so the result
        // has to show in spite of that window.
        second.Click("Give up").Click("Confirm");
        // The text matches any countdown from 00:50 to 00:59. The battle alone took more than 65
        // seconds, so only a minute begun afresh for the second round can show it.
        first.WaitFor("Won", 30).LeaveBattle().WaitFor("Get ready: 00:5").Click("Prepare");
        // The question about giving up is left unanswered on purpose. The first player gives up
        // instead, and the second must still get to see the victory with that question open.
        second.Click("Prepare").AtCommand().Click("Give up").WaitFor("A friendly battle counts for nothing.");
        first.AtCommand().Click("Give up").Click("Confirm").WaitFor("Prepare").Click("PrivatePvpWindow/BackButton");

        second.WaitFor("Won", 30).Pass(2);
        // The first player has left the room while the second still looks at the result. The
        // notice has to wait until the result is closed, so it is looked for once here and again
        // after leaving.
        Assert.False(second.Sees("Your opponent has left."));
        second.LeaveBattle().WaitFor("Your opponent has left.").Click("Got it").WaitFor("Company/Sparring");
        Assert.False(IsEngaged(first) || IsEngaged(second));
    }

    [Fact]
    public void A_challenge_answered_by_another_leaves_the_button_alive_and_one_taken_back_too_late_says_so()
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        var second = first.Join(PreparedSave.WellStocked, "Rival");
        second.SendChallenge(first.PlayerId);
        // The challenge is taken up with the button on the other player and not from the list.
        // Whether that button still works is tried after the room has closed, by sending a new
        // challenge with it.
        first.WaitFor("Challenges waiting: 1").Click("InteractionBtn3").WaitFor("Prepare");
        second.WaitFor("Prepare").Click("PrivatePvpWindow/BackButton");
        first.WaitFor("Your opponent has left.").Click("Got it").OnFoot().Click("InteractionBtn3");
        second.OpenChallenges().WaitFor("Accept");

        // Accepting through the data manager leaves the sender's waiting window up for the next
        // click, so the acceptance and the withdrawal cross each other.
        second.Run(() => AnswerFirst(ReplyType.Accept));
        first.Click("FriendFightWaittingWindow_UI_Root/Cancel");
        second.WaitFor("This challenge was withdrawn.").Click("Got it").WaitForGone("PrivatePvpWindow");
        // Three seconds give a late message time to arrive, since a check that something is absent
        // proves little when made at once.
        first.Pass(3);
        Assert.False(first.Sees("Your opponent has left.") || first.Sees("PrivatePvpWindow"));
        Assert.False(IsEngaged(first) || IsEngaged(second));
    }

    [Fact]
    public void Whoever_leaves_as_the_match_begins_is_free_and_so_is_the_other()
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        var second = Meet(first);
        first.Click("Prepare");
        // Ends the second player's preparation directly, then watches the server until the first
        // player counts as busy with a match. Closing the first window at that moment hits the gap
        // between the match being made and the battle.
        second
            .WaitFor("Your opponent is ready")
            .Run(() => Scene.Find<JxPrivatePvpWindow>()!.DoPrepareFinEvent())
            .WaitUntil(
                () => first.Server.Edit(first.PlayerId, player => player.Get<Matchmaking>().IsBusy),
                "the match"
            );
        first.Run(() => Scene.Find<JxPrivatePvpWindow>()!.CloseWindow()).Settle();
        Assert.False(IsEngaged(first) || IsEngaged(second));
        second.WaitFor("Got it", 20);
    }

    [Fact]
    public void A_player_whose_opponent_is_killed_in_the_room_is_told()
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        // Stopping the client without signing in again sends no goodbye from the room, so the
        // server has to notice the silence. That is why the other player is given up to 50
        // seconds.
        var second = Meet(first).Restart(signIn: false);

        first.WaitFor("Your opponent has left.", 50).Click("Got it").WaitFor("Company/Sparring");
        Assert.False(IsEngaged(second.SignIn()));
    }

    [Fact]
    public void Whoever_quits_the_game_in_a_spar_is_not_waited_for_in_its_room_and_whoever_gives_up_is_still_there()
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        var second = Meet(first);
        second.Click("Prepare");
        first.Click("Prepare").AtCommand();
        second.AtCommand().Click("Give up").Click("Confirm").WaitFor("Prepare");
        // Lingers on the result while the opponent is already back in the room, then stays there
        // for eight seconds more. No notice of leaving may end the room, or the second round could
        // not begin.
        first.WaitFor("Continue", 20).Pass(5).Click("Continue").WaitFor("Prepare").Pass(8);
        second.Click("Prepare");
        first.Click("Prepare").AtCommand();
        second.AtCommand().Restart(signIn: false);
        // Three seconds is far less than the 50 allowed for a silent opponent in the room, so the
        // departure must already be known when the result closes.
        first.WaitFor("Continue", 20).Pass(5).Click("Continue").WaitFor("Your opponent has left.", 3);
    }

    [Fact]
    public void Whoever_chooses_a_team_sees_how_long_the_room_still_waits_and_that_it_is_over()
    {
        const string Title = "JxEnterGameUI/WindowTitle";
        using var first = Game.Start(PreparedSave.WellStocked);
        var second = Meet(first);
        // The cast gives the collection expression a type, which foreach needs. The text matches
        // any countdown from 00:40 to 00:49.
        foreach (var game in (Game[])[first, second])
            game.Click("PrivatePvpWindow/ChangeTeam").WaitFor("Choose your team · Get ready: 00:4");
        // Fewer than 50 seconds were left, so passing 60 runs the time out while the team window
        // is still open.
        first.Pass(60);
        Assert.Equal("The time to get ready has run out.", first.TextOf(Title));
        first.Click("JxEnterGameUI/Done").WaitFor("Got it").Click("Got it").WaitFor("Company/Sparring");
        second.WaitFor("Your opponent has left.");
        Assert.Equal("Your opponent has left.", second.TextOf(Title));
    }

    [Fact]
    public void A_restart_of_the_server_lets_both_out_of_the_room_and_free_for_another()
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        var second = Meet(first);
        first.Click("Prepare").Settle().Sandbox.RestartServer();

        // Neither player has left by choice, so both must be let out within 70 seconds. The new
        // challenge afterwards would fail if either were still held by the old room.
        foreach (var game in (Game[])[first, second])
            game.WaitFor("Got it", 70).Click("Got it").WaitFor("Company/Sparring");

        first.SendChallenge(second.PlayerId);
        second.OpenChallenges().Click("Accept").WaitFor("Prepare");
    }

    [Fact]
    public void The_button_appears_with_the_level()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        Assert.False(game.OnFoot().Sees("Company/Sparring"));
        // The level is raised on the server only. The client learns of it with the next pushes,
        // and the button must appear without a restart.
        game.Edit(player => player.Get<Levels>().RaiseTo(11));
        game.FetchPushes().WaitFor(() => Scene.Find<JxFriendFightTips>() is { Object.IsActive: true });
    }

    /// <summary>
    /// Answers whichever challenge the dictionary yields first, past the buttons. One must have
    /// arrived already, because First throws on an empty sequence.
    /// </summary>
    private static void AnswerFirst(ReplyType answer) =>
        JxInteractionDataMgr.Answer(JxInteractionDataMgr.SharedInstance.friendFightDict.Values.First(), answer);

    /// <summary>
    /// Takes the first bot the server finds like the player. The index throws when there is none,
    /// so the game must have been started with bots.
    /// </summary>
    private static int BotLike(Call call, int playerId) => call.Get<Population>().Like(call.GetPlayer(playerId))[0].Id;

    private static bool IsEngaged(Game game) =>
        game.Server.Edit(game.PlayerId, player => player.Get<FriendlyDuels>().IsEngaged);

    /// <summary>
    /// Pairs the ranked score with the number of ranked rewards held. Tuples compare by value, so
    /// one assertion covers both.
    /// </summary>
    private static (int, int) Standing(Game game) =>
        game.Server.Edit(game.PlayerId, player =>
            (player.Get<RankedLadder>().State.Score, player.Get<Inventory>().Count(ItemId.E_REAL_PVP_REWARD))
        );

    /// <summary>
    /// Leaves both players in the room with their teams fielded and returns the second. Both
    /// screens are awaited, since the one who accepts and the one who is accepted may arrive at
    /// different times.
    /// </summary>
    private static Game Meet(Game first)
    {
        var second = first.Join(PreparedSave.WellStocked, "Rival").FieldTeam(Team);
        first.FieldTeam(Team).SendChallenge(second.PlayerId);
        second.OpenChallenges().Click("Accept");
        first.WaitFor("Prepare");
        return second.WaitFor("Prepare");
    }
}
