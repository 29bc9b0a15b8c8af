/*
 * Shows one candidate's portrait, name, power and VIP level beside an invite button. Init ties the
 * row to its TeamInviteInfo, and SetInviteState keeps the invited flag in that same object, where
 * the click handler reads it to choose between a notice and a request.
 */
namespace Fernreach.Client.Social.Invitations.Teams;

/// <summary>Somebody who can be called into the party.</summary>
public sealed class JxInviteItem : Component
{
    [Bound]
    private Sprite Icon = null!,
        InviteBtn = null!;

    [Bound]
    private Label LbName = null!,
        LbPower = null!,
        LbVipLv = null!;

    public TeamInviteInfo CurData { get; private set; } = new();

    public void Init(TeamInviteInfo info)
    {
        CurData = info;
        var player = info.player ?? new();
        Icon.ShowPortrait(player.icon);
        LbVipLv.ShowVip(player.vip);
        (LbName.Text, LbPower.Text) = (player.name, Amounts.Grouped(player.fight));
        SetInviteState(info.invite);
    }

    public void SetInviteState(bool isInvite)
    {
        // The flag goes into the data as well as onto the button, because InviteBtnClick decides
        // by CurData and not by the button's look.
        CurData.invite = InviteBtn.Grey = isInvite;
        InviteBtn.Object.Child<Label>("Label").Key = isInvite ? "TEAM_READLY_INVITE_BTN" : "INVITE_1";
    }

    private void InviteBtnClick()
    {
        if (CurData.invite)
            JxPopupWindow.ShowText("TEAM_READLY_INVITE_TIP");
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_TEAM_INVITE_SOME_ONE_251018,
                new TeamInviteCS { id = CurData.player?.id ?? 0 }
            );
    }
}
