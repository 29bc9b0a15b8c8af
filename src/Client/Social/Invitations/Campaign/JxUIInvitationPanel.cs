/*
 * Switches between the gifts and the growth tab. Each handler sets its own toggle, hides the other
 * page and then shows its own; OnStart opens the gifts.
 */
namespace Fernreach.Client.Social.Invitations.Campaign;

/// <summary>A panel about inviting friends, on two tabs. Its figures are fixed: no server feeds it.</summary>
public sealed class JxUIInvitationPanel : Component
{
    private const int GrowthRows = 10;

    [Bound]
    private JxUIInvitationFriend m_GiftPanel = null!;

    [Bound]
    private JxUIInvitationGrowUp m_GrowUpPanel = null!;

    [Bound]
    private Toggle m_FriendButon = null!,
        m_GrowUpButton = null!;

    public void F_SetVisible(bool visible) => Object.SetActive(visible);

    public void OnClickFriendGift()
    {
        // Set in code because OnStart also comes here, without a tap on the toggle.
        m_FriendButon.Value = true;
        m_GrowUpPanel.F_SetVisible(false);
        m_GiftPanel.F_Show(new());
    }

    public void OnClickFriendGrowUp()
    {
        m_GrowUpButton.Value = true;
        m_GiftPanel.F_SetVisible(false);
        // The numbers 0 to 9 give the growth page ten rows.
        m_GrowUpPanel.F_Show([.. Enumerable.Range(0, GrowthRows)]);
    }

    protected override void OnStart() => OnClickFriendGift();
}
