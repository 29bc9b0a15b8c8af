/*
 * Offers the creatures that may take one parent's place beside the creature in the other, and
 * hands the chosen one to that place. Show records the place, builds the sorted list through
 * MayFill, and then draws the grid and a suggested mark. Clicks on cells come back through
 * CheckEggPetSlot, and confirming ends in Fill, which changes the place and closes the panel. The
 * choice lives in m_currCheckCard, and the flags of the list entries are set from it. The parent
 * JxHatchPanel holds both places, so this component must sit below it.
 */
using static Fernreach.Client.Creatures.Breeding.JxHatchPanel;

namespace Fernreach.Client.Creatures.Breeding;

/// <summary>Lists the creatures that may be the father or the mother, and holds the client's rules of breeding.</summary>
public sealed class JxHatchAddEggPetPanel : Component
{
    [Bound]
    private TalentSheet m_sheet = null!;

    [Bound]
    private Label m_characterLabel = null!,
        m_lvLabel = null!,
        m_groupsLabel = null!,
        m_matesLabel = null!;

    [Bound]
    private SceneObject m_avatarNode = null!,
        m_eggPetNode = null!,
        m_eggPetSlot = null!,
        m_sortAnchor = null!;

    [Bound]
    private JxUICharacterDrawAblityLine m_drawAbility = null!;

    private CellGrid? m_endlessView;
    private List<EggCardInfo> m_pbEggCardInfoList = [];
    private ParentType m_parentType;
    private Card? m_currCheckCard;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;
    private JxHatchPanel m_hatchPanel => GetInParents<JxHatchPanel>()!;

    /// <summary>Whether the mark stands where the chooser has put it, and not the player.</summary>
    public bool IsSuggestion { get; private set; }

    /// <summary>
    /// Refuses the partner itself, a creature that is not free for breeding, and a species that
    /// cannot hatch, before it looks at sex or egg group. A null partner means that the other place
    /// is empty, and then only the sex counts.
    /// </summary>
    public static bool MayFill(ParentType type, Card card, Card? partner)
    {
        if (
            card.id == partner?.id
            || !CreatureDuties.IsFree(card, CreatureUse.Breeding)
            || !Store.IsCharacterHatch(card.cardId)
        )
            return false;
        // Only the opposite sex is refused, so a gender that is neither male nor female fits both
        // places.
        bool fitsPlace = card.gender != (int)(type == ParentType.E_FatherType ? SexType.E_FEMALE : SexType.E_MALE);
        // The order of the cases matters: a wildcard candidate is tested before a wildcard partner
        // and skips the check of sex. Beside a wildcard partner, an ordinary candidate must still
        // fit the place. Two ordinary creatures need a shared egg group as well.
        return partner == null ? fitsPlace
            : card.cardId == WildcardId ? Store.IsHatchPlasm(partner.cardId)
            : partner.cardId == WildcardId ? fitsPlace && Store.IsHatchPlasm(card.cardId)
            : fitsPlace && Store.IsSameEggGroup(partner.cardId, card.cardId);
    }

    public void Show(ParentType type, Card? current)
    {
        m_parentType = type;
        AddPbEggCardInfoList(type, current);
        // With no candidates the method leaves before the panel is activated or the grid is built.
        if (m_pbEggCardInfoList.Count == 0)
        {
            JxPopupWindow.ShowText("NONE_CONDITION_PET");
            return;
        }
        Object.SetActive(true);
        LoadEggPet();
        // Needs the grid from LoadEggPet. The card is read back from the list, so a current parent
        // that MayFill now refuses has no entry and gives null, which clears the facts.
        Suggest(GetCurrCheckCard());
        this.DrawFromStores(Redraw);
    }

    /// <summary>
    /// Handles the player's clicks as well as Suggest. Taking a mark back leaves no card chosen,
    /// and the facts stay blank.
    /// </summary>
    public void CheckEggPetSlot(Card? card, bool mark)
    {
        IsSuggestion = false;
        SetCurrCheckCard(mark ? card : null);
        foreach (var slot in m_endlessView!.Cells<JxHatchEggPetSlot>())
            slot.ShowMark(IsCheckCardSerdId(slot.GetItemSerId()));
        ClearAddPanel();
        if (m_currCheckCard != null)
            ClickPetSlot(m_currCheckCard);
    }

    private void Suggest(Card? card)
    {
        CheckEggPetSlot(card, mark: true);
        // Set last, because CheckEggPetSlot resets it. While it is true, a click on the marked
        // cell confirms the mark instead of removing it.
        IsSuggestion = true;
    }

    private void AddPbEggCardInfoList(ParentType type, Card? current)
    {
        // The partner is whoever stands in the opposite place: for a father, the mother's.
        var partner = (
            type == ParentType.E_FatherType ? m_hatchPanel.m_momItem : m_hatchPanel.m_fatherItem
        ).m_currAddCardInfo;
        var cards = JxCharacterDataMgr.SortCardListBySortType(
            Preferences.GetInt(JxGlobalConst.CST_CARDS_SORT_TYPE),
            Store.GetPbCharacterList().FindAll(card => MayFill(type, card, partner)),
            false
        );
        m_pbEggCardInfoList = cards.ConvertAll(card => new EggCardInfo(card));
        // Without a current card the first in sort order is chosen; an empty list leaves null.
        SetCurrCheckCard(current ?? cards.FirstOrDefault());
    }

    private void Redraw()
    {
        // Kept aside because rebuilding the list overwrites m_currCheckCard. The id is looked up
        // again so that the facts come from the store's present card.
        var chosen = m_currCheckCard;
        AddPbEggCardInfoList(m_parentType, Store.GetPbCard(chosen?.id ?? 0));
        // Whoever has taken the mark back gets no other.
        if (chosen == null)
            SetCurrCheckCard(null);
        m_endlessView!.Redraw(m_pbEggCardInfoList.Count);
        // A different id means that the old choice was replaced, so the new one becomes a
        // suggestion. For the same id only the facts are redrawn, which keeps the model and the
        // state of IsSuggestion.
        if (m_currCheckCard?.id != chosen?.id)
            Suggest(m_currCheckCard);
        else if (m_currCheckCard != null)
            DrawFacts(m_currCheckCard);
    }

    private void LoadEggPet()
    {
        // A null grid also tells that the sort list has not been made, so this test must precede
        // the assignment below.
        if (m_endlessView == null)
            JxUIPopupList.CreateCardListSort(
                OnSortEvent,
                m_sortAnchor,
                Vector3.Zero,
                uiPanelDepth: 101,
                isNeedLevel: true
            );
        m_endlessView ??= new(m_eggPetNode, columns: 5, rows: 4, cellWidth: 104, cellHeight: 104, OnItemUpdate);
        m_endlessView.Show(m_pbEggCardInfoList.Count);
    }

    private SceneObject OnItemUpdate(SceneObject row, int index)
    {
        var cell = m_eggPetSlot.ShowCopy(row, $"Candidate{index}");
        cell.Require<JxHatchEggPetSlot>().CreateSlot(m_pbEggCardInfoList[index]);
        return cell;
    }

    private Card? GetCurrCheckCard() => m_pbEggCardInfoList.Find(entry => entry.m_isCheck)?.m_cardInfo;

    private bool IsCheckCardSerdId(long serial) => m_currCheckCard?.id == serial;

    private void SetCurrCheckCard(Card? card)
    {
        m_currCheckCard = card;
        m_pbEggCardInfoList.ForEach(entry => entry.m_isCheck = IsCheckCardSerdId(entry.m_cardInfo.id));
    }

    /// <summary>How many of the player's creatures could take the other place beside this one.</summary>
    private int MatesOf(Card card)
    {
        // Swaps the places and passes the card as partner. For a candidate father it counts the
        // possible mothers; the card itself drops out in MayFill by its id.
        var other = m_parentType == ParentType.E_FatherType ? ParentType.E_MOM : ParentType.E_FatherType;
        return Store.GetPbCharacterList().Count(mate => MayFill(other, mate, card));
    }

    private void ClickPetSlot(Card card)
    {
        DrawFacts(card);
        GrowthViews.ShowModel(m_avatarNode, card.cardId, enScaleUI.scalePetAttribute);
    }

    /// <summary>
    /// Separate from ClickPetSlot so that Redraw can refresh the figures without loading the model
    /// again.
    /// </summary>
    private void DrawFacts(Card card)
    {
        DrawAbility(card);
        m_lvLabel.Text = Localization.Format("LEVEL", card.level);
        m_characterLabel.Text = JxCharacteristicMgr.GetCharacteristicName(card.characteristicId);
        m_groupsLabel.Text = JxHatchParentItem.EggGroupsOf(card.cardId);
        m_matesLabel.Text = $"{MatesOf(card)}";
    }

    private void ClearAddPanel()
    {
        DrawAbility(null);
        m_lvLabel.Text = m_characterLabel.Text = m_groupsLabel.Text = m_matesLabel.Text = "";
        m_avatarNode.DestroyChildren();
    }

    private void DrawAbility(Card? card)
    {
        m_sheet.Show(card);
        m_drawAbility.SetAbilityPoint(TalentSheet.TalentsOf(card ?? new()));
    }

    private void OnSortEvent(int index)
    {
        // Stored first, because AddPbEggCardInfoList reads the same preference whenever it
        // rebuilds the list.
        Preferences.SetInt(JxGlobalConst.CST_CARDS_SORT_TYPE, index);
        SortAndShow(index);
    }

    private void SortAndShow(int sortType)
    {
        var cards = m_pbEggCardInfoList.ConvertAll(entry => entry.m_cardInfo);
        m_pbEggCardInfoList = JxCharacterDataMgr
            .SortCardListBySortType(sortType, cards, false)
            .ConvertAll(card => new EggCardInfo(card));
        // Sorting makes new entries with clear flags, so the mark has to be put on again.
        SetCurrCheckCard(m_currCheckCard);
        m_endlessView?.Show(m_pbEggCardInfoList.Count);
    }

    private void CloseBtnListen()
    {
        ClearAddPanel();
        Object.SetActive(false);
    }

    private void ConfirmBtnListen()
    {
        var place = m_parentType == ParentType.E_FatherType ? m_hatchPanel.m_fatherItem : m_hatchPanel.m_momItem;
        // With nothing marked, an empty place only gets a notice, while an occupied one needs the
        // player's consent before it receives null.
        if (m_currCheckCard != null)
            Fill(place, m_currCheckCard);
        else if (place.m_currAddCardInfo == null)
            JxPopupWindow.ShowText("No_Choice_Pet");
        else
            JxQueryWindow.Ask("BREEDING_EMPTY", Localization.Get("BREEDING_EMPTY_ASK"), () => Fill(place, null));
    }

    private void Fill(JxHatchParentItem place, Card? card)
    {
        place.ChangeState(card);
        CloseBtnListen();
        m_hatchPanel.ActiveHatchItem();
    }

    /// <summary>
    /// Pairs a candidate with its mark, so that a cell drawn later by the grid can show the right
    /// state.
    /// </summary>
    public sealed class EggCardInfo(Card card)
    {
        public readonly Card m_cardInfo = card;
        public bool m_isCheck;
    }
}
