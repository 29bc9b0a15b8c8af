/*
 * Pairs each grade of the ranked ladder with a name label and a score label by position, so the
 * order of the bound labels has to match the order of the grades.
 */
namespace Fernreach.Client.Modes.Ladders;

/// <summary>The rules of the ranked duels, beside the score at which each grade begins.</summary>
public sealed class JxRealPveRulePanel : Component
{
    [Bound]
    private List<Label> m_levelLabels = [],
        m_NumlLabels = [];

    [Bound]
    private Label m_ruleLabel = null!;

    public void Show()
    {
        // Zip stops at the shortest of the three lists: with six grades and five pairs of labels,
        // the sixth grade is not shown.
        foreach (
            var (grade, name, score) in JxRealPvpDataMgr
                .SharedInstance.GetLocalPvpInfoList()
                .Zip(m_levelLabels, m_NumlLabels)
        )
        {
            // The rank is added only for grades that demand one. A minimum score of 2000 with
            // m_rankNeedLv 50 reads 2000, the localized word, then 50; with 0 it is just 2000.
            string rank = grade.m_rankNeedLv > 0 ? $" {Localization.Get("ARENA_TITLE_22")} {grade.m_rankNeedLv}" : "";
            (name.Text, score.Text) = (grade.m_name, $"{grade.m_minScore}{rank}");
        }
        m_ruleLabel.Key = "PVP_RULE";
    }

    public void CloseListen() => Object.Destroy();
}
