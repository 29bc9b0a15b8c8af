/*
 * Moves the hero about by key, stick, portal, guided walk and water, and checks where each way
 * ends and in what state. The tests start from a prepared save, and some join a second player to
 * see what the other one sees. Those at the water share two helpers: EastBank finds a shore with
 * water to the west and land to the east, and Cross taps the water or the ground. An X below the
 * bank's therefore means afloat, and one above it means ashore. Before each Cross, the hero is
 * first led up to the shore with A or D.
 */
using static Fernreach.Journeys.World.WorldSteps;

namespace Fernreach.Journeys.World.Actors;

public sealed class WalkingJourneys
{
    /// <summary>
    /// Means the hero of the game that runs the callback. With two players it therefore belongs
    /// inside Run, Read or WaitFor, where it is clear whose hero is meant.
    /// </summary>
    private static JxMainPlayerController Hero => JxMainPlayerController.SharedInstance!;

    [Fact]
    public void Keys_and_stick_walk_the_player_the_creature_follows_and_a_lock_stops_the_keys()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        var start = game.PlayerPosition();
        var north = game.Hold(Key.W, 0.8f).PlayerPosition();
        Assert.InRange(north.Z - start.Z, 3, 5);
        game.WaitFor(() => Hero.CheckTargetDistance(Scene.Find<JxPetController>()!.Object) < 2.5f);

        Assert.True(game.Drag("Joystick", new Vector2(0, -60)).PlayerPosition().Z < north.Z);
        // The resting place is read after the lock is up, so whatever movement the stick left
        // behind is already in it. The positions can then be compared exactly.
        var rest = game.Run(() => JxLockScreenWindow.Create(2)).PlayerPosition();
        Assert.Equal(rest, game.Hold(Key.W, 1).PlayerPosition());
    }

    [Fact]
    public void Beyond_a_portal_the_player_walks_on_at_once_and_logs_in_again_at_the_same_spot()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).WalkThroughPortal(FirstRoute);
        var arrival = game.PlayerPosition();
        // The walk after the portal needs no wait in between, which is the point of the first
        // check. The pause then gives the new place time to be kept, because after Restart only
        // what was kept is left.
        var spot = game.Hold(Key.W, 0.5f).Pass(1.2f).PlayerPosition();
        Assert.True(spot.Z > arrival.Z + 1);
        Assert.Equal(spot, game.Restart().InArea(FirstRoute).PlayerPosition());
    }

    [Fact]
    public void A_seek_outlives_the_change_of_scene_and_announces_only_its_arrival()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        int grass = game.Read(() => JxSceneDataMgr.SharedInstance.GetAllGrassInfoByCheckPoint(FirstRoute)[0].m_grassId);
        Assert.True(game.Read(() => Hero.PathFindingToGrassArea(grass)));
        game.WaitFor("You have arrived", 60);
        // The arrival is the one thing announced: the tip for the new area must stay away even
        // though the walk led through a change of scene.
        Assert.False(game.Read(() => JxCheckPointTips.SharedInstance!.IsDisPlay()));
        Assert.True(game.Read(() => Hero.CheckInGrass(grass)));

        // They are told where the walk ends, and not at the edge of the grass.
        game.PlaceAt(game.Read(() => RbMapDataMgr.GetBornPoint($"{FirstRoute}"))).WaitForGone("You have arrived");
        game.Run(() => Hero.PathFindingToGrassArea(grass)).WaitFor("You have arrived", 60);
        // Read as soon as the message is there. A hero who was still walking would have been told
        // too early, at the edge.
        Assert.True(game.Read(() => Hero.CheckState(CharacterState.IDLE)));

        // Without the month card's perk the walk is refused.
        game.PlaceAt(game.Read(() => RbMapDataMgr.GetBornPoint($"{FirstRoute}"))).WaitForGone("You have arrived");
        game.Run(() => JxMonthCardDataMgr.Instance.ClearData());
        Assert.False(game.Read(() => Hero.PathFindingToGrassArea(grass)));
        // The refusal must be silent too, so some time passes before the message is looked for.
        Assert.False(game.Pass(0.5f).Sees("You have arrived"));
    }

    [Fact]
    public void A_walk_to_somewhere_out_of_reach_ends_and_leaves_the_next_one_possible()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        var start = game.PlayerPosition();
        // The target is accepted although no path leads to it, so the walk has to end by itself.
        // The next walk would fail if anything of this one were left over.
        Assert.True(game.Read(() => Hero.MoveToTarget(new SceneObject("Far") { Position = start.WithX(-30) })));
        game.WaitFor(() => Hero.CheckState(CharacterState.IDLE), 30);
        Assert.True(game.Read(() => Hero.MoveToTarget(start)));
        game.WaitFor(() => Hero.CheckTargetDistance(start) < 0.2f, 30);
    }

    [Fact]
    public void Being_turned_back_outlasts_the_keys()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        // W is pressed and never released. It is still down while the hero is turned back, and
        // must not carry them forward again.
        var start = game.Run(() => Input.FeedKey(Key.W, true)).Pass(0.6f).PlayerPosition();
        game.Run(() => Messenger.Broadcast(JxMacro.CST_BACK_DIR, 180f))
            .WaitFor(() => !Hero.CheckState(CharacterState.BACKING));
        // The way back is measured against the place where the turn began: from Z 10, the hero has
        // to end between 7.9 and 8.5.
        Assert.InRange(start.Z - game.PlayerPosition().Z, 1.5f, 2.1f);
        Assert.False(game.Read(() => JxLockScreenWindow.isLocked));
    }

    [Fact]
    public void A_surfer_leaves_mount_and_follower_ashore_and_has_them_back_on_landing()
    {
        const int Dormo = 170100012;
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot().Run(() => Hero.ChangeRide(Dormo));
        var bank = game.Read(EastBank);
        // One step inland of the bank, then west with A until the shore stops the hero, which is
        // where the water can be tapped.
        game.PlaceAt(bank + Vector3.Right).Hold(Key.A, 0.5f);
        Cross(game, JxTagLayer.Water).WaitFor(() => Hero.Object.Find("rb_monster_marevast") != null).OnFoot();
        Assert.True(game.PlayerPosition().X < bank.X);
        // The follower is removed from the scene on the water and not just hidden, so a search for
        // it finds nothing.
        Assert.True(game.Read(() => Scene.Find<JxPetController>() == null));
        // The restart shows that being afloat is remembered beyond the running game and not only
        // held by the hero.
        Assert.True(game.Pass(1.2f).Restart().OnFoot().Read(() => Hero.GetSurfingId != 0));

        // The mount is asked for while the hero is still afloat. It has to appear on landing,
        // which the wait for its model below checks.
        game.Run(() => Hero.ChangeRide(Dormo)).Hold(Key.D, 0.5f);
        Cross(game, JxTagLayer.GroundTag).WaitFor(() => Hero.Object.Find("rb_monster_dormo") != null);
        Assert.True(game.PlayerPosition().X > bank.X);
        // The follower's place behind the player is still water.
        Assert.True(
            game.Pass(1).Read(() => NavGrid.Current!.IsWalkable(Scene.Find<JxPetController>()!.Object.Position))
        );
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_takes_to_the_water_comes_to_sit_on_it_whatever_others_do_and_whatever_once_went_wrong(
        bool isStranded
    )
    {
        // Sets the saved state before the game starts. In the true case the hero stands on land
        // while the save says they are surfing, and must still be able to cross.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Get<Whereabouts>().State.IsSurfing = isStranded
        );
        var bank = game.OnFoot().Read(EastBank);
        game.PlaceAt(bank + Vector3.Right).Hold(Key.A, 0.5f);
        // Another player's change of creature arrives just before the hero crosses. It must not be
        // taken for the answer to the hero's own request.
        game.Edit(player =>
            player.Push(
                ProtocolId.E_ChangeSurfPet_1445,
                new ChangeSurfPetSC { playerId = Extras.StrangerId, petId = WorldIds.SurfingCreature }
            )
        );
        Cross(game, JxTagLayer.Water).Pass(3).OnFoot();
        // Being marked as surfing is not enough: the next check also wants the hero west of the
        // bank, on the water itself.
        Assert.True(game.Read(() => Hero.IsSurfing));
        Assert.True(game.PlayerPosition().X < bank.X);
        game.Hold(Key.D, 0.5f);
        Cross(game, JxTagLayer.GroundTag).WaitFor(() => !Hero.IsSurfing);
    }

    [Fact]
    public void Whoever_was_never_answered_at_the_shore_can_still_take_to_the_water()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        var (bank, url) = (game.Read(EastBank), game.Server.Url);
        // Commands now go to an address where nothing answers. The right one was noted above, to
        // be put back later.
        game.PlaceAt(bank + Vector3.Right).Hold(Key.A, 0.5f).Run(() => HttpMgr.m_staCmdUrl = "http://127.0.0.1:1/");
        Cross(game, JxTagLayer.Water).WaitFor("No connection");
        // The new question takes the place of the "No connection" window, so neither of that
        // window's buttons is ever pressed and the crossing gets no answer at all.
        game.Run(() => JxQueryWindow.Tell("TIP", "Another question")).Click("Got it");

        // The crossing has to be given up without help. As long as IsCrossing stayed set, the
        // second attempt below could not begin.
        game.Run(() => HttpMgr.m_staCmdUrl = url).WaitFor(() => !SurfingMgr.GetInstance().IsCrossing);
        Cross(game.Hold(Key.A, 0.5f), JxTagLayer.Water).WaitFor(() => Hero.IsSurfing);
    }

    [Fact]
    public void Whoever_was_never_answered_on_landing_stays_on_the_water_until_they_are()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        var bank = game.Read(EastBank);
        game.PlaceAt(bank + Vector3.Right * 2);
        // Surfing alone does not end the wait: the hero must also have come to rest, so that the
        // keys below start from a standstill.
        game.Run(() => Hero.MoveToTarget(bank + Vector3.Left * 2))
            .WaitFor(() => Hero.IsSurfing && Hero.CheckState(CharacterState.IDLE));

        // Given up: it is as if they had not pressed the button.
        game.Hold(Key.D, 0.5f).Server.StopListening();
        Cross(game, JxTagLayer.GroundTag).WaitFor("No connection");
        AssertAfloat();
        // Replaces the "No connection" window as in the test above, so the landing is dropped and
        // not sent again. Only then does the server listen once more.
        game.Run(() => JxQueryWindow.Tell("TIP", "Another question")).Click("Got it").Server.Listen();
        game.WaitFor(() => !SurfingMgr.GetInstance().IsCrossing).Pass(2);
        AssertAfloat();
        // The server has to agree that the hero never landed, so its own record is checked as well
        // as the scene.
        game.Edit(player => Assert.True(player.Get<Whereabouts>().State.X < bank.X));

        // Sent again.
        game.Hold(Key.D, 0.5f).Server.StopListening();
        Cross(game, JxTagLayer.GroundTag).WaitFor("No connection").Server.Listen();
        // Listening was resumed before this click, so the repeated request gets through and the
        // hero lands.
        game.Click("Try again").WaitFor(() => !Hero.IsSurfing);
        Assert.True(game.PlayerPosition().X > bank.X);

        // Whoever left the game meanwhile may be ashore for the server, and still on the creature.
        game.Pass(1.2f).Edit(player => player.Get<Whereabouts>().State.IsSurfing = true);
        // The save now says surfing while the place is on land. After logging in, the hero has to
        // be set on foot without doing anything.
        game.Restart().OnFoot().WaitFor(() => !Hero.IsSurfing);

        void AssertAfloat() =>
            Assert.Equal((true, true), (game.Read(() => Hero.IsSurfing), game.PlayerPosition().X < bank.X));
    }

    [Fact]
    public void A_walk_that_was_broken_off_does_not_swallow_the_end_of_the_next()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Run(() =>
        {
            // All three calls fall into one callback, with no frame in between. If the first
            // walk's ending were still pending, it could be used up by the second, and the talk
            // would never open.
            Hero.StartAutoNavigate(Hero.Object.Position + Vector3.Forward * 3, static () => { });
            Hero.StopMove(CharacterState.IDLE);
            Hero.SeekNpc(TalkingSteps.TownNurse);
        });
        game.InTalk();
    }

    [Fact]
    public void A_refused_journey_leaves_the_player_on_foot_or_afloat_as_before()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        var bank = game.Read(EastBank);
        game.PlaceAt(bank + Vector3.Right * 2);
        // The same refusal is tried twice, first on foot and then afloat, because each state has
        // to survive it.
        AskForNowhere(surfs: false);
        game.Run(() => Hero.MoveToTarget(bank + Vector3.Left * 2))
            .WaitFor(() => Hero.IsSurfing && Hero.CheckState(CharacterState.IDLE));
        AskForNowhere(surfs: true);

        // A refusal may overtake the answers about the creature, which still leave the player in place.
        var spot = game.PlayerPosition();
        // The creature is sent away and called back in place. Neither answer may move the hero, so
        // the spot is compared exactly after some time has passed.
        game.Run(() => SurfingMgr.RequestSurfing(false))
            .WaitFor(() => !Hero.IsSurfing)
            .Run(() => SurfingMgr.RequestSurfing(true))
            .WaitFor(() => Hero.IsSurfing)
            .Pass(3);
        Assert.Equal(spot, game.PlayerPosition());

        void AskForNowhere(bool surfs)
        {
            var place = game.PlayerPosition();
            // The request asks for the opposite of the present state: on foot it asks for water,
            // afloat for land. If the refused wish were kept, the two flags checked below would
            // give it away.
            game.Run(() => JxSceneDataMgr.SendTransmitMessage(1, Vector3.Zero, 1, isTpWater: !surfs))
                .WaitFor("There is no such place.")
                .Pass(3);
            Assert.Equal((surfs, surfs), game.Read(() => (Hero.IsSurfing, Hero.m_IsTpWater)));
            Assert.Equal(place, game.PlayerPosition());
        }
    }

    [Fact]
    public void A_guided_walk_takes_to_the_water_by_itself()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        var bank = game.Read(EastBank);
        var (dry, wet) = (bank + Vector3.Right * 2, bank + Vector3.Left * 2);
        game.PlaceAt(dry).Run(() => Hero.MoveToTarget(wet));
        // Both conditions are needed. The creature alone could be there while the hero is still at
        // the shore, and the distance alone would not show how they got across.
        game.WaitFor(() => Hero.GetSurfingId != 0 && Hero.CheckTargetDistance(wet) < 0.2f)
            .Run(() => Hero.MoveToTarget(dry));
        game.WaitFor(() => Hero.GetSurfingId == 0 && Hero.CheckTargetDistance(dry) < 0.2f);
    }

    [Fact]
    public void A_partner_crosses_the_water_after_the_captain_is_seen_to_change_and_lands_alone()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        var mateId = odo.PlayerId;
        // Setting out together and leaving again brings both back to town as one party, which is
        // the state the crossing needs.
        tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
        odo.InTown();

        odo.OpenSystemPopup().Click("BtnNickName").Fill("Content", "Robin").Click("ConfirmBtn");
        // The partner's new name has to reach the captain, both on the screen and in the party
        // list, before the journey goes on.
        tamsin.WaitFor("Robin").WaitUntil(() => tamsin.TextOf("Member2/Name") == "Robin", "the name in the party");
        odo.Press(Key.Escape).Pass(1);
        var bank = tamsin.Read(EastBank);
        // The captain goes 8 out, so the partner following behind is well away from the shore too.
        tamsin.PlaceAt(bank + Vector3.Right * 2).Run(() => Hero.MoveToTarget(EastBank() + Vector3.Left * 8));
        odo.WaitFor(() => Hero.IsSurfing);
        // The partner is afloat on their own screen by now. This checks the captain's view of
        // them, which is a separate figure.
        tamsin.WaitFor(() => JxSceneMgr.Instance!.GetTeamMeberById(mateId)!.IsSurfing);

        odo.Click("TeamPage/Leave").Click("Confirm").OnFoot().WaitFor("Robin");
        // A longer push than in the other tests, as the partner may be up to about 8 from the
        // shore and no longer has a captain to follow.
        odo.Hold(Key.D, 4);
        Cross(odo, JxTagLayer.GroundTag).WaitFor(() => !Hero.IsSurfing);
        Assert.True(odo.PlayerPosition().X > bank.X);
    }

    [Fact]
    public void A_partner_who_was_afloat_stands_on_land_where_the_captain_travels_to()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
        odo.InTown();
        tamsin
            .PlaceAt(tamsin.Read(EastBank) + Vector3.Right * 2)
            .Run(() => Hero.MoveToTarget(EastBank() + Vector3.Left * 8));
        odo.WaitFor(() => Hero.IsSurfing);

        tamsin.TravelTo(FirstRoute);
        // The partner does nothing here: the captain's journey takes them along and also has to
        // end their surfing.
        odo.InArea(FirstRoute).WaitFor(() => !Hero.IsSurfing);
        tamsin.WaitFor(() => !Hero.IsSurfing);
        // A fresh login must find the partner on land as well, so the change cannot have been made
        // on the screen only.
        Assert.Equal(0, odo.Restart().InArea(FirstRoute).Read(() => Hero.GetSurfingId));
    }

    [Fact]
    public void A_player_left_on_the_water_without_a_creature_can_land()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        var bank = game.Read(EastBank);
        // Puts the hero on the water without ever having crossed, so there is no creature to
        // leave. The wait below is for IsCrossing, since IsSurfing would be false from the start.
        game.PlaceAt(bank + Vector3.Left).Hold(Key.D, 0.5f);
        Cross(game, JxTagLayer.GroundTag).WaitFor(() => !SurfingMgr.GetInstance().IsCrossing);
        Assert.True(game.PlayerPosition().X > bank.X);
    }

    [Fact]
    public void A_guided_walk_goes_on_past_a_barrier_that_is_only_beside_it()
    {
        const int Rimecrest = 110700004,
            Hild = 110400927,
            Ylva = 110400929,
            YlvaTask = 130100316;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Levels>().RaiseTo(35);
            player.Get<TaskLog>().SkipStoryTo(YlvaTask);
        });
        game.OnFoot().TravelTo(Rimecrest).OnFoot();
        var (start, end) = (game.Read(() => PostOf(Hild)), game.Read(() => PostOf(Ylva)));

        // Pass(1) lets the walk get under way. Without it, the wait below could be over before the
        // hero had begun to look for a path.
        game.PlaceAt(start + new Vector3(1, 0, 2)).Run(() => Hero.MoveToTarget(end)).Pass(1);
        game.WaitFor(() => !Hero.CheckState(CharacterState.PATHFINDING));

        // A hero held up by the barrier would stop farther away than this. Height is left out of
        // the measure.
        Assert.True(Vector3.GroundDistance(end, game.PlayerPosition()) < 2);

        static Vector3 PostOf(int npcId) => JxSceneMgr.Instance!.GetSceneNpcInfo(npcId)!.GetBasePosition();
    }

    [Fact]
    public void An_item_behind_a_barrier_is_taken_with_a_tap_once_the_way_is_clear()
    {
        using var game = Game.Start(PreparedSave.WellStocked).TravelTo(FirstRoute).OnFoot();
        var item = game.Read(() => Scene.Find("PickUpItem/LockPickItem")!.Position);
        var barrier = game.Read(() => Scene.Find<UIInteractiveBarrier>()!.Object.Position);
        // Places the hero beyond the barrier as seen from the item. With the item at 0 and the
        // barrier at 3 on one line, that is at 7.
        game.PlaceAt(barrier + (barrier - item).Normalized * 4).Run(() => Hero.MoveToTarget(item));
        game.WaitFor(() => Hero.CheckState(CharacterState.IDLE));
        // The hero came to rest farther from the item than the barrier is, and so did not get
        // through.
        Assert.True(Vector3.Distance(game.PlayerPosition(), item) > Vector3.Distance(barrier, item));

        // The tap on the barrier clears the way and turns the locked item into an open one under
        // another name. Only that one can be picked up, and it is gone once taken.
        game.Run(() => Messenger.Broadcast(JxMacro.ON_CLICK_TARGET, Scene.Find<UIInteractiveBarrier>()!.Object))
            .WaitFor(() => Scene.Find("PickUpItem/UnLockPickItem") != null)
            .ClickWorld(item)
            .WaitFor(() => Scene.Find("PickUpItem/UnLockPickItem") == null)
            .OnFoot();
        // The server must have noted one find and no more, so the earlier walk towards the locked
        // item did not count.
        game.Edit(player => Assert.Single(player.Get<Finds>().State.Taken));
    }

    [Fact]
    public void A_guided_walk_goes_round_a_barrier_that_is_not_in_its_way()
    {
        const int Rimecrest = 110700004,
            Hild = 110400927,
            Brand = 110400928,
            Ylva = 110400929,
            WarmCoatTask = 130100303;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            {
                player.Get<Levels>().RaiseTo(35);
                player.Get<TaskLog>().SkipStoryTo(WarmCoatTask);
                player.Get<Whereabouts>().MoveTo(Rimecrest);
            })
            .OnFoot();
        // Three ways between the same people, one of them leading back, so the barrier is met from
        // more than one side.
        foreach (var (from, to) in new[] { (Hild, Brand), (Hild, Ylva), (Brand, Hild) })
        {
            var start = game.Read(() => JxSceneMgr.Instance!.GetSceneNpcInfo(from)!.GetBasePosition());
            var aim = game.Read(() => JxSceneMgr.Instance!.GetSceneNpcInfo(to)!.GetBasePosition());
            // Starts 1.5 behind the first person, so that the hero does not stand inside them.
            game.PlaceAt(start + Vector3.Back * 1.5f).Run(() => Hero.MoveToTarget(aim));
            game.WaitFor(() => Hero.CheckState(CharacterState.IDLE), 30);
            Assert.InRange(Vector3.Distance(game.PlayerPosition(), aim), 0, 2);
        }
    }

    [Fact]
    public void Two_players_see_each_other_walk()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        var friend = game.Join(PreparedSave.FirstRoute, "Wren").OnFoot();
        // The roles are swapped in the second round, and another key is used, so each player is
        // seen by the other.
        foreach (var (walker, watcher, key) in new[] { (friend, game, Key.W), (game, friend, Key.D) })
        {
            var (id, spot) = (walker.PlayerId, walker.Hold(key, 0.7f).PlayerPosition());
            // The other player may not be in the scene yet, or may lack their details. Each try
            // therefore starts with the lookup, and passes only if the figure is within 0.2 of
            // where the walker really stands.
            watcher.WaitFor(() =>
                JxSceneMgr.Instance!.GetControllerById(id) is { } other
                && other.GetPlayerInfo() != null
                && other.CheckTargetDistance(spot) < 0.2f
            );
        }
        friend.TravelTo(FirstRoute);
        // Whoever leaves must take their creature with them: the one that remains is the watcher's
        // own.
        game.WaitFor(() =>
            Scene.Find<JxOtherPlayerController>() == null && Scene.FindAll<JxPetController>().Count() == 1
        );
    }

    /// <summary>The middle of the longest stretch of shore with water to its west and land to its east.</summary>
    private static Vector3 EastBank() =>
        RbMapDataMgr
            .LocalMapInfo!.m_AirWallList.Where(wall => wall.m_name == RbLocalMap.ShoreWall)
            .OrderByDescending(wall => JxUtils.ParseVector3(wall.m_colliderSize).Z)
            .Select(wall => Placement.Of(wall).Position.WithY(0))
            .First(point =>
                NavGrid.Current is { } land
                && land.IsWalkable(point + Vector3.Right * 2)
                && !land.IsWalkable(point + Vector3.Left * 2)
            );

    /// <summary>
    /// Sends the message of a tap on the first object with the given tag and returns the game, so
    /// that a wait can follow. It does not move the hero to the shore; the caller has to do that
    /// first.
    /// </summary>
    private static Game Cross(Game game, string surface) =>
        game.Run(() => Messenger.Broadcast(JxMacro.ON_CLICK_TARGET, Scene.FindWithTag(surface)));
}
