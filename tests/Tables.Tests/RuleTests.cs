/*
 * Checks the game rules against small cases worked out by hand: stats and combat power, effort,
 * mega evolution, improvement, moves, resets, unlocks and prices. Each test builds just the table
 * rows its rule reads, calls one or a few methods on them and compares plain numbers. The cases
 * sit on or next to the bounds where a result changes, so they also record which side a bound
 * belongs to.
 */
using static Fernreach.Tables.Creatures.PBCardAblityType;
using static Fernreach.Tables.Growth.MegaEvoEffectType;

namespace Fernreach.Tables.Tests;

public class RuleTests
{
    /// <summary>
    /// Hit points are (45 × 2 + 20) × 50 / 100 + 50 + 10 = 115. Other stats end in + 5 and take the
    /// nature factor: ((49 + 4) × 2 + 10) / 2 + 5 = 63, and 63 × 1.1 = 69.3 gives 69. Speed then
    /// takes the card's multiplier and addend: 236 × 1.2 + 7 gives 290. A multiplier of -1 is not
    /// applied, as it would lead below -14 instead of to -3, and the result may be negative.
    /// </summary>
    [Theory]
    [InlineData(E_HP, 45, 20, 0, 50, 1, 0, 0, 115)]
    [InlineData(E_HP, 0, 0, 0, 1, 1, 0, 0, 11)]
    [InlineData(E_PHYDMG, 49, 10, 4, 50, 1.1f, 0, 0, 69)]
    [InlineData(E_SPEED, 100, 31, 0, 100, 1, 1.2f, 7, 290)]
    [InlineData(E_SPEED, 0, 0, 0, 1, 1.1f, -1, -9, -3)]
    public void Stats_match_cases_worked_by_hand(
        PBCardAblityType stat,
        int baseValue,
        int individual,
        int effort,
        int level,
        float nature,
        float multiplier,
        int addend,
        int expected
    )
    {
        var card = new Card { speedAdd = multiplier, speedAddValue = addend };
        card.individualAbility.Add(new() { type = (int)stat, value = individual });
        card.hardAbility.Add(new() { type = (int)stat, value = effort });

        var stats = StatModel.Compute(
            card,
            level,
            JxLocalAbilityInfo.Of(_ => baseValue),
            new()
            {
                m_hp = nature,
                m_phyDmg = nature,
                m_speed = nature,
            }
        );

        // Any stat but the first two is read as speed, so a case for another stat needs its own
        // arm here.
        Assert.Equal(
            expected,
            stat switch
            {
                E_HP => stats.m_hp,
                E_PHYDMG => stats.m_physicalDmg,
                _ => stats.m_speed,
            }
        );
    }

    [Fact]
    public void Own_base_values_replace_all_of_the_species_and_the_total_factors_spare_speed()
    {
        var card = new Card
        {
            abilityFix = new()
            {
                totalHpFix = 0,
                totalDamageFix = 2,
                totalDefenceFix = 3,
            },
        };
        // Type 6 is speed. Of two entries for one stat the later counts: 50 × 2 + 5 = 105. The
        // stats without an entry fall to base 0 instead of the species' 80.
        card.ability.AddRange([new() { type = 6, value = 1 }, new() { type = 6, value = 50 }]);

        var stats = StatModel.Compute(card, 100, StatModel.BaseOf(card, JxLocalAbilityInfo.Of(_ => 80)), null);

        // From base 0 at level 100, hit points are 110, and a total factor of 0 leaves them alone.
        // The other stats are 5, doubled to 10 for damage and tripled to 15 for defence.
        Assert.Equal(
            (110, 10, 15, 105, 1),
            (stats.m_hp, stats.m_magicalDmg, stats.m_physicalDef, stats.m_speed, stats.m_qualityLv)
        );
    }

    /// <summary>
    /// 115 × 0.5 + (69 + 60 + 50 + 55) + 80 × 2 = 451.5, and the fraction is dropped.
    /// </summary>
    [Fact]
    public void Combat_power_weighs_the_stats() =>
        Assert.Equal(
            451,
            StatModel.Power(
                new()
                {
                    m_hp = 115,
                    m_physicalDmg = 69,
                    m_magicalDmg = 60,
                    m_physicalDef = 50,
                    m_magicalDef = 55,
                    m_speed = 80,
                },
                new()
                {
                    m_number1 = 0.5f,
                    m_number2 = 1,
                    m_number3 = 1,
                    m_number4 = 2,
                }
            )
        );

    /// <summary>
    /// Each Top is a bound on the total effort, not the size of the tier. Effort 35 gives 10 × 0.5
    /// + 20 × 0.25 + 5 × 0.1 = 10.5, cut to 10; beyond 60 nothing more is earned, so 100 gives 5 +
    /// 5 + 3 = 13.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 2)]
    [InlineData(10, 5)]
    [InlineData(35, 10)]
    [InlineData(100, 13)]
    public void Effort_is_converted_tier_by_tier(int effort, int bonus)
    {
        (int Top, float Rate)[] tiers = [(10, 0.5f), (30, 0.25f), (60, 0.1f)];
        var rows = tiers.Select(tier => new JxEffortValue
        {
            m_BaseStatMaxCount = tier.Top,
            m_abilityTransform = tier.Rate,
        });
        Assert.Equal(bonus, JxEffortValue.BonusOf(rows, effort));
    }

    /// <summary>
    /// Level 7 has no row, so the 50 at level 8 is not reached.
    /// </summary>
    [Fact]
    public void Mega_effects_add_up_to_the_first_gap()
    {
        (int Level, MegaEvoEffectType Kind, int Adding, double Value)[] rows =
        [
            (0, E_AB_ATK, 2, 1.1),
            (1, E_AB_ATK, 2, 1.2),
            (2, E_AB_ATK, 1, 5),
            (3, E_AB_DEF, 2, 0.9),
            (4, E_EX_POWER, 2, 1.1),
            (5, E_EX_POWER, 2, 1.3),
            (6, E_UNLOCK_CHARACTERISTIC, 1, 400500001),
            (8, E_AB_ATK, 1, 50),
        ];
        var line = new JxLocalMegaEvoCntx.LvInfo();
        foreach (var (level, kind, adding, value) in rows)
            line.effectInfoList.Add(
                new()
                {
                    m_lv = level,
                    m_effectType = (int)kind,
                    m_valueType = adding,
                    m_val = value,
                }
            );

        // The shares of the factors are summed, not multiplied, and the flat value comes last: 100
        // × (1 + 0.1 + 0.2) + 5 = 135. A factor of 0.9 does not lower the defence.
        Assert.Equal((135, 100), (line.Raise(100, 8, E_AB_ATK), line.Raise(100, 8, E_AB_DEF)));
        // At level 5 the bonus is the 0.1 of the row at level 4, neither the 0.3 of the next row
        // nor the sum of both.
        Assert.Equal((0, 0.1f), (line.PowerBonus(3), line.PowerBonus(5)));
        Assert.Equal((0, 400500001), (line.CharacteristicAt(5), line.CharacteristicAt(6)));
    }

    /// <summary>
    /// The list is indexed by the current level. From level 0, 4 + 27 = 31 pays 10 and then 20,
    /// which leaves 1 at level 2. At the top level whatever is left over is dropped.
    /// </summary>
    [Theory]
    [InlineData(0, 4, 5, 0, 9)]
    [InlineData(0, 4, 27, 2, 1)]
    [InlineData(4, 0, 999, 5, 0)]
    [InlineData(5, 0, 10, 5, 0)]
    public void Improvement_carries_over_and_stops_at_the_top(
        int level,
        int exp,
        int gained,
        int newLevel,
        int newExp
    ) =>
        Assert.Equal(
            (newLevel, newExp),
            new JxLocalCharacterImproveCond { m_needExpList = { 10, 20, 30, 40, 50 } }.Add(level, exp, gained)
        );

    [Fact]
    public void A_wild_creature_knows_its_four_latest_moves()
    {
        var pets = new JxLocalCharacterList();
        for (var level = 0; level <= 50; level += 10)
            pets.m_characterGrowSkillList.Add(
                new()
                {
                    m_growSkillId = 1,
                    m_skillId = level,
                    m_demandLevel = level,
                }
            );
        // Moves come latest first and four at most, so the one for level 0 is crowded out and the
        // one for level 50 is still too high. The ids equal the levels, so the result shows both.
        Assert.Equal([40, 30, 20, 10], pets.LatestMoves(new() { m_growSkillReference = 1 }, 45));
    }

    [Fact]
    public void A_reset_is_staged_by_the_values_and_priced_by_the_locks()
    {
        JxLocalCharacterResetInfo first = new()
        {
            m_resetStage = 1,
            m_resetMax = 10,
            m_resetItemList =
            {
                new() { m_itemId = 7, m_itemAmount = 100 },
            },
            m_lockItemList =
            {
                new(),
                new() { m_itemId = 8, m_itemAmount = 2 },
            },
            m_lockItemList2 =
            {
                new(),
                new() { m_itemId = 7, m_itemAmount = 50 },
            },
        };
        var pets = new JxLocalCharacterList
        {
            m_characterResetList =
            {
                first,
                new()
                {
                    m_resetStage = 2,
                    m_resetMin = 10,
                    m_resetMax = 20,
                },
            },
        };

        // A value of 10 in both places already belongs to the second stage, so the upper bound of
        // the first is exclusive. Values past the last bound stay in the last stage.
        Assert.Equal([1, 2, 2], new int[][] { [10, 9], [10, 10], [20, 25] }.Select(pets.ResetStage));
        // Two locks pick the second entry of both lock lists, and stacks of the same item are
        // merged: 100 + 50 of item 7. Without locks the base cost alone remains.
        Assert.Equal([(7, 150), (8, 2)], first.CostWith(2).Select(stack => (stack.m_itemId, stack.m_itemAmount)));
        Assert.Equal(100, Assert.Single(first.CostWith(0)).m_itemAmount);
    }

    /// <summary>
    /// Task 20 itself must be over, so being on it fails at any level. A null task passes even at
    /// level 1, below the demanded 5.
    /// </summary>
    [Theory]
    [InlineData(null, 1, true)]
    [InlineData(20, 99, false)]
    [InlineData(21, 4, false)]
    [InlineData(21, 5, true)]
    public void An_unlock_needs_a_later_main_task_and_the_level(int? task, int level, bool met) =>
        Assert.Equal(met, new JxLocalUnLockCondition { m_taskId = 20, m_lvCondition = 5 }.IsMet(task, level));

    [Fact]
    public void Steps_and_bands_change_at_their_bounds()
    {
        var hatch = new JxLocalHatchInfo { m_hatchTime = 480, m_timeCostGem = 600 };
        // The price is the whole sixties plus one, so it rises at 60 and not at 61.
        Assert.Equal([1, 2, 60], new[] { 59, 60, 3599 }.Select(hatch.FinishPrice));

        var bands = new JxAppearDisInfo
        {
            m_mostNearDistance = 10,
            m_moreNearDistance = 20,
            m_nearDistance = 30,
            m_middleDistance = 40,
            m_farDistance = 50,
        };
        // A distance equal to a bound falls into the farther band, and from the last bound on it
        // is band 6.
        Assert.Equal([1, 3, 6], new[] { 9, 20, 50 }.Select(bands.BandOf));

        var centre = new JxElfCenterInfo();
        foreach (var (type, size) in new[] { (3, 100), (1, 150), (3, 150), (1, 160), (3, 200) })
            centre.m_localComputerCapacityDataList.Add(new() { m_storeType = type, m_storeContent = size });
        // From 150 the next step of type 3 is 200, since the 160 between them belongs to type 1.
        // There is none after the last step, nor for 120, which is not a step at all.
        Assert.Equal(
            [200, null, null],
            new[] { 150, 200, 120 }.Select(size => centre.NextCapacityStep(3, size)?.m_storeContent)
        );

        var draft = new JxJdlsData { m_commodityCount = "10;20", m_changeCost = "5;10" };
        // Indexes past the end differ: an entry price becomes 0, while a refresh price stays at
        // the last value.
        Assert.Equal(
            (20, 0, 5, 10),
            (draft.EntryPrice(1), draft.EntryPrice(2), draft.RefreshPrice(0), draft.RefreshPrice(7))
        );
    }
}
