namespace Fernreach.Client.Creatures.Skills;

/// <summary>One move in a list.</summary>
public class JxUISkillShowItem : Component
{
    public delegate void OnClickCallBack(JxUISkillShowItem item);

    public static JxUISkillShowItem? Create(Skill skill, int lockLevel, bool bIsPetComment) =>
        Pending.Feature<JxUISkillShowItem?>(null);

    public static JxUISkillShowItem? Create(Skill skill, int lockLevel, OnClickCallBack? callBack, bool isPetShow) =>
        Pending.Feature<JxUISkillShowItem?>(null);

    public static JxUISkillShowItem? Create(
        SkillItemData data,
        int lockLevel,
        OnClickCallBack? callBack,
        int btnType
    ) => Pending.Feature<JxUISkillShowItem?>(null);
}
