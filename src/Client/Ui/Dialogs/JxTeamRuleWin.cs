/*
 * Makes a window with one label, which the caller fills after CreateWin, by key or with the text
 * itself.
 */
namespace Fernreach.Client.Ui.Dialogs;

/// <summary>Explains a feature with one text.</summary>
public class JxTeamRuleWin : Component
{
    [Bound]
    public Label LBContent = null!;

    public static JxTeamRuleWin CreateWin() => ResourceMgr.CreateUiPrefab<JxTeamRuleWin>("TeamRuleWin");

    public void Init(string key) => LBContent.Key = key;

    public void InitByString(string text) => LBContent.Text = text;

    private void CloseWinClick() => Object.Destroy();
}
