namespace Fernreach.Client.Creatures.Skills;

/// <summary>Whether a creature can take a listed move.</summary>
public enum enSkillItemState
{
    UnLock,
    Lock_ByLevel,
    Lock_ByReserach,
}

/// <summary>One entry of a list of moves.</summary>
public class SkillItemData
{
    public JxLocalActiveSkillInfo v_info = null!;
    public enSkillItemState v_type;
    public int v_Studylevel;
}
