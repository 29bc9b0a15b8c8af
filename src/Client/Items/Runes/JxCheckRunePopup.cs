namespace Fernreach.Client.Items.Runes;

/// <summary>The creature whose runes are shown; it may be anybody's.</summary>
public class WP_CheckRunePopupData : WindowPopupModeBase
{
    public Card v_showCard = null!;

    public override string v_PrefabPath => "UIWindows/CheckRunePopup";
}

/// <summary>Shows the runes that a creature wears.</summary>
public class JxCheckRunePopup : WindowPopupBase
{
    [Bound]
    public UIWearPanel m_WearPanel = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        var card = ((WP_CheckRunePopupData)data).v_showCard;
        m_WearPanel.ShowWearer(card);
        m_WearPanel.F_SetMode(EndeavorData.F_GetWaarData(card), null);
    }
}
