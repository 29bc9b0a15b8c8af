namespace Fernreach.Client.Creatures.Skills;

/// <summary>A move of a species. Its click goes over the bus, so that the other entries drop their mark.</summary>
public class JxSkillItem : MoveEntry, IClickHandler
{
    public void OnClick() => Messenger.Broadcast(JxMacro.CST_CLICK_SKILL_ITEM, m_skillInfo, m_skillId, m_skillState);

    protected override void OnCreate() =>
        this.WhileAlive.Add<JxLocalActiveSkillInfo?, int, int>(JxMacro.CST_CLICK_SKILL_ITEM, OnClickSkillItem);

    private void OnClickSkillItem(JxLocalActiveSkillInfo? skillInfo, int skillId, int skillState) =>
        m_selectGo.SetActive(skillId == m_skillId);
}
