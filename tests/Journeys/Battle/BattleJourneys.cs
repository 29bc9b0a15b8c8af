/*
 * Drives battles from the first command to the return to the world, and checks both what the
 * client shows and what the player keeps. Start prepares a save with one fielded creature and a
 * Sure Orb; ClickMove plays one turn by pressing a move's button. Hero and IsWon read the running
 * battle, while Lead reads the card in the team, and a Restart before reading shows that a result
 * was stored and not merely held in memory. Edit reaches the player's state on the server, to
 * arrange a refusal or inspect a report. Calls that wait for a turn or the battle's end must come
 * before reads of their results.
 */
using static Fernreach.Journeys.Battle.TeamArranging;

namespace Fernreach.Journeys.Battle;

/// <summary>Whole battles, played with the buttons.</summary>
public sealed class BattleJourneys
{
    private const int ReedOrb = 100200001,
        SureOrb = 100200004,
        Tonic = 100300001,
        MegaCalderax = 170100201;

    /// <summary>
    /// Lead is the team's card and Hero the entity in battle. They can differ while a battle runs,
    /// so tests choose between them according to which side they check.
    /// </summary>
    private static Card Lead => JxTeamsData.SharedInstance.GetPveTeamCardList()[0];
    private static JxCharacterEntity Hero => JxBattleEntityManager.GetCurrPlayerEntity()!;
    private static bool IsWon => JxBattleDataMgr.SharedInstance.m_battleIsWin;

    [Fact]
    public void Health_uses_and_poison_are_kept_after_a_won_battle()
    {
        // The 99 rounds keep the poison from running out during the battle, so it must still be on
        // the card afterwards.
        using var game = Start(player =>
            player
                .Recruit(Kilnail, 12, SkillId.Growl, SkillId.Ember)
                .With(card => card.buff.Add(new() { buffId = (int)BuffType.Poison, rounds = 99 }))
        );
        var (fullHp, allUses) = game.Read(() => (Lead.hp, Lead.skills[0].pp));

        // The inner call runs first: Growl takes the first turn and Ember the second. Growl is
        // skill 0, so exactly one of its uses is gone at the end.
        ClickMove(ClickMove(game.FightWild(), SkillId.Growl), SkillId.Ember).AtBattleEnd();
        var (hp, uses) = game.Read(() => (Hero.GetCurrHp(), Hero.m_activeSkillInfoList[0].m_currPPVal));

        Assert.True(game.Read(() => IsWon));
        Assert.InRange(hp, 1, fullHp - 1);
        Assert.Equal(allUses - 1, uses);
        // The restart discards the client's memory, so health, uses and poison have to come back
        // from what was stored.
        var after = game.LeaveBattle().Restart().Read(() => Lead);
        Assert.Equal(
            ((int)hp, uses, (int)BuffType.Poison),
            (after.hp, after.skills[0].pp, Assert.Single(after.buff).buffId)
        );
    }

    [Fact]
    public void The_question_stays_on_the_screen_after_all_that_a_turn_brought()
    {
        using var game = Start(player => player.Recruit(Kilnail, 12, SkillId.Growl)).FightWild();
        game.Run(() => Hero.SetCurrCharacteristicId(Characteristic.SpeedBoost));
        ClickMove(game, SkillId.Growl).Pass(5);
        Assert.Equal(1, game.Read(() => Hero.SpeedLevel));
        // Five seconds after the turn the prompt must still be there, even though the speed boost
        // brought a message-worthy change at the turn's end.
        Assert.StartsWith("What will", game.Read(() => Scene.Find<JxBattleDialogPanel>()!.m_contentLabel.Text));
    }

    [Fact]
    public void An_orb_breaks_and_the_next_one_catches()
    {
        using var game = Start(player => player.Recruit(Calderax, 100, SkillId.Tackle)).FightWild(Sparring.Bracklope);
        var orbs = game.Read(() => (Count(ReedOrb), Count(SureOrb)));

        game.Click("Bag").Click("Orbs").Click("Reed Orb").PlayTurn();
        // The count goes from 1 to 2, so a failed throw uses up the turn. The orb list is still
        // open, and the next orb is clicked without opening the bag again.
        Assert.Equal(2, game.Read(() => JxBattleDataMgr.m_staTurnCount));
        game.Click("Sure Orb").Click("Confirm").WaitFor("Keep", BattleSteps.TurnPatience);
        game.Click("Keep").LeaveBattle().Restart();

        Assert.Equal((orbs.Item1 - 1, orbs.Item2 - 1), game.Read(() => (Count(ReedOrb), Count(SureOrb))));
        // The caught creature takes the place behind the lead, at index 1.
        Assert.Equal(28, game.Read(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[1].level));
    }

    /// <summary>The battle stands far off in the same world, and some of its cameras look back there.</summary>
    [Fact]
    public void Nothing_of_the_world_can_be_seen_or_pressed_and_nobody_talks_until_the_battle_is_over()
    {
        const int OldFinch = 110410101;
        using var game = Start(player => player.Recruit(Calderax, 100, SkillId.Tackle)).WalkIntoGrass();
        game.Run(() =>
        {
            // Name plates, a visit to an NPC and three broadcasts each try to bring part of the
            // world back while the battle is on.
            foreach (var plate in Scene.FindAll<JxShowNameController>())
                plate.ShowInteractionOne(JxShowNameController.InteractionType.TaskMainFinish);
            JxSceneMgr.Instance!.GetNpcController(OldFinch)!.VisitNpc();
            // What a talk or the chat tells when it closes.
            Messenger.Broadcast(JxMacro.DIALOG_START_OR_END, false);
            Messenger.Broadcast(JxMacro.E_HIDE_CITY_LAST_CHAT, false);
            Messenger.Broadcast(JxMacro.CST_CITY_HIDE_CAMERA, false);
        });

        game.Click("Bag").Click("Orbs").Click("Sure Orb").Click("Confirm");
        // The screen is examined every few steps until the catch is offered, so something that
        // shows up only briefly during the throw is likely to be noticed too.
        while (!game.Sees("Keep"))
        {
            // The end of a lesson lifts the lock as well, which keeps off most presses.
            var shown = game.Step(5)
                .Run(JxLockScreenWindow.Hide)
                .Contents.Where(part => !part.Text.StartsWith("shows "));
            // The first path segment names the root object, so "BattleManager/A/B" passes, while a
            // part under any other root except JxPetShow fails.
            Assert.DoesNotContain(shown, part => part.Path.Split('/')[0] is not ("BattleManager" or "JxPetShow"));
        }
        // The visit requested during the battle is not lost: the talk starts once the battle has
        // been left.
        game.Click("Keep").LeaveBattle().WaitFor("Old Finch").InTalk();
    }

    [Fact]
    public void A_refused_throw_leaves_the_turn_with_the_player()
    {
        using var game = Start(player => player.Recruit(Kilnail, 20, SkillId.Ember)).FightWild();
        // The open report is changed after the battle has begun, so the client still offers the
        // throw and learns of the refusal from the answer.
        game.Edit(player => player.Get<BattleReports>().State.Open!.CanCatch = false);

        game.Click("Bag").Click("Orbs").Click("Reed Orb").WaitFor("no such creature to catch").Click("Moves");

        Assert.True(ClickMove(game, SkillId.Ember).Read(() => IsWon));
    }

    [Fact]
    public void A_trainer_is_beaten_after_a_faint_and_a_chosen_replacement()
    {
        // Explosion makes its user faint, which brings up the question of a replacement. Picking
        // the third creature instead of the second shows that the choice is respected and not just
        // the next in line sent in.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(
                player.Recruit(Kilnail, 2, SkillId.Explosion),
                player.Recruit(Frondeer, 2, SkillId.Tackle),
                player.Recruit(Calderax, 40, SkillId.Ember)
            )
        );

        game.FightTrainer()
            .Click(NameOf(game, SkillId.Explosion))
            .WaitFor("Who goes in?", BattleSteps.TurnPatience)
            .Click("Calderax")
            .Click("Send in")
            .AtCommand();

        Assert.Equal(Calderax, game.Read(() => Hero.m_cardInfo.cardId));
        Assert.True(game.FightItOut().Read(() => IsWon));
        // Edit serves here to look at the server's record, which must list the trainer as beaten.
        game.Edit(player => Assert.Contains(Sparring.Coach, player.Get<TrainerBattles>().State.Beaten));
    }

    [Fact]
    public void A_switch_takes_the_turn()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(player.Recruit(Kilnail, 20, SkillId.Ember), player.Recruit(Puddlit, 20, SkillId.Tackle))
        );

        game.FightWild().Click("Switch").Click("Puddlit").Click("Send in").PlayTurn();

        // A turn count of 2 shows that the opponent had its turn although no move was chosen.
        Assert.Equal((Puddlit, 2), game.Read(() => (Hero.m_cardInfo.cardId, JxBattleDataMgr.m_staTurnCount)));
    }

    [Fact]
    public void A_failed_escape_costs_the_turn_and_a_later_one_leaves_the_battle()
    {
        using var game = Start(player => player.Recruit(Kilnail, 20, SkillId.Ember)).FightWild();

        // Ingrain holds the creature in place, so this escape fails predictably; removing it below
        // lets the next attempt succeed.
        game.Run(() => Hero.AddBufferDynamic(BuffType.Ingrain, 9, Hero, 1, 0))
            .Click("Flee")
            .WaitFor("couldn't get away")
            .AtCommand();
        Assert.Equal(2, game.Read(() => JxBattleDataMgr.m_staTurnCount));
        game.Run(() => Hero.RemoveBuffer(BuffType.Ingrain))
            .Click("Flee")
            .WaitFor("You got away!")
            .WaitFor(() => !JxBattleManager.IsInBattleScene());

        // No report may stay open on the server after an escape; starting another battle then
        // confirms that the player is free to fight again.
        game.Edit(player => Assert.Null(player.Get<BattleReports>().State.Open));
        game.Step(2).FightWild();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // as against a king
    public void A_tonic_heals_takes_the_turn_and_is_gone_afterwards(bool isFoughtAtFullHealth)
    {
        using var game = Start(player => player.Recruit(Calderax, 40, SkillId.Ember).With(card => card.hp = 10))
            .FightWild();
        int tonics = game.Read(() => Count(Tonic));
        game.Run(() => JxBattleDataMgr.Battle.m_isFullHpAndState = isFoughtAtFullHealth);

        game.Click("Bag")
            .Click("Healing")
            .Click("Tonic")
            .WaitFor("Who is it for?")
            .Click("UICharacterItemUsingListItem")
            .PlayTurn();

        // Health started at 10, so at least 20 points must have been gained, with room in the
        // range for a hit taken in the same turn.
        Assert.InRange(game.Read(() => Hero.GetCurrHp()), 30, 40);
        Assert.Equal(tonics - 1, game.FightItOut().Restart().Read(() => Count(Tonic)));
    }

    [Theory]
    [InlineData("AutoPlayBtn")]
    [InlineData("Flee")]
    public void No_second_command_slips_in_while_a_tonic_takes_effect(string button)
    {
        using var game = Start(player => player.Recruit(Calderax, 40, SkillId.Ember).With(card => card.hp = 10))
            .FightWild();
        // There is no PlayTurn at the end, so the button below is pressed while the tonic is still
        // taking effect.
        game.Click("Bag").Click("Healing").Click("Tonic").Click("UICharacterItemUsingListItem");

        game.Click(button).WaitFor(() => JxBattleDataMgr.m_staTurnCount == 2);

        // The turn count reached 2 through the tonic; neither an escape nor a chosen move may have
        // been registered as well.
        Assert.False(game.Read(() => JxBattleDataMgr.SharedInstance.m_isEscapeBattle));
        Assert.Null(game.Read(() => Hero.GetSelectedSkillInfo()?.m_name));
    }

    [Fact]
    public void A_tonic_is_not_wasted_on_the_healthy_and_stays_spent_when_a_throw_updates_the_bag()
    {
        using var game = Start(player => player.Recruit(Calderax, 40, SkillId.Ember).With(card => card.hp = 10))
            .FightWild();
        int tonics = game.Read(() => Count(Tonic));

        game.Click("Bag").Click("Healing").Click("Tonic").Click("UICharacterItemUsingListItem").PlayTurn();

        // Full health is set on the entity so that the second tonic has nothing to heal and must
        // be turned down without being counted as used.
        game.Run(() => Hero.SetCurrHp(Hero.GetDefaultHp(), false, false));
        game.Click("Healing")
            .Click("Tonic")
            .Click("UICharacterItemUsingListItem")
            .WaitFor("Tonic does nothing for Calderax.");
        Assert.Equal(tonics - 1, game.Read(() => Count(Tonic)));
        // Health is lowered to 30 so that the card's value after the restart can be told from full
        // health, within the range 20 to 40.
        game.Press(Key.Escape).Run(() => Hero.SetCurrHp(30, false, false));
        game.Click("Moves").CatchWithSureOrb();
        game.Click("Keep").LeaveBattle().Restart();

        // The throw brings a fresh state of the bag, which must not give the spent tonic back.
        Assert.Equal(tonics - 1, game.Read(() => Count(Tonic)));
        Assert.InRange(game.Read(() => Lead.hp), 20, 40);
    }

    [Fact]
    public void The_signature_move_is_good_for_one_use()
    {
        using var game = Start(player => player.Recruit(Kilnail, 20, SkillId.Ember)).FightWild(Sparring.Bracklope);
        // The high health keeps the creature standing past the first turn. The default is raised
        // before the current value, so the current one never exceeds it.
        game.Run(() => Hero.SetDefaultHp(999)).Run(() => Hero.SetCurrHp(999, false, false));

        // The first press plays a whole turn; the second comes in the next turn and must produce
        // the tip instead of the move.
        game.Click("Signature").Click("ZSkillBtn").PlayTurn().Click("Signature").Click("ZSkillBtn");

        game.WaitFor(game.Wording("BATTLE_TIP_013"));
    }

    [Fact]
    public void A_creature_mega_evolves_for_the_battle_only()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Field(
                player
                    .Recruit(Calderax, 50, SkillId.Ember)
                    .With(card =>
                    {
                        // The card gets both the chosen mega form and an entry for it in its list
                        // of mega forms.
                        card.megaCardId = MegaCalderax;
                        card.megaInfo.Add(new() { megaCardId = MegaCalderax });
                    })
            ));

        game.FightWild(Sparring.Bracklope)
            .Click("MegaEvoButton")
            .WaitFor(() => JxBattleDataMgr.SharedInstance.m_isSelfMegaEvoAnimFin);

        Assert.True(game.Read(() => Hero.m_isMega));
        Assert.True(ClickMove(game, SkillId.Ember).FightItOut().Read(() => IsWon));
        // The change lives on the battle entity through m_isMega, while the team's card keeps its
        // own id.
        Assert.Equal(Calderax, game.Read(() => Lead.cardId));
    }

    [Fact]
    public void Auto_play_finishes_a_battle_unattended()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(player.Recruit(Frondeer, 1, SkillId.Tackle), player.Recruit(Kilnail, 25, SkillId.Ember))
        );

        game.FightTrainer().Click("AutoPlayBtn").AtBattleEnd();

        // The level 1 lead has fainted and the battle is still won, so auto play must have sent in
        // the second creature without a press.
        Assert.True(game.Read(() => IsWon && Lead.hp == 0));
    }

    [Fact]
    public void A_refused_report_is_shown_and_ends_the_battle()
    {
        using var game = Start(player => player.Recruit(Kilnail, 20, SkillId.Ember)).FightWild();
        // The changed id makes the report name a card the player does not own, which provokes the
        // refusal.
        game.Run(() => Hero.m_cardInfo.id = 1);

        game.Click(NameOf(game, SkillId.Ember)).WaitFor("no longer with you", BattleSteps.TurnPatience);

        Assert.False(game.Read(() => JxBattleManager.IsInBattleScene()));
    }

    /// <summary>
    /// The callback recruits the lead and returns its card, which is then fielded alone. The one
    /// Sure Orb lets a test finish with a certain catch.
    /// </summary>
    private static Game Start(Func<Player, Card> lead) => Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Field(lead(player));
            player.Get<Inventory>().Grant(SureOrb, 1);
        });

    private static int Count(int itemId) => JxUIDataMgr.Instance.GetPbItemNum(itemId);

    /// <summary>
    /// The label is read from the game's own skill table, so a renamed move does not break the
    /// tests. The move must exist there, since the result is used without a null check.
    /// </summary>
    private static string NameOf(Game game, SkillId move) =>
        game.Read(() => JxSkillDataMgr.SharedInstance.GetActiveSkillInfo((int)move)!.m_name);

    /// <summary>
    /// Returns after the turn has been played, so calls can be nested or chained to play several
    /// turns in order.
    /// </summary>
    private static Game ClickMove(Game game, SkillId move) => game.Click(NameOf(game, move)).PlayTurn();
}
