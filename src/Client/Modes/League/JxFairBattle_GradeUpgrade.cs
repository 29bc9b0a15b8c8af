/*
 * Shows the old and the new league grade side by side and picks background, title and footer by
 * whether the rank number rose. Closing just hides it, so F_SetData can fill it again.
 */
namespace Fernreach.Client.Modes.League;

/// <summary>Tells of a rise or fall in the league.</summary>
public sealed class JxFairBattle_GradeUpgrade : Component
{
    [Bound]
    private LeagueBadge m_leftGrade = null!,
        m_rightGrade = null!;

    [Bound]
    private Sprite m_title = null!,
        m_bottomTips = null!;

    [Bound]
    private SceneObject m_bg1 = null!,
        m_bg2 = null!;

    public void F_SetData(int lastRank, int curRank)
    {
        Object.SetActive(true);
        m_leftGrade.Show(lastRank);
        m_rightGrade.Show(curRank);
        // A larger number is the better grade: 3 to 4 is a rise, while 4 to 3 or an equal pair
        // takes the other look.
        bool isUp = lastRank < curRank;
        (m_bg1.IsActive, m_bg2.IsActive) = (isUp, !isUp);
        (m_title.SpriteName, m_bottomTips.SpriteName) = isUp
            ? ("Title_GradeUpgrade", "GradeUpgradeSuccess")
            : ("Title_GradeDown", "KeepOnFighting");
    }

    public void CloseWindow() => Object.SetActive(false);
}
