/*
 * Lists grades with their monthly drops below the player's score. The flag in
 * WP_GradingAwardPanelData chooses between the royal table with the score handed in, and the
 * ranked ladder with the score from the season data. Both tables are converted to LadderGrade, so
 * a single loop builds the rows for either.
 */
namespace Fernreach.Client.Modes.Pvp.Grades;

/// <summary>The inputs of <see cref="JxGradingAwardPanel"/>.</summary>
public sealed class WP_GradingAwardPanelData : WindowPopupModeBase
{
    public bool v_isRoyalSD;

    /// <summary>Read only for the royal mode.</summary>
    public int v_score;

    public override string v_PrefabPath => "UIWindows/NGGradingAwardPanel";
}

/// <summary>The monthly rewards of the ranked ladder, or of the second royal mode.</summary>
public sealed class JxGradingAwardPanel : WindowPopupBase
{
    [Bound]
    private Grid m_Grid = null!;

    [Bound]
    private SceneObject m_Clone = null!;

    [Bound]
    private Label m_LabelIntegral = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        var (asked, season) = ((WP_GradingAwardPanelData)data, JxRealPvpDataMgr.SharedInstance);
        // A player without a ranked record is shown a score of 0.
        var (score, grades) = asked.v_isRoyalSD
            ? (asked.v_score, JxUserDataMgr.SharedInstance.GetAllRoyalSDInfo().ConvertAll(LadderGrade.Of))
            : (season.GetInfos()?.score ?? 0, season.GetLocalPvpInfoList().ConvertAll(LadderGrade.Of));
        m_LabelIntegral.Text = $"{Localization.Get("NG_VIRTUALPVP_CURRENTSCORE")} {score}";
        foreach (var grade in grades)
            new GradingAwardItem(m_Grid.AddRow(m_Clone, $"Grade{grade.Level}")).SetItemInfo(grade, grade.MonthlyDrop);
        // Called once, after the last row has been added.
        m_Grid.Arrange();
    }
}
