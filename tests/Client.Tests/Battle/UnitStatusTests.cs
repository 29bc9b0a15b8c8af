/*
 * Pins down how a battle unit takes on, refuses, hands over and sheds statuses. The tests drive
 * the inherited units Hero and Foe through Receive, AddBuffer or a full Strike, then compare stat
 * levels, the status list or the tips shown. Receive hands back the status that took hold. A null
 * means that nothing was added to the unit itself, either because it was refused or because it
 * went to a side of the field.
 */
using static Fernreach.Tables.Creatures.JxRBElementType;
using static Fernreach.Tables.Moves.BuffType;

namespace Fernreach.Client.Tests.Battle;

public class UnitStatusTests : BattleTest
{
    /// <summary>
    /// Fire in the third element alone is enough to refuse a burn, while poison in the third
    /// element does not refuse poison. The element fields therefore do not weigh the same for each
    /// status.
    /// </summary>
    [Theory]
    [InlineData(Burn, E_NORMAL, E_FIRE, false)]
    [InlineData(Poison, E_STEEL, E_NONE, false)]
    [InlineData(Poison, E_NORMAL, E_POISON, true)]
    [InlineData(Paralysis, E_ELECTRIC, E_NONE, false)]
    public void Elements_keep_some_statuses_out(
        BuffType status,
        JxRBElementType first,
        JxRBElementType third,
        bool takesHold
    )
    {
        (Foe.m_element1, Foe.m_element3) = (first, third);
        Assert.Equal(takesHold, Foe.Receive(status, Hero) is not null);
    }

    /// <summary>
    /// The tip depends on what is already there: a second Burn on a burned Foe gives 03, a
    /// different status gives 11. Yawn is turned away like Sleep itself.
    /// </summary>
    [Theory]
    [InlineData(Burn, "BATTLE_DLG_BUFFER_03")]
    [InlineData(Sleep, "BATTLE_DLG_BUFFER_11")]
    [InlineData(Yawn, "BATTLE_DLG_BUFFER_11")]
    public void One_major_status_keeps_the_others_out(BuffType second, string tip)
    {
        Foe.Receive(Burn, Hero);
        Assert.Null(Foe.Receive(second, Hero));
        Assert.Equal([tip], Tips);
    }

    [Fact]
    public void It_is_said_when_a_blow_brings_an_ailment_that_is_there_already()
    {
        Foe.Receive(Paralysis, Hero);
        // A status carried by a blow goes through AddBuffer, with m_hitRate 1 so that chance plays
        // no part. The single expected tip also shows that the first Receive said nothing.
        Foe.AddBuffer(new() { m_buffType = (int)Paralysis, m_hitRate = 1 }, Hero, skillpower: 40);
        Assert.Equal(["BATTLE_DLG_BUFFER_03"], Tips);
    }

    [Fact]
    public void A_repeated_status_restarts_and_a_field_status_goes_to_the_creators_side()
    {
        // Both calls must return the same object, so the list gains no second entry, yet the stage
        // drops with each call: -1 and -1 give -2.
        Assert.Same(Foe.Receive(DecreaseSpeedLv, Hero, -1), Foe.Receive(DecreaseSpeedLv, Hero, -1));
        Assert.Equal(-2, Foe.SpeedLevel);
        // Null is no refusal here: Reflect was given to Foe by Hero and lands on the side of Hero,
        // its creator.
        Assert.Null(Foe.Receive(Reflect, Hero, turns: 5));
        Assert.Equal(
            (true, false),
            (
                Hero.IsUnder(JxFieldBufferType.JxFieldBuffer_Reflect),
                Foe.IsUnder(JxFieldBufferType.JxFieldBuffer_Reflect)
            )
        );
    }

    [Fact]
    public void The_swapping_item_turns_only_the_lowerings_of_others()
    {
        // The holder's attack goes from the -2 sent by Foe to +2, while the -1 that Hero inflicts
        // on itself stays -1.
        Hold(Hero, EquipmentType.E_ABILITY_DOWN_SWAP);
        Hero.Receive(DecreasePhysicalAtkLv, Foe, -2);
        Hero.Receive(DecreaseSpeedLv, Hero, -1);
        Assert.Equal((2, -1), (Hero.AttackLevel, Hero.SpeedLevel));
    }

    [Theory]
    [InlineData(Taunt, true, true)]
    [InlineData(Mist, false, true)]
    [InlineData(Protect, false, false)]
    [InlineData(Substitute, false, false)]
    public void Guards_filter_the_statuses_of_a_hit(BuffType guard, bool isSlowed, bool isBurned)
    {
        Foe.Receive(guard, Foe, turns: 5);
        // Set for each guard, not just Substitute. The Taunt row still lets both statuses in, so
        // these points alone protect nothing.
        Foe.SubstituteHp = 50;
        Strike(Hero, Foe, 10, adjust: hit =>
            hit.m_buffInfoList.AddRange([Certain(DecreaseSpeedLv, -1), Certain(Burn, 0)])
        );
        Assert.Equal((isSlowed, isBurned), (Foe.SpeedLevel < 0, Foe.Has(Burn)));

        static JxCharacterProfBuffInfo Certain(BuffType type, int value) =>
            new()
            {
                m_buffType = (int)type,
                m_buffValue = value,
                m_hitRate = 1,
            };
    }

    /// <summary>
    /// Taunt goes in both rows and KnockOff stays in both. NaturalCure makes the difference for
    /// Burn. The kept statuses are compared in list order.
    /// </summary>
    [Theory]
    [InlineData(Characteristic.NONE, new[] { Burn, KnockOff })]
    [InlineData(Characteristic.NaturalCure, new[] { KnockOff })]
    public void Few_statuses_outlast_a_switch(Characteristic trait, BuffType[] kept)
    {
        Hold(Hero, EquipmentType.E_BUFF_DEBUFF);
        Hero.SetDefaultCharacteristicId(trait);
        foreach (var status in new[] { Burn, Taunt, KnockOff })
            Hero.Receive(status, Foe);
        Hero.RemoveAllLimitBuffers();
        Assert.Equal(kept, Hero.m_buffList.Select(status => status.GetInfo().Type));
    }

    [Fact]
    public void A_baton_pass_hands_on_stages_and_volatile_statuses_but_no_major_one()
    {
        Hero.Receive(Burn, Foe);
        Hero.Receive(AquaRing, Hero)!.SetExistTurnCount(3);
        Hero.SpeedLevel = 2;
        var next = Recruit(CampType.E_PLAYER);
        next.PassStatusByBatonPassSkill(Hero);
        // Assert.Single runs first, so the later index 0 is known to exist. Burn stays behind with
        // Hero, and AquaRing arrives with its 3 remaining turns instead of a fresh count.
        Assert.Equal(
            (AquaRing, 3, 2),
            (Assert.Single(next.m_buffList).GetInfo().Type, next.m_buffList[0].m_turnCount, next.SpeedLevel)
        );
    }

    [Fact]
    public void A_transformed_unit_is_itself_again_after_a_switch()
    {
        Foe.m_activeSkillInfoList = [Move(SkillId.Ember)];
        (Foe.m_element1, Foe.m_speed, Foe.AttackLevel) = (E_FIRE, 7, 1);
        Hero.Receive(Transform, Hero);
        // The Transform status is put on first, then the values are copied. Foe's attack stage of
        // 1 comes along, which turns 100 into 150, and the copied move has 5 uses.
        Hero.SetPropertyByTransform(Foe);
        Assert.Equal(
            (E_FIRE, 7, 150, 5),
            (Hero.m_element1, Hero.GetSpeed(), Hero.GetCurrPhysicalDamage(), Hero.m_activeSkillInfoList[0].m_currPPVal)
        );
        Hero.DoActionBeChange();
        Assert.Equal(
            (E_NORMAL, 100, 100, 0),
            (Hero.m_element1, Hero.GetSpeed(), Hero.GetCurrPhysicalDamage(), Hero.m_activeSkillInfoList.Count)
        );
    }

    /// <summary>
    /// Where the item works, health rises from 80 to 100 at the end of the turn; elsewhere it stays
    /// at 80. KnockOff silences the first item but not the second.
    /// </summary>
    [Theory]
    [InlineData(EquipmentType.E_EAT_LEFT_OVERS, Taunt, 100)]
    [InlineData(EquipmentType.E_EAT_LEFT_OVERS, HealBlock, 80)]
    [InlineData(EquipmentType.E_EAT_LEFT_OVERS, KnockOff, 80)]
    [InlineData(EquipmentType.E_SUCK_HP_TURN_BY_TURN, KnockOff, 100)]
    public void Only_some_items_work_under_a_status(EquipmentType item, BuffType status, int hp)
    {
        Hold(Hero, item, 0.125f);
        SetHp(Hero, 80);
        Hero.Receive(status, Foe);
        Hero.TurnEnd(2);
        Assert.Equal(hp, Hero.GetCurrHp());
    }
}
