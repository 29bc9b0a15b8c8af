/*
 * Describes one stone in two modes: what it yields when broken, or what it costs to make. The
 * longer F_SetMode shows the head through the shorter overload and then fills one of the two.
 * ShowPrice also stores the stone and its price, which the confirm button's check, question and
 * request use afterwards. A handler in m_OnClick replaces that whole path and receives the shown
 * stone.
 */
namespace Fernreach.Client.Items.Stones;

/// <summary>Describes a trait stone, with what breaking it returns or what making it costs.</summary>
public class UIItemInfoControl : Component
{
    [Bound]
    public JxUIItemBaseSlot m_icon = null!;

    [Bound]
    public Label m_Name = null!;

    [Bound]
    public Label m_HaveTotal = null!;

    [Bound]
    public Label m_Content = null!;

    [Bound]
    public SceneObject m_ItemPanelObj = null!;

    /// <summary>The shards.</summary>
    [Bound]
    public JxUIItemBaseSlot m_ItemLeft = null!;

    // Only where stones are broken.
    public Label? m_DecompositionLabel;

    // Only where stones are made.
    public JxUIItemBaseSlot? m_ItemRight;
    public Label? m_Cost;
    public SceneObject? m_GetWayObj;

    /// <summary>Takes the confirm button over; without it the button makes the stone.</summary>
    public Callback<ItemMsg>? m_OnClick;

    private ItemMsg m_ItemMsg = new();

    /// <summary>The stone whose price is shown.</summary>
    private ItemMsg m_HeItem = new();
    /// <summary>
    /// ShowPrice sets both needs, so confirming works with the price on show.
    /// </summary>
    private int m_NeedWanNum;
    private int m_NeedGodNum;

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    /// <summary>The shards that a number of a stone break into; null for a stone without a trait.</summary>
    public static ItemMsg? ShardsOf(int stoneId, int count) =>
        Hub.m_JxPropertyInfo.m_RbAbilityList.Find(row => row.m_rbAbilityStoneId == stoneId) is { } trait
            ? new() { itemId = Hub.GetUniversalId(), itemCount = count * trait.m_decomposeNumber }
            : null;

    /// <summary>Shows the head alone; no stone hides the block.</summary>
    public void F_SetMode(ItemMsg? stone)
    {
        // Null hides the block, and an item unknown to the store leaves the texts alone; in both
        // cases m_ItemMsg keeps the stone described last.
        Object.SetActive(stone != null);
        if (stone == null || JxItemDataMgr.SharedInstance.GetLocalItemInfo(stone.itemId) is not { } item)
            return;
        m_ItemMsg = stone;
        m_icon.ShowShopItemNum(stone, false);
        (m_Name.Text, m_HaveTotal.Text, m_Content.Text) = (item.m_name, $"{stone.itemCount}", item.m_desc);
    }

    public void F_SetMode(ItemMsg? stone, bool isDecomposition, int synthesisNum)
    {
        // Compared before F_SetMode(stone) overwrites m_ItemMsg, as afterwards the ids would be
        // equal. Redrawing stone 7 as 7 leaves the open panel as it is, while a change to 8
        // returns to the item panel.
        bool isOther = stone?.itemId != m_ItemMsg.itemId;
        F_SetMode(stone);
        if (stone == null)
            return;
        if (isOther)
            ShowItemPanel();
        if (isDecomposition)
            ShowYield(stone);
        else
            ShowPrice(stone, synthesisNum);
    }

    private void ShowYield(ItemMsg stone)
    {
        // The yield is for a single stone, as the number to break is not chosen in this panel.
        m_ItemLeft.Create(ShardsOf(stone.itemId, 1));
        m_DecompositionLabel?.Text = $"{Localization.Get("ACTIVITY_TITLE_482")} {Hub.GetUniversalNum()}";
    }

    private void ShowPrice(ItemMsg stone, int shards)
    {
        (m_HeItem, m_NeedWanNum) = (stone, shards);
        // A stone without a forging row counts as costing 0 gold.
        m_NeedGodNum = JxItemDataMgr.SharedInstance.GetEquipmentForgingInfo(stone.itemId)?.m_forgingNeedGold ?? 0;
        m_Cost?.Text = $"{m_NeedGodNum}";
        var owned = Hub.GetUniversalNum();
        m_ItemLeft.Create(Hub.GetUniversalId());
        // Create comes first, since the text set here takes the place of the slot's own amount.
        // With 3 owned of 10 the 3 is red and the 10 green; 12 of 10 gives a plain 12/10.
        m_ItemLeft.SetAmountLabelText(
            owned < shards ? $"[FD0000FF]{owned}[-]/[00FF58FF]{shards}[-]" : $"{owned}/{shards}"
        );
        m_ItemRight?.ShowShopItemNum(stone, false);
    }

    private void ShowItemPanel()
    {
        m_ItemPanelObj.SetActive(true);
        m_GetWayObj?.SetActive(false);
    }

    /// <summary>
    /// The two panels take turns; a different stone or OpenBackpack brings the item panel back.
    /// </summary>
    private void ShowGetWay()
    {
        m_ItemPanelObj.SetActive(false);
        m_GetWayObj?.SetActive(true);
    }

    private void OpenBackpack()
    {
        // The item panel is restored before the backpack opens, so it is the one on show when the
        // player returns.
        ShowItemPanel();
        WindowPopupBase.F_Create<StoneBackpackPopup>(new WP_StoneDecomposition());
    }

    private void OnClickDecomposition()
    {
        // A handler comes before the shard check, which belongs to making alone.
        if (m_OnClick != null)
            m_OnClick(m_ItemMsg);
        else if (Hub.GetUniversalNum() < m_NeedWanNum)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_555");
        else
            JxQueryWindow.Ask(
                "STONES_MAKE",
                $"{Localization.Format("ACTIVITY_TITLE_554", m_NeedWanNum, m_NeedGodNum)} {m_Name.Text}",
                Hetone
            );
    }

    /// <summary>
    /// The id is read when the question calls back, from the stone that ShowPrice stored last.
    /// </summary>
    private void Hetone() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_RECHARGE_PROPERTY_MSG_9508,
            new SyntheticFeaturnCS { stoneItemId = m_HeItem.itemId }
        );
}
