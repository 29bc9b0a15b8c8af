namespace Fernreach.Client.App.Interface;

// The replies that concern the guild, and the red dots that the features' cases light.
public partial class JxUISystem
{
    private const int ApplicationNotice = 1;
    private const int AdmissionNotice = 2;

    public static readonly CityDot ActivityDot = new(RenPointStyle.E_REDPOINT_ACTIVITYING, 3, new(3, -17, 0));
    private static readonly CityDot GuildDot = new(RenPointStyle.E_REDPOINT_GUILD, 4, new(37, 23, 0));

    public readonly Vip m_Vip = new();

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    private static bool IsGuildOfficer => Hub.m_AllianceInfo.postion >= 1;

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

    public void Light(CityDot dot) =>
        JxSetRedPoint
            .GetInstance()
            .SetCityRedPoint(dot.Style, m_PointTran[dot.Anchor].OrNull(), dot.Offset.X, dot.Offset.Y, 0);

    public void LightIfShown(CityDot dot)
    {
        if (m_PointTran[dot.Anchor].OrNull() is { IsActive: true })
            Light(dot);
    }

    private void MarkApplications()
    {
        if (!IsGuildOfficer)
            return;
        m_guildRed = true;
        LightIfShown(GuildDot);
    }

    /// <summary>A red dot of the main screen; the anchor is a place in <see cref="m_PointTran"/>.</summary>
    public sealed record CityDot(RenPointStyle Style, int Anchor, Vector3 Offset);
}
