/*
 * Shows a rules text and a tip in a popup. The caller puts both into the data object, and SetData
 * copies them to the labels unchanged, so they must be finished texts and not keys.
 */
namespace Fernreach.Client.Ui.Dialogs;

/// <summary>The inputs of <see cref="JxRulePanel"/>.</summary>
public class WP_RulePabelData : WindowPopupModeBase
{
    public string contentTex = "";
    public string tipsTex = "";

    public override string v_PrefabPath => "MaterialCompound/JxRulePanel";
}

/// <summary>The rules of a mode, with a tip below them.</summary>
public class JxRulePanel : WindowPopupBase
{
    [Bound]
    public Label m_ContentLabel = null!;

    [Bound]
    public Label m_TipsLabel = null!;

    [Bound]
    public Sprite m_Line1 = null!;

    [Bound]
    public Sprite m_Line2 = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        // Data of another class makes this cast throw.
        var rules = (WP_RulePabelData)data;
        (m_ContentLabel.Text, m_TipsLabel.Text) = (rules.contentTex, rules.tipsTex);
    }

    [Unused]
    public void SetLinePos(Vector3 first, Vector3 second) =>
        (m_Line1.Object.LocalPosition, m_Line2.Object.LocalPosition) = (first, second);
}
