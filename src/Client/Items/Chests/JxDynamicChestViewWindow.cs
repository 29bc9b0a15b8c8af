/*
 * Create looks the chest up and calls Show, which fills the labels and the grid and gives the
 * confirm button its action. Cells report their checks by message to OnCheck, which keeps
 * m_selectedItemList and draws the checks again from it. Open sends the choice to the server, and
 * NetworkProc swaps the chest part for the result part when the reply is accepted. Closing the
 * result part comes back as a broadcast that closes the whole window.
 */
namespace Fernreach.Client.Items.Chests;

/// <summary>Shows what a chest holds, lets the player choose rewards and how many to open, and then shows the outcome.</summary>
public class JxDynamicChestViewWindow : Component
{
    private static JxDynamicChestViewWindow? m_self;

    [Bound]
    public SceneObject m_chestPart = null!;

    [Bound]
    public JxShowBoxReward m_resultPart = null!;

    [Bound]
    public SceneObject m_grid = null!;

    [Bound]
    public Label m_titleLabel = null!;

    [Bound]
    public Label m_tipLabel = null!;

    [Bound]
    public SceneObject m_confirmBtn = null!;

    [Bound]
    public Label m_confirmLabel = null!;

    [Bound]
    public AmountPicker m_picker = null!;

    /// <summary>When buying: the chest's slot in the shop entry that sells it.</summary>
    public JxUIItemBaseSlot? m_buySlot;

    /// <summary>The chosen content indices, earliest first.</summary>
    private readonly List<int> m_selectedItemList = [];
    /// <summary>
    /// Starts as an empty chest, so that GetChestPetVShow can be called before Show has run.
    /// </summary>
    private Chest2 m_currChest = new();

    /// <summary>What the confirm button does.</summary>
    public enum ShowType
    {
        E_TYPE_OPEN,
        E_TYPE_BUY,
        E_AMX,
    }

    private ChestType Kind => (ChestType)m_currChest.chestType;

    public static JxDynamicChestViewWindow? GetInstance() => m_self;

    /// <summary>Opens nothing for a chest that the server has not described.</summary>
    public static void Create(int chestId, ShowType showType)
    {
        if (JxItemDataMgr.SharedInstance.GetDynamicChestInfo(chestId) is { } chest)
            ResourceMgr.CreateUiPrefab<JxDynamicChestViewWindow>("DynamicChestView_UI_Root").Show(chest, showType);
    }

    public int GetChestPetVShow() => m_currChest.chestPetVShow;

    public void Show(Chest2 chest, ShowType showType)
    {
        m_currChest = chest;
        // A delegate and not a number, so the picker gets the amount that is held at the moment it
        // asks.
        m_picker.Held = () => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(chest.id);
        m_picker.Set(1);
        (m_titleLabel.Text, m_tipLabel.Text) = (chest.name ?? "", Localization.Format(TipKey(), chest.itemNum));
        JxEndlessScrollView.Info shape = new()
        {
            m_subItemWidth = 125,
            m_uiPanelDepth = 12,
            m_clipRegion = new(0, -17, 632, 270),
        };
        ChestContents.Create(chest, shape, m_grid, new(7, 15, 0), DrawCell);
        // With E_AMX the contents are only looked at: the confirm button gets neither a caption
        // nor an action here.
        if (showType == ShowType.E_AMX)
            return;
        m_confirmLabel.Text = Localization.Get(showType == ShowType.E_TYPE_OPEN ? "OPEN" : "BUY");
        m_confirmBtn.OnClick(showType == ShowType.E_TYPE_OPEN ? Open : Buy);
    }

    public void Close() => Object.Destroy();

    protected override void OnCreate()
    {
        m_self = this;
        this.WhileAlive.AddReplies(NetworkProc)
            .Add<JxUIItemRewardSlot, bool>(JxMacro.CST_BACKPACK_REWARD_ITEM_ON_CHECK, OnCheck)
            .Add<bool>(JxMacro.CST_BACKPACK_REWARD_CLOSE, OnRewardClosed);
    }

    protected override void OnDestroy()
    {
        if (m_self == this)
            m_self = null;
    }

    /// <summary>
    /// The order of the cases matters, as a draw chest is matched before a mystery one. A draw
    /// chest with 5 contents and an itemNum of 5 gets tip 5, as it yields them all; with an itemNum
    /// of 3 it gets tip 1.
    /// </summary>
    private string TipKey() =>
        Kind switch
        {
            { IsDraw: true } when m_currChest.dropItem.Count == m_currChest.itemNum => "DYNAMIC_CHEST_TIP_5",
            { IsDraw: true } => "DYNAMIC_CHEST_TIP_1",
            { IsMystery: true } => "DYNAMIC_CHEST_TIP_4",
            _ => "DYNAMIC_CHEST_TIP_2",
        };

    private SceneObject DrawCell(SceneObject row, int index)
    {
        var content = m_currChest.dropItem[index];
        var cell = JxUIItemRewardSlot.Create(
            content.itemId,
            content.itemCount,
            row,
            !Kind.IsDraw && !Kind.IsMystery,
            index,
            Kind.IsMystery
        );
        var slot = cell.Require<JxUIItemRewardSlot>();
        ChestContents.ShowName(slot, slot.m_nameLabel);
        // Read from the list, so that a cell drawn after choices were made agrees with them.
        slot.SetChecked(m_selectedItemList.Contains(index));
        return cell;
    }

    private void OnCheck(JxUIItemRewardSlot slot, bool isSelected)
    {
        // Removing first keeps an index from being listed twice, and moves one that is checked
        // again to the end, as the latest choice.
        m_selectedItemList.Remove(slot.m_slotIndex);
        if (isSelected)
            m_selectedItemList.Add(slot.m_slotIndex);
        // One choice too many pushes out the earliest. With an itemNum of 2 and [0, 3] chosen,
        // checking 5 gives [0, 3, 5] and then [3, 5].
        if (m_selectedItemList.Count > m_currChest.itemNum)
            m_selectedItemList.RemoveAt(0);
        // The index that was pushed out belongs to another cell than the clicked one, so the cells
        // are all set again, inactive ones included.
        foreach (var cell in m_grid.GetAllInChildren<JxUIItemRewardSlot>(includeInactive: true))
            cell.SetChecked(m_selectedItemList.Contains(cell.m_slotIndex));
    }

    private void Open()
    {
        OpenChest2CS request = new() { chestId = m_currChest.id, num = m_picker.Amount };
        if (Kind.IsChoice)
        {
            // OnCheck keeps the count from exceeding itemNum, so a difference is the number still
            // to choose. With 3 to choose and 1 chosen, the popup names 2 and nothing is sent.
            if (m_currChest.itemNum - m_selectedItemList.Count is not 0 and var missing)
            {
                JxPopupWindow.ShowText("DYNAMIC_CHEST_TIP_3", missing);
                return;
            }
            request.selectIndex.AddRange(m_selectedItemList);
        }
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_OPEN_DYNAMIC_CHEST_7004, request);
        JxItemAttrShowPanel.m_isOpenChest = true;
    }

    /// <summary>
    /// Leaves the purchase to the shop row above m_buySlot by clicking it. Without a slot or a row
    /// nothing happens.
    /// </summary>
    private void Buy() => m_buySlot.OrNull()?.GetInParents<IShopRow>()?.BeClick();

    private void OnRewardClosed(bool _) => Close();

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_OPEN_DYNAMIC_CHEST_7004 when msg.Accept(out OpenChest2SC opened):
                m_chestPart.SetActive(false);
                m_resultPart.Object.SetActive(true);
                m_resultPart.SetLocalData(opened.itemList);
                break;
            // Reached when Accept turned the reply down in the case above, so this must stay below
            // it. It takes back the flag that Open raised.
            case ProtocolId.E_OPEN_DYNAMIC_CHEST_7004:
                JxItemAttrShowPanel.m_isOpenChest = false;
                break;
            case ProtocolId.E_UPDATE_BACKPACK_7002:
                msg.Accept();
                break;
            // Cause is tested before Accept, so a message without one is not accepted here. Of
            // several added cards, the first is shown.
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Cause != null && msg.Accept(out GetCardsSC changed):
                if (Object.IsActive && changed is { isAdd: true, cards: [var card, ..] })
                    JxGetCharacterWindow.Create(card, card.name, null, null);
                break;
        }
    }
}
