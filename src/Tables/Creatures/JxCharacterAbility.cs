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
    public int m_lv = 1;
    public int m_starLv = 1;
    public int m_qualityLv = 1;

    /// <summary>The six stats, in the order in which windows list them.</summary>
    public int[] Six() => [m_hp, m_physicalDmg, m_physicalDef, m_magicalDmg, m_magicalDef, m_speed];

    /// <summary>Takes the stats of an enemy whose row gives a fixed gain per level.</summary>
    public void SetData(JxLocalEnemyInfo enemyInfo)
    {
        var bases = enemyInfo.m_abilityInfo ?? new();
        m_lv = enemyInfo.m_lv;
        m_hp = (int)At(bases.m_hp, bases.m_hpInc);
        m_physicalDmg = (int)At(bases.m_physicalDmg, bases.m_physicalDmgInc);
        m_magicalDmg = (int)At(bases.m_magicalDmg, bases.m_magicalDmgInc);
        m_physicalDef = (int)At(bases.m_physicalDef, bases.m_physicalDefInc);
        m_magicalDef = (int)At(bases.m_magicalDef, bases.m_magicalDefInc);
        m_speed = (int)At(bases.m_speed, bases.m_speedInc);
        m_criticalRate = At(bases.m_criticalRate, bases.m_criticalRateInc);
        m_criticalDmg = At(bases.m_criticalDmg, bases.m_criticalDmgInc);
        m_dodge = At(bases.m_dodge, bases.m_dodgeInc);
        m_block = At(bases.m_block, bases.m_blockInc);
        m_weaknessAtkRate = At(bases.m_weaknessAtk, bases.m_weaknessAtkInc);
        m_penetration = At(bases.m_penetration, bases.m_penetrationInc);

        float At(float first, float increase) => StatModel.Linear(first, increase, m_lv);
    }
}
