/*
 * Requests the material list when it starts and builds one JxShopItems row for each offer in the
 * reply. The countdown that runs on update is given the same list request, while OnClickRefresh
 * passes the renewal request through OfferRenewal. Rows report clicks through the callback they
 * are created with, and OnClickBack moves the selection mark from the old row to the new one.
 */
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

    public void InitItemInfo() => HttpMgr.HttpCmdWaitingRequest(Setup.List);

    public void OnClickRefresh() => OfferRenewal(() => HttpMgr.HttpCmdWaitingRequest(Setup.Renewal));

    public void RefreshTime() => CountDown(InitItemInfo);

    protected override void OnStart() => InitItemInfo();

    protected override void OnUpdate() => RefreshTime();

    protected override void ReadList(RspMsgCntx msg) => Init(msg.Read<GetMaterialShopSC>());

    private void Init(GetMaterialShopSC list)
    {
        // Dropped before the new rows exist, so that choosing the first of them does not touch a
        // row of the previous list.
        m_currentSelectItem = null;
        ShowTerms(list.refreshTimes, list.remainingRefreshTime);
        CreateShopItem(list.itmes, m_grid.Object);
    }

    private void CreateShopItem(List<ShopItem> list, SceneObject parent)
    {
        // ConvertAll creates all rows before the first is chosen; an empty list leaves nothing
        // selected.
        if (list.ConvertAll(offer => JxShopItems.Create(new(offer, OnClickBack), parent)) is [var first, ..])
            OnClickBack(first);
    }

    private void OnClickBack(JxShopItems row)
    {
        m_currentSelectItem?.SetSelectSate(false);
        m_currentSelectItem = row;
        row.SetSelectSate(true);
    }
}
