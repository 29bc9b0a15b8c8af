namespace Fernreach.Client.Login.Profile;

/// <summary>The grid from which the player picks a portrait. The system popup takes the answer.</summary>
public sealed class JxModifyPortraitPanel : WindowPopupBase
{
    private const int m_portraitCount = 46;

    [Bound]
    private Grid m_grid = null!;

    private JxModifyPortrait m_curSelectItem = null!;

    public override void SetData(WindowPopupModeBase data) { }

    protected override void OnStart() =>
        JxModifyPortrait.Fill(m_grid, "System_PortraitItem", m_portraitCount, OnSelectPortrait)[0].Object.SendClick();

    private void OnSelectPortrait(JxModifyPortrait item) => m_curSelectItem = item;

    private void OnClickConfirm()
    {
        AccountActions.SendPortrait($"{m_curSelectItem.m_portraitNum}");
        F_Close();
    }
}
