/*
 * Carries a commodity id to the popup whose prefab it names.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>Opens the <see cref="JxBuyMapPanel"/>.</summary>
public class WP_BuyMapData : WindowPopupModeBase
{
    public int v_commodityID;

    public override string v_PrefabPath => "BuyMapPanel";
}
