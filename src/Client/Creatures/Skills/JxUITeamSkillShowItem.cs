namespace Fernreach.Client.Creatures.Skills;

/// <summary>A move card that is picked by pressing it.</summary>
public class JxUITeamSkillShowItem : JxUISkillShowItem
{
    public delegate void OnPressCallback(JxUISkillShowItem item, bool isPress);

    public static JxUITeamSkillShowItem Create(OnPressCallback onPress)
    {
        var item = Make<JxUITeamSkillShowItem>();
        item.m_SkillBG.OnPress((_, down) => onPress(item, down));
        item.m_DescBtn.OnClick(() => jxUISkillDescShow.Create(item, jxUISkillDescShow.ShowType.Character));
        return item;
    }
}
