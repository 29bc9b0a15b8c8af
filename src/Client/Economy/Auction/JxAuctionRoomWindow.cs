namespace Fernreach.Client.Economy.Auction;

/// <summary>The auction house: the two markets and the player's own trade, with their tabs and the search box.</summary>
public class JxAuctionRoomWindow : JxUIWindow
{
    private const int ItemSide = 1;
    private const int CreatureSide = 0;

    /// <summary>Of the player's own side: the lots bid on, and the lots put up.</summary>
    private const int BidsTab = 0;
    private const int SalesTab = 1;

    private const int SidePitch = 64;
    private const int ClassPitch = 50;
    private static readonly Vector4 SideView = new(0, -32, 176, 136);
    private static readonly Vector4 ClassView = new(0, -190, 176, 432);

    [Bound]
    public SceneObject m_sideAnchor = null!;

    [Bound]
    public SceneObject m_classAnchor = null!;

    [Bound]
    public JxSwitchTabItem mSwitchTab = null!;

    [Bound]
    public JxAuctionItemPanel AuctionItemPanel = null!;

    [Bound]
    public JxAuctionPetPanel AuctionPetPanel = null!;

    [Bound]
    public JxAuctionItemSellPanel AuctionItemSellPanel = null!;

    [Bound]
    public JxAuctionPetSellPanel AuctionPetSellPanel = null!;

    [Bound]
    public TextInput SearchInput = null!;

    [Bound]
    public SceneObject m_couponDisplay = null!;

    [Bound]
    public Label mAuctionCouponLabel = null!;

    private JxPageTabController mPageController = null!;
    private JxPageTabController mSellClassifyController = null!;
    private JxAuctionPanelBase? mCurrentPanel;

    public static int AuctionCouponID => AuctionViews.Terms.CouponId;

    public static bool AuctionCouponOpen => AuctionCouponID != 0;

    public static int CouponsHeld => JxItemDataMgr.SharedInstance.GetPbItemInfo(AuctionCouponID)?.itemCount ?? 0;

    private AuctionOpenType Side => (AuctionOpenType)mPageController.GetSelectId();

    public static void Create(AuctionOpenType openType)
    {
        if (JxPersonalityDataMgr.SharedInstance.CheckSystemOpen(JxFunctionOpen.SystemId.AuctionRoom))
            (
                JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_AUCTIONROOM, "AuctionRoomWindow") as JxAuctionRoomWindow
            )?.Init(openType);
    }

    public void Init(AuctionOpenType openType) => mPageController.SetTab((int)openType, true);

    public void SetAuctionType(AuctionType type)
    {
        var classes = AuctionViews.Terms.Row(TypedConstant.AuctionTabs);
        var tabs = (Side, type) switch
        {
            (AuctionOpenType.MyAuction, AuctionType.Item) => AuctionViews.Tabs(
                [BidsTab, SalesTab],
                "AUCTION_ITEM_SELL_TAB_"
            ),
            (AuctionOpenType.MyAuction, _) => AuctionViews.Tabs([BidsTab, SalesTab], "AUCTION_PET_SELL_TAB_"),
            (_, AuctionType.Item) => AuctionViews.Tabs(classes.Ids(), "AUCTION_ITEM_CLASSIFY_TAB_"),
            _ => AuctionViews.Tabs(classes.Numbers(), "AUCTION_PET_CLASSIFY_TAB_"),
        };
        mSellClassifyController.ResetTab(tabs, tab => ShowPanel(type, tab));
        mSellClassifyController.SetTab(0, true);
    }

    /// <summary>Empties the search box, and gives it the placeholder of a text key.</summary>
    public void SetSearchTxet(string str)
    {
        (SearchInput.Text, SearchInput.Placeholder) = ("", Localization.Get(str));
        mCurrentPanel?.ClearKeyWord();
    }

    protected override void OnCreate()
    {
        var sides = AuctionViews.Tabs(Enum.GetValues<AuctionOpenType>().Cast<int>(), "AUCTION_TAB_");
        sides.ForEach(side => side.IconName = $"Auction_Tab_{side.Id}");
        mPageController = JxPageTabController.Create(
            "PageTabItem",
            m_sideAnchor,
            Vector3.Zero,
            SidePitch,
            SideView,
            sides,
            OnHandleClickTab,
            Axes.Vertical
        )!;
        mPageController.SetTabStyle(isHideBg: true, isChangeLabelColor: true, isChangeIconColor: false);
        mSellClassifyController = JxPageTabController.Create(
            "AuctionClassifyTabItem",
            m_classAnchor,
            Vector3.Zero,
            ClassPitch,
            ClassView,
            null,
            null,
            Axes.Vertical
        )!;
        mSwitchTab.Init(index => SetAuctionType(index == ItemSide ? AuctionType.Item : AuctionType.Pet));
        AuctionPetPanel.SetClearSearchCallback(SetSearchTxet);
        m_couponDisplay.SetActive(AuctionCouponOpen);
        ShowCoupons();
        this.WhileAlive.AddReplies(NetworkProc);
    }

    private static void ShowCreature(AuctionCard listed)
    {
        Card card = new()
        {
            cardId = listed.cardId,
            name = listed.name ?? "",
            level = listed.lv,
            exp = listed.exp,
            gender = listed.gender,
            personalityId = listed.personalityId,
            characteristicId = listed.featureId,
            star = 1,
        };
        card.individualAbility.AddRange(
            listed.attr.Select(value => new Ability { type = value.type, value = value.value })
        );
        card.skills.AddRange(
            listed.skills.Select(id => new Skill
            {
                skillId = id,
                @using = true,
                pp = JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(id)?.m_ppVal ?? 0,
            })
        );
        AuctionViews.Showcase(card);
    }

    private void ShowCoupons() => mAuctionCouponLabel.Text = $"{CouponsHeld}";

    private void OnHandleClickTab(JxPageTabItem tab)
    {
        mPageController.Set(tab);
        SetAuctionType(AuctionType.Pet);
        mSwitchTab.SetIndex(CreatureSide);
    }

    private void ShowPanel(AuctionType type, JxPageTabItem tab)
    {
        bool isMarket = Side != AuctionOpenType.MyAuction;
        SetSearchTxet(type == AuctionType.Item ? "AUCTION_TIPS_14" : "AUCTION_TIPS_15");
        JxAuctionPanelBase panel = (type, isMarket || tab.TabId == BidsTab) switch
        {
            (AuctionType.Item, true) => AuctionItemPanel,
            (AuctionType.Item, false) => AuctionItemSellPanel,
            (_, true) => AuctionPetPanel,
            _ => AuctionPetSellPanel,
        };
        if (panel != mCurrentPanel)
            mCurrentPanel?.Hide();
        mCurrentPanel = panel;
        panel.Show(Side, tab.TabId, showSort: isMarket);
        mSellClassifyController.Set(tab);
    }

    private void OnClickSearch() => mCurrentPanel?.Search(SearchInput.Text.Trim());

    private void OnClickHelp() =>
        AuctionViews.ShowRules(Side == AuctionOpenType.WorldAuction ? "AUCTION_WORLD_TIPS" : "AUCTION_MY_TIPS");

    private void CloseForLackOfServer()
    {
        JxPopupWindow.ShowText("AUCTION_TIPS_16");
        CloseThisWindow();
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_AUCTION_SERVER_5271:
                HttpMgr.AuctionServerInfo = null;
                CloseForLackOfServer();
                JxQueryWindow.HideWindowProc();
                break;
            case ProtocolId.E_SERVER_OFF_LINE_5000002 or ProtocolId.E_AUCTION_OFF_LINE_5101000:
                CloseForLackOfServer();
                break;
            case ProtocolId.E_AUCTION_CHECK_PET_INFO_5000015
                when msg.Accept(out AuctionPetInfoSC info) && info.card != null:
                ShowCreature(info.card);
                break;
            case ProtocolId.E_UPDATE_BACKPACK_7002:
                ShowCoupons();
                break;
        }
    }
}
