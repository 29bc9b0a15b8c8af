namespace Fernreach.Client.Items.Slots;

/// <summary>A material with the count that is held against the count that is needed, kept current.</summary>
public class JxUIBreakMatSlot : JxUIItemBaseSlot
{
    /// <summary>The counts. Their colours need a dark ground.</summary>
    [Bound]
    public Label m_nameLabel = null!;
    public int m_needAmount;

    /// <summary>False for a slot that serves as a plain icon.</summary>
    public bool m_isCanUpdate = true;

    private ItemMsg? Held => JxItemDataMgr.SharedInstance.GetPbItemInfo(GetItemSerId());

    /// <param name="item">The held stack, or an empty one: see <see cref="JxItemDataMgr.StackOrEmpty"/>.</param>
    public void Create(ItemMsg item, int needAmount)
    {
        Create(item);
        m_needAmount = needAmount;
        m_nameLabel.Object.SetActive(true);
        SetNum(item);
        HideAmountLabel(true);
        SetLongPressable(true);
    }

    /// <summary>Names the material in a slot and says where it is found.</summary>
    public static void TellSource(JxUIItemBaseSlot slot)
    {
        if (!slot.EndsLongPress && slot.m_itemData is { m_localItem.Kind: not ItemType.E_CURRENCY })
            JxShowItemInfoWindow.Create(JxItemDataMgr.SharedInstance.StackOrEmpty(slot.GetItemSerId()));
    }

    /// <summary>Shows what is in a slot that offers something: a chest's contents, a card's creature, or the item and its sources.</summary>
    public static void TellOffer(JxUIItemBaseSlot slot)
    {
        if (!slot.EndsLongPress && slot.m_itemData is { m_localItem: var item } && !ShowContents(item))
            TellSource(slot);
    }

    [Unused]
    public void SetNullState()
    {
        SetLongPressable(false);
        Clear();
        m_nameLabel.Object.SetActive(false);
        bg.SpriteName = JxItemDataMgr.GetQualityFrameSprite((int)ItemQuality.E_BLUE);
    }

    /// <summary>Publishes the need as the item that the player is looking for.</summary>
    [Unused]
    public void SetItemInfo() =>
        JxUIDataMgr.Instance.m_Target = new()
        {
            itemId = GetItemSerId(),
            itemCount = m_needAmount,
            itemRemain = 1,
        };

    public void SetNum(ItemMsg item)
    {
        var player = JxPlayer.sharedInstance;
        if (item.itemId == (int)ItemId.E_AP)
            item.itemCount = player.GetAp();
        m_nameLabel.Text = (ItemId)item.itemId switch
        {
            ItemId.E_GOLD => PriceText(player.GetGold()),
            ItemId.E_CRYSTAL => PriceText(player.GetCrystal()),
            _ when item.itemCount < m_needAmount => $"[ff0000]{item.itemCount}[-][F6D94F]/{m_needAmount}[-]",
            _ => $"[F6D94F]{item.itemCount}/{m_needAmount}[-]",
        };
    }

    protected override void Init()
    {
        base.Init();
        m_eSlotType = SlotType.E_TYPE_IMPROVE_MAT;
        this.WhileAlive.Add<int>(JxMacro.CST_COMPOUND_SUCC, OnCompounded);
        this.WhileAlive.Add(JxMacro.CST_BACKPACK_ITEMS_UPDATE, OnItemsChanged);
    }

    protected override void OnEnableProc()
    {
        if (m_needAmount != 0 && Held is { } held)
            Redraw(held);
    }

    protected override void ClickHandler() => TellSource(this);

    private string PriceText(int owned) =>
        owned < m_needAmount ? $"[ff0000]{m_needAmount:N0}[-]" : $"[fffed0]{m_needAmount:N0}[-]";

    private void OnCompounded(int itemId)
    {
        if (m_itemData != null && itemId == GetItemSerId())
            Create(m_itemData.m_pbItem, m_needAmount);
    }

    private void OnItemsChanged()
    {
        if (!m_isCanUpdate || m_itemData == null)
            return;
        if (m_itemData.m_localItem.Kind == ItemType.E_CURRENCY)
            SetNum(new() { itemId = GetItemSerId(), itemCount = Held?.itemCount ?? 0 });
        else if (Held is { } held)
            Redraw(held);
        else
            m_nameLabel.Text = $"[ff0000]0[-][fffed0]/{m_needAmount}[-]";
    }

    private void Redraw(ItemMsg held)
    {
        var depth = GetIconSprite()?.Depth ?? 0;
        Create(held, m_needAmount);
        GetIconSprite()?.Depth = depth;
    }
}
