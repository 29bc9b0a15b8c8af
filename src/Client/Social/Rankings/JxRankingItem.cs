/*
 * Draws one entry, either as a row of the list (F_SetData) or as the player's own above it
 * (ShowOwn). Both set the portrait and leave the texts to Show, passing it the name and value in
 * which they differ.
 */
namespace Fernreach.Client.Social.Rankings;

/// <summary>An entry of a ranking.</summary>
public sealed class JxRankingItem : Component
{
    private const int Medals = 3;

    [Bound]
    private Sprite m_bg = null!,
        m_portrait = null!;

    [Bound]
    private Label m_rankName = null!,
        m_name = null!,
        m_info1 = null!,
        m_info2 = null!;

    public void F_SetVisable(bool visible) => Object.SetActive(visible);

    public void F_SetData(RankingsItem entry, RankingPanelEnum type)
    {
        // Ranks 1 to 3 give slice_bg_4 to slice_bg_6; any other rank, 0 included, gives
        // slice_bg_1.
        m_bg.SpriteName = $"slice_bg_{(entry.ranking is >= 1 and <= Medals ? entry.ranking + Medals : 1)}";
        m_portrait.ShowPortrait(entry.pinfo);
        Show(entry, entry.pinfo?.name, RankingColumns.RowValue(entry, type));
    }

    public void ShowOwn(RankingsItem entry, RankingPanelEnum type)
    {
        // Portrait and name come from the local player and not from entry.pinfo, and the
        // background is left alone.
        m_portrait.ShowPortrait(JxPlayer.sharedInstance.GetPortrait());
        Show(entry, JxPlayer.sharedInstance.GetName(), RankingColumns.OwnValue(entry, type));
    }

    private void Show(RankingsItem entry, string? playerName, string value)
    {
        // Rank 0 means that the player is not ranked.
        m_rankName.Text = entry.ranking == 0 ? Localization.Get("NORANK") : $"{entry.ranking}";
        (m_name.Text, m_info1.Text, m_info2.Text) = (playerName, RankingColumns.Name(entry), value);
    }
}
