namespace Fernreach.Client.Battle.Rules;

/// <summary>The weathers of a battle. The last three are the strong ones, which no ordinary weather replaces.</summary>
public enum BattleWeatherType
{
    BWNONE = 0,
    BWIntenseSunlight = 900100001,
    BWRain = 900100002,
    BWSandstorm = 900100003,
    BWHail = 900100004,
    BWFog = 900100005,
    BWExtremelyHarshSunlight = 900100006,
    BWHeavyRain = 900100007,
    BWStrongWinds = 900100008,
}

/// <summary>The weathers that most rules treat alike.</summary>
public static class WeatherFamilies
{
    public static bool IsSun(this BattleWeatherType weather) =>
        weather is BattleWeatherType.BWIntenseSunlight or BattleWeatherType.BWExtremelyHarshSunlight;

    public static bool IsRain(this BattleWeatherType weather) =>
        weather is BattleWeatherType.BWRain or BattleWeatherType.BWHeavyRain;
}
