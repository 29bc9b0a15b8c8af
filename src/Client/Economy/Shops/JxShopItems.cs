namespace Fernreach.Client.Economy.Shops;

/// <summary>A row of the material shop.</summary>
public class JxShopItems : StockedShopRow
{
    private ShopItemInfo? m_info;

    protected override CurShopType Shop => CurShopType.E_SHOP_MATERIAL;

    protected override string AmountText => $"{Offer.num}";

    public static JxShopItems Create(ShopItemInfo info, SceneObject parent)
    {
        var row = ResourceMgr.CreateUiPrefab<JxShopItems>("ShopItem", parent);
        row.Init(info);
        return row;
    }

    public void Init(ShopItemInfo info)
    {
        m_info = info;
        SetInfo(info.m_ShopItem);
    }

    public override void BeClick() => OnClickBuyButton();

    /// <summary>A click beside the slot and the button only chooses the row.</summary>
    public override void OnClick() => m_info?.callBack?.Invoke(this);

    public void OnClickBuyButton()
    {
        OpenBuyPopup(DoClickFun);
        OnClick();
    }

    private void DoClickFun() =>
        ShopOffers.Buy(m_isSellNull, ProtocolId.E_MATERIAL_BUY_SHOP_1236, new MaterialShopBuyItemCS { id = Offer.id });

    /// <param name="callBack">Tells the panel that the row has been chosen.</param>
    public sealed record ShopItemInfo(ShopItem m_ShopItem, Callback<JxShopItems>? callBack);
}
