/*
 * Covers what lies over the battle and not on one unit: the weather, and field effects such as
 * screens, rooms and hazards. Both are kept by shared managers that outlive a single call, so a
 * test sets the weather or lays an effect, then moves the turn on or calls the one rule it is
 * after. The turn helpers of the base class drive the countdowns. Some tests also hold the texts
 * shown to the player against what the rules really do.
 */
using static Fernreach.Client.Battle.Rules.BattleWeatherType;
using static Fernreach.Client.Battle.Rules.JxFieldBufferType;
using static Fernreach.Tables.Creatures.JxRBElementType;
using static Fernreach.Tables.Moves.Characteristic;

namespace Fernreach.Client.Tests.Battle;

public class FieldTests : MoveTest
{
    private static WeatherMgr Weather => WeatherMgr.Instance;

    [Fact]
    public void Weather_of_five_turns_counts_down_and_ends()
    {
        List<int> turnsLeft = [];
        // The listener is added before the move so that no report is missed. The expected list has
        // neither 5 nor 0: setting the weather reports nothing, and the fifth turn end clears it
        // without a last count.
        Messenger.AddListener<BattleWeatherType, int>(JxMacro.WEATHER_TURN_UPDATE, (_, left) => turnsLeft.Add(left));
        Use(Hero, SkillId.RainDance);
        PassTurns(5);
        Assert.Equal([4, 3, 2, 1], turnsLeft);
        Assert.Equal(BWNONE, Weather.GetCurrBattleWeather());
    }

    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 4)]
    public void A_weather_stays_for_as_many_turns_as_it_tells(bool isBetweenTurns, int turns)
    {
        // The same five turns leave 5 when set within an open turn and 4 when set between two
        // turns.
        JxBattleDataMgr.TurnStartProc();
        if (isBetweenTurns)
            JxBattleDataMgr.TurnEndProc();
        Weather.ChangeToWeather(BWRain, false, 5);
        Assert.Equal(turns, Weather.TurnsLeft);
        // Each pass ends exactly one turn and checks that the rain is still there just before. A
        // turn is started only if none is open, because in the first row the turn from above is
        // still waiting for its end and a second start would count it twice.
        for (; turns > 0; turns--)
        {
            Assert.Equal(BWRain, Weather.GetCurrBattleWeather());
            if (!JxBattleDataMgr.SharedInstance.IsWaitingForTurnEnd())
                JxBattleDataMgr.TurnStartProc();
            JxBattleDataMgr.TurnEndProc();
        }
        Assert.Equal(BWNONE, Weather.GetCurrBattleWeather());
    }

    [Fact]
    public void A_fainted_creature_loses_its_weather_and_its_say_in_the_turns_at_once()
    {
        Foe.SetCurrCharacteristicId(PrimordialSea);
        // The item acts turn by turn, which gives the fainted unit something that could still run
        // when the next turn starts.
        Hold(Foe, EquipmentType.E_ADD_AB_LV_TURN_BY_TURN);
        SetWeather(BWHeavyRain);

        Foe.SetCurrHp(0, updateview: true, checkDead: true);

        Assert.Equal(BWNONE, Weather.GetCurrBattleWeather());
        // A draw moves the seed, so an equal seed after the turn start shows that nothing took a
        // random number, the fainted unit's item included.
        long generator = JxGameUtils.F_GetRandomSeed();
        JxBattleDataMgr.TurnStartProc();
        Assert.Equal(generator, JxGameUtils.F_GetRandomSeed());
    }

    [Fact]
    public void A_field_effect_names_the_team_that_it_shields_or_threatens_as_the_player_sees_it()
    {
        // Short texts replace the real ones, so the test depends on which team is filled in and
        // not on the wording of the tables.
        Localization.Install(
            "Teams",
            new Dictionary<string, string>
            {
                ["BATTLE_DLG_FIELD_BUFF_6001"] = "It shields {0}",
                ["BATTLE_DLG_FIELD_BUFF_6013"] = "It threatens {0}",
                ["BATTLE_YOUR_TEAM"] = "yours",
                ["BATTLE_OTHER_TEAM"] = "theirs",
            }
        );
        // Both sides cast both effects, since the name depends on two things: a screen names the
        // caster's own team and spikes the opposite one, and each is then told from the player's
        // side. The foe's spikes therefore threaten "yours".
        foreach (var caster in new[] { Hero, Foe })
        {
            Lay(caster, JxFieldBuffer_Reflect);
            Lay(caster, JxFieldBuffer_Spikes);
        }
        Assert.Equal(["It shields yours", "It threatens theirs", "It shields theirs", "It threatens yours"], Tips);
    }

    [Theory]
    [InlineData(BWRain, BWHeavyRain)]
    [InlineData(BWStrongWinds, BWStrongWinds)]
    [InlineData(BWNONE, BWNONE)]
    public void A_strong_weather_gives_way_only_to_another_or_to_none(BattleWeatherType next, BattleWeatherType result)
    {
        // Plain rain is refused and heavy rain stays, strong winds replace it, and BWNONE still
        // clears it, so the end of a strong weather isn't blocked by its own rule.
        SetWeather(BWHeavyRain);
        SetWeather(next);
        Assert.Equal(result, Weather.GetCurrBattleWeather());
    }

    [Theory]
    [InlineData(BWSandstorm, E_NORMAL, NONE, 10)]
    [InlineData(BWSandstorm, E_STEEL, NONE, 0)]
    [InlineData(BWSandstorm, E_NORMAL, CloudNine, 0)]
    [InlineData(BWHail, E_ICE, NONE, 0)]
    [InlineData(BWHail, E_ICE, SlushRush, 10)]
    [InlineData(BWHail, E_NORMAL, Overcoat, 0)]
    public void Sand_and_hail_hurt_at_the_end_of_the_turn(
        BattleWeatherType weather,
        JxRBElementType type,
        Characteristic own,
        int lost
    )
    {
        Hero.m_element1 = type;
        Hero.SetDefaultCharacteristicId(own);
        SetWeather(weather);
        // The damage falls at the end of the turn and is a sixteenth of full HP, 160 / 16 = 10.
        EndTurn();
        Assert.Equal(lost, Lost(Hero));
    }

    [Theory]
    [InlineData(BWSandstorm)]
    [InlineData(BWHail)]
    public void The_weather_card_names_the_elements_that_are_spared(BattleWeatherType weather)
    {
        SetWeather(weather);
        var elements = Enum.GetValues<JxRBElementType>().Where(element => element is >= E_NORMAL and < E_ALL).ToList();

        // Both lists are filtered from the same source and keep its order, so they can be compared
        // as they are. A card that leaves out a spared element fails as surely as one that names
        // too many.
        Assert.Equal(
            elements.FindAll(IsSpared),
            elements.FindAll(element => CardOf(weather).Contains(NameOf(element)))
        );

        // The rule is found out by playing it: HP is refilled first, or the loss of an earlier
        // element would count again. Each call ends a turn, so the weather must outlast the whole
        // list, or the remaining elements would look spared.
        bool IsSpared(JxRBElementType element)
        {
            SetHp(Hero, FullHp);
            Hero.m_element1 = element;
            EndTurn();
            return Lost(Hero) == 0;
        }

        static string NameOf(JxRBElementType element) => Localization.Get($"ELEMENT_TYPE_EX_{(int)element}");
    }

    [Fact]
    public void Fog_halves_what_sunlight_heals_as_its_card_says()
    {
        // Starting from 1 HP leaves room for the whole healing. Half of full HP is halved again by
        // the fog, so 160 / 4 = 40 is added.
        SetHp(Hero, 1);
        SetWeather(BWFog);

        Use(Hero, SkillId.Synthesis);

        Assert.Equal(1 + FullHp / 4, Hero.GetCurrHp());
        Assert.Contains("heal half as much", CardOf(BWFog));
    }

    [Theory]
    [InlineData(BWIntenseSunlight, SkillId.Ember, E_FIRE, 60, 1)]
    [InlineData(BWIntenseSunlight, SkillId.Surf, E_WATER, 20, 1)]
    [InlineData(BWIntenseSunlight, SkillId.Thunder, E_ELECTRIC, 40, 0.5f)]
    [InlineData(BWIntenseSunlight, SkillId.SolarBeam, E_GRASS, 40, 1)]
    [InlineData(BWRain, SkillId.SolarBeam, E_GRASS, 20, 1)]
    [InlineData(BWRain, SkillId.Ember, E_FIRE, 20, 1)]
    [InlineData(BWRain, SkillId.Surf, E_WATER, 60, 1)]
    [InlineData(BWHeavyRain, SkillId.Ember, E_FIRE, 40, 0)]
    [InlineData(BWHeavyRain, SkillId.Thunder, E_ELECTRIC, 40, 10)]
    [InlineData(BWHail, SkillId.Blizzard, E_ICE, 40, 10)]
    public void Weather_changes_power_and_accuracy(
        BattleWeatherType weather,
        SkillId id,
        JxRBElementType element,
        float power,
        float accuracy
    )
    {
        SetWeather(weather);
        var move = Move(id, element);
        // Power and accuracy are changed in the record that is passed in. The moves start at 40
        // and 1: a favoured element gets 60 and a hindered one 20. Heavy rain stops Ember through
        // an accuracy of 0 and leaves its power alone.
        Weather.WeatherAffectToAttackSkill(move, Hero);
        Assert.Equal((power, accuracy), (move.m_skillPower, move.m_hitRate));
    }

    [Theory]
    [InlineData(JxFieldBuffer_Reflect, 1, true, false)]
    [InlineData(JxFieldBuffer_Spikes, 1, false, true)]
    [InlineData(JxFieldBuffer_Gravity, 2, true, true)]
    [InlineData(JxFieldBuffer_TrickRoom, 1, true, true)]
    [InlineData(JxFieldBuffer_TrickRoom, 2, false, false)]
    [InlineData(JxFieldBuffer_WonderRoom, 2, false, false)]
    public void An_effect_lies_where_its_kind_belongs_until_its_turns_are_up(
        JxFieldBufferType effect,
        int times,
        bool onOwnSide,
        bool opposite
    )
    {
        // Laying the same effect again is not the same for all kinds: Gravity stays, whereas a
        // second Trick Room or Wonder Room lifts the first.
        for (var i = 0; i < times; i++)
            Lay(Hero, effect, turns: 2);
        PassTurns();
        Assert.Equal((onOwnSide, opposite), (Hero.IsUnder(effect), Foe.IsUnder(effect)));
        PassTurns();
        Assert.False(Field.IsExistBuffer(effect));
    }

    [Fact]
    public void Spikes_are_laid_under_a_unit_that_hovers()
    {
        // Hovering doesn't keep the hazard off the unit's side. Whether it hurts is settled when a
        // unit comes in, as the next test shows.
        Foe.SetDefaultCharacteristicId(Levitate);
        Use(Hero, SkillId.Spikes);
        Assert.True(Foe.IsUnder(JxFieldBuffer_Spikes));
    }

    [Theory]
    [InlineData(JxFieldBuffer_Spikes, 1, E_NORMAL, NONE, 20, false)]
    [InlineData(JxFieldBuffer_Spikes, 4, E_NORMAL, NONE, 60, false)]
    [InlineData(JxFieldBuffer_Spikes, 1, E_FLYING, NONE, 0, false)]
    [InlineData(JxFieldBuffer_Spikes, 1, E_NORMAL, ThousandMegaThunder, 0, false)]
    [InlineData(JxFieldBuffer_StealthRock, 2, E_FLYING, NONE, 40, false)]
    [InlineData(JxFieldBuffer_StealthRock, 1, E_FLYING, MagicGuard, 0, false)]
    [InlineData(JxFieldBuffer_ToxicSpikes, 1, E_NORMAL, NONE, 0, true)]
    [InlineData(JxFieldBuffer_ToxicSpikes, 1, E_POISON, NONE, 0, false)]
    public void Hazards_meet_a_unit_that_comes_in(
        JxFieldBufferType hazard,
        int layers,
        JxRBElementType type,
        Characteristic own,
        int lost,
        bool isPoisoned
    )
    {
        Foe.m_element1 = type;
        Foe.SetDefaultCharacteristicId(own);
        // The hero lays the hazards, so they lie on the foe's side. One layer of Spikes costs 20
        // and four cost 60, so the fourth adds nothing to the 3 x 20.
        for (var i = 0; i < layers; i++)
            Lay(Hero, hazard);
        // Calls the arrival step alone, without a real switch, so the HP lost comes from the
        // hazards.
        Field.DoAppearProc(Foe, isBatonPass: false);
        Assert.Equal((lost, isPoisoned), (Lost(Foe), Foe.Has(BuffType.Poison)));
    }

    private static string CardOf(BattleWeatherType weather)
    {
        // The scene table is loaded before the lookup so that this works in any test order. A
        // weather without a row fails here with a null reference.
        JxSceneDataMgr.SharedInstance.LoadLocalSceneData();
        return JxSceneDataMgr.SharedInstance.GetLocalWeatherInfo((int)weather)!.m_weatherDesc;
    }
}
