namespace Fernreach.Client.Modes.Tower;

/// <summary>How often the tower may be begun anew today, also for somebody who has not looked at it yet.</summary>
public static class TowerResets
{
    private static (int Used, DateTime Day) _told;

    public static int Left =>
        JxVipLocalDataMgr.GetInstance().GetVipChamResetTime(JxPlayer.sharedInstance.GetVipLv())
        - (_told.Day == Today ? _told.Used : 0);

    private static DateTime Today => JxServerTime.getInstance().GetServerDateTime().Date;

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        if (msg.msgType is ProtocolId.E_CHAMPION_INFO_2501 or ProtocolId.E_CHAMPION_RESET_2506 && msg.Ok)
            _told = (msg.Read<GetChampionInfoSC>().leftRestTimes, Today);
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => _told = default;
}
