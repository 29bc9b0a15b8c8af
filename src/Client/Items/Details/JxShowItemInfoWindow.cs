/*
 * Opens a window on one item and lets the player switch between forging it and seeing where it
 * drops. Both Create overloads end in Open, which makes the window from its prefab and calls Show;
 * that fills the left side and builds the forging panel. ShowGetPanel and ShowGetLevelPanel then
 * swap the two views through ShowSources. They rely on what Show left behind: the item in
 * m_leftItemSlot and the panel in m_compoundPanel. While the window is enabled, backpack updates
 * rewrite the amounts.
 */
namespace Fernreach.Client.Items.Details;

/// <summary>An item with its count and description, beside the panel that forges it or the list of its sources.</summary>
public class JxShowItemInfoWindow : JxUIWindow
{
    private const float SlideSpeed = 1500;
    private const float SlideAcceleration = 200;

    private static readonly Vector3 ForgingPlace = new(240, -20, 0),
        BesideForgingPlace = new(480, 30, 0);

    /// <summary>
    /// Set in OnCreate and given up in OnDestroy, so GetInstance gives null while no window exists.
    /// </summary>
    private static JxShowItemInfoWindow? m_self;

    [Bound]
    public JxUIItemBaseSlot m_leftItemSlot = null!;

    [Bound]
    public Label m_leftNameLabel = null!;

    [Bound]
    public Label m_leftHaveNumLabel = null!;

    [Bound]
    public Label m_leftItemDecLabel = null!;

    [Bound]
    public Label m_getLabel = null!;

    [Bound]
    public SceneObject m_levelGetPanel = null!;

    [Bound]
    public JxUIItemBaseSlot m_rightItemSlot = null!;

    [Bound]
    public Label m_rightNameLabel = null!;

    [Bound]
    public Label m_rightHaveNumLabel = null!;

    [Bound]
    public JxShowInfoItem m_showItem = null!;

    [Bound]
    public Grid m_showItemNode = null!;

    /// <summary>A hidden slot for the equipment that the shown piece is forged into.</summary>
    [Bound]
    public JxUIItemBaseSlot m_newBaseSlot = null!;
    public bool IsClick;

    [Bound]
    private SceneObject _find = null!;

    [Bound]
    private SceneObject _forging = null!;

    private JxEquipmentCompoundPanel? m_compoundPanel;

    public static JxShowItemInfoWindow? GetInstance() => m_self;

    public static void Create(ItemMsg? item) => Open(item == null ? null : JxUIItemBaseItem.Of(item));

    public static void Create(JxUIItemBaseSlot slot) => Open(slot.m_itemData);

    /// <summary>Slides the forging panel in.</summary>
    public void ShowGetPanel()
    {
        IsClick = true;
        if (m_compoundPanel.OrNull()?.Object is not { } panel)
            return;
        ShowSources(false);
        // Show leaves the panel at ForgingPlace, so it is first put back at (480, 30); the slide
        // then has the way to (240, -20) to cover.
        panel.LocalPosition = BesideForgingPlace;
        JxMoveTowards.Create(panel, SlideSpeed, SlideAcceleration, ForgingPlace, null, false);
    }

    public void ShowGetLevelPanel()
    {
        // The item is read back from the left slot, so this can only run after Show has filled it.
        var item = m_leftItemSlot.m_itemData!;
        ShowSources(true);
        Describe(item, m_rightItemSlot, m_rightNameLabel, m_rightHaveNumLabel);
        JxShowInfoItem.Fill(
            m_showItemNode,
            grid => m_showItem.Instantiate(grid),
            item.m_localItem.m_droppingAreaList,
            item.m_localItem
        );
    }

    public void Close()
    {
        JxCharacterWindow.GetInstance()?.F_Update();
        Object.Destroy();
    }

    protected override void OnCreate() => m_self = this;

    protected override void OnEnable() =>
        this
            .WhileEnabled.AddReplies(NetworkProc)
            .Add(JxMacro.E_GETPATH_CLOSE_OTHER_WIN, Close)
            .Add(JxMacro.CST_BACKPACK_ITEMS_UPDATE, ShowAmount);

    protected override void OnDisable()
    {
        // A disable that is not part of destruction counts as a step back inside the forging panel
        // if its back button is active; otherwise the window is destroyed, not kept for reuse.
        if (!IsDoomed && m_compoundPanel.OrNull() is { m_backCompoundBtn.IsActive: true } panel)
            panel.BackCompoundBtnListen();
        else
            Object.Destroy();
    }

    protected override void OnDestroy()
    {
        // A newer window may have taken m_self over before this one is destroyed; the check keeps
        // that one from being forgotten.
        if (m_self == this)
            m_self = null;
    }

    private static void Open(JxUIItemBaseItem? item)
    {
        if (item == null)
            JxPopupWindow.ShowText("NULL_ITEM");
        else
            ResourceMgr.CreateUiPrefab<JxShowItemInfoWindow>("ShowItemInfoWindow_UI_Root").Show(item);
    }

    private static void Describe(JxUIItemBaseItem item, JxUIItemBaseSlot slot, Label name, Label amount)
    {
        slot.ReCreate(item);
        name.Text = JxItemDataMgr.GetItemNameByQuality(item.m_localItem);
        amount.Text = Localization.Format("AMOUNT_EX", item.m_pbItem.itemCount);
    }

    /// <summary>Shows the list of sources, or else the forging panel, and the button that leads to the other.</summary>
    private void ShowSources(bool show)
    {
        m_levelGetPanel.SetActive(show);
        m_compoundPanel.OrNull()?.SetActive(!show);
        // The button is found upwards from its label, which therefore has to stay inside a Button.
        m_getLabel.Object.GetInParents<Button>()!.SetActive(show);
        _find.SetActive(!show);
    }

    /// <summary>
    /// Both sides show the same item, so one count from the backpack serves both; Describe instead
    /// takes the count of the stack it was handed.
    /// </summary>
    private void ShowAmount() =>
        m_leftHaveNumLabel.Text = m_rightHaveNumLabel.Text = Localization.Format(
            "AMOUNT_EX",
            JxItemDataMgr.SharedInstance.GetBackpackItemAmount(m_leftItemSlot.GetItemSerId())
        );

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_FORGING_EQUIPMENT_1141)
            msg.Accept();
    }

    private void Show(JxUIItemBaseItem item)
    {
        var store = JxItemDataMgr.SharedInstance;
        Describe(item, m_leftItemSlot, m_leftNameLabel, m_leftHaveNumLabel);
        m_leftItemDecLabel.Text = item.m_localItem.m_desc;
        // A piece is judged by the equipment it is forged into: with a forged id above 0 the
        // hidden slot becomes the target, while 0 or less leaves the shown item itself as target.
        var target = m_leftItemSlot;
        if (item.m_localItem.m_isPiece && store.GetForgingequipmentId(item.m_localItem.m_id) is > 0 and var forged)
            (target = m_newBaseSlot).CreateSlotData(store.StackOrEmpty(forged));
        // Asked of the target, not of the piece on show; any answer but E_WHITE_EQUIPMENT counts
        // as a recipe.
        var hasRecipe =
            store.IsCompoundEquipment(target.GetItemSerId()) != JxItemDataMgr.CompoundEquiType.E_WHITE_EQUIPMENT;
        m_getLabel.Text = Localization.Get(hasRecipe ? "COMPOUND" : "GET_LEVEL");
        m_compoundPanel = JxEquipmentCompoundPanel.CreateEquipmentCompound(_forging, target);
        m_compoundPanel.Object.LocalPosition = ForgingPlace;
        // Without a recipe the panel lists the sources itself.
        _find.SetActive(hasRecipe && item.m_localItem.m_droppingAreaList.Count > 0);
    }
}
