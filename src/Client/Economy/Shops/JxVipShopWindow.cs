/*
 * Requests the VIP list when it starts and turns each offer in the reply into a row under the
 * grid. The countdown is given the renewal request here, where the material shop gives it the list
 * request. UpdateListen uses that same renewal but passes it through OfferRenewal first.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>The shop for players with a VIP level.</summary>
public class JxVipShopWindow : TimedShopPanel
{
    protected override TimedShopSetup Setup { get; } =
        new(
            TimedShop.Vip,
            CurShopType.E_SHOP_VIP,
            ProtocolId.E_VIP_SHOP_MSG_1231,
            ProtocolId.E_UPDATE_VIP_SHOP_1233,
            ProtocolId.E_BUY_VIP_ITEM_1232,
            "REFRESH_EXPEND_CRYSTAL",
            "NG_Shop_07"
        );

    public void GetVipShopMsg() => HttpMgr.HttpCmdWaitingRequest(Setup.List);

    public void UpdateListen() => OfferRenewal(ExpendCrystalRefresh);

    public void ExpendCrystalRefresh() => HttpMgr.HttpCmdWaitingRequest(Setup.Renewal);

    /// <summary>The server charges nothing for renewing a list whose time is up.</summary>
    public void RefreshRemainTime() => CountDown(ExpendCrystalRefresh);

    protected override void OnStart() => GetVipShopMsg();

    protected override void OnUpdate() => RefreshRemainTime();

    protected override void ReadList(RspMsgCntx msg) => SetShopInfo(msg.Read<VipShopSC>());

    private void SetShopInfo(VipShopSC list)
    {
        // Adds rows and removes none, so it relies on a grid that was cleared beforehand. An empty
        // list updates the terms alone.
        ShowTerms(list.refreshTimes, list.remainingTime);
        foreach (var offer in list.itmes)
            ResourceMgr.CreateUiPrefab<JxVipShopItem>("VipShopItem", m_grid.Object).SetInfo(offer);
    }
}
