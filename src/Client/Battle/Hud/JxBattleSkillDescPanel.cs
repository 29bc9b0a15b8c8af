/*
 * Fills one skill card on request: Show switches it on, hangs it under the caller's object and
 * writes name, icon and description, and Hide only switches it off, so the texts stay until the
 * next Show.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>A small card that describes a move or a combination skill.</summary>
public class JxBattleSkillDescPanel : Component
{
    [Bound]
    public Label m_descLabel = null!;

    [Bound]
    public Label m_skillNameLabel = null!;

    [Bound]
    public Sprite m_skillIconSprite = null!;

    public void Show(
        JxLocalActiveSkillInfo skillInfo,
        int skillLv,
        SceneObject parent,
        string iconName,
        bool isCombineSkill
    )
    {
        Object.SetActive(true);
        Object.AttachTo(parent);
        var moves = JxSkillDataMgr.SharedInstance;
        m_descLabel.Text = isCombineSkill
            ? moves.GetCombineSkillDesc(skillInfo, skillLv)
            : moves.GetSkillDesc(skillInfo, skillLv);
        (m_skillNameLabel.Text, m_skillIconSprite.SpriteName) = (skillInfo.m_name, iconName);
        // Follows the choice of sprite, because the native size is that of the sprite now set.
        m_skillIconSprite.SetNativeSize();
    }

    public void Hide() => Object.SetActive(false);
}
