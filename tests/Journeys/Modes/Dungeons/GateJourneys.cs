/*
 * Plays the vault's door, where two partners agree on a difficulty and go in together. The leader
 * chooses and enters, the mate only says when they are ready, and either of them turning away
 * closes the window for both. The remaining cases are a mate who is offline, busy or gone, and a
 * player who comes alone or below the required level.
 */
using static Fernreach.Harness.DungeonSteps;

namespace Fernreach.Journeys.Modes.Dungeons;

public sealed class GateJourneys
{
    [Fact]
    public void A_pair_agrees_at_the_door_and_goes_in_through_it()
    {
        // Both have cleared Easy, which opens Normal to them but not Hard.
        using var tamsin = Game.Start(PreparedSave.WellStocked, player => player.Get<Parties>().State.Cleared = 1);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo", player => player.Get<Parties>().State.Cleared = 1);
        tamsin.AtGateWith(odo).Click("Hard").WaitFor("Each of you must first beat both wardens at Normal.");
        // The cable is pulled before the mate answers, so the answer cannot arrive. It has to be
        // given up visibly and be possible again later.
        odo.Click("Easy").WaitFor("The leader chooses the difficulty.").Unplug().DoubleClick("I'm ready");
        odo.WaitFor("The server does not answer").PlugIn();

        // The mate has agreed to what was chosen then.
        tamsin.WaitFor(() => JxTeamDataMgr.Instance.IsMateReady).Click("Easy");
        odo.WaitFor("I'm ready");
        // Choosing another difficulty has undone the mate's consent, so the leader is refused
        // until it is given anew.
        tamsin.Click("DupEntSeleWin/Enter").WaitFor("not ready yet");
        odo.DoubleClick("I'm ready");
        // The double click must bring them in just once, and at the difficulty chosen last.
        tamsin.WaitFor(() => JxTeamDataMgr.Instance.IsMateReady).DoubleClick("DupEntSeleWin/Enter").InDungeon();
        odo.InDungeon().WaitFor("Lantern Vault: Easy");
        // The two arrive side by side: near each other, but not on the same spot.
        Assert.InRange(Vector3.Distance(tamsin.PlayerPosition(), odo.PlayerPosition()), 1, 2);

        // The door in the vault leads out again.
        tamsin.OnFoot().Hold(Key.S, 1).WaitFor("Waiting for Odo to agree");
        odo.Click("Agree").InTown();
        tamsin.InTown();
    }

    [Fact]
    public void Whoever_turns_away_from_the_door_or_is_gone_closes_it_for_both()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.AtGateWith(odo);
        odo.Click("I'm ready").WaitFor("Cancel").Press(Key.Escape).WaitForGone("DupEntSeleWin");
        tamsin.WaitFor("Your partner has turned away").WaitForGone("DupEntSeleWin").WalkIntoGate();
        odo.WaitFor("DupEntSeleWin/Enter");
        tamsin.Press(Key.Escape).WaitForGone("DupEntSeleWin");
        // Opening the bag makes the mate busy for the leader's next visit to the door.
        odo.WaitFor("Your partner has turned away").WaitForGone("DupEntSeleWin").Click("Bag");

        // A mate who is busy, and left behind on another map, comes to the door when they are free.
        tamsin
            .OnFoot()
            .Run(() => JxSceneDataMgr.TransmitToTargetForSceneId(WorldIds.FirstArea))
            .WaitFor(() => JxSceneDataMgr.currentSceneId == WorldIds.FirstArea)
            .InTown()
            .NearGate()
            .WalkIntoGate()
            .WaitFor("Odo is busy just now");
        // Closing the bag brings up the door's window, which had been waiting. The mate agrees and
        // then vanishes, so the leader must be released in spite of that consent.
        odo.Click("BackButton").Click("I'm ready").Restart(signIn: false);
        tamsin.WaitForGone("DupEntSeleWin", 60).OnFoot().WaitFor("Your partner has gone");
    }

    [Fact]
    public void Somebody_alone_learns_at_the_door_how_to_get_in()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.NearGate().WalkIntoGate().WaitFor("This door opens for two.").OnFoot();
        // One level below the 12 that the door asks for, set on the server, which now gives a
        // different reason for the refusal.
        game.Edit(player => player.Get<Profile>().State.Level = 11);
        game.WalkIntoGate().WaitFor("Lantern Vault opens at level 12.").OnFoot();
    }
}
