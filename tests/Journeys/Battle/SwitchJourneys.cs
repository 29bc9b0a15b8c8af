/*
 * Checks who stands on the field after a unit leaves it by a move, a faint or a switch, and
 * whether the player is asked for a replacement just when one is needed. The tests choose levels
 * so that a blow either fells the foe or leaves it standing, then read the fighting units, the
 * player's side first. Several go on to fight the battle out, since a wrong replacement may only
 * show in later turns.
 */
using static Fernreach.Journeys.Battle.TeamArranging;

namespace Fernreach.Journeys.Battle;

/// <summary>Moves that take a unit off the field, after each of which the battle must go on.</summary>
public sealed class SwitchJourneys
{
    [Theory]
    [InlineData(SkillId.U_turn, Puddlit, Frondeer)]
    [InlineData(SkillId.Roar, Kilnail, Puddlit)]
    [InlineData(SkillId.Explosion, Puddlit, Puddlit)]
    public void The_next_turn_is_between_the_right_units(SkillId move, int hero, int enemy)
    {
        // At level 2 the hit leaves Frondeer standing, so only the player's side changes. The
        // other two moves are used at level 30.
        int level = move == SkillId.U_turn ? 2 : 30;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(player.Recruit(Kilnail, level, move), player.Recruit(Puddlit, 30, SkillId.Tackle))
        );

        game.FightTrainer().UseMove();

        Assert.Equal(
            [hero, enemy],
            game.Read(() =>
                JxBattleDataMgr.SharedInstance.GetFightingEntityList().ConvertAll(unit => unit.m_cardInfo.cardId)
            )
        );
        Assert.True(game.FightItOut().Read(() => JxBattleDataMgr.SharedInstance.m_battleIsWin));
    }

    [Fact]
    public void After_a_hit_and_run_move_somebody_else_has_to_go_in()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(
                player.Recruit(Puddlit, 30, SkillId.Tackle),
                player.Recruit(Frondeer, 30, SkillId.Tackle),
                player.Recruit(Kilnail, 2, SkillId.U_turn)
            )
        );

        // Kilnail is third in the team and has to be switched in first, which takes a turn of its
        // own.
        game.FightTrainer().Click("Switch").Click("Kilnail").Click("Send in").PlayTurn().Click("skillBtn00");
        game.WaitFor("Who goes in?", BattleSteps.TurnPatience);
        // Leaving is part of the move, so the window may not offer a way back.
        Assert.False(game.Sees("Cancel"));
        Assert.Equal(3, game.Read(() => Scene.FindAll<JxUICharacterItemUsingListItem>().Count()));
        game.Click("Has to leave").WaitFor("already on the field");
        // What the move has brought about may come late.
        game.Run(() => JxBattleDataMgr.SharedInstance.GetHeroesList()[0].SetCurrHp(7, false, false)).Step(2);
        // The open window must take up the changed health, not keep what it showed when it opened.
        Assert.True(game.Sees("7/"));
        game.Click("Frondeer").Click("Send in").AtCommand();

        Assert.Equal(Frondeer, game.Read(() => JxBattleEntityManager.GetCurrPlayerEntity()!.m_cardInfo.cardId));
    }

    [Fact]
    public void A_hit_and_run_move_that_ends_a_wave_brings_in_both_replacements()
    {
        // Level 40 is enough to fell the first foe, so both sides need somebody new at the same
        // time.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(player.Recruit(Kilnail, 40, SkillId.U_turn), player.Recruit(Frondeer, 30, SkillId.Tackle))
        );

        game.FightTrainer().UseMove();

        Assert.Equal(
            [Frondeer, Puddlit],
            game.Read(() =>
                JxBattleDataMgr.SharedInstance.GetFightingEntityList().ConvertAll(unit => unit.m_cardInfo.cardId)
            )
        );
        Assert.True(game.FightItOut().Read(() => JxBattleDataMgr.SharedInstance.m_battleIsWin));
    }

    [Fact]
    public void Nobody_has_to_go_in_once_the_last_foe_has_fallen()
    {
        using var game = StartWithThree(SkillId.U_turn);

        // The wait after the victory leaves time for a question that comes late.
        game.FightWild().Click("skillBtn00").AtBattleEnd().WaitFor("Victory!").Pass(5);

        Assert.False(game.Sees("Who goes in?"));
        Assert.Equal(0, game.Read(() => Scene.FindAll<JxUICharacterChangeWindow>().Count()));
    }

    /// <summary>The poison of the turn's end would otherwise fell whoever is asked to leave, and ask a second time.</summary>
    [Fact]
    public void One_question_is_asked_when_a_weak_creature_has_felled_its_foe_and_has_to_leave()
    {
        using var game = StartWithThree(SkillId.U_turn, BuffType.Poison).FightTrainer();
        // With 1 health left, the next bite of the poison is deadly.
        game.Run(() => JxBattleEntityManager.GetCurrPlayerEntity()!.SetCurrHp(1, false, false));

        // The long wait lets the end of the turn pass, where a second window would appear.
        game.Click("skillBtn00").WaitFor("Who goes in?", BattleSteps.TurnPatience).Pass(10);

        Assert.Equal(1, game.Read(() => Scene.FindAll<JxUICharacterChangeWindow>().Count()));
        game.Click("Frondeer").Click("Send in").AtCommand();
        Assert.Equal(
            [Frondeer, Puddlit],
            game.Read(() =>
                JxBattleDataMgr.SharedInstance.GetFightingEntityList().ConvertAll(unit => unit.m_cardInfo.cardId)
            )
        );
        Assert.True(game.FightItOut().Read(() => JxBattleDataMgr.SharedInstance.m_battleIsWin));
    }

    /// <summary>
    /// The first creature has the move under test, and two more stand ready, so a replacement is a
    /// real choice. Without an ailment nothing is added; with one, its 99 rounds outlast the
    /// battle.
    /// </summary>
    private static Game StartWithThree(SkillId move, BuffType? ailment = null) =>
        Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(
                player
                    .Recruit(Kilnail, 60, move)
                    .With(card =>
                        card.buff.AddRange(ailment is { } id ? [new() { buffId = (int)id, rounds = 99 }] : [])
                    ),
                player.Recruit(Frondeer, 60, SkillId.Tackle),
                player.Recruit(Puddlit, 60, SkillId.Tackle)
            )
        );

    [Fact]
    public void A_wish_comes_true_at_once_for_the_creature_that_is_switched_in()
    {
        const int wounded = 10;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(
                player.Recruit(Kilnail, 60, SkillId.Wish),
                player.Recruit(Puddlit, 60, SkillId.Tackle).With(card => card.hp = wounded)
            )
        );

        game.FightWild().UseMove().Click("Switch").Click("Puddlit").Click("Send in").PlayTurn();

        var (hp, wish) = game.Read(() =>
            (
                JxBattleEntityManager.GetCurrPlayerEntity()!.GetCurrHp(),
                JxBattleDataMgr.SharedInstance.GetHeroesList()[0].GetDefaultHp() / 2
            )
        );
        // If half the full health is 75, the result must lie between 75 and 85: the wish on top of
        // the 10 left, less what the foe may have taken in the same turn.
        Assert.InRange(hp, wish, wounded + wish);
    }

    [Fact]
    public void Auto_play_chooses_moves_and_sends_nobody_in()
    {
        const int Vesper = 110400203;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(player.Recruit(Puddlit, 60, SkillId.Tackle), player.Recruit(Kilnail, 30, SkillId.Ember))
        );

        // Auto play is switched on once the battle has begun, with a second creature ready that it
        // could wrongly send in.
        game.FightTrainer(Vesper).Run(() => JxBattleDataMgr.SetIsAutoPlay(true));

        game.WaitFor(() => JxBattleDataMgr.m_staTurnCount > 3, 60);
        Assert.Equal(Puddlit, game.Read(() => JxBattleEntityManager.GetCurrPlayerEntity()!.m_cardInfo.cardId));
    }

    [Fact]
    public void When_the_last_units_of_both_sides_fall_together_the_player_wins()
    {
        // The team is a single creature, so its own explosion leaves nobody on the player's side
        // either.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(player.Recruit(Kilnail, 30, SkillId.Explosion))
        );

        game.FightWild().UseMove().AtBattleEnd();

        Assert.True(game.Read(() => JxBattleDataMgr.SharedInstance.m_battleIsWin));
        // The win does not spare the creature: its stored card keeps zero health.
        Assert.Equal(0, game.Read(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0].hp));
    }
}
