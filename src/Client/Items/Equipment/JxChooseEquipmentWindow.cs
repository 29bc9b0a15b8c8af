/*
 * Lists the items of one kind and lets the player choose one for a creature. Create stores the
 * card and callbacks before Show, which builds the grid and calls CreateItem to list, sort and
 * select. For a creature, confirming or taking off sends a request, and the window closes in
 * NetworkProc when the reply is accepted. Without a card, or for a pet comment, the choice is
 * broadcast instead and the window closes at once. m_AllItemInfo holds the order in which cells
 * are drawn, and m_SelectItem the chosen item id.
 */
namespace Fernreach.Client.Items.Equipment;

/// <summary>Gives a creature an item to hold or takes it back; for a comment, only picks one.</summary>
public class JxChooseEquipmentWindow : Component
{
    private const int HeldPosition = 1;
    /// <summary>
    /// Listed in the order of SortBtnType, because the drop-down's index is cast to that enum.
    /// </summary>
    private static readonly string[] SortKeys =
    [
        "QualityAscendingOrder",
        "QualityDescendingOrder",
        "NumsAscendingOrder",
        "NumsDescendingOrder",
    ];

    [Bound]
    public Dictionary<EquipmentType, SceneObject> m_kindButtons = [];

    [Bound]
    public DropDown m_sortButton = null!;

    [Bound]
    public SceneObject m_listArea = null!;

    [Bound]
    public SceneObject m_emptyListMark = null!;

    [Bound]
    public SceneObject m_wornGroup = null!;

    [Bound]
    public SceneObject m_nothingWornMark = null!;

    [Bound]
    public Label m_selectedLabel = null!;

    private Card? m_cardInfo;
    private Callback? m_confirmBack;
    private Callback? m_cancelBack;
    private EquipmentType m_CurrentType;
    private List<ItemMsg> m_AllItemInfo = [];
    /// <summary>
    /// An item id, not a list index, so it keeps its meaning when the list is sorted; 0 means that
    /// nothing is selected.
    /// </summary>
    private int m_SelectItem;
    private bool _isPetComment;
    private bool m_isFatherHatch;
    private CellGrid _grid = null!;
    private ItemInfoPanel m_InfoPanel = null!;

    public enum EquipmentType
    {
        NONE = 0,
        E_Consume = 1,
        E_Perpetual = 2,
        E_Hatch = 3,
    }

    /// <summary>
    /// Sorted also relies on this order: values from NumsUp on sort by amount, those before it by
    /// quality.
    /// </summary>
    private enum SortBtnType
    {
        QualityUp,
        QualityDown,
        NumsUp,
        NumsDown,
    }

    private static JxItemDataMgr Items => JxItemDataMgr.SharedInstance;

    private SortBtnType m_curBtnType
    {
        get => (SortBtnType)m_sortButton.Index;
        set => m_sortButton.Index = (int)value;
    }

    /// <param name="conformBack">Runs once an item has been put on.</param>
    /// <param name="cancelBack">Runs once the item has been taken off.</param>
    /// <param name="isRepalece">The opener means to swap a held item. The window serves that in the same way.</param>
    public static void Create(
        EquipmentType type,
        Callback? conformBack,
        Callback? cancelBack,
        Card? card,
        bool isRepalece = false,
        bool isPetComment = false,
        bool isFatherHatch = false
    )
    {
        var window = ResourceMgr.CreateUiPrefab<JxChooseEquipmentWindow>("EquipmentWindow_UI_Root");
        (window.m_cardInfo, window.m_confirmBack, window.m_cancelBack) = (card, conformBack, cancelBack);
        (window._isPetComment, window.m_isFatherHatch) = (isPetComment, isFatherHatch && !isPetComment);
        window.Show(type);
    }

    protected override void OnCreate() => m_InfoPanel = new(m_wornGroup);

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    private void Show(EquipmentType type)
    {
        // The grid comes first, as CreateItem below already draws into it.
        _grid = new CellGrid(m_listArea, columns: 6, rows: 2, cellWidth: 115, cellHeight: 104, CreateCell);
        m_sortButton.Items = [.. SortKeys.Select(Localization.Get)];
        m_sortButton.Changed = _ => Sort();
        // A comment shows just the button of its own kind. Otherwise hatching items stay apart:
        // opened with E_Consume, the buttons of E_Consume and E_Perpetual are shown and that of
        // E_Hatch is hidden; opened with E_Hatch, only its own is shown.
        foreach (var (kind, button) in m_kindButtons)
            button.SetActive(
                _isPetComment ? kind == type : kind == EquipmentType.E_Hatch == (type == EquipmentType.E_Hatch)
            );

        // Null if there is no card, nothing worn or no row for the worn item; each case leads to
        // the mark for nothing worn.
        var worn = m_cardInfo?.equipments is [var first, ..] ? Items.GetLocalItemInfo(first.itemId) : null;
        m_wornGroup.SetActive(worn != null);
        m_nothingWornMark.SetActive(worn == null);
        if (worn != null)
            m_InfoPanel.Show(worn);
        CreateItem(type);
        this.DrawFromStores(Draw);
    }

    private void CreateItem(EquipmentType type)
    {
        // m_CurrentType starts as NONE, so the first call gets through, while choosing the same
        // kind again keeps the selection and the sort order.
        if (type == m_CurrentType)
            return;
        m_CurrentType = type;
        foreach (var (kind, button) in m_kindButtons)
            button.Child("Checkmark").SetActive(kind == type);
        ListItems();
        m_curBtnType = SortBtnType.QualityDown;
        Sort();
    }

    /// <summary>
    /// Keeps the player's sort order and, if it is still listed, their item; failing that the first
    /// one is selected, or 0 for an empty list.
    /// </summary>
    private void Draw()
    {
        ListItems();
        m_AllItemInfo = Sorted();
        _grid.Redraw(m_AllItemInfo.Count);
        Select(
            (m_AllItemInfo.Find(stack => stack.itemId == m_SelectItem) ?? m_AllItemInfo.FirstOrDefault())?.itemId ?? 0
        );
    }

    private void ListItems()
    {
        // The comment's entries are made from the local rows with no amount set, which is why
        // CreateCell hides the amount label for them.
        m_AllItemInfo = _isPetComment
            ? Items
                .GetBattleEquipList(JxPetCommentPanel.GetInstance()?.GetCardId() ?? 0)
                .ConvertAll(row => new ItemMsg { itemId = row.m_id })
            : Items.GetPbItemList().FindAll(stack => stack.itemCount > 0 && IsListed(stack.itemId));
        m_emptyListMark.SetActive(m_AllItemInfo.Count == 0);
        m_sortButton.Object.SetActive(m_AllItemInfo.Count > 0);
    }

    /// <summary>
    /// With m_isFatherHatch one hatching item is left out; its id comes from the translation table
    /// as text, so the ids are compared as text.
    /// </summary>
    private bool IsListed(int itemId) =>
        m_CurrentType switch
        {
            EquipmentType.E_Consume => Items.IsFruitItem(itemId),
            EquipmentType.E_Perpetual => Items.IsTakeType(itemId),
            _ => Items.IsHatchItem(itemId)
                && !(m_isFatherHatch && $"{itemId}" == Localization.Translate("HATCH_CHARACTER_ITEMID")),
        };

    private void Sort() => CreateWrapList(Sorted());

    private List<ItemMsg> Sorted()
    {
        var order = m_curBtnType;
        // Multiplying by -1 turns the ascending sort round: qualities 3 and 5 become -3 and -5, so
        // 5 comes first. Equal keys still go by rising item id. An item without a row has no
        // quality and comes first in both quality orders, as null sorts lowest.
        var sign = order is SortBtnType.QualityUp or SortBtnType.NumsUp ? 1 : -1;
        return
        [
            .. m_AllItemInfo
                .OrderBy(stack =>
                    sign
                    * (order >= SortBtnType.NumsUp ? stack.itemCount : Items.GetLocalItemInfo(stack.itemId)?.m_qulity)
                )
                // The bag's own order changes with what is put on and taken off.
                .ThenBy(stack => stack.itemId),
        ];
    }

    private void CreateWrapList(List<ItemMsg> stacks)
    {
        // CreateCell indexes this list, so it has to be replaced before the grid is shown.
        m_AllItemInfo = stacks;
        _grid.Show(m_AllItemInfo.Count);
        Select(m_AllItemInfo.FirstOrDefault()?.itemId ?? 0);
    }

    private SceneObject CreateCell(SceneObject row, int index)
    {
        var stack = m_AllItemInfo[index];
        var cell = JxUIItemBaseSlot.F_Create(stack, _ => Select(stack.itemId), row, Vector3.One, true);
        cell.HideAmountLabel(_isPetComment);
        // Select reaches only the cells that the grid has at that moment, so one made later marks
        // itself.
        cell.F_SetSelectState(stack.itemId == m_SelectItem);
        return cell.Object;
    }

    private void Select(int itemId)
    {
        m_SelectItem = itemId;
        foreach (var cell in _grid.Cells<JxUIItemBaseSlot>())
            cell.F_SetSelectState(cell.GetItemSerId() == itemId);
        m_selectedLabel.Text =
            itemId > 0 && Items.GetLocalItemInfo(itemId) is { } row ? $"[b]{row.m_name}[/b]  {row.m_desc}" : "";
    }

    /// <summary>
    /// An item is bound to certain species only if its first owner id is above 0: [0] or an empty
    /// list sets no limit, while [25, 26] asks for one of those. A creature of unknown species is
    /// refused a bound item.
    /// </summary>
    private void OnConfirm()
    {
        if (m_SelectItem == 0)
            JxPopupWindow.ShowText("CANT_EQUIP_TIP2");
        else if (_isPetComment || m_cardInfo == null)
        {
            Messenger.Broadcast(JxMacro.E_PET_COMMENT_EQUIP_REPLACE, m_SelectItem);
            Close();
        }
        else if (
            Items.GetLocalItemInfo(m_SelectItem)?.m_equipEffectInfo?.m_requirePetIdList is [> 0, ..] owners
            && JxCharacterDataMgr.SpeciesOf(m_cardInfo)?.IsOf(owners) != true
        )
            JxPopupWindow.ShowText("CANT_EQUIP_TIP");
        else if (JxReplaceView.IsStepDown(m_cardInfo, m_SelectItem))
        {
            // Copied because the selection can change while the question is open; the callback
            // then still puts on the item that was asked about.
            var (card, itemId) = (m_cardInfo, m_SelectItem);
            JxReplaceView.Create(card, itemId, () => PutOn(card, itemId));
        }
        else
            PutOn(m_cardInfo, m_SelectItem);
    }

    private static void PutOn(Card card, int itemId)
    {
        JxUIDataMgr.Instance.m_GetItemId = itemId;
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_EQUIP_1411,
            new PutOnEquipmentCS
            {
                cardId = card.id,
                itemId = itemId,
                pos = HeldPosition,
            }
        );
    }

    private void OnTakeOff()
    {
        if (m_cardInfo is { equipments.Count: > 0 })
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_UNLOAD_1477,
                new TakedownEquipmentCS { petId = m_cardInfo.id, pos = HeldPosition }
            );
        else
            JxPopupWindow.ShowText("CANT_UNLOAD_TIP");
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // Without a card this window sends no request, so a reply that arrives is not its own.
        if (m_cardInfo == null)
            return;
        switch (msg.msgType)
        {
            case ProtocolId.E_EQUIP_1411 when msg.Accept():
                Messenger.Broadcast(JxMacro.CAST_WEAR_ITEM, m_SelectItem, m_cardInfo.id);
                m_confirmBack?.Invoke();
                Close();
                break;
            case ProtocolId.E_UNLOAD_1477 when msg.Accept():
                m_cancelBack?.Invoke();
                Close();
                Messenger.Broadcast(JxMacro.CST_TAKE_DOWN_EQUIPMENT, m_cardInfo.id);
                break;
        }
    }

    private void Close() => Object.Destroy();

    /// <summary>The item that the creature holds now.</summary>
    private sealed class ItemInfoPanel(SceneObject root)
    {
        private readonly JxUIItemBaseSlot m_ItemControl = root.Child<JxUIItemBaseSlot>("Item");
        private readonly Label m_Title = root.Child<Label>("Title");
        private readonly Label m_Content = root.Child<Label>("Content");

        public void Show(JxLocalItemInfo item)
        {
            (m_Title.Text, m_Content.Text) = (item.m_name, item.m_desc);
            m_ItemControl.Create(item.m_id);
        }
    }
}
