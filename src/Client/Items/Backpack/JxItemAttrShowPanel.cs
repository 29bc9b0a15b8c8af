/*
 * Fills the side panel from the slot handed to ShowItemAttr, which binds the buttons, copies the
 * data into m_currShowSlot, writes the texts and lets ShowButtons pick the buttons that suit the
 * item. The click and reply handlers work on that same slot, and on m_Instancedata for the
 * capacities. OnEnable and OnDisable begin and end the listening to messages. ShowPage switches
 * between the information and the sources of the item, and an empty slot leaves just the empty
 * tip.
 */
namespace Fernreach.Client.Items.Backpack;

/// <summary>The backpack's side panel: what the selected item is, where it comes from and what can be done with it.</summary>
public partial class JxItemAttrShowPanel : Component
{
    /// <summary>Lets the item store take in the frames that follow a reply.</summary>
    private const float SettleDelay = 0.1f;

    [Bound]
    public JxUIItemBaseSlot m_currShowSlot = null!;

    [Bound]
    public Label m_itemNameLabel = null!;

    [Bound]
    public Label m_nextNameLabel = null!;

    [Bound]
    public Label m_itemAmountLabel = null!;

    [Bound]
    public Label m_itemDescLabel = null!;

    [Bound]
    public Label m_eqDescLabel = null!;

    [Bound]
    public Label m_itemPriceLabel = null!;

    [Bound]
    public Label m_ComputerLabel = null!;

    [Bound]
    public SceneObject m_sellBtn = null!;

    [Bound]
    public SceneObject m_detailBtn = null!;

    [Bound]
    public JxShowChestPanel m_chestContents = null!;

    [Bound]
    public SceneObject m_useBtn = null!;

    [Bound]
    public SceneObject m_useTakeBtn = null!;

    [Bound]
    public SceneObject m_showButton = null!;

    [Bound]
    public SceneObject m_exChangeBtn = null!;

    [Bound]
    public Grid BtnGrid = null!;

    [Bound]
    public JxItemSelectBtn SelectTap1 = null!;

    [Bound]
    public JxItemSelectBtn SelectTap2 = null!;

    [Bound]
    public SceneObject InfoObj = null!;

    [Bound]
    public JxWherePanel WherePanel = null!;

    [Bound]
    public Panel m_uiPanelCS = null!;

    /// <summary>Stands in for both pages while the backpack is empty.</summary>
    [Bound]
    public SceneObject m_emptyTip = null!;

    private readonly BusListeners _listeners = new();
    /// <summary>
    /// The position at creation, to which HideAnimFinished returns the panel before hiding it.
    /// </summary>
    private Vector3 m_orgPos;
    /// <summary>
    /// Starts empty so that the labels can be written at any time. OnCreate takes over the limits
    /// the app holds, and a 7010 reply replaces them.
    /// </summary>
    private BagMaxContent m_Instancedata = new();
    /// <summary>
    /// Amount of the slot last shown, kept so that ShowAmount can write the label again when only
    /// the limit has changed.
    /// </summary>
    private int m_itemAmount;

    public static JxItemAttrShowPanel? m_self { get; private set; }

    private static JxItemDataMgr Store => JxItemDataMgr.SharedInstance;

    /// <summary>
    /// Null while the slot is empty; most handlers test this before they act.
    /// </summary>
    private JxLocalItemInfo? Item => m_currShowSlot.m_itemData?.m_localItem;

    /// <summary>Writes one line for each stat that a piece of equipment has, at an improvement level.</summary>
    public static void ShowEquipmentProperty(JxLocalEquipmentInfo info, Label label, int lv) =>
        label.Text = string.Join(
            '\n',
            EquipmentStat.All(info).Where(stat => stat.Value > 0).Select(stat => stat.Describe(lv))
        );

    public void ShowItemAttr(JxUIItemBaseSlot slot)
    {
        Object.SetActive(true);
        // Done at each showing because UnsetBtnsCallback may have unbound some buttons after the
        // previous item was used up.
        SetBtnsCallback();
        // Removed before the alpha is set, as a fade still running could change it again.
        PanelTweenAlpha.DestroyTweenAlpha(m_uiPanelCS.Object);
        m_uiPanelCS.Alpha = 1;
        // Compared before ReCreate overwrites the old item. A refresh that brings the same item
        // again thus leaves the sources page open, while another item returns to the information
        // page.
        bool isOther = Item?.m_id != slot.m_itemData?.m_localItem.m_id;
        m_currShowSlot.ReCreate(slot.m_itemData);
        if (isOther)
            SelectTap1Click();
        m_emptyTip.SetActive(Item == null);
        SelectTap2.Object.SetActive(
            Item is { } shown && !Store.CheckIfCARDUse(shown.m_type) && !JxAppManager.IsApCheck()
        );
        // Placed before the early return, so the count of kinds is also updated when the last item
        // has gone.
        CallLater(constant, SettleDelay);
        if (Item is not { } item)
            return;

        m_itemNameLabel.Text = m_nextNameLabel.Text = JxItemDataMgr.GetItemNameByQuality(item);
        m_itemAmount = slot.GetItemAmount();
        ShowAmount();
        (m_itemDescLabel.Text, m_eqDescLabel.Text) = (item.m_desc, item.m_equipmentProperty == null ? "" : item.m_desc);
        // For equipment the stat lines replace the description just written to this label; the
        // description itself then stands in m_eqDescLabel. Level 0 gives the stats without
        // improvement.
        if (item.m_equipmentProperty is { } stats)
            ShowEquipmentProperty(stats, m_itemDescLabel, 0);
        m_itemPriceLabel.Text = Amounts.Grouped(item.m_sellPrice);
        ShowButtons(item);
    }

    /// <summary>Whoever clicks once more means what was used up, and not what has taken its place.</summary>
    public void RestButtons()
    {
        foreach (var button in (SceneObject[])[m_useBtn, m_useTakeBtn, m_sellBtn])
            button.Require<HitBox>().Rest();
    }

    public void HidePanel() => UnsetBtnsCallback();

    [Unused]
    public void HideAnimFinished()
    {
        Object.LocalPosition = m_orgPos;
        Object.SetActive(false);
    }

    /// <summary>Counts the kinds of item against the backpack's capacity.</summary>
    public void constant() =>
        m_ComputerLabel.Text = Localization.Format(
            "COUNT_TIPS",
            Store.GetListedStacks().Count,
            m_Instancedata.bagContent
        );

    public void SelectTap1Click() => ShowPage(isSources: false);

    public void SelectTap2Click()
    {
        // A click while the sources are already open does nothing, so the list is not built again;
        // nor does one without an item.
        if (WherePanel.Object.IsActive || Item is not { } item)
            return;
        ShowPage(isSources: true);
        WherePanel.SetWherePanel(item.m_id);
    }

    protected override void OnCreate()
    {
        (m_self, m_orgPos) = (this, Object.LocalPosition);
        m_Instancedata = JxAppManager.v_Instance.m_Computerdata ?? new();
        SelectTap2.Object.SetActive(false);
        SetBtnsCallback();
        constant();
    }

    protected override void OnEnable()
    {
        _listeners
            .Add<long, int>(JxMacro.CST_BACKPACK_UPDATE_SLOT_ITEM_AMOUNT, UpdateSlotItemAmount)
            .AddReplies(NetworkProc);
        // Writes the amount known so far, or 0 before anything has been shown, against the current
        // limit.
        ShowAmount();
        SelectTap1Click();
    }

    protected override void OnDisable()
    {
        // Using up the very last item closes the backpack, but the use must still be confirmed.
        if (IsCallPending(DelayUpdateUseItem))
        {
            // Cancelled before it is run by hand, or the confirmation could come a second time.
            CancelCall(DelayUpdateUseItem);
            DelayUpdateUseItem();
        }
        // Has to follow the confirmation above, which broadcasts an amount that this panel hears
        // through the same listeners.
        _listeners.Clear();
    }

    protected override void OnDestroy()
    {
        // Clears the static reference only if it still points here, so a panel created later keeps
        // its place.
        if (m_self == this)
            m_self = null;
    }

    private void ShowAmount() =>
        m_itemAmountLabel.Text = Localization.Format("COUNT_TIPS", m_itemAmount, m_Instancedata.bagSingleContent);

    /// <summary>
    /// Use and use on a creature are judged separately. Details are offered only if neither
    /// applies, and then for pieces other than the two character kinds, which GoDetailPanel turns
    /// down as well.
    /// </summary>
    private void ShowButtons(JxLocalItemInfo item)
    {
        var isUsable = Store.CheckIfCanUse(item.m_type) || Store.IsStudyBoxItem(item);
        var isForCreatures = Store.IsFruitItem(item) || Store.IsBattleExpendItem(item);
        m_useBtn.SetActive(isUsable);
        m_useTakeBtn.SetActive(isForCreatures);
        m_detailBtn.SetActive(
            !isUsable
                && !isForCreatures
                && item
                    is { m_isPiece: true, Kind: not (ItemType.E_CHARACTERISTIC_PIECE or ItemType.E_CHARACTER_PIECE) }
        );
        m_showButton.SetActive(item.m_qulity >= (int)ItemQuality.E_ORANGE);
        m_exChangeBtn.SetActive(item.m_exchangeType == 1);
        // Comes last, so that the grid is laid out for the buttons that are now visible.
        BtnGrid.Arrange();
    }

    private void ShowPage(bool isSources)
    {
        // Without an item the information stays hidden even on its own tab, which leaves the place
        // to m_emptyTip.
        InfoObj.SetActive(!isSources && Item != null);
        WherePanel.Object.SetActive(isSources);
        (isSources ? SelectTap2 : SelectTap1).SelectClick();
        (isSources ? SelectTap1 : SelectTap2).Reset();
    }
}
