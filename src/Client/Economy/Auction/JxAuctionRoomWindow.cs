/*
 * Opens the auction house if its system is unlocked, and selects the tab of the requested side.
 * From its creation on it handles server replies: a lost auction server closes it, a bag update
 * redraws the coupon count, and the details of a listed creature are turned into a card for the
 * showcase. Searches go to whichever panel is current, and the selected side decides which rules
 * the help button shows.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>The auction house: the two markets and the player's own trade, with their tabs and the search box.</summary>
public partial class JxAuctionRoomWindow : JxUIWindow
{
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

    private JxAuctionPanelBase? mCurrentPanel;

    public static int AuctionCouponID => AuctionViews.Terms.CouponId;

    /// <summary>
    /// A coupon id of 0 means that no coupon is in use; the window for putting goods up then also
    /// sets its coupon cost to 0.
    /// </summary>
    public static bool AuctionCouponOpen => AuctionCouponID != 0;

    /// <summary>
    /// A coupon without an entry in the bag counts as 0 held.
    /// </summary>
    public static int CouponsHeld => JxItemDataMgr.SharedInstance.GetPbItemInfo(AuctionCouponID)?.itemCount ?? 0;

    /// <summary>
    /// Tab ids are the numbers of the enum, since Init selects a tab by the same cast. Both casts
    /// depend on the ids and the enum staying in step.
    /// </summary>
    private AuctionOpenType Side => (AuctionOpenType)mPageController.GetSelectId();

    /// <summary>
    /// Does nothing while the system is closed. Init is also skipped if the window manager returns
    /// no window of this type.
    /// </summary>
    public static void Create(AuctionOpenType openType)
    {
        if (JxPersonalityDataMgr.SharedInstance.CheckSystemOpen(JxFunctionOpen.SystemId.AuctionRoom))
            (
                JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_AUCTIONROOM, "AuctionRoomWindow") as JxAuctionRoomWindow
            )?.Init(openType);
    }

    public void Init(AuctionOpenType openType) => mPageController.SetTab((int)openType, true);

    /// <summary>Empties the search box, and gives it the placeholder of a text key.</summary>
    public void SetSearchTxet(string str)
    {
        (SearchInput.Text, SearchInput.Placeholder) = ("", Localization.Get(str));
        // Emptying the box starts no search, so the panel must drop its keyword as well, or later
        // requests could still filter by the old text.
        mCurrentPanel?.ClearKeyWord();
    }

    public void ClearSearch(string str) => SetSearchTxet(str);

    protected override void OnCreate()
    {
        BuildTabs();
        m_couponDisplay.SetActive(AuctionCouponOpen);
        ShowCoupons();
        this.WhileAlive.AddReplies(NetworkProc);
    }

    /// <summary>
    /// Rebuilds a card from the fields of the listing, because the showcase takes a Card. The star
    /// is set to 1 whatever the listing says.
    /// </summary>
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
        // The listing gives skill ids alone, so pp comes from the skill table, with 0 for an id
        // that the table lacks.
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
                // Of the messages handled here, this one alone also clears the stored server info;
                // the offline messages below close the window and leave it.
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
