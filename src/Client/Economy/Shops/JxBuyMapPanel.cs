namespace Fernreach.Client.Economy.Shops;

/// <summary>Offers the map of an area that must be bought.</summary>
public partial class JxBuyMapPanel : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
