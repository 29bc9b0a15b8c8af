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
    [Bound]
    private Sprite m_largeIcon = null!,
        m_smallIcon = null!;

    [Bound]
    private Label m_scoreLabel = null!,
        m_gradeLabel = null!;

    [Bound]
    private Grid m_gradeGrid = null!,
        m_dailyGrid = null!,
        m_monthlyGrid = null!;

    private List<LadderGrade> mRewardList = [];

    public override void SetData(WindowPopupModeBase data)
    {
        var asked = (WP_VirtulaRewardData)data;
        mRewardList =
            asked.v_type == enEnterWinStyle.HJDZ
                ? JxUserDataMgr.SharedInstance.GetAllRoyalSDInfo().ConvertAll(LadderGrade.Of)
                : JxPersonalityDataMgr.SharedInstance.Data.m_localArenaLevelInfoList.ConvertAll(LadderGrade.Of);
        int level = Math.Max(asked.v_myPvpData.MMyPvpLevel, 1);
        (m_scoreLabel.Text, m_smallIcon.SpriteName) = ($"{asked.v_myPvpData.MPvpScore}", PvpViews.BadgeOf(level));
        foreach (var (index, grade) in mRewardList.Index())
        {
            var cell = ResourceMgr.CreateUiPrefab<GradeItemView>("VirtualPvp/Item/GradeItem", m_gradeGrid.Object);
            cell.Object.Name = $"{index}";
            cell.SetItemUiData(grade, level);
            cell.OnClick(() => ViewDailyAndMothRewardUpdate(index));
        }
        m_gradeGrid.Arrange();
        ViewDailyAndMothRewardUpdate(level - 1);
    }

    public void ViewDailyAndMothRewardUpdate(int index)
    {
        if (mRewardList.ElementAtOrDefault(index) is not { } grade)
            return;
        (m_largeIcon.SpriteName, m_gradeLabel.Text) = (PvpViews.BadgeOf(grade.Level), grade.Name);
        m_dailyGrid.ShowDrop(grade.DailyDrop);
        m_monthlyGrid.ShowDrop(grade.MonthlyDrop);
    }
}
