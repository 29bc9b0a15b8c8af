namespace Fernreach.Client.Items.Runes;

/// <summary>Shows the runes that a creature wears.</summary>
public class JxCheckRunePopup : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}

public class WP_CheckRunePopupData : WindowPopupModeBase
{
    public Card v_showCard = null!;

    public override string v_PrefabPath => Pending.Feature("CheckRunePopup");
}
