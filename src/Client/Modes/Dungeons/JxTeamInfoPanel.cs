/*
 * Shows the party kept in JxTeamDataMgr and sends the player's wishes about it to the server.
 * Clicks do not alter the party here: a request goes out, and the window is drawn anew when the
 * store raises Changed. While the store has no party, the window shows the waiting view of an
 * applicant, and a refusal closes it.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The party's window, in which it gathers and sets out. An applicant waits here for the answer.</summary>
public sealed class JxTeamInfoPanel : JxUIWindow
{
    [Bound]
    private PartyMemberView _captain = null!,
        _mate = null!;

    [Bound]
    private Label _target = null!,
        _adventureLabel = null!;

    [Bound]
    private Sprite _readyMark = null!;

    [Bound]
    private SceneObject _party = null!,
        _waiting = null!,
        _freePlace = null!,
        _changingNotice = null!,
        _applicantsDot = null!;

    [Bound]
    private List<SceneObject> _captainsButtons = [];

    private static JxTeamDataMgr Store => JxTeamDataMgr.Instance;

    public static JxTeamInfoPanel? CreateWin() =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_TEAM_INFO_WIN)?.Get<JxTeamInfoPanel>();

    /// <summary>Closes the window, and tells the player why.</summary>
    public static void Dismiss(string reasonKey, params object?[] values)
    {
        Attention.InPassing(() => JxPopupWindow.ShowText(reasonKey, values));
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_TEAM_INFO_WIN);
    }

    protected override void OnEnable()
    {
        Store.Changed += Show;
        this.WhileEnabled.AddReplies(NetworkProc);
        // Changed reports later changes only, so the present state has to be drawn once by hand.
        Show();
    }

    protected override void OnDisable()
    {
        // The store is a singleton and can outlive this window, so a handler left behind would go
        // on drawing into it.
        Store.Changed -= Show;
        // The party may set out, or end, while its member thinks about leaving.
        if (JxQueryWindow.IsAsking(Leave))
            JxQueryWindow.HideWindowProc();
    }

    private void Show()
    {
        _waiting.SetActive(Store.Party == null);
        _party.SetActive(Store.Party != null);
        if (Store.Party is not { } party)
            return;
        _target.Text = DungeonViews.TargetOf(party);
        // The first player takes the captain's place and the second the mate's. A party of one
        // gives a null mate and shows the free place instead.
        _captain.Show(party.players[0]);
        var mate = party.players.ElementAtOrDefault(1);
        _freePlace.SetActive(mate == null);
        _mate.SetActive(mate != null);
        if (mate != null)
            _mate.Show(mate);
        _readyMark.SpriteName = Store.IsMateReady ? "prepare" : "unPrepare";
        _captainsButtons.ForEach(button => button.SetActive(Store.IsCaptain));
        _applicantsDot.SetActive(Store.Applicants.Count > 0);
        // The label must match what AdvenBtnClick does: the captain sets out, while a mate toggles
        // between ready and not ready.
        _adventureLabel.Key =
            Store.IsCaptain ? "TEAM_SET_OUT"
            : Store.IsMateReady ? "TEAM_ADVEN_CANCEL"
            : "TEAM_ADVEN_BEGIN";
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_TEMA_DUP_CHANGE_251059 when msg.Accept(out TeamMasterChangeStatusSC change):
                // Show leaves this notice alone, so it stays until a reply with a false status
                // arrives.
                _changingNotice.SetActive(change.status && !Store.IsCaptain);
                break;
            case ProtocolId.E_TEAM_REFUSE_APPLY_251026 when msg.Ok && Store.Party == null:
                Dismiss("TEAM_APPLY_REFUSED");
                break;
        }
    }

    /// <summary>A party that has set out goes on without its window; any other is left with it, which is asked about first.</summary>
    private void CloseBtnClick()
    {
        if (Store.Party is { start: true })
            CloseThisWindow();
        else if (Store.Party == null)
            Leave();
        else
            Store.AskToLeave(Leave);
    }

    /// <summary>
    /// Kept as a named method because OnDisable recognises the open question by this very delegate;
    /// a lambda passed to AskToLeave would not be equal to it.
    /// </summary>
    private void Leave()
    {
        Store.Leave();
        CloseThisWindow();
    }

    private void InviteBtnClick() => JxInviteWin.CreateWin();

    private void ApplicantsBtnClick() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_APPLY_TEAM_WIN);

    private void ChangeBtnClick()
    {
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_TEMA_DUP_CHANGE_251059,
            new TeamMasterChangeStatusCS { status = true }
        );
        JxCreateTeamPanel.CreateForChange();
    }

    private void KickBtnClick()
    {
        if (Store.Partner is { } mate)
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEAM_KICK_OFF_251022, new TeamKickOffCS { id = mate.id });
        else
            JxPopupWindow.ShowText("TEAM_NO_KICKOUT_PLAYER");
    }

    private void AdvenBtnClick()
    {
        // A mate sends the opposite of the present state, so a ready mate sends confirm = false.
        // The captain needs first a partner and then that partner's readiness, and each lack has
        // its own message.
        if (!Store.IsCaptain)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_TEAM_MEMBER_READY_251058,
                new TeamMateReadyCS { confirm = !Store.IsMateReady }
            );
        else if (Store.Partner == null)
            JxPopupWindow.ShowText("TEAM_CANT_BEGIN_TIP1");
        else if (!Store.IsMateReady)
            JxPopupWindow.ShowText("TEAM_CANT_BEGIN_TIP2");
        else
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_DUP_ENTER_251035, new DoubleZoneEnterCS());
    }
}
