namespace Fernreach.Client.Creatures.Hatching;

/// <summary>Chooses the creature and up to three stones that go into a nest, to publish or to apply.</summary>
public sealed class JxHatchPetSelectPanel : WindowPopupBase
{
    /// <summary>What the request names when no creature has been chosen.</summary>
    private const int Nobody = -2;
    private const int ChoosingCreature = -1;

    [Bound]
    private TalentSheet m_sheet = null!;

    [Bound]
    private JxUICharacterBaseSlot m_Pet = null!;

    [Bound]
    private List<JxUIItemBaseSlot> m_Items = [];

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

    private WP_PetHatchPanelData _inputs = new();
    private CellGrid _list = null!;
    private List<Card> _candidates = [];
    private List<ItemMsg> _stones = [];
    private Card? _chosen;

    /// <summary>The stone slot that is being filled.</summary>
    private int m_ItemIndex = ChoosingCreature;

    private static JxItemDataMgr Items => JxItemDataMgr.SharedInstance;
    private List<int> PlacedStones => [.. m_Items.Where(slot => !slot.IsEmpty()).Select(slot => slot.GetItemSerId())];

    public override void SetData(WindowPopupModeBase data)
    {
        _inputs = (WP_PetHatchPanelData)data;
        int lowest = JxPersonalityDataMgr.SharedInstance.GetLocalTypeValueInfo(TypedConstant.BreedingLevel)?.Number
            ?? 0;
        var store = JxCharacterDataMgr.SharedInstance;
        _candidates = JxCharacterDataMgr
            .SortCardListByRare([.. store.GetPbCharacterList()], reverse: false)
            .FindAll(card =>
                card is { hatchTimes: >= 1, inHatch: false }
                && card.level >= lowest
                && Suits(card.gender)
                && store.IsCharacterHatch(card.cardId)
            );
        _list = new(RightCotent, columns: 4, rows: 4, cellWidth: 100, cellHeight: 100, LoadItem);
        m_confirmLabel.Key = _inputs.HatchId == 0 ? "NEST_PUBLISH" : "NG_Pet_Hatch_Application";
        m_sheet.Show(null);
        m_Pet.SetClickCallback(_ => RefreshRightByType(ChoosingCreature));
        foreach (var (index, slot) in m_Items.Index())
            slot.m_OnClickCallBack = _ => RefreshRightByType(index);
        RefreshRightByType(ChoosingCreature);
    }

    private static bool IsStone(ItemMsg stack) =>
        Items.GetLocalItemInfo(stack.itemId)?.Kind
            is ItemType.E_PROPRETY_STONE
                or ItemType.E_RARE_STONE
                or ItemType.E_CHARACTER_STONE
                or ItemType.E_INDIVIDUAL_STONE;

    private bool Suits(int sex) =>
        _inputs.sex == WP_PetHatchPanelData.AnySex || (_inputs.sex == 0 ? sex == 0 : sex != 0 && sex != _inputs.sex);

    /// <summary>Touching a stone slot empties it. The list shows what the backpack holds beyond the placed stones.</summary>
    private void RefreshRightByType(int index)
    {
        m_ItemIndex = index;
        m_Items.ElementAtOrDefault(index)?.Clear();
        m_Pet.SetSelectState(index == ChoosingCreature);
        foreach (var (other, slot) in m_Items.Index())
        {
            slot.F_SetSelectState(other == index);
            slot.HideBg(slot.IsEmpty());
        }
        _stones =
        [
            .. from stack in Items.GetPbItemList().Where(IsStone)
            let left = stack.itemCount - PlacedStones.Count(id => id == stack.itemId)
            where left > 0
            select new ItemMsg { itemId = stack.itemId, itemCount = left },
        ];
        int count = index == ChoosingCreature ? _candidates.Count : _stones.Count;
        _list.Show(count);
        m_empty.SetActive(count == 0);
        nullTips.Key = index == ChoosingCreature ? "NG_Pet_NoPets" : "NG_Pet_NoItem_1";
        m_stoneText.Text = "";
    }

    private SceneObject LoadItem(SceneObject row, int index)
    {
        if (m_ItemIndex != ChoosingCreature)
            return JxUIItemBaseSlot
                .F_Create(_stones[index], slot => PlaceStone(slot.GetItemSerId()), row, Vector3.One, true)
                .Object;
        var card = _candidates[index];
        var icon = JxUICharacterBaseSlot.Create(card, row);
        icon.Object.Name = $"Candidate{index}";
        icon.HideNameLabel(true);
        icon.SetSelectState(card == _chosen);
        bool isInTeam = JxTeamsData.SharedInstance.IsInFormation(card.id);
        icon.GreyIconSet(isInTeam);
        icon.SetClickCallback(_ =>
        {
            if (isInTeam)
                JxQueryWindow.Ask(Localization.Get("NG_Pet_Hatch_Format_Tip"), () => Choose(card));
            else
                Choose(card);
        });
        return icon.Object;
    }

    private void Choose(Card card)
    {
        _chosen = card;
        m_Pet.ShowBare(card);
        m_sheet.Show(card);
        foreach (var icon in _list.Cells<JxUICharacterBaseSlot>())
            icon.SetSelectState(icon.GetItemSerId() == card.id);
        var terms = Items.GetLocalHatchInfoList().FindLast(row => row.m_quality == m_Pet.GetLocalCharacter()?.m_rare);
        m_cost.SetActive(terms != null);
        if (terms != null)
            HatchViews.ShowPrice(m_ItemIcon, diamondValue, terms.m_hatchCostItem, terms.m_hatchCostNum);
    }

    private void PlaceStone(int itemId)
    {
        var (slot, stone) = (m_Items[m_ItemIndex], Items.GetLocalItemInfo(itemId)!);
        slot.Clear();
        if (
            stone.Kind != ItemType.E_PROPRETY_STONE
            && PlacedStones.Exists(id => Items.GetLocalItemInfo(id)?.Kind == stone.Kind)
        )
            JxPopupWindow.ShowText("NG_Pet_Select_Tip");
        slot.Create(itemId);
        m_stoneText.Text = $"[b]{stone.m_name}[/b]  {stone.m_desc}";
        foreach (var cell in _list.Cells<JxUIItemBaseSlot>())
            cell.F_SetSelectState(cell.GetItemSerId() == itemId);
    }

    private void OnClickHatch()
    {
        long cardId = _chosen?.id ?? Nobody;
        if (_inputs.HatchId == 0)
        {
            var request = new CreateHatchCS { cardId = cardId };
            request.itemIds.AddRange(PlacedStones);
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_HATCH_CREATE_1471, request);
        }
        else
        {
            var request = new ApplyHatchCS { hatchId = _inputs.HatchId, cardId = cardId };
            request.itemIds.AddRange(PlacedStones);
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_HATCH_APPLICATION_1472, request);
        }
        F_Close();
    }

    private void OnClickGoShopButton()
    {
        F_Close();
        Scene.Find<JxPetApplicationMatchPanel>()?.F_Close();
        JxRiskerShopWindow.SetCreate();
    }
}
