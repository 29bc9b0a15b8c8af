/*
 * Turns the chosen side, the item or creature switch and the class tab into one shown panel.
 * BuildTabs must run first, as it makes both tab controllers and the lists. A side tab or the
 * switch leads to SetAuctionType, which gives the class bar a new list and handler; that handler
 * ends in ShowPanel. The bid tabs share their panels with the world market, so the handlers set
 * the empty text, and for creatures the filter button, each time.
 */
namespace Fernreach.Client.Economy.Auction;

// The two tab bars and the switch, which together choose one of the four panels.
public partial class JxAuctionRoomWindow
{
    private const int ItemSide = 1;
    private const int CreatureSide = 0;
    private const int SidePitch = 64;
    private const int ClassPitch = 50;
    private const string ItemPrompt = "AUCTION_TIPS_14";
    private const string CreaturePrompt = "AUCTION_TIPS_15";
    private static readonly Vector4 SideView = new(0, -32, 176, 136);
    private static readonly Vector4 ClassView = new(0, -190, 176, 432);

    private JxPageTabController mPageController = null!;
    private JxPageTabController mSellClassifyController = null!;
    private List<JxAuctionPanelBase> mAuctionPanelList = [];
    private List<PageTabInfo> mItemClassifyTabList = [];
    private List<PageTabInfo> mPetClassifyTabList = [];
    private List<PageTabInfo> mItemSellTabList = [];
    private List<PageTabInfo> mPetSellTabList = [];

    public void SetAuctionType(AuctionType type)
    {
        // The handler goes in together with its list, because tab ids mean different things in
        // each: 0 in a selling list is the bid tab, while in a world list the ids are classes.
        switch (Side, type)
        {
            case (AuctionOpenType.MyAuction, AuctionType.Item):
                mSellClassifyController.ResetTab(mItemSellTabList, OnClickMySellItem);
                break;
            case (AuctionOpenType.MyAuction, _):
                mSellClassifyController.ResetTab(mPetSellTabList, OnClickMySellPet);
                break;
            case (_, AuctionType.Item):
                mSellClassifyController.ResetTab(mItemClassifyTabList, OnClickWorldItem);
                break;
            default:
                mSellClassifyController.ResetTab(mPetClassifyTabList, OnClickWorldPet);
                break;
        }
        mSellClassifyController.SetTab(0, true);
    }

    public void HideOtherPanel(JxAuctionPanelBase auctionPanel)
    {
        // Hiding a panel also stops it from hearing the server, so the panels left behind do not
        // react to replies meant for the shown one.
        foreach (var other in mAuctionPanelList.Where(panel => panel != auctionPanel))
            other.Hide();
        mCurrentPanel = auctionPanel;
    }

    private void BuildTabs()
    {
        // The enum's numbers become the tab ids and end the keys: WorldAuction gives AUCTION_TAB_1
        // and the icon Auction_Tab_1.
        var sides = AuctionViews.Tabs<AuctionOpenType>("AUCTION_TAB_");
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
        // Made without tabs or a handler; SetAuctionType supplies both.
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

        // One row serves both kinds: its ids are the item classes and its numbers the creature
        // classes.
        var classes = AuctionViews.Terms.Row(TypedConstant.AuctionTabs);
        mItemClassifyTabList = AuctionViews.Tabs(classes.Ids(), "AUCTION_ITEM_CLASSIFY_TAB_");
        mPetClassifyTabList = AuctionViews.Tabs(classes.Numbers(), "AUCTION_PET_CLASSIFY_TAB_");
        mItemSellTabList = AuctionViews.Tabs<AuctionItemSellType>("AUCTION_ITEM_SELL_TAB_");
        mPetSellTabList = AuctionViews.Tabs<AuctionPetSellType>("AUCTION_PET_SELL_TAB_");
        // HideOtherPanel hides only what is in this list, so a panel left out would stay on screen
        // beside the others.
        mAuctionPanelList = [AuctionItemPanel, AuctionItemSellPanel, AuctionPetPanel, AuctionPetSellPanel];
        AuctionPetPanel.SetClearSearchCallback(ClearSearch);
        mSwitchTab.Init(OnSwitchTab);
    }

    private void OnHandleClickTab(JxPageTabItem tab)
    {
        mPageController.Set(tab);
        // A change of side opens on creatures, and the switch is then turned to match.
        SetAuctionType(AuctionType.Pet);
        mSwitchTab.SetIndex(CreatureSide);
    }

    private void OnSwitchTab(int index) => SetAuctionType(index == ItemSide ? AuctionType.Item : AuctionType.Pet);

    private void OnClickWorldItem(JxPageTabItem tab)
    {
        ShowPanel(AuctionItemPanel, ItemPrompt, tab);
        AuctionItemPanel.SetEmptyTips(Localization.Get("AUCTION_EMPTY_TIPS_1"));
    }

    private void OnClickWorldPet(JxPageTabItem tab)
    {
        ShowPanel(AuctionPetPanel, CreaturePrompt, tab);
        AuctionPetPanel.SetEmptyTips(Localization.Get("AUCTION_EMPTY_TIPS_2"));
        AuctionPetPanel.SetFilterBtnActive(true);
    }

    private void OnClickMySellItem(JxPageTabItem tab)
    {
        // The player's bids appear in the market panel, and only the lots put up have a panel of
        // their own.
        ShowPanel(
            tab.TabId == (int)AuctionItemSellType.BID_ITEM ? AuctionItemPanel : AuctionItemSellPanel,
            ItemPrompt,
            tab
        );
        AuctionItemPanel.SetEmptyTips(Localization.Get("AUCTION_EMPTY_TIPS_7"));
    }

    private void OnClickMySellPet(JxPageTabItem tab)
    {
        ShowPanel(
            tab.TabId == (int)AuctionPetSellType.BID_PET ? AuctionPetPanel : AuctionPetSellPanel,
            CreaturePrompt,
            tab
        );
        AuctionPetPanel.SetEmptyTips(Localization.Get("AUCTION_EMPTY_TIPS_8"));
        // The egg filter belongs to the world market. OnClickWorldPet turns the button on again,
        // since both use this panel.
        AuctionPetPanel.SetFilterBtnActive(false);
    }

    private void ShowPanel(JxAuctionPanelBase panel, string promptKey, JxPageTabItem tab)
    {
        SetSearchTxet(promptKey);
        // The former panel goes before the new one is shown, and mCurrentPanel already names the
        // new one when its Show runs.
        HideOtherPanel(panel);
        panel.Show(Side, tab.TabId, showSort: Side != AuctionOpenType.MyAuction);
        mSellClassifyController.Set(tab);
    }
}
