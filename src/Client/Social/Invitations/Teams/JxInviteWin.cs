/*
 * Lists friends and guild members in two grids and lets each row send its own invitation. Enabling
 * the window subscribes to replies and asks for the list; the reply reaches Init, which rebuilds
 * both grids and the flat list of rows. A successful invitation reply is matched to a row by
 * player id, and the window closes once the party has more than one player.
 */
namespace Fernreach.Client.Social.Invitations.Teams;

/// <summary>The friends and guild members whom the player can call into their party.</summary>
public sealed class JxInviteWin : JxUIWindow
{
    [Bound]
    private SceneObject NullTip = null!,
        FriendItem = null!,
        GuildItem = null!;

    [Bound]
    private Grid FriendItemGrid = null!,
        GuildItemGrid = null!;

    private readonly List<JxInviteItem> m_inviteItemList = [];
    private TeamInvitePlayerListSC? m_data;

    public static SceneObject? CreateWin() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_INVITE_WIN);

    public void Init(TeamInvitePlayerListSC list)
    {
        m_data = list;
        // Both calls of Fill append to this one list, so it is emptied here, once, and not inside
        // Fill.
        m_inviteItemList.Clear();
        Fill(FriendItemGrid, FriendItem, list.friendInfos, "firendItem");
        Fill(GuildItemGrid, GuildItem, list.guildInfos, "guildItem");
        // The two tabs share one NullTip. Passing each grid's visibility lets the one on show set
        // the text, while the hidden one leaves it alone.
        OnFriendListValue(FriendItemGrid.Object.IsActiveInHierarchy);
        OnGuildListValue(GuildItemGrid.Object.IsActiveInHierarchy);
    }

    public void UpdatePlayerInfo(TeamInviteSC invited) =>
        m_inviteItemList.Find(row => row.CurData.player?.id == invited.id)?.SetInviteState(true);

    protected override void OnEnable()
    {
        // Subscribing comes before the request, so that its reply finds a listener.
        this.WhileEnabled.AddReplies(NetworkProc);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEAM_INVITE_PLAYER_LIST_251017);
    }

    private void Fill(Grid grid, SceneObject pattern, List<TeamInviteInfo> players, string rowName)
    {
        grid.Object.DestroyChildren();
        foreach (var (index, player) in players.Index())
        {
            m_inviteItemList.Add(grid.AddRow(pattern, $"{rowName}{index}").Require<JxInviteItem>());
            m_inviteItemList[^1].Init(player);
        }
    }

    private void OnFriendListValue(bool isOn)
    {
        if (isOn)
            ShowTip(m_data?.friendInfos, "TEAM_INVITE_FRIEND_TIP");
    }

    private void OnGuildListValue(bool isOn)
    {
        if (isOn)
            ShowTip(m_data?.guildInfos, "TEAM_INVITE_GUILD_TIP");
    }

    /// <summary>Says so if the list on show is empty.</summary>
    private void ShowTip(List<TeamInviteInfo>? players, string key)
    {
        // A null list does not match the empty pattern, so the tip stays hidden until a list has
        // arrived and proved to have no entries.
        NullTip.SetActive(players is []);
        NullTip.GetInChildren<Label>(true)!.Key = key;
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_TEAM_INVITE_PLAYER_LIST_251017 when msg.Accept(out TeamInvitePlayerListSC list):
                Init(list);
                break;
            case ProtocolId.E_TEAM_INVITE_SOME_ONE_251018 when msg.Ok:
                UpdatePlayerInfo(msg.Read<TeamInviteSC>());
                break;
            // Whoever was invited has come, and the party that lies under this window shows them.
            case ProtocolId.E_TEAM_INFO_251012 when JxTeamDataMgr.Instance.TeamInfoSC?.info is { players.Count: > 1 }:
                CloseThisWindow();
                break;
        }
    }
}
