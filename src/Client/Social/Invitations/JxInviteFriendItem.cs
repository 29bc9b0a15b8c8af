/*
 * Joins a tier's state and items from the server with the table row of the same id, which supplies
 * the description. The button claims the tier by its id.
 */
namespace Fernreach.Client.Social.Invitations;

/// <summary>One reward for inviting others.</summary>
public sealed class JxInviteFriendItem : Component
{
    [Bound]
    private Label m_ItemName = null!,
        m_btnLabel = null!;

    [Bound]
    private Grid m_Grid = null!;

    [Bound]
    private Button m_GetAwardBtn = null!;

    /// <summary>Null for a tier that the tables do not know.</summary>
    public InvReward? GetData { get; private set; }

    public void SetItemMode(InvReward tier)
    {
        // An unknown id returns before anything is changed, so the row keeps what it showed.
        if (
            JxPersonalityDataMgr.SharedInstance.Data.m_JxInviteRewardItems.Find(row => row.m_questId == tier.id)
            is not { } row
        )
            return;
        (GetData, m_ItemName.Text) = (tier, row.m_missionDetails);
        m_Grid.ShowRewards(tier.items);
        var state = (InviteTierState)tier.state;
        m_GetAwardBtn.Interactable = state == InviteTierState.Claimable;
        // A tier not yet reached has the same text as a claimable one, but its button is disabled.
        // Any other state reads as received.
        m_btnLabel.Key = state is InviteTierState.Claimable or InviteTierState.NotReached
            ? "RECEIVE_REWARD"
            : "HAD_RECEIVED";
    }

    private void OnClickGetAwardBtn()
    {
        if (GetData is { } tier)
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_INVITE_REWARD_252081, new GetInvRewardCS { id = tier.id });
    }
}
