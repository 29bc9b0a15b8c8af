/*
 * Checks what a battle leaves behind or takes in outside its usual course: a report that outlives
 * a restart, a level cap that must not reach the stored card, the active time prototype, and a
 * fixed team added to a running battle. Each test starts its own game, drives it through Run and
 * reads the game's managers to see the outcome.
 */
using static Fernreach.Journeys.Battle.TeamArranging;

namespace Fernreach.Journeys.Battle;

public sealed class ReportJourneys
{
    [Fact]
    public void An_unfinished_wild_battle_is_offered_once_after_a_restart()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);

        // The first restart leaves the battle open and must bring the question. Confirming leads
        // back to the command, and the second restart leaves it open again, this time without a
        // question.
        game.FightWild().Restart().WaitFor("wild Frondeer unfinished").Click("Confirm").AtCommand().Restart().Pass(2);

        Assert.False(game.Sees("unfinished"));
    }

    [Fact]
    public void A_creature_held_to_a_trainers_level_cap_keeps_its_level_and_its_share_of_health()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(player.Recruit(Calderax, 60, SkillId.Tackle))
        );
        // The cap has to be set before the battle starts, for the level 60 creature to enter it at
        // level 8.
        game.Run(() => JxSceneDataMgr.SharedInstance.GetNpcInfo(Sparring.Coach)!.m_maxLv = 8).FightTrainer().UseMove();
        var (level, share) = game.Read(() => (Hero.m_lv, (float)Hero.GetCurrHp() / Hero.GetDefaultHp()));

        // The share was read above, while the unit was still in battle. Ending by force leaves no
        // further blow that could change it.
        game.Run(() => Messenger.Broadcast(JxMacro.CST_BATTLE_FORCE_FAILED)).AtBattleEnd();

        var stored = game.Read(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0]);
        Assert.Equal((8, 60), (level, stored.level));
        // Shares are compared because the totals differ between level 8 and level 60. With 15 of
        // 20 left in battle, a stored full health of 200 should come with about 150.
        Assert.Equal(
            share,
            game.Read(() => (float)stored.hp / JxCharacterDataMgr.GetCharacterAbility(stored).m_hp),
            0.01f
        );
    }

    [Fact]
    public void The_active_time_prototype_fields_its_teams_and_brings_on_the_next_wave()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);

        game.Run(() =>
                new SceneObject("Prototype").Add<JxAtbBattleEntityMgr>(loop => loop.m_characterLayer = loop.Object)
            )
            .WaitFor(() => JxBattleDataMgr.GetBattleStarted())
            .Run(() => Messenger.Broadcast(JxMacro.E_ATB_SHOW_NEXT_WAVE))
            .Pass(1);

        Assert.Equal(
            1,
            game.Read(() => JxBattleDataMgr.SharedInstance.GetCurrWavePoolByCamp(CampType.E_ENEMY)!.m_index)
        );
    }

    [Fact]
    public void A_developers_fixed_team_can_be_added_to_a_side_and_sent_in()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).FightWild();

        game.Run(() =>
        {
            // The new waves are created first, so that Count - 1 points at the last of them.
            var side = JxBattleDataMgr.SharedInstance.GetSelfPlayerEntity()!;
            JxBattleEntityManager.GetInstance()!.CreateHeroWaveInfos(side);
            JxBattleEntityManager.ShowWaveHero(side.m_wavePoolList.Count - 1);
        });

        // The pattern asks for exactly one unit on the player's side, so the one that was there
        // before must have gone.
        game.WaitFor(() =>
            JxBattleDataMgr.SharedInstance.GetCharacterListByCamp(CampType.E_PLAYER)
                is [{ m_characterName: "Puddlit" } unit]
            && unit.IsIdleOrDead()
        );
    }

    private static JxCharacterEntity Hero => JxBattleDataMgr.SharedInstance.GetHeroesList()[0];
}
