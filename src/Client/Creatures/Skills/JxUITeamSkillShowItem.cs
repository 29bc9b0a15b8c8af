namespace Fernreach.Client.Creatures.Skills;

/// <summary>A move card that is picked by pressing it, or by dropping a picked one on it.</summary>
public class JxUITeamSkillShowItem : JxUISkillShowItem
{
    private OnPressCallback? m_OnPress;

    public delegate void OnPressCallback(JxUISkillShowItem item, bool isPress);

    public static JxUITeamSkillShowItem Create(Skill skillInfo, int lockLevel, OnPressCallback? onPress)
    {
        var item = Make<JxUITeamSkillShowItem>();
        item.m_OnPress = onPress;
        item.F_SetModel(skillInfo, lockLevel, null);
        return item;
    }

    protected override bool IsForChoosing => true;

    protected override void OnCreate()
    {
        base.OnCreate();
        m_SkillBG.OnPress(OnPressSkillItem);
        m_SkillBG.Require<HitBox>().Once = true;
        m_SkillBG.OnDrop(OnDropSkillItem);
        m_DescBtn.OnClick(OnClickSkillItem);
    }

    private void OnPressSkillItem(SceneObject go, bool state) => m_OnPress?.Invoke(this, state);

    /// <summary>The press that began the drag picked the other card, unless it was the second of a swap.</summary>
    private void OnDropSkillItem(SceneObject go, SceneObject dropped)
    {
        if (dropped.GetInParents<JxUITeamSkillShowItem>()?.F_GetState() == true)
            OnPressSkillItem(go, true);
    }

    private void OnClickSkillItem() => jxUISkillDescShow.Create(this, jxUISkillDescShow.ShowType.Character);
}
