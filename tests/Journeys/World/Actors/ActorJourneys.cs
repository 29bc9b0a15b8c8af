/*
 * Puts actors into a running game by hand and checks how they look, move and answer the player.
 * Each test starts a game of its own, changes the scene inside Run, lets frames go by with Pass,
 * Step or a wait, and then looks at the outcome inside Read. Hero, Other and Statue are looked up
 * anew at each use, so the actor has to be in the scene by then. The last test works differently:
 * it sets several actors walking and has Allocating call their frame steps directly to count the
 * bytes.
 */
using System.Reflection;
using static Fernreach.Journeys.World.WorldSteps;

namespace Fernreach.Journeys.World.Actors;

/// <summary>The actors that the stand-in server does not send.</summary>
public sealed class ActorJourneys
{
    private static JxMainPlayerController Hero => JxMainPlayerController.SharedInstance!;
    /// <summary>
    /// Finds an actor only after Extras.Passerby has put one into the scene, which is why the party
    /// test creates the passerby before it uses this.
    /// </summary>
    private static JxOtherPlayerController Other => Scene.Find<JxOtherPlayerController>()!;
    private static JxStatueController Statue => Scene.Find<JxStatueController>()!;

    [Fact]
    public void A_statue_stands_mounted_with_its_creature_and_takes_a_like()
    {
        using var game = Start().ExpectFault("1626");
        game.Run(() => JxSceneMgr.Instance!.CreateStatue([Extras.Statue(new(0, 0, 4), Extras.DormoMount)])).Pass(2);
        // News that a player has taken to a surfing creature must not reach the statue: it is
        // still mounted, with a surfing id of 0, in the check below.
        game.Run(() =>
            Messenger.Broadcast(JxMacro.Update_ScenesurfingPet, Extras.StrangerId, WorldIds.SurfingCreature)
        );
        Assert.Equal((true, 0), game.Read(() => (Statue.GetIsRide, Statue.GetSurfingId)));
        Assert.True(
            game.Read(() =>
                Scene
                    .FindAll<JxPetController>()
                    .Any(pet => pet.CheckTargetDistance(Statue.Object.Child("RightPos")) == 0)
            )
        );

        game.Run(() => JxMainPlayerController.SharedInstance!.MoveToTarget(Statue.Object))
            .WaitFor("StatueEntity/InteractionBtn2");
        game.Run(() =>
        {
            Statue.GetNameController!.ClickIntercationBtn(Statue.GetNameController.IntercationBtn2.Object);
            // The reply is broadcast by hand right after the click, so the thanks and the effect
            // checked below do not wait for a server message.
            Messenger.Broadcast(
                JxMacro.CST_NETWORK_CMD,
                new RspMsgCntx(new(ProtocolId.E_RECHARGE_ARENAS_MSG_1626, 0, []))
            );
        });
        game.WaitFor("You paid your respects");
        Assert.True(game.Read(() => Statue.Object.Child("RB_Eff_CommonEff_StatueLike").IsActive));
    }

    [Fact]
    public void A_party_member_follows_without_a_month_card_and_has_stick_speed_and_badge_back_on_leaving()
    {
        using var game = Start().Run(() => JxMonthCardDataMgr.Instance.ClearData());
        // Speed and badge are noted before the party forms, because the last line compares them
        // with what the hero has after leaving it.
        float speed = game.Read(() => Hero.MoveSpeed);
        int badge = game.Read(() => Extras.SomeTitle);
        game.Run(() =>
        {
            Hero.GetNameController!.ShowPlayerHeadTitle(badge);
            // A ranking title, or the loss of one, leaves the badge alone.
            Hero.ChangeTitle(0);
            // The captain gets a speed of 4, which the hero is expected to take over while
            // following. It also has to exist before Other is used in the next lines.
            Extras.Passerby(new(0, 0, 1)).SetMoveSpeed(4);
            Other.SetTeamState(true, true, null);
            Hero.SetTeamState(true, false, Other);
            // The captain is sent from 1 to 9 ahead. At speed 4 those 8 units take 2, so the
            // Pass(4) below leaves the hero time to catch up and fall back to idle.
            Other.UpdatePosition(Extras.Report(new(0, 0, 9)));
        });
        var start = game.PlayerPosition();
        Assert.InRange(game.Pass(4).PlayerPosition().Z - start.Z, 7, 8.5f);
        Assert.Equal((true, 4f, "idle"), game.Read(() => (Hero.IsTeamMember(), Hero.MoveSpeed, ClipOf(Hero))));
        Assert.False(game.CanClick("Joystick"));

        // Leaving is the same call with both flags off and no captain. It has to undo the borrowed
        // speed as well as the lost control.
        game.Run(() => Hero.SetTeamState(false, false, null)).OnFoot();
        Assert.Equal((speed, badge), game.Read(() => (Hero.MoveSpeed, Hero.GetNameController!.CurrentTitleId)));
    }

    [Fact]
    public void A_mounted_member_sits_in_the_saddle_and_halts_when_the_captain_vanishes()
    {
        using var game = Start();
        game.Run(() =>
        {
            var captain = Extras.Passerby(new(0, 0, 1));
            // The name lets the later callbacks find the captain again, since the local variable
            // ends with this one.
            captain.Object.Name = "Captain";
            JxSceneMgr.Instance!.CreateAddTeamMeber(captain, 1)!.Init(Extras.Stranger(Extras.DormoMount));
        });
        Assert.Equal("dormo_mounts_idle", game.Read(MembersClip));
        // The captain is shifted in one go and not walked, so two frames are enough for the member
        // to notice the gap and change clips.
        game.Run(() => Scene.Find("Captain")!.Position += Vector3.Forward * 7).Step(2);
        Assert.Equal("dormo_mounts_move", game.Read(MembersClip));
        // The member has to outlive its captain: the clip is read from member 1 after the
        // captain's object is destroyed, and must have gone from moving back to idle.
        Assert.Equal("dormo_mounts_idle", game.Run(() => Scene.Find("Captain")!.Destroy()).Step(2).Read(MembersClip));

        static string? MembersClip() => ClipOf(JxSceneMgr.Instance!.GetTeamMeberById(1)!);
    }

    [Fact]
    public void Only_the_nearest_player_shows_buttons_and_a_challenge_is_made_once()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Levels>().RaiseTo(12)).OnFoot();
        game.Run(() =>
        {
            List<JxOtherPlayerController> near = [Extras.Passerby(new(-2, 0, 0)), Extras.Passerby(new(1.5f, 0, 0))];
            (near[0].Object.Name, near[1].Object.Name) = ("Far", "Near");
            // Each player gets the whole list, itself included, and so can tell whether another is
            // nearer. Near stands 1.5 from the middle and Far 2, so only Near may show its button.
            near.ForEach(player => player.ShowInteractionBtn(near));
        });
        game.WaitFor("Near/InteractionBtn2");
        Assert.False(game.CanClick("Far/InteractionBtn2"));
        // Read at once: the answer, which ends the request, may come in the next frame.
        Assert.True(
            game.Read(() =>
            {
                Scene.Find("Near")!.Require<JxOtherPlayerController>().Interaction();
                return JxInteractionDataMgr.isRequest;
            })
        );
        game.Run(() => Messenger.Broadcast(JxMacro.E_TEAM_EXIST_STATE)).WaitForGone("Near/InteractionBtn2");
    }

    [Fact]
    public void A_field_enemy_ignores_a_weaker_player_and_leaves_when_its_time_is_up()
    {
        using var game = Start();
        game.Run(() =>
        {
            // Level 20 is above the hero's, and the refusal below names that same level. The
            // remaining time of 5 is what later takes the enemy away without any further call.
            var proud = Extras.Enemy(1, new(0, 0, 4));
            (proud.type, proud.level, proud.remainingTime) = (2, 20, 5);
            JxSceneMgr.Instance!.AddEnemy([proud]);
            // Guild war enemies come in by a call of their own and are walked to by another,
            // MoveToGulidWarTarget. This one is there for the last check, where a hero without a
            // guild is refused.
            JxSceneMgr.Instance.AddGulidWarWaEnemy([Extras.Enemy(2, new(-4, 0, 0))]);
        });
        game.Pass(0.5f).Run(() => Hero.MoveToTarget(1)).WaitFor("Come back at level 20");
        game.WaitFor(() => JxSceneMgr.Instance!.GetEnemyById(1) == null);
        game.Run(() => Hero.MoveToGulidWarTarget(2)).WaitFor("Join a guild");
    }

    [Fact]
    public void Creatures_that_roam_an_area_keep_off_each_other()
    {
        using var game = Start().Run(() => Extras.Patrol());
        var spots = game.Read(() => Scene.FindAll<JxPatrolNpc>().Select(creature => creature.Object.Position).ToList());
        Assert.Equal(3, spots.Count);
        // Each spot is compared with the full list, so it always matches itself at distance 0.
        // Exactly one match therefore means that no other creature is within 1.9.
        Assert.All(spots, spot => Assert.Single(spots, other => Vector3.Distance(spot, other) < 1.9f));

        var start = game.Read(() => Scene.Find<JxPatrolNpc>()!.Object.Position);
        game.WaitFor(() => Vector3.Distance(Scene.Find<JxPatrolNpc>()!.Object.Position, start) >= 2.4f, 400);
        // Stopping plays the clip "speact" first. The wait below shows that the creature goes on
        // to "idle" by itself.
        game.Run(() => Scene.Find<JxPatrolNpc>()!.StopMove());
        Assert.Equal("speact", game.Read(() => ClipOf(Scene.Find<JxPatrolNpc>()!)));
        game.WaitFor(() => ClipOf(Scene.Find<JxPatrolNpc>()!) == "idle");
    }

    [Fact]
    public void A_scenes_own_trainer_runs_up_to_the_player_and_back_home()
    {
        using var game = Start();
        var home = game.PlayerPosition() + Vector3.Forward * 5;
        game.Run(() =>
        {
            ResourceMgr.CreateBuiltIn("Prefabs/Player/InteractionBar");
            // The object is named after the trainer's number and placed 5 ahead of the player, at
            // the spot it must return to.
            var trainer = new SceneObject($"{TalkingSteps.FirstTrainer}") { Position = home }.Add<JxNpc>();
            trainer.CreateNpcAvatar("rbg_npc_boy");
            // Called directly, so the meeting starts without the hero having to walk up to the
            // trainer.
            trainer.TargetEnter(Hero.Object);
        });
        Assert.True(game.Read(() => JxInteractionController.Instance!.IntercationBtn2.Object.IsActive));
        game.WaitFor(() => Hero.CheckTargetDistance(Scene.Find<JxNpc>()!.Object) <= 1.5f).Pass(1);
        // One call sends both away: the hero goes into BACKING, and the trainer must end exactly
        // at home, not merely near it.
        game.Run(() => Scene.Find<JxNpc>()!.OnHandleBacking()).WaitFor(() => Hero.CheckState(CharacterState.BACKING));
        Assert.Equal(home, game.OnFoot().Read(() => Scene.Find<JxNpc>()!.Object.Position));
    }

    [Fact]
    public void A_tower_opponent_looks_like_its_player_and_sends_back_one_who_brings_no_creatures()
    {
        using var game = Start();
        game.Run(() =>
        {
            var holder = new SceneObject("1") { Position = Hero.Object.Position + Vector3.Forward * 3 };
            var row = new JxLocalNpc { m_id = TalkingSteps.Professor, m_type = (int)NpcType.NpcType_Champion };
            // The cast is a check too: if isBlock did not lead to a JxBlockNpcController, the test
            // would fail here.
            var opponent = (JxBlockNpcController)
                JxCharacterControllerMgr.CreateNpcEntity(holder, row, isBlock: true, [])!;
            opponent.Init(
                new ChampionTarget
                {
                    name = "Wren",
                    level = 12,
                    modelUrl = "rbg_hero_ranger",
                },
                0,
                isPass: false
            );
        });
        // The label is put together from the name and level given to Init, so its appearance shows
        // that the opponent took on the player's data.
        game.WaitFor("Wren  Lv.12").Run(() => Scene.Find<JxBlockNpcController>()!.VisitNpc());
        game.WaitFor("no creatures into the tower").HearOut().OnFoot();
    }

    [Fact]
    public void A_staged_follower_and_camera_keep_up_with_their_player()
    {
        using var game = Start();
        game.Run(() =>
        {
            var stage = new SceneObject("SelfPlayer(Clone)") { Position = Hero.Object.Position };
            // The player and its two marks are in place before the pet and the camera get their
            // components.
            var player = new SceneObject("Player", stage);
            _ = new SceneObject("PetPos", player);
            _ = new SceneObject("PetLookAtPos", player) { LocalPosition = Vector3.Forward };
            new SceneObject("Pet", stage).Add<NavAgent>().Object.Add<JxPetControllerEntity>();
            new SceneObject("Eye")
                .Add<JxFollowPlayer>(eye => eye.IsInRoom = true)
                .SetPosLimit(new(m_Left: -5, m_Right: 5, m_Up: 10, m_Down: -10));
            // The player moves 4 ahead within the stage. The pet started at 0, so a local Z above
            // 3.9 means that it has all but caught up.
            player.LocalPosition = Vector3.Forward * 4;
        });
        game.WaitFor(() => Scene.Find("SelfPlayer(Clone)/Pet")!.LocalPosition.Z > 3.9f);
        // This lies outside the camera's limits on two sides: X 8 is held at 5, and Z -14 is held
        // at -10.
        game.Run(() => Scene.Find("SelfPlayer(Clone)/Player")!.Position = new(8, 0, -14));
        Assert.Equal(new(5, 10, -10), game.Read(() => Scene.Find("Eye")!.Position));
    }

    [Fact]
    public void A_trip_to_a_pvp_npc_can_be_undone_from_another_area()
    {
        // The short walk leads away from the arrival point, so coming back to the exact spot
        // cannot be confused with an ordinary arrival in the area.
        using var game = Start().WalkThroughPortal(FirstRoute).Hold(Key.W, 0.3f);
        var spot = game.PlayerPosition();
        game.Run(() => Hero.SeekNpc(0, isSeekPvpNpc: true)).TravelTo(Town).OnFoot();
        game.Run(() =>
        {
            // With sending switched off, the first click cannot start the journey, and it must not
            // use up the way back either: the button flag is still set below. Sending is on again
            // before the callback ends, so no frame runs without it.
            HttpMgr.m_canSendCmd = false;
            JxMiniMapMgr.Instance!.OnClickBackToLastPos();
            HttpMgr.m_canSendCmd = true;
        });
        Assert.True(game.Read(() => Hero.m_isShowBackToLastPosBtn));
        // The second click does travel, and has to end at the very spot where the seek began. Only
        // then is the flag cleared.
        Assert.Equal(
            spot,
            game.Run(() => JxMiniMapMgr.Instance!.OnClickBackToLastPos()).InArea(FirstRoute).OnFoot().PlayerPosition()
        );
        Assert.False(game.Read(() => Hero.m_isShowBackToLastPosBtn));
    }

    [Fact]
    public void A_rod_is_moved_by_the_arm_of_the_hero_who_holds_it()
    {
        using var game = Start();
        Assert.True(
            game.Read(() =>
            {
                // The rod counts as held when its renderer lists the hero's own right arm among
                // its bones: the mesh then moves with that arm and needs no code to follow it.
                var look = Hero.GetInChildren<JxEntityAppearence>()!;
                look.AddFishModle();
                return look.GetInChildren<SmrBoneInfo>()!
                    .GetInChildren<ModelRenderer>()!
                    .Bones.Contains(look.GetBindingPoint("arm_R"));
            })
        );
        game.Run(() => Hero.GetInChildren<JxEntityAppearence>()!.RemoveFishModle());
        // Searches the whole scene and not just the hero, so a rod that was merely detached would
        // be found.
        Assert.True(game.Read(() => Scene.Find<SmrBoneInfo>() == null));
    }

    [Fact]
    public void No_actor_allocates_in_a_frame_in_which_it_only_carries_on()
    {
        using var game = Start();
        game.Run(() =>
        {
            // Sets everyone going before anything is measured: the captain is sent 14 ahead with a
            // mounted member behind, a roaming creature gets a far target, and the hero seeks an
            // NPC.
            var captain = Extras.Passerby(new(1, 0, 0));
            JxSceneMgr.Instance!.CreateAddTeamMeber(captain, 1)!.Init(Extras.Stranger(Extras.DormoMount));
            captain.UpdatePosition(Extras.Report(new(0, 0, 14)));
            Extras.Patrol().MoveToTarget(Hero.Object.Position.X, Hero.Object.Position.Z + 14);
            Hero.SeekNpc(TalkingSteps.Professor);
        });
        Assert.Empty(game.Pass(0.5f).Read(Allocating));
        // The key is never released, so the hero is still being steered by it while the second
        // measurement runs.
        Assert.Empty(game.Run(() => Input.FeedKey(Key.D, true)).Pass(0.5f).Read(Allocating));
    }

    private static Game Start() => Game.Start(PreparedSave.FirstRoute).OnFoot();

    /// <summary>
    /// Takes the last clip player below the actor that has any clips. The result is null if nothing
    /// is playing, and Last throws if no player has clips.
    /// </summary>
    private static string? ClipOf(Component actor) =>
        actor.GetAllInChildren<ClipPlayer>().Last(clips => clips.Clips.Count > 0).Current?.Name;

    /// <summary>Repeats the frame's steps of everything that drives an actor. One try may change its state, so the least counts.</summary>
    private static string[] Allocating()
    {
        // The least of three runs is kept: 480, 0 and 0 bytes count as 0, while 32, 32 and 32 are
        // reported as 32.
        const int Tries = 3;
        // The "or" belongs to the type pattern, so the check for being active covers all three
        // types. Both steps are looked up by name as non-public methods of Component, so renaming
        // one there breaks this at run time and not at compile time. The delegates are made before
        // counting starts, which keeps their own bytes out of the result.
        return
        [
            .. from actor in Scene.FindAll<Component>()
            where actor.IsActiveAndEnabled && actor is BaseGameEntity or Joystick or JxShowControllerBase
            from name in (string[])["OnUpdate", "OnLateUpdate"]
            let step = typeof(Component)
                .GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic)!
                .CreateDelegate<Action>(actor)
            let bytes = Enumerable.Range(0, Tries).Select(_ => BytesOf(step)).Min()
            where bytes > 0
            select $"{actor}.{name}: {bytes} bytes",
        ];

        // The counter belongs to the current thread, so the step has to do its work on this one.
        // What other threads allocate meanwhile is left out.
        static long BytesOf(Action step)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            step();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
