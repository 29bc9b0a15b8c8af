/*
 * Applies the player's record, VIP data and guild war state when GlobalNetworkProc passes a server
 * message on. A guild war message replaces the shared record, broadcasts what follows from it and
 * restarts a countdown in steps of one second. The time left is kept in m_gulidOverTime and not in
 * the routine, so ResumeGulidTime can go on from where a stopped countdown stood.
 */
namespace Fernreach.Client.App;

// Keeps the player's own record and the guild war in step with the server.
public partial class JxAppManager
{
    private const int GuildWarOpen = 1;

    private static readonly Wait m_gulidOverTimeSecond = Wait.Seconds(1f);

    private static GuildWarPointInfoSC GuildWar => JxUIDataMgr.Instance.m_gulidWarPetData;

    private static IEnumerator GulidTimeGo()
    {
        // The count drops before it is tested: a surplusTime of 3 waits at 2 and at 1 and ends at
        // 0, after two waits.
        while (--m_gulidOverTime >= 1 && GuildWar.isOpen != 0)
            yield return m_gulidOverTimeSecond;
    }

    private void PlayerDataProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_CREATE_PLAYER_1002 when msg.Ok:
                JxPlayer.sharedInstance.SetPlayerData(msg.Read<PlayerSC>());
                if (m_isCreateRole)
                    CreationRuleMgr.GetInstance()?.CreationPlayTwo(Send1005Msg);
                else
                    Send1005Msg();
                break;
            case ProtocolId.E_RECHARGE_Vip_MSG_7401 when msg.Ok:
                JxPlayer.sharedInstance.SetVipInfo(msg.Read<GetVipInfoSC>());
                if (isFirstEnterGame)
                    JxAndroidSdkMgr.SdkSubmitExtendData();
                isFirstEnterGame = false;
                break;
        }
    }

    private void GuildWarProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GULID_WAR_251110 when msg.Accept(out GuildWarPointInfoSC war):
                UpdateGuildWar(war);
                break;
        }
    }

    private void UpdateGuildWar(GuildWarPointInfoSC war)
    {
        // This must be read before the next line replaces the record, or opening and closing could
        // no longer be told from a repeated message.
        var wasOpen = GuildWar.isOpen == GuildWarOpen;
        JxUIDataMgr.Instance.m_gulidWarPetData = war;
        if (wasOpen && war.isOpen == 0)
            Messenger.Broadcast(JxMacro.E_GULID_WAR_OPEN, 0);
        Messenger.Broadcast(JxMacro.E_GULID_WAR_TIME, war.surplusTime);
        if (!wasOpen && war.isOpen == GuildWarOpen)
            JxSceneMgr.Instance.OrNull()?.InitGulidWarEnemy();

        StopRoutine(GulidTimeGo);
        if (war is not { surplusTime: >= 1, isOpen: GuildWarOpen })
            return;
        m_gulidOverTime = war.surplusTime;
        StartRoutine(GulidTimeGo);
    }

    /// <summary>Restarts the guild war's countdown if the war is open and has time left.</summary>
    private void ResumeGulidTime()
    {
        if (m_gulidOverTime < 1 || GuildWar.isOpen != GuildWarOpen)
            return;
        StopRoutine(GulidTimeGo);
        StartRoutine(GulidTimeGo);
    }
}
