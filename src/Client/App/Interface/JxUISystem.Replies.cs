/*
 * Turns guild replies into state on the data hub and the player, and raises the guild mark. Init
 * registers OnSystemShopResp for replies, so this works with the guild window closed. A reply goes
 * through OnGuildMessage first and is then passed to MessageCases.
 */
namespace Fernreach.Client.App.Interface;

// The replies that concern the guild.
public partial class JxUISystem
{
    private const int ApplicationNotice = 1;
    private const int AdmissionNotice = 2;

    public readonly Vip m_Vip = new();

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    private static bool IsGuildOfficer => Hub.m_AllianceInfo.postion >= 1;

    /// <summary>
    /// Keys are list positions, since Count is read before the row goes in: rows A and B end up
    /// under 0 and 1. The table object stays the same, so holders of it see the new rows.
    /// </summary>
    public static void Refill<T>(Dictionary<int, T> table, List<T> rows)
    {
        table.Clear();
        rows.ForEach(row => table[table.Count] = row);
    }

    private void OnSystemShopResp(RspMsgCntx msg)
    {
        OnGuildMessage(msg);
        MessageCases<JxUISystem>.Run(this, msg);
    }

    private void OnGuildMessage(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_GUILD_MSG_9000 when msg.Accept(out AllianceInfo guild):
                // The guild must be stored first, because IsGuildOfficer reads it from the hub.
                JxPlayer.sharedInstance.SetGuildInfo(Hub.m_AllianceInfo = guild);
                if (guild.allianceId != 0 && IsGuildOfficer)
                    SetResp(GuildRecharge);
                SetResp(WheelRecharge);
                break;
            case ProtocolId.E_RECHARGE_GUILD_MSG_9007
                when msg.Accept(out ApplyForAllianceListSC applications) && applications.items.Count > 0:
                MarkApplications();
                break;
            case ProtocolId.E_RECHARGE_GUILD_MSG_9016 when msg.Accept(out AllianceNoticeSC notice):
                if (notice.noticeType == ApplicationNotice)
                    MarkApplications();
                else if (notice.noticeType == AdmissionNotice)
                    Hub.m_AllianceInfo.allianceId = notice.targetId;
                break;
            // With the guild window under the holder, the reply is not taken into the hub here.
            case ProtocolId.E_RECHARGE_GUILD_MSG_9028
                when msg.Accept(out AllianceResearchInfoSC research) && WindowNamed("JxGuild") == null:
                Hub.m_AllianceResearchInfoSC = research;
                break;
            case ProtocolId.E_EGG_FRIEND_251028 when msg.Accept(out GetSceneVisiblePlayersSC crowd):
                PlayerSettings.OnPlayerAmount(crowd);
                break;
            case ProtocolId.E_DEVICE_POTENTIA_22004:
                msg.Accept();
                break;
        }
    }

    public SceneObject? WindowNamed(string name) => parentTran.OrNull()?.Find(name);

    /// <summary>
    /// The "or" keeps a mark that is already set, even if the player is no officer now; ResetData
    /// takes it away.
    /// </summary>
    private void MarkApplications() => m_guildRed |= IsGuildOfficer;
}
