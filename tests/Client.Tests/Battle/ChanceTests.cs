/*
 * Pins down the random generator and the chances built on it: exact draws for a seed, how many
 * draws an action takes, and how often an effect happens. Exact cases rely on the base fixture's
 * seed 0, whose first draw below 100 is 60, so they break if something draws earlier. Frequencies
 * are measured by AssertShare over many repeated uses. The draw counts matter because one draw
 * more or less shifts every later result of the same seed.
 */
namespace Fernreach.Client.Tests.Battle;

public class ChanceTests : MoveTest
{
    /// <summary>
    /// The last two rows share a seed but not a bound, and the smaller draws are not remainders of
    /// the larger ones: 38 leaves 6 when divided by 16, while the draw is 11.
    /// </summary>
    [Theory]
    [InlineData(0, 100, new[] { 60, 48, 29, 47, 15, 53, 91, 61 })]
    [InlineData(11, 100, new[] { 38, 68, 11, 55, 33, 7, 40, 33 })]
    [InlineData(11, 16, new[] { 11, 11, 6, 3, 10, 6, 0, 14 })]
    public void A_seed_always_gives_the_same_draws(long seed, int bound, int[] draws)
    {
        var random = new JxGameRandom(seed);
        Assert.Equal(draws, draws.Select(_ => random.Random(bound)));
    }

    [Theory]
    [InlineData(0.60f, false)]
    [InlineData(0.61f, true)]
    public void A_draw_of_60_needs_a_chance_of_61_in_100(float chance, bool happens)
    {
        // The draw is 60 and must lie below the chance in percent: 60 is not below 60, but it is
        // below 61.
        JxGameUtils.CreateGameRandom(0);
        Assert.Equal(happens, JxGameUtils.ProbabilityHappend(chance));
    }

    [Fact]
    public void Only_an_empty_range_and_a_certain_critical_hit_draw_nothing()
    {
        Assert.Equal(0, DrawsOf(() => JxGameUtils.Random(0)));
        Assert.Equal(0, DrawsOf(() => JxGameUtils.IsHitVitalpart(3)));
        // A range of one and a certain chance have only one outcome and still use up a draw. A
        // shortcut for them would shift all later draws.
        Assert.Equal(1, DrawsOf(() => JxGameUtils.Random(1)));
        Assert.Equal(1, DrawsOf(() => JxGameUtils.ProbabilityHappend(1)));
    }

    /// <summary>
    /// Double Kick repeats the three draws for both of its blows, hence 6.
    /// </summary>
    [Theory]
    [InlineData(SkillId.Tackle, 3)] // critical, hit, spread
    [InlineData(SkillId.Ember, 4)] // and the roll of its burn
    [InlineData(SkillId.DoubleKick, 6)]
    [InlineData(SkillId.SwordsDance, 1)]
    public void A_move_draws_a_fixed_number_of_times(SkillId move, int draws) =>
        Assert.Equal(draws, DrawsOf(() => Use(Hero, move)));

    [Theory]
    [InlineData(SkillId.Ember, BuffType.Burn, Characteristic.NONE, 10)]
    [InlineData(SkillId.Ember, BuffType.Burn, Characteristic.SereneGrace, 20)]
    public void A_side_effect_lands_as_often_as_its_move_says(
        SkillId move,
        BuffType effect,
        Characteristic own,
        int percent
    )
    {
        Hero.SetDefaultCharacteristicId(own);
        AssertShare(percent, () =>
        {
            // Each trial needs a foe without the burn and at full health, or an earlier trial
            // would count again. Setting PP to 1 before each use keeps the move from running out
            // over the trials.
            Foe.RemoveBuffer(effect);
            SetHp(Foe, FullHp);
            Teach(Hero, move).m_currPPVal = 1;
            Use(Hero, move);
            return Foe.Has(effect);
        });
    }

    [Fact]
    public void Paralysis_stops_one_move_in_four()
    {
        Hero.Receive(BuffType.Paralysis, Foe);
        AssertShare(25, () =>
        {
            SetHp(Foe, FullHp);
            Teach(Hero, SkillId.Swift).m_currPPVal = 1;
            Use(Hero, SkillId.Swift);
            // Swift does not miss, so an unhurt foe means that paralysis stopped the hero.
            return Lost(Foe) == 0;
        });
    }

    [Theory]
    [InlineData(SkillId.Tackle, BuffType.Fly, false, 40)]
    [InlineData(SkillId.Thunder, BuffType.Fly, true, 40)]
    [InlineData(SkillId.Gust, BuffType.Fly, true, 80)]
    [InlineData(SkillId.Surf, BuffType.Fly, false, 40)]
    [InlineData(SkillId.Surf, BuffType.Dive, true, 80)]
    [InlineData(SkillId.Earthquake, BuffType.Dig, true, 80)]
    [InlineData(SkillId.SonicBoom, BuffType.ShadowForce, false, 40)]
    [InlineData(SkillId.ThousandArrows, BuffType.ShadowForce, true, 40)]
    public void Few_moves_reach_a_unit_that_is_away(SkillId move, BuffType refuge, bool lands, float power)
    {
        Foe.Receive(refuge, Foe);
        var hit = Aim(Move(move));
        // The tuple is evaluated from left to right, and this order is needed: the hit check
        // itself doubles the power on the projectile, from 40 to 80 for Gust against a flying
        // unit.
        Assert.Equal((lands, power), (Foe.GetBulletCanHitMe(hit), hit.m_skillPower));
    }

    // The first draw needs a chance of 0.61.
    [Theory]
    [InlineData(0.9f, 1, BuffType.FocusEnergy, true)]
    [InlineData(0.9f, 2, BuffType.FocusEnergy, false)]
    [InlineData(0.9f, 6, BuffType.Foresight, true)]
    [InlineData(0.5f, -1, BuffType.Foresight, true)]
    [InlineData(0f, 0, BuffType.FocusEnergy, false)]
    [InlineData(0f, 6, BuffType.MindReader, true)]
    public void Evasion_scales_the_chance_to_hit(float accuracy, int evasion, BuffType status, bool lands)
    {
        // One stage of evasion leaves 0.9 * 3/4 = 0.675, which is enough, and two leave 0.9 * 3/5
        // = 0.54, which is not. One stage down lifts 0.5 to about 0.67. Foresight ignores the
        // raised stages, and Mind Reader hits even with no accuracy.
        var move = Move();
        move.m_hitRate = accuracy;
        Foe.EvasionLevelValue = evasion;
        Foe.Receive(status, Hero);
        Assert.Equal(lands, Foe.GetBulletCanHitMe(Aim(move)));
    }

    [Theory]
    [InlineData(49, false, 0)]
    [InlineData(79, false, 1)]
    [InlineData(82, true, 1)]
    public void A_knock_out_goes_by_the_lead_in_level(int level, bool lands, int draws)
    {
        // The foe has level 50. A lower level fails without a draw; otherwise the chance is 30
        // plus the lead. Level 79 gives 59 and fails against the draw of 60, while 82 gives 62 and
        // lands.
        Hero.SetLv(level);
        var hit = Aim(Move(modes: MoveMode.E_ONE_HIT_KILL));
        Assert.Equal(lands, Foe.GetBulletCanHitMe(hit));
        Assert.Equal(draws, DrawsOf(() => Foe.GetBulletCanHitMe(hit)));
    }

    private static void AssertShare(int percent, Func<bool> happens)
    {
        const int Trials = 400,
            Leeway = 5;
        // The share is a whole percentage with the fraction dropped, and both ends of the allowed
        // range count as inside.
        var share = Enumerable.Range(0, Trials).Count(_ => happens()) * 100 / Trials;
        Assert.InRange(share, percent - Leeway, percent + Leeway);
    }
}
