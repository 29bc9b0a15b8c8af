using static Fernreach.Client.Battle.Rules.BattleWeatherType;
using static Fernreach.Tables.Creatures.JxRBElementType;

namespace Fernreach.Client.Battle.Rules;

/// <summary>The battle's one weather: how long it lasts, whom it hurts and what it does to moves.</summary>
public sealed class WeatherMgr
{
    public const int INFINIT_ROUND = -1;

    /// <summary>How many turns the weather of a move or an ordinary characteristic lasts.</summary>
    public const int UsualTurns = 5;

    private const int DamageDivisor = 16;

    private static readonly Dictionary<BattleWeatherType, (string Start, string? End)> Tips = new()
    {
        [BWIntenseSunlight] = ("WEATHER_MSG_TIPS11", null),
        [BWRain] = ("WEATHER_MSG_TIPS2", "WEATHER_MSG_TIPS1"),
        [BWSandstorm] = ("WEATHER_MSG_TIPS3", "WEATHER_MSG_TIPS4"),
        [BWHail] = ("WEATHER_MSG_TIPS5", "WEATHER_MSG_TIPS6"),
        [BWFog] = ("WEATHER_MSG_TIPS9", "WEATHER_MSG_TIPS14"),
        [BWExtremelyHarshSunlight] = ("WEATHER_MSG_TIPS10", null),
        [BWHeavyRain] = ("WEATHER_MSG_TIPS12", null),
        [BWStrongWinds] = ("WEATHER_MSG_TIPS13", null),
    };

    private static WeatherMgr? m_self;

    private readonly BusListeners _listeners = new();
    private BattleWeatherType m_preWeather;
    private BattleWeatherType m_dafaultWeather;
    private BattleWeatherType m_currentWeather;
    private int m_oldRound;
    private int m_durationRound;

    private WeatherMgr() => Init();

    public static WeatherMgr Instance => m_self ??= new();

    /// <summary>
    /// For how many turns the weather stays, with the one that is being played or comes next. The battle's counter is a turn ahead while one is
    /// played, so a weather that comes between two turns stays for one less.
    /// </summary>
    public int TurnsLeft =>
        m_durationRound <= 0
            ? m_durationRound
            : m_durationRound
                + m_oldRound
                - JxBattleDataMgr.m_staTurnCount
                - (JxBattleDataMgr.SharedInstance.IsWaitingForTurnEnd() ? 0 : 1);

    public static bool IsSpecialWeather(BattleWeatherType weatherType) =>
        weatherType is BWExtremelyHarshSunlight or BWHeavyRain or BWStrongWinds;

    /// <summary>Heavy rain puts out fire attacks, and the harshest sun dries up water attacks.</summary>
    public static bool CanUseSkillInWeather(JxSkillInfo skillInfo, JxCharacterEntity entity) =>
        skillInfo.IsStatus
        || (entity.Weather, skillInfo.Element) is not ((BWHeavyRain, E_FIRE) or (BWExtremelyHarshSunlight, E_WATER));

    /// <summary>
    /// Joins the turn events, once however often it is called. Done at start-up, so that in every battle the weather
    /// acts before any unit or status.
    /// </summary>
    public void Init()
    {
        _listeners.Clear();
        _listeners
            .Add<int>(JxMacro.CST_BATTLE_TURN_END, TurnEnd)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, BattleEndToDefatultWeather);
    }

    /// <summary>The weather as it counts for a unit, or for the field when none is given.</summary>
    public BattleWeatherType GetCurrBattleWeather(JxCharacterEntity? owner = null)
    {
        if (m_currentWeather == BWNONE)
            return BWNONE;
        var isCancelled =
            JxCharacteristicMgr
                .GetCurrCharacteristicsInBattle()
                .Any(id => id is Characteristic.CloudNine or Characteristic.AirLock)
            || JxBattleDataMgr.SharedInstance.IsCurrFieldExistInvalidEquipment()
            || owner?.GetCharacteristicId() == Characteristic.ThousandMegaThunder;
        return isCancelled ? BWNONE : m_currentWeather;
    }

    public void SetDafaultWeather(BattleWeatherType weatherType) => m_dafaultWeather = m_currentWeather = weatherType;

    /// <param name="durationRurn">Turns; 0 keeps the duration that was running.</param>
    /// <returns>False when a strong weather refuses to give way.</returns>
    public bool ChangeToWeather(BattleWeatherType weatherType, bool showTip, int durationRurn)
    {
        if (weatherType != BWNONE && !IsSpecialWeather(weatherType) && IsSpecialWeather(m_currentWeather))
            return false;
        if (durationRurn != 0)
            m_durationRound = durationRurn;
        if (weatherType != m_currentWeather)
            (m_preWeather, m_currentWeather) = (m_currentWeather, weatherType);

        // The counter reads 1 only before the first turn, which such a weather must still last through.
        m_oldRound = JxBattleDataMgr.m_staTurnCount == 1 ? 2 : JxBattleDataMgr.m_staTurnCount;
        if (showTip && Tips.TryGetValue(weatherType, out var tips))
            BattleTips.Show(tips.Start);
        AnnounceChange();
        return true;
    }

    /// <summary>Ends the weather and falls back to the default one.</summary>
    public bool RecoverWeather(bool showTip)
    {
        if (showTip && Tips.GetValueOrDefault(m_currentWeather).End is { } key)
            BattleTips.Show(key);
        BattleEndToDefatultWeather();
        AnnounceChange();
        return true;
    }

    public void BattleEndToDefatultWeather() =>
        (m_durationRound, m_preWeather, m_currentWeather) = (0, m_currentWeather, m_dafaultWeather);

    public bool RemoveSpecialWeather(BattleWeatherType weatherType) =>
        weatherType == m_currentWeather && ChangeToWeather(BWNONE, false, 0);

    /// <summary>Ends a weather for good, even when it is the default one.</summary>
    public void ClearWeather(BattleWeatherType weatherType)
    {
        if (weatherType != m_currentWeather)
            return;
        SetDafaultWeather(BWNONE);
        RecoverWeather(true);
    }

    [Unused]
    public void WeatherBattleRoundHandle(int round)
    {
        if (IsTimed && m_durationRound + m_oldRound < round)
            RecoverWeather(true);
    }

    public void TurnEnd(int curround)
    {
        var units = JxBattleDataMgr.SharedInstance.GetFightingEntityList();
        if (units.Count == 0)
            return;

        var weather = GetCurrBattleWeather();
        foreach (var unit in units.Where(unit => !IsSheltered(unit)))
        {
            if (weather == BWSandstorm)
                BlowSandAt(unit);
            else if (weather == BWHail)
                DropHailOn(unit);
        }

        var turnsLeft = m_durationRound + m_oldRound - curround - 1;
        if (IsTimed && turnsLeft <= 0)
            RecoverWeather(true);
        if (m_currentWeather != BWNONE)
            Messenger.Broadcast(
                JxMacro.WEATHER_TURN_UPDATE,
                m_currentWeather,
                m_durationRound == INFINIT_ROUND ? INFINIT_ROUND : m_durationRound + m_oldRound - curround - 1
            );
    }

    /// <summary>Changes the power and accuracy of the copy of a move that is being used.</summary>
    public void WeatherAffectToAttackSkill(JxSkillInfo skill, JxCharacterEntity owner)
    {
        const float certain = JxBattleDataMgr.CST_MUST_BE_HITTED_HIT_RATE;
        var weather = GetCurrBattleWeather(owner);
        var isSolarBeam = skill.Id == SkillId.SolarBeam;
        switch (weather, skill.Element)
        {
            case (BWExtremelyHarshSunlight, E_WATER) or (BWHeavyRain, E_FIRE):
                skill.m_hitRate = 0;
                break;
            case (BWIntenseSunlight, E_WATER) or (BWRain, E_FIRE):
            case (BWRain or BWSandstorm or BWHail, _) or (BWHeavyRain, not E_WATER) when isSolarBeam:
                skill.m_skillPower *= 0.5f;
                break;
            case (BWIntenseSunlight or BWExtremelyHarshSunlight, E_FIRE) or (BWRain or BWHeavyRain, E_WATER):
                skill.m_skillPower *= 1.5f;
                break;
        }

        if (skill.Id == SkillId.Blizzard && weather == BWHail)
            skill.m_hitRate = certain;
        else if (skill.Id == SkillId.Thunder && weather.IsSun())
            skill.m_hitRate = 0.5f;
        else if (skill.Id == SkillId.Thunder && weather.IsRain())
        {
            skill.m_hitRate = weather == BWHeavyRain ? certain : 1;
            skill.m_modeList.Add((int)MoveMode.E_MUST_HIT);
        }
    }

    public void WeatherAffectToSelfBuffer(JxSkillInfo skill, JxCharacterEntity owner)
    {
        if (skill.Id != SkillId.Growth || !GetCurrBattleWeather(owner).IsSun())
            return;
        foreach (var status in skill.m_buffInfoList.Take(2))
            status.m_buffValue *= 2;
    }

    /// <summary>Whether the weather spares a move its turn of charging.</summary>
    public bool WeatherAffectFocusEnegrySkill(JxSkillInfo skill) =>
        skill.Id == SkillId.SolarBeam && GetCurrBattleWeather() == BWIntenseSunlight;

    public bool IsAffectWeatherBall() => Tips.ContainsKey(GetCurrBattleWeather());

    private bool IsTimed => m_currentWeather != m_dafaultWeather && m_durationRound > 0;

    private void AnnounceChange() =>
        Messenger.Broadcast(
            JxMacro.WEATHER_CHANGE,
            m_currentWeather,
            GetCurrBattleWeather(),
            m_preWeather,
            m_durationRound
        );

    private static bool IsSheltered(JxCharacterEntity unit) =>
        unit.GetCharacteristicId()
            is Characteristic.MagicGuard
                or Characteristic.Overcoat
                or Characteristic.ThousandMegaThunder
        || unit.Has(BuffType.Dig)
        || unit.Has(BuffType.Dive)
        || (
            unit.m_eCamp == CampType.E_ENEMY
            && JxBattleDataMgr.SharedInstance.GetCurrInstanceType()
                is JxInstanceType.E_TYPE_MYTHICAL
                    or JxInstanceType.E_TYPE_GUILD
        );

    private static void BlowSandAt(JxCharacterEntity unit)
    {
        var isAtHome =
            unit.GetCharacteristicId() is Characteristic.SandVeil or Characteristic.SandRush or Characteristic.SandForce
            || unit.Is(E_GROUND)
            || unit.Is(E_ROCK)
            || unit.Is(E_STEEL);
        if (!isAtHome)
            Batter(unit, "WEATHER_MSG_TIPS7");
    }

    private static void DropHailOn(JxCharacterEntity unit)
    {
        if (unit.Has(Characteristic.SnowCloak) || (unit.Is(E_ICE) && !unit.Has(Characteristic.SlushRush)))
            return;
        if (unit.Has(Characteristic.IceBody))
            unit.TipAlone("BATTLE_DLG_129");
        else
            Batter(unit, "WEATHER_MSG_TIPS8");
    }

    private static void Batter(JxCharacterEntity unit, string tipKey)
    {
        unit.WearDown(unit.GetDefaultHp() / DamageDivisor, IndirectDamageType.E_WeatherType);
        unit.TipAlone(tipKey);
        unit.FaintIfSpent();
    }
}
