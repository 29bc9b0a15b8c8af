/*
 * Runs the daily gifts, the countdown of the mystical shop and the windows around the first
 * payment. The daily gifts are requested with a flag that says whether the answer may open their
 * window. The shop's countdown is a routine that reads the shared shop data each frame and hides
 * the activity button at the end. While reward creatures wait in m_rechargeInstance, OnFirstPay
 * leaves the recharge window alone.
 */
namespace Fernreach.Client.World.City;

// Gifts, the mystical shop and the first payment.
public sealed partial class JxCityMainUICtrl
{
    private const int GiftCollectable = 1;

    /// <summary>Creatures of the first payment that are still to be shown.</summary>
    public GetCardsSC? m_rechargeInstance;

    /// <summary>The answer with the daily gifts opens their window.</summary>
    private bool m_everyGiftData;

    /// <summary>Seconds until the mystical shop closes.</summary>
    public float ShopLeftTime { get; set; }

    /// <summary>
    /// Missing data gives false, because the null result of the lookup is compared with true.
    /// </summary>
    public static bool IsShowEveryGiftRed(DdGiftPackSC? data) =>
        data?.packInfo.Exists(pack => pack.collectState == GiftCollectable) == true;

    public static void OpenTeamPvpPanel() => JxUITeamPvpWindow.OpenWindowReq();

    public void HandleEveryGiftBtn() => AskForDailyGifts(opensWindow: true);

    public void ShowEveryGiftRed() => AskForDailyGifts(opensWindow: false);

    public void F_SetEveryGiftRed(bool isOpen) => m_CityMainActivity.F_SetEveryGiftRed(isOpen);

    public void CheckAcitityBtns(ActSwitchSC? switches)
    {
        ShowInGrid(
            m_GiftBagMallBtn,
            JxCheckActivityPanelMgr.GetInstance().IsActivityOpen((int)ActivityType.E_GiftBag_Mall)
        );
        m_CityMainActivity.CheckAcitityBtns(switches);
    }

    public void CountDownMysticalShopTime()
    {
        if (JxMysticalShopData.GetInstance().m_mysticalRemainTime <= 0)
            return;
        ShowActivityButton(CityMainActivity.mysticalShop, true);
        // A running countdown is not started twice; it reads the shop data anew each frame and so
        // picks up a new time by itself.
        if (!IsRoutineRunning(CountDownMysticalShop))
            StartRoutine(CountDownMysticalShop);
    }

    /// <summary>
    /// The windows follow each other through callbacks: with two cards the second creature comes
    /// after the first and the recharge window last; with one card the recharge window comes
    /// straight after it.
    /// </summary>
    [Unused]
    public void DelayShowCard() => ShowRewardCreature(0, () =>
        {
            if (m_rechargeInstance?.cards.Count == 2)
                ShowRewardCreature(1, ShowUpdateRechargePanel);
            else
                ShowUpdateRechargePanel();
        });

    public void ShowUpdateRechargePanel()
    {
        // From here on the creatures count as shown, so OnFirstPay no longer holds back for them.
        m_rechargeInstance?.cards.Clear();
        var window = Scene.Find("FirstRechargeWindow_UI Root(Clone)");
        window?.Destroy();
        // A window that was open is replaced by a fresh one while IsShowFirstBtn holds. Once it
        // does not, the button goes and the next activity panel gets its turn.
        if (window is null || JxFirstRechargeData.GetInstance().IsShowFirstBtn())
        {
            JxFirstRechargeWindow.Create();
            return;
        }
        ShowActivityButton(CityMainActivity.recharge, false);
        JxCheckActivityPanelMgr.GetInstance().OpenNextActivityPanel();
    }

    private void AskForDailyGifts(bool opensWindow)
    {
        m_everyGiftData = opensWindow;
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_EVERYDAYGIFT_LIST_MSG_7112);
    }

    public void OnDailyGifts(DdGiftPackSC gifts, bool isAnswer)
    {
        if (!isAnswer || !m_everyGiftData)
            return;
        // Lowered before the checks below, so a window that they refuse is not opened by a later
        // answer.
        m_everyGiftData = false;
        if (
            JxEveryPackageWindow.GetInstance() == null
            && !JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload()
            && JxEveryPackageWindow.CreateWindow() is { } window
        )
        {
            window.DataInit(gifts);
            window.StartFromOther = true;
            window.ShowWindow();
        }
    }

    public void OnPaid() => ShowEveryGiftRed();

    public void OnFirstPay(FristPayEventSC state)
    {
        JxFirstRechargeData.GetInstance().SetFirstPay(state);
        if (m_rechargeInstance is not { cards.Count: > 0 })
            ShowUpdateRechargePanel();
    }

    private void ShowRewardCreature(int index, Callback then)
    {
        if (m_rechargeInstance?.cards.ElementAtOrDefault(index) is { } card)
            JxGetCharacterWindow.Create(
                card,
                JxCharacterDataMgr.SharedInstance.GetLocalCharacter(card.cardId)?.m_name ?? "",
                then,
                then
            );
    }

    private IEnumerator CountDownMysticalShop()
    {
        var shop = JxMysticalShopData.GetInstance();
        // The time left is the stored time less what has passed since: 60 stored at 100 gives 30
        // at 130. Zeroing the stored time at the end makes CountDownMysticalShopTime return at
        // once until a new one is stored.
        while ((ShopLeftTime = shop.m_mysticalRemainTime - (Clock.RealTime - shop.m_lastMysticalTime)) > 0)
            yield return null;
        (shop.m_lastMysticalTime, shop.m_mysticalRemainTime, ShopLeftTime) = (Clock.RealTime, 0, 0);
        ShowActivityButton(CityMainActivity.mysticalShop, false);
    }

    private void ShowActivityButton(CityMainActivity kind, bool show)
    {
        m_CityMainActivity.GetActivityTaskRed(kind)?.SetActive(show);
        m_CityMainActivity.UpdateActBtn();
    }
}
