/*
 * Wires two taps in OnCreate: Shrink flips m_isShrink and plays the tween in that direction, and
 * OpenTeamTab unlocks the team toggle once the player's level suffices.
 */
namespace Fernreach.Client.World.City;

/// <summary>The frame of the main screen's task panel: it slides away, and its team tab opens at a level.</summary>
public sealed class JxRightMainUi : Component
{
    public Toggle? m_toggleTeam;

    [Bound]
    private SceneObject m_shrinkBtn = null!,
        m_shrinkSprite = null!;

    [Bound]
    private PositionTween m_tweenPos = null!;
    private bool m_isShrink;

    protected override void OnCreate()
    {
        m_shrinkBtn.OnClick(Shrink);
        m_toggleTeam?.OnClick(OpenTeamTab);
        // Being disabled marks the tab as locked; OpenTeamTab acts only in that state and returns
        // at once after the unlocking.
        m_toggleTeam?.Enabled = false;
        this.WhileAlive.AddReplies(NetworkProc);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6503)
            msg.Accept();
    }

    private void Shrink()
    {
        m_isShrink = !m_isShrink;
        m_tweenPos.Play(m_isShrink);
        m_shrinkSprite.LocalEulerAngles = new(0, m_isShrink ? 180 : 0, 0);
    }

    private void OpenTeamTab()
    {
        if (m_toggleTeam is not { Enabled: false })
            return;
        var rows = JxPersonalityDataMgr.SharedInstance.Data.m_localSystemActiveInfoList;
        // Without a row for the function the level is 0, which lets everybody in.
        int level = rows.Find(row => row.m_systemType == (int)SystemType.E_DOUBLE_DUP)?.m_activeAccountLv ?? 0;
        if (JxPlayer.sharedInstance.GetLv() >= level)
            (m_toggleTeam.Enabled, m_toggleTeam.Value) = (true, true);
        else
            JxPopupWindow.ShowText("ACTIVITY_TITLE_586", level);
    }
}
