/*
 * Runs the incense window from the server's messages, which NetworkProc receives and hands to the
 * method that draws them. An IncenseInfoSC goes to InsPetInit, which fills the row of lured
 * creatures and the list of those nearby; if the window is inactive, it waits in m_IncenseInfoSC
 * until OnEnable. m_curInfo, m_costs and m_selectPetList carry the state from one message to the
 * next, and the buttons work on the same state. JxInsceneWin_Rright overrides the virtual methods
 * to show a grass patch instead.
 */
namespace Fernreach.Client.Creatures.Catching;

/// <summary>The incense lure: the creatures that it has drawn, and those that live nearby.</summary>
public partial class JxInscenseWin : JxUIWindow
{
    private const string Template = "JxIncenseNew";
    private const int FindTicket = JxLocalInscenseAutoPrice.FindTicket;
    private const int CatchTicket = JxLocalInscenseAutoPrice.CatchTicket;

    private static JxInscenseWin? m_Instance;

    [Bound]
    protected SlotRow m_row = null!;

    [Bound]
    protected SceneObject m_NullTipObj = null!,
        m_HaveTipObj = null!,
        m_NullMeetPetTip = null!;

    protected UIOneCatchInfoPanel m_CostBallInfoPanel = null!;
    protected AdventurerShopSC? m_AdventurerShop;

    [Bound]
    private SceneObject m_MeetPetItem = null!,
        m_allSelectTick = null!,
        m_infoGroup = null!;

    [Bound]
    private Grid m_MeetPetGrid = null!;

    [Bound]
    private ScrollView m_ScrollViewD = null!;

    [Bound]
    private Sprite m_SprCatchConsume = null!,
        m_SprOneCatch = null!,
        m_WeatherSpr = null!;

    [Bound]
    private Label m_LbOneMeetCatch = null!,
        m_LbOneCatch = null!,
        m_LbOneKill = null!,
        m_Time = null!;

    /// <summary>What can be done with the creatures that have come. Without any, a press only says so.</summary>
    [Bound]
    private readonly List<Sprite> m_deeds = [];

    /// <summary>
    /// Slots of m_row in the order in which they were chosen. The list has to be emptied before the
    /// row changes, or it would go on pointing at slots from before.
    /// </summary>
    private readonly List<JxInsPetItem> m_selectPetList = [];
    private IncenseInfoSC? m_curInfo;

    /// <summary>The latest news that arrived while the window was hidden.</summary>
    private IncenseInfoSC? m_IncenseInfoSC;
    /// <summary>
    /// The last notice of vanished creatures. It is kept so that they are also left out of lists
    /// that arrive later, and a new notice replaces it whole.
    /// </summary>
    private DisappearSC? m_appeardata;
    /// <summary>
    /// Starts as an empty reply, so prices can be drawn before the server has named any.
    /// </summary>
    private IncenseGetOneClickCostSC m_costs = new();

    /// <summary>
    /// Takes the first entry, so the list must not be empty when this is read.
    /// </summary>
    private static float NearestBand =>
        JxPersonalityDataMgr.SharedInstance.Data.m_appearDisInfoList[0].m_mostNearDistance;

    public static JxInscenseWin? GetInstance() => m_Instance.OrNull();

    /// <summary>
    /// Opens the window only with the month card's perk; without it the player is offered the card
    /// instead.
    /// </summary>
    public static void Create()
    {
        if (JxMonthCardDataMgr.Instance.MonthCardFunctionIsOpen(MonthCardPerk.QuickCatch))
            JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_INSCENSE_WIN, Template);
        else
            JxMonthCardWindow.OfferFor(MonthCardPerk.QuickCatch, Localization.Get("MONTH_CARD_FUNC_4"));
    }

    public void InsPetInit(IncenseInfoSC info)
    {
        m_curInfo = info;
        // What has been chosen stays chosen while nothing has happened to those who have come.
        if (info.enemies.Count > 0 && !m_row.Shows(info.enemies))
        {
            // The prices and the selection belong to the creatures shown so far, so both are
            // dropped before the row is changed.
            m_costs = new();
            ClearSelectedPetList();
            // Options 0 and 1 fill the row anew. Others update the slots already there, and only
            // then can it turn out that no free creature is left.
            if (info.optition is 0 or 1)
                m_row.CreateItem(info.enemies, canClick: true);
            else
            {
                m_row.UpdateItem(info.enemies);
                m_row.Then(TellIfNoneIsLeft);
            }
        }
        this.DrawFromStores(ShowPrices);
        // The row counts as well, because a message without enemies leaves it as it was: 0 new
        // enemies and 3 slots still make hasSlots true.
        bool hasSlots = info.enemies.Count + m_row.m_curPetList.Count > 0;
        m_NullTipObj.SetActive(!hasSlots);
        m_HaveTipObj.SetActive(hasSlots);
        m_deeds.ForEach(button => button.Grey = !hasSlots);
        SetCostBallInfoPanel(GetEnemyFormCache(m_selectPetList));
        ReNewCanMeetPetList(info.pets);
    }

    /// <summary>
    /// Changes the given list in place. Both callers pass the list of m_curInfo when there is one,
    /// so what is removed here is also gone for OneMeetBtnClick and for the next call.
    /// </summary>
    public void ReNewCanMeetPetList(List<IncensePet> pets)
    {
        // Each listed id takes out one creature at most: if two share enemyId 7, a single 7 leaves
        // one of them, and 7 listed twice removes both.
        foreach (int enemyId in m_appeardata?.petIds ?? [])
            if (pets.Find(pet => pet.enemyId == enemyId) is { } gone)
                pets.Remove(gone);
        // A creature at exactly NearestBand stays in the list.
        pets.RemoveAll(pet => pet.distance > NearestBand);
        this.KeepPlaces(() => ListMeetings(pets));
        m_NullMeetPetTip.SetActive(pets.Count == 0);
    }

    private void ListMeetings(List<IncensePet> pets)
    {
        m_MeetPetGrid.Object.DestroyChildren();
        foreach (var (index, pet) in WildCreature.NearestFirst(pets).Index())
            m_MeetPetGrid
                .AddRow(m_MeetPetItem, $"insItem{index}")
                .Require<JxInsMeetItem>()
                .Init(pet, isMainUIIcon: false);
        m_MeetPetGrid.Arrange();
        m_ScrollViewD.ResetPosition();
    }

    public void ReMovePet(DisappearSC disappear)
    {
        m_appeardata = disappear;
        ReNewCanMeetPetList(m_curInfo?.pets ?? []);
        // Noted before ShowWeather overwrites both, so that the surroundings are asked about again
        // only if day and night or the weather have changed.
        var before = (m_Time.Key, m_WeatherSpr.SpriteName);
        ShowWeather();
        // Others come out in their place.
        if (before != (m_Time.Key, m_WeatherSpr.SpriteName) && JxMainPlayerController.SharedInstance is { } player)
            GroupCatch.AskAboutSurroundings(player, isAwaited: false);
    }

    public void InitCost(IncenseGetOneClickCostSC cost)
    {
        m_costs = cost;
        ShowPrices();
    }

    private void ShowPrices()
    {
        // Until the first info arrives, the price in crystals is shown as 0.
        ShowPrice(m_SprCatchConsume, m_LbOneMeetCatch, FindTicket, m_curInfo?.findCostCrystal ?? 0);
        m_LbOneKill.Text = $"{m_costs.killAllCostCrystal}";
        ShowPrice(m_SprOneCatch, m_LbOneCatch, CatchTicket, m_costs.catchAllCostCrystal);
    }

    public void ShowWeather()
    {
        m_Time.Key = JxLocalWeatherAppearWeight.IsDay(UIWeatherMgr.GetCurrentHour())
            ? "Catch_TimeTips_7"
            : "Catch_TimeTips_8";
        m_WeatherSpr.SpriteName = $"weather_{UIWeatherMgr.GetCurrentWeather()}";
    }

    protected override void OnCreate()
    {
        m_Instance = this;
        // Has to exist before the next two steps, since both UpdateCatchBallItem and the replies
        // draw on it.
        m_CostBallInfoPanel = new(m_infoGroup);
        this.DrawFromStores(UpdateCatchBallItem);
        this.WhileAlive.AddReplies(NetworkProc);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RISKER_SHOP_MSG_1121, 0);
    }

    protected override void OnStart() => StartRoutine(CheckSendIncenseInfo);

    protected override void OnEnable()
    {
        // Draws the message that came while the window was inactive. It is dropped afterwards, so
        // the next opening does not put old news over newer.
        if (m_IncenseInfoSC is { } waiting)
            InsPetInit(waiting);
        m_IncenseInfoSC = null;
        ShowWeather();
        Messenger.Broadcast(JxMacro.CAST_SHOW_TIRED, true);
    }

    protected override void OnDisable() => Messenger.Broadcast(JxMacro.CAST_SHOW_TIRED, false);

    protected virtual void UpdateCatchBallItem() => m_CostBallInfoPanel.F_UpdateItemNum();

    /// <summary>The shop's goods have arrived.</summary>
    protected virtual void F_UpdateInterface() => SetCostBallInfoPanel(GetEnemyFormCache(m_selectPetList));

    protected virtual void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // Accept is part of the condition here and in the cases below that have a when, so a
            // reply that it turns down matches no case and changes nothing in this window.
            case ProtocolId.E_RISKER_SHOP_MSG_1121 when msg.Accept(out AdventurerShopSC shop):
                m_AdventurerShop = shop;
                F_UpdateInterface();
                break;
            case ProtocolId.E_INSCENSE_INFO_1461 when msg.Accept(out IncenseInfoSC info):
                if (IsActiveAndEnabled)
                    InsPetInit(info);
                else
                    m_IncenseInfoSC = info;
                break;
            case ProtocolId.E_INSCENSE_USEITEM_1462 when msg.Accept():
                ClearSelectedPetList();
                break;
            case ProtocolId.E_INSCENSE_ONEKILL_1463 when msg.Accept(out IncenseKillAllSC defeated):
                // The result window opens even when the reply carries no result, and then gets an
                // empty one.
                BattleResultWindow.Create(defeated.sc ?? new());
                break;
            case ProtocolId.E_INSCENSE_DIS_APPEAR_1468 when msg.Accept(out DisappearSC gone):
                ReMovePet(gone);
                break;
            case ProtocolId.E_INSCENSE_COST_14611 when msg.Accept(out IncenseGetOneClickCostSC cost):
                InitCost(cost);
                break;
            case ProtocolId.E_INSCENSE_ONECATCH_1464 or ProtocolId.E_BUY_TIRED_INFO_9104:
                msg.Accept();
                break;
        }
    }

    /// <summary>While the player holds tickets, one of them pays instead of the crystals.</summary>
    private static void ShowPrice(Sprite icon, Label label, int ticket, int crystals) =>
        (icon.SpriteName, label.Text) = JxItemDataMgr.SharedInstance.GetBackpackItemAmount(ticket) is > 0 and var held
            ? ($"{ticket}", Localization.Format("LURE_TICKETS", held))
            : ("crystal", $"{crystals}");

    private static IEnumerator CheckSendIncenseInfo()
    {
        // Looks again each frame until the player exists, because the question is asked for that
        // player.
        while (JxMainPlayerController.SharedInstance == null)
            yield return null;
        GroupCatch.AskAboutSurroundings(JxMainPlayerController.SharedInstance);
    }

    private void TellIfNoneIsLeft()
    {
        int defeated = m_row.m_curPetList.Count(slot => slot.MEnemy.state == (int)WildState.Defeated);
        // Speaks up only if no slot is free and not all were defeated. Of 3 slots, 1 defeated and
        // 2 caught give INSCENSE_ALL_OPTION, 3 caught give INSCENSE_ALL_BECATCH, and 3 defeated
        // give no message. An empty row stays silent too, as 0 < 0 is false.
        if (!HasFreeSlot && defeated < m_row.m_curPetList.Count)
            JxPopupWindow.ShowText(defeated > 0 ? "INSCENSE_ALL_OPTION" : "INSCENSE_ALL_BECATCH");
    }
}
