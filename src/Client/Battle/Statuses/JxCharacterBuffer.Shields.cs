/*
 * Sizes a status's damage shield as its record's value times the owner's default HP, physical or
 * magical damage, dropping the fraction: 0.3 of 1001 HP gives 300, and other kinds give 0.
 */
namespace Fernreach.Client.Battle.Statuses;

public partial class JxCharacterBuffer
{
    /// <summary>
    /// RestartBuff sets this from ShieldAmount, so a restart replaces whatever was left.
    /// </summary>
    public int m_absorbsDamage;

    [Unused]
    public bool IsHpLimitAbsorbsShieldBuff() => m_info.IsHpLimitAbsorbsShieldBuff();

    [Unused]
    public bool IsPhysicalAtkAbsorbsShieldBuff() => m_info.IsPhysicalAtkAbsorbsShieldBuff();

    [Unused]
    public bool IsMagicalAtkAbsorbsShieldBuff() => m_info.IsMagicalAtkAbsorbsShieldBuff();

    /// <summary>What the status could soak up as it began.</summary>
    private int ShieldAmount() =>
        (int)(
            m_info.m_buffValue
            * Type switch
            {
                BuffType.E_HP_LIMIT_ABSORBS_SHIELD => m_owner.GetDefaultHp(),
                BuffType.E_PHYSICAL_ABSORBS_SHIELD => m_owner.GetDefaultPhysicalDamage(),
                BuffType.E_MAGICAL_ABSORBS_SHIELD => m_owner.GetDefaultMagicalDamage(),
                _ => 0,
            }
        );
}
