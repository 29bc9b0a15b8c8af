/*
 * Fills one row with an invitee's name, level and VIP rank. The VIP label stays blank at level 0
 * instead of showing "VIP 0".
 */
namespace Fernreach.Client.Social.Invitations;

/// <summary>A player who has entered the player's code.</summary>
public sealed class JxBeInvitePlayer : Component
{
    [Bound]
    private Label Name = null!,
        Leave = null!,
        Vip = null!;

    public void Init(Invs invitee) =>
        (Name.Text, Leave.Text, Vip.Text) = (
            invitee.name,
            $"Lv.{invitee.lv}",
            invitee.vip > 0 ? $"VIP {invitee.vip}" : ""
        );
}
