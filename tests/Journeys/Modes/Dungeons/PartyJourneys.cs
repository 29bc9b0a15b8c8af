/*
 * Plays the two-player dungeon party through its screens: one client starts a game, a second joins
 * it, and each test hands control back and forth between them. A step by one side is usually
 * followed by a wait on the other, whose client learns of it later, so dropping such a wait lets
 * the next click come too early. Several tests need the pair in town as leader and follower, and
 * get there by entering the vault together and leaving at once. The helpers at the end read client
 * singletons inside delegates given to a Game, which settles whose client is meant.
 */
using static Fernreach.Harness.DungeonSteps;

namespace Fernreach.Journeys.Modes.Dungeons;

public sealed class PartyJourneys
{
    private const int MeadowWay = 110700001;

    [Fact]
    public void A_party_gathers_by_application_and_by_invitation_on_terms_that_both_can_meet()
    {
        // Tamsin alone starts with Cleared at 1. Odo's stays unset until the middle of the test,
        // so that the same choice of Normal is first refused for his sake and then granted.
        using var tamsin = Game.Start(PreparedSave.WellStocked, player => player.Get<Parties>().State.Cleared = 1);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");

        // Without Cleared, choosing Normal brings Odo no party but the demand to beat both
        // wardens. He closes the panel and goes back before he applies elsewhere.
        odo.OpenDungeon()
            .Click("Normal")
            .WaitFor("Beat both wardens")
            .Click("JxCreateTeamPanel/CloseButton")
            .Click("BackButton");
        tamsin.OpenDungeon().Click("Easy").Click("Form a party").Click("CreateTeam/Confirm");
        // A leader with an empty second place is refused, so the party has to survive the click
        // for Odo to apply to it.
        tamsin.Click("TeamInfoPanel/Adventure").WaitFor("Find a partner first.");
        odo.ApplyToParty();
        // Declining must empty the list while it is still open, and Odo must hear of it on his
        // side.
        tamsin
            .Click("Free/Applicants")
            .Click("Decline")
            .WaitFor("Nobody has applied yet.")
            .Click("ApplyForWin/CloseButton");
        odo.WaitFor("has not taken you on").Click("BackButton");

        // Invitations go to friends, hence Befriend first. The spelling of firendItem0 is the name
        // that the click looks up and has to stay as it is.
        tamsin.Befriend(odo).Click("Invite a friend").Click("firendItem0/Invite").WaitFor("Invited");
        odo.WaitFor("You have been invited").Click("TeamInvite").Click("Decline").Click("BeInviteWin/CloseButton");
        // Odo opens his bag before the second invitation goes out. It must reach him there as a
        // notice that names the leader and the dungeon, and wait behind TeamInvite until he has
        // gone back.
        odo.WaitForGone("TeamInvite").Click("Bag");
        tamsin
            .WaitFor("Odo cannot come along just now.")
            .Click("InviteWin/CloseButton")
            .Click("Invite a friend")
            .Click("firendItem0/Invite")
            .Click("InviteWin/CloseButton");
        odo.WaitFor("Tamsin invites you: Lantern Vault.").Click("BackButton");
        odo.Click("TeamInvite").Click("invites0/Agree").WaitFor("I'm ready");
        tamsin.WaitFor("Remove").Click("TeamInfoPanel/Adventure").WaitFor("not ready yet");

        // A new difficulty is checked against both members when it is confirmed. The refusal
        // leaves the panel open, which is why the second Confirm needs no way back to it once
        // Odo's Cleared is raised.
        tamsin.Click("Change").Click("Normal").Click("Choose this");
        odo.WaitFor("The leader is choosing anew");
        tamsin.Click("CreateTeam/Confirm").WaitFor("Odo has not opened that difficulty yet.");
        odo.Edit(player => player.Get<Parties>().State.Cleared = 1);
        tamsin.Click("CreateTeam/Confirm");
        odo.WaitFor("Lantern Vault: Normal").WaitForGone("The leader is choosing anew");

        tamsin.Click("Remove").WaitFor("This place is free.");
        odo.WaitFor("has removed you").WaitForGone("TeamInfoPanel");
        // Removal does not bar Odo from coming back: he finds the same party in the list and
        // applies anew.
        odo.OpenDungeon().Click("Find a party").Click("party0/Apply");

        // Closing the window parts the two, which each is told, and which is asked about first.
        tamsin.Click("Free/Applicants").Click("Accept").WaitFor("Remove");
        odo.WaitFor("I'm ready")
            .Click("TeamInfoPanel/CloseButton")
            .WaitFor("Tamsin is without a partner")
            .Click("Stay")
            .Pass(1);
        odo.WaitFor("I'm ready").Click("TeamInfoPanel/CloseButton").Click("Confirm").WaitForGone("TeamInfoPanel");
        tamsin.WaitFor("Odo has left the party.").WaitFor("This place is free.");
        odo.Click("BackButton").ApplyToParty();
        // The two ways of parting differ. When the partner left, the leader kept the party with a
        // free place; when the leader leaves, the partner's panel closes too.
        tamsin.Click("Free/Applicants").Click("Accept").Click("TeamInfoPanel/CloseButton").Click("Confirm");
        odo.WaitFor("The leader has gone").WaitForGone("TeamInfoPanel");
    }

    /// <summary>
    /// With false, Odo's application is waiting when the invitation is sent; with true, the
    /// invitation is waiting when he applies. In both cases the second request completes the pair,
    /// with no click on Accept or Agree.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_who_have_asked_each_other_for_a_party_need_no_answer(bool isInvitedFirst)
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.Befriend(odo).FormParty();
        if (!isInvitedFirst)
            odo.ApplyToParty();
        tamsin.Click("Invite a friend").Click("firendItem0/Invite");
        if (isInvitedFirst)
        {
            // The empty list of applicants proves that the invitation came first, and it is still
            // on screen when Odo's application arrives.
            tamsin.WaitFor("Invited").Press(Key.Escape).Click("Free/Applicants").WaitFor("Nobody has applied yet.");
            odo.OpenDungeon().Click("Find a party").Click("party0/Apply");
        }

        // Time is let pass so that a late notice of withdrawal would have appeared before its
        // absence is asserted.
        odo.WaitFor("I'm ready").Pass(2);
        Assert.False(odo.Sees("no longer waits for you"));
        tamsin.WaitForGone("InviteWin").WaitFor("Remove");
    }

    [Fact]
    public void A_party_for_invited_players_stays_so_when_its_difficulty_changes()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<Parties>().State.Cleared = 1);
        // Secret is clicked here and not again when the difficulty changes, so the flag has to be
        // carried over. It is read from the server's own party, not from the screen.
        game.OpenDungeon().Click("Easy").Click("Form a party").Click("CreateTeam/Secret").Click("CreateTeam/Confirm");
        game.Click("Change").Click("Normal").Click("Choose this").Click("CreateTeam/Confirm");
        game.WaitFor("Lantern Vault: Normal").Edit(player => Assert.True(player.Get<Parties>().Own!.IsSecret));
    }

    [Fact]
    public void A_party_walks_as_one_in_the_vault_and_in_town_and_sets_out_again()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        // Wren is the onlooker. Alone in her own run of the vault she must not meet the pair, and
        // later in town she shows how a third client sees them.
        using var wren = tamsin.Join(PreparedSave.WellStocked, "Wren").EnterAlone();
        var (captainId, mateId) = (tamsin.PlayerId, odo.PlayerId);

        tamsin.TakeOn(odo).SetOutWith(odo);
        // They arrive side by side, in the eyes of both.
        var mateSeen = tamsin.Read(() => JxSceneMgr.Instance!.GetTeamMeberById(mateId)!.Object.Position);
        // The first place is where Tamsin's client draws Odo, the second where Odo's client puts
        // himself. Both must be 1 to 2 from Tamsin, so he neither stands inside her nor trails
        // behind.
        Assert.All([mateSeen, odo.PlayerPosition()], place =>
            Assert.InRange(Vector3.Distance(tamsin.PlayerPosition(), place), 1, 2)
        );

        tamsin.WalkTo(new(26, 0, 14));
        Together(tamsin, odo);
        Assert.False(tamsin.Sees("Wren") || wren.Sees("Tamsin"));

        // While Odo arranges his team the leader's challenge must start no battle: she stays on
        // foot and outside the battle scene.
        odo.Click("DupHud/Adjust");
        tamsin.WaitFor("Your partner is arranging").Challenge(Doorkeeper).OnFoot();
        Assert.False(tamsin.Read(JxBattleManager.IsInBattleScene));
        odo.Click("BackButton");
        tamsin.WaitForGone("Your partner is arranging");

        // A lone player leaves on her own word. Wren goes first so that she is in town to see the
        // pair arrive, with Tamsin as Odo's captain.
        wren.Click("DupHud/Leave").Click("Confirm").InTown();
        // An early end is for both to decide.
        tamsin.Click("DupHud/Leave").WaitFor("Waiting for Odo to agree");
        odo.WaitFor("Tamsin would like to end this run").Click("Stay");
        // The question must be gone from the leader's screen before she asks again, or the second
        // click would meet the old window.
        tamsin.WaitFor("Odo would rather stay.").WaitForGone("DupFinishTip").Click("DupHud/Leave");
        odo.Click("Agree").InTown();
        tamsin.InTown();
        wren.WaitFor(() => JxSceneMgr.Instance!.GetTeamMeberById(mateId)?.GetCurCaptain?.GetPlayerId() == captainId);

        // The notice on arrival speaks of the leader. After a pause a press of a walking key
        // brings one with her name, as a follower does not steer himself.
        odo.WaitFor("You follow the leader.").Pass(2).Press(Key.W).WaitFor("You follow Tamsin.");
        tamsin.Click("TeamPage/SetOut");
        odo.Click("AdvenConfirmWin/Refuse");
        // Odo's refusal closes the leader's window as well, and that has to be seen before she
        // proposes again.
        tamsin.WaitForGone("AdvenConfirmWin").Click("TeamPage/SetOut");
        odo.Click("AdvenConfirmWin/Confirm").InDungeon();
        tamsin.InDungeon().Click("DupHud/Leave").Click("Leave now").InTown();

        // Odo does nothing here: the leader's way through the portal must change his scene too.
        tamsin.WalkThroughPortal(MeadowWay);
        odo.WaitFor(() => JxSceneDataMgr.currentSceneId == MeadowWay);
        tamsin.WalkThroughPortal(WorldIds.FirstArea);
        Together(tamsin, odo);

        wren.WaitFor(() => JxSceneMgr.Instance!.GetTeamMeberById(mateId) != null);
        odo.Click("TeamPage/Leave").Click("Stay").Click("TeamPage/Leave").Click("Confirm").OnFoot();
        tamsin.WaitFor("Your partner has gone").Click("TeamTab").WaitFor("You are in no party.");
        // A missing controller yields null, which is not equal to false. The wait therefore ends
        // only when Wren's client still has Odo and no longer counts him as a member.
        wren.WaitFor(() => JxSceneMgr.Instance!.GetControllerById(mateId)?.IsTeamMember() == false);
    }

    [Fact]
    public void A_partner_keeps_up_with_a_leader_who_mounts_on_the_way_and_then_rides_at_their_own_pace()
    {
        const int Dormo = 140100001,
            Wispel = 140100005;
        using var tamsin = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<Stable>().State.Mounts.Add(new() { mountId = Wispel })
        );
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
        odo.InTown().WaitFor("You follow the leader.");
        Ride(tamsin, Wispel);
        // Odo has not mounted yet, so 1.5 is the leader's pace taken over by her follower.
        odo.WaitFor(() => Pace() == 1.5f);

        Ride(odo, Dormo);
        // His own mount makes no difference while he follows. Once he has left the party its pace
        // of 1.2 applies.
        Assert.Equal(1.5f, odo.Pass(1).Read(Pace));
        odo.Click("TeamPage/Leave").Click("Confirm").OnFoot();
        // Three decimals are compared because a quotient of floats need not be exactly 1.2,
        // whereas 1.5 has an exact binary form.
        Assert.Equal(1.2f, odo.Read(Pace), 3);

        static void Ride(Game game, int mountId) =>
            game.Run(() =>
                HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_MOUNT_RIDE_MOUNT_1441, new MountCS { mountId = mountId })
            );

        // Speed as a multiple of playerMoveSpeed, so 1.5 means half as fast again as that base.
        static float Pace() => JxMainPlayerController.SharedInstance!.MoveSpeed / JxSceneDataMgr.playerMoveSpeed;
    }

    [Fact]
    public void A_partner_is_told_who_leads_wherever_they_want_to_go_and_can_hunt_where_they_leave_the_party()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
        odo.InTown().WaitFor(() => Hero.IsTeamMember());

        (string Way, Action Go)[] ways =
        [
            ("the nurse", () => Hero.SeekNpc(JxSceneMgr.Instance!.AreaInfo!.m_doctorNpc)),
            ("the Grand Melee", () => PlainRoyalTile.SeekHerald()),
            ("the main task", () => TaskActions.GoTo(JxTaskController.GetInstance().GetMainTask()!)),
            ("another area", () => JxSceneDataMgr.TransmitToTargetScene(MeadowWay)),
            ("a patch of grass", () => Hero.MoveToGrassArea(MeadowGrass(), null)),
            ("a person", () => Hero.MoveToTarget(JxSceneMgr.Instance!.GetAllNpcSceneInfo()[0].GetNpcPosition())),
        ];
        foreach (var (way, go) in ways)
        {
            // The notice from the previous way must fade first, or its remains would pass for the
            // next one. The name of the way is the message if the assertion fails.
            odo.WaitForGone("You follow Tamsin.").Run(go);
            Assert.True(odo.Pass(0.5f).Sees("You follow Tamsin."), way);
        }

        tamsin.WalkThroughPortal(MeadowWay);
        odo.WaitFor(() => JxSceneDataMgr.currentSceneId == MeadowWay).InTown();
        // The patch's id comes from data that can be read in another scene, as the list of ways
        // does from town. Its position is asked of the scene, so that waits until both have
        // arrived.
        int grass = tamsin.Read(MeadowGrass);
        tamsin.WalkTo(tamsin.Read(() => JxSceneMgr.Instance!.GetGrassArea(grass)!.Position));
        // Odo must have caught up before he leaves, since he is to be standing in the grass at
        // that moment and hunt from there.
        Together(tamsin, odo);
        odo.Click("TeamPage/Leave")
            .Click("Confirm")
            .OnFoot()
            .WaitFor(() => Hero.CheckInGrass(grass))
            .WalkIntoGrass(grass);
    }

    [Fact]
    public void A_partner_who_loses_contact_is_waited_for_and_then_left_behind()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.TakeOn(odo).SetOutWith(odo);

        // Odo's client goes and does not sign in again, so the leader learns of it by his silence.
        // That takes a while, hence the longer limit of 45.
        odo.Restart(signIn: false);
        tamsin.WaitFor("Odo has lost contact", 45);
        odo.SignIn().InDungeon();
        tamsin.WaitForGone("Contact lost").WalkTo(new(26, 0, 14));
        Together(tamsin, odo);

        tamsin.Restart(signIn: false);
        // With the leader out of contact the partner may leave without her agreement. When she
        // signs in later she finds herself in the first area, not in the vault.
        odo.WaitFor("Tamsin has lost contact", 45).Click("Leave now").InTown().OnFoot();
        Assert.Equal(WorldIds.FirstArea, tamsin.SignIn().InTown().Read(() => JxSceneDataMgr.currentSceneId));
    }

    [Fact]
    public void The_first_walk_of_a_leader_who_signs_in_anew_ends_at_what_they_chose()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        // The warden is beaten before the restart, so the new client starts in a vault where a
        // chest is already to be had.
        tamsin.TakeOn(odo).SetOutWith(odo).HavingBeaten(WestWarden).Restart().InDungeon();
        // Gold is read once the new client knows its captain and before the first walk, so that a
        // rise can come only from what follows.
        var gold = tamsin.WaitFor(() => Hero.Captain).Gold();
        tamsin.Click("Bosses/Name", 0).WaitUntil(() => tamsin.Gold() > gold, "the chest's gold");
    }

    [Fact]
    public void A_party_in_the_dunes_goes_home_together_when_the_days_pass_ends()
    {
        const int Dunes = 110700006;
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
        odo.InTown();
        // Both need the pass, and FetchPushes brings it to their clients before the leader alone
        // sets off.
        foreach (var game in (Game[])[tamsin, odo])
            game.Edit(player => player.Get<BranchMaps>().GrantPass(Dunes)).FetchPushes();
        tamsin.Run(() => JxSceneDataMgr.TransmitToTargetForSceneId(Dunes));
        foreach (var game in (Game[])[tamsin, odo])
            game.WaitFor(() => JxSceneDataMgr.currentSceneId == Dunes).InTown();

        // The day is skipped once, through Tamsin's game, and both must be sent home by it without
        // a click.
        tamsin.Skip(TimeSpan.FromDays(1));
        foreach (var game in (Game[])[tamsin, odo])
            game.WaitFor(() => JxSceneDataMgr.currentSceneId == WorldIds.FirstArea, 40).InTown();
    }

    [Fact]
    public void What_was_offered_to_a_busy_player_is_told_of_with_the_time_that_is_left()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        odo.OnFoot().FightWild();
        tamsin.Befriend(odo).FormParty().Click("Invite a friend").Click("firendItem0/Invite").WaitFor("Invited");
        // The invitation reaches Odo's client while he fights and is then withdrawn. After he
        // flees he must be told that it has lapsed.
        odo.FetchPushes();
        tamsin.Click("InviteWin/CloseButton").Click("TeamInfoPanel/CloseButton").Click("Leave").Click("BackButton");
        odo.FetchPushes().Click("Flee").WaitFor("Tamsin no longer waits for you", 30);

        tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
        odo.InTown().Click("Bag");
        tamsin.Click("TeamPage/SetOut").WaitFor("AdvenConfirmWin");
        // The bag holds the window back while the proposal runs on. After 11 have passed, between
        // 1 and 10 must remain, so the whole term is at most 21; a count begun anew on closing the
        // bag would show too much.
        odo.WaitFor("Tamsin wants to set out").Pass(11).Click("BackButton").WaitFor("AdvenConfirmWin/Confirm");
        Assert.InRange(int.Parse(odo.TextOf("AdvenConfirmWin/Seconds")!), 1, 10);
    }

    [Fact]
    public void An_unanswered_proposal_lapses_and_so_does_the_wait_for_a_partner()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
        // Nobody answers, and the window must close on both sides by itself.
        tamsin.Click("TeamPage/SetOut").WaitFor("AdvenConfirmWin").WaitForGone("AdvenConfirmWin", 25);
        odo.WaitForGone("AdvenConfirmWin");

        tamsin.Click("TeamPage/SetOut");
        odo.Click("AdvenConfirmWin/Confirm").InDungeon().Restart(signIn: false);
        // The leader is first told of the loss, then waits; when the wait ends she is taken to
        // town without a click.
        tamsin.WaitFor("Odo has lost contact", 45).WaitForGone("Contact lost", 95).InTown();
    }

    /// <summary>
    /// The exclamation mark only quiets the compiler: with no controller present, using the result
    /// throws.
    /// </summary>
    private static JxMainPlayerController Hero => JxMainPlayerController.SharedInstance!;

    private static int MeadowGrass() =>
        JxSceneDataMgr.SharedInstance.GetAllGrassInfoByCheckPoint(MeadowWay)[0].m_grassId;

    /// <summary>
    /// Each position comes from that player's own client, so this measures where the two really
    /// are, not how one draws the other.
    /// </summary>
    private static void Together(Game captain, Game mate) =>
        mate.WaitUntil(
            () => Vector3.Distance(captain.PlayerPosition(), mate.PlayerPosition()) < 3,
            "the mate to catch up"
        );
}
