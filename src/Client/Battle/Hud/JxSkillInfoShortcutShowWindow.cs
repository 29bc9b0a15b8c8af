/*
 * Slides in a panel with a move's details, taken mainly from the local skill table. One Create
 * looks the row up from a battle move, the other takes the row directly, and both end in Show. The
 * battle move is optional there and serves only to replace the power with that of its Z move.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>Tells a move's class, power, accuracy and effect.</summary>
public class JxSkillInfoShortcutShowWindow : SlidingInfoWindow
{
    private static readonly Vector3 m_startPos = new(250, -149, 0);

    [Bound]
    public Label m_skillClassLabel = null!;

    [Bound]
    public Label m_skillPowerLabel = null!;

    [Bound]
    public Label m_skillHitRateLabel = null!;

    [Bound]
    public Label m_skillDescLabel = null!;

    [Bound]
    public Label m_skillName = null!;

    [Bound]
    public SceneObject m_panelRoot = null!;

    [Bound]
    public SceneObject m_bgCollier = null!;

    /// <summary>
    /// Returns null and opens no window when the table has no row for the move's id, so callers
    /// must expect that.
    /// </summary>
    public static JxSkillInfoShortcutShowWindow? Create(JxSkillInfo skillInfo) =>
        JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(skillInfo.m_id) is { } row ? Create(row, skillInfo) : null;

    public static JxSkillInfoShortcutShowWindow Create(JxLocalActiveSkillInfo skillInfo, JxSkillInfo? skill)
    {
        var window = ResourceMgr.CreateUiPrefab<JxSkillInfoShortcutShowWindow>("SkillShortcutShowWindow");
        window.Show(skillInfo, skill);
        return window;
    }

    public void Show(JxLocalActiveSkillInfo skillInfo, JxSkillInfo? skill)
    {
        m_skillClassLabel.Text = JxLocalization.Get($"RB_MOVE_SKILL_MODE{skillInfo.m_classType}");
        // The row's own power decides whether there is any: a row with 80 and a Z move of 160
        // shows 160, while a row with 0 passes 0 whatever the Z move says.
        m_skillPowerLabel.Text = HudParts.PowerText(
            skillInfo.m_power > 0 ? skill?.m_curLocalZMoveInfo?.m_power ?? skillInfo.m_power : 0
        );
        m_skillHitRateLabel.Text = HudParts.AccuracyText(skillInfo.m_hitRate);
        (m_skillDescLabel.Text, m_skillName.Text) = (skillInfo.m_desc, skillInfo.m_name);
        // Only x changes, from 250 to 7; the height stays that of the start position.
        Slide(m_panelRoot, m_bgCollier, m_startPos, m_startPos.WithX(7));
    }
}
