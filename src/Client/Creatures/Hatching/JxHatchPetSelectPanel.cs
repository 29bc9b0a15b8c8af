/*
 * Fills one creature slot and several stone slots from a grid of candidates. Touching a slot runs
 * RefreshRightByType, which remembers the slot in m_Type and m_ItemIndex and rebuilds the offer in
 * m_AllItemIds; touching a grid cell runs RefreshItem, which writes that id into the remembered
 * slot. The slots themselves hold the choice, and stones left, price and request are worked out
 * from them on demand. OnClickHatch then sends a create or an apply request, depending on
 * m_HatchId, and an Ok reply closes the window.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>Chooses the creature and up to three stones that go into a nest, to publish or to apply.</summary>
public sealed class JxHatchPetSelectPanel : ListeningPopup
{
    [Bound]
    private TalentSheet m_sheet = null!;

    [Bound]
    private jxOnePetHatchItem m_Pet = null!;

    [Bound]
    private List<jxOnePetHatchItem> m_Items = [];

    [Bound]
    private Label diamondValue = null!,
        nullTips = null!,
        m_stoneText = null!,
        m_confirmLabel = null!;

    [Bound]
    private Sprite m_ItemIcon = null!;

    [Bound]
    private SceneObject RightCotent = null!,
        m_empty = null!,
        m_cost = null!;

    private CellGrid _list = null!;

    /// <summary>The ids of the list on show.</summary>
    private List<long> m_AllItemIds = [];
    private jxOnePetHatchItem.ItemType m_Type;
    /// <summary>
    /// The id that is marked in the grid; LoadItem compares with it, so the mark survives a redraw.
    /// </summary>
    private long m_LastItemId;
    private long m_HatchId;
    private int targetSex;

    /// <summary>The stone slot that is being filled.</summary>
    private int m_ItemIndex;

    private static JxItemDataMgr Items => JxItemDataMgr.SharedInstance;
    /// <summary>
    /// A stone that lies in two slots appears twice here, which Spare relies on when it counts.
    /// </summary>
    private List<int> PlacedStones =>
        [.. m_Items.Select(slot => (int)slot.GetId()).Where(id => id != jxOnePetHatchItem.Nothing)];

    /// <summary>What a nest costs for the chosen creature; null before one is chosen.</summary>
    private JxLocalHatchInfo? Terms =>
        Items.GetLocalHatchInfoList().FindLast(row => row.m_quality == m_Pet.GetQulity());

    /// <summary>
    /// False while there are no terms, so it says nothing before a creature is chosen. Holding
    /// exactly the cost is enough: 3 of 3 is not short.
    /// </summary>
    private bool IsShortOfTickets =>
        Terms is { } terms && JxUIDataMgr.Instance.GetPbItemNum(terms.m_hatchCostItem) < terms.m_hatchCostNum;

    /// <summary>The creatures that may go into the nest, the rarest first.</summary>
    private List<long> m_PetIds
    {
        get
        {
            // A missing setting gives 0, which bars no creature for its level.
            int lowest = JxPersonalityDataMgr.SharedInstance.GetLocalTypeValueInfo(TypedConstant.BreedingLevel)?.Number
                ?? 0;
            var store = JxCharacterDataMgr.SharedInstance;
            // The spread hands the sort a new list, so the store's own order is left alone;
            // filtering and converting afterwards keep the sorted order.
            return JxCharacterDataMgr
                .SortCardListByRare([.. store.GetPbCharacterList()], reverse: false)
                .FindAll(card =>
                    card.hatchTimes >= 1
                    && CreatureDuties.IsFree(card, CreatureUse.Nest)
                    && card.level >= lowest
                    && Suits(card.gender)
                    && store.IsCharacterHatch(card.cardId)
                )
                .ConvertAll(card => card.id);
        }
    }

    /// <summary>The stones that the backpack holds beyond the placed ones.</summary>
    private List<long> m_ItemIds =>
        [
            .. Items
                .GetPbItemList()
                .Where(stack => IsStone(stack) && Spare(stack.itemId) > 0)
                .Select(stack => (long)stack.itemId),
        ];

    /// <summary>
    /// The grid has to exist and the slots have to be emptied before RefreshRightByType is called,
    /// because that call draws the first offer from both.
    /// </summary>
    public override void SetData(WindowPopupModeBase data)
    {
        var inputs = (WP_PetHatchPanelData)data;
        (m_HatchId, targetSex) = (inputs.HatchId, inputs.sex);
        _list = new(RightCotent, columns: 4, rows: 4, cellWidth: 100, cellHeight: 100, LoadItem);
        m_confirmLabel.Key = m_HatchId == 0 ? "NEST_PUBLISH" : "NG_Pet_Hatch_Application";
        RefreshPetAblity(null);
        foreach (var slot in m_Items.Append(m_Pet))
        {
            slot.SetData(
                jxOnePetHatchItem.Nothing,
                slot == m_Pet ? jxOnePetHatchItem.ItemType.pet : jxOnePetHatchItem.ItemType.item,
                jxOnePetHatchItem.ShowType.Add
            );
            slot.OnClickBack = RefreshRightByType;
        }
        // Starts with the creature. m_Pet is not among m_Items, so m_ItemIndex becomes -1; it is a
        // usable index only while a stone slot is selected.
        RefreshRightByType(jxOnePetHatchItem.ItemType.pet, m_Pet);
        // ShowOffer is handed over instead of Refresh, because Refresh would also wipe the
        // description of the stone just placed.
        this.DrawFromStores(ShowOffer);
    }

    /// <summary>
    /// An item without a local row has a null kind, matches none of the four and is not offered.
    /// </summary>
    private static bool IsStone(ItemMsg stack) =>
        Items.GetLocalItemInfo(stack.itemId)?.Kind
            is ItemType.E_PROPRETY_STONE
                or ItemType.E_RARE_STONE
                or ItemType.E_CHARACTER_STONE
                or ItemType.E_INDIVIDUAL_STONE;

    /// <summary>
    /// A target of 0 takes only 0. Any other target takes what is neither 0 nor itself: for target
    /// 1, gender 2 suits, while 0 and 1 do not.
    /// </summary>
    private bool Suits(int sex) =>
        targetSex == WP_PetHatchPanelData.AnySex || (targetSex == 0 ? sex == 0 : sex != 0 && sex != targetSex);

    /// <summary>
    /// With 3 in the backpack and the same stone in two slots, 3 - 2 leaves 1. At 0 the stone drops
    /// out of m_ItemIds.
    /// </summary>
    private int Spare(int itemId) => Items.GetBackpackItemAmount(itemId) - PlacedStones.Count(id => id == itemId);

    /// <summary>Touching a stone slot empties it.</summary>
    private void RefreshRightByType(jxOnePetHatchItem.ItemType kind, jxOnePetHatchItem slot)
    {
        (m_Type, m_ItemIndex) = (kind, m_Items.IndexOf(slot));
        // Emptied before the offer is rebuilt, so that the stone taken out counts as spare again
        // and can be offered.
        if (kind == jxOnePetHatchItem.ItemType.item)
            slot.Refresh(jxOnePetHatchItem.Nothing);
        foreach (var other in m_Items.Append(m_Pet))
            other.SetSelect(other == slot);
        // The creature slot still has its id, so its cell gets marked in the new list; a stone
        // slot was just emptied and marks none.
        m_LastItemId = slot.GetId();
        Refresh();
    }

    /// <summary>
    /// For a change of slot: the hint and the stone description belong to the slot that was left,
    /// so they are reset along with the offer.
    /// </summary>
    private void Refresh()
    {
        nullTips.Key = m_Type == jxOnePetHatchItem.ItemType.pet ? "NG_Pet_NoPets" : "NG_Pet_NoItem_1";
        m_stoneText.Text = "";
        ShowOffer();
        _list.Show(m_AllItemIds.Count);
    }

    private void ShowOffer()
    {
        // Replaced before the redraw, because LoadItem looks its id up here by the cell's index.
        m_AllItemIds = m_Type == jxOnePetHatchItem.ItemType.pet ? m_PetIds : m_ItemIds;
        _list.Redraw(m_AllItemIds.Count);
        m_empty.SetActive(m_AllItemIds.Count == 0);
        RefreshCostItem();
    }

    private SceneObject LoadItem(SceneObject row, int index)
    {
        long id = m_AllItemIds[index];
        var cell = jxOnePetHatchItem.Create(
            row,
            Vector3.Zero,
            m_Type,
            jxOnePetHatchItem.ShowType.Show,
            id,
            RefreshItem
        );
        cell.Object.Name =
            m_Type == jxOnePetHatchItem.ItemType.pet ? $"Candidate{index}" : JxUIItemBaseSlot.SlotName((int)id);
        cell.SetSelect(id == m_LastItemId);
        // Shows what is left after the placed stones, not what the backpack holds.
        if (m_Type == jxOnePetHatchItem.ItemType.item)
            cell.m_ItemBaseSlot.SetAmountLabelText(Spare((int)id));
        return cell.Object;
    }

    /// <summary>
    /// A cell of the grid was touched. Stones return early, so that the creature slot, its talents
    /// and the price change only for a creature.
    /// </summary>
    private void RefreshItem(jxOnePetHatchItem.ItemType kind, jxOnePetHatchItem row)
    {
        m_LastItemId = row.GetId();
        foreach (var cell in _list.Cells<jxOnePetHatchItem>())
            cell.SetSelect(cell.GetId() == m_LastItemId);
        if (kind == jxOnePetHatchItem.ItemType.item)
        {
            PlaceStone(Items.GetLocalItemInfo((int)m_LastItemId)!);
            return;
        }
        // The slot is refreshed first: the talent sheet reads its card, and Terms goes by its
        // quality, so both would otherwise show the former creature.
        m_Pet.Refresh(m_LastItemId);
        RefreshPetAblity(m_Pet.m_pbCard);
        RefreshCostItem();
    }

    private void RefreshPetAblity(Card? card) => m_sheet.Show(card);

    /// <summary>
    /// Hides the price while the slot's quality has no row of terms.
    /// </summary>
    private void RefreshCostItem()
    {
        m_cost.SetActive(Terms != null);
        if (Terms is { } terms)
            HatchViews.ShowPrice(m_ItemIcon, diamondValue, terms.m_hatchCostItem, terms.m_hatchCostNum);
    }

    private void PlaceStone(JxLocalItemInfo stone)
    {
        // The old stone goes out first, so that it counts neither as a second one of its kind in
        // the check nor as used up in Spare.
        m_Items[m_ItemIndex].Refresh(jxOnePetHatchItem.Nothing);
        // Has to come before the new stone is placed, or the stone would find itself among the
        // placed ones and set off the notice each time.
        CheckItemType(stone.m_id);
        m_Items[m_ItemIndex].Refresh(stone.m_id);
        // Only the amounts are rewritten here and the list is not rebuilt, so a stone whose last
        // piece was placed stays on view with 0 until the next redraw.
        foreach (var cell in _list.Cells<jxOnePetHatchItem>())
            cell.m_ItemBaseSlot.SetAmountLabelText(Spare((int)cell.GetId()));
        m_stoneText.Text = $"[b]{stone.m_name}[/b]  {stone.m_desc}";
    }

    /// <summary>
    /// Shows a notice when another stone of the same kind is placed, and PlaceStone goes on either
    /// way. E_PROPRETY_STONE is exempt and may be repeated without notice.
    /// </summary>
    private void CheckItemType(int itemId)
    {
        var kind = Items.GetLocalItemInfo(itemId)?.Kind;
        if (kind != ItemType.E_PROPRETY_STONE && PlacedStones.Exists(id => Items.GetLocalItemInfo(id)?.Kind == kind))
            JxPopupWindow.ShowText("NG_Pet_Select_Tip");
    }

    /// <summary>
    /// The creature is checked before the tickets, because IsShortOfTickets is false without one.
    /// Stones are optional: with none placed, the request goes out with an empty itemIds.
    /// </summary>
    private void OnClickHatch()
    {
        long cardId = m_Pet.GetId();
        if (cardId == jxOnePetHatchItem.Nothing)
        {
            JxPopupWindow.ShowText("NEST_CHOOSE_FIRST");
            return;
        }
        if (IsShortOfTickets)
        {
            JxPopupWindow.ShowText("NEST_NO_TICKETS");
            return;
        }
        // An id of 0 means that there is no entry to apply to, so a new one is created.
        if (m_HatchId == 0)
        {
            var request = new CreateHatchCS { cardId = cardId };
            request.itemIds.AddRange(PlacedStones);
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_HATCH_CREATE_1471, request);
        }
        else
        {
            var request = new ApplyHatchCS { hatchId = m_HatchId, cardId = cardId };
            request.itemIds.AddRange(PlacedStones);
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_HATCH_APPLICATION_1472, request);
        }
    }

    /// <summary>After a refusal the choice stays.</summary>
    protected override void NetworkProc(RspMsgCntx msg)
    {
        // Closes on success and does no more; HatchingCases hears the same two replies and shows
        // the texts.
        if (msg is { msgType: ProtocolId.E_PET_HATCH_CREATE_1471 or ProtocolId.E_PET_HATCH_APPLICATION_1472, Ok: true })
            F_Close();
    }

    /// <summary>The shop opens on what is wanted here: pebbles while one is being chosen, else tickets.</summary>
    private void OnClickGoShopButton()
    {
        // A lack of tickets wins even while a stone slot is selected, since no nest can be had
        // without them. The result may be null and is passed on as it is.
        var wanted =
            m_Type == jxOnePetHatchItem.ItemType.item && !IsShortOfTickets
                ? JxItemDataMgr.GetLocalItemByType(ItemType.E_PROPRETY_STONE).FirstOrDefault()
                : Items.GetLocalItemInfo((int)ItemId.E_HATCH_QUAN);
        // This panel and, if it is open, the hatch home are closed before the shop opens.
        F_Close();
        Scene.Find<JxPetApplicationMatchPanel>()?.F_Close();
        JxRiskerShopWindow.CreateFor(wanted);
    }
}
