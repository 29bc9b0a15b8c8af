/*
 * Builds one entry for each crystal pack in the shared catalogue, and passes clicks on to its
 * Purchase. The window sends no request for the catalogue itself, so without one it stays empty.
 * When a reply reports a purchase, the pack's double mark is removed from both the catalogue and
 * the entry.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>Lists the crystal packs and starts their purchase.</summary>
public class JxCrystalMallWindow : JxUIWindow
{
    private const int LargestPicture = 10;

    [Bound]
    public SceneObject m_mallItemPref = null!;

    [Bound]
    public Grid m_grid = null!;
    private readonly Dictionary<int, SceneObject> m_mallItemGoList = [];
    /// <summary>
    /// Remembers the pack last clicked, because the handling of the 7101 reply takes no id from the
    /// message.
    /// </summary>
    private int m_currBuyItem;

    private static JxCrystalMallDataMgr Mall => JxCrystalMallDataMgr.SharedInstance;

    public static void Create() =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_CRYSTAL_MALL_WINDOW, ResourceMgr.CreateUiPrefab("CrystalMallWindow"));

    protected override void OnCreate()
    {
        this.WhileAlive.AddReplies(NetworkProc);
        Show();
    }

    private void Show()
    {
        // Each entry's index is the number of entries so far plus one, so it counts crystal packs
        // from 1 and skips goods of other pages.
        foreach (
            var goods in Mall.GetAllInfo()?.pageList.FindAll(goods => goods.displayPage == (int)DisplayType.E_CRYSTAL)
                ?? []
        )
            CreateMallItem(goods, m_grid.Object, m_mallItemGoList.Count + 1);
        m_grid.Arrange();
        JxGoldComponent.Create(Object, new(538, 324, 0), hideAddBtn: true);
    }

    private void CreateMallItem(MallPageModel itemInfo, SceneObject parent, int index)
    {
        // The third pack with id 501 is named 03_501 and can be found again by its id.
        var entry = m_mallItemGoList[itemInfo.mallGoodsId] = m_mallItemPref.ShowCopy(
            parent,
            $"{index:d2}_{itemInfo.mallGoodsId}"
        );
        entry.Child<Label>("NameLabel").Text = itemInfo.titleContent;
        // Pictures stop at 10, so a twelfth pack uses diamond_10 as well.
        entry.Child<Sprite>("IconSprite").SpriteName = $"diamond_{Math.Min(index, LargestPicture)}";
        entry.Child<Label>("BuyButton/Label").Text = Localization.Format("MONEY_TYPE", itemInfo.costCount);
        entry.Child("DoubleSprite").SetActive(itemInfo.isdouble);
        entry.Child("BuyButton").OnClick(() => OnPurchaseEvent(itemInfo.mallGoodsId));
    }

    private static void OpenPasses() => JxMonthCardWindow.Create(MonthCardType.ToEnjoy);

    /// <summary>
    /// The id is stored before the payment starts. A pack still marked double is paid for with
    /// isFirstPay true.
    /// </summary>
    private void OnPurchaseEvent(int goodsId) =>
        Mall.Purchase(m_currBuyItem = goodsId, Mall.GetMallItemInfo(goodsId) is { isdouble: true });

    private void MallItemOnBuyFinisehd(int goodsId)
    {
        // The shared catalogue is changed as well, so a reopened window shows no mark and the next
        // purchase passes isFirstPay as false.
        Mall.GetMallItemInfo(goodsId)?.isdouble = false;
        m_mallItemGoList.GetValueOrDefault(goodsId)?.Child("DoubleSprite").SetActive(false);
    }

    /// <summary>
    /// The 7101 reply applies to the pack last clicked, while the 1804 notice names its own goods
    /// and so also works for an order that was not the latest.
    /// </summary>
    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_RECHARGE_DIAMOND_MSG_7101 && msg.Accept())
            MallItemOnBuyFinisehd(m_currBuyItem);
        else if (msg is { msgType: ProtocolId.E_CHARGING_NOTIFY_1804, Ok: true })
            MallItemOnBuyFinisehd(msg.Read<OrderFinishSC>().goodsId);
    }
}
