namespace Fernreach.Client.Economy.Shops;

/// <summary>Opens the <see cref="JxBuyMapPanel"/>.</summary>
public partial class WP_BuyMapData : WindowPopupModeBase
{
    public int v_commodityID;

    public override string v_PrefabPath => Pending.Feature("");
}
