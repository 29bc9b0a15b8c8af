/*
 * Checks the figures a unit fights with: how traits, statuses, weather, stages, items and swaps
 * change its stats, and what HP and conditions it brings into a battle. Base stats are 100 and
 * full HP is 160 here, so expected stats read as percentages. The tests set the conditions first
 * and then call the getters, which work out the value at the time of the call. The later tests
 * cover damage or healing from weather at the turn's end and the bonuses that FixedProperty
 * applies to either side.
 */
using static Fernreach.Client.Battle.Rules.BattleWeatherType;
using static Fernreach.Tables.Moves.Characteristic;

namespace Fernreach.Client.Tests.Battle;

public class UnitStatTests : BattleTest
{
    /// <summary>
    /// Marks the rows without a status; the test compares against it and skips Receive.
    /// </summary>
    private const BuffType Healthy = BuffType.E_START;

    [Theory]
    [InlineData(NONE, BuffType.Burn, BWNONE, 50, 100, 100, 100)]
    [InlineData(Guts, BuffType.Burn, BWNONE, 150, 100, 100, 100)]
    [InlineData(HugePower, BuffType.Burn, BWNONE, 100, 100, 100, 100)]
    [InlineData(FlareBoost, BuffType.Burn, BWNONE, 50, 100, 150, 100)]
    [InlineData(ToxicBoost, BuffType.Poison, BWNONE, 150, 100, 100, 100)]
    [InlineData(MarvelScale, BuffType.Sleep, BWNONE, 100, 150, 100, 100)]
    [InlineData(FlowerGift, Healthy, BWIntenseSunlight, 150, 100, 150, 100)]
    [InlineData(NONE, BuffType.Paralysis, BWNONE, 100, 100, 100, 50)]
    [InlineData(QuickFeet, BuffType.Paralysis, BWNONE, 100, 100, 100, 150)]
    [InlineData(SwiftSwim, Healthy, BWHeavyRain, 100, 100, 100, 200)]
    [InlineData(SwiftSwim, Healthy, BWHail, 100, 100, 100, 100)]
    public void Characteristics_statuses_and_weather_scale_the_stats(
        Characteristic trait,
        BuffType status,
        BattleWeatherType weather,
        int attack,
        int defence,
        int special,
        int speed
    )
    {
        // Burn halves physical attack. Guts lifts that cut and gives 150, HugePower doubles the
        // halved 50 back to 100, and FlareBoost raises only special attack, leaving the cut in
        // place. QuickFeet likewise gives 150 instead of the 50 that Paralysis leaves.
        Hero.SetDefaultCharacteristicId(trait);
        SetWeather(weather);
        if (status != Healthy)
            Hero.Receive(status, Foe);
        Assert.Equal(
            (attack, defence, special, speed),
            (Hero.GetCurrPhysicalDamage(), Hero.GetCurrPhysicalDefend(), Hero.GetCurrMagicalDamage(), Hero.GetSpeed())
        );
    }

    [Theory]
    [InlineData(2, false, 200, 200)]
    [InlineData(2, true, 200, 100)]
    [InlineData(-1, false, 66, 66)]
    [InlineData(-1, true, 100, 66)]
    [InlineData(9, false, 400, 400)]
    public void A_critical_hit_passes_over_the_stages_that_would_weaken_it(
        int stage,
        bool isCritical,
        int attack,
        int defence
    )
    {
        // One unit serves as attacker and defender. Stage 2 gives 4/2, or 200; stage -1 gives 2/3,
        // cut to 66; stage 9 counts as 6 and gives 8/2, or 400. A critical hit ignores a lowered
        // attack and a raised defence, but keeps a raised attack and a lowered defence.
        Hero.AttackLevel = Hero.DefenseLevel = stage;
        Assert.Equal(
            (attack, defence),
            (Hero.GetCurrPhysicalDamage(isCritical), Hero.GetCurrPhysicalDefend(isCritical))
        );
    }

    [Fact]
    public void Physical_attack_is_cut_before_the_item_applies_and_special_attack_after()
    {
        var item = Hold(Hero, EquipmentType.E_INC_BASE_ABILITY);
        item.m_abilityIncTypes.AddRange([1, 3]);
        item.m_abilityIncPercents.AddRange([0.6f, 0.6f]);
        Hero.AttackLevel = Hero.SpecAttackLevel = -1;
        // The item has no element listed yet, so its 0.6 isn't applied and only the stage counts.
        Assert.Equal(66, Hero.GetCurrPhysicalDamage());
        item.m_elementType.Add((int)JxRBElementType.E_ALL);
        // Physical attack is cut to 66 first, and 66 x 1.6 = 105.6 gives 105. Special attack keeps
        // its fraction until the end: 66.67 x 1.6 = 106.67 gives 106.
        Assert.Equal((105, 106), (Hero.GetCurrPhysicalDamage(), Hero.GetCurrMagicalDamage()));
    }

    [Fact]
    public void Swapped_stats_swap_once_and_defences_stay_above_zero()
    {
        (Hero.m_currPhysicalDamage, Hero.m_currPhysicalDefend, Hero.m_currMagicalDefend) = (70, -20, 30);
        Assert.Equal(1, Hero.GetCurrPhysicalDefend());
        Hero.Receive(BuffType.WonderRoom, Hero, turns: 5);
        // WonderRoom exchanges the two defences, so the -20 now shows up on the special side, and
        // the floor of 1 applies after the exchange.
        Assert.Equal((30, 1), (Hero.GetCurrPhysicalDefend(), Hero.GetCurrMagicalDefend()));
        Hero.m_isPowerTrick = true;
        // With both swaps active, physical defence reads the attack value of 70. The swaps don't
        // chain, so the 30 from WonderRoom is passed over.
        Assert.Equal(70, Hero.GetCurrPhysicalDefend());
    }

    [Theory]
    [InlineData(Multiscale, MoldBreaker, NONE)]
    [InlineData(Static, MoldBreaker, Static)]
    [InlineData(Static, ThousandMegaThunder, NONE)]
    public void Some_attackers_ignore_characteristics(Characteristic own, Characteristic attackers, Characteristic seen)
    {
        Hero.SetDefaultCharacteristicId(own);
        Foe.SetDefaultCharacteristicId(attackers);
        // Only the call that names the attacker can hide the trait; without one the unit's own
        // trait comes back. MoldBreaker hides Multiscale but not Static, which ThousandMegaThunder
        // does hide.
        Assert.Equal((own, seen), (Hero.GetCharacteristicId(), Hero.GetCharacteristicId(Foe)));
    }

    [Theory]
    [InlineData(JxInstanceType.E_TYPE_NORMAL, false, 30, true)]
    [InlineData(JxInstanceType.E_TYPE_NPC, true, FullHp, false)]
    [InlineData(JxInstanceType.E_CHAMPION, false, 30, false)]
    [InlineData(JxInstanceType.E_PVP, false, FullHp, true)]
    public void The_kind_of_battle_decides_what_wear_a_creature_brings(
        JxInstanceType type,
        bool isFresh,
        int hp,
        bool isPoisoned
    )
    {
        // Set before Recruit, so the unit is made under this kind of battle. HP and statuses are
        // decided separately: E_CHAMPION keeps the 30 HP but drops the poison, E_PVP does the
        // reverse.
        Store.m_currInstanceInfo = new() { m_type = type, m_isFullHpAndState = isFresh };
        var unit = Recruit(CampType.E_PLAYER, card =>
        {
            card.hp = 30;
            card.buff.Add(new() { buffId = (int)BuffType.Poison });
        });
        Assert.Equal((hp, isPoisoned), (unit.GetCurrHp(), unit.Has(BuffType.Poison)));
    }

    [Theory]
    [InlineData(RainDish, BWRain, 90)]
    [InlineData(DrySkin, BWRain, 100)]
    [InlineData(DrySkin, BWIntenseSunlight, 60)]
    [InlineData(SolarPower, BWExtremelyHarshSunlight, 60)]
    [InlineData(IceBody, BWHail, 90)]
    public void Weather_characteristics_act_at_the_end_of_the_turn(
        Characteristic trait,
        BattleWeatherType weather,
        int hp
    )
    {
        Hero.SetDefaultCharacteristicId(trait);
        // At half HP both directions show. RainDish and IceBody give a sixteenth of 160 (10),
        // DrySkin gives an eighth (20) in rain and loses as much in sunlight, as SolarPower does.
        SetHp(Hero, 80);
        SetWeather(weather);
        Hero.TurnEnd(2);
        Assert.Equal(hp, Hero.GetCurrHp());
    }

    [Theory]
    [InlineData(1, 210, 100, FullHp, 100)]
    [InlineData(6, FullHp, 150, FullHp, 100)]
    [InlineData(7, FullHp, 100, FullHp, 100)]
    [InlineData(8, FullHp, 100, 240, 100)]
    [InlineData(13, FullHp, 100, FullHp, 150)]
    public void A_trial_bonus_adds_for_the_player_and_multiplies_for_the_enemy(
        int id,
        int hp,
        int speed,
        int foeHp,
        int foeSpeed
    )
    {
        var bonuses = JxLocalDataMgr.Instance.v_AnimalTrailBuffInfo.m_buffList;
        // The bonus table is shared data, so the row goes in at index 0 and is taken out from
        // there once both units have been fixed.
        bonuses.Insert(0, new() { m_buffId = id, m_buffValue = 50 });
        JxInstanceItem.Info trial = new() { v_animalTrailBuffIDList = [id] };
        // Both units get the same trial, and their side decides. Id 1 adds 50 to Hero's HP, making
        // 210, while id 8 raises Foe's by 50 percent to 240. For speed both ways give 150, since
        // the base is 100. Id 7 changes none of these values.
        Hero.FixedProperty(trial);
        Foe.FixedProperty(trial);
        bonuses.RemoveAt(0);
        Assert.Equal(
            (hp, speed, foeHp, foeSpeed),
            (Hero.GetCurrHp(), Hero.GetSpeed(), Foe.GetCurrHp(), Foe.GetSpeed())
        );
    }
}
