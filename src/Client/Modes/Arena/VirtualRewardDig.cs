/*
 * Shows a ladder's grades in a list, with the daily and monthly rewards of one of them beside it.
 * SetData loads the table for the mode asked for, marks the player's own grade and selects it
 * first. Each cell is named by its index, and a click on it comes back through GetSingleton to
 * ViewDailyAndMothRewardUpdate, which swaps the rewards.
 */
namespace Fernreach.Client.Modes.Arena;

/// <summary>The inputs of <see cref="VirtualRewardDig"/>.</summary>
public sealed class WP_VirtulaRewardData : WindowPopupModeBase
{
    /// <summary>Only the grade and the score are read.</summary>
    public MyPvpData v_myPvpData = new();

    /// <summary>The arena's tile, or the royal battle's.</summary>
    public enEnterWinStyle v_type;

    public override string v_PrefabPath => "VirtualPvp/ui_VirtualRewardDig";
}

/// <summary>The grades of the arena or of the second royal mode, with the rewards of the one that is chosen.</summary>
public sealed class VirtualRewardDig : WindowPopupBase
{
    /// <summary>
    /// Set in SetData, before any cell exists, as the cells report their clicks through it.
    /// </summary>
    private static VirtualRewardDig? m_self;

    private VirtualRewardUI Widgets => field ??= Object.Require<VirtualRewardUI>();

    private MyPvpData mData = new();
    private List<LadderGrade> mRewardList = [];
    private int mMyRewardIndex;

    public static VirtualRewardDig? GetSingleton() => m_self.OrNull();

    public override void SetData(WindowPopupModeBase data)
    {
        var asked = (WP_VirtulaRewardData)data;
        (m_self, mData) = (this, asked.v_myPvpData);
        // Turns a grade from 1 into an index from 0: grade 4 gives 3. Max keeps a standing without
        // a grade on the first row.
        mMyRewardIndex = Math.Max(mData.MMyPvpLevel - 1, 0);
        // The table must be loaded before the steps below, which build the cells and look up the
        // rewards from it.
        InitData(asked.v_type);
        ViewMyRewardUpdate();
        ViewAllRewardUpdate();
        ViewDailyAndMothRewardUpdate(mMyRewardIndex);
    }

    public void ViewDailyAndMothRewardUpdate(int index)
    {
        // An index outside the table, or an empty table, leaves the display unchanged. The two
        // reward methods index the list directly and rely on this check.
        if (mRewardList.ElementAtOrDefault(index) is not { } grade)
            return;
        Widgets.m_largeIcon.SpriteName = PvpViews.BadgeOf(grade.Level);
        Widgets.m_gradeLabel.Text = grade.Name;
        ViewEveryDayRewardUpate(index);
        ViewEveryMothRewardUpdate(index);
    }

    /// <summary>
    /// Both tables are converted to LadderGrade, so the rest of the popup need not know which mode
    /// it shows.
    /// </summary>
    private void InitData(enEnterWinStyle kind) =>
        mRewardList =
            kind == enEnterWinStyle.HJDZ
                ? JxUserDataMgr.SharedInstance.GetAllRoyalSDInfo().ConvertAll(LadderGrade.Of)
                : JxPersonalityDataMgr.SharedInstance.Data.m_localArenaLevelInfoList.ConvertAll(LadderGrade.Of);

    private void ViewMyRewardUpdate()
    {
        Widgets.m_scoreLabel.Text = $"{mData.MPvpScore}";
        Widgets.m_smallIcon.SpriteName = PvpViews.BadgeOf(mMyRewardIndex + 1);
    }

    private void ViewAllRewardUpdate()
    {
        foreach (var (index, grade) in mRewardList.Index())
        {
            var cell = ResourceMgr.CreateUiPrefab<GradeItemView>(
                "VirtualPvp/Item/GradeItem",
                Widgets.m_gradeGrid.Object
            );
            // GradeItemView.OnClickItem parses this name back into the index, so it must remain a
            // plain number.
            cell.Object.Name = $"{index}";
            // Adds 1 to turn the index back into a grade, which the cell compares with its own
            // level.
            cell.SetItemUiData(grade, mMyRewardIndex + 1);
        }
        Widgets.m_gradeGrid.Arrange();
    }

    private void ViewEveryDayRewardUpate(int index) => Widgets.m_dailyGrid.ShowDrop(mRewardList[index].DailyDrop);

    private void ViewEveryMothRewardUpdate(int index) => Widgets.m_monthlyGrid.ShowDrop(mRewardList[index].MonthlyDrop);
}
