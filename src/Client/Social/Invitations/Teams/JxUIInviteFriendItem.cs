/*
 * Shows one friend's name, level, score, remaining daily count and portrait, with one of two
 * buttons depending on whether they have been invited. Show fills the row and hands the state to
 * SetInviteActive. A click on the invite button sends the request and records the row in a static
 * property, through which the reply's handler can find it; the other button only shows a notice.
 */
namespace Fernreach.Client.Social.Invitations.Teams;

/// <summary>A friend who can be called into the room of a two-against-two match.</summary>
public sealed class JxUIInviteFriendItem : Component
{
    public const string Template = "TeamPvpInviteItem";

    [Bound]
    private Label m_nameLabel = null!,
        m_lvLabel = null!,
        m_scoreLabel = null!,
        m_remainTimesLabel = null!;

    [Bound]
    private Sprite m_portrait = null!;

    [Bound]
    private SceneObject m_inviteBtn = null!,
        m_inviteedBtn = null!;

    private Team2PInviteInfo _info = new();

    /// <summary>The row whose invitation was sent last; the room marks it when the reply comes.</summary>
    public static JxUIInviteFriendItem? m_inviteFriendItem
    {
        get => field.OrNull();
        private set;
    }

    public void Show(Team2PInviteInfo info)
    {
        (_info, m_nameLabel.Text, m_lvLabel.Text) = (info, info.name, $"{info.level}");
        m_scoreLabel.Text = $"{Localization.Get("ARENA_TITLE_15")} {Amounts.Grouped(info.score)}";
        m_remainTimesLabel.Text = Localization.Format("TEAM_PVP8", info.dailyTimes);
        m_portrait.ShowPortrait(info.icon);
        SetInviteActive(!info.invite);
    }

    /// <summary>
    /// The parameter is the reverse of the stored flag: true means that an invitation can still be
    /// sent. An info with invite set therefore arrives here as false, which hides m_inviteBtn and
    /// shows m_inviteedBtn.
    /// </summary>
    public void SetInviteActive(bool active)
    {
        _info.invite = !active;
        m_inviteBtn.SetActive(active);
        m_inviteedBtn.SetActive(!active);
    }

    private static void InviteedListen() => JxPopupWindow.ShowText("TEAM_PVP3");

    private void InviteListen()
    {
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEAM_PVP_INVITE_FRIEND_251043, new Team2PInviteCS { id = _info.id });
        m_inviteFriendItem = this;
    }
}
