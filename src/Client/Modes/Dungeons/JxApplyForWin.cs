/*
 * Lists the applicants held in JxTeamDataMgr and redraws them whenever the store reports a change.
 * Opening the window requests the list; agreeing to somebody closes it, while a refusal only takes
 * that player out of the store.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The players who have applied to the captain's party.</summary>
public sealed class JxApplyForWin : JxUIWindow
{
    [Bound]
    private Grid _rows = null!;

    [Bound]
    private SceneObject _row = null!,
        _emptyTip = null!;

    private static JxTeamDataMgr Store => JxTeamDataMgr.Instance;

    protected override void OnEnable()
    {
        // Both listeners are attached before the request goes out, so its answer finds them ready.
        // OnDisable has to undo this subscription, or the store would go on calling a disabled
        // window.
        Store.Changed += ShowApplicants;
        this.WhileEnabled.AddReplies(NetworkProc);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEAM_APPLYFOR_LIST_251015);
    }

    protected override void OnDisable() => Store.Changed -= ShowApplicants;

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_TEAM_APPLY_AGREEN_251016 when msg.Accept():
                CloseThisWindow();
                break;
            case ProtocolId.E_TEAM_REFUSE_APPLY_251026 when msg.Accept(out RefuseApplySC refused):
                // Filters the store and not the rows, so that the list shown stays a plain copy of
                // the store.
                Store.SetApplicants(Store.Applicants.FindAll(applicant => applicant.id != refused.id));
                break;
            // Somebody who was invited has come, and waits in the party's window.
            case ProtocolId.E_TEAM_INFO_251012 when Store.Partner != null:
                CloseThisWindow();
                break;
        }
    }

    private void ShowApplicants()
    {
        // Old rows go first, since all applicants are added anew and would otherwise appear twice.
        _rows.Object.DestroyChildren();
        foreach (var (index, applicant) in Store.Applicants.Index())
            _rows.AddRow(_row, $"applicant{index}").Require<JxApplyForItem>().Init(applicant);
        _emptyTip.SetActive(Store.Applicants.Count == 0);
    }
}
