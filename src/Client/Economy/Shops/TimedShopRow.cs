namespace Fernreach.Client.Economy.Shops;

/// <summary>A row that buys through the <see cref="TimedShopPanel"/> around it.</summary>
public abstract class TimedShopRow : StockedShopRow
{
    /// <summary>Shows the arena rank of the offer, in the shops that have ranks.</summary>
    public Sprite? m_baseBackground;

    protected abstract object PurchaseRequest { get; }
    private int m_rankLevel => Offer.needArenaLevel;

    public override void SetInfo(ShopItem offer)
    {
        base.SetInfo(offer);
        m_baseBackground?.SpriteName = $"honour_ base_bg{m_rankLevel}";
    }

    public override void BeClick() => OpenBuyPopup<TimedShopRow>(row => row.DoClickFun());

    protected virtual void Buy() => Object.GetInParents<TimedShopPanel>()?.ConfirmBuyListen(this, PurchaseRequest);

    private void DoClickFun()
    {
        if (m_isSellNull)
            JxPopupWindow.ShowText("BUY_OVER");
        else
            Buy();
    }
}
