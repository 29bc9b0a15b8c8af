/*
 * Shows a titled rules text in a popup. Show looks up both keys and hands the finished texts over
 * in a data object, from which SetData fills the two labels.
 */
namespace Fernreach.Client.Ui.Dialogs;

/// <summary>The inputs of <see cref="JxCommonRulePanel"/>.</summary>
public class WP_CommonRulePanelData : WindowPopupModeBase
{
    public string v_text = "";
    public string v_titleTex = "";

    public override string v_PrefabPath => "UIWindows/NG_CommonRulePanel";
}

/// <summary>Rules that are too long for a <see cref="JxQueryWindow"/>.</summary>
public class JxCommonRulePanel : WindowPopupBase
{
    [Bound]
    public Label m_RuleLavel = null!;

    [Bound]
    public Label m_titleLabel = null!;

    public static void Show(string textKey, string titleKey = "RULES") =>
        F_Create<JxCommonRulePanel>(
            new WP_CommonRulePanelData { v_text = Localization.Get(textKey), v_titleTex = Localization.Get(titleKey) }
        );

    public override void SetData(WindowPopupModeBase data)
    {
        // The cast throws for any other kind of data, so this panel must be created with its own
        // data class.
        var rules = (WP_CommonRulePanelData)data;
        SetShowText(rules.v_text, rules.v_titleTex);
    }

    public void SetShowText(string text, string title) => (m_RuleLavel.Text, m_titleLabel.Text) = (text, title);
}
