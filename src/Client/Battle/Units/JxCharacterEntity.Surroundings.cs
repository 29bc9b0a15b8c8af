namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    /// <summary>Never in a live battle, whose players stand in different places.</summary>
    private static bool IsInSafari =>
        !Battle.IsRealPvp() && JxSceneDataMgr.SharedInstance.IsCurAreaType(AreaType.SceneType_Safari);

    /// <summary>The weather as it counts for this unit.</summary>
    public BattleWeatherType Weather => WeatherMgr.Instance.GetCurrBattleWeather(this);
    private bool IsInSun => Weather.IsSun();
    private bool IsInRain => Weather.IsRain();
    private bool IsInSandstorm => Weather == BattleWeatherType.BWSandstorm;
    private bool IsInHail => Weather == BattleWeatherType.BWHail;

    /// <summary>Every living unit of the other sides, a partner's included.</summary>
    private List<JxCharacterEntity> Others => Battle.GetFightingEnemyList(GetBattleIndex(), true);

    public void WeatherChangeProc(
        BattleWeatherType currWeather,
        BattleWeatherType weather,
        BattleWeatherType lastWeather,
        int duration
    )
    {
        if (currWeather == lastWeather)
            return;
        string? tip = GetCharacteristicId() switch
        {
            Characteristic.Chlorophyll when weather.IsSun() => "BATTLE_DLG_094",
            Characteristic.FlowerGift when weather.IsSun() => "BATTLE_DLG_132",
            Characteristic.SwiftSwim when weather.IsRain() => "BATTLE_DLG_093",
            Characteristic.SandRush when weather == BattleWeatherType.BWSandstorm => "BATTLE_DLG_222",
            _ => null,
        };
        if (tip != null)
            TipAlone(tip);
        if (weather.IsSun())
            RemoveBuffer(BuffType.Freeze);
    }

    /// <summary>Whether any side has this field effect.</summary>
    private static bool IsAnywhere(JxFieldBufferType fieldEffect) => Field.IsExistBuffer(fieldEffect);

    /// <summary>Whether this field effect reaches the unit.</summary>
    public bool IsUnder(JxFieldBufferType fieldEffect) => Field.GetFieldBuffer(this, fieldEffect) != null;

    /// <summary>Whether the unit's side has this field effect, whether or not it reaches the unit.</summary>
    private bool SideHas(JxFieldBufferType fieldEffect) => Field.IsFindBuffer(GetBattleIndex(), fieldEffect);

    private JxCharacterEntity? OpponentWith(Characteristic characteristic) =>
        Battle.GetCurrOpponentByCharacteristic(characteristic, GetBattleIndex());
}
