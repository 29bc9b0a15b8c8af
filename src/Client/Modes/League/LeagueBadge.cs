/*
 * Looks a rank up in the league manager and uses the ids it finds as sprite names; a rank without
 * an entry leaves the badge as it was.
 */
namespace Fernreach.Client.Modes.League;

/// <summary>A league grade: its rosette, emblem and name.</summary>
public sealed class LeagueBadge : Component
{
    [Bound]
    private Sprite m_gradeBg = null!,
        m_gradeIcon = null!;

    [Bound]
    private Label m_gradeName = null!;

    public void Show(int rank)
    {
        if (JxFairBattleMgr.GetInstance().GetRankInfo(rank) is { } grade)
            (m_gradeBg.SpriteName, m_gradeIcon.SpriteName, m_gradeName.Text) = (
                $"{grade.m_rankId}",
                $"{grade.m_petId}",
                grade.m_rankName
            );
    }
}
