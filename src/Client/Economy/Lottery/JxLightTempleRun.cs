/*
 * Connects the window's parts. OnCreate wires the buttons, OnEnable subscribes to messages and
 * requests the data, and OnLightTempleNewResp passes each reply to the method that shows it.
 * Meanwhile Runing refreshes the prices and waits of the pools every second from what Hub holds.
 * The widget lists are indexed by a pool's place, so their order must match the pools, with gold
 * first and crystal second in m_Obj. ShowPurse makes the currency display follow the chosen tab.
 */
namespace Fernreach.Client.Economy.Lottery;

/// <summary>The temple's window: its three tabs, and the prices and countdowns of the two pools.</summary>
public partial class JxLightTempleRun : JxUIWindow
{
    private const int TicketScrapId = 100210046;
    /// <summary>
    /// The three tab numbers are indexes into m_tabs.
    /// </summary>
    private const int SummonTab = 0;
    private const int ScoreTab = 1;
    private const int CreatureTab = 2;

    [Bound]
    public List<Toggle> m_tabs = [];

    /// <summary>These lists have an entry for each pool.</summary>
    [Bound]
    public List<SceneObject> m_Obj = [];

    [Bound]
    public List<Label> m_Label = [];

    [Bound]
    public List<SummonButton> m_OneButtons = [];

    [Bound]
    public List<SummonButton> m_TenButtons = [];

    [Bound]
    public List<SceneObject> m_badges = [];

    [Bound]
    public SceneObject m_probBtn = null!;

    [Bound]
    public SceneObject m_ticketTips = null!;

    private NGLotteryEggItem m_OneEggItem = null!;
    private NGLotteryEggItem m_TwoEggItem = null!;
    /// <summary>
    /// The scraps that forging a ticket takes, or 0 when no recipe is found.
    /// </summary>
    private int m_lotteryTicketNeedNum;

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    private static JxLightTempleMgr Manager => JxUISystem.Instance.m_JxLightTempleMgr;

    private static ItemMsg? Scraps => JxItemDataMgr.SharedInstance.GetPbItemInfo(TicketScrapId);

    public void OpenRun() => StartRoutine(Runing);

    public void CloseRun() => StopRoutine(Runing);

    /// <summary>
    /// Runs every second from Runing, because prices can change while the window is open.
    /// </summary>
    public void SetTenLotteryWeb()
    {
        foreach (var (place, button) in m_TenButtons.Index())
            button.Show(SummonKinds.Of(place, isTenfold: true));
    }

    protected override void OnCreate()
    {
        (m_OneEggItem, m_TwoEggItem) = (new(m_Obj[0]), new(m_Obj[1]));
        m_probBtn.OnClick(OnProbClick);
        m_ticketTips.OnClick(OnClickTicketTips);
        m_SkillBtn.OnClick(OnSkillBtn);
        m_RaceBtn.OnClick(OnRaceBtn);
        LocalUI();
        // Takes the amount of the recipe's first material; a missing recipe or an empty material
        // list gives 0.
        m_lotteryTicketNeedNum = JxItemDataMgr
            .SharedInstance.GetEquipmentForgingInfo((int)ItemId.E_NIUDAN_QUAN)
            ?.m_matItemList.FirstOrDefault()
            ?.m_amount
            ?? 0;
    }

    protected override void OnEnable()
    {
        // Subscribed before the requests below are sent, so that their replies find a handler.
        this.WhileEnabled.AddReplies(OnLightTempleNewResp)
            .Add<bool>(JxMacro.CST_EGG_SHOWPET_BACK, ShowEggShopPet)
            .Add(JxMacro.CheckLotteryTicketDebrisEnough, CheckLotteryTicketIsEnough);
        m_OneEggItem.SetMode(SummonPool.Gold.LotteryType);
        m_TwoEggItem.SetMode(SummonPool.Crystal.LotteryType);
        StartRoutine(m_OneEggItem.CenterOnChild());
        StartRoutine(m_TwoEggItem.CenterOnChild());
        OpenRun();
        // Counts towards the last known end until TakeOffers restarts it with a new one.
        StartRoutine(Runing3);
        ShowPurse();
        CheckLotteryTicketIsEnough();
        // A new day may have begun while a result covered the temple.
        HttpMgr.HttpCmdRequest(ProtocolId.E_EGG_MSG_251010, null, true);
        // Asks for the goods, the limited offers and the creatures. Each list is rebuilt when its
        // reply arrives, and what was chosen is kept if it is still on sale.
        HttpMgr.HttpCmdRequest(ProtocolId.E_EGGSHOP_MATCH_251001, null, true);
        HttpMgr.HttpCmdRequest(ProtocolId.E_EGGSHOP_MATCH_251003, null, true);
        HttpMgr.HttpCmdRequest(ProtocolId.E_EGGSHOP_MATCH_251005, null, true);
    }

    protected override void OnStart() => InitUI();

    protected override void OnDestroy()
    {
        // Must come before Manager.ShowPurse, which may turn a currency display on again.
        Messenger.Broadcast(JxMacro.CAST_SHOW_NIUDAN_QUAN, false);
        // A temple that was opened in this one's place has shown its purse before.
        Manager.ShowPurse();
    }

    private void LocalUI()
    {
        if (JxAppManager.IsApCheck())
            return;
        m_OneEggItem.SetBg(SummonPool.Gold.LotteryType);
        m_TwoEggItem.SetBg(SummonPool.Crystal.LotteryType);
    }

    private void InitUI()
    {
        m_tabs[SummonTab].OnClick(OnClickEggBtn);
        m_tabs[ScoreTab].OnClick(OnClickJfShopBtn);
        m_tabs[CreatureTab].OnClick(OnClickJfPetBtn);
        // The flags ask for a tab to open with; creatures win if both are set. They are cleared
        // below so that they count for one opening only.
        if (Manager.m_isEggIntegralPet)
            OnClickJfPetBtn();
        else if (Manager.m_isEggIntegral)
            OnClickJfShopBtn();
        Manager.m_isEggIntegral = Manager.m_isEggIntegralPet = false;
    }

    private void OnClickEggBtn() => Select(SummonTab);

    private void OnClickJfShopBtn() => Select(ScoreTab);

    private void OnClickJfPetBtn() => Select(CreatureTab);

    private void Select(int tab)
    {
        // InitUI also gets here without a click, so the toggle is set by code. ShowPurse reads the
        // toggles and must come after it.
        m_tabs[tab].Value = true;
        ShowPurse();
    }

    /// <summary>
    /// Both shops take points, so they share one display; the summon tab shows the tickets.
    /// </summary>
    public void ShowPurse() =>
        Messenger.Broadcast(
            m_tabs[ScoreTab].Value || m_tabs[CreatureTab].Value
                ? JxMacro.CAST_SHOW_INTEGRAL
                : JxMacro.CAST_SHOW_NIUDAN_QUAN,
            true
        );

    private IEnumerator Runing()
    {
        while (true)
        {
            foreach (var pool in SummonPool.All)
                SetTimeGo(pool.Place);
            SetTenLotteryWeb();
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Shows a pool's price for a single summons, and the wait for its next free one.</summary>
    private void SetTimeGo(int objStyle)
    {
        var kind = SummonKinds.Of(objStyle, isTenfold: false);
        // Without an entry for this kind there is nothing to count from. The widgets stay as they
        // are, and Runing tries again a second later.
        if (!JxUISystem.Instance.m_ShopClickDate.TryGetValue((int)kind, out var entry))
            return;
        // The cooldown less the seconds gone since prevTime: 600 with 150 gone leaves 450. It is
        // shown only while the summons is not free.
        int remaining = entry.cooldownTime - (int)Hub.GetBetweenTime(entry.prevTime).TotalSeconds;
        m_OneButtons[objStyle].Show(kind);
        m_Label[objStyle].Text = kind.IsFree()
            ? Localization.Get("TEMPLE_FREE_NOW")
            : Localization.Format("TEMPLE_FREE_IN", Countdown.Format(remaining));
        Manager.SetRedShow(objStyle);
    }

    /// <summary>Shows the badge of each pool that has a discount.</summary>
    private void SetEggUIData()
    {
        foreach (var (place, badge) in m_badges.Index())
        {
            // A discount on the single summons takes precedence; the tenfold one is looked up only
            // when the single costs full price.
            int once = Hub.m_EggsData.DiscountOf(SummonKinds.Of(place, isTenfold: false));
            bool isOnce = once < EggsData.FullPrice;
            int percent = isOnce ? once : Hub.m_EggsData.DiscountOf(SummonKinds.Of(place, isTenfold: true));
            // At full price for both, the badge is hidden. Otherwise a percent of 80 gives the
            // text 8 tenths paid and FullPrice - 80 saved.
            badge.SetActive(percent < EggsData.FullPrice);
            // A language may speak of the tenths paid, or of the percentage saved.
            badge.Child<Label>("Label").Text = Localization.Format(
                "ACTIVITY_TITLE_693",
                percent / 10f,
                EggsData.FullPrice - percent,
                Localization.Get($"TEMPLE_PAID_{place}"),
                Localization.Get(isOnce ? "TEMPLE_ONCE" : "TEMPLE_TENFOLD")
            );
        }
    }

    /// <summary>
    /// An unknown need of 0 is raised to 1, so that the tip does not show for an empty stock.
    /// Without a scrap item the count is null, the comparison is false and the tip is hidden.
    /// </summary>
    private void CheckLotteryTicketIsEnough() =>
        m_ticketTips.SetActive(Scraps?.itemCount >= Math.Max(m_lotteryTicketNeedNum, 1));

    private static void OnClickTicketTips()
    {
        if (Scraps is { } scraps)
            JxShowItemInfoWindow.Create(scraps);
    }

    private static void OnProbClick() =>
        JxBigQueryWindow.ShowCanDragWindow(
            Localization.Get("TEMPLE_RULES"),
            Localization.Format(
                "ACTIVITY_TITLE_1068",
                OddsOf(SummonPool.Gold),
                OddsOf(SummonPool.Crystal),
                SummonPool.Gold.Points,
                SummonPool.Crystal.Points
            ),
            Localization.Get("ME_KNOW"),
            Localization.Get("CANCEL"),
            null,
            null,
            true
        );

    /// <summary>Read from the table that the server draws from, so that the rules cannot go stale.</summary>
    private static string OddsOf(SummonPool pool)
    {
        var items = JxItemDataMgr.SharedInstance;
        // An unknown drop table becomes an empty list and so an empty text; the division by the
        // total is then never reached.
        var prizes = items.GetDropInfo(pool.DropId)?.m_dropInfoList ?? [];
        // The rates are weights that need not add up to 1: rates of 1 and 3 give odds of 0.25 and
        // 0.75.
        float total = prizes.Sum(prize => prize.m_dropRate);
        return string.Join(
            '\n',
            prizes.Select(prize =>
                Localization.Format(
                    "TEMPLE_ODDS",
                    prize.m_dropRate / total,
                    items.GetLocalItemInfo(prize.m_itemId)?.m_name ?? "",
                    prize.m_amount
                )
            )
        );
    }

    private void OnLightTempleNewResp(RspMsgCntx msg)
    {
        // Accept stands in the when clauses, so a reply that it turns down matches no case and
        // changes nothing here. The overload with an out parameter also hands over the reply's
        // content.
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_CHARACTER_LIST_1401:
                msg.Accept();
                break;
            case ProtocolId.E_EGG_MSG_251010 when msg.Accept():
                SetEggUIData();
                Manager.SetEggUIData();
                break;
            case ProtocolId.E_EGGSHOP_MATCH_251001 when msg.Accept(out GashaponScoreShopSC shop):
                ShowShop(shop.items);
                break;
            case ProtocolId.E_EGGSHOP_MATCH_251002 when msg.Accept():
                Messenger.Broadcast(JxMacro.CST_UPDATE_HAVE_NUM);
                break;
            case ProtocolId.E_EGGSHOP_MATCH_251003 when msg.Accept(out GashaponScoreLimitShopSC offers):
                TakeOffers(offers);
                break;
            case ProtocolId.E_EGGSHOP_MATCH_251004 when msg.Accept():
                CountOfferBought();
                break;
            case ProtocolId.E_EGGSHOP_MATCH_251005 when msg.Accept(out GashaponScorePetShopSC creatures):
                ShowCreatures(creatures.shopItems);
                break;
            case ProtocolId.E_EGGSHOP_MATCH_251006 when msg.Accept():
                JxPopupWindow.ShowText("ACTIVITY_TITLE_657");
                break;
        }
    }
}
