using static Fernreach.Tables.Creatures.JxRBElementType;
using static Fernreach.Tables.Moves.Characteristic;

namespace Fernreach.Client.Tests.Battle;

public class CharacteristicTests : MoveTest
{
    [Theory]
    [InlineData(NONE, -1, 0)]
    [InlineData(HyperCutter, 0, 0)]
    [InlineData(ClearBody, 0, 0)]
    [InlineData(ThousandMegaThunder, 0, 0)]
    [InlineData(Contrary, 1, 0)]
    [InlineData(Simple, -2, 0)]
    [InlineData(Defiant, 1, 0)]
    [InlineData(Competitive, -1, 2)]
    public void Intimidation_meets_its_targets_characteristic(Characteristic faced, int attack, int specialAttack)
    {
        Hero.SetDefaultCharacteristicId(Intimidate);
        Foe.SetDefaultCharacteristicId(faced);
        JxCharacteristicMgr.AppearCharacteristicProc(Hero);
        Assert.Equal((attack, specialAttack), (Foe.AttackLevel, Foe.SpecAttackLevel));
    }

    [Theory]
    [InlineData(Limber, NONE, BuffType.Paralysis, false, false)]
    [InlineData(Limber, MoldBreaker, BuffType.Paralysis, true, false)]
    [InlineData(Limber, NONE, BuffType.Burn, true, false)]
    [InlineData(SweetVeil, NONE, BuffType.Sleep, false, false)]
    [InlineData(ShieldsDown, NONE, BuffType.Yawn, false, false)]
    [InlineData(Synchronize, Synchronize, BuffType.Burn, true, true)]
    public void Guards_block_or_return_a_status(
        Characteristic faced,
        Characteristic own,
        BuffType status,
        bool takesHold,
        bool comesBack
    )
    {
        Hero.SetDefaultCharacteristicId(own);
        Foe.SetDefaultCharacteristicId(faced);
        Foe.Receive(status, Hero);
        Assert.Equal((takesHold, comesBack), (Foe.Has(status), Hero.Has(status)));
    }

    [Fact]
    public void A_shell_that_cracks_again_and_again_leaves_some_defence()
    {
        Foe.SetDefaultCharacteristicId(ShieldsDown);
        SetHp(Foe, FullHp / 2);
        for (var i = 0; i < 3; i++)
            Foe.Receive(BuffType.Taunt, Hero);
        Assert.Equal(
            (220, 1, 1),
            (Foe.GetCurrPhysicalDamage(), Foe.GetCurrPhysicalDefend(), Foe.GetCurrMagicalDefend())
        );
    }

    // The foe has 100 HP and takes a contact hit of 30.
    [Theory]
    [InlineData(VoltAbsorb, E_ELECTRIC, NONE, 140, 0, 0)]
    [InlineData(VoltAbsorb, E_ELECTRIC, Teravolt, 70, 0, 0)]
    [InlineData(VoltAbsorb, E_WATER, NONE, 70, 0, 0)]
    [InlineData(MotorDrive, E_ELECTRIC, NONE, 100, 1, 0)]
    [InlineData(WonderGuard, E_WATER, NONE, 100, 0, 0)]
    [InlineData(WonderGuard, E_FIGHTING, NONE, 70, 0, 0)]
    [InlineData(WeakArmor, E_WATER, NONE, 70, 2, 0)]
    [InlineData(Rattled, E_BUG, NONE, 70, 1, 0)]
    [InlineData(RoughSkin, E_WATER, NONE, 70, 0, 20)]
    [InlineData(RoughSkin, E_WATER, ThousandMegaThunder, 70, 0, 0)]
    [InlineData(IronBarbs, E_WATER, NONE, 70, 0, 20)]
    [InlineData(IronBarbs, E_WATER, MagicGuard, 70, 0, 0)]
    public void A_characteristic_answers_a_hit(
        Characteristic faced,
        JxRBElementType element,
        Characteristic own,
        int hp,
        int speed,
        int attackerLoss
    )
    {
        Hero.SetDefaultCharacteristicId(own);
        Foe.SetDefaultCharacteristicId(faced);
        SetHp(Foe, 100);
        Strike(Hero, Foe, 30, Move(element: element, modes: MoveMode.E_MEELEE_ATK));
        Assert.Equal((hp, speed, attackerLoss), (Foe.GetCurrHp(), Foe.SpeedLevel, Lost(Hero)));
    }

    [Theory]
    [InlineData(Static, MoveMode.E_NORMAL, 0)]
    [InlineData(Static, MoveMode.E_MEELEE_ATK, 1)]
    [InlineData(EffectSpore, MoveMode.E_MEELEE_ATK, 3)]
    [InlineData(CuteCharm, MoveMode.E_MEELEE_ATK, 0)]
    public void A_chance_on_contact_is_drawn_only_when_it_could_apply(Characteristic faced, MoveMode mode, int draws)
    {
        Foe.SetDefaultCharacteristicId(faced);
        Assert.Equal(draws, DrawsOf(() => Strike(Hero, Foe, 1, Move(modes: mode))));
    }

    [Fact]
    public void A_bounced_status_move_lands_on_its_user()
    {
        Foe.SetDefaultCharacteristicId(MagicBounce);
        Use(Hero, SkillId.Growl);
        Assert.Equal((-1, 0), (Hero.AttackLevel, Foe.AttackLevel));
    }
}
