/*
 * Keeps the team bar in step with the formation text in _run. SendChangeFormation takes each new
 * text, whether from dragging or by message, shows it at once and then sends it to the server.
 * FollowSavedTeam puts the stored team back if the two differ. A mate also tells the server when
 * arranging begins and ends.
 */
namespace Fernreach.Client.Modes.Dungeons;

// The team bar. No fight starts while the mate has the team window open.
public sealed partial class JxDupMgr
{
    [Bound]
    private SceneObject _teamBar = null!,
        _arrangingNotice = null!;

    [Bound]
    private Grid _teamGrid = null!;

    [Bound]
    private List<jxChamPetItem> _places = [];

    private static bool IsMate => JxMainPlayerController.SharedInstance?.IsTeamMember() == true;

    /// <summary>The bar's places from left to right, as dragging has left them.</summary>
    private IEnumerable<jxChamPetItem> Places => _places.OrderBy(place => place.Object.SiblingIndex);

    /// <summary>
    /// Follows the order of the formation, not of the cards. An id without a card is dropped: 7, 9,
    /// 4 without a card 9 gives 7, 4.
    /// </summary>
    private IEnumerable<Card> OwnTeam =>
        FormationText.Members(_run.formation?.info).SelectMany(id => _run.pets.Where(card => card.id == id));

    /// <summary>
    /// True while the notice is up, which NetworkProc switches by the mate's status message.
    /// </summary>
    public bool GetChangeFormationState() => _arrangingNotice.IsActive;

    /// <summary>
    /// Empty places are skipped, so a gap left by dragging closes up.
    /// </summary>
    public void ChangeFormationByHand() =>
        SendChangeFormation(
            FormationText.Write(Places.Where(place => place.m_haveCardState.IsActive).Select(place => place.Card!.id))
        );

    public void SendChangeFormation(string formation)
    {
        // Comes before the early return, so that arranging also ends when the team was left
        // unchanged.
        SayArranging(false);
        if (_run.formation is not { } stored || stored.info == formation)
            return;
        // Must precede ShowTeam, which reads the team from _run.formation.
        stored.info = formation;
        ShowTeam();
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_UPDATE_FORMATION_1502,
            new UpdateFormationCS
            {
                formations =
                {
                    new Formation { type = (int)TeamType.E_TYPE_TEAM_PVE, info = formation },
                },
            }
        );
    }

    /// <summary>After a refusal the bar goes back to the team that the server holds.</summary>
    private void FollowSavedTeam()
    {
        var held = JxUIDataMgr.Instance.F_GetTeamPVE().m_FormationInfo;
        if (_run.formation is not { } shown || shown.info == held)
            return;
        shown.info = held;
        ShowTeam();
    }

    private static void SayArranging(bool isArranging)
    {
        if (IsMate)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_DUP_CHANGE_FORMATION_251063,
                new DoubleZoneStatusBroadcastCS { status = isArranging }
            );
    }

    private void ReJustClick()
    {
        SayArranging(true);
        JxUIDataMgr.Instance.OpenTeamPVEAttackUI(_run.pets, _run.formation?.info ?? FormationText.Empty);
    }

    private void ShowTeam()
    {
        // The bar stays hidden until the run's data has brought a formation.
        _teamBar.SetActive(_run.formation != null);
        var team = OwnTeam.ToList();
        foreach (var (index, place) in Places.Index())
        {
            // Places beyond the team's end get null: with two cards, the third place is
            // initialised without one.
            place.Init(team.ElementAtOrDefault(index));
            // Every fight starts at full health.
            place.SetCloseHp(false);
        }
        _teamGrid.Arrange();
    }
}
