/*
 * Wraps one badge, whose parts are found by name. A click is broadcast with the badge's index, and
 * JxPvpExplain, which listens for it, answers by calling F_SetSelectState on the old and the new
 * selection.
 */
namespace Fernreach.Client.Modes.Pvp.Grades;

/// <summary>A grade's badge in <see cref="JxPvpExplain"/>.</summary>
public sealed class JxPvpLevelInfo
{
    private readonly SceneObject m_selectObj;
    private readonly Label m_scoreLabel,
        m_rankingLable;

    public JxPvpLevelInfo(SceneObject badge, int index)
    {
        m_selectObj = badge.Child("Sprite_Select");
        (m_scoreLabel, m_rankingLable) = (badge.Child<Label>("Label"), badge.Child<Label>("Label_Ranking"));
        // The index counts from 0 and grades from 1, so index 0 gets the badge of grade 1.
        badge.Child<Sprite>("Badge").SpriteName = PvpViews.BadgeOf(index + 1);
        badge.Child("Sprite_Click").OnClick(() => Messenger.Broadcast(JxMacro.E_REAL_PVP_CLICK_LEVEL, index));
        F_SetSelectState(false);
    }

    public void F_SetScore(int score) => m_scoreLabel.Text = $"{score}+";

    public void F_SetRankingInfo(int ranking) =>
        m_rankingLable.Text = $"{Localization.Get("ARENA_TITLE_22")}\n{ranking}";

    public void F_SetSelectState(bool isSelected) => m_selectObj.SetActive(isSelected);
}
