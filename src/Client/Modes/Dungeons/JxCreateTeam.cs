/*
 * Sets the level limit and secrecy of a party, either a new one or the captain's existing one.
 * Create fills the dialog and fixes its mode, StepLevel keeps the level within bounds, and
 * CreateBtnClick chooses the request by that mode. NetworkProc closes the dialog once either
 * request is accepted.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The terms of a party: the level that it asks for, and whether strangers may apply.</summary>
public sealed class JxCreateTeam : ListeningPopup
{
    [Bound]
    private Label _target = null!,
        _levelLabel = null!,
        _deedLabel = null!;

    [Bound]
    private Toggle _secret = null!;

    private int _difficulty,
        _levelLimit;
    private bool _isChange;

    public static void Create(int difficulty, bool isChange)
    {
        var dialog = ResourceMgr.CreateUiPrefab<JxCreateTeam>("CreateTeam");
        (dialog._difficulty, dialog._isChange) = (difficulty, isChange);
        // A temporary TeamInfo is enough here, because TargetOf reads nothing from it but the
        // difficulty.
        dialog._target.Text = DungeonViews.TargetOf(new() { diff = difficulty });
        dialog._deedLabel.Key = isChange ? "TEAM_CHANGE" : "TEAM_CREATE";
        // A new party starts out open to strangers; a change starts from the setting last
        // accepted.
        dialog._secret.Value = isChange && JxTeamDataMgr.Instance.IsSecret;
        // Without a party the level starts at the opening level, which is also the lowest that
        // StepLevel allows.
        dialog.SetLevel(JxTeamDataMgr.Instance.Party?.levelLimit ?? DungeonViews.OpeningLevel);
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (
            msg.msgType is ProtocolId.E_TEAM_CREATE_251013 or ProtocolId.E_TEAM_DUP_CHANGE_COMFIRM_251060
            && msg.Accept()
        )
        {
            // Remembered only on acceptance, so a refused request leaves the stored setting as it
            // was.
            JxTeamDataMgr.Instance.IsSecret = _secret.Value;
            F_Close();
        }
    }

    private void SetLevel(int level) => (_levelLimit, _levelLabel.Text) = (level, $"{level}");

    private void StepLevel(int step)
    {
        // The sum is tested before it is applied, and a step too far is refused whole, not
        // shortened: with a minimum of 30, a step of -5 from 32 leaves 32. Both bounds themselves
        // are allowed.
        if (_levelLimit + step < DungeonViews.OpeningLevel)
            JxPopupWindow.ShowText("TEAM_CANT_LOW_LEAVE");
        else if (_levelLimit + step > JxUtils.ParseInt(Localization.Get("TEAM_CREATE_TOP_LEAVE")))
            JxPopupWindow.ShowText("TEAM_CREATE_TOP_LEAVE_TIP");
        else
            SetLevel(_levelLimit + step);
    }

    private void CreateBtnClick()
    {
        if (_isChange)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_TEAM_DUP_CHANGE_COMFIRM_251060,
                new TeamMasterChangeCS
                {
                    checkPointId = DungeonRules.AreaId,
                    diff = _difficulty,
                    levelLimit = _levelLimit,
                    secret = _secret.Value,
                }
            );
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_TEAM_CREATE_251013,
                new TeamCreateCS
                {
                    checkPointId = DungeonRules.AreaId,
                    diff = _difficulty,
                    levelLimit = _levelLimit,
                    secret = _secret.Value,
                }
            );
    }
}
