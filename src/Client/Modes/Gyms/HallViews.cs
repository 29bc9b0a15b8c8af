namespace Fernreach.Client.Modes.Gyms;

/// <summary>What the windows of the halls do alike.</summary>
public static class HallViews
{
    /// <summary>Adds a tab for each hall, named by its id, and selects one.</summary>
    public static void ShowHallTabs(this Grid grid, SceneObject pattern, int selectedId, Action<int> choose)
    {
        foreach (var hall in JxPVPRoadMuseumDataMgr.GetInstance().GetAllRoadMuseum())
        {
            int id = hall.m_RoadMuseumId;
            var tab = grid.AddRow(pattern, $"{id}");
            tab.Child<Label>("Label").Text = hall.m_RoadMuseumName;
            tab.Child<Sprite>("Sprite").SpriteName = $"btn_{id}";
            tab.Require<Toggle>().Value = id == selectedId;
            tab.OnClick(() => choose(id));
        }
    }

    /// <param name="isAwaited">False for a list that is only brought up to date, which must not hold the player up.</param>
    public static void AskForRanking(int gymId, bool isAwaited = true) =>
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_GET_ROAD_MUSEUM_RANKING_INFO_1723,
            new GymRankingsCS { gymId = gymId },
            needNetWait: isAwaited
        );

    public static void SearchInHall(this MatchFlow flow, IEnumerable<Card> team)
    {
        var request = new GymRequestMatchCS();
        request.fights.AddRange(JxGameEntityUtils.GetCharacterPowerList(team));
        flow.Search(ProtocolId.E_ROAD_MUSEUM_MATCH_1722, request);
    }

    public static string TitleName(int titleId) =>
        JxUserDataMgr.SharedInstance.GetTitleInfoById(titleId)?.m_TitleName ?? Localization.Get("NONE");
}
