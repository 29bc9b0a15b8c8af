/*
 * Keeps a unit's rates as whole hundredths and turns them back into fractions on reading. The
 * critical getters add to the stored rate what three lists contribute: the unit's own statuses,
 * its passive ones and those shared by its camp. Each list converts implicitly to StatusValues,
 * whose Sum picks out the entries of one or two types, so the same bonus methods serve live
 * statuses and table rows alike.
 */
using static Fernreach.Tables.Moves.BuffType;

namespace Fernreach.Client.Battle.Units;

// The rates that a species' row carries, in hundredths, and what statuses add to them. A hit is decided by stages instead.
public partial class JxCharacterEntity
{
    /// <summary>
    /// Whole hundredths, here and in the fields below: 25 stands for a rate of 0.25.
    /// </summary>
    public int m_criticalChance;
    public int m_criticalDamage;
    public int m_dodge;
    public int m_weaknessAtkRate;
    public int m_block;
    public int m_penetration;

    [Unused]
    public void SetHitRate(int hundredths) => m_hitRate = hundredths;

    /// <summary>
    /// The cast drops what is finer than a hundredth, so 0.255 is kept as 25. The argument's type
    /// picks the overload: SetDodge(1f) stores 100, but SetDodge(1) stores 1. The same goes for the
    /// other pairs of setters below.
    /// </summary>
    public void SetDodge(float rate) => m_dodge = (int)(rate * 100);

    [Unused]
    public void SetDodge(int hundredths) => m_dodge = hundredths;

    public void SetWeaknessAtkRate(float rate) => m_weaknessAtkRate = (int)(rate * 100);

    [Unused]
    public void SetWeaknessAtkRate(int hundredths) => m_weaknessAtkRate = hundredths;

    public void SetBlock(float rate) => m_block = (int)(rate * 100);

    [Unused]
    public void SetBlock(int hundredths) => m_block = hundredths;

    public void SetPenetration(float rate) => m_penetration = (int)(rate * 100);

    [Unused]
    public void SetPenetration(int hundredths) => m_penetration = hundredths;

    public void SetCriticalChance(float rate) => m_criticalChance = (int)(rate * 100);

    [Unused]
    public void SetCriticalChance(int hundredths) => m_criticalChance = hundredths;

    public void SetCriticalDamage(float rate) => m_criticalDamage = (int)(rate * 100);

    [Unused]
    public void SetCriticalDamage(int hundredths) => m_criticalDamage = hundredths;

    [Unused]
    public float GetWeaknessAtkRate() => m_weaknessAtkRate * Hundredth;

    [Unused]
    public float GetBlock() => m_block * Hundredth;

    [Unused]
    public float GetPenetration() => m_penetration * Hundredth;

    [Unused]
    public float GetSpeedBonus() => Has(Paralysis) ? -0.25f : 0;

    /// <summary>
    /// Status values are added without scaling, so they must already be fractions: a stored 25 and
    /// one matching status of 0.1 give 0.35. The result is not capped.
    /// </summary>
    [Unused]
    public float GetCriticalChance() =>
        m_criticalChance * Hundredth
        + GetCriticalChanceBonus(m_buffList)
        + GetCriticalChanceBonus(m_passiveBuffList)
        + GetCriticalChanceBonus(Battle.GetSharedBuffList(m_eCamp));

    [Unused]
    public float GetCriticalDamage() =>
        m_criticalDamage * Hundredth
        + GetCriticalDamageBonus(m_buffList)
        + GetCriticalDamageBonus(m_passiveBuffList)
        + GetCriticalDamageBonus(Battle.GetSharedBuffList(m_eCamp));

    /// <summary>
    /// Net effect of both types: a raise of 0.3 and a reduction of 0.1 give 0.2. The lowering
    /// status carries a positive value, which Sum subtracts.
    /// </summary>
    [Unused]
    public static float GetPhysicalDamageBonus(StatusValues statuses) =>
        statuses.Sum(E_INCREASE_PHYSICAL_ATTACK, E_REDUCE_PHYSICAL_ATTACK);

    [Unused]
    public static float GetPhysicalDefendBonus(StatusValues statuses) =>
        statuses.Sum(E_INCREASE_PHYSICAL_DEFEND, E_REDUCE_PHYSICAL_DEFEND);

    [Unused]
    public static float GetMagicalDamageBonus(StatusValues statuses) =>
        statuses.Sum(E_INCREASE_MAGICAL_ATTACK, E_REDUCE_MAGICAL_ATTACK);

    [Unused]
    public static float GetMagicalDefendBonus(StatusValues statuses) =>
        statuses.Sum(E_INCREASE_MAGICAL_DEFEND, E_REDUCE_MAGICAL_DEFEND);

    [Unused]
    public static float GetHitRateBonus(StatusValues statuses) => statuses.Sum(E_INCREASE_HIT_RATE, E_REDUCE_HIT_RATE);

    /// <summary>
    /// Has no lowering type, so Sum gets null for it, which equals no entry's type.
    /// </summary>
    [Unused]
    public static float GetCriticalChanceBonus(StatusValues statuses) => statuses.Sum(E_INCREASE_CRITICAL_CHANCE);

    [Unused]
    public static float GetCriticalDamageBonus(StatusValues statuses) => statuses.Sum(E_INCREASE_CRITICAL_DAMAGE);

    /// <summary>The types and values of a list of statuses, whether a unit carries them or they are table rows.</summary>
    [Unused]
    public readonly struct StatusValues(IEnumerable<(BuffType Type, float Value)> entries)
    {
        /// <summary>
        /// The query is deferred: the list is walked when Sum runs, not at the conversion, so it
        /// should not be changed in between.
        /// </summary>
        public static implicit operator StatusValues(List<JxCharacterBuffer> statuses) =>
            new(statuses.Select(status => (status.GetInfo().Type, status.GetInfo().m_buffValue)));

        /// <summary>
        /// Rows hold the type as a number; the cast does not check that it is a defined BuffType,
        /// and an undefined one simply matches nothing in Sum.
        /// </summary>
        public static implicit operator StatusValues(List<JxLocalBuffInfo> rows) =>
            new(rows.Select(row => ((BuffType)row.m_buffType, row.m_propertyValue)));

        /// <summary>
        /// Starts from zero, so an empty list or one without matches gives 0. Several entries of
        /// the same type add up.
        /// </summary>
        public float Sum(BuffType raising, BuffType? lowering = null) =>
            entries.Aggregate(0f, (sum, entry) => entry.Type == raising ? sum + entry.Value
                : entry.Type == lowering ? sum - entry.Value
                : sum);
    }
}
