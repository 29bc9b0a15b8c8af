/*
 * Turns the order of the slots on screen into the team's order and back. UpdataFromation builds a
 * slot for each place from the card list. A finished drag, or the text broadcast by the formation
 * screen, becomes a list of card ids that BackChangeTeamData hands to Rearrange, after which
 * FollowSavedTeam reads the team again and rebuilds the slots if they differ.
 */
namespace Fernreach.Client.Modes.Gyms;

// The player's team, which is reordered by dragging.
public sealed partial class JxPVPRoadMuseumWindow
{
    [Bound]
    private Grid m_formationGrid = null!;

    [Bound]
    private SceneObject m_cardItem = null!;

    private List<jxChamPetItem> m_petItems = [];
    private List<Card> cardList = [];

    private static JxTeamsData Teams => JxTeamsData.SharedInstance;

    /// <summary>
    /// Sorting by sibling index gives the order on screen, since m_petItems keeps the order of
    /// creation even after a drag. An empty slot counts as 0 and drops out, so slots holding 7,
    /// nothing and 9 give [7, 9].
    /// </summary>
    private List<long> ShownIds =>
        [
            .. m_petItems
                .OrderBy(item => item.Object.SiblingIndex)
                .Select(item => item.Card?.id ?? 0)
                .Where(id => id != 0),
        ];

    /// <summary>
    /// Before a standing has arrived m_Gyminfo is null, and the comparison is false even while
    /// m_CurrentShowId is 0.
    /// </summary>
    private bool GetCanAdjustTeam() => m_CurrentShowId == m_Gyminfo?.gymId;

    private void OnFormation()
    {
        if (OwnHall is not { } hall)
            JxPopupWindow.ShowText("NO_MATCH");
        else if (!GetCanAdjustTeam())
            JxPopupWindow.ShowText("CURRENT_ROADMUSEUM_CLOSE");
        else
            JxUIDataMgr.Instance.OpenGoGameUI(
                GoGameStyle.GOGAME_DEFEND,
                cardList.Count > 0 ? GoGameOpenStyle.GOGAMEOPEN_YES : GoGameOpenStyle.GOGAMEOPEN_NO,
                Formationtype.FORMATION_PVP_ROAD_MUSEUM,
                null,
                hall.m_Element,
                Localization.Get($"Museum_{hall.m_RoadMuseumId}")
            );
    }

    private void InitCardList() => cardList = Teams.GetRoadMuseumPvpTeamCardList();

    private void UpdataFromation()
    {
        InitCardList();
        m_formationGrid.Object.DestroyChildren();
        m_petItems = [];
        for (int place = 0; place < FormationText.Places; place++)
        {
            // Places past the end of the team get a slot with a null card, so the grid has the
            // same number of rows for a team of any size.
            var item = m_formationGrid.AddRow(m_cardItem, $"item{place}").Require<jxChamPetItem>();
            item.Init(cardList.ElementAtOrDefault(place));
            item.SetCloseHp(false);
            item.DragFinishCallback = ChangeFormationByHand;
            m_petItems.Add(item);
        }
        m_formationGrid.Arrange();
    }

    /// <summary>Slots that already show the saved order stay, so that a further drag is not cut short.</summary>
    private void FollowSavedTeam()
    {
        InitCardList();
        if (!ShownIds.SequenceEqual(cardList.Select(card => card.id)))
            UpdataFromation();
    }

    private void ChangeFormationByHand() => BackChangeTeamData(ShownIds);

    private void UpdateSelfFormation(string text) => BackChangeTeamData(FormationText.Members(text));

    private void BackChangeTeamData(List<long> ids)
    {
        Teams.Rearrange(Teams.GetRoadMuseumPvpTeamInfo(), ids);
        FollowSavedTeam();
    }
}
