/*
 * Checks what a unit's characteristic does when it enters, is hit, receives a status, ends a turn
 * or fells another unit. The tests set characteristics directly on the hero and the foe and then
 * trigger the moment in question, through the entry procedure, Receive, a full Use, a ready-made
 * Strike or passing turns. Strike is chosen where damage must be an exact number, Use where the
 * move's own table data matters. Characteristics must be set before the trigger, since that is
 * when they are consulted.
 */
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
        // Intimidation lowers attack by one stage. Contrary turns that into +1, Simple doubles it
        // to -2, Defiant adds two for -1 + 2 = 1, and Competitive keeps the -1 but gains two
        // stages of special attack.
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
        // The status comes from the hero, so the hero's characteristic counts too: Mold Breaker
        // gets paralysis past Limber. With Synchronize on both sides the burn comes back once and
        // the exchange ends there.
        Foe.Receive(status, Hero);
        Assert.Equal((takesHold, comesBack), (Foe.Has(status), Hero.Has(status)));
    }

    [Theory]
    [InlineData(Guts, BuffType.Burn, "BATTLE_DLG_095")]
    [InlineData(MarvelScale, BuffType.Burn, "BATTLE_DLG_096")]
    [InlineData(FlareBoost, BuffType.Burn, "BATTLE_DLG_240")]
    [InlineData(Synchronize, BuffType.Burn, "BATTLE_DLG_061")]
    [InlineData(ToxicBoost, BuffType.Poison, "BATTLE_DLG_239")]
    public void Only_an_ailment_that_takes_hold_is_answered(Characteristic faced, BuffType ailment, string answer)
    {
        Foe.SetDefaultCharacteristicId(faced);
        // The foe first gets the element that is immune to the ailment, fire for a burn and poison
        // for poison, so nothing takes hold and nothing may be answered.
        Foe.m_element1 = ailment == BuffType.Burn ? E_FIRE : E_POISON;
        Foe.Receive(ailment, Hero);
        Assert.DoesNotContain(answer, Tips);
        Assert.False(Hero.Has(ailment));

        Foe.m_element1 = E_NORMAL;
        // The same ailment on a normal-element foe does take hold and brings the message, which
        // shows that its absence above was not due to a wrong key.
        Foe.AddBufferList([new() { m_buffType = (int)ailment, m_hitRate = 1 }], Hero, skillpower: 40);
        Assert.Contains(answer, Tips);
    }

    [Fact]
    public void A_shell_that_cracks_again_and_again_leaves_some_defence()
    {
        Foe.SetDefaultCharacteristicId(ShieldsDown);
        SetHp(Foe, FullHp / 2);
        // Three statuses in a row crack the shell at half health. Attack climbs from 100 to 220,
        // while both defences stop at 1 and do not reach zero or below.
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
        // The blow is worth exactly 30, so 100 becomes 70 when it lands. Volt Absorb heals a
        // quarter of 160 instead, giving 140, and the rough skins cost the attacker an eighth, 20.
        // Wonder Guard lets only the fighting blow through, as normal is weak to it.
        Strike(Hero, Foe, 30, Move(element: element, modes: MoveMode.E_MEELEE_ATK));
        Assert.Equal((hp, speed, attackerLoss), (Foe.GetCurrHp(), Foe.SpeedLevel, Lost(Hero)));
    }

    [Theory]
    [InlineData(E_WATER, true)]
    [InlineData(E_NOT_ELEMENT, false)]
    public void A_wonder_guard_stops_status_moves_too(JxRBElementType element, bool isStopped)
    {
        Foe.SetDefaultCharacteristicId(WonderGuard);
        var move = Move(element: element, kind: ClassType.E_STATUS);
        // Strike marks status moves as effect only; the adjustment takes the mark off again so
        // that the move reaches the guard as a full hit.
        Strike(Hero, Foe, 0, move, info => info.m_isEffectOnly = false);
        Assert.Equal(isStopped, Tips.Contains("BATTLE_DLG_058"));
    }

    [Theory]
    [InlineData(Static, MoveMode.E_NORMAL, 0)]
    [InlineData(Static, MoveMode.E_MEELEE_ATK, 1)]
    [InlineData(EffectSpore, MoveMode.E_MEELEE_ATK, 3)]
    [InlineData(CuteCharm, MoveMode.E_MEELEE_ATK, 0)]
    public void A_chance_on_contact_is_drawn_only_when_it_could_apply(Characteristic faced, MoveMode mode, int draws)
    {
        Foe.SetDefaultCharacteristicId(faced);
        // A blow without contact draws nothing, and neither does Cute Charm between these two
        // units. Checking the conditions after the draw would change these counts and the results
        // of later draws.
        Assert.Equal(draws, DrawsOf(() => Strike(Hero, Foe, 1, Move(modes: mode))));
    }

    [Theory]
    [InlineData(NONE, Rattled, SkillId.ConfuseRay, "BATTLE_DLG_215")]
    [InlineData(NONE, Multiscale, SkillId.Growl, "BATTLE_DLG_228")]
    [InlineData(NONE, WaterBubble, SkillId.WillOWisp, "BATTLE_DLG_259")]
    [InlineData(DarkAura, NONE, SkillId.Taunt, "BATTLE_DLG_249")]
    public void A_status_move_is_no_blow(Characteristic own, Characteristic faced, SkillId move, string tip)
    {
        Hero.SetDefaultCharacteristicId(own);
        Foe.SetDefaultCharacteristicId(faced);
        Use(Hero, move);
        Assert.DoesNotContain(tip, Tips);
    }

    [Theory]
    [InlineData(SkillId.Leer, -1)]
    [InlineData(SkillId.MudShot, 0)]
    public void Brute_force_costs_only_attacks_their_added_effects(SkillId move, int stages)
    {
        // Leer's drop in defence is the move's whole purpose and stays. Mud Shot's drop in speed
        // is an extra to its damage and is lost.
        Hero.SetDefaultCharacteristicId(SheerForce);
        Use(Hero, move);
        Assert.Equal(stages, StageSum(Foe));
    }

    [Fact]
    public void A_bounced_status_move_lands_on_its_user()
    {
        Foe.SetDefaultCharacteristicId(MagicBounce);
        Use(Hero, SkillId.Growl);
        Assert.Equal((-1, 0), (Hero.AttackLevel, Foe.AttackLevel));
    }

    [Theory]
    [InlineData(SpeedBoost, 160, 2, true)]
    [InlineData(Moody, 160, 2, true)] // two up and one down each turn
    [InlineData(FrozenZone, 160, 2, true)]
    [InlineData(DarkSpace, 160, 4, true)]
    [InlineData(Berserk, 80, 0, true)]
    [InlineData(Berserk, 79, 2, true)]
    [InlineData(Hydration, 160, 0, false)]
    public void Two_turns_of_paralysis_in_the_rain(Characteristic own, int hp, int stages, bool staysNumb)
    {
        Hero.SetDefaultCharacteristicId(own);
        Hero.Receive(BuffType.Paralysis, Foe);
        // Berserk needs less than half health: 80 of 160 is exactly half and gives nothing, 79
        // gives two stages. The stages are summed, so Moody shows (2 - 1) * 2 = 2.
        SetHp(Hero, hp);
        SetWeather(BattleWeatherType.BWRain);
        PassTurns(2);
        Assert.Equal((stages, staysNumb), (StageSum(Hero), Hero.HasMajorStatus));
    }

    [Theory]
    [InlineData(Drizzle, BattleWeatherType.BWRain, Drizzle, 0)]
    [InlineData(DeltaStream, BattleWeatherType.BWStrongWinds, DeltaStream, 0)]
    [InlineData(Download, BattleWeatherType.BWNONE, Download, 1)]
    [InlineData(Trace, BattleWeatherType.BWNONE, Limber, 0)]
    public void Some_characteristics_act_on_entry(
        Characteristic own,
        BattleWeatherType weather,
        Characteristic after,
        int specialAttack
    )
    {
        Hero.SetDefaultCharacteristicId(own);
        Foe.SetDefaultCharacteristicId(Limber);
        // Download raises special attack here with the foe's two defences equal at 100. Trace ends
        // up with the foe's Limber, which is why the foe's characteristic is set first.
        JxCharacteristicMgr.AppearCharacteristicProc(Hero);
        Assert.Equal((weather, after, specialAttack), (Foe.Weather, Hero.GetCharacteristicId(), Hero.SpecAttackLevel));
    }

    [Theory]
    [InlineData(Moxie, NONE, SkillId.Tackle, 1, 0)]
    [InlineData(Moxie, NONE, SkillId.FellStinger, 4, 0)]
    [InlineData(NONE, Aftermath, SkillId.Tackle, 0, 40)]
    [InlineData(Damp, Aftermath, SkillId.Tackle, 0, 0)]
    [InlineData(NONE, BraveShield, SkillId.Tackle, 0, 32)]
    public void Felling_a_unit_pays_or_costs(Characteristic own, Characteristic faced, SkillId id, int attack, int lost)
    {
        Hero.SetDefaultCharacteristicId(own);
        Foe.SetDefaultCharacteristicId(faced);
        // Damage equal to full health fells the foe in one contact hit. Fell Stinger adds three
        // stages to Moxie's one, Aftermath costs a quarter of 160, or 40, unless Damp prevents it,
        // and Brave Shield costs a fifth, 32.
        Strike(Hero, Foe, FullHp, Move(id, modes: MoveMode.E_MEELEE_ATK));
        Assert.Equal((attack, lost), (Hero.AttackLevel, Lost(Hero)));
    }
}
