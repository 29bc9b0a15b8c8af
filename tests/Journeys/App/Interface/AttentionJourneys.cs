/*
 * Plays the game through the harness and checks when news from outside may interrupt. The tests
 * follow one pattern: keep the player busy with a window, a battle, a walk or a talk, let
 * something arrive, check that it stays away, then end the occupation and wait for it. Pass lets
 * time go by, so that a check with Sees that something is absent means something; WaitFor expects
 * it to come. Pushed messages are taken in with FetchPushes. Tests with two players run two games,
 * with Odo joined to Tamsin's.
 */
using static Fernreach.Harness.DungeonSteps;

namespace Fernreach.Journeys.App.Interface;

/// <summary>Whatever comes from outside leaves the player to what they do, and comes when they are free.</summary>
public sealed class AttentionJourneys
{
    /// <summary>
    /// The scene to which the portal leads; it is compared with currentSceneId below.
    /// </summary>
    private const int MeadowWay = 110700001;
    private const int NursesTalk = 500010032;
    private const string Packs = "EveryPackageWindow";

    [Fact]
    public void A_mate_follows_the_leader_when_they_have_read_or_fought_to_the_end()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        // Makes the two a team through a dungeon that they leave again, so that the rest begins
        // with both in town.
        tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave");
        odo.Click("Agree").InTown();
        tamsin.InTown();

        // What is open stays as it is, and the leader hears why nobody comes.
        odo.Run(JxSystemSettingWindow.CreateSettingPanel).WaitFor("SystemSetting_Root");
        // The leader changes maps while the mate reads. The mate's window and map must stay as
        // they are, and the leader's game names who is busy.
        tamsin.WalkThroughPortal(MeadowWay).WaitFor("Odo is busy just now");
        Assert.True(odo.Sees("SystemSetting_Root"));
        Assert.False(HasMateBeside(tamsin, odo));
        Assert.Equal(WorldIds.FirstArea, odo.Read(() => JxSceneDataMgr.currentSceneId));
        // Closing the window is all the mate does; the journey he has missed must then follow by
        // itself.
        odo.Click("SystemSetting_Root/CloseButton").WaitFor(() => JxSceneDataMgr.currentSceneId == MeadowWay).InTown();
        // The leader's game shows the mate's figure in its own time, so this is waited for and not
        // asserted at once.
        tamsin.WaitUntil(() => HasMateBeside(tamsin, odo), "the mate's figure");

        odo.Run(JxSystemSettingWindow.CreateSettingPanel).WaitFor("SystemSetting_Root");
        // The same rule for an invitation: the question must not come up over the settings, but be
        // there as soon as they are closed. His refusal then also ends the leader's waiting
        // window.
        tamsin.InTown().Click("TeamPage/SetOut").WaitFor("Odo is busy just now");
        Assert.False(odo.Sees("AdvenConfirmWin"));
        odo.Click("SystemSetting_Root/CloseButton").Click("AdvenConfirmWin/Refuse");
        tamsin.WaitForGone("AdvenConfirmWin");

        // Windows that were open before a battle do not come back over it.
        odo.Run(() => JxUIEnterWinPVE.F_PanelMoveTo(enEnterWinStyle.TEAM_PVE))
            .WaitFor("Adventure")
            .Run(() => JxQueryWindow.Ask("CONFIRM", "Leave the game?", null))
            .WaitFor("Leave the game?")
            .FightTrainer();
        Assert.False(odo.Sees("Leave the game?"));
        // The leader moves on during the mate's battle. After five seconds he must still be in the
        // battle scene with the world's camera off, neither fetched away nor covered by his old
        // windows.
        tamsin.WalkThroughPortal(WorldIds.FirstArea).Pass(5);
        Assert.True(odo.Read(() => JxBattleManager.IsInBattleScene() && !CameraMgr.Existing!.Camera.Enabled));
        Assert.False(odo.Sees("Duo Dungeon") || odo.Sees("Leave the game?"));
        // The battle's own questions do not take the place of the one that waits.
        odo.Click("Give up").Click("Confirm").LeaveBattle().WaitFor("Leave the game?").Click("Cancel");
        // The team page still keeps him busy. Closing the windows sets him free, and he follows
        // the leader at last.
        odo.Run(() => Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL)).InTown();
        odo.WaitFor(() => JxSceneDataMgr.currentSceneId == WorldIds.FirstArea);
    }

    [Fact]
    public void A_new_day_opens_no_window_and_takes_nobody_back_to_the_towers_entrance()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // The window is opened and closed by hand first, so that a later sight of it could only
        // mean that it opened by itself.
        game.Run(() => JxCityMainUICtrl.GetInstance()!.HandleEveryGiftBtn()).Click($"{Packs}/BackButton").OnFoot();
        game.Skip(TimeSpan.FromDays(1)).FetchPushes().Pass(1);
        Assert.False(game.Sees(Packs));

        // Walks away from the tower's entrance for two seconds; otherwise being put back there
        // would not change the position compared below.
        game.Restart().OpenMode("Champion Tower").WalkTheTower().Hold(Key.W, 2);
        var place = game.PlayerPosition();
        game.Skip(TimeSpan.FromDays(1)).FetchPushes().Pass(1);
        Assert.Equal(place, game.PlayerPosition());
    }

    [Fact]
    public void The_calendar_takes_no_click_away_and_comes_when_the_pointer_rests()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // Clears the last day signed in and moves on a day, so that the calendar is due.
        game.Edit(player => player.Get<DailySignIn>().State.LastDay = default).Skip(TimeSpan.FromDays(1)).FetchPushes();
        // As the next map does.
        game.Run(() => HttpMgr.HttpCmdRequest(ProtocolId.E_RECHARGE_REGN_MSG_6301));
        // The calendar is waiting while the button is held down for five seconds. The press must
        // still reach the button and open its window.
        game.Hold("Creatures", 5).WaitFor("CharacterWindow").Press(Key.Escape).OnFoot();
        // Moves the pointer by 10 pixels each tenth of a second, three seconds in all. The
        // calendar must not come up while the pointer is in motion.
        for (int step = 0; step < 30; step++)
            game.PointAt(new(400 + 10 * step, 300)).Pass(0.1f);
        Assert.False(game.Sees("SignInWindow"));
        // The pointer now comes to rest and the calendar may open. Once closed it must not return,
        // hence the five seconds and the second check.
        game.Click("SignInWindow/CloseButton").Pass(5);
        Assert.False(game.Sees("SignInWindow"));
    }

    [Fact]
    public void What_has_waited_for_a_window_to_close_takes_none_of_the_next_clicks()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        game.Run(JxSystemSettingWindow.CreateSettingPanel)
            .Edit(player =>
                player.Push(
                    ProtocolId.E_RECHARGE_DIAMOND_MSG_7101,
                    new PrepaidSC { crystal = 60, vipLv = player.Get<VipStanding>().Level }
                )
            )
            .FetchPushes()
            .Click("SystemSetting_Root/CloseButton")
            .WaitFor("60 crystals")
            .ClickAt(new(640, 247));
        // The click came right after the message appeared, as if meant for what was there before.
        // It must not dismiss the message; its own button does.
        Assert.True(game.Sees("60 crystals"));
        game.Click("Got it").WaitForGone("60 crystals");
    }

    [Fact]
    public void News_of_a_payment_and_announcements_wait_for_the_end_of_a_battle()
    {
        using var game = Game.Start(PreparedSave.WellStocked).FightTrainer();
        // Hands the payment's reply straight to the game's message handling in the middle of a
        // battle, together with an announcement. Thirty seconds must pass without either.
        game.Run(() =>
            {
                var paid = ReplyFrame.Of(
                    ProtocolId.E_RECHARGE_DIAMOND_MSG_7101,
                    new PrepaidSC { crystal = 60, vipLv = JxPlayer.sharedInstance.GetVipLv() }
                );
                Messenger.Broadcast(JxMacro.CST_NETWORK_CMD_GLOBAL, new RspMsgCntx(paid));
                JxMarqueeWindow.Create("The market opens", 1);
            })
            .Pass(30);
        Assert.False(game.Sees("60 crystals") || game.Sees("The market opens"));
        // After the battle they come one at a time: the announcement waits until the payment has
        // been acknowledged.
        game.Click("Give up").Click("Confirm").LeaveBattle().WaitFor("60").Click("Got it").WaitFor("The market opens");
    }

    [Fact]
    public void An_announcement_is_read_to_its_end_on_the_next_map()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        game.Run(() => JxMarqueeWindow.Create("The market opens", 1)).WaitFor("The market opens");
        // The announcement is created once, on the first map. Changing maps cuts it short, so it
        // has to begin again on the next.
        game.TravelTo(MeadowWay).OnFoot().WaitFor("The market opens");
    }

    [Fact]
    public void An_announcement_keeps_off_the_open_chat_a_result_and_a_tutorials_talk()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OpenChat();
        // The same announcement serves the whole test. It is held back by the chat, then
        // interrupted by the result and by the talk, and must return each time without being
        // created again.
        game.Run(() => JxMarqueeWindow.Create("The market opens", 1)).Pass(3);
        Assert.False(game.Sees("The market opens"));
        game.CloseChat().WaitFor("The market opens").Run(() => BattleResultWindow.Create(new())).Pass(30);
        Assert.False(game.Sees("The market opens"));
        game.Click("BackToCity")
            .WaitFor("The market opens")
            .Run(() => JxStoryWindow.AddTalkItem(NursesTalk, null))
            .Pass(4);
        Assert.False(game.Sees("The market opens"));
        game.Click("Line/Tap").WaitFor("The market opens");
    }

    [Fact]
    public void Lines_that_come_together_are_read_one_after_the_other()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // Both refusals arrive in one fetch. The second must neither replace the first nor be
        // dropped; since the waits run in order, Wren's line has to be seen before Odo's.
        game.Edit(player =>
            {
                player.PushError(ProtocolId.E_APPLY_FRIENDS_MSG_5203, "Wren has declined your friend request.");
                player.PushError(ProtocolId.E_PET_HATCH_APPLICATION_1472, "Odo has declined.");
            })
            .FetchPushes()
            .WaitFor("Wren has declined")
            .WaitFor("Odo has declined");
    }

    [Fact]
    public void The_notices_after_signing_in_do_not_cover_what_has_been_opened_meanwhile()
    {
        const string notices = "NoticeWindow_UI_Root";
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // The settings are opened in the same run that prepares the notices, so the window is
        // there before the calendar's answer sets them going.
        game.Run(() =>
            {
                JxNoticeWindowData
                    .GetInstance()
                    .SetNoticeList([new() { url = "4101", desplayType = JxNoticesWindow.PlainNotice }]);
                JxActiveRechargeData.GetInstance().m_isShowActive = false;
                JxTaskController.GetInstance().IsHasAdShow = true;
                JxSystemSettingWindow.CreateSettingPanel();
            })
            .WaitFor("SystemSetting_Root")
            .Run(() => SignInNotices.HearOfCalendar(new() { getState = 1 }))
            .Pass(61);
        Assert.False(game.Sees(notices));
        Assert.Contains(game.LogLines, line =>
            line.EndsWith("SignInNotices has waited for a minute for the end of SystemSetting_Root.")
        );
        game.Click("SystemSetting_Root/CloseButton").WaitFor(notices);
    }

    [Fact]
    public void Between_the_walk_to_a_task_and_its_reward_nothing_comes_by_itself()
    {
        const string notices = "NoticeWindow_UI_Root";
        // Sets the player down at a chosen place, so that the click on the task begins with a
        // walk.
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot().PlaceAt(new(24, 0, 11)).OnFoot();
        game.Click("The Way Home")
            .Run(() =>
            {
                JxNoticeWindowData
                    .GetInstance()
                    .SetNoticeList([new() { url = "4101", desplayType = JxNoticesWindow.PlainNotice }]);
                JxActiveRechargeData.GetInstance().m_isShowActive = false;
                JxTaskController.GetInstance().IsHasAdShow = true;
                // Lets the notices go on while the player is under way. They must hold back
                // through the walk, the talk, the handing in and the reward.
                SignInNotices.GoOn();
            })
            .HearOut()
            .Click("Hand in")
            .Click("DramaWindow_UI Root/Cover")
            .WaitFor("Champion of Fernreach")
            .Pass(2);
        Assert.False(game.Sees(notices));
        // Accepting the reward ends the task's sequence, and the notices follow without another
        // call.
        game.Click("Thank you").WaitFor(notices);
    }

    [Fact]
    public void Whoever_reads_in_the_dunes_when_the_days_pass_ends_is_taken_home_afterwards_and_told()
    {
        const int Dunes = 110700006;
        // The pass is granted before the game starts, since the journey to the dunes needs it, and
        // it runs out with the day skipped below.
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<BranchMaps>().GrantPass(Dunes));
        game.Run(() => JxSceneDataMgr.TransmitToTargetForSceneId(Dunes))
            .WaitFor(() => JxSceneDataMgr.currentSceneId == Dunes)
            .InTown()
            .Run(JxSystemSettingWindow.CreateSettingPanel)
            .WaitFor("SystemSetting_Root");
        game.Skip(TimeSpan.FromDays(1)).FetchPushes().Pass(5);
        // The pass has ended, but the open window keeps the player in the dunes. Closing it brings
        // both the journey home and the words that explain it.
        Assert.Equal(Dunes, game.Read(() => JxSceneDataMgr.currentSceneId));
        game.Click("SystemSetting_Root/CloseButton").WaitFor("so you were taken home", 40);
        Assert.Equal(WorldIds.FirstArea, game.Read(() => JxSceneDataMgr.currentSceneId));
    }

    [Fact]
    public void The_room_of_an_accepted_challenge_opens_after_the_scene_that_the_challenger_sees()
    {
        const TeamType Team = TeamType.E_TYPE_REAL_PVP;
        using var tamsin = Game.Start(PreparedSave.WellStocked).FieldTeam(Team);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo").FieldTeam(Team);
        tamsin.OnFoot().SendChallenge(odo.PlayerId).WaitFor("Cancel");
        odo.OpenChallenges().WaitFor("Accept");
        // Starts a scene from a script given as text, not by file name, so that the challenger is
        // watching it when the answer comes.
        tamsin.Run(() =>
            DialogueMgr.Instance.F_Start(
                "UICinema(true)\nExclamationMarkPlay(Self,8)\nUICinema(false)",
                isFileName: false
            )
        );
        odo.Click("Accept").WaitFor("Prepare");
        tamsin.FetchPushes().Pass(1);
        // Makes sure that the scene is still running; without this, the missing room would prove
        // nothing. Odo, who watches no scene, already has the room open.
        Assert.True(tamsin.Read(() => DialogueMgr.IsSceneOn));
        Assert.False(tamsin.Sees("Prepare"));
        tamsin.WaitFor("Prepare", 20);
    }

    [Fact]
    public void A_challenge_is_heard_of_over_a_letter_and_news_come_while_the_pointer_rests_on_a_button()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // A challenge is an exception to the rule of waiting: it has to appear while the mail
        // window is open.
        game.Click("Mail").WaitFor("JxMailbox").Run(() => Tidings.TellInWindows("INVITE_ASKS", "Wren"));
        game.WaitFor("Wren challenges you").BackToTheCity().OnFoot();

        // Rests the pointer on a button until its tip appears. Neither may count as being busy, or
        // news would never reach a player whose pointer happens to lie there.
        game.PointAt(game.Read(() => ScreenQuery.RectOf(Scene.Find("Shrink")!)!.Value.Center)).WaitFor("RestingTip");
        game.WaitFor(() => Attention.IsPlayerFree);
        Assert.True(game.Sees("RestingTip"));
    }

    /// <summary>
    /// Asks the leader's game whether it shows the mate. The id is read from the mate's game first,
    /// because the lambda runs in the leader's. A figure that is absent or inactive gives false.
    /// </summary>
    private static bool HasMateBeside(Game leader, Game mate)
    {
        int mateId = mate.PlayerId;
        return leader.Read(() => JxSceneMgr.Instance!.GetTeamMeberById(mateId)?.Object.IsActive == true);
    }
}
