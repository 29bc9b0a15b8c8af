/*
 * Shows one team's invitation and sends the player's answer. Neither button changes the row:
 * JxBeInviteWin hears the replies and rebuilds or closes its list.
 */
namespace Fernreach.Client.Social.Invitations.Teams;

/// <summary>A team that has invited the player, shown by its first member.</summary>
public sealed class JxBeInviteItem : Component
{
    private const int PairTeam = 1;

    [Bound]
    private Sprite Icon = null!;

    [Bound]
    private Label LbName = null!,
        LbLevel = null!,
        LbTeamName = null!;

    public TeamInfo CurData { get; private set; } = new();

    /// <summary>
    /// A team of type 1 gets a fixed text. Any other is named after the area of its checkPointId,
    /// or gives null if there is no such area.
    /// </summary>
    public static string? GoalOf(TeamInfo team) =>
        team.type == PairTeam
            ? Localization.Get("DOUBLE_BATTLE_TIP")
            : JxSceneDataMgr.SharedInstance.GetAreaInfo(team.checkPointId)?.m_areaName;

    public void Init(TeamInfo team)
    {
        CurData = team;
        // A team without players is shown with an empty member, so the row can still be filled.
        var first = team.players.FirstOrDefault() ?? new();
        Icon.ShowPortrait(first.icon);
        (LbName.Text, LbLevel.Text) = (first.name, $"Lv.{first.level}");
        LbTeamName.Text = GoalOf(team);
    }

    private void RefuseBtnClick() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_TEAM_REFUSE_INVITE_251025,
            new RefuseInviteCS { teamId = CurData.id }
        );

    private void AgreenBtnClick()
    {
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_TEAM_RECEIVE_INVITE_251021,
            new TeamAcceptInvitedCS { id = CurData.id }
        );
        // The window needs this row to drop it if joining fails. With no window open, nothing is
        // stored.
        JxBeInviteWin.GetCurInstance()?.CurOptionItem = this;
    }
}
