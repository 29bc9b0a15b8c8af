/*
 * Fills one row of the move list: class, element, power, accuracy, remaining uses and how well the
 * move works against the opponent.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>One move in a <see cref="JxShowSkillWindow"/>.</summary>
public class JxShowSkillItem : Component
{
    [Bound]
    public Sprite m_skillTypeSp = null!;

    [Bound]
    public Sprite m_selfdomBg = null!;

    [Bound]
    public Sprite m_upDownSprite = null!;

    [Bound]
    public Label m_skillNameLab = null!;

    [Bound]
    public Label m_selfdomLabel = null!;

    [Bound]
    public Label m_powerLabel = null!;

    [Bound]
    public Label m_hitLabel = null!;

    [Bound]
    public Label m_ppNumLabel = null!;

    [Bound]
    public Slider m_ppProgress = null!;

    [Bound]
    public SceneObject m_attackInvalidSprite = null!;

    /// <summary>
    /// Sprite names and the text key are built from the move's numbers: element 3 needs the sprite
    /// "element_type_3" and the text "ELEMENT_TYPE_EX_3". A new class or element therefore needs
    /// matching entries in both places.
    /// </summary>
    public void Create(JxSkillInfo skillInfo)
    {
        (m_skillTypeSp.SpriteName, m_selfdomBg.SpriteName) = (
            $"skill_class_{skillInfo.m_classType}",
            $"element_type_{skillInfo.m_elementType}"
        );
        (m_skillNameLab.Text, m_selfdomLabel.Text) = (
            skillInfo.m_name,
            JxLocalization.Get($"ELEMENT_TYPE_EX_{skillInfo.m_elementType}")
        );
        (m_powerLabel.Text, m_hitLabel.Text) = (
            HudParts.PowerText(skillInfo.m_skillPower),
            HudParts.AccuracyText(skillInfo.m_hitRate)
        );
        HudParts.ShowPp(skillInfo, m_ppNumLabel, m_ppProgress);
        // In a multiplayer battle no opponent is passed, since there is no single one to measure
        // against; otherwise the current opponent decides which mark is shown.
        Effectiveness
            .Of(skillInfo, JxBattleDataMgr.SharedInstance.IsMultyPvp() ? null : Effectiveness.Opponent)
            .Show(m_upDownSprite, m_attackInvalidSprite);
    }
}
