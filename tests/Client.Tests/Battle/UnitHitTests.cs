/*
 * Checks what one hit does to HP, and which traits, statuses and held items change, stop or answer
 * it. Strike, from BattleTest, sends a given amount of damage from one unit to another, with an
 * optional move and a callback that adjusts the hit, so no turn has to be played. Traits, statuses
 * and items must be set before the strike. The results are read from HP, battle state, Tips or
 * messages; the last two tests leave hits aside for a lowered maximum HP and for medicine.
 */
using static Fernreach.Tables.Moves.Characteristic;

namespace Fernreach.Client.Tests.Battle;

public class UnitHitTests : BattleTest
{
    [Theory]
    [InlineData(NONE, NONE, 50.5f, 110)]
    [InlineData(NONE, NONE, 51.5f, 108)]
    [InlineData(Multiscale, NONE, 51, 135)]
    [InlineData(Multiscale, MoldBreaker, 51, 109)]
    [InlineData(ShadowShield, MoldBreaker, 51, 135)]
    [InlineData(Sturdy, NONE, 400, 1)]
    [InlineData(Sturdy, Teravolt, 400, 0)]
    public void A_hit_at_full_hp(Characteristic defender, Characteristic attacker, float damage, int hpLeft)
    {
        Foe.SetDefaultCharacteristicId(defender);
        Hero.SetDefaultCharacteristicId(attacker);
        // Half points go to the even number: 50.5 costs 50 and 51.5 costs 52. Multiscale cuts 51
        // to 25, leaving 135 of 160. MoldBreaker switches Multiscale off but not ShadowShield.
        Strike(Hero, Foe, damage);
        // The attacker is credited with the HP really removed: 400 damage against Sturdy counts as
        // 159, and as 160 when Teravolt ignores Sturdy.
        Assert.Equal((hpLeft, FullHp - hpLeft), (Foe.GetCurrHp(), Hero.m_damageStatistics));
        Assert.Equal(hpLeft == 0 ? JxEntityBattleState.E_DEAD : JxEntityBattleState.E_BE_HITTED, Foe.GetBattleState());
    }

    [Theory]
    [InlineData(SkillId.FalseSwipe, false, null, 1)]
    [InlineData(SkillId.Tackle, true, null, 1)]
    [InlineData(SkillId.Tackle, false, 1f, 1)]
    [InlineData(SkillId.Tackle, true, 0f, 0)]
    public void The_first_rule_that_applies_decides_a_lethal_blow(
        SkillId move,
        bool endures,
        float? bandChance,
        int hpLeft
    )
    {
        if (endures)
            Foe.Receive(BuffType.Endure, Foe);
        // A null chance means no item. A held band is asked before Endure, and its answer is
        // final: with a chance of 0 Foe faints although it endures, while Endure alone leaves it 1
        // HP.
        if (bandChance is { } chance)
            Hold(Foe, EquipmentType.E_FOCUS_BAND, chance);
        Strike(Hero, Foe, 999, Move(move));
        Assert.Equal(hpLeft, Foe.GetCurrHp());
    }

    [Theory]
    [InlineData(NONE, MoveMode.E_NORMAL, 0, FullHp)]
    [InlineData(NONE, MoveMode.E_ONE_HIT_KILL, 0, FullHp)]
    [InlineData(NONE, MoveMode.E_SOUND, 20, FullHp - 35)]
    [InlineData(Infiltrator, MoveMode.E_NORMAL, 20, FullHp - 35)]
    public void A_substitute_takes_the_hits_that_do_not_pass_it(
        Characteristic attacker,
        MoveMode mode,
        int dollHp,
        int hp
    )
    {
        Hero.SetDefaultCharacteristicId(attacker);
        Foe.Receive(BuffType.Substitute, Foe);
        // Set after Receive, so the doll has exactly 20 HP whatever the status gave it. A hit of
        // 35 then breaks it and the other 15 are lost; a sound or an Infiltrator leaves the doll
        // at 20 and takes all 35 from Foe.
        Foe.SubstituteHp = 20;
        Strike(Hero, Foe, 35, Move(modes: mode));
        Assert.Equal((dollHp, hp), (Foe.SubstituteHp, Foe.GetCurrHp()));
    }

    [Fact]
    public void A_guarded_blow_is_called_neither_strong_nor_perfect()
    {
        Foe.m_element1 = JxRBElementType.E_GRASS;
        Foe.Receive(BuffType.Protect, Foe);
        // Fire on Grass, flagged as m_isHitVitalpart, would give reason for further lines. The
        // full list is compared, so the guard's line must be the only one.
        Strike(Hero, Foe, 50, Move(SkillId.Ember, JxRBElementType.E_FIRE), hit => hit.m_isHitVitalpart = true);
        Assert.Equal(["BATTLE_DLG_043"], Tips);
    }

    [Fact]
    public void A_second_blow_does_a_quarter_of_the_first()
    {
        Hero.SetDefaultCharacteristicId(ParentalBond);
        Strike(Hero, Foe, 43);
        Strike(Hero, Foe, 60);
        // The second blow is worked out from the first, not from its own 60: a quarter of 43 is
        // 10.75, cut to 10, which leaves 107.
        Assert.Equal(FullHp - 43 - 10, Foe.GetCurrHp());
    }

    [Fact]
    public void Kicks_after_a_missed_one_do_nothing()
    {
        // Both kicks carry m_guid 7, which ties them together. The first misses, so the second
        // does no damage and adds no line of its own, though it isn't marked as a miss.
        Strike(Hero, Foe, 10, Move(SkillId.TripleKick), kick => (kick.m_guid, kick.m_isHit) = (7, false));
        Strike(Hero, Foe, 10, Move(SkillId.TripleKick), kick => kick.m_guid = 7);
        Assert.Equal(FullHp, Foe.GetCurrHp());
        Assert.Equal(["BATTLE_DLG_017"], Tips);
    }

    [Fact]
    public void A_bonded_unit_takes_its_attacker_down_and_each_faints_once()
    {
        List<JxCharacterEntity> fallen = [];
        Messenger.AddListener<JxCharacterEntity>(JxMacro.CST_I_AM_DEAD, fallen.Add);
        Foe.Receive(BuffType.DestinyBond, Foe);
        Strike(Hero, Foe, 999);
        // Hero has already been taken down by the bond. Neither a second death nor a change to
        // idle may report it again or bring it back among the fighting units.
        Hero.ChangeToDeadState();
        Hero.ChangeToIdleState();
        // The order matters: the attacker's death is announced before that of the bonded unit.
        Assert.Equal([Hero, Foe], fallen);
        Assert.Empty(Store.GetFightingEntityList());
    }

    [Theory]
    [InlineData(EquipmentType.E_THORNS_WHEN_HURT_BY_DIRECT_DMG, 40, FullHp - 20, FullHp - 40)]
    [InlineData(EquipmentType.E_REFLECT_GUARD, 40, FullHp - 40, FullHp)]
    [InlineData(EquipmentType.E_ADD_ATK_DEF_AND_THORNS_WHEN_BE_HIT, 40, FullHp, FullHp - 40)]
    [InlineData(EquipmentType.E_ADD_ATK_DEF_AND_THORNS_WHEN_BE_HIT, 999, FullHp - 80, 0)]
    [InlineData(EquipmentType.E_MAGIC_KETTLE, 140, FullHp, FullHp)]
    [InlineData(EquipmentType.E_MAGIC_KETTLE, 999, FullHp, 0)]
    public void A_held_item_answers_a_hit(EquipmentType item, float damage, int attackerHp, int holderHp)
    {
        // E_REFLECT_GUARD turns all 40 back on the attacker. E_ADD_ATK_DEF_AND_THORNS_WHEN_BE_HIT
        // harms the attacker only when the blow is lethal, for 0.5 of 160, or 80. E_MAGIC_KETTLE
        // has its holder at full HP after 140, but can't save it from 999.
        Hold(Foe, item, 0.125f, 0.5f);
        Strike(Hero, Foe, damage);
        Assert.Equal((attackerHp, holderHp), (Hero.GetCurrHp(), Foe.GetCurrHp()));
    }

    [Theory]
    [InlineData(79, NONE, 81)]
    [InlineData(80, NONE, 110)]
    [InlineData(80, Unnerve, 80)]
    public void The_berry_is_eaten_at_half_hp(float damage, Characteristic attacker, int hp)
    {
        Hero.SetDefaultCharacteristicId(attacker);
        Foe.m_autoUseBerries = new()
        {
            m_medicineEffectInfo = new() { m_effectId = (int)BerriesType.BERRIES_AddHp, m_hpCoverVal = 30 },
        };
        // Half of 160 is 80, and the limit itself counts: 79 damage leaves 81 and the berry stays,
        // 80 damage leaves 80 and adds 30. An attacker with Unnerve prevents the meal.
        Strike(Hero, Foe, damage);
        Assert.Equal(hp, Foe.GetCurrHp());
    }

    [Fact]
    public void Lowering_the_maximum_hp_never_makes_a_unit_faint()
    {
        SetHp(Hero, 10);
        // The cut applies to current HP too, though 10 would fit under the new maximum of 80. 10 -
        // 80 is below zero, so HP is held at 1.
        Hero.UpdateHpLimit(-80);
        Assert.Equal((1, 80), (Hero.GetCurrHp(), Hero.GetDefaultHp()));
        Assert.True(Hero.IsIdle());
    }

    [Theory]
    [InlineData(StatusCoverType.All, true)]
    [InlineData(StatusCoverType.Burn, true)]
    [InlineData(StatusCoverType.Paralysis, false)]
    public void A_medicine_is_spent_and_reports_whether_it_cured(StatusCoverType cures, bool works)
    {
        bool succeeded = false;
        Messenger.AddListener<JxCharacterEntity>(JxMacro.BATTLE_USE_ITEM_SUCC, _ => succeeded = true);
        Hero.Receive(BuffType.Burn, Foe);
        var stack = new ItemMsg { itemCount = 2 };
        var row = new JxLocalItemInfo { m_medicineEffectInfo = new() { m_statusRecover = (int)cures } };
        Hero.UseItem(new() { m_localItem = row, m_pbItem = stack }, BattleUseType.E_STATUS, isSkipTrun: false);
        // One item leaves the stack even when it cures nothing, so the count drops from 2 to 1 in
        // every row. Only a cure sends the success message.
        Assert.Equal((works, !works, 1), (succeeded, Hero.HasMajorStatus, stack.itemCount));
    }
}
