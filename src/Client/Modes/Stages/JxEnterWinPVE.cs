namespace Fernreach.Client.Modes.Stages;

/// <summary>The hub's adventure page as a window of its own, for the links that lead to it by name.</summary>
public sealed class JxEnterWinPVE : JxUIWindow
{
    [Bound]
    private JxUIEnterWinPVE _page = null!;

    [Bound]
    private Label _title = null!;

    public void SetTitle(string title) => _title.Text = title;

    protected override void OnCreate() => SetTitle(Localization.Get("CITY_ADVENTURE"));

    protected override void OnStart() => _page.F_Show(JxAllPlayPanel.Modes(JxAllPlayPanel.PveSort));
}
