/*
 * Guards the data behind moves: how table rows are turned into a move's record, what a use costs,
 * and how descriptions and level gains are worked out. Most tests build small rows by hand and
 * call one function, while the test of shared rows plays a whole move through the base class.
 */
namespace Fernreach.Client.Tests.Battle;

public class MoveRecordTests : MoveTest
{
    [Fact]
    public void Statuses_go_to_the_move_or_its_projectiles_and_a_surplus_is_skipped()
    {
        var profile = new JxCharacterProfSkillInfo
        {
            m_buffInfoList = { new() },
            m_bulletList = { new() { m_buffInfoList = { new() } } },
        };
        var table = new JxLocalBuffContext
        {
            m_buffList =
            {
                Slot(0, BuffType.Sleep, 1),
                Slot(1, BuffType.Burn, 2),
                Slot(2, BuffType.Rage, 1),
                Slot(3, BuffType.Flinch, 4),
            },
        };
        JxSkillInfo.SetBuffValue(profile, table, isZskill: false);
        // The move has room for one status and so has its projectile. The effect type picks the
        // list, 1 for the move and 2 for the projectile, and Sleep with id 0 takes no slot, or
        // Rage would not fit. The surplus entry is reported as one fault and does not throw.
        Assert.Equal(BuffType.Rage, Assert.Single(profile.m_buffInfoList).Type);
        Assert.Equal(BuffType.Burn, Assert.Single(profile.m_bulletList[0].m_buffInfoList).Type);
        Assert.Contains("only 1", Assert.Single(TakeFaults()).Message);

        static JxLocalBuffContext.Buff Slot(int id, BuffType type, int effectType) =>
            new()
            {
                m_info = new()
                {
                    m_id = id,
                    m_buffType = (int)type,
                    m_buffEffectType = effectType,
                },
            };
    }

    [Theory]
    [InlineData(5, Characteristic.NONE, 4)]
    [InlineData(5, Characteristic.Pressure, 3)]
    [InlineData(1, Characteristic.Pressure, 0)]
    public void Only_another_units_pressure_doubles_the_cost(int pp, Characteristic faced, int left)
    {
        Hero.SetDefaultCharacteristicId(Characteristic.Pressure);
        Foe.SetDefaultCharacteristicId(faced);
        var move = Move();
        move.m_currPPVal = pp;
        // The user is in the list with Pressure of its own, which must not count, so 5 becomes 4.
        // The foe's Pressure makes it 3, and a cost of 2 with 1 left stops at 0.
        move.ConsumePP(Hero, [Hero, Foe]);
        Assert.Equal(left, move.m_currPPVal);
    }

    [Fact]
    public void A_use_never_changes_the_shared_rows()
    {
        var row = JxSkillDataMgr.SharedInstance.GetProfSkillInfo((int)SkillId.Ember)!;
        // Rain would halve Ember, so a change written to a lasting record instead of to the copy
        // for this use would show in the power.
        SetWeather(BattleWeatherType.BWRain);
        var power = row.m_skillPower;
        var move = Use(Hero, SkillId.Ember);
        Assert.Equal((power, 0), (move.m_skillPower, row.m_bulletList[0].m_buffInfoList[0].m_rate));
    }

    [Fact]
    public void A_description_shows_its_values_as_percentages()
    {
        var move = new JxLocalActiveSkillInfo
        {
            m_desc = "{0}% and {1}%",
            m_value = 0.3f,
            m_buffContext = new()
            {
                m_buffList =
                {
                    new()
                    {
                        m_info = new() { m_id = 1, m_propertyValue = 0.125f },
                    },
                },
            },
        };
        // The first place takes the move's own value and the next the values of its statuses. Each
        // is multiplied by 100, and decimals appear where there are some: 0.3 gives 30 and 0.125
        // gives 12.5.
        Assert.Equal("30% and 12.5%", JxSkillDataMgr.SharedInstance.GetSkillDesc(move, 1));
    }

    [Theory]
    [InlineData(2, 1, 50, 0)]
    [InlineData(4, 2, 0, 0)]
    [InlineData(9, 2, 0, 4)]
    public void Feeding_stops_at_the_last_level(int items, int level, int exp, int eaten)
    {
        // The final 0 marks the last level. Two items give 50 + 100 = 150, which pays the 100 and
        // leaves 50. From nine, four are enough, as 50 + 200 pays 100 + 150. The count is filled
        // in when feeding stops early and is 0 when all items are used up.
        JxGameUtils.CalcLvUp([100, 150, 0], 0, 50, items, 50, out var lv, out var left, out var count);
        Assert.Equal((level, exp, eaten), (lv, left, count));
    }
}
