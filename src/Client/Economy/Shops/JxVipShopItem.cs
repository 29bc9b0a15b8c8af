/*
 * Adds a required VIP level to a timed shop row. SetInfo shows the level beside the offer, and Buy
 * compares it with the player's before handing over to the base class.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>A row of the VIP shop, whose offer may need a VIP level.</summary>
public class JxVipShopItem : TimedShopRow
{
    [Bound]
    public SceneObject m_vipBadge = null!;

    [Bound]
    public Label m_vipLvLabel = null!;

    protected override CurShopType Shop => CurShopType.E_SHOP_VIP;

    protected override object PurchaseRequest => new VipShopBuyCS { id = m_serdId };
    private int m_serdId => Offer.id;
    private int m_needVipLv => Offer.vipLevelRequire;

    public override void SetInfo(ShopItem offer)
    {
        base.SetInfo(offer);
        m_vipBadge.SetActive(!m_isSellNull);
        m_vipLvLabel.Text = Localization.Format("SHOP_VIP_LEVEL", m_needVipLv);
    }

    protected override void Buy()
    {
        // A player exactly at the needed level may buy; one below it is offered the level instead,
        // and no purchase is made.
        if (JxPlayer.sharedInstance.GetVipLv() < m_needVipLv)
            EarlyRenewals.OfferVipLevel(Shop, "BUY_VIP_SHOP_ENOUGH", m_needVipLv);
        else
            base.Buy();
    }
}
