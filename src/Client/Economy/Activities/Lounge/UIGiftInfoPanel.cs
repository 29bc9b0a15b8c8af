/*
 * Draws the card of one VIP gift and sends its purchase or its claim. F_SetMode stores the mode
 * and fills the card from it, and SetBtnState turns the gift's state into the button's text, dot
 * and action. The click handlers read m_Mode later, so it must describe the gift that is on the
 * card.
 */
using static Fernreach.Client.Economy.Activities.UIRewardItemMode;

namespace Fernreach.Client.Economy.Activities.Lounge;

/// <summary>What a <see cref="UIGiftInfoPanel"/> shows.</summary>
public sealed class UIGiftInfoPanelMode
{
    public List<ItemMsg> v_ItemMsgs = [];
    public enBtnState v_BtnState;
    public int v_GoodId;
    /// <summary>
    /// Both the lowest VIP level that may buy the gift and the number in its name.
    /// </summary>
    public int v_BuyLvel;
    public int v_Price;

    /// <summary>Its place in the activity's lists.</summary>
    public int v_Index;
    /// <summary>
    /// One name gives two pictures: the background itself, and the icon with "VipIcon_" in front.
    /// </summary>
    public string v_BgName = "";

    public string v_GiftName => Localization.Format("VIP_GIFT_NAME", v_BuyLvel);
}

/// <summary>The card of one VIP gift, which is bought first and then claimed.</summary>
public sealed class UIGiftInfoPanel(SceneObject card)
{
    private readonly Grid m_GiftGrid = card.Child<Grid>("Grid");
    private readonly Button m_BtnSprite = card.Child<Button>("Gift/Btn");
    private readonly Label m_GiftLabel = card.Child<Label>("Gift/Label");
    private readonly SceneObject m_redPoint = card.Child("Gift/Btn/RedPoint");
    private readonly Picture m_texBg = card.Child<Picture>("Texture"),
        m_texIcon = card.Child<Picture>("Gift/Texture");
    private UIGiftInfoPanelMode m_Mode = new();

    public void F_SetMode(UIGiftInfoPanelMode mode)
    {
        // Stored first, because SetBtnState reads the price from m_Mode.
        m_Mode = mode;
        SetGiftList(mode.v_ItemMsgs);
        SetBtnState(mode.v_BtnState);
        m_GiftLabel.Text = mode.v_GiftName;
        m_texBg.Texture = JxFileUtils.CreateTextureFromFile(mode.v_BgName);
        m_texIcon.Texture = JxFileUtils.CreateTextureFromFile("VipIcon_" + mode.v_BgName);
    }

    private void SetGiftList(List<ItemMsg> items) => m_GiftGrid.ShowRewards(items);

    private void SetBtnState(enBtnState state)
    {
        // DontGet offers the purchase and CanGet the claim; in another state the button is
        // disabled and reads as received.
        m_BtnSprite.Interactable = state is enBtnState.DontGet or enBtnState.CanGet;
        m_redPoint.SetActive(state == enBtnState.CanGet);
        m_BtnSprite.OnClick(state == enBtnState.DontGet ? OnBuy : OnClickGetRewardBtn);
        m_BtnSprite.Text =
            state == enBtnState.DontGet
                ? Localization.Format("ACTIVITY_TITLE_773", JxStringUtils.GetRealCurrencyVal(m_Mode.v_Price))
                : Localization.Get(state == enBtnState.CanGet ? "PROMPTLY_GET" : "HAD_RECEIVED");
    }

    /// <summary>
    /// The request counts from 1, so v_Index 0 is sent as 1. It is the place in the activity's
    /// lists, not the card's place on screen, which sorting can change.
    /// </summary>
    private void OnClickGetRewardBtn() =>
        HttpMgr.HttpCmdRequest(ProtocolId.E_VIPGIFT_Get_7166, new ReceiveVipGiftCS { index = m_Mode.v_Index + 1 });

    /// <summary>
    /// The level is tested at the press, because the card of the next level is shown to players who
    /// cannot buy it yet.
    /// </summary>
    private void OnBuy()
    {
        if (JxPlayer.sharedInstance.GetVipLv() < m_Mode.v_BuyLvel)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_745");
        else
            JxSdkMgr.GetOrderId(m_Mode.v_GoodId, m_Mode.v_Price, m_Mode.v_GiftName, false);
    }
}
