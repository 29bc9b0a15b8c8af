namespace Fernreach.Client.Economy.Shops;

/// <summary>The shop for growth materials. Its rows buy by themselves, and the server then sends the list anew.</summary>
public class JxMaterialShopWindow : TimedShopPanel
{
    private JxShopItems? m_currentSelectItem;

    protected override TimedShopSetup Setup { get; } =
        new(
            TimedShop.Material,
            CurShopType.E_SHOP_MATERIAL,
            ProtocolId.E_MATERIAL_GET_SHOP_1234,
            ProtocolId.E_MATERIAL_REFRESH_SHOP_1235,
            ProtocolId.E_MATERIAL_BUY_SHOP_1236,
            "REFRESH_EXPEND_CRYSTAL",
            "NG_Shop_08"
        );

    protected override (List<ShopItem>, int, int) ReadList(RspMsgCntx msg)
    {
        var list = msg.Read<GetMaterialShopSC>();
        m_currentSelectItem = null;
        return (list.itmes, list.refreshTimes, list.remainingRefreshTime);
    }

    protected override void AddRow(ShopItem offer)
    {
        var row = JxShopItems.Create(new(offer, OnClickBack), m_grid.Object);
        if (m_currentSelectItem == null)
            OnClickBack(row);
    }

    private void OnClickBack(JxShopItems row)
    {
        m_currentSelectItem?.SetSelectSate(false);
        m_currentSelectItem = row;
        row.SetSelectSate(true);
    }
}
