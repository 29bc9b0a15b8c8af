namespace Fernreach.Client.Creatures.Skills;

/// <summary>The details of a move in the window that announces a new creature.</summary>
public class JxGetCharacterSkillInfo : Component
{
    /// <summary>Name, class, power, accuracy and description.</summary>
    [Bound]
    public Label SkillName = null!,
        FengLei = null!,
        WeiLi = null!,
        MingZhong = null!,
        MiaoShu = null!;

    public void F_SetInfo(JxLocalActiveSkillInfo? skillInfo)
    {
        if (skillInfo == null)
            return;
        (SkillName.Text, MiaoShu.Text) = (skillInfo.m_name, skillInfo.m_desc);
        (FengLei.Text, WeiLi.Text) = (jxSkillInfoPanel.ClassOf(skillInfo), jxSkillInfoPanel.PowerOf(skillInfo));
        MingZhong.Text = jxSkillInfoPanel.Accuracy(skillInfo.m_hitRate, unit: "");
    }

    protected override void OnCreate() => this.WhileAlive.Add<Skill>(JxMacro.CST_GET_CHARACTER_SLILL_INFO, Init);

    private void Init(Skill info) => F_SetInfo(JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(info.skillId));
}
