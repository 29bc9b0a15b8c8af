namespace Fernreach.Tables.Creatures;

/// <summary>The finished stats of a creature. The ratings stay 0 until a battle sets them.</summary>
public sealed class JxCharacterAbility
{
    public int m_hp;
    public int m_physicalDmg;
    public int m_magicalDmg;
    public int m_physicalDef;
    public int m_magicalDef;
    public int m_speed;
    public float m_criticalRate;
    public float m_criticalDmg;
    public float m_dodge;
    public float m_block;
    public float m_weaknessAtkRate;
    public float m_penetration;
    public int m_lv;
    public int m_starLv;
    public int m_qualityLv;
}
