/*
 * Plays rings, rooms that a host opens and others enter from a list, by number or through the
 * quick button. Host and guest are two clients on one server, except where bots fill the other
 * place. The tests follow a ring from its opening dialog through getting ready and fighting to its
 * end, and check that it outlives its guest but not its host.
 */
namespace Fernreach.Journeys.Modes.Challenges;

public sealed class RingJourneys
{
    private const TeamType Team = TeamType.E_TYPE_REAL_PVP;
    /// <summary>
    /// Shared by the two ways a guest is put out: not being ready in time, and losing the host.
    /// </summary>
    private const string Closed = "You are out of the ring";

    [Fact]
    public void A_lone_player_fights_in_a_bots_ring_and_gets_a_visitor_in_their_own()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        game.FieldTeam(Team, 1).OpenRings().Click("Enter", 0).Click("Prepare").AtVersus().PlayMatch().LeaveBattle();
        game.WaitFor("Choose your team").Click("RingPvpWindow/BackButton");

        // The name holds a colour tag, which must be shown as typed and not turn the text red.
        game.Click("Rings/Open").Fill("Create/Name", "[ff0000]Mine").ConfirmRingDialog().WaitFor("[ff0000]Mine");
        // Taking readiness back starts a short pause. The button must refuse during it, and the
        // click that follows succeeds once it is over.
        game.Click("Prepare").Click("CancelPrepare").WaitFor("Again in");
        Assert.False(game.CanClick("Prepare"));
        game.Click("Prepare").AtVersus().AtCommand().Click("Give up").Click("Confirm").WaitFor("Choose your team");

        // After a restart the ring window is opened straight through the interface manager, and
        // the quick button must find a ring without a choice from the list.
        game.Restart()
            .Run(() => JxUIDataMgr.Instance.OpenUI(OpenUIStyle.OPENUI_TZLT))
            .Click("Quick")
            .WaitFor("Prepare");
    }

    [Fact]
    public void A_locked_ring_is_found_by_number_and_fought_in()
    {
        // The leaf lies outside the basic plane, so twelve of them are 24 chars in a string and 48
        // bytes in UTF-8. A length limit that counts either of those could cut the password.
        string leaves = string.Concat(Enumerable.Repeat("\U0001F343", 12));
        using var host = Game.Start(PreparedSave.WellStocked);
        var guest = host.Join(PreparedSave.WellStocked, "Rival").FieldTeam(Team).OpenRings();
        host.FieldTeam(Team).OpenRings().Click("Rings/Open").Fill("MaxLevel", "20").ConfirmRingDialog();
        guest.Click("Enter").WaitFor("That ring is for levels 0 to 20.");

        // A ring's limits are set as it opens, so the host closes the first and opens another, now
        // with an empty level limit and a password.
        host.Click("RingPvpWindow/BackButton").Click("Rings/Open").Fill("MaxLevel", "").Fill("Create/Password", leaves);
        host.ConfirmRingDialog();
        // The number is the last word of the window's title, hence the split at spaces and the
        // index from the end.
        string number = host.WaitFor("Prepare").TextOf("RingPvpWindow/WindowTitle").Split(' ')[^1];
        guest.Click("Rings/Search").Fill("Search/Number", number).ConfirmRingDialog();
        guest.Fill("Enter/Password", "fern").ConfirmRingDialog().WaitFor("That is not the ring's password.");
        guest.Fill("Enter/Password", leaves).ConfirmRingDialog().Click("Prepare");
        // Matches 20 to 29 seconds: a ring gives its guest about half the time of a challenge
        // room.
        host.WaitFor("Get ready: 00:2").Click("Prepare").AtCommand();

        guest.AtCommand().Click("Give up").Click("Confirm").WaitFor("Prepare").Click("RingPvpWindow/BackButton");
        host.WaitFor("Won", 30).LeaveBattle().WaitFor("Waiting for a challenger").WaitFor("No opponent yet");
    }

    [Fact]
    public void A_guest_who_is_not_ready_in_time_is_put_out_and_a_ring_ends_with_its_host()
    {
        using var guest = Game.Start(PreparedSave.WellStocked);
        var host = guest.Join(PreparedSave.WellStocked, "Rival").FieldTeam(Team);
        // The host is ready beforehand, so when time runs out only the guest can be at fault.
        host.OpenRings().Click("Rings/Open").ConfirmRingDialog().Click("Prepare");

        guest.OpenRings().Click("Enter").WaitFor("Get ready: 00:").WaitFor(Closed, 40).Click("Got it");
        host.WaitFor("Waiting for a challenger").Click("CancelPrepare");

        guest.Click("Enter").WaitFor("Choose your team").Click("RingPvpWindow/Chat");
        guest.WaitFor(() => JxChatPanel.GetInstance()?.m_heroName == "Rival").Say("Ready?").CloseChat();
        host.WaitFor("Tamsin writes to you.").WaitFor("Chat/Unread");
        // The host vanishes without closing the ring. The guest is put out, and the list must be
        // empty afterwards.
        host.Restart(signIn: false);
        guest.WaitFor(Closed, 50).Pass(1).Press(Key.Escape).WaitFor("No ring is open.");
    }

    [Fact]
    public void A_host_whose_guest_leaves_as_the_match_begins_reads_that_it_is_off_and_fights_the_next()
    {
        using var host = Game.Start(PreparedSave.WellStocked).FieldTeam(Team);
        var guest = host.Join(PreparedSave.WellStocked, "Rival").FieldTeam(Team).OpenRings();
        host.OpenRings().Click("Rings/Open").ConfirmRingDialog().WaitFor("Prepare");
        guest.Click("Enter").Click("Prepare");
        // Waits until the server has the guest busy with a match before the guest's window closes,
        // so the departure falls between the match being made and the battle.
        host.WaitFor("Get ready: 00:2")
            .Run(() => Scene.Find<JxRingPvpWindow>()!.DoPrepareFinEvent())
            .WaitUntil(() => host.Server.Edit(guest.PlayerId, player => player.Get<Matchmaking>().IsBusy), "the match");
        guest.Run(() => Scene.Find<JxRingPvpWindow>()!.CloseWindow());

        host.WaitFor("Rival has left the ring.").WaitFor("That match was called off").Click("Got it");
        // The same guest comes back and fights, which shows that the called-off match left neither
        // of them nor the ring stuck.
        guest.Click("Enter").Click("Prepare");
        host.Click("Prepare").AtCommand();
    }
}
