namespace Fernreach.Client.Creatures.Skills;

/// <summary>Whether a move can be learnt yet.</summary>
public enum enSkillItemState
{
    UnLock = 0,
    Lock_ByLevel = 1,
    Lock_ByReserach = 2,
}

/// <summary>A move that a species can learn, and from which level.</summary>
public class SkillItemData
{
    public JxLocalActiveSkillInfo v_info = null!;
    public enSkillItemState v_type;
    public int v_Studylevel;
}
