namespace Fernreach.Client.Battle.Units;

// Statuses that soak up a share of the damage. No move gives one yet, and no hit asks for one.
[Unused]
public partial class JxCharacterEntity
{
    public AbsorbsDamageCntx? m_absorbsDamageCntx;

    public JxCharacterBuffer? FindHpLimitAbsorbsShieldBuffer() => FindBuffer(BuffType.E_HP_LIMIT_ABSORBS_SHIELD);

    public JxCharacterBuffer? FindPhysicalAbsorbsShieldBuffer() => FindBuffer(BuffType.E_PHYSICAL_ABSORBS_SHIELD);

    public JxCharacterBuffer? FindMagicalAbsorbsShieldBuffer() => FindBuffer(BuffType.E_MAGICAL_ABSORBS_SHIELD);

    /// <returns>The damage that gets past the unit's shield, if it has one.</returns>
    public int DoAbsorbsBufferDecHp(int realDamage, bool isPhysical)
    {
        var shield = FindHpLimitAbsorbsShieldBuffer()
            ?? (isPhysical ? FindPhysicalAbsorbsShieldBuffer() : FindMagicalAbsorbsShieldBuffer());
        return shield is null ? realDamage : DoAbsorbsBufferDecHp(realDamage, shield);
    }

    public int DoAbsorbsBufferDecHp(int damage, JxCharacterBuffer buffer)
    {
        var info = buffer.GetInfo();
        m_absorbsDamageCntx = new()
        {
            m_buffType = info.m_buffType,
            m_absorbsDamage = (int)(info.m_buffValue * damage),
        };
        return damage - m_absorbsDamageCntx.m_absorbsDamage;
    }

    public void RemovePhysicalAbsorbsShieldBuff() => EndStatus(FindPhysicalAbsorbsShieldBuffer());

    public void RemoveMagicalAbsorbsShieldBuff() => EndStatus(FindMagicalAbsorbsShieldBuffer());

    public void RemoveHpAbsorbsShieldBuff() => EndStatus(FindHpLimitAbsorbsShieldBuffer());

    /// <summary>What a shield took off the last damage.</summary>
    [Unused]
    public class AbsorbsDamageCntx
    {
        public int m_buffType;
        public int m_finalDamage;
        public int m_absorbsDamage;
    }
}
