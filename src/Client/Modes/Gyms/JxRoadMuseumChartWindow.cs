/*
 * Shows one hall's full ranking in a popup, with tabs to switch halls and a preview of a player. A
 * chosen tab reaches UpdateRankingInfo, which draws from the cache of the data manager or, if that
 * has nothing, sends a request. The reply comes back through NetworkProc, which runs
 * UpdateRankingInfo again, so the rows are drawn from the cache and not from the message.
 */
namespace Fernreach.Client.Modes.Gyms;

/// <summary>The inputs of <see cref="JxRoadMuseumChartWindow"/>.</summary>
public sealed class WP_PropertyGynRankDig : WindowPopupModeBase
{
    public int gymId;

    public override string v_PrefabPath => "PVPRoadMuseum/RoadMuseumChartWindow";
}

/// <summary>The whole ranking of each hall, with a look at whoever is tapped.</summary>
public sealed class JxRoadMuseumChartWindow : WindowPopupBase
{
    private const float PetScale = 90;

    private static JxRoadMuseumChartWindow? m_self;

    [Bound]
    private Grid m_tabGrid = null!,
        m_rowGrid = null!;

    [Bound]
    private ScrollView chartPanel = null!;

    [Bound]
    private SceneObject m_tab = null!,
        nullTips = null!,
        m_playerNode = null!,
        m_petNode = null!;

    [Bound]
    private Label m_selfRankLabel = null!,
        m_selfFightLabel = null!;

    /// <summary>
    /// The hall on show, set before the cache is read. NetworkProc compares replies with it, so a
    /// late answer for a tab the player has left does not redraw the list.
    /// </summary>
    private int gymId;

    public static JxRoadMuseumChartWindow? GetInstance() => m_self.OrNull();

    public override void SetData(WindowPopupModeBase data) => Show(((WP_PropertyGynRankDig)data).gymId);

    public void Show(int gymId)
    {
        m_tabGrid.ShowHallTabs(m_tab, gymId, OnClickChartTypeItem);
        UpdateRankingInfo(gymId);
    }

    /// <summary>Shows a player's hero and the creature that follows them.</summary>
    public void Preview(PlayerInfo? player)
    {
        // Both nodes are emptied first, so a null player leaves the preview blank and a new one
        // does not stand on top of the last.
        m_playerNode.DestroyChildren();
        m_petNode.DestroyChildren();
        if (player == null)
            return;
        m_playerNode.ShowHero(player.modelName);
        // A followedId of 0 means that no creature follows the player, and only the hero is shown.
        if (player.followedId != 0)
            GrowthViews.ShowModel(m_petNode, player.followedId, enScaleUI.scaleRoadMuseum, PetScale);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_self = this;
        this.WhileAlive.AddReplies(NetworkProc);
    }

    private void OnCloseWindow() => F_Close();

    private void OnClickChartTypeItem(int hallId) => UpdateRankingInfo(hallId);

    private void UpdateRankingInfo(int hallId)
    {
        gymId = hallId;
        var cached = JxPVPRoadMuseumDataMgr.GetInstance().GetRankingInfo(hallId);
        if (cached != null)
            UpdateRanking(cached, hallId);
        else
            HallViews.AskForRanking(hallId);
    }

    /// <summary>A ranking also comes unasked, when a new week begins.</summary>
    private void NetworkProc(RspMsgCntx msg)
    {
        if (
            msg is { msgType: ProtocolId.E_GET_ROAD_MUSEUM_RANKING_INFO_1723, Ok: true }
            && msg.Read<GymRankingsSC>().gymId == gymId
        )
            this.KeepPlaces(() => UpdateRankingInfo(gymId));
    }

    private void UpdateRanking(List<RankingsItem> list, int hallId)
    {
        // Entries with ranking 0 have no place and get no row. The search for the player's own
        // entry below still uses the full list, so an unplaced player with a score of 40 has no
        // row but sees 40 in the labels.
        var ranked = list.FindAll(entry => entry.ranking != 0);
        m_rowGrid.Object.DestroyChildren();
        ranked.ForEach(entry => JxChartItem.Create(m_rowGrid.Object, entry, hallId));
        m_rowGrid.Arrange();
        chartPanel.ResetPosition();
        nullTips.SetActive(ranked.Count == 0);
        // If the player is not in the list, an empty entry fills the labels, replacing what the
        // previous hall left there.
        SetSelfRankData(list.Find(JxChartItem.IsOwn) ?? new());
        // The preview starts with the first placed entry in list order. With none, null clears it.
        Preview(ranked.FirstOrDefault()?.pinfo);
    }

    private void SetSelfRankData(RankingsItem entry) =>
        (m_selfRankLabel.Text, m_selfFightLabel.Text) = (PvpViews.PlaceText(entry.ranking), $"{entry.gymScore}");
}
