/*
 * Plays single moves in a seeded battle and checks the HP, stages, PP, statuses and messages they
 * leave behind. A test usually prepares one or both units, plays moves through Use and compares
 * the result with a figure worked out from the starting 160 HP. Where part of the outcome comes
 * later, the test steps the game loop or passes turns before it looks. Order matters within a
 * test, since the uses share the same units, generator and list of messages.
 */
namespace Fernreach.Client.Tests.Battle;

public class ActionTests : MoveTest
{
    // The hero starts with 100 of 160 HP.
    [Theory]
    [InlineData(SkillId.Recover, 160, 160)]
    [InlineData(SkillId.Rest, 160, 160)]
    [InlineData(SkillId.BellyDrum, 20, 160)]
    [InlineData(SkillId.Substitute, 60, 160)]
    [InlineData(SkillId.PainSplit, 130, 130)]
    [InlineData(SkillId.Endeavor, 100, 100)]
    [InlineData(SkillId.SuperFang, 100, 80)]
    [InlineData(SkillId.FinalGambit, 0, 60)]
    [InlineData(SkillId.Memento, 0, 160)]
    [InlineData(SkillId.HealingWish, 100, 160)]
    [InlineData(SkillId.Counter, 100, 160)]
    public void Moves_that_set_hp_by_their_own_rule(SkillId move, int userHp, int targetHp)
    {
        // With 100 of 160 HP, Belly Drum costs half the maximum (100 - 80 = 20) and Substitute a
        // quarter (100 - 40 = 60). Pain Split levels both at (100 + 160) / 2 = 130, Final Gambit
        // deals the user's 100, leaving 60, and Recover stops at the full 160.
        SetHp(Hero, 100);
        Use(Hero, move);
        Assert.Equal((userHp, targetHp), (Hero.GetCurrHp(), Foe.GetCurrHp()));
    }

    [Theory]
    [InlineData(SkillId.Absorb, 0.5f)]
    [InlineData(SkillId.DrainingKiss, 0.75f)]
    [InlineData(SkillId.DoubleEdge, -1 / 3f)]
    public void Draining_and_recoil_go_by_the_damage_dealt(SkillId move, float share)
    {
        SetHp(Hero, 100);
        Use(Hero, move);
        // Without a loss the next check would pass on a miss. The cast there cuts towards zero: a
        // loss of 40 with a share of -1/3 gives -13, so 87 HP.
        Assert.NotEqual(0, Lost(Foe));
        Assert.Equal(100 + (int)(share * Lost(Foe)), Hero.GetCurrHp());
    }

    [Fact]
    public void Whoever_has_just_half_of_its_health_does_not_trade_it()
    {
        // 80 is exactly half of 160, so paying for Belly Drum would leave nothing. The move has to
        // be refused, with HP and attack stage unchanged.
        SetHp(Hero, 80);
        Use(Hero, SkillId.BellyDrum);
        Assert.Equal((80, 0), (Hero.GetCurrHp(), Hero.AttackLevel));
    }

    [Theory]
    [InlineData(SkillId.Recover)]
    [InlineData(SkillId.Growl)]
    [InlineData(SkillId.Tackle)]
    public void A_move_called_in_sleep_costs_only_the_callers_use(SkillId called)
    {
        SetHp(Hero, 100);
        // Emptying the list leaves the taught move as the only other one that Sleep Talk can pick,
        // whatever the seed.
        Hero.m_activeSkillInfoList = [];
        var move = Teach(Hero, called);
        Hero.Receive(BuffType.Sleep, Foe, turns: 5);
        var talk = Use(Hero, SkillId.SleepTalk);
        Assert.Equal((move.m_maxPPVal, talk.m_maxPPVal - 1), (move.m_currPPVal, talk.m_currPPVal));
    }

    [Fact]
    public void Nobody_is_avenged_who_came_in_fainted()
    {
        // The recruit joins with 0 HP and never falls in this battle, so after the turn count goes
        // up its side must not count it as last turn's loss.
        Recruit(CampType.E_PLAYER, card => card.hp = 0);
        JxBattleDataMgr.m_staTurnCount++;
        Assert.False(Hero.m_playerEntity.IsLastTurnExistDeathEntityOurSide());
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData(EquipmentType.E_MAGIC_KETTLE, false)]
    [InlineData(EquipmentType.E_INC_SKILL_ELEMENT, true)]
    public void Only_what_can_be_lost_is_knocked_off(EquipmentType? held, bool isLost)
    {
        if (held is { } type)
            Hold(Foe, type);
        Use(Hero, SkillId.KnockOff);
        Assert.Equal(isLost, Foe.Has(BuffType.KnockOff));
    }

    [Theory]
    [InlineData(SkillId.Growl, true)]
    [InlineData(SkillId.Spikes, false)]
    public void Only_what_goes_back_is_said_to_be_sent_back(SkillId move, bool isSentBack)
    {
        Foe.SetCurrCharacteristicId(Characteristic.MagicBounce);
        Use(Hero, move);
        Assert.Equal(isSentBack, Tips.Contains("BATTLE_DLG_216"));
    }

    /// <summary>Nothing is said of how hard it hits.</summary>
    [Theory]
    [InlineData(SkillId.ThunderWave, JxRBElementType.E_ELECTRIC, 0)]
    [InlineData(SkillId.ThunderWave, JxRBElementType.E_WATER, 1)]
    [InlineData(SkillId.ThunderWave, JxRBElementType.E_DRAGON, 1)]
    [InlineData(SkillId.SleepPowder, JxRBElementType.E_GRASS, 0)]
    [InlineData(SkillId.WillOWisp, JxRBElementType.E_FIRE, 0)]
    [InlineData(SkillId.Growl, JxRBElementType.E_GHOST, 1)]
    [InlineData(SkillId.HornDrill, JxRBElementType.E_STEEL, 1)]
    [InlineData(SkillId.SonicBoom, JxRBElementType.E_GHOST, 0)]
    public void A_move_that_always_does_the_same_is_marked_only_where_it_does_nothing(
        SkillId move,
        JxRBElementType element,
        float mark
    )
    {
        Foe.m_element1 = Foe.m_defaultElement1 = element;
        // Water is weak to electric moves and dragon resists them, yet both rows expect 1. Only a
        // target that the move cannot affect, such as an electric one for Thunder Wave, brings the
        // mark down to 0.
        Assert.Equal(mark, Effectiveness.Of(Teach(Hero, move), Foe, Hero).Factor);
    }

    [Fact]
    public void A_blow_that_does_nothing_has_no_recoil()
    {
        // A normal move such as Take Down does nothing to a ghost, so there is no damage to take
        // recoil from.
        Foe.m_element1 = JxRBElementType.E_GHOST;
        Use(Hero, SkillId.TakeDown);
        Assert.DoesNotContain("BATTLE_DLG_049", Tips);
        Assert.False(Hero.IsAssuranceEffectived());
    }

    [Fact]
    public void Each_blow_of_a_move_that_misses_says_so()
    {
        // 5000 HP keeps the foe standing through every blow, and the raised evasion makes misses
        // common enough to see all outcomes in twelve seeds.
        Foe.SetDefaultHp(5000);
        Foe.Receive(BuffType.IncreaseDodgeLv, Foe, 2);
        HashSet<int> misses = [];
        for (var seed = 0; seed < 12; seed++)
        {
            JxGameUtils.CreateGameRandom(seed);
            SetHp(Foe, 5000);
            Tips.Clear();
            Use(Hero, SkillId.GearGrind);
            var told = Tips.Count(tip => tip == "BATTLE_DLG_017");
            // The move strikes twice, so the foe is untouched exactly when the miss message came
            // twice.
            Assert.Equal(Foe.GetCurrHp() == 5000, told == 2);
            misses.Add(told);
        }
        // Misses of 0, 1 and 2 must each turn up for some seed; otherwise the loop has not covered
        // the mixed case.
        Assert.Equal(3, misses.Count);
    }

    [Fact]
    public void An_earthquake_is_twice_as_strong_underground()
    {
        Use(Hero, SkillId.Earthquake);
        long above = Lost(Foe);
        // Health is restored so that the second loss is measured from full HP again.
        SetHp(Foe, FullHp);
        Foe.Receive(BuffType.Dig, Foe);
        Use(Hero, SkillId.Earthquake);
        // Both uses draw their own damage spread, so the ratio is only near 2 and gets a margin on
        // either side.
        Assert.InRange((float)Lost(Foe) / above, 1.6f, 2.4f);
    }

    [Fact]
    public void An_explosion_still_hits_and_its_user_faints_once()
    {
        Use(Hero, SkillId.Explosion);
        // Stepping the loop gives the user's death time to play out, so that a second entry in the
        // list of the dead would show up.
        GameLoop.StepFor(2);
        Assert.NotEqual(0, Lost(Foe));
        Assert.Equal(
            (JxEntityBattleState.E_DEAD, 1),
            (Hero.GetBattleState(), Hero.m_playerEntity.m_deadInfoList.Count)
        );
    }

    [Fact]
    public void A_unit_that_impales_itself_on_a_shield_ends_its_action_there()
    {
        Use(Foe, SkillId.SpikyShield);
        // 20 HP is one eighth of 160, just what touching the shield costs. The hero falls from the
        // contact itself, and its blow must not reach the foe.
        SetHp(Hero, 20);
        Use(Hero, SkillId.Tackle);
        GameLoop.StepFor(2);
        Assert.Equal((0, 1), (Lost(Foe), Hero.m_playerEntity.m_deadInfoList.Count));
    }

    [Theory]
    [InlineData(BattleWeatherType.BWNONE, 2)]
    [InlineData(BattleWeatherType.BWIntenseSunlight, 1)]
    public void A_charged_move_is_paid_for_once(BattleWeatherType weather, int turns)
    {
        SetWeather(weather);
        for (var turn = 0; turn < turns; turn++)
        {
            // At the start of each turn the foe is still unhurt, so in plain weather the first use
            // only charges and the second one strikes. In sunshine the single use does both.
            Assert.Equal(0, Lost(Foe));
            Use(Hero, SkillId.SolarBeam);
            PassTurns();
        }
        // Spent reads 1 only if Teach hands back the move already in use, and not a new one with
        // full PP.
        Assert.Equal((1, 1), (Foe.InjuryList.Count, Spent(Teach(Hero, SkillId.SolarBeam))));
    }

    [Theory]
    [InlineData(BattleWeatherType.BWNONE, 1)]
    [InlineData(BattleWeatherType.BWIntenseSunlight, 2)]
    public void Sunshine_doubles_each_growth(BattleWeatherType weather, int stages)
    {
        SetWeather(weather);
        Use(Hero, SkillId.Growth);
        Use(Hero, SkillId.Growth);
        Assert.Equal((2 * stages, 2 * stages, 0), (Hero.AttackLevel, Hero.SpecAttackLevel, StageSum(Foe)));
    }

    [Theory]
    [InlineData(SkillId.Tackle, 6)]
    [InlineData(SkillId.Leer, 0)]
    public void Only_a_critical_blow_enrages(SkillId move, int attackStage)
    {
        Foe.SetDefaultCharacteristicId(Characteristic.AngerPoint);
        // The highest critical stage makes the blow critical without a draw, so Tackle takes the
        // foe straight to stage 6. Leer deals no blow and leaves it at 0.
        Hero.VitalLevel = JxGameUtils.MaxCriticalStage;
        Use(Hero, move);
        Assert.Equal(attackStage, Foe.AttackLevel);
    }

    [Fact]
    public void Retaliation_doubles_what_was_suffered()
    {
        // The larger health pool leaves room for the doubled damage, which would otherwise be cut
        // off at the foe's remaining HP.
        Foe.SetDefaultHp(1000);
        Use(Foe, SkillId.Tackle);
        Use(Hero, SkillId.Counter);
        Assert.Equal(2 * Lost(Hero), Lost(Foe));
    }

    [Fact]
    public void Biding_returns_two_turns_of_damage_twice_over()
    {
        // The first two uses store up what the hero suffers, 30 and then 20. The third releases
        // (30 + 20) * 2 = 100.
        foreach (var damage in (int[])[30, 20])
        {
            Use(Hero, SkillId.Bide);
            Strike(Foe, Hero, damage);
            PassTurns();
        }
        Use(Hero, SkillId.Bide);
        Assert.Equal(100, Lost(Foe));
    }

    [Theory]
    [InlineData(SkillId.SwordsDance)]
    [InlineData(SkillId.Recover)]
    [InlineData(SkillId.Tackle)]
    public void A_mirrored_move_costs_its_owner_nothing(SkillId id)
    {
        var original = Use(Foe, id);
        var mirror = Use(Hero, SkillId.MirrorMove);
        Assert.Equal(2, Tips.Count(tip => tip == "BATTLE_DLG_003"));
        // Each owner pays one PP for its own move. The flag that spares the cost must not remain
        // on the foe's move after it was mirrored.
        Assert.Equal((1, 1, false), (Spent(original), Spent(mirror), original.NoComsumePPValue));
    }

    [Fact]
    public void An_ion_deluge_changes_a_move_for_one_turn()
    {
        Use(Hero, SkillId.IonDeluge);
        // The same move object is read before and after the turn ends, which shows that its
        // element is restored and not changed for good.
        var move = Use(Foe, SkillId.Tackle);
        Assert.Equal(JxRBElementType.E_ELECTRIC, move.Element);
        PassTurns();
        Assert.Equal(JxRBElementType.E_NORMAL, move.Element);
    }

    [Fact]
    public void A_swap_exchanges_stages_whatever_their_sign()
    {
        (Hero.AttackLevel, Hero.SpeedLevel, Foe.AttackLevel, Foe.EvasionLevelValue) = (2, -1, -3, 4);
        Use(Hero, SkillId.HeartSwap);
        // Stages that were not set are 0 and are exchanged as well: the hero's speed goes from -1
        // to 0 while the foe's goes from 0 to -1.
        Assert.Equal((-3, 0, 4), (Hero.AttackLevel, Hero.SpeedLevel, Hero.EvasionLevelValue));
        Assert.Equal((2, -1, 0), (Foe.AttackLevel, Foe.SpeedLevel, Foe.EvasionLevelValue));
    }

    [Fact]
    public void A_projectile_that_never_arrives_strikes_in_the_end()
    {
        var hit = Aim(Move());
        hit.SetTargetEntity(Foe);
        (hit.m_isHit, hit.m_finalDamage) = (true, 10);
        var ends = 0;
        hit.m_destroyCallBack = _ => ends++;
        JxBulletManager.CreateBullet(null, new Vector3(50, 0, 0), hit);
        // At this speed the projectile cannot cover its 50 units in the time stepped. Nothing may
        // happen during the first wait; by the end of the second it must have struck for 10 and
        // called back exactly once.
        hit.m_speed = 0.001f;
        GameLoop.StepFor(2);
        Assert.Equal(0, ends);
        GameLoop.StepFor(2);
        Assert.Equal((1, 10), (ends, Lost(Foe)));
    }

    [Fact]
    public void Nothing_revives_or_afflicts_a_unit_that_has_fainted()
    {
        Hold(Hero, EquipmentType.E_FOCUS_BAND, 1);
        // With 1000 HP the foe outlives the explosion, so its characteristic and item are still
        // there to answer the hero, whose own Focus Band is certain to work if it is asked.
        Foe.SetDefaultHp(1000);
        Foe.SetDefaultCharacteristicId(Characteristic.BraveShield);
        Hold(Foe, EquipmentType.E_COLORFUL_ARMAR);
        Use(Hero, SkillId.Explosion);
        Assert.Equal((0, false), (Hero.GetCurrHp(), Hero.HasMajorStatus));
    }

    [Fact]
    public void A_helpful_move_called_at_random_helps_its_caller()
    {
        int range = Enum.GetNames<SkillId>().Length;
        // Looks for a seed whose first draw picks Swords Dance, and throws if none of the 100,000
        // does. This holds only while Metronome's choice is the first draw after seeding and
        // counts up from ThunderShock over the number of skill names.
        int seed = Enumerable
            .Range(0, 100_000)
            .First(seed => SkillId.ThunderShock + new JxGameRandom(seed).Random(range) == SkillId.SwordsDance);
        JxGameUtils.CreateGameRandom(seed);
        Use(Hero, SkillId.Metronome);
        Assert.Equal((2, 0), (Hero.AttackLevel, Foe.AttackLevel));
    }
}
