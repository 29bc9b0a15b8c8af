namespace Fernreach.Client.Modes.Bosses;

/// <summary>Leads to the challenge modes, and counts the attempts at the kings.</summary>
public sealed class JxActivityMgr() : JxBaseUIMgr("JxActivity")
{
    public const int AdventuresStyle = 1;
    private const int HallsStyle = 3,
        RingsStyle = 7;

    /// <summary>The battles against kings that the VIP level allows each day.</summary>
    public int m_DrogTimes;

    /// <summary>How many of them cost nothing.</summary>
    public int m_DragonfreeTimes;
    public DragonDate1 m_DragonDate1 = new();

    /// <summary>Runs once, when the window is next closed from here.</summary>
    public Callback? m_ActivityBack;

    private static JxVipLocalDataMgr Vip => JxVipLocalDataMgr.GetInstance();

    public void CloseUI()
    {
        JxUISystem.Instance.DelUI(JxGlobalConst.UI_NAME_ACTIVITY);
        var back = m_ActivityBack;
        m_ActivityBack = null;
        back?.Invoke();
    }

    public void InitVipData() =>
        m_DrogTimes = Vip.GetVipPrivilegeInfo(JxPlayer.sharedInstance.GetVipLv())?.m_fourKingsRaidTimes ?? 0;

    public void InitFourKingData() =>
        m_DragonfreeTimes = Vip.m_vipTimeToPriceList.TakeWhile(row => row.m_fourKingsRaidPrice < 1).Count();

    /// <param name="str">The title of the adventure page.</param>
    public void GoPveGame(string str, int OpenStyle)
    {
        if (OpenStyle == AdventuresStyle)
        {
            if (JxUISystem.Instance.WindowNamed(JxGlobalConst.UI_NAME_ACTIVITY) == null)
                JxUISystem.Instance.ShowUI(JxGlobalConst.UI_NAME_ACTIVITY);
            JxUISystem.Instance.WindowNamed(JxGlobalConst.UI_NAME_ACTIVITY)?.Require<JxEnterWinPVE>().SetTitle(str);
            return;
        }
        CloseUI();
        if (OpenStyle == HallsStyle)
            JxPVPRoadMuseumWindow.Create();
        else if (OpenStyle == RingsStyle)
            JxFriendFightWindow.CtrateRingWindow();
    }

    public void OnActivityResp(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_RECHARGE_ACTIVITY_MSG_1241 || !msg.Accept(out GetDragonRaidInfoSC raids))
            return;
        m_DragonDate1.Set(raids);
        JxUISystem.Instance.m_bEnterDragon = false;
    }
}
