namespace Fernreach.Client.Creatures.Talents;

/// <summary>The picture and level of a talent.</summary>
public class JxPetPotencyBasicBaseItem : Component
{
    [Bound]
    public Sprite m_icon = null!;

    [Bound]
    public Label m_level = null!;

    public JxLocalPlayerSkillSysData m_localSkillInfo { get; private set; } = null!;

    /// <summary>The row of the present level; level 0 has none.</summary>
    public JxLocalPlayerSkillData? m_localSkillPropertyInfo { get; private set; }

    public void SetLocalData(JxLocalPlayerSkillSysData skillInfo, JxLocalPlayerSkillData? propertyInfo)
    {
        (m_localSkillInfo, m_localSkillPropertyInfo) = (skillInfo, propertyInfo);
        m_icon.SpriteName = $"{skillInfo.m_playerSkillIcon}";
    }
}
