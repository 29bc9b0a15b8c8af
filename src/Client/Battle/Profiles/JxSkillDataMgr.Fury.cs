namespace Fernreach.Client.Battle.Profiles;

// What fills the gauge of a super move, as shares of the whole. No battle has one yet.
[Unused]
public sealed partial class JxSkillDataMgr
{
    public const float CST_MAX_SUPER_SKILL_FURY = 1000;
    private JxLocalFuryGenInfo Fury => m_table.m_superKillFuryGenInfo ?? new();

    public float GetNormalAttackFury() => Fury.m_normalAtkAdd / CST_MAX_SUPER_SKILL_FURY;

    public float GetCriticalAttackFury() => GetNormalAttackFury();

    public float GetNormalSkillFury() => Fury.m_normalSkillAdd / CST_MAX_SUPER_SKILL_FURY;

    public float GetKillFury() => GetNormalSkillFury();

    public float GetCombineSkillFury() => Fury.m_combineSkillAdd / CST_MAX_SUPER_SKILL_FURY;

    public float GetBeHitedFury(float damage, long defaultHp) => damage / defaultHp;
}
