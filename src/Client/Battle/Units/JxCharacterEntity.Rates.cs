/*
 * Works out the unit's chances to hit and to dodge as fractions, from its stored rate, equipment,
 * traits and the weather.
 */
using static Fernreach.Tables.Moves.BuffType;

namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    private const float Hundredth = 0.01f;

    // A rate is set either as a fraction or, as a whole number, in hundredths.
    public void SetHitRate(float rate) => m_hitRate = (int)(rate * 100);

    public float GetHitRate()
    {
        // Equipment is added before the traits multiply: 100 stored and 0.05 from equipment give
        // 1.05, and Compoundeyes makes that 1.365. The result is not capped at 1.
        float rate = m_hitRate * Hundredth + GetEquipmentAbilityIncPercent(EquipmentIncAbilityType.E_INC_HIT_RATE);
        if (Has(Characteristic.Compoundeyes))
            rate *= 1.3f;
        if (m_playerEntity.IsOursideExistCharacteristic(Characteristic.VictoryStar))
            rate *= 1.1f;
        return rate;
    }

    public float GetDodge(JxCharacterEntity? attacker)
    {
        bool isVeiled = GetCharacteristicId(attacker) switch
        {
            Characteristic.SandVeil => IsInSandstorm,
            Characteristic.SnowCloak => IsInHail,
            Characteristic.TangledFeet => Has(Confused),
            _ => false,
        };
        // The veil adds a flat 0.2, so 0.05 from equipment becomes 0.25.
        return GetEquipmentAbilityIncPercent(EquipmentIncAbilityType.E_INC_DODGE_CHANCE) + (isVeiled ? 0.2f : 0);
    }
}
