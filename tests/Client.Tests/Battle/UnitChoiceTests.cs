/*
 * Checks which move a unit picks by itself, which moves count as usable, and what bars a move, a
 * retreat or a retaliation. Most choices go through the Choose helper, which runs
 * SelectSkillByAuto and returns the id of the move it settled on. In these tests Hero follows the
 * clever rules and Foe the plain ones, so the same move list can give two answers. The tests set
 * elements, PP, turn counts and used moves directly on the units, and that state must be in place
 * before the choice is made.
 */
using static Fernreach.Tables.Creatures.JxRBElementType;
using static Fernreach.Tables.Moves.SkillId;

namespace Fernreach.Client.Tests.Battle;

public class UnitChoiceTests : BattleTest
{
    [Fact]
    public void The_clever_rules_take_the_best_attack_and_the_plain_ones_the_first_strong_one()
    {
        foreach (var unit in new[] { Hero, Foe })
        {
            (unit.m_element1, unit.m_element2) = (E_GRASS, E_BUG);
            // Against Grass and Bug together, Ice does double damage while Fire and Flying do four
            // times as much. Hero takes Ember, the first of the two best; Foe stops at IcePunch,
            // the first with an advantage.
            unit.m_activeSkillInfoList = [Move(), Move(IcePunch, E_ICE), Move(Ember, E_FIRE), Move(Gust, E_FLYING)];
        }
        Assert.Equal((Ember, IcePunch), (Choose(Hero, Foe), Choose(Foe, Hero)));
    }

    [Fact]
    public void Without_a_target_moves_come_in_turn_and_the_clever_rules_save_self_sacrifice_for_last()
    {
        Hero.m_activeSkillInfoList = [Move(Explosion), Move(), Move(Memento)];
        // The spread makes a second list that holds the same move objects, so clearing PP further
        // down changes them for both units. Foe has made its choices by then.
        Foe.m_activeSkillInfoList = [.. Hero.m_activeSkillInfoList];
        Assert.Equal([Tackle, Tackle], [Choose(Hero), Choose(Hero)]);
        // The place in the list is remembered between calls: Foe walks through all three moves and
        // starts over, while Hero passes over Explosion and Memento as long as Tackle can be used.
        Assert.Equal([Explosion, Tackle, Memento, Explosion], [Choose(Foe), Choose(Foe), Choose(Foe), Choose(Foe)]);
        // Without PP for Tackle, Hero falls back on Explosion, self-sacrifice or not. With no PP
        // anywhere, the answer is Struggle, which isn't in the list at all.
        Hero.m_activeSkillInfoList[1].m_currPPVal = 0;
        Assert.Equal(Explosion, Choose(Hero, Foe));
        Hero.m_activeSkillInfoList.ForEach(move => move.m_currPPVal = 0);
        Assert.Equal(Struggle, Choose(Hero, Foe));
    }

    [Fact]
    public void Whoever_never_sleeps_and_could_only_doze_has_the_last_resort()
    {
        Hero.SetCurrCharacteristicId(Characteristic.Insomnia);
        Hero.m_activeSkillInfoList = [Move(Rest, kind: ClassType.E_STATUS)];
        // Insomnia rules out sleep, so Rest can't work although it has PP. One ordinary attack is
        // enough to turn the answer.
        Assert.False(Hero.IsExistUsableSkill());
        Hero.m_activeSkillInfoList.Add(Move());
        Assert.True(Hero.IsExistUsableSkill());
    }

    [Theory]
    [InlineData(SpitUp)]
    [InlineData(Counter)]
    [InlineData(FakeOut)]
    [InlineData(FutureSight)]
    [InlineData(Recover)]
    [InlineData(MeFirst)]
    public void Neither_rule_set_chooses_what_cannot_work(SkillId hopeless)
    {
        foreach (var (unit, other) in new[] { (Hero, Foe), (Foe, Hero) })
        {
            // The Fire element against a Grass and Bug target would make the hopeless attacks look
            // best by damage, so Scratch can win only if the move is ruled out first.
            var move = Move(hopeless, E_FIRE, hopeless == Recover ? ClassType.E_STATUS : ClassType.E_PHYSICAL);
            unit.m_activeSkillInfoList = [move, Move(Scratch)];
            // All rows share this setup: the buffer stands for a foretold hit already on its way,
            // which matters to FutureSight, and a turn count of 2 is too late for FakeOut.
            unit.m_playerEntity.AddBuffer(new() { m_buffType = (int)BuffType.FutureSight }, unit, other, null);
            unit.m_battleTurnCount = 2;
            (other.m_element1, other.m_element2) = (E_GRASS, E_BUG);
            // MeFirst needs a move chosen by the target. On the second pass the target is Hero,
            // which still holds the Struggle from its own last choice, so that has to be cleared
            // before the attempt.
            if (hopeless == MeFirst)
            {
                // Only trying shows that it fails.
                other.SetCurrentSkill(null);
                unit.SetBattleActionInfo(JxBattleActionType.USE_SKILL, move);
                unit.DoBattleAction();
                unit.ChangeToIdleState();
            }
            Assert.Equal(Scratch, Choose(unit, other));
            unit.m_activeSkillInfoList = [move];
            Assert.Equal(Struggle, Choose(unit, other));
        }
    }

    [Theory]
    [InlineData(JxInstanceType.E_TYPE_NORMAL, true)]
    [InlineData(JxInstanceType.E_TYPE_NPC, false)]
    public void A_move_that_only_flees_from_wild_creatures_is_no_use_against_a_trainer(
        JxInstanceType kind,
        bool isOfUse
    )
    {
        Store.m_currInstanceInfo!.m_type = kind;
        Hero.m_activeSkillInfoList = [Move(), Move(Teleport)];
        // With Tackle out of PP, Teleport alone decides the answer.
        Hero.m_activeSkillInfoList[0].m_currPPVal = 0;
        Assert.Equal(isOfUse, Hero.IsExistUsableSkill());
    }

    [Fact]
    public void Of_attacks_that_work_alike_the_first_is_chosen()
    {
        Hero.m_activeSkillInfoList = [Move(Gust, E_FLYING), Move(Ember, E_FIRE), Move()];
        // Hero now shares Ember's element, yet Gust still wins: the user's own element doesn't
        // break the tie, the order in the list does.
        Hero.m_element1 = E_FIRE;
        Assert.Equal(Gust, Choose(Hero, Foe));
    }

    [Theory]
    [InlineData(BuffType.Taunt, Recover, "BATTLE_TIP_0023")]
    [InlineData(BuffType.Taunt, Tackle, "")]
    [InlineData(BuffType.HealBlock, Recover, "BATTLE_TIP_0021")]
    [InlineData(BuffType.Torment, Tackle, "BATTLE_TIP_0022")]
    [InlineData(BuffType.Torment, Recover, "")]
    public void Statuses_bar_some_moves(BuffType status, SkillId move, string tip)
    {
        Hero.m_activeSkillInfoList = [Move(), Move(Recover, kind: ClassType.E_STATUS)];
        // Torment bars the move used last, so Tackle is entered as used; Recover stays free.
        Hero.UsedSkillList.Add(new((int)Tackle));
        Hero.Receive(status, Foe);
        Assert.Equal(
            (tip == "", tip),
            (Hero.ChooseSkillIsOk(Hero.GetSkillInfoById((int)move)!, out string shown), shown)
        );
    }

    [Theory]
    [InlineData(Characteristic.ShadowTag, E_NORMAL, "BATTLE_DLG_084")]
    [InlineData(Characteristic.ShadowTag, E_GHOST, null)]
    [InlineData(Characteristic.MagnetPull, E_STEEL, "BATTLE_DLG_085")]
    [InlineData(Characteristic.ArenaTrap, E_NORMAL, "BATTLE_DLG_088")]
    [InlineData(Characteristic.ArenaTrap, E_FLYING, null)]
    public void Some_opponents_keep_a_unit_from_leaving(Characteristic trap, JxRBElementType element, string? reason)
    {
        Foe.SetDefaultCharacteristicId(trap);
        Hero.m_element1 = element;
        // The result is the key of the line that explains the refusal; null means that the unit
        // may leave.
        Assert.Equal(reason, Hero.CanLeaveBattle(isCheckOnly: true));
    }

    [Theory]
    [InlineData(Counter, ClassType.E_PHYSICAL, 0, true)]
    [InlineData(Counter, ClassType.E_SPECIAL, 0, false)]
    [InlineData(MirrorCoat, ClassType.E_SPECIAL, 0, true)]
    [InlineData(MetalBurst, ClassType.E_SPECIAL, 0, true)]
    [InlineData(MetalBurst, ClassType.E_SPECIAL, 1, false)]
    public void Retaliation_needs_the_right_hit_in_this_turn(
        SkillId answer,
        ClassType hit,
        int turnsLater,
        bool findsTarget
    )
    {
        Foe.UsedSkillList.Add(new((int)Tackle));
        Strike(Foe, Hero, 10, Move(kind: hit));
        // Moving the shared turn counter on by one puts the hit in an earlier turn, and MetalBurst
        // then gets null instead of a list with Foe.
        JxBattleDataMgr.m_staTurnCount += turnsLater;
        Assert.Equal(findsTarget ? [Foe] : null, Hero.FindTargetList(Move(answer), false));
    }

    /// <summary>
    /// Clears the current move first, so the id returned belongs to this selection and not to an
    /// earlier one. Without a target the unit goes through its moves in turn, so repeated calls on
    /// one unit can differ.
    /// </summary>
    private static SkillId Choose(JxCharacterEntity unit, JxCharacterEntity? target = null)
    {
        unit.SetCurrentSkill(null);
        unit.SelectSkillByAuto(target);
        return unit.GetCurrUseSkillInfo()!.Id;
    }
}
