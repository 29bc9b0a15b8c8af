/*
 * Shows one offer with its price, stock and the amount the player holds, either as a popup or
 * embedded in a window. SetData unpacks the opening data for Init, which fills the labels and
 * hooks up the stepper that drives count and total. The panel sends no purchase itself: its
 * buttons invoke the callback given to Init, and a buyer can read the chosen count from the
 * stepper through the static instance.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>Opens the <see cref="JxRiskerItemAttr"/>.</summary>
public class WP_BuyShopWindowData : WindowPopupModeBase
{
    public CurShopType m_Type;
    public ShopItem m_Item = new();
    public JxUIItemBaseSlot? m_Slot;
    public Callback? callBack;

    public override string v_PrefabPath => "RiskerShop/ShowAttrPanel";
}

/// <summary>Shows an offer of any shop and hands its purchase back to the row that opened it.</summary>
public class JxRiskerItemAttr : WindowPopupBase
{
    public static JxRiskerItemAttr? instance;

    /// <summary>False where the panel is embedded in a window, and stays open.</summary>
    public bool IsShopping;

    [Bound]
    public SceneObject BuyBtn = null!;

    [Bound]
    public SceneObject BuyOverBtn = null!;

    [Bound]
    public SceneObject BuyNubOption = null!;

    [Bound]
    public CountStepper m_stepper = null!;

    [Bound]
    public JxUIItemBaseSlot Icon = null!;

    [Bound]
    public Label Name = null!;

    [Bound]
    public Label CurDesc = null!;

    [Bound]
    public Label ShopName = null!;

    [Bound]
    public Label Num = null!;

    [Bound]
    public Label TotalPrice = null!;

    [Bound]
    public Label LbNum = null!;

    [Bound]
    public Label LbTotalPrice = null!;
    public Sprite? PriceIconSpr;
    public Label? m_CurrencyNum;
    private JxLocalItemInfo m_ware = new();
    private Callback? CurFun;

    public override void SetData(WindowPopupModeBase data)
    {
        var shown = (WP_BuyShopWindowData)data;
        Init(shown.m_Type, shown.m_Item, shown.m_Slot, shown.callBack);
    }

    public void Init(CurShopType type, ShopItem m_item, JxUIItemBaseSlot? data, Callback? Fun)
    {
        // Without a slot that holds a local item nothing changes, and the ware, price and callback
        // from before stay in place.
        if (data?.m_itemData?.m_localItem is not { } item)
            return;
        // Must be read before m_ware is replaced. Showing the same item again keeps the chosen
        // count, say 5, while another item starts at 1.
        int count = item.m_id == m_ware.m_id ? m_stepper.Count : 1;
        (m_ware, CurFun) = (item, Fun);
        bool isInStock = m_item.num > 0,
            isUnlimited = type == CurShopType.E_SHOP_FRIEND;
        int price = type.PriceOf(m_item);
        Icon.Create(m_item.Stock());
        (Name.Text, CurDesc.Text, ShopName.Text, TotalPrice.Text) = (
            item.m_name,
            item.m_desc,
            type.Title(),
            $"{price}"
        );
        PriceIconSpr?.SpriteName = type.CurrencyOf(m_item);
        // The friend shop shows the unlimited text while the offer is in stock; once it is sold
        // out, LimitText is used there too.
        m_CurrencyNum?.Text = isInStock && isUnlimited ? Localization.Get("NG_NoLimitationBuy") : m_item.LimitText();
        BuyBtn.SetActive(isInStock);
        BuyOverBtn.SetActive(!isInStock);
        BuyNubOption.SetActive(isUnlimited);
        // Replaced on each Init because the handler captures this offer's price. The cast comes
        // before the multiplication, so 50,000 times 50,000 gives 2,500,000,000 and does not
        // overflow an int.
        m_stepper.Changed = () =>
            (LbNum.Text, LbTotalPrice.Text) = ($"{m_stepper.Count}", Amounts.Grouped((long)price * m_stepper.Count));
        // Comes after Changed is assigned, so that a change it raises is drawn with the new price.
        m_stepper.Set(count);
        this.DrawFromStores(ShowHeld);
    }

    protected override void OnStart() => instance = this;

    private void ShowHeld() =>
        Num.Text = Localization.Format("ACTIVITY_TITLE_602", JxItemDataMgr.SharedInstance.CountOwned(m_ware));

    private void BuyBtnClick()
    {
        CurFun?.Invoke();
        if (CurFun != null && IsShopping)
            F_Close();
    }

    private void OnClickCencel() => F_Close();

    private void BuyOverBtnClick() => CurFun?.Invoke();
}
