/*
 * Lists the invitees that the opener hands over, without a request of its own. SetData passes them
 * to SetPanelInfo, which shows their count and makes a row for each.
 */
namespace Fernreach.Client.Social.Invitations;

/// <summary>Opens the <see cref="JxMyInviteWindowMgr"/>.</summary>
public sealed class WP_MyInviteWindowData : WindowPopupModeBase
{
    public List<Invs> invsList = [];

    public override string v_PrefabPath => "UIWindows/MyInviteWindow";
}

/// <summary>The players who have entered the player's code.</summary>
public sealed class JxMyInviteWindowMgr : WindowPopupBase
{
    [Bound]
    private Label m_FriendNum = null!;

    [Bound]
    private SceneObject m_ItemClone = null!;

    [Bound]
    private Grid m_Grid = null!;

    /// <summary>
    /// The cast throws for any other kind of data.
    /// </summary>
    public override void SetData(WindowPopupModeBase data) => SetPanelInfo(((WP_MyInviteWindowData)data).invsList);

    public void SetPanelInfo(List<Invs> invitees)
    {
        // Earlier copies are dropped first, so a second call replaces the rows instead of adding
        // to them.
        m_Grid.DropCopies(m_ItemClone);
        m_FriendNum.Text = $"{invitees.Count}";
        invitees.ForEach(invitee => m_Grid.AddCopy<JxBeInvitePlayer>(m_ItemClone).Init(invitee));
    }

    private void OnClickRogerBtn() => F_Close();
}
