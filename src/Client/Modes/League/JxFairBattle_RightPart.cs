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

    private CellGrid Grid => m_endlessView ??= new(m_listArea, Columns, Rows, CellWidth, CellHeight, OnCardItemUpdate);

    private int CellCount => Math.Max(m_cardItemInfoList.Count, Columns * Rows);

    private static JxFairBattleMgr League => JxFairBattleMgr.GetInstance();

    /// <summary>What is ticked stays so as long as it is in the pool, and the list where it is.</summary>
    public void F_CreateCardList()
    {
        var pool = League.GetFairBattleCardList();
        League.GetDequeueChooseList().RemoveAll(ticked => !pool.Exists(card => card.cardId == ticked.m_cardId));
        Sort(JxUIPopupList.GetCardsSortType(isNeedLevel: false));
        Grid.Redraw(CellCount);
    }

    protected override void OnCreate() =>
        JxUIPopupList.CreateCardListSort(OnSortEvent, m_sortAnchor, Vector3.Zero, SortListDepth, isNeedLevel: false);

    private void OnSortEvent(int index)
    {
        JxUIPopupList.SetCardsSortType(index, isNeedLevel: false);
        Sort(index);
        Grid.Show(CellCount);
    }

    private void Sort(int sortType) =>
        m_cardItemInfoList = JxCharacterDataMgr
            .SortCardListBySortType(sortType, League.GetFairBattleCardList(), isTwoTab: true)
            .ConvertAll(card => new FairBattleChooseCardItem.CardItemInfo { m_cardInfo = card });

    private SceneObject OnCardItemUpdate(SceneObject go, int subItemIndex)
    {
        if (m_cardItemInfoList.ElementAtOrDefault(subItemIndex) is not { } info)
            return FairBattleChooseCardItem.CreateEmptyGo(go);

        var ticked = League.GetDequeueChooseList();
        int tick = ticked.FindIndex(other => other.m_cardId == info.m_cardInfo.cardId);
        info.isCheck = tick >= 0;
        var item = FairBattleChooseCardItem.CreateGo(info, go).Require<FairBattleChooseCardItem>();
        item.Object.Name = $"{subItemIndex}";
        item.MarkAsGuest(League.IsFreePet(item.m_cardId));
        // Sorting and scrolling make the cells anew, and the new one takes over the tick.
        if (info.isCheck)
            ticked[tick] = item;
        return item.Object;
    }
}
