/*
 * Plays the invitation features through the running game: the code from the welcome letter, prizes
 * for inviting others, and a team invitation that is refused. A test starts a Game from a prepared
 * save, drives the windows by their visible words or object paths, and then compares the crystals
 * or the state of buttons. Where two people are needed, a second player joins the same game, and
 * FetchPushes brings the effects of that player's deeds to the first one's open page.
 */
using System.Text.RegularExpressions;

namespace Fernreach.Journeys.Social.Invitations;

public sealed class InvitationJourneys
{
    [Fact]
    public void The_welcome_letter_gives_a_code_and_a_befriended_bot_earns_the_first_tier()
    {
        // The flag is cleared in the save before Boot, so the welcome is still due at sign-in and
        // its letter is the last in the mailbox afterwards.
        using var game = new Game()
            .WithBots()
            .Prepare(PreparedSave.WellStocked, player => player.Get<StoryLetters>().State.IsWelcomed = false)
            .Boot()
            .SignIn();
        var letter = game.Server.Edit(game.PlayerId, player => player.Get<Mailbox>().All[^1].Body);
        var crystals = game.Crystals();

        game.OnFoot()
            .Click("Enter code")
            .Fill("InvitationCodeGetAwardWindow/Input", "NOCODE")
            .Click("GetAward")
            .WaitFor("No player has that code.");
        // The pattern takes the six word characters between "is " and the full stop, so a change
        // to the letter's wording breaks this step.
        game.Fill("InvitationCodeGetAwardWindow/Input", Regex.Match(letter, @"is (\w{6})\.").Groups[1].Value)
            .Click("GetAward");
        game.WaitFor("Code accepted").WaitForGone("Enter code");
        Assert.Equal(crystals + 50, game.Crystals());

        // Its letter has served its purpose, and goes without a question.
        game.Click("Mail")
            .Click(LetterTitles.InvitationCode)
            .Click("Confirm")
            .WaitForGone(LetterTitles.InvitationCode);
        game.Click("JxMailbox/CloseButton").WaitForGone("JxMailbox");

        // One of the two may be the letter's bot.
        game.BotApplies(1)
            .BotApplies(2)
            .Settle()
            .Click("Friends")
            .Click("FriendPanel/Requests")
            .WaitFor("Accept")
            .Pass(6)
            .Click("Accept")
            .Pass(1)
            .Click("Accept");
        game.WaitFor(() => JxCityMainUICtrl.GetInstance()!.GetInvitationReardRed(), seconds: 30);
        game.Click("BackButton").OpenInviterPage().Click("Tier/Claim").WaitFor("Claimed");
        // Two gains of 50, one for the code and one for the tier, make 100. Reading after a
        // restart shows that both were saved.
        Assert.Equal(crystals + 100, game.Restart().Crystals());
    }

    [Fact]
    public void The_prizes_for_inviting_are_there_however_often_one_looks()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot().OpenInviterPage().WaitFor("Tier/Claim");
        game.Click("Mealtimes").WaitForGone("Tier/Claim").Click("Invite Friends").Settle();
        Assert.True(game.CanClick("Tier/Claim") || game.Sees("Tier/Claim"));
    }

    [Fact]
    public void A_code_that_somebody_enters_meanwhile_and_the_level_that_they_reach_earn_the_open_pages_prizes()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot().OpenInviterPage().WaitFor("Tier/Claim");
        Assert.False(game.CanClick("Tier/Claim"));

        // Level 19 is one short of the second prize: entering the code earns the first, and
        // RaiseTo(20) below earns the next.
        using var rook = game.Join(PreparedSave.WellStocked, "Rook", player => player.Get<Profile>().State.Level = 19);
        rook.OnFoot()
            .Click("Enter code")
            .Fill("InvitationCodeGetAwardWindow/Input", InvitationCode.Of(game.PlayerId))
            .Click("GetAward")
            .WaitFor("Code accepted");

        game.FetchPushes().Click("Tier/Claim").WaitFor("Claimed");
        Assert.False(game.Pass(1).CanClick("Tier/Claim"));

        rook.Edit(player => player.Get<Levels>().RaiseTo(20));
        game.FetchPushes().Click("Tier/Claim").WaitUntil(() => !game.CanClick("Tier/Claim"), "the second prize");
    }

    [Fact]
    public void A_refused_acceptance_takes_the_teams_row_away()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();

        game.Run(() =>
        {
            // With sending switched off, the click on Agree puts the row into its waiting state
            // without a real request. Sending is restored before the refusal is broadcast by hand
            // as the reply.
            HttpMgr.m_canSendCmd = false;
            var window = JxBeInviteWin.CreateWin()!.Require<JxBeInviteWin>();
            window.Init([
                new()
                {
                    id = 7,
                    type = 1,
                    players = { new() { name = "Odo" } },
                },
            ]);
            window.Object.FindDeep("invites0")!.Child("Agree").SendClick();
            HttpMgr.m_canSendCmd = true;
            Messenger.Broadcast(
                JxMacro.CST_NETWORK_CMD,
                new RspMsgCntx(ReplyFrame.Error(ProtocolId.E_TEAM_RECEIVE_INVITE_251021, "Full."))
            );
        });

        game.WaitFor("Full.").WaitFor("Nobody has invited you.");
    }
}
