/*
 * Pins down how a hit's damage comes about, from the element chart through the power of the move
 * to the HP that is lost. The tests put state on the inherited Hero and Foe and then call one rule
 * directly, without playing a turn, so the order is units first, move second, call last. Aim
 * builds the projectile, DamageOf runs the formula on it, and Shaped runs the step that rewrites a
 * move before use. Expected values with a random share rest on the battle's generator standing at
 * seed 0 when the damage is drawn.
 */
using static Fernreach.Tables.Creatures.JxRBElementType;
using static Fernreach.Tables.Moves.Characteristic;

namespace Fernreach.Client.Tests.Battle;

public class DamageTests : MoveTest
{
    /// <summary>What seed 0 draws first from 85.00 to 100.00, as a share.</summary>
    private static readonly float Spread = (8500 + new JxGameRandom(0).Random(1501)) / 10000f;

    [Fact]
    public void The_chart_has_its_immunities_resistances_and_weaknesses()
    {
        // The 18 elements taken as attacker and defender give 18 x 18 = 324 pairs, and the four
        // expected counts add up to 324, so a factor outside 0, 0.5, 1 and 2 would make one of
        // them fall short.
        var types = Enumerable.Range(0, 18).Cast<JxRBElementType>().ToList();
        var counts = types.SelectMany(_ => types, JxRBElementCntx.GetFactor).CountBy(factor => factor).ToDictionary();
        Assert.Equal([8, 61, 204, 51], new[] { 0, 0.5f, 1, 2 }.Select(factor => counts[factor]));
        Assert.Equal(E_GHOST, JxGameUtils.FindTypeOppressive(E_NORMAL));
        // Fire meets both water and dragon at half, as the 0.25 case of the next test shows, so
        // this also fixes which of several resisting elements is returned.
        Assert.Equal(E_DRAGON, JxGameUtils.FindTypeOppressive(E_FIRE));
    }

    /// <summary>
    /// The factors of the two defending elements multiply: grass and steel give 2 x 2 = 4, water
    /// and dragon 0.5 x 0.5 = 0.25. Foresight lifts the immunity of the ghost half and leaves
    /// steel's 0.5 in place, while Magnet Rise brings ground down to 0 whatever the chart says.
    /// </summary>
    [Theory]
    [InlineData(SkillId.Ember, E_FIRE, E_GRASS, E_STEEL, null, 4)]
    [InlineData(SkillId.Ember, E_FIRE, E_WATER, E_DRAGON, null, 0.25f)]
    [InlineData(SkillId.Tackle, E_NORMAL, E_GHOST, E_NONE, null, 0)]
    [InlineData(SkillId.Tackle, E_NORMAL, E_GHOST, E_STEEL, BuffType.Foresight, 0.5f)]
    [InlineData(SkillId.Psychic, E_PSYCHIC, E_DARK, E_FIGHTING, BuffType.MiracleEye, 1)]
    [InlineData(SkillId.Earthquake, E_GROUND, E_FLYING, E_STEEL, BuffType.SmackDown, 2)]
    [InlineData(SkillId.Earthquake, E_GROUND, E_FIRE, E_NONE, BuffType.MagnetRise, 0)]
    [InlineData(SkillId.ThousandArrows, E_GROUND, E_FLYING, E_NONE, null, 1)]
    [InlineData(SkillId.PoisonPowder, E_POISON, E_GRASS, E_NONE, null, 0)]
    [InlineData(SkillId.FreezeDry, E_ICE, E_WATER, E_GROUND, null, 4)]
    [InlineData(SkillId.FlyingPress, E_FIGHTING, E_GRASS, E_NONE, null, 2)]
    [InlineData(SkillId.Struggle, E_NOT_ELEMENT, E_GHOST, E_NONE, null, 1)]
    public void Statuses_and_single_moves_bend_the_chart(
        SkillId move,
        JxRBElementType element,
        JxRBElementType first,
        JxRBElementType second,
        BuffType? status,
        float factor
    )
    {
        (Foe.m_element1, Foe.m_element2) = (first, second);
        // Rows without a status pass null and go straight to the chart. The status has to be held
        // before the factor is asked for, since it is read from the unit and not passed in.
        if (status is { } held)
            Foe.Receive(held, Hero);
        Assert.Equal(factor, JxRBElementCntx.GetElementFactor(Hero, Move(move, element), Foe));
    }

    // Power 40 at level 50 between equal stats: 40 x 0.44 + 2 = 19.6 before any modifier.
    [Theory]
    [InlineData(E_WATER, E_NORMAL, NONE, NONE, false, 19.6f)]
    [InlineData(E_NORMAL, E_NORMAL, NONE, NONE, false, 19.6f * 1.5f)]
    [InlineData(E_NORMAL, E_NORMAL, Adaptability, NONE, false, 19.6f * 2)]
    [InlineData(E_NORMAL, E_GHOST, TintedLens, NONE, false, 0)]
    [InlineData(E_NORMAL, E_GHOST, Scrappy, NONE, false, 19.6f * 1.5f)]
    [InlineData(E_WATER, E_GRASS, TintedLens, NONE, false, 19.6f)]
    [InlineData(E_WATER, E_FIRE, NONE, Filter, false, 19.6f * 1.5f)]
    [InlineData(E_WATER, E_NORMAL, NONE, FurCoat, false, 9.8f)]
    [InlineData(E_WATER, E_NORMAL, MoldBreaker, FurCoat, false, 19.6f)]
    [InlineData(E_WATER, E_NORMAL, NONE, NONE, true, 19.6f * 1.5f)]
    [InlineData(E_WATER, E_NORMAL, Sniper, NONE, true, 28.4f * 1.5f)]
    [InlineData(E_FIRE, E_NORMAL, NONE, Heatproof, false, 10.8f)]
    [InlineData(E_FIRE, E_NORMAL, NONE, DrySkin, false, 24f)]
    [InlineData(E_ICE, E_NORMAL, NONE, ThickFat, false, 10.8f)]
    public void The_formula(
        JxRBElementType element,
        JxRBElementType defender,
        Characteristic own,
        Characteristic faced,
        bool isCritical,
        float damage
    )
    {
        // Some traits change the power inside the formula and others the finished damage.
        // Heatproof halves the power, 20 x 0.44 + 2 = 10.8, while Fur Coat halves the result, 19.6
        // / 2 = 9.8. Dry Skin makes the power 50, which gives 24, and Sniper makes it 60, which
        // gives 28.4 before the critical 1.5. Tinted Lens doubles a resisted 0.5 back to 1 but
        // can't lift an immunity.
        Foe.m_element1 = defender;
        Hero.SetDefaultCharacteristicId(own);
        Foe.SetDefaultCharacteristicId(faced);
        // The random share is a plain factor on the result, so it is multiplied into the
        // expectation. Any extra draw before this call would shift the share and fail all rows but
        // the one that expects 0.
        Assert.Equal(damage * Spread, DamageOf(Aim(Move(element: element), isCritical)), 0.001f);
    }

    /// <summary>
    /// The draw has to happen even when the damage is 0, because later results depend on how many
    /// numbers were taken before them.
    /// </summary>
    [Fact]
    public void A_hit_without_power_still_draws_its_spread() =>
        Assert.Equal(1, DrawsOf(() => Assert.Equal(0, DamageOf(Aim(Move(kind: ClassType.E_STATUS))))));

    // The hero has 40 of 160 HP and the foe 120; the plain damage is 100.
    [Theory]
    [InlineData(MoveMode.E_ENEMY_LOSSLIFE_ATK, 0.5f, 0, 120, 40, 120)]
    [InlineData(MoveMode.E_ENEMY_CURRENTLIFE_ATK, 0.5f, 0, 160, 40, 120)]
    [InlineData(MoveMode.E_BOTHLIFE_ATK, 1, 0, 100, 120, 40)]
    [InlineData(MoveMode.E_ENEMYGRADE_ATK, 5, 3, 300, 40, 120)]
    [InlineData(MoveMode.E_ENEMYGRADE_ATK, 7, 3, 100, 40, 120)]
    [InlineData(MoveMode.E_SELF_LOSSLIFE_ATK, 2, 0, 250, 40, 120)]
    [InlineData(MoveMode.E_SELF_LOSSLIFE_RECAVERY, 1, 0, 100, 115, 120)]
    [InlineData(MoveMode.E_GRADE_ATK, 1, 0, 100, 40, 120)]
    [InlineData(MoveMode.E_ENEMYLIFE_KILL_ATK, 0.5f, 0.8f, 120, 100, 120)]
    [InlineData(MoveMode.E_BOTH_COMBATROUNDS_ATK, 0.25f, 0, 125, 40, 120)]
    [InlineData(MoveMode.E_ENEMY_MAXLIFE_HURTWAVE_ATK, 0.25f, 0.25f, 140, 40, 120)]
    public void A_z_move_follows_its_mode(MoveMode mode, float first, float second, float damage, int heroHp, int foeHp)
    {
        SetHp(Hero, 40);
        SetHp(Foe, 120);
        // The two arguments are read by position and mean something else in each mode. Lost life
        // with 0.5 adds half of the foe's missing 40 HP, giving 120. The hero's own lost life with
        // 2 gives 100 x (1 + 2 x 120 / 160) = 250, and the recovery mode heals 100 x 0.75 = 75,
        // from 40 to 115.
        var move = Move(modes: mode);
        move.m_modeArgsList.AddRange(first, second);
        var dealt = 100f;
        // The damage is rewritten through the ref argument, whereas healing and the exchange of HP
        // are applied to the units themselves. That is why the assertion reads all three.
        JxBattleDataMgr.DisposeZSkill(JxAttackCntx.Create(Aim(move), Foe), ref dealt);
        Assert.Equal((damage, heroHp, foeHp), (dealt, Hero.GetCurrHp(), Foe.GetCurrHp()));
    }

    // Every move has power 40 here. The hero has 9 of 160 HP, +2 speed and +1 accuracy; the foe has half its HP and is poisoned.
    [Theory]
    [InlineData(SkillId.Flail, NONE, 150)]
    [InlineData(SkillId.Eruption, NONE, 2.25f)]
    [InlineData(SkillId.WringOut, NONE, 61)]
    [InlineData(SkillId.Punishment, NONE, 60)]
    [InlineData(SkillId.StoredPower, NONE, 100)]
    [InlineData(SkillId.ElectroBall, NONE, 80)]
    [InlineData(SkillId.Hex, NONE, 80)]
    [InlineData(SkillId.Facade, NONE, 40)]
    [InlineData(SkillId.Magnitude, NONE, 70)]
    [InlineData(SkillId.Tackle, Technician, 60)]
    [InlineData(SkillId.Venoshock, Technician, 80)]
    [InlineData(SkillId.Bite, StrongJaw, 60)]
    [InlineData(SkillId.Tackle, Pixilate, 48)]
    public void Power_at_the_moment_of_use(SkillId id, Characteristic own, float power)
    {
        // Eruption scales with the HP left, 40 x 9 / 160 = 2.25, and Stored Power adds 20 for each
        // of the three raised stages to its 40.
        SetHp(Hero, 9);
        SetHp(Foe, 80);
        (Hero.SpeedLevel, Hero.AccuracyLevelValue) = (2, 1);
        Hero.SetDefaultCharacteristicId(own);
        // The poison is on the foe, so Hex doubles to 80 while Facade, which looks at its user,
        // stays at 40. Venoshock is doubled before Technician looks at it: 80 is too strong for
        // the bonus, where the other order would give 60 x 2 = 120.
        Foe.Receive(BuffType.Poison, Hero);
        Assert.Equal(power, Shaped(Move(id)).m_skillPower, 0.001f);
    }

    [Theory]
    [InlineData(SkillId.TripleKick, NONE, new[] { 10f, 20, 30 })]
    [InlineData(SkillId.DoubleKick, SkillLink, new[] { 10f, 10 })]
    [InlineData(SkillId.WaterShuriken, SkillLink, new[] { 10f, 10, 10, 10, 10 })]
    [InlineData(SkillId.Bonemerang, NONE, new[] { 10f })]
    public void A_combination_repeats_its_projectile(SkillId id, Characteristic own, float[] powers)
    {
        Hero.SetDefaultCharacteristicId(own);
        var move = Move(id, modes: MoveMode.E_COMBO_ATK);
        // The move starts with a single projectile row of power 10, and shaping it adds the
        // repeats. Triple Kick raises each by 10, Skill Link brings Water Shuriken to five but
        // leaves Double Kick at two, and Bonemerang keeps its one row in spite of the combo mode.
        move.m_bulletList.Add(new() { m_skillPower = 10 });
        Assert.Equal(powers, Shaped(move).m_bulletList.Select(row => row.m_skillPower));
    }

    [Theory]
    [InlineData(0.05f, 20)]
    [InlineData(9.95f, 20)]
    [InlineData(24.9f, 40)]
    [InlineData(200, 120)]
    public void A_trip_is_as_strong_as_its_target_is_heavy(float weight, float power)
    {
        Foe.SetWeight(weight);
        var move = Move(SkillId.GrassKnot);
        // The weight is read from the target at this call and the power is written into the move.
        // A weight of 9.95 still counts as the lightest class, and exactly 200 already reaches the
        // strongest.
        move.TargetAffectSkill(Foe, 1, Hero);
        Assert.Equal(power, move.m_skillPower);
    }

    [Theory]
    [InlineData(JxFieldBufferType.JxFieldBuffer_Reflect, ClassType.E_PHYSICAL, false, 50)]
    [InlineData(JxFieldBufferType.JxFieldBuffer_Reflect, ClassType.E_PHYSICAL, true, 101)]
    [InlineData(JxFieldBufferType.JxFieldBuffer_Reflect, ClassType.E_SPECIAL, false, 101)]
    [InlineData(JxFieldBufferType.JxFieldBuffer_LightScreen, ClassType.E_SPECIAL, true, 50)]
    public void A_screen_halves_its_class_of_move(JxFieldBufferType screen, ClassType kind, bool isCritical, int lost)
    {
        Lay(Foe, screen);
        // The odd 101 shows that the half is dropped, 50.5 becoming 50. A critical hit goes past
        // Reflect at full strength but is still halved by Light Screen.
        Strike(Hero, Foe, 101, Move(kind: kind), hit => hit.m_isHitVitalpart = isCritical);
        Assert.Equal(lost, Lost(Foe));
    }

    /// <summary>
    /// The target is the foe in each case, and HandleSpeSkill is not run, so the power that reaches
    /// the formula is the one the move was built with.
    /// </summary>
    private float DamageOf(JxBullet.Info hit) => JxBattleDataMgr.CalcDamage(JxAttackCntx.Create(hit, Foe), out _);

    /// <summary>
    /// The current move and the target list have to be set first, because the shaping reads the
    /// user's state and its targets. It changes the given record in place, and that same record is
    /// returned.
    /// </summary>
    private JxSkillInfo Shaped(JxSkillInfo move)
    {
        Hero.SetCurrUseSkillInfo(move);
        Hero.SetTargetList([Foe]);
        ((JxCommonRangeEntity)Hero).HandleSpeSkill(move);
        return move;
    }
}
