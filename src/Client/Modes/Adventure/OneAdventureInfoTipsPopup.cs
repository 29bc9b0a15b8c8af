/*
 * Shows one node of the adventure board in a popup next to the point it is given. The public
 * SetData unpacks the inputs, has its private overload fill in the texts and the button, and then
 * places the panel. The node is kept in a field so that the button can raise it before the popup
 * closes.
 */
namespace Fernreach.Client.Modes.Adventure;

public sealed class WP_OneAdventureInfoPopupData(JxOneAdventureInfo node, Vector2 pixel) : WindowPopupModeBase
{
    public readonly JxOneAdventureInfo info = node;
    public readonly Vector2 screenPos = pixel;

    public override string v_PrefabPath => "PvePrepareWindow/OneAdventureInfoTipsPopup";
}

/// <summary>Describes a node of the adventure board, beside it, and raises it.</summary>
public sealed class OneAdventureInfoTipsPopup : WindowPopupBase
{
    private const float m_PanelWidth = 360,
        m_PanelHeight = 260,
        NodeRadius = 52;

    [Bound]
    private Label m_Name = null!,
        m_LvLabel = null!,
        m_StateTips = null!;

    [Bound]
    private SceneObject m_Root = null!,
        m_AttributeAddition = null!,
        m_CurrentLevel = null!,
        m_NextLevel = null!;

    [Bound]
    private Button m_Button = null!;

    private JxOneAdventureInfo m_Info = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        var record = (WP_OneAdventureInfoPopupData)data;
        SetData(record.info);
        SetShowPos(record.screenPos);
    }

    /// <summary>
    /// A null bonus hides the line, which is how the caller chooses between the single line and the
    /// pair.
    /// </summary>
    private static void ShowBonus(SceneObject line, JxLocalAttributeInfo? bonus)
    {
        line.IsActive = bonus != null;
        line.Child<Label>("Caption").Text = bonus?.m_Desc ?? "";
        line.Child<Label>("Value").Text = $"+{bonus?.m_AttributeValue}";
    }

    private void SetData(JxOneAdventureInfo info)
    {
        m_Info = info;
        var bonus = info.BonusAt(info.m_Lv);
        bool canRise = info is { m_CanActive: true, IsMaxed: false };
        // Comparing needs a level already gained and another to gain. At level 2 of 5 the pair
        // shows levels 2 and 3; at level 0, or when no rise is possible, only the single line may
        // show.
        bool compares = canRise && info.m_Lv > 0;
        m_Name.Text = Localization.Get($"ZCRYSTAL_PET_ABILITY{bonus?.m_Type}");
        m_LvLabel.Text = $"Lv.{info.m_Lv}/{info.m_MaXLv}";
        ShowBonus(m_AttributeAddition, compares ? null : bonus);
        ShowBonus(m_CurrentLevel, compares ? bonus : null);
        ShowBonus(m_NextLevel, compares ? info.BonusAt(info.m_Lv + 1) : null);
        m_Button.SetActive(canRise);
        m_Button.Text = Localization.Get(compares ? "Z_SKILL_UPGRADE" : "ACTIVITY_TITLE_532");
        // The order of the arms matters: a node that cannot be activated is reported as such
        // whatever its level, and a maxed one before its level is looked at.
        string state = info switch
        {
            { m_CanActive: false } => "NG_Adventure_Tips_03",
            { IsMaxed: true } => "NG_Adventure_Tips_04",
            { m_Lv: 0 } => "NG_Adventure_Tips_01",
            _ => "NG_Adventure_Tips_02",
        };
        m_StateTips.Text = Localization.Format(state, info.m_Cost);
    }

    /// <summary>Opens towards the middle of the screen, and stays on it.</summary>
    private void SetShowPos(Vector2 pixel)
    {
        var node = Object.InverseTransformPoint(Require<WindowRoot>().ToWorld(pixel));
        // The furthest the panel's centre may move up or down. For a design height of 720 it is
        // (720 - 260) / 2 = 230, which puts the panel's edge at 230 + 130 = 360, half the height.
        float reach = (Screen.DesignHeight - m_PanelHeight) / 2;
        // The offset is 180 + 52 = 232, so a node at x = -100 puts the panel at 132, and one at
        // 100 puts it at -132.
        m_Root.LocalPosition = new(
            node.X + (node.X < 0 ? 1 : -1) * (m_PanelWidth / 2 + NodeRadius),
            Math.Clamp(node.Y, -reach, reach),
            0
        );
    }

    private void OnClickLevelUp()
    {
        m_Info.Raise();
        F_Close();
    }
}
