/*
 * Fills one row of a ranking from its entry, with a medal or a place, the player and one figure.
 * Create makes a row for the score list; Show can also be called on a row that stands alone or
 * that lists weights or heights. The entry and the kind of figure are kept, because a click needs
 * both.
 */
namespace Fernreach.Client.Modes.Gyms;

/// <summary>A row of a hall's ranking.</summary>
public sealed class JxChartItem : Component
{
    private const int Medals = 3;

    [Bound]
    private Label m_rankLabel = null!,
        m_levelLabel = null!,
        m_nameLabel = null!,
        m_vipLabel = null!,
        scoreLabel = null!;

    [Bound]
    private Sprite m_rankSprite = null!,
        m_icon = null!;

    [Bound]
    private SceneObject myChartGo = null!;

    private RankingsItem m_RankingItem = new();
    private Figure m_Type;

    /// <summary>What the last column shows.</summary>
    public enum Figure
    {
        Score,
        Weight,
        Height,
    }

    /// <summary>
    /// An entry without a player compares null with the id and so is not the player's own.
    /// </summary>
    public static bool IsOwn(RankingsItem entry) => entry.pinfo?.id == JxPlayer.sharedInstance.GetId();

    public static JxChartItem Create(SceneObject parent, RankingsItem entry, int gymId)
    {
        var row = ResourceMgr.CreateUiPrefab<JxChartItem>("ChartItem", parent);
        row.Show(entry, gymId, false, Figure.Score);
        return row;
    }

    /// <param name="isFixed">The row stands outside the list, for the player's own entry.</param>
    public void Show(RankingsItem entry, int gymId, bool isFixed, Figure type)
    {
        (m_RankingItem, m_Type) = (entry, type);
        // In the list, rank 2 shows the sprite NG_Rank_2 and no text. The fixed row shows rank 2
        // as text, and rank 0 or 4 is text in either.
        bool hasMedal = !isFixed && entry.ranking is > 0 and <= Medals;
        m_rankSprite.SpriteName = hasMedal ? $"NG_Rank_{entry.ranking}" : "";
        m_rankLabel.Text = hasMedal ? "" : PvpViews.PlaceText(entry.ranking);
        myChartGo.SetActive(isFixed || IsOwn(entry));

        // An entry without a player is drawn with the values of an empty one.
        var player = entry.pinfo ?? new();
        m_levelLabel.Text = Localization.Format("LEVEL", player.lv);
        m_nameLabel.Text = JxPVPRoadMuseumDataMgr.GetPlayerShowName(entry.serverId, player.name);
        m_vipLabel.ShowVip(player.vipLv);
        m_icon.ShowPortrait(player);
        scoreLabel.Text = type switch
        {
            Figure.Weight => Localization.Format("Pet_Weight_Unit", entry.weight),
            Figure.Height => Localization.Format("Pet_Height_Unit", entry.height),
            _ => $"{entry.gymScore}",
        };
    }

    private void OnClickItem()
    {
        // Only rows that show a score open a preview; those with weight or height do not react.
        if (m_Type == Figure.Score)
            JxRoadMuseumChartWindow.GetInstance()?.Preview(m_RankingItem.pinfo);
    }
}
