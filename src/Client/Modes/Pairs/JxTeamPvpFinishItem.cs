/*
 * Shows one player's portrait, name and new score; the finish panel uses the same score text
 * beside the badge.
 */
namespace Fernreach.Client.Modes.Pairs;

/// <summary>One player's new score after a battle of pairs.</summary>
public sealed class JxTeamPvpFinishItem : Component
{
    [Bound]
    private Sprite m_playerPortrait = null!;

    [Bound]
    private Label m_nameLabel = null!,
        m_scoreLabel = null!;

    /// <summary>
    /// A score of 1200 with a gain of -15 gives 1185 and a red "(-15)". The sign is part of the
    /// text, hence Math.Abs; a gain of 0 reads "(+0)" in green.
    /// </summary>
    public static string ScoreLine(PVPBattleResultItem item) =>
        $"{Localization.Format("BATTLE_RS_SCORE_TIP", item.score + item.gainScore)} "
        + $"{(item.gainScore < 0 ? "[ff0000](-" : "[00ff00](+")}{Math.Abs(item.gainScore)})[-]";

    public void SetPlayerInfo(PVPBattleResultItem item)
    {
        m_playerPortrait.ShowPortrait(item.iconUrl);
        (m_nameLabel.Text, m_scoreLabel.Text) = (item.name, ScoreLine(item));
    }
}
