/*
 * Sells one shop item in a count that the player sets. Create builds the panel and calls ShowItem,
 * which stores _itemId first, because the offer, the money and the total are looked up through it
 * on each use. The stepper owns the count: the slider and the buttons set it, and its Changed
 * callback, ShowAmount, writes count, total and slider position back. An accepted purchase is
 * announced by a PetBall_UpdateItem broadcast after a short delay.
 */
namespace Fernreach.Client.Creatures.Catching;

/// <summary>Buys orbs from the adventurer shop without leaving the hunt.</summary>
public class JxPetBallBuyPanel : Component
{
    private const int m_maxNum = 999;
    private const int PaidInGold = 1,
        PaidInCrystals = 5;

    /// <summary>The outlines of the name, from quality 1.</summary>
    private static readonly (int R, int G, int B)[] Outlines =
    [
        (88, 99, 125),
        (11, 133, 46),
        (19, 77, 165),
        (119, 36, 176),
        (196, 62, 26),
        (175, 21, 21),
    ];

    [Bound]
    public JxRegnRun m_ShopItem = null!;

    [Bound]
    public Label m_ShopName = null!;

    [Bound]
    public Label m_ShopNum = null!;

    [Bound]
    public Label m_BuyNum = null!;

    [Bound]
    public Label m_Price = null!;

    [Bound]
    public Label m_singPrice = null!;

    [Bound]
    public Label m_myGoldLabel = null!;

    [Bound]
    public Slider m_buyProgross = null!;

    [Bound]
    public CountStepper m_stepper = null!;

    [Bound]
    public List<Sprite> m_PriceSprites = [];

    /// <summary>The slider is being moved from code, and its echo must not change the count.</summary>
    private bool m_isShowing;

    private int _itemId;

    private static JxItemDataMgr Items => JxItemDataMgr.SharedInstance;

    /// <summary>The offer as it stands today.</summary>
    private ShopItem m_shopData => JxRiskerShopDataMgr.SharedInstance.GetShopItem(_itemId)!;

    private int Money =>
        m_shopData.pType == PaidInCrystals ? JxPlayer.sharedInstance.GetCrystal() : JxPlayer.sharedInstance.GetGold();

    /// <summary>
    /// Widened before multiplying, because the product can outgrow an int: 3,000,000 times 999 is
    /// 2,997,000,000.
    /// </summary>
    private long Total => (long)m_shopData.discountPrice * m_stepper.Count;

    public static void Create(ShopItem item) =>
        ResourceMgr.CreateUiPrefab<JxPetBallBuyPanel>("JxPetBallBuyPanel").ShowItem(item);

    public static void SetLabelColor(Label label, int lvType, string? str)
    {
        // Quality 1 takes the first outline and 6 the last. Outside that range, as with the 0 that
        // ShowItem passes for an item without local info, the label keeps its outline and only the
        // text is set.
        if (lvType >= 1 && lvType <= Outlines.Length)
        {
            var (red, green, blue) = Outlines[lvType - 1];
            label.EffectColor = new Color(red / 255f, green / 255f, blue / 255f);
        }
        label.Text = str ?? "";
    }

    public void ShowItem(ShopItem item)
    {
        _itemId = item.itemId;
        SetLabelColor(m_ShopName, Items.GetLocalItemInfo(item.itemId)?.m_qulity ?? 0, Items.GetItemName(item.itemId));
        m_ShopItem.Create(item.itemId);
        m_ShopItem.HideAmountLabel(true);
        (m_stepper.Most, m_stepper.Changed) = (m_maxNum, ShowAmount);
        this.DrawFromStores(ShowOffer);
    }

    protected override void OnCreate() => this.WhileAlive.AddReplies(NetworkProc);

    /// <summary>
    /// Ends with ShowAmount because the total depends on the price, which is read from the offer
    /// again here.
    /// </summary>
    private void ShowOffer()
    {
        m_singPrice.Text = Amounts.Grouped(m_shopData.discountPrice);
        m_PriceSprites.ForEach(icon => icon.SpriteName = m_shopData.pType == PaidInCrystals ? "crystal" : "coin");
        (m_ShopNum.Text, m_myGoldLabel.Text) = ($"{Items.GetBackpackItemAmount(_itemId)}", Amounts.Grouped(Money));
        ShowAmount();
    }

    private void ShowAmount()
    {
        (m_BuyNum.Text, m_Price.Text) = ($"{m_stepper.Count}/{m_maxNum}", Amounts.Grouped(Total));
        // Without this flag the slider's echo could lower the count. A count of 500 puts the
        // slider at 0.5, and OnSlide would turn that back into 499.
        m_isShowing = true;
        // The integer division cuts the position down to whole thousandths: 1 gives 0.001, 500
        // gives 0.5 and 999 gives 1.
        m_buyProgross.Value = m_stepper.Count * 1000 / m_maxNum * 0.001f;
        m_isShowing = false;
    }

    private void OnSlide()
    {
        if (!m_isShowing)
            m_stepper.Set((int)(m_buyProgross.Value * m_maxNum));
    }

    /// <summary>As many as the player can pay for and carry.</summary>
    private void OnClickMaxBtn()
    {
        int room =
            JxAppManager.v_Instance.GetMaxContent(UpperLimitType.SingleItem) - Items.GetBackpackItemAmount(_itemId);
        // The lower of what can be paid for and what still fits. With 950 in hand, a price of 100
        // and room for 20 it is 9; with room for 5 it is 5. Math.Max keeps a price of 0 from
        // causing a division by zero.
        m_stepper.Set(Math.Min(Money / Math.Max(m_shopData.discountPrice, 1), room));
    }

    private void OnClickMinBtn() => m_stepper.Set(1);

    private void OnClickCloseBtn() => Object.Destroy();

    private void OnClickBuyBtn()
    {
        // Money counts gold for whatever is not paid in crystals, so an offer of another kind has
        // to stop here before the comparison.
        if (m_shopData.pType is not (PaidInGold or PaidInCrystals))
            return;
        if (Money < Total)
            JxPopupWindow.ShowText("GOLD_NOT_ENOUGH");
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_BUY_RISKER_ITEM_MSG_1122,
                new BuyItemCS { id = m_shopData.id, num = m_stepper.Count }
            );
    }

    private void NetworkProc(RspMsgCntx msgCntx)
    {
        // The bag's update follows the reply.
        if (msgCntx.msgType == ProtocolId.E_BUY_RISKER_ITEM_MSG_1122 && msgCntx.Accept())
            JxTimerMgr.StartTimer(JxTimerID.E_UNKOWN_1, 0.2f, () => Messenger.Broadcast(JxMacro.PetBall_UpdateItem));
    }
}
