using static Fernreach.Tables.Moves.BuffType;

namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    private const float Hundredth = 0.01f;

    // A rate is set either as a fraction or, as a whole number, in hundredths.
    public void SetHitRate(float rate) => m_hitRate = (int)(rate * 100);

    public void SetHitRate(int hundredths) => m_hitRate = hundredths;

    public void SetDodge(float rate) => m_dodge = (int)(rate * 100);

    public void SetDodge(int hundredths) => m_dodge = hundredths;

    public void SetWeaknessAtkRate(float rate) => m_weaknessAtkRate = (int)(rate * 100);

    public void SetWeaknessAtkRate(int hundredths) => m_weaknessAtkRate = hundredths;

    public void SetBlock(float rate) => m_block = (int)(rate * 100);

    public void SetBlock(int hundredths) => m_block = hundredths;

    public void SetPenetration(float rate) => m_penetration = (int)(rate * 100);

    public void SetPenetration(int hundredths) => m_penetration = hundredths;

    public void SetCriticalChance(float rate) => m_criticalChance = (int)(rate * 100);

    public void SetCriticalChance(int hundredths) => m_criticalChance = hundredths;

    public void SetCriticalDamage(float rate) => m_criticalDamage = (int)(rate * 100);

    public void SetCriticalDamage(int hundredths) => m_criticalDamage = hundredths;

    public float GetHitRate()
    {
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
        return GetEquipmentAbilityIncPercent(EquipmentIncAbilityType.E_INC_DODGE_CHANCE) + (isVeiled ? 0.2f : 0);
    }

    public static float GetPhysicalDamageBonus(StatusValues statuses) =>
        statuses.Sum(E_INCREASE_PHYSICAL_ATTACK, E_REDUCE_PHYSICAL_ATTACK);

    public static float GetPhysicalDefendBonus(StatusValues statuses) =>
        statuses.Sum(E_INCREASE_PHYSICAL_DEFEND, E_REDUCE_PHYSICAL_DEFEND);

    public static float GetMagicalDamageBonus(StatusValues statuses) =>
        statuses.Sum(E_INCREASE_MAGICAL_ATTACK, E_REDUCE_MAGICAL_ATTACK);

    public static float GetMagicalDefendBonus(StatusValues statuses) =>
        statuses.Sum(E_INCREASE_MAGICAL_DEFEND, E_REDUCE_MAGICAL_DEFEND);

    public static float GetHitRateBonus(StatusValues statuses) => statuses.Sum(E_INCREASE_HIT_RATE, E_REDUCE_HIT_RATE);

    public static float GetCriticalChanceBonus(StatusValues statuses) => statuses.Sum(E_INCREASE_CRITICAL_CHANCE);

    public static float GetCriticalDamageBonus(StatusValues statuses) => statuses.Sum(E_INCREASE_CRITICAL_DAMAGE);

    /// <summary>The types and values of a list of statuses, whether a unit carries them or they are table rows.</summary>
    public readonly struct StatusValues(IEnumerable<(BuffType Type, float Value)> entries)
    {
        public static implicit operator StatusValues(List<JxCharacterBuffer> statuses) =>
            new(statuses.Select(status => (status.GetInfo().Type, status.GetInfo().m_buffValue)));

        public static implicit operator StatusValues(List<JxLocalBuffInfo> rows) =>
            new(rows.Select(row => ((BuffType)row.m_buffType, row.m_propertyValue)));

        public float Sum(BuffType raising, BuffType? lowering = null) =>
            entries.Aggregate(0f, (sum, entry) => entry.Type == raising ? sum + entry.Value
                : entry.Type == lowering ? sum - entry.Value
                : sum);
    }
}
