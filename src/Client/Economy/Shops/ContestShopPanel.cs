/*
 * Asks for the shop's list on start and hands the same request to CountDown on every update.
 * RefreshListen offers a paid renewal first, while RefreshShop sends it at once. Subclasses pass a
 * reply's contents to ReceiveItem, which shows the terms and adds one row per offer.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>A shop that takes what is earned in a contest, or in the grass.</summary>
public abstract class ContestShopPanel(string rowTemplate) : TimedShopPanel
{
    public void InitItemInfo() => HttpMgr.HttpCmdWaitingRequest(Setup.List);

    public void RefreshListen() => OfferRenewal(RefreshShop);

    public void RefreshShop() => HttpMgr.HttpCmdWaitingRequest(Setup.Renewal);

    public void StartRefreshCountDown() => CountDown(InitItemInfo);

    protected override void OnStart() => InitItemInfo();

    protected override void OnUpdate() => StartRefreshCountDown();

    protected void ReceiveItem(List<ShopItem> offers, int renewalsUsed, int secondsLeft)
    {
        ShowTerms(renewalsUsed, secondsLeft);
        foreach (var offer in offers)
            ResourceMgr.CreateUiPrefab<StockedShopRow>(rowTemplate, m_grid.Object).SetInfo(offer);
    }
}
