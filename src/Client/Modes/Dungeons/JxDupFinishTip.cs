/*
 * Puts the question of an early end to both partners, with different words and buttons for captain
 * and mate. The buttons only send requests. A reply that declines closes the window through
 * NetworkProc, while one that agrees leaves it open.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The captain would like to end the run early. The mate is asked, and the captain may leave without an answer.</summary>
public sealed class JxDupFinishTip : Component
{
    [Bound]
    private Label _question = null!;

    [Bound]
    private SceneObject _captainsButtons = null!,
        _matesButtons = null!;

    /// <summary>
    /// Keeps NetworkProc from announcing a refusal to the player who has already answered.
    /// </summary>
    private bool _hasAnswered;

    private static JxTeamDataMgr Team => JxTeamDataMgr.Instance;

    public static void Create() => ResourceMgr.CreateUiPrefab("DupFinishTip");

    protected override void OnCreate()
    {
        this.WhileAlive.AddReplies(NetworkProc);
        _question.Text = Localization.Format(
            Team.IsCaptain ? "TEAM_EXIT_DUP_TIP1" : "TEAM_EXIT_DUP_TIP2",
            Team.Partner?.name ?? ""
        );
        (_captainsButtons.IsActive, _matesButtons.IsActive) = (Team.IsCaptain, !Team.IsCaptain);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        if (
            msg.msgType != ProtocolId.E_DUP_FINISH_TIP_251055
            || !msg.Accept(out DoubleZoneFinishConfirmSC answer)
            || answer.finish
        )
            return;
        // Without an answer of one's own, the end was stopped by the other side: the captain reads
        // that it was refused, the mate that it was called off.
        if (!_hasAnswered)
            JxPopupWindow.ShowText(Team.IsCaptain ? "DUP_END_REFUSED" : "DUP_END_CALLED_OFF", Team.Partner?.name ?? "");
        Object.Destroy();
    }

    private void Answer(bool agrees)
    {
        // Set before sending, so the reply already finds it.
        _hasAnswered = true;
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_DUP_FINISH_TIP_251055,
            new DoubleZoneFinishConfirmCS { confirm = agrees }
        );
    }

    private void LeaveNow() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_DUP_IMMEDIATE_251066);
}
