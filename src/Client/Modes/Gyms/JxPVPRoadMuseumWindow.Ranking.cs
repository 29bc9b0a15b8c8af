/*
 * Choosing a tab stores the hall, shows its name and picture and asks for its ranking. The reply
 * comes back through UpdateRankingInfo, which fills the slots only if that hall is still the
 * chosen one.
 */
namespace Fernreach.Client.Modes.Gyms;

// The hall that is chosen in the list, with its best on show. Its keepers take the places that are left.
public sealed partial class JxPVPRoadMuseumWindow
{
    [Bound]
    private Grid m_hallGrid = null!;

    [Bound]
    private SceneObject m_hallTab = null!;

    [Bound]
    private ScaleTween m_fold = null!;

    [Bound]
    private SceneObject m_foldIcon = null!;

    [Bound]
    private Picture m_hallPicture = null!;

    [Bound]
    private Label m_shownHallLabel = null!;

    [Bound]
    private List<JxCharacterShowItem> m_ShowList = [];

    private JxPlayerInfoShowWindow? m_InfoShow;
    private int m_CurrentShowId;
    private bool m_ListShow = true;

    public void Show() => m_hallGrid.ShowHallTabs(m_hallTab, m_CurrentShowId, OnClickRoadMuseumItem);

    /// <summary>
    /// Works by clicking the tab that bears the hall's id as its name, so Show must have added the
    /// tabs before.
    /// </summary>
    private void Choose(JxLocalRoadMuseum hall) => m_hallGrid.Object.Child($"{hall.m_RoadMuseumId}").SendClick();

    private void HandleOpenList()
    {
        m_ListShow = !m_ListShow;
        // The flag has just been turned over, so playing forward folds the list away and playing
        // backward opens it.
        m_fold.Play(forward: !m_ListShow);
        m_foldIcon.LocalScale = new(1, m_ListShow ? 1 : -1, 1);
    }

    private void OnClickRoadMuseumItem(int gymId)
    {
        // A second click on the same hall sends no new request, and an id that is missing from the
        // table changes nothing.
        if (gymId == m_CurrentShowId || Halls.GetRoadMuseumInfoById(gymId) is not { } hall)
            return;
        (m_CurrentShowId, m_shownHallLabel.Text) = (gymId, hall.m_RoadMuseumName);
        m_hallPicture.Texture = JxFileUtils.CreateTextureFromFile($"road_{gymId}.png");
        HallViews.AskForRanking(gymId);
    }

    private void UpdateRankingInfo(GymRankingsSC ranking)
    {
        // Replies may come late: if hall 3 was chosen and then hall 5, the ranking of 3 is not
        // drawn over that of 5.
        if (ranking.gymId == m_CurrentShowId)
            ShowRankingInfo(ranking.itmes, ranking.gymId);
    }

    private void ShowRankingInfo(List<RankingsItem> entries, int gymId)
    {
        // All slots park their models before any is filled, so a model can return in a different
        // slot when places have changed.
        m_ShowList.ForEach(slot => slot.SaveAvatar());
        // Dropping entries without a player here is what lets ShowPlayer read pinfo untested.
        var ranked = entries.FindAll(entry => entry is { ranking: > 0, pinfo: not null });
        var keepers = Halls.GetRoadMuseumSpecialNpc(gymId);
        foreach (var (place, slot) in m_ShowList.Index())
        {
            slot.SetActive(true);
            // With two ranked players, slots 0 and 1 show them and slot 2 takes the keeper at
            // index 2, not the first one. A slot with neither a player nor a keeper whose NPC is
            // known is hidden.
            if (place < ranked.Count)
                slot.ShowPlayer(ranked[place], gymId);
            else if (
                keepers.ElementAtOrDefault(place) is { } keeper
                && JxSceneDataMgr.SharedInstance.GetNpcInfo(keeper.m_NpcId) is { } npc
            )
                slot.ShowKeeper(keeper, npc);
            else
                slot.SetActive(false);
        }
        // Searched in all entries and not just the ranked ones, so an own entry without a place
        // still updates the score. Other halls say nothing about the player's standing.
        if (gymId == m_Gyminfo?.gymId && entries.Find(JxChartItem.IsOwn) is { } own)
            ShowStanding(m_Gyminfo.score = own.gymScore, own.ranking);
        JxObjectPoolMgr.GetInstance().CheckReachMax();
    }

    private void ShowPlayer(ChallengeTarget player)
    {
        if (m_InfoShow == null)
            m_InfoShow = JxPlayerInfoShowWindow.Create(player, Object);
        else
            m_InfoShow.Show(player);
    }
}
