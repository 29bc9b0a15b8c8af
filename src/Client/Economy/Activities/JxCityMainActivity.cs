/*
 * Binds the main screen's activity buttons to what they open, and shows, orders and folds them.
 * The constructor finds the buttons by their paths, so it has to run before CheckAcitityBtns
 * renames them. That method passes each of the server's switches to Apply, which sets a button's
 * name and visibility, and after a short delay UpdateActBtn arranges the column. m_IsUnfold holds
 * the fold, and while the column is folded the fold button's dot stands in for those of the hidden
 * buttons.
 */
using static Fernreach.Tables.Economy.ActivityType;

namespace Fernreach.Client.Economy.Activities;

/// <summary>The objects of the activity column that the main screen shows and hides.</summary>
public enum CityMainActivity
{
    stageActivity,
    sevenTargetActivity,
    mysticalShop,
    recharge,
    overflowActivity,
    welfare,
}

/// <summary>The activity buttons at the top of the main screen. The server switches them on and gives their order.</summary>
/// <remarks>Switches rename the buttons, so a second column cannot find them: use the main screen's.</remarks>
public sealed class JxCityMainActivity
{
    // The column is sorted by name, so a button's place is written into its name.
    private const int FirstPlace = 20000;
    /// <summary>
    /// In name order these two follow the switched buttons as long as a switch's order stays below
    /// 79998, since 20000 + 79998 is 99998.
    /// </summary>
    private const string FirstRechargePlace = "99998",
        OnlineGiftPlace = "99999";
    /// <summary>
    /// Serves twice: as the length of the fold animation and as the delay before the column is
    /// arranged after new switches.
    /// </summary>
    private const float FoldSeconds = 0.2f;
    /// <summary>
    /// Indexes into UI.m_PointTran, where the constructor registers the two buttons.
    /// </summary>
    private const int VipGiftAnchor = 5,
        WelfareAnchor = 7;

    /// <summary>The buttons that a switch shows.</summary>
    private readonly SceneObject m_luckyBtn,
        m_godBtn,
        m_mysticgGiftBtn,
        m_everyGiftBtn,
        m_PetShopBtn,
        m_flashMythBtn,
        m_themeBtn,
        m_rechargeRankBtn,
        m_diamondRankBtn,
        m_allRechargeRankBtn,
        m_sevenTargetBtn,
        m_rechargeShopBtn,
        m_stageActivityBtn,
        m_depteatureBtn,
        m_vipCentreBtn,
        m_InvitationCodeGetAwardBtn;

    /// <summary>
    /// ButtonOf returns none of these, so no switch shows or hides them.
    /// </summary>
    private readonly SceneObject m_Self,
        m_UnfoldBtn,
        m_activityBtn,
        m_wearbtn,
        m_vipGiftBtn,
        m_mythicalAnimalsBtn,
        m_shopMallBtn,
        m_rechargeBtn,
        m_OnLineGiftBtn,
        m_mysticalShopBtn,
        m_sevenTargetBtnRed,
        m_rechargeReturnBtnRed;
    private readonly Grid m_topBtnsGrid;
    private bool m_IsUnfold = true;
    /// <summary>
    /// Follows the switch's isOpen alone, so it can be true while the button is hidden because
    /// isShow is false.
    /// </summary>
    private bool m_InvitationCodeIsOpen;

    public JxCityMainActivity(SceneObject root)
    {
        m_Self = root;
        m_topBtnsGrid = root.Child<Grid>("Rechargebtns");
        m_luckyBtn = Bind("Rechargebtns/G_LuckyBtn", PopUp(E_TURN_TABLE));
        m_godBtn = Bind("Rechargebtns/I_GodBtn", PopUp(E_LIMIT_MYTHICAL));
        m_mysticgGiftBtn = Bind("Rechargebtns/M_MysticgGift", PopUp(E_MYSTERY_PACKAGE));
        m_everyGiftBtn = Bind("Rechargebtns/G_EveryGift", PopUp(E_EVERT_PACKAGE));
        m_PetShopBtn = Bind("Rechargebtns/G_PetShop", PopUp(E_PetShop));
        m_flashMythBtn = Bind("Rechargebtns/H_FlickerBtn", null);
        m_themeBtn = Bind("Rechargebtns/J_FlickerThemeBtn", null);
        m_rechargeRankBtn = Bind("Rechargebtns/C_RechargeRank", () => OpenRanking(1));
        m_diamondRankBtn = Bind("Rechargebtns/D_CostRank", () => OpenRanking(2));
        m_allRechargeRankBtn = Bind("Rechargebtns/A_AllRechargeRank", () => OpenRanking(3));
        m_sevenTargetBtn = Bind(
            "Rechargebtns/P_SevenTargetButton",
            AfterDownload(() => JxSevenTargetWin.CreateWindow())
        );
        m_rechargeShopBtn = Bind("Rechargebtns/8_RechargeBtn", AfterDownload(OpenRebates));
        m_stageActivityBtn = Bind("Rechargebtns/Q_StageAcButton", AfterDownload(() => StageActivityWin.CreateWindow()));
        // With no window to open, a press only runs the download check.
        m_depteatureBtn = Bind("Rechargebtns/T_DeptreatureButton", AfterDownload(null));
        m_vipCentreBtn = Bind("Rechargebtns/V_VipCenterButton", OpenVipCentre);
        m_InvitationCodeGetAwardBtn = Bind("Rechargebtns/CodeGetAward", OpenInvitationCode);
        m_sevenTargetBtnRed = m_sevenTargetBtn.Child("RedPoint");
        m_rechargeReturnBtnRed = m_rechargeShopBtn.Child("RedPoint");
        m_UnfoldBtn = Bind("UnfoldBtn", OnClickUnfoldBtn);
        m_activityBtn = Bind("FuncPanel/_ActivityButton", () => UI.ShowUI("JxActivityIng"));
        m_wearbtn = Bind("FuncPanel/_WearButton", () => JxWeal.CreatWindow());
        m_rechargeBtn = Bind("Rechargebtns/3_FirstRechargeButton", JxFirstRechargeWindow.Create);
        m_OnLineGiftBtn = Bind("Rechargebtns/6_POnLineRewardBtn", null);
        m_mysticalShopBtn = Bind("Rechargebtns/O_MysticalShopButton", MysticalWares.Open);
        m_mythicalAnimalsBtn = Bind("Rechargebtns/4_MythicalAnimalsBtn", () =>
            JxUIDataMgr.Instance.OpenUI(OpenUIStyle.OPENUI_EGG_INTEGRALPET)
        );
        m_mythicalAnimalsBtn.SetActive(false);
        m_vipGiftBtn = Bind("FuncPanel/_VipGift", OpenVipGift);
        m_shopMallBtn = Bind("FuncPanel/_PayBtn", () => UI.ShowUI("JxShop"));
        if (JxAppManager.IsApCheck())
            AwaitsFunction.Show(m_vipGiftBtn, false);
        (UI.m_PointTran[VipGiftAnchor], UI.m_PointTran[WelfareAnchor]) = (m_vipGiftBtn, m_wearbtn);
        // Comes last because it sets buttons that are bound above.
        ShowFixedButtons();
    }

    /// <summary>The column's buttons, but for those in drawers.</summary>
    private IEnumerable<SceneObject> Shown => m_topBtnsGrid.Items();

    private static JxUISystem UI => JxUISystem.Instance;

    public static void GiftBagWindow() => JxGiftBagMallMgr.Creat();

    public static void OpenVipGift() => JxUIDataMgr.Instance.OpenUI(OpenUIStyle.OPENUI_SHOP_VIPGift);

    public SceneObject GetSelfTrams() => m_Self;

    public bool GetInvitationCode() => m_InvitationCodeIsOpen;

    /// <summary>
    /// The first two kinds give the dot of a button, the other four the button itself, so a caller
    /// that hides the result hides different things. Null for a value outside the enum.
    /// </summary>
    public SceneObject? GetActivityTaskRed(CityMainActivity kind) =>
        kind switch
        {
            CityMainActivity.stageActivity => m_stageActivityBtn.Child("RedPoint"),
            CityMainActivity.sevenTargetActivity => m_sevenTargetBtnRed,
            CityMainActivity.mysticalShop => m_mysticalShopBtn,
            CityMainActivity.recharge => m_rechargeBtn,
            CityMainActivity.overflowActivity => m_activityBtn,
            CityMainActivity.welfare => m_wearbtn,
            _ => null,
        };

    /// <summary>A newcomer has no activities yet, and so no buttons for them. Topping up comes with the lounge.</summary>
    public void ShowFixedButtons()
    {
        var store = JxLocalActivityDataMgr.Instance();
        // A missing list counts like an empty one, because null > 0 is false. The activity button
        // then follows this one.
        m_wearbtn.IsActive = store.GetActivityListData()?.activityList.Count > 0;
        AwaitsFunction.Show(m_activityBtn, m_wearbtn.IsActive);
        // Needs at least one lounge activity and, while IsApCheck holds, the platform data's
        // consent too.
        m_shopMallBtn.IsActive =
            store.GetVIPAllActivityData()?.Count > 0
            && (!JxAppManager.IsApCheck() || JxPlatformDataMgr.SharedInstance.IsShowRechargeInReview());
    }

    /// <summary>Hides the rankings and the mystery gift, unless a switch has opened them.</summary>
    public void Initialize()
    {
        // The &= can only hide: a button that is already hidden stays so even if its switch is
        // open. Each of the four types must have a case in ButtonOf, or this fails on null.
        foreach (var type in (ActivityType[])[E_RANK_RECHARGE, E_ALLRANK_RECHARGE, E_MYSTERY_PACKAGE, E_RANK_DIANMOND])
            ButtonOf(type)!.IsActive &= JxCheckActivityPanelMgr.GetInstance().IsActivityOpen((int)type);
    }

    public void IsShowReCharge()
    {
        m_rechargeBtn.SetActive(!JxAppManager.IsApCheck() && JxFirstRechargeData.GetInstance().IsShowFirstBtn());
        // The button stands in the column, so the others have to be arranged again after it comes
        // or goes.
        UpdateActBtn();
    }

    public void CheckAcitityBtns(ActSwitchSC? sc)
    {
        (m_rechargeBtn.Name, m_OnLineGiftBtn.Name) = (FirstRechargePlace, OnlineGiftPlace);
        // Without switches only the two fixed names are written, and the buttons keep their
        // visibility.
        if (sc == null)
            return;
        sc.actSwitchInfo.ForEach(Apply);
        JxTimerMgr.StartTimer(JxTimerID.E_UNKOWN_2, FoldSeconds, () =>
        {
            // Lifted before the test below, so that the screen is unlocked even if the main screen
            // has gone by the time the timer fires.
            JxLockScreenWindow.Hide();
            if (m_Self != null)
                UpdateActBtn();
        });
    }

    /// <summary>
    /// Call this after a change to a button's name or visibility, since the grid is not arranged by
    /// the change itself. The fold button disappears when the column has nothing to fold.
    /// </summary>
    public void UpdateActBtn()
    {
        m_topBtnsGrid.Arrange();
        m_UnfoldBtn.SetActive(Shown.Any());
        ShowFoldedDots();
    }

    /// <summary>The buttons' dots come and go by many ways, so the main screen calls this again and again.</summary>
    public void ShowFoldedDots() =>
        m_UnfoldBtn.Child("RedPoint").SetActive(!m_IsUnfold && Shown.Any(ButtonDrawer.HasDot));

    /// <summary>
    /// Asks the dot table for the current answer, so it can be called at any time and repeatedly.
    /// </summary>
    public void UpdateRechargeBtnRedPoint() => m_rechargeReturnBtnRed.SetActive(DotTable.IsLit(Dot.Rebates));

    public void F_SetEveryGiftRed(bool isOpen) => ToldPrizes.Set(Dot.DailyPacks, isOpen);

    [Unused]
    public void SetInvitationCodeActive(bool isActive)
    {
        AwaitsFunction.Show(m_InvitationCodeGetAwardBtn, isActive);
        UpdateActBtn();
    }

    /// <summary>
    /// Folds the column alone. Each of its buttons shrinks by itself, because others of the column may stand in an open drawer.
    /// Those that are off the screen turn too, at once, so that they come back as the column then is.
    /// </summary>
    public void OnClickUnfoldBtn()
    {
        m_IsUnfold = !m_IsUnfold;
        // A scale of -1 on both axes looks like half a turn, which marks the unfolded state.
        m_UnfoldBtn.LocalScale = m_IsUnfold ? new(-1, -1, 1) : Vector3.One;
        foreach (var button in m_topBtnsGrid.Object.Children.Where(button => button.Get<InDrawer>() is null))
        {
            float seconds = button.IsActive ? FoldSeconds : 0;
            button.TweenScale(m_IsUnfold ? Vector3.One : Vector3.Zero, seconds);
            button.TweenAlpha(m_IsUnfold ? 1 : 0, seconds);
        }
        // Runs as the animation starts, not when it ends. The fold button's dot depends on
        // m_IsUnfold, so it has to be set again after the flip.
        UpdateActBtn();
    }

    /// <summary>Clears the view of a player who sets off.</summary>
    public void HideFoldBtn() => ButtonDrawer.CloseAny();

    /// <summary>
    /// The window is opened by name and takes no argument, so the kind is left in JxUIDataMgr
    /// beforehand. The constructor passes 1 for m_rechargeRankBtn, 2 for m_diamondRankBtn and 3 for
    /// m_allRechargeRankBtn.
    /// </summary>
    private static void OpenRanking(int kind)
    {
        JxUIDataMgr.Instance.m_rechargeRank = kind;
        UI.ShowUI("JxRechargeRank");
    }

    /// <summary>
    /// A missing list and an empty one are treated alike: no popup is made, and an error is logged.
    /// </summary>
    public static void OpenVipCentre()
    {
        if (JxLocalActivityDataMgr.Instance().GetVIPAllActivityData() is { Count: > 0 } activities)
            JxUIVIPActivityPopup.F_Create(activities);
        else
            Log.Error("The lounge is open, but there is nothing in it.");
    }

    /// <summary>
    /// The check is made at each press and not when the button is bound, so the button opens its
    /// window as soon as no download is needed. Until then open is not called.
    /// </summary>
    private static Action AfterDownload(Action? open) =>
        () =>
        {
            if (!JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload())
                open?.Invoke();
        };

    /// <summary>
    /// The queue's instance is fetched at the press, because its Clear drops the shared one; an
    /// instance kept from the binding could be out of date. The result, whether anything opened, is
    /// not needed here.
    /// </summary>
    private static Action PopUp(ActivityType kind) =>
        () => JxCheckActivityPanelMgr.GetInstance().OpenActivityPanel((int)kind);

    private static void OpenRebates() => JxRechargeShopRun.Create(JxRechargeShopDataMgr.GetInstance().m_rechargeList);

    private static void OpenInvitationCode() =>
        WindowPopupBase.F_Create<JxInvitationCodeGetAwardWindowMgr>(new WP_InvitationCodeGetAwardWindowData());

    /// <summary>
    /// Null means that the type has no button in this column, and Apply then skips the switch. A
    /// new switched button needs a case here as well as its Bind call.
    /// </summary>
    private SceneObject? ButtonOf(ActivityType type) =>
        type switch
        {
            E_TURN_TABLE => m_luckyBtn,
            E_LIMIT_MYTHICAL => m_godBtn,
            E_MYSTERY_PACKAGE => m_mysticgGiftBtn,
            E_EVERT_PACKAGE => m_everyGiftBtn,
            E_PetShop => m_PetShopBtn,
            E_FLASH_COMING => m_flashMythBtn,
            E_FLASH_THEME => m_themeBtn,
            E_RANK_RECHARGE => m_rechargeRankBtn,
            E_RANK_DIANMOND => m_diamondRankBtn,
            E_ALLRANK_RECHARGE => m_allRechargeRankBtn,
            E_SEVEN_TARGET => m_sevenTargetBtn,
            E_RECHARGE_SHOP => m_rechargeShopBtn,
            E_STAGE_ACTIVITY => m_stageActivityBtn,
            E_DEPTREASURE_TYPE => m_depteatureBtn,
            E_VIP_CENTRE => m_vipCentreBtn,
            E_InvitationCode => m_InvitationCodeGetAwardBtn,
            _ => null,
        };

    /// <summary>
    /// The path is relative to the root and uses the names from before any switch. With a null
    /// click the button is only looked up and gets no handler.
    /// </summary>
    private SceneObject Bind(string path, Action? click)
    {
        var button = m_Self.Child(path);
        if (click != null)
            button.OnClick(click);
        return button;
    }

    private void Apply(ActSwitchInfo info)
    {
        var type = (ActivityType)info.type;
        if (ButtonOf(type) is not { } button)
            return;
        // The base keeps the names at five digits for orders from 0 to 79999, so that sorting them
        // as text gives the order of the numbers. Orders 9 and 10 become 20009 and 20010, whereas
        // plain "9" would sort after "10".
        button.Name = $"{FirstPlace + info.order}";
        // The invitation code needs isShow as well as isOpen; for the other types isShow is
        // ignored.
        AwaitsFunction.Show(button, info.isOpen && (type != E_InvitationCode || info.isShow));
        if (type == E_RECHARGE_SHOP)
            UpdateRechargeBtnRedPoint();
        if (type == E_InvitationCode)
            m_InvitationCodeIsOpen = info.isOpen;
        // These types have to ask the server for their dot, unlike the rebates, whose dot is drawn
        // above from the dot table.
        ProtocolId? redPointRequest = type switch
        {
            E_SEVEN_TARGET => ProtocolId.E_SEVEN_TARGET_MAIN_RED_251106,
            E_STAGE_ACTIVITY => ProtocolId.E_STAGE_MAIN_RED_251118,
            E_InvitationCode => ProtocolId.E_INVITE_REWARD_252082,
            _ => null,
        };
        // A closed activity sends no request, as its button is hidden.
        if (info.isOpen && redPointRequest != null)
            HttpMgr.HttpCmdWaitingRequest(redPointRequest.Value);
    }
}
