/*
 * Shows what held items and medicine do to stages, stats, damage, ailments and PP. Hold gives a
 * unit an item of one effect type with chosen values, and Strike, Use or the turn helpers then
 * trigger it, so the item must be held before the event that sets it off. One test takes real
 * items from the tables instead, to check that their data reaches the stats.
 */
using static Fernreach.Tables.Items.EquipmentType;

namespace Fernreach.Client.Tests.Battle;

public class HeldItemTests : MoveTest
{
    [Theory]
    [InlineData(E_DEC_AB_LV_WHEN_HIT, true, false, 0, -2)]
    [InlineData(E_FIRE_BLADE, true, false, 2, 0)]
    [InlineData(E_ADD_ATK_OR_SATK_WHEN_CRITICAL_HIT, true, false, 0, 0)]
    [InlineData(E_ADD_ATK_OR_SATK_WHEN_CRITICAL_HIT, true, true, 2, 0)]
    [InlineData(E_ADD_ATK_OR_SATK_WHEN_CRITICAL_HIT, false, true, 0, 2)]
    [InlineData(E_ADD_SPEED_AND_RAND_DODGE_WHEN_BE_HIT, false, false, 0, 1)] // once a turn
    public void Two_hits_move_stages(EquipmentType item, bool isAttackers, bool isCritical, int attackers, int targets)
    {
        // Two hits tell effects that stack from those limited to once a turn: the blade ends at 2,
        // the speed item at 1 because both hits fall in the same turn. The damage of 1 keeps the
        // target standing.
        Hold(isAttackers ? Hero : Foe, item, 0, 1);
        Strike(Hero, Foe, 1, adjust: hit => hit.m_isHitVitalpart = isCritical);
        Strike(Hero, Foe, 1, adjust: hit => hit.m_isHitVitalpart = isCritical);
        Assert.Equal((attackers, targets), (StageSum(Hero), StageSum(Foe)));
    }

    [Theory]
    [InlineData(E_ADD_AB_LV_TURN_BY_TURN)]
    [InlineData(E_POWER_DICE)]
    public void Some_items_raise_a_stat_every_turn(EquipmentType item)
    {
        Hold(Hero, item);
        PassTurns(3);
        // The sum over all stages is checked because the items may raise a different stat each
        // turn. Three turns must give 3 in total, wherever they land.
        Assert.Equal(3, StageSum(Hero));
    }

    [Theory]
    [InlineData("Rally Horn", 130, 130, 100, 100)]
    [InlineData("Dancer's Ribbon", 100, 100, 110, 100)]
    [InlineData("Thorn Crown", 110, 100, 100, 110)]
    [InlineData("Oilskin Parasol", 100, 100, 100, 110)]
    [InlineData("Dizzy Cap", 150, 100, 100, 100)]
    public void Items_of_the_tables_take_hold_by_the_first_turn(
        string name,
        int attack,
        int special,
        int speed,
        int defence
    )
    {
        // Single throws if the name is missing or appears twice, so a renamed item shows up here
        // and not as a wrong stat.
        Hero.SetEquipmentItemInfo(
            JxFileUtils.ReadPbFile(TableFiles.Items).m_itemList.Single(item => item.m_name == name)
        );
        // Stands in for a first entrance, which isn't played here. The untouched stats are 100, so
        // 130 means a gain of 30 percent.
        Hero.m_appearTime = 1;
        Hero.DoFirstAppearEquipmentBuffProc();
        // What is given once and for good outlasts a switch.
        Hero.RemoveAllLimitBuffers();
        JxBattleDataMgr.TurnStartProc();
        Assert.Equal(
            (attack, special, speed, defence),
            (Hero.GetCurrPhysicalDamage(), Hero.GetCurrMagicalDamage(), Hero.GetSpeed(), Hero.GetCurrPhysicalDefend())
        );
    }

    [Theory]
    [InlineData(E_POWER_DICE, 60)]
    [InlineData(E_BLOOD_BADGE, 45)]
    [InlineData(E_LOCK_CRYSTAL, 40)]
    public void Some_items_add_to_a_retaliation(EquipmentType item, int damage)
    {
        Hold(Hero, item, 0.5f);
        // The retaliation is built from damage taken earlier, so this hit has to come first.
        // Counter gives back twice the 20, which is 40: the dice with 0.5 raise it to 60, and the
        // crystal leaves it as it is.
        Strike(Foe, Hero, 20);
        var counter = Move(SkillId.Counter);
        counter.Owner = Hero;
        Assert.Equal(damage, JxGameEntityUtils.SpecStaticDamage(counter, Foe));
    }

    [Fact]
    public void Stored_damage_is_released_once()
    {
        Hold(Hero, E_GRAVITY_UP, 2);
        // The foe needs enough HP to live through three uses, or the list of injuries would be too
        // short.
        Foe.SetDefaultHp(1000);
        for (var use = 0; use < 3; use++)
            Use(Hero, SkillId.Tackle);
        var dealt = Foe.InjuryList.ConvertAll(injury => injury.InjuryValue);
        // The first two hits together come to twice the stored damage, with 1 either way for
        // rounding.
        Assert.InRange(dealt[1], 2 * Hero.m_gravityUpDmg - dealt[0] - 1, 2 * Hero.m_gravityUpDmg - dealt[0] + 1);
        Assert.Single(Tips, "BATTLE_DLG_EQ_0015");
    }

    [Fact]
    public void Armour_gives_an_ailment_and_an_amulet_sheds_it_unless_it_is_jammed()
    {
        Hold(Foe, E_COLORFUL_ARMAR);
        Hold(Hero, E_SILENCE_AMULET);
        Strike(Hero, Foe, 1);
        Assert.True(Hero.HasMajorStatus);

        var jammer = Hold(Foe, E_ADD_ATK_SATK_AND_EMM_EQUIPMENT);
        Strike(Foe, Hero, 1);
        Assert.True(Hero.HasMajorStatus);

        // The item record the foe holds is changed in place, which ends the jamming. The next hit
        // then lets the amulet shed the ailment that outlasted the hit before.
        jammer.m_equipmentType = (int)E_ESCAPE_MUST_SUCC;
        Strike(Foe, Hero, 1);
        Assert.False(Hero.HasMajorStatus);
    }

    [Theory]
    [InlineData(HpCoverType.E_STATIC, 30, PPRecoverType.E_NONE, 31, 3, 3)]
    [InlineData(HpCoverType.E_PERCENT, 33, PPRecoverType.E_NONE, 53, 3, 3)]
    [InlineData(HpCoverType.E_NONE, 4, PPRecoverType.E_ONE_SKILL, 1, 7, 3)]
    [InlineData(HpCoverType.E_NONE, 20, PPRecoverType.E_ALL_SKILL, 1, 10, 10)]
    public void Medicine_restores_hp_or_pp(
        HpCoverType hp,
        int amount,
        PPRecoverType pp,
        int hpNow,
        int chosen,
        int other
    )
    {
        SetHp(Hero, 1);
        // The list is also kept in a local, so the assertion reads the very records that the item
        // changes. Percent healing drops the fraction: 33 percent of 160 is 52.8, so 1 + 52 = 53.
        // PP stops at the maximum, 3 + 20 ending at 10.
        var moves = Hero.m_activeSkillInfoList = [Move(), Move(SkillId.Ember)];
        moves.ForEach(move => move.m_currPPVal = 3);
        var effect = new JxLocalItemMedicineEffect
        {
            m_hpCoverType = (int)hp,
            m_hpCoverVal = amount,
            m_ppCoverType = (int)pp,
            m_ppCoverVal = amount,
        };
        Hero.UseItem(
            new() { m_localItem = new() { m_medicineEffectInfo = effect } },
            BattleUseType.E_HP_PP,
            moves[0],
            false
        );
        Assert.Equal((hpNow, chosen, other), (Hero.GetCurrHp(), moves[0].m_currPPVal, moves[1].m_currPPVal));
    }
}
