/*
 * Turns an item id into two lists of creatures, the recommended species and the player's own that
 * can use the item, and draws each list in its own grid. SetData picks the lookup for a slate or
 * for another item, and whatever a lookup finds goes through Show, which sorts both lists and
 * passes them to Fill. A grid is made once and reads its list field again for each cell, so the
 * fields must be assigned before Fill runs. The mark is kept only as an id, from which User works
 * out the marked creature.
 */
namespace Fernreach.Client.Creatures.Machines;

/// <summary>The creatures that a slate or a held item suits, and those of the player's that can use it.</summary>
public class JxShowCardPanel : Component
{
    private const int Columns = 3,
        RowsShown = 2,
        CellSize = 88;
    private const float IconScale = 0.88f;

    [Bound]
    public SceneObject m_recommendTips = null!;

    [Bound]
    public SceneObject m_CanUseTips = null!;

    [Bound]
    public SceneObject m_Recommand = null!;

    [Bound]
    public SceneObject m_CanUse = null!;

    private List<Card> m_RecommondCards = [];
    private List<Card> m_CanUseCards = [];
    private CellGrid? _recommended,
        _usable;

    /// <summary>
    /// Kept when the lists change: if the new list lacks this id, User falls back to its first
    /// card, so no reset is needed.
    /// </summary>
    private long _chosenId;

    /// <summary>Whether a click marks one of the player's creatures.</summary>
    public bool OffersChoice { get; set; }

    /// <summary>The marked one of the player's creatures that can use what is shown. The rarest is marked first.</summary>
    public Card? User => m_CanUseCards.Find(card => card.id == _chosenId) ?? m_CanUseCards.FirstOrDefault();

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    /// <param name="showType">0 for a slate, anything else for a formula's item.</param>
    public void SetData(int showType, int itemId)
    {
        // An id of 0 leaves the panel as it was, with the lists of the last item.
        if (itemId == 0)
            return;
        if (showType == 0)
            SetMachineData(itemId);
        else
            SetMaterialData(itemId);
    }

    public void SetMachineData(int skillId)
    {
        if (JxSkillDataMgr.SharedInstance.GetActiveSkillInfoByMachine(skillId) is { } move)
            Show(move.m_recommandPets, Store.GetCardListBySkillId(move.m_id) ?? []);
        else
            Log.Error($"There is no move for the slate {skillId}.");
    }

    public void SetMaterialData(int itemId)
    {
        var item = JxItemDataMgr.SharedInstance.GetLocalItemInfo(itemId);
        // An item without an equip effect empties both lists, and an effect that requires no
        // species offers the player's whole list. Otherwise each required species adds at most one
        // card, and OfType drops those for which the store has none.
        if (item == null)
            Log.Error($"There is no item {itemId} to list creatures for.");
        else if (item.m_equipEffectInfo is not { } effect)
            Show("", []);
        else if (effect.m_requirePetIdList.Count == 0)
            Show(effect.m_recommendPets, Store.GetPbCharacterList());
        else
            Show(effect.m_recommendPets, effect.m_requirePetIdList.Select(Store.GetPbCardByPetId).OfType<Card>());
    }

    /// <summary>
    /// A card whose species is unknown has a null rarity, which sorts last here. The sort is
    /// stable, so equal rarities keep their order.
    /// </summary>
    private static List<Card> SortCardList(IEnumerable<Card> list) =>
        [.. list.OrderByDescending(card => JxCharacterDataMgr.SpeciesOf(card)?.m_rare)];

    /// <summary>
    /// The list comes as a delegate because the grid keeps the MakeCell of the call that made it; a
    /// plain list would tie later cells to the first item shown.
    /// </summary>
    private static CellGrid? Fill(
        CellGrid? cells,
        SceneObject area,
        Func<List<Card>> list,
        SceneObject emptyTip,
        Action<JxUICharacterBaseSlot>? finish = null
    )
    {
        emptyTip.SetActive(list().Count == 0);
        if (list().Count > 0)
            cells ??= new(area, Columns, RowsShown, CellSize, CellSize, MakeCell);
        // Also runs for an empty list, so that a grid made earlier is redrawn with a count of 0.
        cells?.Redraw(list().Count);
        return cells;

        SceneObject MakeCell(SceneObject row, int index)
        {
            var card = list()[index];
            var slot = JxUICharacterBaseSlot.Create(card, row);
            slot.HideNameLabel(true);
            // Recommended entries are built from a species id alone, so their id is 0 and they
            // have no level to show.
            slot.HideLvLabel(card.id == 0);
            slot.Object.LocalScale = new(IconScale, IconScale, 1);
            finish?.Invoke(slot);
            return slot.Object;
        }
    }

    private void Show(string recommended, IEnumerable<Card> usable)
    {
        // Ids that parse to 0 or less are dropped: "12;0;7" gives 12 and 7.
        var species = recommended.Split(';').Select(JxUtils.ParseInt).Where(id => id > 0);
        (m_RecommondCards, m_CanUseCards) = (
            SortCardList(species.Select(id => new Card { cardId = id })),
            SortCardList(usable)
        );
        _recommended = Fill(_recommended, m_Recommand, () => m_RecommondCards, m_recommendTips);
        _usable = Fill(_usable, m_CanUse, () => m_CanUseCards, m_CanUseTips, OfferAsUser);
    }

    private void OfferAsUser(JxUICharacterBaseSlot slot)
    {
        ShowAsUser(slot);
        if (OffersChoice)
            slot.SetClickCallback(Choose);
    }

    private void ShowAsUser(JxUICharacterBaseSlot slot) =>
        slot.SetSelectState(OffersChoice && slot.GetItemSerId() == User?.id);

    private void Choose(JxUICharacterBaseSlot chosen)
    {
        _chosenId = chosen.GetItemSerId();
        // Repaints the marks on the cells that exist; a cell made later gets its mark from
        // OfferAsUser.
        foreach (var slot in _usable!.Cells<JxUICharacterBaseSlot>())
            ShowAsUser(slot);
    }
}
