/*
 * Checks the battle screen against the state of the fight: move buttons, health bars, bag, team
 * tab, weather, markers and intro. Tests reach the screen through clicks and visible texts. Where
 * a situation would be slow or uncertain to play out, they change the battle's objects directly
 * and broadcast the message that makes the screen redraw. Start supplies the usual team of two and
 * Hero the creature now fighting; both Hero and Effectiveness.Opponent are looked up inside the
 * game's own Run or Read.
 */
using static Fernreach.Journeys.Battle.TeamArranging;

namespace Fernreach.Journeys.Battle.Hud;

/// <summary>What the battle screen shows, and what it refuses.</summary>
public sealed class HudJourneys
{
    /// <summary>
    /// Carries the name from the message listener to the assertion, which run in separate calls
    /// into the game.
    /// </summary>
    private static string? s_target;

    [Fact]
    public void A_clicked_move_spends_a_use_and_the_bars_follow_the_fight()
    {
        using var game = Game.Start(PreparedSave.WellStocked).FightWild(Sparring.Bracklope).WaitFor("Hits hard");
        string uses = game.TextOf("skillBtn00/Pp"),
            hp = game.TextOf("EnemyHpBar/HpSlider/Label");

        // The extra time after the turn lets the bar catch up with the hit points it is compared
        // with below.
        game.Click("skillBtn00").PlayTurn().Pass(1);

        Assert.NotEqual(uses, game.TextOf("skillBtn00/Pp"));
        Assert.NotEqual(hp, game.TextOf("EnemyHpBar/HpSlider/Label"));
        Assert.Equal(
            game.Read(() => HudParts.HpText(Effectiveness.Opponent!)),
            game.TextOf("EnemyHpBar/HpSlider/Label")
        );
    }

    [Fact]
    public void What_is_clicked_while_the_game_is_busy_answers_a_moment_later()
    {
        // The short wait stops at a moment when the moves are already on screen but the input is
        // still locked, which ClickBusy insists on.
        using var game = Game.Start(PreparedSave.WellStocked)
            .FightWild(Sparring.Bracklope)
            .WaitFor("Spatter Flame")
            .Pass(0.4f);
        var uses = game.TextOf("skillBtn00/Pp");
        ClickBusy("Spatter Flame");
        game.PlayTurn();
        // The click made during the lock must have been kept and carried out, or no use would be
        // gone.
        Assert.NotEqual(uses, game.TextOf("skillBtn00/Pp"));

        game.FightItOut().WaitFor("Continue");
        ClickBusy("Continue");
        game.WaitFor(() => !JxBattleManager.IsInBattleScene());

        // Makes sure that the screen is locked, as the click would prove nothing otherwise, then
        // clicks the plain screen position of the text.
        void ClickBusy(string text)
        {
            Assert.True(game.Read(() => JxLockScreenWindow.isLocked));
            game.ClickAt(game.Read(() => ScreenQuery.Texts().Find(shown => shown.Text == text).Rect.Center));
        }
    }

    [Fact]
    public void An_orb_tells_about_itself_and_escape_leads_back_to_the_moves()
    {
        using var game = Game.Start(PreparedSave.WellStocked).FightWild();
        game.Click("Bag").Click("Orbs").RightClick("Petal Orb").WaitFor("ItemShortcutShowWindow");
        // The pointer leaves the orb before the keys are pressed. The first Escape goes from the
        // orbs back to the bag's sections, the second from there to the moves.
        game.PointAt(default).Press(Key.Escape).WaitFor("Healing").Press(Key.Escape).WaitFor("SkillPanel");
        Assert.False(game.Sees("Healing"));
    }

    [Fact]
    public void The_orb_for_one_species_says_that_it_can_be_thrown_at_no_other()
    {
        const int DawnOrb = 100200005;
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Inventory>().Grant(DawnOrb, 1));
        // A left click tries to throw the orb and is refused; the right click below only reads its
        // description, which gives the same rule.
        game.FightWild().Click("Bag").Click("Orbs").Click("Dawn Orb").WaitFor("meant for another creature");
        game.RightClick("Dawn Orb").WaitFor("It can be thrown at no other creature.");
    }

    [Fact]
    public void The_team_tab_refuses_the_fighter_and_sends_in_another()
    {
        using var game = Start(SkillId.Tackle).FightWild();

        // The first row is the creature already in the fight.
        game.Click("Switch").Click("RbListPanel/Name").WaitFor("already fighting");
        // Puddlit knows only Tackle, which does nothing to a ghost. The tab warns of that but
        // still lets it be sent in.
        game.Run(() => Effectiveness.Opponent!.m_element1 = JxRBElementType.E_GHOST);
        game.Click("Puddlit").WaitFor("No effect").Click("Send in").PlayTurn();

        Assert.Equal("Puddlit", game.TextOf("PlayerHpBar/Name"));
    }

    [Fact]
    public void The_switch_window_that_a_move_opened_cannot_be_closed()
    {
        using var game = Start(SkillId.BatonPass).FightWild();

        // Closing is tried in code, past any button. Puddlit can be chosen afterwards only if the
        // window has stayed open.
        game.Click("skillBtn00")
            .WaitFor("Who goes in?")
            .Run(() => Scene.Find<JxUICharacterChangeWindow>()!.CloseWindow());
        game.Click("Puddlit").Click("Send in").AtCommand();

        Assert.Equal("Puddlit", game.TextOf("PlayerHpBar/Name"));
        // Searched through the whole team, because the creature that used the move has left the
        // field. Only Kilnail knows it, so Single holds, and the use must have been taken once.
        var relay = game.Read(() =>
            JxBattleDataMgr
                .SharedInstance.GetHeroesList()
                .SelectMany(unit => unit.m_activeSkillInfoList)
                .Where(move => move.Id == SkillId.BatonPass)
                .Select(move => (move.m_currPPVal, move.m_maxPPVal))
                .Single()
        );
        Assert.Equal(relay.m_maxPPVal - 1, relay.m_currPPVal);
    }

    [Fact]
    public void Whoever_could_do_nothing_to_the_opponent_is_not_said_to_hit_weakly()
    {
        const int Hushroud = 170100030;
        using var game = Start(SkillId.BatonPass);
        var tables = game.Server.Dispatcher.Tables;

        // Wild creatures are started by the id of their row in the scene's table, so the row is
        // found through the species it leads to.
        game.FightWild(tables.Scene.m_AppearPetList.First(row => tables.Enemy(row.m_id)!.m_petId == Hushroud).m_id)
            .Click("skillBtn00")
            .WaitFor("Who goes in?");

        // Puddlit's Tackle cannot touch this opponent, and the row must say so outright.
        Assert.Contains(
            "No effect",
            game.Read(() =>
                string.Join(
                    ',',
                    Scene.FindAll<JxUICharacterItemUsingListItem>().Select(row => row.m_stabTipLabel!.Text)
                )
            )
        );
    }

    /// <summary>
    /// Against Frondeer, Water Gun is weak and Ember strong. Kilnail has Tackle and Water Gun: the
    /// tab warns of the weak one, while the question goes by Tackle and shows no arrow. Puddlit has
    /// only the weak move and points down in both, and Calderax points up in both thanks to Ember.
    /// Frondeer has only Growl, which gets no arrow in the tab but a downward one in the question.
    /// </summary>
    [Fact]
    public void The_team_tab_warns_of_a_weak_move_and_the_question_who_goes_in_goes_by_the_best()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(
                player.Recruit(Kilnail, 30, SkillId.Tackle, SkillId.WaterGun),
                player.Recruit(Puddlit, 30, SkillId.WaterGun),
                player.Recruit(Calderax, 30, SkillId.Ember, SkillId.WaterGun),
                player.Recruit(Frondeer, 30, SkillId.Growl)
            )
        );

        game.FightWild(Sparring.Frondeer).Click("Switch").WaitFor("RbListPanel/Name");
        // Slots without a creature are left out, so the list lines up with the order in which the
        // team was recruited.
        var team = game.Read(() =>
            Scene
                .FindAll<JxUICharacterBattleSlot>()
                .FindAll(slot => slot.m_owerEntity is not null)
                .ConvertAll(slot => Arrow(slot.m_upDownSprite))
        );
        // Opened directly with a callback that does nothing, since only the arrows in its rows are
        // read.
        game.Run(() =>
            JxUICharacterChangeWindow.Create(
                Hero,
                JxBattleDataMgr.SharedInstance.GetHeroesList(),
                null,
                _ => { },
                Effectiveness.Opponent
            )
        );
        var question = game.Read(() =>
            Scene.FindAll<JxUICharacterItemUsingListItem>().ConvertAll(row => Arrow(row.m_upDownSprite))
        );

        Assert.Equal(["arrow_down", "arrow_down", "arrow_up", ""], team);
        Assert.Equal(["", "arrow_down", "arrow_up", "arrow_down"], question);

        // A hidden mark may still carry a sprite name, so it counts as no arrow.
        static string Arrow(Sprite mark) => mark.Enabled ? mark.SpriteName : "";
    }

    [Fact]
    public void The_weather_card_tells_of_the_badge_even_while_a_trait_cancels_the_weather()
    {
        using var game = Start(SkillId.RainDance).FightWild(Sparring.Bracklope).UseMove();
        // The trait is set only after the rain has begun, so the badge is already up when the
        // weather is cancelled.
        game.Run(() =>
            JxBattleEntityManager.GetCurrPlayerEntity()!.SetDefaultCharacteristicId(Characteristic.CloudNine)
        );

        // With no seconds to wait, the text must be there by the end of the pass.
        game.DoubleClick("WeatherBg").Pass(1).WaitFor("Water moves are stronger", seconds: 0);
    }

    [Fact]
    public void The_weather_badge_of_four_counts_each_turn_once()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).MeetThree(ManySidedBattle.Royal);

        game.Run(() => WeatherMgr.Instance.ChangeToWeather(BattleWeatherType.BWRain, false, WeatherMgr.UsualTurns));
        Assert.Equal("4", Badge());
        // Ends the next turn by hand. The badge must fall by exactly one, from 4 to 3, although
        // four are fighting.
        game.Run(() => WeatherMgr.Instance.TurnEnd(JxBattleDataMgr.m_staTurnCount + 1));
        Assert.Equal("3", Badge());

        string Badge() => game.Read(() => UIRoyalWeather.v_Instance!.m_Label.Text);
    }

    [Fact]
    public void A_spent_move_is_refused_and_a_spent_creature_is_left_its_last_resort()
    {
        using var game = Start(SkillId.Tackle).FightWild();

        // The uses are emptied without telling the screen, so the button still offers Tackle and
        // the click is refused with the game's own message.
        game.Run(() =>
            JxBattleEntityManager.GetCurrPlayerEntity()!.m_activeSkillInfoList.ForEach(move => move.m_currPPVal = 0)
        );
        game.Click("skillBtn00").WaitFor(game.Read(() => JxLocalization.Get("BATTLE_TIP_013")));
        // The panel is rebuilt from the creature's present state; with no uses left it offers
        // Struggle alone, and the second button reads "None".
        game.Run(() =>
            Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_CURR_ENTITY, JxBattleEntityManager.GetCurrPlayerEntity())
        );

        Assert.Equal(
            game.Read(() => JxSkillDataMgr.SharedInstance.CreateSkillInfo((int)SkillId.Struggle)!.m_name),
            game.TextOf("skillBtn00/Name")
        );
        Assert.Equal("None", game.TextOf("skillBtn01/Name"));
    }

    [Fact]
    public void A_move_that_is_barred_for_now_is_grey()
    {
        using var game = Start(SkillId.Growl).FightWild();
        Assert.False(IsGrey());

        // Taunt bars Growl, a move that does no damage. The message after it redraws the buttons,
        // and the same pair of steps below lifts the bar again.
        game.Run(() => Hero.AddBufferDynamic(BuffType.Taunt, 1, Hero, 1, 0))
            .Run(() => Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_CURR_ENTITY, Hero));
        Assert.True(IsGrey());

        game.Run(() => Hero.RemoveBuffer(BuffType.Taunt))
            .Run(() => Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_CURR_ENTITY, Hero));
        Assert.False(IsGrey());

        bool IsGrey() =>
            game.Read(() =>
                Scene
                    .FindAll<JxBattleSkillBtn>()
                    .Find(button => button.Object.Name == "skillBtn00")!
                    .m_emptyShade.IsActive
            );
    }

    [Fact]
    public void The_words_of_a_trainers_intro_leave_the_feet_free()
    {
        using var game = Start(SkillId.Tackle).MeetTrainer().WaitFor("Click to begin").Settle();

        // Screen height grows upwards here: the top edge of the text plate has to lie below the
        // spot where each side stands.
        Assert.True(
            game.Read(() =>
            {
                var tip = Scene.Find("Tips")!;
                float words = ScreenQuery.RectOf(tip.Child("Plate"))!.Value.YMax;
                return new[] { "Root1", "Root2" }.All(side =>
                    WindowRoot.Of(tip)!.ToScreen(Scene.Find(side)!.Position).Y > words
                );
            })
        );
    }

    [Fact]
    public void An_intro_without_sides_still_lets_the_battle_begin()
    {
        using var game = Start(SkillId.Tackle).MeetTrainer().Pass(1);

        // The sides are removed while the intro is still running, before the prompt appears. It
        // must then leave out the line that names them and go on to the battle.
        game.Run(() => JxBattleDataMgr.Battle.v_EntityModeList = null).WaitFor("Click to begin");

        Assert.DoesNotContain(game.VisibleTexts, text => text.Contains("ready to battle"));
        game.PastIntro().AtCommand();
    }

    [Fact]
    public void A_floating_text_appears_over_its_unit()
    {
        using var game = Start(SkillId.Tackle).FightWild();

        // The text hangs on the unit's parent and is placed by the unit's own position for it, so
        // a distance of 1 to 4 means near the unit but not inside it.
        game.Run(() => JxFloatingText.CreateNormalAttackText(Hero.Object.Parent, "-7", Hero.GetFloatingTextPos(), 1));

        Assert.InRange(
            game.Read(() => Vector3.Distance(Scene.Find<JxFloatingText>()!.Object.Position, Hero.Object.Position)),
            1,
            4
        );
    }

    [Fact]
    public void The_experience_bar_counts_off_each_level_and_gives_the_screen_back()
    {
        using var game = Start(SkillId.Tackle).FightWild();

        // The bar is told to start from level 28 with nothing gained, two below the 30 given to
        // Start, so it has to pass "Lv.29" on the way.
        game.Run(() => Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_PET_EXP, Hero, 28, 0f));

        game.WaitFor("Lv.29").WaitFor(() => !JxBattleDataMgr.SharedInstance.m_isAddingExp);
        Assert.False(game.Sees("Lv.29"));
        // A turn can be played only if the bar has released the screen.
        game.Click("skillBtn00").PlayTurn();
    }

    [Fact]
    public void The_target_marker_shows_on_the_opponent_of_an_attack_and_names_it_when_clicked()
    {
        using var game = Start(SkillId.Tackle).FightWild();

        game.Run(() =>
        {
            // With time stopped the marker stays as it is while it is found and clicked.
            Clock.TimeScale = 0;
            Messenger.AddListener<JxCharacterEntity>(JxMacro.BATTLE_SELECT_TARGET, unit =>
                s_target = unit.m_characterName
            );
            // The move is chosen before the marker is shown, because what the marker says depends
            // on how that move affects the target.
            Hero.SelectSkillById((int)SkillId.Tackle);
            Messenger.Broadcast(JxMacro.BATTLE_SELECT_TARGET_VISIBLE, Hero, true);
            Scene
                .Find<JxBattleUICtrl>()!
                .Object.GetAllInChildren<JxBattleHpBar>()
                .Single(bar => bar.m_SelectTargetObj!.IsActive)
                .m_SelectTargetObj!.Child("Root/Sprite")
                .SendClick();
        });

        Assert.Equal("Frondeer", game.Read(() => s_target));
        // The marker is shown once more after the change of type, so that it judges Tackle against
        // a ghost.
        game.Run(() =>
        {
            Effectiveness.Opponent!.m_element1 = JxRBElementType.E_GHOST;
            Messenger.Broadcast(JxMacro.BATTLE_SELECT_TARGET_VISIBLE, Hero, true);
        });
        Assert.True(game.Sees("SelectTarget/Hit/NoEffect"));
    }

    [Fact]
    public void The_practice_field_describes_the_creatures_own_move_and_leads_back_to_the_world()
    {
        using var game = Start(SkillId.Tackle);
        // Remembered before the practice, which must put the player back on the same spot.
        var place = game.PlayerPosition();
        game.Click("Creatures").Click("Practise");

        game.Click("Strongest move").WaitFor("SkillDescPanel").WaitFor("Bump").Click("Quit").OnFoot();

        Assert.False(game.Read(() => JxBattleDataMgr.SharedInstance.m_isInSkillReview));
        Assert.Equal(place, game.PlayerPosition());
    }

    private static JxCharacterEntity Hero => JxBattleEntityManager.GetCurrPlayerEntity()!;

    /// <summary>
    /// Kilnail leads with the move under test, and Puddlit waits in reserve with Tackle, so there
    /// is someone to switch to.
    /// </summary>
    private static Game Start(SkillId move) =>
        Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(player.Recruit(Kilnail, 30, move), player.Recruit(Puddlit, 30, SkillId.Tackle))
        );
}
