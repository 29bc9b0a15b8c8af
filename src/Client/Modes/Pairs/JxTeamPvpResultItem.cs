/*
 * Fills one row of the result panel, which creates it and calls Show once with that player's item;
 * the standing text comes from JxUIRoyalSettlement, and the kills and survivors are shown as plain
 * numbers.
 */
namespace Fernreach.Client.Modes.Pairs;

/// <summary>How one player did in a battle of pairs.</summary>
public sealed class JxTeamPvpResultItem : Component
{
    [Bound]
    private Sprite m_potrait = null!;

    [Bound]
    private Label m_nameLabel = null!,
        lvLabel = null!,
        killLabel = null!,
        surviveLabel = null!;

    public void Show(PVPBattleResultItem resultItem)
    {
        m_potrait.ShowPortrait(resultItem.iconUrl);
        (m_nameLabel.Text, lvLabel.Text) = (resultItem.name, JxUIRoyalSettlement.StandingOf(resultItem));
        (killLabel.Text, surviveLabel.Text) = ($"{resultItem.killedNum}", $"{resultItem.livingNum}");
    }
}
