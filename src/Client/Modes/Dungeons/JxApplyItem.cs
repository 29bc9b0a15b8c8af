/*
 * Shows one waiting party with its captain and level limit, and sends an application when its
 * button is pressed.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>A waiting party, shown by its captain.</summary>
public sealed class JxApplyItem : Component
{
    [Bound]
    private Label _levelLimit = null!;

    private TeamWaitingInfo _party = null!;

    public void Init(TeamWaitingInfo party)
    {
        _party = party;
        // The first player stands for the captain, so the party must come with its info and at
        // least one player.
        Object.Require<PartyMemberView>().Show(party.info!.players[0]);
        _levelLimit.Text = Localization.Format("TEAM_FROM_LEVEL", party.info.levelLimit);
    }

    private void ApplyBtnClick()
    {
        // A party already applied to brings up a notice and no second request.
        if (_party.apply)
            JxPopupWindow.ShowText("TEAM_READY_APPLY_TIP");
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_TEAM_APPLY_JOIN_251024,
                new TeamApplyCS { id = _party.info!.id }
            );
    }
}
