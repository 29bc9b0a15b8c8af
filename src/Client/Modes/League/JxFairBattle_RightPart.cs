namespace Fernreach.Client.Modes.League;

/// <summary>The pool, in which the player ticks the creatures to add to the team.</summary>
public sealed class JxFairBattle_RightPart : Component
{
    private const int Columns = 7,
        Rows = 3,
        CellWidth = 114,
        CellHeight = 114,
        SortListDepth = 101;

    [Bound]
    private SceneObject m_listArea = null!,
        m_sortAnchor = null!;

    private CellGrid? m_endlessView;
    private List<FairBattleChooseCardItem.CardItemInfo> m_cardItemInfoList = [];

    private static JxFairBattleMgr League => JxFairBattleMgr.GetInstance();

    public void F_CreateCardList()
    {
        League.GetDequeueChooseList().Clear();
        UpdateCardList();
    }

    protected override void OnCreate() =>
        JxUIPopupList.CreateCardListSort(OnSortEvent, m_sortAnchor, Vector3.Zero, SortListDepth, isNeedLevel: false);

    private void UpdateCardList() => SortAndShow(JxUIPopupList.GetCardsSortType(isNeedLevel: false));

    private void OnSortEvent(int index)
    {
        JxUIPopupList.SetCardsSortType(index, isNeedLevel: false);
        SortAndShow(index);
    }

    private void SortAndShow(int sortType)
    {
        m_cardItemInfoList = JxCharacterDataMgr
            .SortCardListBySortType(sortType, League.GetFairBattleCardList(), isTwoTab: true)
            .ConvertAll(card => new FairBattleChooseCardItem.CardItemInfo { m_cardInfo = card });
        m_endlessView ??= new(m_listArea, Columns, Rows, CellWidth, CellHeight, OnCardItemUpdate);
        m_endlessView.Show(Math.Max(m_cardItemInfoList.Count, Columns * Rows));
    }

    private SceneObject OnCardItemUpdate(SceneObject go, int subItemIndex)
    {
        if (m_cardItemInfoList.ElementAtOrDefault(subItemIndex) is not { } info)
            return FairBattleChooseCardItem.CreateEmptyGo(go);

        var ticked = League.GetDequeueChooseList();
        int tick = ticked.FindIndex(other => other.m_cardId == info.m_cardInfo.cardId);
        info.isCheck = tick >= 0;
        var item = FairBattleChooseCardItem.CreateGo(info, go).Require<FairBattleChooseCardItem>();
        item.Object.Name = $"{subItemIndex}";
        item.m_freeIcon.SetActive(League.IsFreePet(item.m_cardId));
        // Sorting and scrolling make the cells anew, and the new one takes over the tick.
        if (info.isCheck)
            ticked[tick] = item;
        return item.Object;
    }
}
