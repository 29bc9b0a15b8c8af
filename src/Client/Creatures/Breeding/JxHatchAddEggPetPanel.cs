using static Fernreach.Client.Creatures.Breeding.JxHatchPanel;

namespace Fernreach.Client.Creatures.Breeding;

/// <summary>Lists the creatures that may be the father or the mother, and holds the client's rules of breeding.</summary>
public sealed class JxHatchAddEggPetPanel : Component
{
    [Bound]
    private TalentSheet m_sheet = null!;

    [Bound]
    private Label m_characterLabel = null!,
        m_lvLabel = null!;

    [Bound]
    private SceneObject m_avatarNode = null!,
        m_eggPetNode = null!,
        m_sortAnchor = null!;

    [Bound]
    private JxUICharacterDrawAblityLine m_drawAbility = null!;

    private CellGrid? m_endlessView;
    private List<Card> m_pbEggCardInfoList = [];
    private ParentType m_parentType;
    private Card? m_currCheckCard;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;
    private JxHatchPanel Window => GetInParents<JxHatchPanel>()!;

    public static bool MayFill(ParentType type, Card card, Card? partner)
    {
        if (
            card.locked
            || card.inHatch
            || card.id == partner?.id
            || Store.IsAllFormationing(card)
            || !Store.IsCharacterHatch(card.cardId)
        )
            return false;
        bool fitsPlace = card.gender != (int)(type == ParentType.E_FatherType ? SexType.E_FEMALE : SexType.E_MALE);
        return partner == null ? fitsPlace
            : card.cardId == WildcardId ? Store.IsHatchPlasm(partner.cardId)
            : partner.cardId == WildcardId ? fitsPlace && Store.IsHatchPlasm(card.cardId)
            : fitsPlace && Store.IsSameEggGroup(partner.cardId, card.cardId);
    }

    public void Show(ParentType type, Card? current)
    {
        var partner = (type == ParentType.E_FatherType ? Window.m_momItem : Window.m_fatherItem).m_currAddCardInfo;
        (m_parentType, m_pbEggCardInfoList) = (
            type,
            Store.GetPbCharacterList().FindAll(card => MayFill(type, card, partner))
        );
        if (m_pbEggCardInfoList.Count == 0)
        {
            JxPopupWindow.ShowText("NONE_CONDITION_PET");
            return;
        }
        Object.SetActive(true);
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
        CheckEggPetSlot(
            current == null ? m_pbEggCardInfoList[0] : m_pbEggCardInfoList.Find(card => card.id == current.id)
        );
    }

    private SceneObject OnItemUpdate(SceneObject row, int index)
    {
        var card = m_pbEggCardInfoList[index];
        var slot = JxUICharacterBaseSlot.Create(card, row);
        slot.Object.Name = $"Candidate{index}";
        slot.HideNameLabel(true);
        slot.SetSelectState(card == m_currCheckCard);
        slot.SetClickCallback(_ => CheckEggPetSlot(card == m_currCheckCard ? null : card));
        return slot.Object;
    }

    private void CheckEggPetSlot(Card? card)
    {
        m_currCheckCard = card;
        foreach (var slot in m_endlessView!.Cells<JxUICharacterBaseSlot>())
            slot.SetSelectState(slot.GetItemSerId() == card?.id);
        m_sheet.Show(card);
        m_avatarNode.DestroyChildren();
        m_drawAbility.SetAbilityPoint(TalentSheet.TalentsOf(card ?? new()));
        m_lvLabel.Text = card == null ? "" : Localization.Format("LEVEL", card.level);
        m_characterLabel.Text = card == null ? "" : JxCharacteristicMgr.GetCharacteristicName(card.characteristicId);
        if (card != null)
            GrowthViews.ShowModel(m_avatarNode, card.cardId, enScaleUI.scalePetAttribute);
    }

    private void OnSortEvent(int index)
    {
        Preferences.SetInt(JxGlobalConst.CST_CARDS_SORT_TYPE, index);
        m_pbEggCardInfoList = JxCharacterDataMgr.SortCardListBySortType(index, m_pbEggCardInfoList, false);
        m_endlessView?.Show(m_pbEggCardInfoList.Count);
    }

    private void CloseBtnListen() => Object.SetActive(false);

    private void ConfirmBtnListen()
    {
        (m_parentType == ParentType.E_FatherType ? Window.m_fatherItem : Window.m_momItem).ChangeState(m_currCheckCard);
        CloseBtnListen();
        Window.ActiveHatchItem();
    }
}
