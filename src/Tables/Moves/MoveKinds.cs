namespace Fernreach.Tables.Moves;

/// <summary>A move's damage class.</summary>
public enum ClassType
{
    E_PHYSICAL = 1,
    E_SPECIAL = 2,
    E_STATUS = 3,
    E_MAX = 4,
}

/// <summary>Tells ordinary moves from signature moves.</summary>
public enum SkillType1
{
    E_NORMAL_SKILL = 0,
    E_Z_SKILL = 1,
    E_MAX = 2,
}
