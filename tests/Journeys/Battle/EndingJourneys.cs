/*
 * Leaves battles by giving up, fleeing, losing, moves that end the fight and signing out, then
 * checks what the player is left with. Most tests start from a prepared save, bring about one
 * ending and look at the screen, the scene or the player's state on the server. OpenContest leads
 * into each kind of contest, Lose forces a defeat in a battle of a chosen type, and SignOut goes
 * back to the login screen and makes sure that no battle comes after it.
 */
using static Fernreach.Journeys.Battle.TeamArranging;

namespace Fernreach.Journeys.Battle;

/// <summary>The ways out of a battle other than a win.</summary>
public sealed class EndingJourneys
{
    [Fact]
    public void A_trainer_is_not_fled_from_but_given_up_to()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).FightTrainer();

        game.Click("Give up").Click("Confirm").WaitFor("Defeat").LeaveBattle();

        // Giving up must not count as beating the trainer. The wild battle that follows offers
        // "Flee" where the trainer's offered "Give up".
        game.Edit(player => Assert.Empty(player.Get<TrainerBattles>().State.Beaten));
        game.Step(2).FightWild().WaitFor("Flee");
    }

    [Fact]
    public void A_trainer_who_has_won_brings_fewer_creatures_the_next_time_and_the_result_says_so()
    {
        const int Posy = 110400102;
        using var game = Game.Start(PreparedSave.FirstRoute).FightTrainer(Posy);

        // This defeat comes before any move was used, and the result says nothing of fewer
        // creatures.
        game.Click("Give up").Click("Confirm").WaitFor("You can challenge this opponent again.").LeaveBattle();
        // CreaturesMet does more than count: it starts the next fight against Posy, which the
        // following lines then play.
        Assert.Equal(2, CreaturesMet());

        // After a move has been used the defeat does bring the number down, from 2 to 1.
        game.UseMove().Click("Give up").Click("Confirm").WaitFor("you will meet fewer creatures").LeaveBattle();
        Assert.Equal(1, CreaturesMet());

        // With one creature left there is nothing to take away, so the plain message is back even
        // though a move was used.
        game.UseMove(1).Click("Give up").Click("Confirm").WaitFor("You can challenge this opponent again.");

        int CreaturesMet() =>
            game.FightTrainer(Posy).Read(() => JxBattleDataMgr.Battle.m_localLevelInfo.m_waveList.Count);
    }

    /// <summary>Madam Galena is met again, as a friend, long after her story.</summary>
    [Theory]
    [InlineData(110400503, true)]
    [InlineData(110400933, false)]
    public void Only_the_opponent_of_the_story_has_its_last_word(int galena, bool speaks)
    {
        // Missing words prove nothing until the result is up, so the silent case also waits for
        // the defeat panel's button to be clickable.
        using var game = Game.Start(PreparedSave.WellStocked).FightTrainer(galena);
        game.Click("Give up").Click("Confirm");
        if (speaks)
            game.WaitFor("Everything has its price");
        else
            game.WaitUntil(
                () => !game.Sees("Everything has its price") && game.CanClick("LosePanel/BackToCity"),
                "the result"
            );
    }

    [Theory]
    [InlineData("a friendly duel")]
    [InlineData("the Draft Cup")]
    [InlineData("Ranked Duels")]
    [InlineData("Standard Duels")]
    [InlineData("Fair Duels")]
    [InlineData("the League")]
    [InlineData("Last Stand")]
    [InlineData("the arena")]
    public void The_question_before_giving_up_knows_whether_it_counts(string kind)
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        OpenContest(game, kind);
        // Taken once the contest is under way, so that entering it does not pass for the effect of
        // giving up.
        var before = Standing();

        game.Click("Give up").WaitFor("Give up and leave the battle?");
        bool isFriendly = game.Sees("A friendly battle counts for nothing.");
        // The result needs time to reach the player's state before it is compared.
        game.Click("Confirm").Pass(8);

        // The promise on screen must match what happens: the standing is unchanged exactly when
        // the battle was called friendly.
        Assert.Equal(isFriendly, before == Standing());
        Assert.Equal(kind == "a friendly duel", isFriendly);

        // Puts the figures that a defeat could change in any of the contests into one text, so
        // that a single comparison covers them all. Without a draft run its place is simply empty.
        string Standing()
        {
            string standing = "";
            game.Edit(player =>
                standing = string.Join(
                    ", ",
                    player.Get<DraftCup>().State.Run?.Defeats,
                    player.Get<RankedLadder>().State.Score,
                    player.Get<StandardLadder>().State.Score,
                    player.Get<FairLadder>().State.Score,
                    player.Get<LeagueMatches>().State.MatchesToday,
                    player.Get<SdRoyal>().State.Score,
                    player.Get<ArenaLadder>().State.Score
                )
            );
            return standing;
        }
    }

    [Theory]
    [InlineData(SkillId.Teleport)]
    [InlineData(SkillId.Roar)]
    public void A_move_that_ends_a_wild_battle_costs_a_use_and_earns_nothing(SkillId move)
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Field(player.Recruit(Kilnail, 20, move)));
        // Read before the fight, to be compared with the state after the restart.
        var (exp, uses) = game.Read(LeadState);

        game.FightWild().Click("skillBtn00").AtBattleEnd();
        // Whoever has teleported is in the world already. Nobody has lost to a creature that was driven off.
        if (move == SkillId.Roar)
            game.WaitFor("No result").WaitFor("was driven off!").LeaveBattle();

        // Read after a restart, so the spent use must have been saved and not just shown. With 10
        // uses before, 9 must be left, and the experience must be the same.
        Assert.Equal((exp, uses - 1), game.Restart().Read(LeadState));
    }

    [Fact]
    public void Whoever_flees_while_the_line_is_down_is_back_in_the_world_once_it_returns()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(player.Recruit(Kilnail, 60, SkillId.Tackle))
        );
        // The line goes down before the click, so the escape is shown while the server cannot be
        // reached. Leaving the battle is awaited only after PlugIn.
        game.FightWild().Unplug().Click("Flee").WaitFor("You got away!").Pass(3);
        game.PlugIn().WaitFor(() => !JxBattleManager.IsInBattleScene());
    }

    [Fact]
    public void A_lost_battle_that_has_no_report_still_closes()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);

        // Lose itself waits for the battle scene to be gone; OnFoot adds that the player is back
        // in the world.
        Lose(game, (int)JxInstanceType.E_SAFARI_TYPE).OnFoot();
    }

    [Fact]
    public void A_question_that_must_be_answered_goes_with_its_battle()
    {
        using var game = Game.Start(PreparedSave.WellStocked).FightTrainer();
        // Opens the window by message, without a faint or a move that would call for it.
        game.Run(() =>
                Messenger.Broadcast(
                    JxMacro.BATTLE_FORCE_OPEN_CHARACTER_CHANGE_WINDOW,
                    JxBattleEntityManager.GetCurrPlayerEntity()!
                )
            )
            .WaitFor("Who goes in?");

        // The battle is left with the question still open. A click that reaches the portrait
        // button in town shows that the window is not lying over it.
        game.Run(JxBattleUICtrl.BackToCity).InTown().Click("PortraitButton");
    }

    [Fact]
    public void A_battle_with_nobody_to_fight_is_lost_and_can_be_left()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // Announced before the battle is entered, because the fault is raised on the way in.
        game.ExpectFault("nobody who can fight");

        game.Run(JxInstanceItem.TESTCASE_EnterBattle).WaitFor("Defeat").LeaveBattle();
    }

    [Fact]
    public void A_lost_first_battle_leads_to_the_login_scene()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);

        Lose(game, (int)JxInstanceType.E_FIRST_BATTLE).WaitFor(() => Scene.Find<JxLoginWindow>() != null);
    }

    /// <summary>
    /// One game goes through every case in turn, signing in again after each, so SignOut must leave
    /// it at the login screen.
    /// </summary>
    [Fact]
    public void Nothing_of_a_battle_follows_a_player_who_signs_out_on_the_way_into_it()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);

        // The trainer's intro is on screen when the player signs out, and its prompt must go with
        // it.
        SignOut(game.MeetTrainer().WaitFor("Click to begin"));
        Assert.False(game.Sees("Click to begin"));

        // A match's presentation ends in its battle, which may be a moment too late.
        SignOut(game.SignIn(), JxInstanceItem.TESTCASE_NpcBattle);

        // The rustling grass calls the battle after a second.
        SignOut(game.SignIn().MeetWild().Pass(0.5f));

        // The dungeon's fight waits for the end of the last one, or comes with the last answer.
        SignOut(game.SignIn().FightTrainer().Run(HearOfDungeonFight));
        // Here the message arrives after the way to the login screen has been taken; in the case
        // before, it came during a trainer's battle.
        SignOut(game.SignIn(), HearOfDungeonFight);
    }

    /// <summary>
    /// Takes the game from the world to the first point in the battle where it waits for the
    /// player, so that "Give up" can be clicked. That is a command, except in Last Stand, where it
    /// is a choice. The names must match those in the test's data, as an unknown one throws.
    /// </summary>
    private static Game OpenContest(Game game, string kind) =>
        kind switch
        {
            "a friendly duel" => game.FieldTeam(TeamType.E_TYPE_REAL_PVP, 1)
                .OpenRings()
                .Click("Enter", 0)
                .Click("Prepare")
                .AtVersus()
                .AtCommand(),
            "the Draft Cup" => game.BuyDraftEntry().PickDraft().Click("StartMatch").AtCommand(),
            "Ranked Duels" => game.FieldTeam(TeamType.E_TYPE_REAL_PVP)
                .OpenContest("LMDS")
                .Click("StartMatch")
                .AtCommand(),
            "Standard Duels" => game.FieldTeam(TeamType.E_TYPE_STANDARD, 4)
                .OpenContest("BZC")
                .Click("StartMatch")
                .AtCommand(),
            "Fair Duels" => game.FieldTeam(TeamType.E_TYPE_FAIT).OpenContest("GPDZ").Click("StartMatch").AtCommand(),
            "the League" => game.OpenLeague(Calderax).Click("StartBtn").AtCommand(),
            "Last Stand" => game.FieldTeam(TeamType.E_TYPE_RoYAL_SD, 3)
                .OpenContest("XZDD")
                .Click("Find a match")
                .AtChoice(),
            "the arena" => game.OpenContest("DZZX").Click("Rivals/Challenge", 0).PastIntro().AtCommand(),
            _ => throw new ArgumentOutOfRangeException(nameof(kind)),
        };

    /// <summary>
    /// Broadcasts the dungeon's reply inside the client as if it had come over the network, so the
    /// moment of its arrival is the test's to choose.
    /// </summary>
    private static void HearOfDungeonFight() =>
        Messenger.Broadcast(
            JxMacro.CST_NETWORK_CMD_GLOBAL,
            new RspMsgCntx(ReplyFrame.Of(ProtocolId.E_DUP_BATTLE_251036, new DoubleZoneChallengeSC()))
        );

    /// <summary>
    /// The optional action runs right after the return to login has been asked for, to stand for
    /// something that arrives too late.
    /// </summary>
    private static void SignOut(Game game, Action? meanwhile = null)
    {
        game.Run(JxAppManager.GobackToLoginWindow);
        if (meanwhile is not null)
            game.Run(meanwhile);
        // The extra wait gives a delayed call time to start its battle; checking at once would
        // miss it.
        game.WaitFor("Quick start").Pass(2);
        Assert.False(game.Read(JxBattleManager.IsInBattleScene));
    }

    /// <summary>
    /// Experience and remaining uses of the first move, for the first creature of the team. It
    /// reads the client's data, so it has to run through game.Read.
    /// </summary>
    private static (int Exp, int Uses) LeadState()
    {
        var lead = JxTeamsData.SharedInstance.GetPveTeamCardList()[0];
        return (lead.exp, lead.skills[0].pp);
    }

    /// <summary>
    /// Builds a battle of the given type against one weak creature, plays up to the first command
    /// and then forces the defeat by message. It returns once the battle scene is gone; where the
    /// player ends up is for the caller to check.
    /// </summary>
    private static Game Lose(Game game, int type) =>
        game.Run(() =>
            {
                var battle = JxInstanceItem.NewInfo((JxInstanceType)type);
                battle.m_playerCardList = JxTeamsData.SharedInstance.GetPveTeamCardList();
                battle.m_enemyList.Add(
                    new()
                    {
                        id = 1,
                        cardId = Frondeer,
                        level = 5,
                        hp = 10,
                    }
                );
                JxInstanceItem.GoBattle(battle);
            })
            .PastIntro()
            .AtCommand()
            .Run(() => Messenger.Broadcast(JxMacro.CST_BATTLE_FORCE_FAILED))
            .WaitFor(() => !JxBattleManager.IsInBattleScene());
}
