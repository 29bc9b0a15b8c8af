namespace Fernreach.Client.Items.Details;

/// <summary>An item with its count and description, beside the panel that forges it or the list of its sources.</summary>
public class JxShowItemInfoWindow : JxUIWindow
{
    private static JxShowItemInfoWindow? m_self;

    [Bound]
    public JxUIItemBaseSlot m_leftItemSlot = null!;

    [Bound]
    public Label m_leftNameLabel = null!;

    [Bound]
    public Label m_leftHaveNumLabel = null!;

    [Bound]
    public Label m_leftItemDecLabel = null!;

    /// <summary>A hidden slot for the equipment that the shown piece is forged into.</summary>
    [Bound]
    public JxUIItemBaseSlot m_newBaseSlot = null!;

    private JxEquipmentCompoundPanel? m_compoundPanel;

    public static JxShowItemInfoWindow? GetInstance() => m_self;

    public static void Create(ItemMsg? item) => Open(item == null ? null : JxUIItemBaseItem.Of(item));

    public static void Create(JxUIItemBaseSlot slot) => Open(slot.m_itemData);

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
        if (!IsDoomed && m_compoundPanel.OrNull() is { m_backCompoundBtn.IsActive: true } panel)
            panel.BackCompoundBtnListen();
        else
            Object.Destroy();
    }

    protected override void OnDestroy()
    {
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

    private void ShowAmount() =>
        m_leftHaveNumLabel.Text = Localization.Format(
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
        m_leftItemSlot.ReCreate(item);
        m_leftNameLabel.Text = JxItemDataMgr.GetItemNameByQuality(item.m_localItem);
        m_leftHaveNumLabel.Text = Localization.Format("AMOUNT_EX", item.m_pbItem.itemCount);
        m_leftItemDecLabel.Text = item.m_localItem.m_desc;
        var target = m_leftItemSlot;
        if (item.m_localItem.m_isPiece && store.GetForgingequipmentId(item.m_localItem.m_id) is > 0 and var forged)
            (target = m_newBaseSlot).CreateSlotData(store.StackOrEmpty(forged));
        m_compoundPanel = JxEquipmentCompoundPanel.CreateEquipmentCompound(Object, target);
        m_compoundPanel.Object.LocalPosition = new(0, -70, 0);
    }
}
