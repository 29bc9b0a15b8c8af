namespace Fernreach.Client.Social.Invitations;

/// <summary>A player who has entered the player's code.</summary>
public sealed class JxBeInvitePlayer : Component
{
    [Bound]
    private Label Name = null!,
        Leave = null!,
        Vip = null!;

    public void Init(Invs invitee) =>
        (Name.Text, Leave.Text, Vip.Text) = (invitee.name, $"LV.{invitee.lv}", $"VIP{invitee.vip}");
}
