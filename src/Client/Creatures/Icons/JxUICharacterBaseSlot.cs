namespace Fernreach.Client.Creatures.Icons;

/// <summary>
/// The creature icon of every list and team row: a frame in the colour of the rarity, with a picture that is made inside
/// it on demand. Kinds of icon derive from it and replace its hooks.
/// </summary>
public partial class JxUICharacterBaseSlot : JxUIBaseSlot
{
    public enum SlotType
    {
        E_TYPE_NONE = 0,
        E_TYPE_STORAGE = 1,
        E_TYPE_TEAM = 2,
        E_TYPE_COLLECTED = 3,
        E_TYPE_MERCENARY = 4,
        E_TYPE_HANDBOOK = 5,
        E_TYPE_REVIEW = 6,
        E_TYPE_BATTLE = 7,
        E_TYPE_SHINNING_EXC = 8,
        E_TYPE_FETTER = 9,
        E_T_TYPE_MAX = 10,
    }

    private const string TemplateName = "UICharacterBaseSlot";
    private const string PictureTemplateName = "UICharacterIconSet";

    /// <summary>Added to a species id to give the instance id of its made-up record.</summary>
    private const int SpeciesIdOffset = 10000;

    public Sprite bg = null!;

    /// <summary>The frame behind the portrait.</summary>
    public Sprite? depthBg;
    public SceneObject? SelectGo;
    public SceneObject? m_IconSet;
    public JxUICharacterIconSet? m_itemIconSetCS;
    public JxUICharacterBaseItem? m_itemData;
    public SlotType m_eSlotType;
    public int m_slotIndex;
    public bool m_lock;

    public static JxUICharacterBaseSlot Create(Card? card, SceneObject? parent, bool isLock = false)
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUICharacterBaseSlot>(TemplateName, parent);
        slot.Create(card);
        slot.m_lock = isLock;
        return slot;
    }

    /// <summary>A new icon that the caller still has to place.</summary>
    public static JxUICharacterBaseSlot Create(Card? card, OnClickCallback? callBack)
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUICharacterBaseSlot>(TemplateName);
        slot.F_SetMode(card, callBack);
        return slot;
    }

    /// <summary>Shows a creature; null leaves the icon as it is.</summary>
    public void Create(Card? card)
    {
        if (card != null)
            Fill(JxUICharacterBaseItem.F_CreateBaseItem(card));
    }

    public void Create(JxLocalEnemyInfo enemyInfo) =>
        Fill(
            new()
            {
                m_localEnemyInfo = enemyInfo,
                m_pbCharacter = new() { quality = enemyInfo.m_quality },
            }
        );

    /// <summary>Shows a species at a level.</summary>
    public void Create(int id, int lv) =>
        Create(
            new Card
            {
                id = id + SpeciesIdOffset,
                cardId = id,
                quality = 1,
                level = lv,
            }
        );

    public void F_SetMode(Card? card, OnClickCallback? callBack)
    {
        Create(card);
        m_OnClickCallback = callBack;
    }

    [Unused]
    public void UpdateIconSet()
    {
        if (m_itemData != null)
            CreateIconSet();
    }

    /// <summary>Fills the picture from <see cref="m_itemData"/>, making it first if need be.</summary>
    public virtual SceneObject CreateIconSet()
    {
        if (m_itemIconSetCS == null)
        {
            DestroyIconSet();
            m_itemIconSetCS = ResourceMgr.CreateUiPrefab<JxUICharacterIconSet>(PictureTemplateName, Object);
            m_IconSet = m_itemIconSetCS.Object;
            // Right above the frame, so that whatever else a template puts on the icon stays on top.
            m_IconSet.SiblingIndex = Object.Find("BgSprite1")?.SiblingIndex + 1 ?? m_IconSet.SiblingIndex;
        }
        if (m_itemData != null)
        {
            m_itemData.m_eSlotType = m_eSlotType;
            m_itemIconSetCS.SetData(m_itemData, m_eSlotType);
            F_SetBG1ByCard(m_itemData.m_pbCharacter);
        }
        m_itemIconSetCS.SetActive(true);
        return m_itemIconSetCS.Object;
    }

    public virtual void Clear()
    {
        DestroyIconSet();
        m_itemData = null;
    }

    public void DestroyIconSet()
    {
        if (m_IconSet == null)
            return;
        m_IconSet.DestroyNow();
        (m_IconSet, m_itemIconSetCS) = (null, null);
        SetBG(EmptyFrame);
    }

    public void ShowEmpty()
    {
        DestroyIconSet();
        SetBG(EmptyFrame);
    }

    /// <summary>Blanks the icon but keeps what it shows.</summary>
    [Unused]
    public void F_SetNull()
    {
        m_IconSet?.SetActive(false);
        SetFrame(0);
    }

    public bool IsEmpty() => m_itemData == null || m_IconSet == null;

    public long GetItemSerId() => m_itemData?.GetSerId() ?? -1;

    public int GetCardId() => m_itemData?.GetCardId() ?? -1;

    [Unused]
    public int GetClassId() => GetLocalCharacter()?.m_cid ?? -1;

    public int GetStarLv() => Shown?.GetStarLv() ?? 0;

    public int GetQuality() => Shown?.GetQuality() ?? 0;

    public int GetLv() => Shown?.GetLv() ?? 0;

    [Unused]
    public int GetAttrType() => Shown?.GetAttrType() ?? 0;

    public Card? GetCardInfo() => m_itemData?.m_pbCharacter;

    public JxLocalCharacterInfo? GetLocalCharacter() => m_itemData?.m_localCharacter;

    public JxUICharacterIconSet? GetIconSetCS() => m_itemIconSetCS;

    [Unused]
    public Sprite? GetIconSprite() => m_itemIconSetCS?.m_iconSprite;

    /// <summary>Offers this icon a team slot that was dropped on it.</summary>
    public virtual bool Replace(JxUITeamBaseSlot slot) => true;

    /// <summary>Offers this icon another one that was dropped on it.</summary>
    public virtual bool Replace(JxUICharacterBaseSlot slot) => true;

    protected virtual void Init() { }

    protected virtual void Deinit() { }

    protected virtual void initAtStart() { }

    protected virtual void DoOnEnableProc() { }

    protected virtual void DoOnDisableProc() { }

    protected override void OnCreate()
    {
        bg ??= Object.Child<Sprite>("BgSprite");
        depthBg ??= Object.Find<Sprite>("BgSprite1");
        // Where a click chooses a creature, the second half of a double click would take it back.
        Object.Get<HitBox>()?.Once = true;
        this.WhileAlive.Add<Card>(JxMacro.CST_CHARACTER_INFO_IS_UPDATED, ShowChanges);
        Init();
    }

    protected override void OnEnable() => DoOnEnableProc();

    protected override void OnDisable() => DoOnDisableProc();

    protected override void OnDestroy() => Deinit();

    private JxUICharacterBaseItem? Shown => IsEmpty() ? null : m_itemData;

    /// <summary>The record of a creature stays the same one for as long as the player has it.</summary>
    private void ShowChanges(Card card)
    {
        if (m_itemData is not { } item || item.m_pbCharacter != card)
            return;
        if (item.m_localCharacter is { } species && species.m_id != card.cardId)
        {
            item.m_localCharacter = JxCharacterDataMgr.SpeciesOf(card);
            if (m_itemIconSetCS != null)
                F_SetBG1ByCard(card);
        }
        m_itemIconSetCS.OrNull()?.ShowChanges();
    }

    private void Fill(JxUICharacterBaseItem item)
    {
        m_itemData = item;
        CreateIconSet();
    }
}
