namespace Fernreach.Client.Battle.Rules;

/// <summary>The context of one attack.</summary>
public partial class JxAttackCntx
{
    public float m_skillPower;

    public JxCharacterProfSkillInfo? m_attackSkillInfo;

    public JxCharacterEntity? m_attackerEntity;
}
