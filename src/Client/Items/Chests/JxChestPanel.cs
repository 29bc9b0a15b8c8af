namespace Fernreach.Client.Items.Chests;

/// <summary>Lists the held chests that can yield an item, and opens them.</summary>
public class JxChestPanel : Component
{
    private const string Template = "ChestOpenPanel";

    [Bound]
    public Grid m_grid = null!;

    [Bound]
    public JxUIItemBaseSlot m_largeSlot = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_amountLabel = null!;

    [Bound]
    public Label m_descLabel = null!;

    [Bound]
    public Label m_priceLabel = null!;

    private readonly List<JxUIBackpackSlot> m_curSlots = [];
    private JxUIBackpackSlot? m_curData;

    /// <summary>The one panel, made if there is none.</summary>
    public static JxChestPanel CreateWin()
    {
        var panel = Scene.Find<JxChestPanel>() ?? ResourceMgr.CreateUiPrefab<JxChestPanel>(Template);
        panel.Object.Name = Template;
        return panel;
    }

    /// <summary>The held chests that can yield an item.</summary>
    public static List<ItemMsg> ChestsOf(JxLocalItemInfo info) =>
        [.. info.m_droppingAreaList.Select(JxItemDataMgr.SharedInstance.GetPbItemInfo).OfType<ItemMsg>()];

    /// <summary>Tells the open windows that an item's chests are wanted. Where none of them shows the panel, it opens by itself.</summary>
    public static void Announce(JxLocalItemInfo info)
    {
        Messenger.Broadcast(JxMacro.CST_BACKPACK_CHEST_ITEM_SHOW, info);
        if (Scene.Find<JxChestPanel>() == null)
            ShowChestsOf(info);
    }

    /// <summary>Opens the panel on the chests that can yield an item, or says that none is held.</summary>
    public static void ShowChestsOf(JxLocalItemInfo info)
    {
        if (ChestsOf(info) is [_, ..] chests)
            CreateWin().Init(chests);
        else
            TellWhatToLookFor(info);
    }

    /// <summary>Names the chests that can yield an item, to a player who has none of them.</summary>
    public static void TellWhatToLookFor(JxLocalItemInfo info) =>
        JxPopupWindow.ShowText(
            "BACKPACK_CHEST_NULL",
            string.Join(
                ", ",
                info.m_droppingAreaList.Select(JxItemDataMgr.SharedInstance.GetDynamicChestInfo)
                    .OfType<Chest2>()
                    .Select(chest => chest.name)
            )
        );

    public void Init(IEnumerable<ItemMsg> chests)
    {
        m_grid.Object.DestroyChildren();
        m_curSlots.Clear();
        foreach (var (index, chest) in chests.Index())
        {
            var row = JxUIBackpackSlot.Create(chest, index, m_grid.Object);
            (row.Object.Name, row.isChestSlot) = ($"item{index}", true);
            m_curSlots.Add(row);
        }
        Select(m_curSlots.FirstOrDefault());
        m_grid.Arrange();
    }

    public void Use()
    {
        if (m_curData?.m_itemData?.m_localItem is { Kind: ItemType.E_DYNAMIC_CHEST } chest)
            JxDynamicChestViewWindow.Create(chest.m_id, JxDynamicChestViewWindow.ShowType.E_TYPE_OPEN);
    }

    public void Back()
    {
        Messenger.Broadcast(JxMacro.ShowBeforeOpeningWindow, (int)JxWindowID.E_WINDOW_ID_CHARACTER);
        Object.Destroy();
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add<JxUIBackpackSlot>(JxMacro.CST_BACKPACK_CHEST_PANEL_SLOT_CLICK, Select);
        this.WhileEnabled.Add(JxMacro.CST_BACKPACK_CHEST_UPDATE_ITEM, OnItemsChanged);
        // Chests that were opened while it was hidden.
        OnItemsChanged();
    }

    private void Select(JxUIBackpackSlot? row)
    {
        if (row?.m_itemData is not { } chest)
            return;
        m_curData = row;
        m_curSlots.ForEach(other => other.SetSelectSprite(other == row));
        m_largeSlot.ReCreate(chest);
        (m_nameLabel.Text, m_descLabel.Text) = (
            JxItemDataMgr.GetItemNameByQuality(chest.m_localItem),
            chest.m_localItem.m_desc
        );
        (m_amountLabel.Text, m_priceLabel.Text) = ($"{row.GetItemAmount()}", $"{chest.m_localItem.m_sellPrice}");
    }

    private void OnItemsChanged()
    {
        if (m_curData is not { } selected)
            return;
        foreach (
            var row in m_curSlots.FindAll(row => !JxItemDataMgr.SharedInstance.IsBackpackItemExist(row.GetItemSerId()))
        )
        {
            m_curSlots.Remove(row);
            row.Object.Destroy();
        }
        m_curSlots.ForEach(row => row.UpdateAount());
        m_grid.Arrange();
        if (m_curSlots.Contains(selected))
            Select(selected);
        else if (m_curSlots is [var first, ..])
            Select(first);
        else
            Back();
    }
}
