/*
 * Wires the buttons of the city screen to what they open and decides which of them are shown.
 * InitButton attaches the handlers and then hides what is not available; later changes go through
 * ShowInGrid, which lays the grid out again. Some handlers first test the area, an opened function
 * or a month card, and without the card OfferCardOrWalk offers to buy it or to walk to an NPC.
 * SetResp lets other code repeat a request by its kind, and the answer comes as a message, not as
 * a return value.
 */
namespace Fernreach.Client.World.City;

// The screen's own buttons and where they lead.
public sealed partial class JxCityMainUICtrl
{
    [Bound]
    private SceneObject m_portraitBtn = null!,
        m_MapBtn = null!,
        m_shopButton = null!,
        m_chattingBtn = null!,
        m_friendBtn = null!,
        m_MailboxBtn = null!,
        m_handBookBtn = null!;

    /// <summary>Other ways to what the screen has already, which the layout keeps off it.</summary>
    [Bound]
    private SceneObject m_adventureBtn = null!,
        m_wealBtn = null!,
        m_sevenActivitybtn = null!;

    [Bound]
    private SceneObject m_rankbutton = null!,
        m_monthCardBtn = null!,
        m_monthCardGiftBtn = null!,
        m_crystalMallBtn = null!,
        m_GiftBagMallBtn = null!;

    [Bound]
    private SceneObject m_pointBtn = null!,
        m_auctionButton = null!,
        m_hatchButton = null!,
        m_PetHatchButton = null!,
        m_studyBtn = null!,
        TmInviteBtn = null!;

    [Bound]
    private Grid m_btnGrid = null!;

    /// <summary>What can be asked of the server again.</summary>
    public enum Refresh
    {
        /// <summary>
        /// Counting starts at 1, so the default value 0 names no kind and SetResp sends nothing for
        /// it.
        /// </summary>
        Energy = 1,
        EnergyPrice,
        EnergyPurchase,
        Mail,
        ArenaMail,
        FatiguePrice,
    }

    public static void SetResp(Refresh kind)
    {
        ProtocolId? request = kind switch
        {
            Refresh.Energy => ProtocolId.E_GET_AP_DATA_9101,
            Refresh.EnergyPrice => ProtocolId.E_RECHARGE_GETTILI_MSG_7104,
            Refresh.EnergyPurchase => ProtocolId.E_RECHARGE_PHYSICAL_MSG_7103,
            Refresh.Mail => ProtocolId.E_RECHARGE_MAILBOX_MSG_5101,
            Refresh.ArenaMail => ProtocolId.E_RECHARGE_MAILBOX_MSG_1631,
            Refresh.FatiguePrice => ProtocolId.E_GET_TIRED_INFO_9103,
            _ => null,
        };
        if (request != null)
            HttpMgr.HttpCmdRequest(request.Value);
    }

    public void GoElfExpUI() => JxCharacterWindow.CreateForEatExp();

    public void OpenAblityUI() => JxCharacterWindow.Create(enCharacterWindowsType.PersonalValue);

    /// <summary>A creature's nature has no panel of its own, so this leads to the first creature of the team.</summary>
    public void GoElfXgczUI()
    {
        // An empty team opens nothing.
        if (Team is [var first, ..])
            JxCharacterWindow.Create(first.id);
    }

    public void GoAwakeUI() => JxCharacterWindow.OpenAwakeUI();

    /// <summary>
    /// This only hides: with an address present the button stays as it was. Missing server info
    /// counts as an empty address.
    /// </summary>
    public void SetBtnActive()
    {
        if (string.IsNullOrEmpty(HttpMgr.AuctionServerInfo?.url))
            HideAuction();
    }

    public void SetGiftBtnShow() => ShowInGrid(m_monthCardGiftBtn, !JxMonthCardDataMgr.Instance.MonthCardGiftIsGet());

    public void F_setRankBtn()
    {
        // The function must be switched on and the level reached: if it opens at level 20, a
        // player of level 19 gets no button and one of level 20 does.
        int level = JxFunctionOpenDataMgr.GetInstance().GetOpenFunctionLv((int)SystemType.E_RANK);
        ShowInGrid(m_rankbutton, JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_RANK) && Player.GetLv() >= level);
        m_CityMainActivity.UpdateActBtn();
    }

    private static void OpenSettings()
    {
        if (Areas.IsCurAreaType(AreaType.SceneType_Duplicate) || Areas.IsCurAreaType(AreaType.SceneType_Question))
            JxPopupWindow.ShowText("SETTINGS_ELSEWHERE");
        else
            WindowPopupBase.F_Create<JxUISystemPopup>(new WP_SystemData());
    }

    private static void OpenMap()
    {
        // In a Duplicate area its own map takes the place of the world map.
        if (Areas.IsCurAreaType(AreaType.SceneType_Duplicate))
            JxDupMapWindow.Create();
        else
            JxWorldMapWindow.Create(MapWindowOpenType.AreaMap);
    }

    private static void OpenFriends()
    {
        if (JxFunctionOpen.GetInstance().IsCheckFunctionOpen(SystemType.E_RBFRIEND, isPopupTips: true))
            JxFriendListWindow.Create();
    }

    private static void OnClickPointBtn() => JxLearningMachineNew.Create(GuideType.None);

    private static void OnClickChartBtn() => JxRankingPanel.Open(RankingPanelEnum.PetLevel);

    private static void OpenShop()
    {
        // The month card opens the shop on the spot; without it the player is offered the card or
        // the walk to the shop's NPC.
        if (JxMonthCardDataMgr.Instance.MonthCardFunctionIsOpen(MonthCardPerk.FunctionQuickEnter))
            JxRiskerShopWindow.SetCreate();
        else
            OfferCardOrWalk(MonthCardPerk.FunctionQuickEnter, "UNLOCK_MONTH", "GO_FRIEND_SHOP", () =>
                WalkToNpc(area => area.m_shopNpc)
            );
    }

    /// <summary>For a service that a month card brings to the player, and that everybody else goes to.</summary>
    private static void OfferCardOrWalk(MonthCardPerk perk, string textKey, string walkKey, Callback walk) =>
        JxQueryWindow.ShowQueryWindow(
            Localization.Get("CONFIRM_BUY"),
            Localization.Get(textKey),
            Localization.Get("CONFIRM_BUY"),
            Localization.Get(walkKey),
            () => JxMonthCardWindow.Create(JxMonthCardDataMgr.Instance.GetMonthCardType(perk)),
            walk,
            isBgClose: true
        );

    /// <summary>
    /// Sends the player to the NPC that npcOf picks from the current area, such as its shop or its
    /// doctor. Id 0 means that the area has none, and the player is told so; without area info
    /// nothing happens.
    /// </summary>
    private static void WalkToNpc(Func<JxLocalRBAreaInfo, int> npcOf)
    {
        if (JxSceneMgr.Instance?.AreaInfo is not { } area)
            return;
        if (npcOf(area) is not 0 and var npc)
            JxMainPlayerController.SharedInstance?.SeekNpc(npc, false);
        else
            JxPopupWindow.ShowText("NOBODY_TO_WALK_TO");
    }

    /// <summary>The task of the story that breeding still waits for.</summary>
    public static JxTaskModel? TaskBeforeBreeding()
    {
        // The task itself still counts as waiting: with id 12, a main task of 10 or 12 gives task
        // 12, and 13 gives null. Without a main task the comparison with null is false, so
        // breeding is not held back.
        int taskId = JxUtils.ParseInt(Localization.Get("HATCH_OPEN_TASK_ID"));
        return JxTaskController.GetInstance().GetMainTask()?.taskId <= taskId
            ? JxTaskModelManager.GetInstance().Get(taskId)
            : null;
    }

    public static void OpenBreeding()
    {
        if (TaskBeforeBreeding() is { } task)
            JxPopupWindow.ShowText("CONDITION_TIPS_0", task.questName);
        else
            JxHatchPanel.Create();
    }

    /// <summary>
    /// Handles the answer to the login that the auction button sends. A code other than 0 means
    /// refusal, and the room is not opened.
    /// </summary>
    public static void EnterAuction(AuctionLoginSC login)
    {
        if (login.code != 0)
            JxPopupWindow.ShowText("REAL_PVP_LOGIN_FAILED");
        else
            JxAuctionRoomWindow.Create(AuctionOpenType.WorldAuction);
    }

    private void InitButton()
    {
        m_portraitBtn.OnClick(OpenSettings);
        m_MapBtn.OnClick(OpenMap);
        m_shopButton.OnClick(OpenShop);
        m_friendBtn.OnClick(OpenFriends);
        m_rankbutton.OnClick(OnClickChartBtn);
        m_hatchButton.OnClick(OpenBreeding);
        m_PetHatchButton.OnClick(JxResearch.Open<JxPetHatchPanel>);
        m_chattingBtn.OnClick(() => JxChatPanel.Create());
        m_MailboxBtn.OnClick(() => WindowPopupBase.F_Create<JxMailboxWindow>(new WP_MailBoxData()));
        m_pointBtn.OnClick(OnClickPointBtn);
        m_handBookBtn.OnClick(() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_RBHANDBOOK));
        // This only logs in; the room opens when the answer reaches EnterAuction.
        m_auctionButton.OnClick(() => HttpMgr.LoginAuctionServer());
        m_monthCardBtn.OnClick(() => JxMonthCardWindow.Create(MonthCardType.PassImpeded));
        m_monthCardGiftBtn.OnClick(() => JxMonthCardGiftWindow.Creat(MonthCardGiftType.Month));
        m_crystalMallBtn.OnClick(() => JxCrystalMallWindow.Create());
        m_GiftBagMallBtn.OnClick(JxCityMainActivity.GiftBagWindow);
        m_petMeetComingPanel.Child("PetMeet/Inscense").OnClick(() => JxInscenseWin.Create());
        m_studyBtn.OnClick(() => JxPetPotencyWindow.Create());
        TmInviteBtn.OnClick(() => JxBeInviteWin.CreateWin());
        m_adventureBtn.OnClick(m_TightBtnControl.HideFoldBtnList);
        m_wealBtn.OnClick(() => JxUISystem.Instance.ShowUI("JxActivityIng"));
        m_sevenActivitybtn.OnClick(() =>
            JxFunctionOpen.GetInstance().IsCheckFunctionOpen(SystemType.E_FIXED_EXCHANGE, isPopupTips: true)
        );

        // The level is not tested here but in F_setRankBtn, which can also show the button again.
        if (!JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_RANK))
            m_rankbutton.SetActive(false);
        // The forum button exists only where the platform data asks for it and the prefab can be
        // made. It must join the grid before SetGiftBtnShow below, whose call of ShowInGrid lays
        // the grid out with it.
        if (JxPlatformDataMgr.SharedInstance.IsShowBbsBtn() && ResourceMgr.CreateUiPrefab("BBSButton") is { } forum)
        {
            forum.AttachTo(m_btnGrid.Object).Name = "I_BBSBtn";
            forum.OnClick(JxAndroidSdkMgr.SdkEnterBBS);
        }
        SetBtnActive();
        SetGiftBtnShow();
    }

    public void HideAuction() => ShowInGrid(m_auctionButton, false);

    /// <summary>
    /// The grid is laid out after the change, so that the places match the buttons now shown.
    /// </summary>
    private void ShowInGrid(SceneObject button, bool show)
    {
        AwaitsFunction.Show(button, show);
        m_btnGrid.Arrange();
    }
}
