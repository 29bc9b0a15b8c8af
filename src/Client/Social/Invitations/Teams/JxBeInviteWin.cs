/*
 * Asks for the received invitations when enabled and shows a row for each. A refusal removes the
 * team's row; an agreement closes the window, after opening the party window for a doubleZone
 * team. If joining fails, the row stored in CurOptionItem tells which team to drop.
 */
namespace Fernreach.Client.Social.Invitations.Teams;

/// <summary>The team invitations that the player has received.</summary>
public sealed class JxBeInviteWin : ListeningPopup
{
    /// <summary>
    /// Seconds from the accepted reply until the party window opens.
    /// </summary>
    private const float PartyWindowDelay = 0.2f;

    private static JxBeInviteWin? instance;

    [Bound]
    private SceneObject Item = null!,
        NullTip = null!;

    [Bound]
    private Grid ItemGrid = null!;

    private readonly List<JxBeInviteItem> m_curBeInviteList = [];
    private JxBeInviteItem? m_curOptionItem;

    /// <summary>The row that was agreed to last.</summary>
    public JxBeInviteItem? CurOptionItem
    {
        get => m_curOptionItem;
        set => m_curOptionItem = value;
    }

    public static JxBeInviteWin? GetCurInstance() => instance.OrNull();

    public static SceneObject? CreateWin() => ResourceMgr.CreateUiPrefab("BeInviteWin");

    public void Init(List<TeamInfo> teams)
    {
        // The scene rows and the list are rebuilt together, since RefuseBack reads the teams back
        // from the list.
        ItemGrid.Object.DestroyChildren();
        m_curBeInviteList.Clear();
        foreach (var (index, team) in teams.Index())
        {
            m_curBeInviteList.Add(ItemGrid.AddRow(Item, $"invites{index}").Require<JxBeInviteItem>());
            m_curBeInviteList[^1].Init(team);
        }
        NullTip.SetActive(teams.Count == 0);
    }

    /// <summary>
    /// Refusing team 7 out of 4, 7 and 9 rebuilds the rows for 4 and 9. The teams are copied into a
    /// new list before the call, because Init clears the one they are read from.
    /// </summary>
    public void RefuseBack(int teamId) =>
        Init([.. m_curBeInviteList.Select(row => row.CurData).Where(team => team.id != teamId)]);

    protected override void OnCreate() => instance = this;

    protected override void OnEnable()
    {
        base.OnEnable();
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEAM_BE_INVITE_LIST_251020);
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_TEAM_BE_INVITE_LIST_251020 when msg.Accept(out TeamInvitedListSC list):
                Init(list.info);
                break;
            case ProtocolId.E_TEAM_REFUSE_INVITE_251025 when msg.Accept(out RefuseInviteSC refused):
                RefuseBack(refused.teamId);
                break;
            case ProtocolId.E_TEAM_RECEIVE_INVITE_251021:
                // Accept is tested inside the case, not in a guard as above, so that a failed
                // reply is handled too.
                if (!msg.Accept(out TeamAcceptInvitedSC joined))
                    AgreeInviteError();
                else if (joined.doubleZone)
                    CallLater(OpenParty, PartyWindowDelay);
                else
                    AgreeInvite();
                break;
        }
    }

    private void AgreeInviteError()
    {
        // The id comes from the remembered row, as a failed reply is not read for one. Without
        // such a row the list stays as it is.
        if (CurOptionItem.OrNull() is { } row)
            RefuseBack(row.CurData.id);
    }

    private void OpenParty()
    {
        // The party window is opened before this one closes.
        JxTeamInfoPanel.CreateWin();
        AgreeInvite();
    }

    private void AgreeInvite() => F_Close();
}
