namespace Fernreach.Client.Items.Slots;

/// <summary>The base of every widget that shows one item: quality frame, icon, amount, name and selection frame.</summary>
public partial class JxUIItemBaseSlot : JxUIBaseSlot
{
    /// <summary>The slot ignores the pointer.</summary>
    public bool isInvisible;
    public bool isCanIdentify = true;

    /// <summary>The label shows no count that would follow the bag.</summary>
    protected bool HasOwnText { get; private set; }

    /// <summary>The quality frame.</summary>
    [Bound]
    public Sprite bg = null!;
    public Sprite? m_selectedSprite;
    public SceneObject? m_emptyBgSprite;
    public Label? m_ItemName;
    public Sprite? m_rankIcon;

    /// <summary>How far a held item has been strengthened, which its picture does not tell.</summary>
    public Label? m_gradeLabel;
    public SceneObject? m_IconSet;
    public JxUIItemIconSet? m_itemIconSetCS;

    /// <summary>Null while the slot is empty.</summary>
    public JxUIItemBaseItem? m_itemData;
    public int m_slotIndex;

    /// <summary>No press or drag, and a click only while it holds an item.</summary>
    public bool m_lock;
    public bool m_canDoubleClick = true;
    public bool m_longPressable = true;
    public bool m_hideAmountLabel;
    public SlotType m_eSlotType;
    public bool m_isCanBeClick = true;

    /// <summary>Hears every click, also those that the slot itself ignores.</summary>
    public Callback<JxUIItemBaseSlot>? m_OnClickCallBack;

    /// <summary>The role of a slot.</summary>
    public enum SlotType
    {
        E_TYPE_NONE,
        E_TYPE_BACKPACK,
        E_TYPE_EQUIPMENT,
        E_TYPE_SHOW_ATTR,
        E_TYPE_TRADE,
        E_TYPE_IMPROVE_MAT,
        E_TYPE_DROPPING,
        E_TYPE_IMPROVE,
        E_TYPE_EXP_POTION,
        E_TYPE_BATTLE_USING,
        E_TYPE_EFFORT_VALUE,
        E_TYPE_PETHATCH,
        E_T_TYPE_MAX,
    }

    private Label? AmountLabel => m_itemIconSetCS?.m_amountLabel;

    /// <param name="isVisible">Whether the amount is shown.</param>
    public static JxUIItemBaseSlot F_Create(
        ItemMsg? item,
        Callback<JxUIItemBaseSlot>? onClickCallBack,
        SceneObject parent,
        Vector3 scale,
        bool isVisible
    )
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUIItemBaseSlot>(JxUIBackpackSlot.Template, parent);
        if (item != null)
            slot.Object.Name = SlotName(item.itemId);
        slot.m_OnClickCallBack = onClickCallBack;
        slot.ShowShopItemNum(item, isVisible);
        slot.Object.LocalScale = scale;
        return slot;
    }

    public static string SlotName(int number) => $"slot{number:d3}";

    /// <summary>Shows a stack. An item without a table row leaves the slot as it was.</summary>
    public virtual void Create(ItemMsg? item)
    {
        if (item == null)
            CreateEmptySlot();
        else
            ShowShopItemNum(item, true);
    }

    public virtual void Create(int id) => ShowShopItemNum(new() { itemId = id }, true);

    /// <param name="isOpen">Whether the amount is shown.</param>
    public void ShowShopItemNum(ItemMsg? item, bool isOpen)
    {
        if (item != null && CreateSlotData(item))
            CreateIconSet(isOpen);
    }

    /// <summary>Takes a stack without drawing it; false if the item has no table row.</summary>
    public bool CreateSlotData(ItemMsg item)
    {
        var data = JxUIItemBaseItem.Of(item);
        m_itemData = data ?? m_itemData;
        return data != null;
    }

    public SceneObject? ReCreate(JxUIItemBaseItem? item)
    {
        m_itemData = item;
        return CreateIconSet(true);
    }

    public void CreateEmptySlot()
    {
        if (m_emptyBgSprite != null)
        {
            m_emptyBgSprite.SetActive(true);
            HideBg(true);
        }
        DestroyIconSet();
    }

    public virtual void Clear()
    {
        DestroyIconSet();
        m_itemData = null;
    }

    public void DestroyIconSet()
    {
        m_IconSet.OrNull()?.DestroyNow();
        (m_IconSet, m_itemIconSetCS) = (null, null);
    }

    public void UpdateIconSet() => CreateIconSet(true);

    /// <summary>Draws the bound item anew; null for an empty slot.</summary>
    public virtual SceneObject? CreateIconSet(bool isOpen)
    {
        DestroyIconSet();
        if (m_itemData == null)
            return null;
        m_itemIconSetCS = ResourceMgr.CreateUiPrefab<JxUIItemIconSet>("UIItemIconSet", Object);
        m_IconSet = m_itemIconSetCS.Object;
        m_IconSet.LocalPosition = new(0, 0, -2);
        m_itemIconSetCS.SetInfo(m_itemData);
        m_itemIconSetCS.m_amountLabel.Object.SetActive(isOpen);
        m_itemIconSetCS.m_amountLabel.Enabled = m_eSlotType != SlotType.E_TYPE_SHOW_ATTR && !m_hideAmountLabel;
        bg.SpriteName = JxItemDataMgr.GetQualityFrameSprite(GetItemQuality());
        HideBg(false);
        m_ItemName?.Text = m_itemData.m_localItem.m_name;
        JxRegnRun.ShowGrade(m_gradeLabel, GetItemSerId());
        return m_IconSet;
    }

    public int GetItemSerId() => m_itemData?.m_pbItem.itemId ?? -1;

    public int GetItemAmount() => m_itemData?.m_pbItem.itemCount ?? 0;

    public int GetItemDropId() => m_itemData?.m_localItem.m_packageReference ?? -1;

    public int GetItemQuality() => m_itemData?.m_localItem.m_qulity ?? -1;

    public bool IsEmpty() => m_itemData == null;

    [Unused]
    public JxUIItemIconSet? GetIconSetCS() => m_itemIconSetCS;

    public Sprite? GetIconSprite() => m_itemIconSetCS?.m_iconSprite;

    public void HideBg(bool hide) => bg.Enabled = !hide;

    public void HideAmountLabel(bool hide)
    {
        AmountLabel?.Object.SetActive(!hide);
        AmountLabel?.Enabled = !hide;
    }

    /// <summary>Writes something else than the count, such as what is held and needed. It stays until a count is written.</summary>
    public void SetAmountLabelText(string text)
    {
        HasOwnText = true;
        AmountLabel?.Enabled = true;
        AmountLabel?.Text = text;
    }

    public void SetAmountLabelText(int amount)
    {
        SetAmountLabelText($"{amount}");
        HasOwnText = false;
    }

    public void UpdateAmountText() => UpdateSlotItemAmount(GetItemAmount());

    /// <summary>Shows the stack's count, or removes the whole slot when nothing is left.</summary>
    public void UpdateSlotItemAmount()
    {
        if (GetItemAmount() == 0)
            Object.Destroy();
        else
            UpdateAmountText();
    }

    public void UpdateSlotItemAmount(int amount)
    {
        HasOwnText = false;
        AmountLabel?.Text = $"{amount}";
    }

    public void SetIconToBW(bool isGrey)
    {
        if (GetIconSprite() is { } icon)
            bg.Grey = icon.Grey = isGrey;
    }

    [Unused]
    public void GrayIcon(bool isGrey) => m_itemIconSetCS?.GrayIcon(isGrey);

    /// <summary>Shows the rarity of the species that the item stands for.</summary>
    public void SetRankIcon()
    {
        if (m_rankIcon == null || m_itemData == null)
            return;
        var species = JxCharacterDataMgr.SharedInstance.GetLocalCharacter(m_itemData.m_localItem.m_characterId);
        m_rankIcon.Object.SetActive(true);
        m_rankIcon.SpriteName = species == null ? "" : JxCharacterDataMgr.SharedInstance.GetPetRankName(species.m_rare);
    }

    public void F_SetSelectState(bool isSelected) => m_selectedSprite?.Object.SetActive(isSelected);

    public void F_SetNameState(bool isShown) => m_ItemName?.Object.SetActive(isShown);

    protected virtual void Init() => this.WhileAlive.Add<long>(JxMacro.CST_BACKPACK_UPDATE_SLOT, UpdateSlot);

    protected virtual void Deinit() { }

    protected virtual void OnEnableProc() { }

    protected virtual void OnDisableProc() { }

    protected override void OnCreate()
    {
        Get<HitBox>()?.TellsWhenHeld = TellsWhenHeld;
        this.WhileAlive.Add<JxUIItemBaseSlot>(JxMacro.CST_BACKPACK_HIDE_SELECTED_FRAME, HideSelectedFrame);
        Init();
    }

    protected override void OnEnable() => OnEnableProc();

    protected override void OnDisable() => OnDisableProc();

    protected override void OnDestroy() => Deinit();

    private void HideSelectedFrame(JxUIItemBaseSlot selected)
    {
        if (selected != this)
            F_SetSelectState(false);
    }

    private void UpdateSlot(long itemId)
    {
        if (itemId == GetItemSerId())
            UpdateIconSet();
    }
}
