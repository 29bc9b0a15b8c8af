namespace Fernreach.Client.Creatures.Machines;

/// <summary>A slate as the research hall lists it.</summary>
public sealed class MachineSkillInfo(JxLocalStudyMachineInfo study, JxLocalActiveSkillInfo move, JxLocalItemInfo item)
{
    // The values of the state, by which a tier is also sorted, the highest first.
    public const int Locked = 0,
        Unaffordable = 1,
        Ready = 2,
        Studied = 3;

    public readonly string skillName = move.m_name;
    public readonly string skillDesc = move.m_desc;
    public readonly int propertyType = move.m_elementType;
    public readonly float power = move.m_power;
    public readonly float hitRate = move.m_hitRate;
    public readonly int skillIcon = item.m_iconName;
    public int state;

    /// <summary>The slate's item id.</summary>
    public readonly int skillId = study.skillId;
    public readonly int quality = item.m_qulity;
    public readonly int costItemId = study.costItemId;
    public readonly int costGem = study.costNum;
    public readonly skillType type = (skillType)move.m_classType;

    public enum skillType
    {
        allType,
        physicsType,
        specialType,
        changeType,
    }

    public string ClassSprite => $"type{(int)type - 1}";
}
