/*
 * Shows one applicant and sends the captain's yes or no for that player; JxApplyForWin handles the
 * replies to both.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>An applicant, to be taken in or turned down.</summary>
public sealed class JxApplyForItem : Component
{
    private int _playerId;

    public void Init(TeamPlayer applicant)
    {
        // Both buttons send this id, so Init has to run before either is pressed.
        _playerId = applicant.id;
        Object.Require<PartyMemberView>().Show(applicant);
    }

    private void AgreenBtnClick() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEAM_APPLY_AGREEN_251016, new AgreeApplyCS { id = _playerId });

    private void RefuseBtnClick() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEAM_REFUSE_APPLY_251026, new RefuseApplyCS { id = _playerId });
}
