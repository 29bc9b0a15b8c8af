namespace Fernreach.Client.Battle.Units;

/// <summary>The ways to lose HP other than an opponent's hit.</summary>
public enum IndirectDamageType
{
    E_LeechSeedType,
    E_WeatherType,
    E_ConfusionType,
}
