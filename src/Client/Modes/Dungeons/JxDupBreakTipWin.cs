namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The partner has lost contact. The player may wait for a while, or give the run up.</summary>
public sealed class JxDupBreakTipWin : CountdownPopup
{
    [Bound]
    private Label _notice = null!;

    protected override string SecondsKey => "DUP_BREAK_WAIT_NUM";

    public static JxDupBreakTipWin CreateWin() => ResourceMgr.CreateUiPrefab<JxDupBreakTipWin>("DupBreakTipWin");

    protected override void OnCreate() =>
        _notice.Text = Localization.Format("DUP_BREAK_TIP", JxTeamDataMgr.Instance.Partner?.name ?? "");

    protected override void OnTimeUp() => Exit(false);

    private void Exit(bool isByChoice) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEAM_DISSOLVE_251023, new TeamOverCS { escape = isByChoice });
}
