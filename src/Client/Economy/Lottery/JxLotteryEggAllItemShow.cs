/*
 * Sorts the prizes given in m_ShowId into three grids. SetData passes them to Showitem, which
 * finds the grid by the kind in the local lottery table, and SetItem adds the icon there.
 */
namespace Fernreach.Client.Economy.Lottery;

/// <summary>Opens the <see cref="JxLotteryEggAllItemShow"/>.</summary>
public class WP_LotteryEggItemShowNoteData : WindowPopupModeBase
{
    public List<ShowItemListModel> m_ShowId = [];

    public override string v_PrefabPath => "Windows/JxLotteryEggShowPanel";
}

/// <summary>Lists all the prizes of a pool.</summary>
public class JxLotteryEggAllItemShow : WindowPopupBase
{
    [Bound]
    public Grid m_Props = null!;

    [Bound]
    public Grid m_Pet = null!;

    [Bound]
    public Grid m_Equip = null!;

    public override void SetData(WindowPopupModeBase data) => Showitem(((WP_LotteryEggItemShowNoteData)data).m_ShowId);

    private static void SetItem(Grid grid, ShowItemListModel model, bool Ischange)
    {
        var icon = JxRegnRun.Create(grid.Object, new() { itemId = model.itemId, itemCount = model.itemCount });
        if (Ischange)
            icon.SetRankIcon();
        // Arranged after each icon, so the grid is in order whenever the loop ends.
        grid.Arrange();
    }

    private void Showitem(List<ShowItemListModel> Showid)
    {
        foreach (var prize in Showid)
        {
            // The cast to a nullable kind lets a prize without a table entry through as null. Such
            // a prize, like one of another kind, gets no grid and is left out.
            var grid = (SummonPrizeKind?)JxItemDataMgr.SharedInstance.GetLocalLotteryInfo(prize.itemId)?.m_Type switch
            {
                SummonPrizeKind.Props => m_Props,
                SummonPrizeKind.Pet => m_Pet,
                SummonPrizeKind.Equip => m_Equip,
                _ => null,
            };
            if (grid != null)
                SetItem(grid, prize, Ischange: grid == m_Pet);
        }
    }

    private void OnClickClose() => F_Close();
}
