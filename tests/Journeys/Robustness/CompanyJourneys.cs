/*
 * Runs scripted meetings of two game clients, Tamsin and Odo, that share one server, and checks
 * what each screen says after a cut, a hang, a restart or a refusal. The scripts stand in a table
 * by name; the theory draws the names from it, starts both clients and hands them to the chosen
 * script. Scripts drive the clients by turns, so the order of the lines decides who knows what
 * when the trouble comes. Most checks are waits for a text on the screen, and the helpers at the
 * end bring both clients to a common starting point.
 */
using static Fernreach.Harness.BreedingSteps;
using static Fernreach.Harness.DungeonSteps;

namespace Fernreach.Journeys.Robustness;

/// <summary>
/// Plays through the table in docs/social.md: whatever two players do together, each reads what has become of the other and what
/// it costs. The journeys of each feature hold the cases that are not here.
/// </summary>
public sealed class CompanyJourneys
{
    /// <summary>
    /// Handed to WaitFor where a text comes only after the other side or the server has given up on
    /// someone, which takes longer than the answer to a click.
    /// </summary>
    private const float Patience = 90;
    private const int StarOrb = 100200003;

    /// <summary>
    /// The key is both the test's name and the way to its script. The entries are set through the
    /// indexer, so a second entry with the same key would silently replace the first instead of
    /// failing; keep the names distinct. The first game is always Tamsin, whose client was started
    /// first, and the second Odo.
    /// </summary>
    private static readonly Dictionary<string, Action<Game, Game>> Cases = new()
    {
        ["A challenge is answered by a challenge"] = (tamsin, odo) =>
        {
            // The short pass lets the challenge go out before Odo sends one back. Odo never opens
            // the list of challenges: the challenge in return is itself the acceptance, and both
            // land in the room.
            tamsin.SendChallenge(odo.PlayerId).Pass(1);
            odo.SendChallenge(tamsin.PlayerId).WaitFor("Prepare");
            tamsin.WaitFor("Prepare");
        },
        ["A challenged player hangs in the room"] = (tamsin, odo) =>
        {
            tamsin.SendChallenge(odo.PlayerId).Pass(1);
            odo.SendChallenge(tamsin.PlayerId).WaitFor("Prepare");
            tamsin.WaitFor("Prepare");
            // Stands for a client that hangs: the link is not unplugged, but the game stops
            // keeping up. Until the value is back at 1 the script may only drive Tamsin, since a
            // wait on Odo could not get on.
            odo.StepsPerFrame = int.MaxValue;
            tamsin.WaitFor("Your opponent has left.", Patience);
            odo.StepsPerFrame = 1;
            odo.WaitFor("You were out of reach for too long", Patience);
        },
        ["The server is away while two get ready"] = (tamsin, odo) =>
        {
            tamsin.SendChallenge(odo.PlayerId).Pass(1);
            odo.SendChallenge(tamsin.PlayerId).WaitFor("Prepare");
            tamsin.WaitFor("Prepare").Pass(40).Server.StopListening();
            // Both must have noticed the outage before the server listens again, or the script
            // would not show that a room outlives one that its players have seen.
            foreach (var game in (Game[])[tamsin, odo])
                game.WaitFor("The server does not answer");
            tamsin.Pass(20).Server.Listen();
            odo.WaitFor("The server is back").Click("I'm ready");
            // Reaching the command prompt proves that the room and both players' places in it
            // survived the outage.
            tamsin.Click("I'm ready").AtCommand();
        },
        ["One of two who spar is cut off"] = (tamsin, odo) =>
        {
            foreach (var game in (Game[])[tamsin, odo])
                game.FieldTeam(TeamType.E_TYPE_REAL_PVP);
            tamsin.SendChallenge(odo.PlayerId).Pass(1);
            odo.SendChallenge(tamsin.PlayerId).Click("I'm ready");
            tamsin.Click("I'm ready").AtCommand();
            // Both stand at the command prompt before the cut, so what is lost is a running match
            // and not a room where two get ready.
            odo.AtCommand().Unplug();
            tamsin.WaitFor("Your opponent has left", Patience).Click("Continue").WaitFor("No battle", Patience);
            // The match has been lost: that the room closed as well must not read as if it had been called off.
            odo.PlugIn()
                .WaitFor("Match lost", Patience)
                .Click("Got it")
                .Click("Continue")
                .WaitFor("the room has closed");
        },
        ["A ring's guest is cut off"] = (tamsin, odo) =>
        {
            tamsin.OpenRings().Click("Rings/Open").ConfirmRingDialog().WaitFor("No opponent yet");
            odo.OpenRings().Click("Enter").WaitFor("Choose your team");
            odo.Unplug();
            // The ring itself stays open: after the guest has gone it waits for an opponent again,
            // as it did before Odo entered.
            tamsin.WaitFor("Odo has left the ring.", Patience).WaitFor("No opponent yet");
            odo.PlugIn().WaitFor("You were out of reach for too long", Patience);
        },
        ["A challenge is withdrawn"] = (tamsin, odo) =>
        {
            tamsin.SendChallenge(odo.PlayerId).Click("Cancel");
            odo.OpenChallenges().WaitFor("This challenge was withdrawn.");
        },
        ["Whoever waits for a party's leader is cut off"] = (tamsin, odo) =>
        {
            tamsin.FormParty();
            // A short break, with Odo back before the leader looks, so the application still
            // stands and can be accepted. The case of an applicant who stays away is played
            // separately and ends the other way.
            odo.ApplyToParty().Unplug().WaitFor("The server does not answer").PlugIn().WaitFor("The server is back");
            tamsin.Click("Free/Applicants").Click("Accept");
            odo.WaitFor("I'm ready");
        },
        ["The server stops as a leader takes an applicant on"] = (tamsin, odo) =>
        {
            tamsin.FormParty();
            // Odo hangs before being accepted and wakes only after the restart, so the news cannot
            // have been read beforehand. Waiting for Remove makes sure that the leader's side was
            // through with accepting when the server went down.
            odo.ApplyToParty().StepsPerFrame = int.MaxValue;
            tamsin.Click("Free/Applicants").Click("Accept").WaitFor("Remove").Sandbox.RestartServer();
            odo.StepsPerFrame = 1;
            odo.WaitFor("I'm ready");
        },
        ["The server stops as a duel ends"] = (tamsin, odo) =>
        {
            InDuel(tamsin, odo);
            // Tamsin must not read the end of the duel before the restart. Odo's own notice shows
            // that the server had ended it, and only then is the server restarted.
            tamsin.StepsPerFrame = int.MaxValue;
            odo.Click("Give up").Click("Confirm").WaitFor("You gave up").Sandbox.RestartServer();
            tamsin.StepsPerFrame = 1;
            tamsin.WaitFor("Your opponent has left", Patience);
        },
        ["A friend request is declined"] = (tamsin, odo) =>
        {
            // Read here, so that the delegate run in Tamsin's game holds a plain number and does
            // not reach into Odo's client.
            int odoId = odo.PlayerId;
            tamsin.Run(() => FriendRequests.Apply(odoId));
            // The request has to have arrived before its first entry is read; without the wait the
            // list could still be empty and the index would throw.
            odo.WaitFor(() => JxFriendDataManager.GetInstance().m_waitReceiveFriendList.Count == 1)
                .Run(() => FriendRequests.Reject(JxFriendDataManager.GetInstance().m_waitReceiveFriendList[0].msgId));
            tamsin.WaitFor("Odo has declined your friend request.");
        },
        ["A duellist is cut off"] = (tamsin, odo) =>
        {
            InDuel(tamsin, odo);
            odo.Unplug().WaitFor("The link to the match was lost.");
            // No countdown takes the notice away, and the battle waits for nothing more.
            odo.Run(() => Messenger.Broadcast(JxMacro.RTP_OP_TIME_OUT))
                .Pass(20)
                .WaitFor("The link to the match was lost.");
            tamsin.WaitFor("Your opponent has left", Patience);
            // Odo is still unplugged while closing the notice and going back to the start window,
            // so the verdict has to come after the link returns. The loss shows in the score: 988
            // here, against the 1,000 that a match called off leaves untouched.
            odo.Click("Got it")
                .WaitFor("StartMatch")
                .PlugIn()
                .WaitFor("counts as a loss. Your score is now 988.", Patience);
        },
        ["A duellist loses only the link to the duel"] = (tamsin, odo) =>
        {
            InDuel(tamsin, odo);
            // Only the link to the fight breaks, while the one to the server stays up. Neither
            // player is blamed: both read that the match was called off, and both still have 10
            // matches left.
            odo.ResetFightLink();
            foreach (var game in (Game[])[odo, tamsin])
                game.WaitFor("The match was called off. It does not count", Patience)
                    .WaitFor("Matches left: 10", Patience);
        },
        ["A duellist hangs"] = (tamsin, odo) =>
        {
            InDuel(tamsin, odo);
            odo.StepsPerFrame = int.MaxValue;
            // Two stages are told apart: first the opponent merely fails to answer, and only later
            // counts as gone.
            tamsin.WaitFor("No answer from Odo", Patience).WaitFor("Your opponent has left", Patience);
            odo.StepsPerFrame = 1;
            odo.WaitFor("your connection dropped", Patience);
        },
        ["A duellist who gives up is cut off before the result"] = (tamsin, odo) =>
        {
            InDuel(tamsin, odo);
            // The cut follows the confirmation at once, so Tamsin has given up but has not heard
            // the result. She learns of the loss only after plugging in again.
            tamsin.Click("Give up").Click("Confirm").Unplug().WaitFor("so the match's result is late", Patience);
            tamsin.Click("Got it").WaitFor("StartMatch").PlugIn().WaitFor("You lost your last match.", Patience);
            odo.WaitFor("Your opponent has left", Patience);
        },
        ["The server restarts in a duel"] = (tamsin, odo) =>
        {
            InDuel(tamsin, odo);
            tamsin.Sandbox.RestartServer();
            foreach (var game in (Game[])[tamsin, odo])
            {
                game.WaitFor("The match was called off. It does not count", Patience)
                    .WaitFor("Matches left: 10", Patience);
                // A match called off costs nothing, so the score still reads 1,000 and the matches
                // left stay at 10.
                Assert.Equal("1,000", game.TextOf("Own/Score/Value"));
            }
            // A server that stops in order has told them already, but does not know whether they have heard.
            tamsin.Edit(player => player.Get<Matchmaking>().State.Awaited = ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904);
            // An absent text proves something only if there was time for it to appear, hence the
            // pass before looking.
            Assert.False(tamsin.Pass(15).Sees("Your last match"));
        },
        ["A duellist signs in anew after the server has restarted"] = (tamsin, odo) =>
        {
            InDuel(tamsin, odo);
            tamsin.Sandbox.RestartServer();
            // Odo's client starts afresh and has no memory of the duel, so the notice must come
            // from what the server kept over its own restart.
            odo.Restart().WaitFor("The match was called off. It does not count", Patience);
        },
        ["A player leaves a melee while the others fight on"] = (tamsin, odo) =>
        {
            new[] { tamsin, odo }.OpenBattleOfFour(ManySidedBattle.Royal, SoakRun.Plan().RandomBattle(2).FourTeams());
            odo.AtChoice().Click("Give up").Click("Confirm").WaitFor("Final places");
            // Four sides fight and Odo is the first to leave, so the place is the last one, 4,
            // while Tamsin fights on.
            Assert.Equal("4", odo.TextOf("Item_0/Place"));
            tamsin.WaitFor("Odo has left the battle.", Patience);
        },
        ["One of a free-for-all is cut off"] = (tamsin, _) =>
        {
            tamsin.FieldTeam(TeamType.E_TYPE_RoYAL_SD, 3).WithBots().OpenContest("XZDD").Click("Find a match");
            // Offline the count still reads 10. The loss is booked on the screen only after the
            // link is back, when it drops to 9.
            tamsin.AtChoice().Unplug().WaitFor("Connection lost").Click("Got it").WaitFor("Matches left today: 10");
            tamsin.Pass(2).PlugIn().WaitFor("counts as a loss", Patience).Click("Got it");
            tamsin.WaitFor("Matches left today: 9");
        },
        ["One of two in the League is cut off"] = (tamsin, _) =>
        {
            tamsin.WithBots().OpenLeague(170100006, 170100019).Click("StartBtn").AtCommand().Unplug();
            tamsin.WaitFor("The link to the match was lost.").Click("Got it").WaitFor("StartBtn").PlugIn();
            tamsin.WaitFor("so it counts as a loss.", Patience);
        },
        ["One of two in the Draft Cup is cut off"] = (tamsin, _) =>
        {
            tamsin.WithBots().BuyDraftEntry().PickDraft().Click("StartMatch").AtCommand().Unplug();
            tamsin.WaitFor("The link to the match was lost.").Click("Got it").WaitFor("StartMatch").PlugIn();
            tamsin.WaitFor("so it counts as a loss.", Patience).Click("Got it").WaitFor("Defeat0");
        },
        ["A mate in a battle is asked to set out"] = (tamsin, odo) =>
        {
            // Leaving the run brings both back to town but keeps the party together. Several cases
            // below start this way to have a party without a run.
            tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
            odo.InTown().OpenMode("Daily Boss").Click("Challenge").InBattle();
            tamsin
                .Click("TeamPage/SetOut")
                .WaitFor("Odo is busy just now")
                .WaitFor("Odo has not answered in time.", Patience);
            odo.Click("Give up").Click("Confirm").LeaveBattle().WaitFor("Tamsin wanted to set out again");
            odo.Click("JxEveryDayBoss/BackButton").Click("JxAllPlayPanel/BackButton").InTown();
            // Asked again when free, Odo refuses by hand, which must read differently from a
            // request that ran out.
            tamsin.Click("TeamPage/SetOut");
            odo.Click("AdvenConfirmWin/Refuse");
            tamsin.WaitFor("Odo would rather not set out just now.");
        },
        ["A leader travels on and leaves while the mate is in a battle"] = (tamsin, odo) =>
        {
            tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
            odo.InTown().OpenMode("Daily Boss").Click("Challenge").InBattle();
            tamsin
                .TravelTo(WorldSteps.FirstRoute)
                .OnFoot()
                .Run(() => JxTeamDataMgr.Instance.Leave())
                .WaitFor("You have left the party.");
            // The party ended during Odo's battle, so the message waits until the battle is over
            // and also says where Odo had followed the leader to.
            odo.Click("Give up")
                .Click("Confirm")
                .LeaveBattle()
                .WaitFor("the party has ended. You had followed them to");
        },
        ["A run, and then the party, ends while its mate thinks about leaving"] = (tamsin, odo) =>
        {
            tamsin.TakeOn(odo).SetOutWith(odo);
            // Odo's question is left open on purpose. The leader then ends the run, and later the
            // party, under an open question, which has to close since there is nothing left to
            // decide.
            odo.Click("DupHud/Leave").WaitFor("the run ends for Tamsin too");
            tamsin.Click("DupHud/Leave").Click("Leave now").InTown();
            odo.InTown().Click("TeamPage/Leave").WaitFor("Stay");
            tamsin.InTown().Click("TeamPage/Leave").Click("Confirm").WaitFor("You have left the party.");
            odo.FetchPushes().WaitForGone("Stay").WaitFor("The leader has gone");
        },
        ["A run ends while its mate chooses a team"] = (tamsin, odo) =>
        {
            long first = odo.TeamIds()[0];
            tamsin.TakeOn(odo).SetOutWith(odo);
            odo.Click("DupHud/Adjust").WaitFor($"{first}/Pet");
            tamsin.Click("DupHud/Leave").Click("Leave now").InTown();
            odo.Pass(5).Click($"{first}/Pet").Click("JxEnterGameUI/Done").InTown();
            // The click took the first creature out of the team, and the choice is kept although
            // the run ended before Done was pressed.
            odo.Edit(player => Assert.DoesNotContain(player.Get<DungeonRuns>().Team, card => card.id == first));
        },
        ["A mate is sent away from a pair while they choose a team"] = (tamsin, odo) =>
        {
            InPairRoom(tamsin, odo);
            // The pair room is entered with a team of one, so the second creature is not yet in it
            // and the click adds it. The choice must be stored even though Odo is sent away before
            // pressing Done.
            long second = odo.TeamIds()[1];
            odo.Click("Right/Adjust").Click($"{second}/Pet");
            tamsin.Click("Kick");
            odo.WaitFor("The leader has sent you away.").Click("JxEnterGameUI/Done").Settle();
            odo.Edit(player =>
                Assert.Contains(player.Get<Formations>().Members(TeamType.E_TYPE_TEAM_PVP), card => card.id == second)
            );
        },
        ["The server restarts in a fight of two in the dungeon"] = (tamsin, odo) =>
        {
            tamsin.TakeOn(odo).SetOutWith(odo).Challenge(WestWarden).AtDungeonCommand();
            odo.AtDungeonCommand();
            tamsin.Sandbox.RestartServer();
            // Whoever has looked away meanwhile can still read it.
            foreach (var game in (Game[])[tamsin, odo])
                game.WaitFor("You lost contact, so the fight ended without a result.", Patience);
            tamsin.Pass(6);
            foreach (var game in (Game[])[tamsin, odo])
                game.Click("LosePanel/BackToCity");
            odo.InDungeon();
            // The same warden can be challenged again by the same two, so a fight without a result
            // neither uses up the opponent nor ends the run.
            tamsin.HearOut().InDungeon().Challenge(WestWarden).AtDungeonCommand();
        },
        ["The server closes in a fight of two in the dungeon"] = (tamsin, odo) =>
        {
            tamsin.TakeOn(odo).SetOutWith(odo).Challenge(WestWarden).AtDungeonCommand();
            odo.AtDungeonCommand();
            tamsin.Server.AnnounceClosing(15);
            // The pass runs while the array is built, so 14 of the announced 15 have gone by
            // before either screen is checked. An announcement alone must not break off the fight.
            foreach (var game in (Game[])[tamsin.Pass(14), odo])
                Assert.False(game.Sees("No result"));
            tamsin.Sandbox.RestartServer();
            // Signing in again leads straight back into the dungeon, so the run outlives the
            // closing.
            foreach (var game in (Game[])[tamsin, odo])
                game.Click("Got it").Click("Log in").Click("StartBtn").WaitForEntry().InDungeon();
        },
        ["A leader stays away from a run"] = (tamsin, odo) =>
        {
            tamsin.TakeOn(odo).SetOutWith(odo).Unplug();
            odo.WaitFor("Tamsin has lost contact", Patience).Click("Leave now").InTown();
            tamsin.PlugIn().WaitFor("You were out of reach for too long, so you are no longer in the party.").InTown();
        },
        ["The server restarts while a party walks"] = (tamsin, odo) =>
        {
            tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
            odo.InTown();
            tamsin.Sandbox.RestartServer();
            tamsin.Pass(40).WalkTo(new(26, 0, 14));
            // Checked on Odo's client after the leader has walked on, so the party must have held
            // through the restart on the mate's side too.
            Assert.True(odo.Read(() => JxMainPlayerController.SharedInstance!.IsTeamMember()));
        },
        ["The server closes while a party walks, and its leader is back first"] = (tamsin, odo) =>
        {
            int mateId = odo.PlayerId;
            tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
            odo.InTown();
            tamsin.Server.AnnounceClosing(5);
            // Passing 6 goes beyond the announced 5, so the server has closed before it is started
            // again.
            tamsin.Pass(6).Sandbox.RestartServer();
            // The order of the array matters: Tamsin signs in first and finds no mate in the
            // scene. Odo has to be filled in there on arriving later, which the last wait checks.
            foreach (var game in (Game[])[tamsin, odo])
                game.Click("Got it").Click("Log in").Click("StartBtn").WaitForEntry().InTown();
            tamsin.WaitFor(() => JxSceneMgr.Instance!.GetTeamMeberById(mateId)?.GetPlayerInfo() != null);
        },
        ["One of a party is cut off on foot"] = (tamsin, odo) =>
        {
            tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
            odo.InTown().Unplug();
            tamsin.WaitFor("Your partner has gone, and the party has ended.", Patience);
            odo.PlugIn().WaitFor("You were out of reach for too long, so you are no longer in the party.");
        },
        ["One of a party closes the game for a while"] = (tamsin, odo) =>
        {
            tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
            // Without signing in, Odo stays away as if the game were closed, until SignIn further
            // down.
            odo.InTown().Restart(signIn: false);
            tamsin.WaitFor("Your partner has gone, and the party has ended.", Patience);
            odo.SignIn().WaitFor("You were out of reach for too long, so you are no longer in the party.");
        },
        ["The leader of a party that gathers closes the game"] = (tamsin, odo) =>
        {
            // A third client, disposed when this script ends and so before the other two. The
            // leader leaves behind two people at once, one who was invited and one who has
            // applied, and each must be told.
            using var wren = tamsin.Join(PreparedSave.WellStocked, "Wren");
            tamsin.Befriend(odo).FormParty().Click("Invite a friend").Click("firendItem0/Invite").WaitFor("Invited");
            odo.WaitFor("TeamInvite");
            wren.ApplyToParty();
            tamsin.Restart(signIn: false);
            wren.WaitFor("The party has not taken you on.", Patience).WaitForGone("TeamInfoPanel");
            odo.WaitFor("Tamsin no longer waits for you: Lantern Vault.", Patience).WaitForGone("TeamInvite");
        },
        ["Whoever has applied to a party is cut off"] = (tamsin, odo) =>
        {
            tamsin.FormParty();
            odo.ApplyToParty().Unplug();
            // Odo stays unplugged until the leader's list is empty again, so the application has
            // lapsed by the time the link returns.
            tamsin.Click("Free/Applicants").WaitFor("Accept").WaitFor("Nobody has applied yet.", Patience);
            odo.PlugIn().WaitFor("The party has not taken you on.", Patience).WaitForGone("TeamInfoPanel");
        },
        ["The leader of a party that gathers is cut off"] = (tamsin, odo) =>
        {
            tamsin.FormParty().Pass(50).WaitFor("This place is free.").Unplug();
            // Odo has no part in this party; the pass only lets time go by while the leader is
            // away.
            odo.Pass(60);
            tamsin.PlugIn().WaitFor("You were out of reach for too long", Patience).WaitForGone("TeamInfoPanel");
        },
        ["The server restarts while a pair gets ready"] = (tamsin, odo) =>
        {
            InPairRoom(tamsin, odo);
            tamsin.Sandbox.RestartServer();
            // The click comes after the restart, and Tamsin's screen has to show it, so the room
            // and the tie between the two still exist on the new server.
            odo.Pass(5).Click("I'm ready");
            tamsin.WaitFor("Right/PrepareState");
        },
        ["One of a pair is cut off in their room"] = (tamsin, odo) =>
        {
            InPairRoom(tamsin, odo);
            odo.Unplug();
            tamsin.WaitFor("Odo has left the room.", Patience);
            odo.PlugIn().WaitFor("You were out of reach for too long", Patience).WaitForGone("TeamPvpUIWindow");
        },
        ["One of a pair is cut off in their battle, and asked along again"] = (tamsin, odo) =>
        {
            InPairRoom(tamsin.WithBots(), odo);
            odo.Click("I'm ready");
            tamsin.WaitFor("Right/PrepareState").Click("Find a match").AtChoice();
            odo.AtChoice().Unplug().WaitFor("The link to the match was lost.").Click("Got it");
            // Tamsin fights on alone to the result, since the pair's battle does not end with the
            // partner's cut.
            tamsin.WaitFor("Odo has left the battle.", Patience).FightUntil("PairResult/Next");
            tamsin.Click("PairResult/Next").Click("PairFinish/Leave").WaitFor("Invite a partner");
            odo.PlugIn().WaitFor("counts as a loss", Patience);
            // Needs Odo among the guests again, so the loss must not keep a partner from being
            // invited.
            tamsin.Click($"Guest{odo.PlayerId}/Invite");
        },
        ["The server restarts in a battle of pairs"] = (tamsin, odo) =>
        {
            InPairRoom(tamsin.WithBots(), odo);
            odo.Click("I'm ready");
            tamsin.WaitFor("Right/PrepareState").Click("Find a match").AtChoice();
            odo.AtChoice().Sandbox.RestartServer();
            foreach (var game in (Game[])[tamsin, odo])
                game.WaitFor("The match was called off. It does not count", Patience);
            // Whoever was ready still is, on either screen and for the server.
            tamsin.Click("Find a match").AtChoice();
        },
        ["An invitation to a pair is withdrawn"] = (tamsin, odo) =>
        {
            foreach (var game in (Game[])[tamsin, odo])
                game.FieldTeam(TeamType.E_TYPE_TEAM_PVP, 1);
            tamsin.Befriend(odo).OpenContest("TEAM_PVP").Click($"Guest{odo.PlayerId}/Invite");
            odo.WaitFor("Tamsin invites you: Pair Duels.");
            tamsin.Click("TeamPvpUIWindow/BackButton");
            odo.WaitFor("Tamsin no longer waits for you: Pair Duels.");
        },
        ["Whoever has invited to a pair closes the game"] = (tamsin, odo) =>
        {
            foreach (var game in (Game[])[tamsin, odo])
                game.FieldTeam(TeamType.E_TYPE_TEAM_PVP, 1);
            tamsin.Befriend(odo).OpenContest("TEAM_PVP").Click($"Guest{odo.PlayerId}/Invite");
            odo.WaitFor("TeamInvite");
            // Tamsin goes without withdrawing the invitation, unlike in the case before, so Odo is
            // told only once her absence has been noticed.
            tamsin.Restart(signIn: false);
            odo.WaitFor("Tamsin no longer waits for you: Pair Duels.", Patience).WaitForGone("TeamInvite");
        },
        ["Two make the first bid at once"] = (tamsin, odo) =>
        {
            // The seller exists only on the server, with no client of their own, so both players
            // are free to bid.
            int sellerId = tamsin.Server.Prepare(PreparedSave.WellStocked, "Wren", Game.Password);
            tamsin.Server.Edit(sellerId, player => player.PutUp(StarOrb, 2, 900, 5000));
            // Both bid windows are open before anyone bids. Odo then confirms against a state that
            // Tamsin's bid has made out of date, and the second first bid must fail.
            foreach (var game in (Game[])[tamsin, odo])
                game.EnterAuction().ToItems().Click("Bid").WaitFor("Place bid");
            tamsin.Click("Place bid").WaitFor("You lead");
            odo.Click("Place bid").WaitFor("Your bid failed: someone was quicker");
        },
        ["A bidder is outbid"] = (tamsin, odo) =>
        {
            int sellerId = tamsin.Server.Prepare(PreparedSave.WellStocked, "Wren", Game.Password);
            tamsin.Server.Edit(sellerId, player => player.PutUp(StarOrb, 2, 900, 5000));
            // The loop bids in turn: Tamsin leads first, then Odo overtakes her, so both have seen
            // themselves lead before she is told.
            foreach (var game in (Game[])[tamsin, odo])
                game.EnterAuction().ToItems().Click("Bid").Click("Place bid").WaitFor("You lead");
            tamsin.WaitFor("You were outbid").WaitForGone("You lead");
        },
        ["Another is chosen at a nest"] = (tamsin, odo) =>
        {
            using var wren = tamsin.Join(PreparedSave.WellStocked, "Wren");
            // Edit changes the stored player and Restart signs in anew with it. The nest gets a
            // male of one species, and both applicants bring a female of another.
            tamsin.Edit(player => Only(player, Tuftle, Male)).Restart().OpenNests().OfferCreature();
            foreach (var game in (Game[])[odo, wren])
                game.Edit(player => Only(player, Dormo, Female))
                    .Restart()
                    .OpenNests()
                    .Click("View")
                    .Click("Apply")
                    .CommitStoredCreature();
            tamsin.Click("HatchHomeButton").Click("AgreeButton", 0).WaitFor("ImmediateButton");
            // The script does not assume which applicant stood first in the list. Whoever reads of
            // another partner is the loser, and only that side is checked for the refund and the
            // withdrawn application.
            var loser = odo.Sees("Tamsin has chosen another partner.") ? odo : wren;
            loser.WaitFor("Tamsin has chosen another partner. Your creature and what you paid are back.");
            Assert.False(loser.Sees("Applied"));
        },
    };

    /// <summary>
    /// ONLY is a regular expression looked for anywhere in the name, with regard to case: ONLY=nest
    /// runs just "Another is chosen at a nest". The fallback is there because IsMatch throws on a
    /// null pattern.
    /// </summary>
    public static TheoryData<string> Names =>
        [
            .. Cases.Keys.Where(k =>
                System.Text.RegularExpressions.Regex.IsMatch(k, Environment.GetEnvironmentVariable("ONLY") ?? "")
            ),
        ];

    [Theory]
    [MemberData(nameof(Names))]
    public void Each_side_reads_what_has_become_of_the_other(string what)
    {
        // Odo joins through Tamsin's game, so hers has to start first. The using declarations
        // dispose in reverse, Odo before Tamsin, also when a script fails halfway.
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        Cases[what](tamsin, odo);
    }

    /// <summary>
    /// Empties the storage before adding the one creature, so whatever offers or commits a stored
    /// creature afterwards has no other to pick. The other order would remove the new creature as
    /// well.
    /// </summary>
    private static void Only(Player player, int species, int sex)
    {
        player.EmptyStorage();
        player.Parent(species, sex);
    }

    private static void InPairRoom(Game tamsin, Game odo)
    {
        foreach (var game in (Game[])[tamsin, odo])
            game.FieldTeam(TeamType.E_TYPE_TEAM_PVP, 1);
        tamsin.Befriend(odo).OpenContest("TEAM_PVP").Click($"Guest{odo.PlayerId}/Invite");
        odo.Click("TeamInvite").Click("invites0/Agree").WaitFor("I'm ready");
        tamsin.WaitFor("Right/NoPrepareState");
    }

    /// <summary>
    /// Both look for a match before either is awaited at the command prompt. Awaiting inside the
    /// loop would leave Tamsin waiting for an opponent who has not yet started to search.
    /// </summary>
    private static void InDuel(Game tamsin, Game odo)
    {
        foreach (var game in (Game[])[tamsin, odo])
            game.FieldTeam(TeamType.E_TYPE_REAL_PVP).OpenContest("LMDS").Click("StartMatch");
        tamsin.AtCommand();
        odo.AtCommand();
    }
}
