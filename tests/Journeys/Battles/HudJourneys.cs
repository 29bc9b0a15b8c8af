/*
 * Plays fights through the battle screen and compares its texts with the battle data behind them.
 * A test opens a disposable game, mostly through Start, enters a fight, clicks and then reads
 * labels. Where a state is hard to reach by play, Run changes the client's battle objects
 * directly, so such a test depends on their fields as well as on the screen.
 */
using static Fernreach.Journeys.Battles.TeamArranging;

namespace Fernreach.Journeys.Battles;

/// <summary>What the battle screen shows, and what it refuses.</summary>
public sealed class HudJourneys
{
    [Fact]
    public void A_clicked_move_spends_a_use_and_the_bars_follow_the_fight()
    {
        using var game = Game.Start(PreparedSave.WellStocked).FightWild(Sparring.Bracklope).WaitFor("Strong here");
        // Both texts are read before the click, because the checks after the turn compare against
        // them.
        string uses = game.TextOf("skillBtn00/Pp"),
            hp = game.TextOf("EnemyHpBar/HpSlider/Label");

        game.Click("skillBtn00").PlayTurn().Pass(1);

        Assert.NotEqual(uses, game.TextOf("skillBtn00/Pp"));
        Assert.NotEqual(hp, game.TextOf("EnemyHpBar/HpSlider/Label"));
        // A difference alone would accept a wrong number, so the label must also match the text
        // built from the opponent's present state.
        Assert.Equal(
            game.Read(() => HudParts.HpText(Effectiveness.Opponent!)),
            game.TextOf("EnemyHpBar/HpSlider/Label")
        );
    }

    [Fact]
    public void The_team_tab_refuses_the_fighter_and_sends_in_another()
    {
        using var game = Start(SkillId.Tackle).FightWild();

        game.Click("Switch").Click("RbListPanel/Name").WaitFor("already fighting");
        game.Click("Puddlit").Click("Send in").PlayTurn();

        Assert.Equal("Puddlit", game.TextOf("PlayerHpBar/Name"));
    }

    [Fact]
    public void The_switch_window_that_a_move_opened_cannot_be_closed()
    {
        using var game = Start(SkillId.BatonPass).FightWild();

        // CloseWindow is called directly, past the buttons. The window has to survive it, since
        // the next click still looks for Puddlit there.
        game.Click("skillBtn00")
            .WaitFor("Who goes in?")
            .Run(() => Scene.Find<JxUICharacterChangeWindow>()!.CloseWindow());
        game.Click("Puddlit").Click("Send in").AtCommand();

        Assert.Equal("Puddlit", game.TextOf("PlayerHpBar/Name"));
    }

    [Fact]
    public void A_spent_move_is_refused_and_a_spent_creature_is_left_its_last_resort()
    {
        using var game = Start(SkillId.Tackle).FightWild();

        game.Run(() =>
            JxBattleEntityManager.GetCurrPlayerEntity()!.m_activeSkillInfoList.ForEach(move => move.m_currPPVal = 0)
        );
        game.Click("skillBtn00").WaitFor(game.Read(() => JxLocalization.Get("BATTLE_TIP_013")));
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
    public void An_intro_without_sides_still_lets_the_battle_begin()
    {
        using var game = Start(SkillId.Tackle).MeetTrainer().Pass(1);

        game.Run(() => JxBattleDataMgr.Battle.v_EntityModeList = null).WaitFor("Click to begin");

        Assert.DoesNotContain(game.VisibleTexts, text => text.Contains("wants to battle"));
        game.PastIntro().AtCommand();
    }

    /// <summary>
    /// The order matters: Kilnail carries the tested move and has to fight first, while Puddlit
    /// waits to be sent in.
    /// </summary>
    private static Game Start(SkillId move) =>
        Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(player.Recruit(Kilnail, 30, move), player.Recruit(Puddlit, 30, SkillId.Tackle))
        );
}
