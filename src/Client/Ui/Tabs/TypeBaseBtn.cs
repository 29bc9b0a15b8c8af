namespace Fernreach.Client.Ui.Tabs;

/// <summary>The base of buttons that choose a kind of entry, such as of titles or functions.</summary>
public class TypeBaseBtn : Component
{
    public Toggle? m_toggle;
    public Label? uiLable;

    protected override void OnCreate()
    {
        this.OnClick(ClickObj);
        (m_toggle, uiLable) = (Get<Toggle>(), GetInChildren<Label>(includeInactive: true));
    }

    /// <summary>The button was clicked.</summary>
    protected virtual void ClickObj(SceneObject go) { }
}
