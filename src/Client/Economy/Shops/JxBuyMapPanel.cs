/*
 * Looks up the goods named by the popup's data, shows their price, picture and gifts, and starts
 * the payment on a click. The panel doesn't close on that click but waits for a successful
 * E_PLAYEROWNMAPS7012 reply.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>Offers the map of an area that must be bought.</summary>
public class JxBuyMapPanel : ListeningPopup
{
    [Bound]
    public Label m_btnBuyLabel = null!;

    [Bound]
    public Grid m_itemGrid = null!;

    [Bound]
    public Picture m_bg = null!;

    [Bound]
    public JxUIItemBaseSlot m_cloneItem = null!;
    /// <summary>
    /// Null until SetData finds the goods in the catalogue; until then a click on the buy button
    /// does nothing.
    /// </summary>
    private MallPageModel? m_mallModel;

    public override void SetData(WindowPopupModeBase data)
    {
        m_mallModel = JxCrystalMallDataMgr.SharedInstance.GetMallItemInfo(((WP_BuyMapData)data).v_commodityID);
        if (m_mallModel != null)
            InitPanel(m_mallModel);
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        // Other messages and failed replies leave the panel open, so the player can try again.
        if (msg.msgType != ProtocolId.E_PLAYEROWNMAPS7012 || !msg.Ok)
            return;
        JxPopupWindow.ShowText("ACTIVITY_TITLE_21");
        F_Close();
    }

    private void InitPanel(MallPageModel goods)
    {
        m_btnBuyLabel.Text = Localization.Format("UPPER_LIMIT_BUY", Localization.Format("MONEY_TYPE", goods.costCount));
        m_bg.Texture = JxFileUtils.CreateTextureFromFile(goods.bgPic + ".png");
        // Goods without drop information show an empty grid.
        foreach (var gift in JxItemDataMgr.SharedInstance.GetDropInfo(goods.dropId)?.m_dropInfoList ?? [])
        {
            var slot = m_cloneItem.ShowCopy(m_itemGrid.Object);
            slot.Create(new ItemMsg { itemId = gift.m_itemId, itemCount = gift.m_amount });
            // These icons only display the gifts: they take no clicks and hide their amounts.
            slot.m_isCanBeClick = false;
            slot.HideAmountLabel(true);
        }
        m_itemGrid.Arrange();
    }

    private void OnClickBuy()
    {
        if (m_mallModel != null)
            JxCrystalMallDataMgr.SharedInstance.Purchase(m_mallModel.mallGoodsId);
    }
}
