/*
 * Stores replies about the shop, teams, guild and activities in the data hub, and lights the red
 * dots that follow from them. Init registers OnSystemShopResp, which offers each reply to four
 * handlers; each picks its cases by message type and skips a reply that Accept refuses. Flags such
 * as m_guildRed hold what a dot should say, while Light and LightIfShown draw it on an anchor of
 * the main screen. Some replies are left alone while the window they concern exists.
 */
namespace Fernreach.Client.App.Interface;

// The replies that concern the shop, the teams and the guild, whether or not their windows are open.
public partial class JxUISystem
{
    private const string WheelName = "JxluckWheel";
    private const int WheelNotice = 100;
    /// <summary>
    /// AddWheelNews keeps this many lines of each kind; one more pushes out the oldest.
    /// </summary>
    private const int OwnWheelLines = 10;
    private const int OtherWheelLines = 27;
    private const int ApplicationNotice = 1;
    private const int AdmissionNotice = 2;

    /// <summary>
    /// Light indexes m_PointTran with the second value, so places 3, 4, 5 and 7 must exist by the
    /// time these dots are lit.
    /// </summary>
    private static readonly CityDot ActivityDot = new(RenPointStyle.E_REDPOINT_ACTIVITYING, 3, new(3, -17, 0));
    private static readonly CityDot GuildDot = new(RenPointStyle.E_REDPOINT_GUILD, 4, new(37, 23, 0));
    private static readonly CityDot VipGiftDot = new(RenPointStyle.E_REDPOINT_VIPGIFT, 5, new(23, 12, 0));
    private static readonly CityDot WelfareDot = new(RenPointStyle.E_REDPOINT_WEAR, 7, new(25, 20, 0));

    public readonly Vip m_Vip = new();

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    private static bool IsGuildOfficer => Hub.m_AllianceInfo.postion >= 1;

    /// <summary>
    /// Gives each row its list position as key: the table is empty at first, so the first row goes
    /// under 0 and the second under 1. An empty list leaves an empty table.
    /// </summary>
    private static void Refill<T>(Dictionary<int, T> table, List<T> rows)
    {
        table.Clear();
        rows.ForEach(row => table[table.Count] = row);
    }

    private static void StoreFormation(Formation formation)
    {
        // The type decides which team the text belongs to. A type without a case here, such as 4,
        // yields null and the formation is ignored.
        Action<string?>? store = formation.type switch
        {
            1 => StorePve,
            2 => StorePvp,
            3 => Hub.SetFormationPVP2,
            5 => text => Hub.SetDaoGuanFormationPVP(text, Formationtype.FORMATION_PVP_ROAD_MUSEUM),
            6 => Hub.F_SetRoyalTeam,
            7 => Hub.F_SetTeamPVP,
            8 => Hub.F_SetTeamPVE,
            9 => Hub.F_SetRoyalSDTeam,
            10 => Hub.SetFormationAnimat,
            11 => Hub.SetFormationGulidWar,
            _ => null,
        };
        store?.Invoke(formation.info);

        static void StorePve(string? text)
        {
            // The raw text and the parsed team are both in place before the broadcast, so that
            // listeners do not read the old team.
            Hub.SetFormationPVE(text);
            JxTeamsData.SharedInstance.ParseFormationInfo(JxTeamsData.SharedInstance.m_pveTeamInfo, text);
            Messenger.Broadcast(JxMacro.CST_UPDATE_TEAM_FORMATION);
        }

        static void StorePvp(string? text)
        {
            Hub.SetFormationPVP(text);
            JxTeamsData.SharedInstance.ParseFormationInfo(JxTeamsData.SharedInstance.m_pvpTeamInfo, text);
        }
    }

    private static void StoreFetters(GroupsInfoSC fetters)
    {
        // Groups are merged by id, so those missing from this reply stay. The card list is then
        // rebuilt from all known groups; ids without a card drop out at OfType, and a card in two
        // groups is listed twice.
        fetters.groups.ForEach(group => Hub.m_FettersData[group.groupId] = group);
        Hub.m_FettersCard.Clear();
        Hub.m_FettersCard.AddRange(
            Hub.m_FettersData.Values.SelectMany(group => FormationText.Members(group.info))
                .Select(id => JxCharacterDataMgr.SharedInstance.GetPbCard(id))
                .OfType<Card>()
        );
    }

    /// <summary>
    /// No message type is named in more than one handler, so the order of these calls does not
    /// decide who acts on a reply.
    /// </summary>
    private void OnSystemShopResp(RspMsgCntx msg)
    {
        OnGuildMessage(msg);
        OnMallMessage(msg);
        OnTeamMessage(msg);
        OnActivityMessage(msg);
    }

    private void OnGuildMessage(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_GUILD_MSG_9000 when msg.Accept(out AllianceInfo guild):
                // The hub gets the guild before the officer check below, which reads the rank from
                // there.
                JxPlayer.sharedInstance.SetGuildInfo(Hub.m_AllianceInfo = guild);
                if (guild.allianceId != 0 && IsGuildOfficer)
                    SetResp(GuildRecharge);
                SetResp(WheelRecharge);
                break;
            // An empty list raises no mark, and does not remove one either.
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
            // Stored here only while the guild window is absent from the holder.
            case ProtocolId.E_RECHARGE_GUILD_MSG_9028
                when msg.Accept(out AllianceResearchInfoSC research) && WindowNamed("JxGuild") == null:
                Hub.m_AllianceResearchInfoSC = research;
                break;
            case ProtocolId.E_EGG_FRIEND_251028 when msg.Accept(out GetSceneVisiblePlayersSC crowd):
                Hub.m_showNum.alwaySeeGuild = crowd.alwaySeeGuild;
                break;
        }
    }

    private void OnMallMessage(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_SHOP_VIP_PACKAGE_6303 when msg.Accept(out VipAwardSC awards):
                awards.vipReward.ForEach(reward => Hub.m_VipReward[reward.vipId] = reward);
                // A reward with state 0 counts once the player's level reaches its vipId: at level
                // 3, reward 2 lights the dot and reward 4 does not. The level comes from the 7401
                // reply, so until that arrives the test uses the initial one.
                if (awards.vipReward.Exists(reward => reward.state == 0 && reward.vipId <= m_Vip.vipLv))
                    Light(ActivityDot);
                break;
            case ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100 when msg.Accept(out MallInfoSC mall):
                StoreMall(mall);
                break;
            case ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7156 when msg.Accept(out RebatingRotaryTableSC rebates):
                JxRechargeShopDataMgr.GetInstance().SetRechargeData(rebates);
                break;
            case ProtocolId.E_RECHARGE_Vip_MSG_7401 when msg.Accept(out GetVipInfoSC vip):
                (m_Vip.vipLv, m_Vip.vipRate, m_Vip.vipNeedCrystal) = (vip.vipLv, vip.vipRate, vip.vipNeedCrystal);
                MarkVipGift();
                break;
            case ProtocolId.E_SHOP_VIP_BUYPACKAGE_7402 when msg.Accept(out BuyVipGiftSC gifts):
                Refill(Hub.m_MallVipGiftModel, gifts.vipGift);
                // MarkVipGift can raise the mark but not lower it, so the flag and the dot are
                // cleared first and come back only if a gift is still to be had.
                m_vipGiftRed = false;
                JxSetRedPoint.GetInstance().CloseCityRedPoint(VipGiftDot.Style);
                MarkVipGift();
                break;
        }
    }

    private void OnTeamMessage(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_FORMATIONS_1501 when msg.Accept(out GetFormationsSC teams):
                teams.formations.ForEach(StoreFormation);
                break;
            case ProtocolId.E_FETTERS_MSG_1741 when msg.Accept(out GroupsInfoSC fetters):
                StoreFetters(fetters);
                break;
        }
    }

    private void OnActivityMessage(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_ACTIVITY_MSG_1241
                when msg.Accept(out GetDragonRaidInfoSC raids) && WindowNamed("JxActivity") == null:
                m_JxActivityMgr.m_DragonDate1.Set(raids);
                break;
            case ProtocolId.E_MARQUEE_CONTENT_MSG_5006 when msg.Accept(out GetNoticeSC notices):
                // Other kinds of notice and empty texts are passed over. The rest are split at
                // commas, name first.
                foreach (
                    var notice in notices.noticeMsgs.Where(notice =>
                        notice is { msgType: WheelNotice, msg.Length: > 0 }
                    )
                )
                    AddWheelNews(notice.msg!.Split(','));
                break;
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6502 when msg.Accept(out GetActivityListSC activities):
                StoreActivities(activities);
                break;
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6503
                when msg.Accept(out UpdateActivityStateSC update) && update.activityState is { } state:
                StoreActivityState(state);
                break;
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6506 when msg.Accept(out GetActivityStateSC states):
                JxLocalActivityDataMgr.Instance().SetActivityStates(states);
                MarkActivities(states.activityState);
                break;
            // Kept for a wheel window opened later; while one exists under the holder, this case
            // does not apply.
            case ProtocolId.E_RECHARGE_LUCKWHEEL_MSG_7120
                when msg.Accept(out TurntableInfoSC wheel) && WindowNamed(WheelName) == null:
                Hub.m_TurntableInfoSC = wheel;
                break;
            // Accept is called for these, but nothing from them is stored.
            case ProtocolId.E_PLUNDER_FIGHT_BACK_START_1632
            or ProtocolId.E_RECHARGE_LIGHTTEMPLE_MSG_7107
            or ProtocolId.E_DEVICE_POTENTIA_22004
            or ProtocolId.E_JDLS_PVP_251125:
                msg.Accept();
                break;
        }
    }

    private SceneObject? WindowNamed(string name) => parentTran.OrNull()?.Find(name);

    private void Light(CityDot dot) =>
        JxSetRedPoint
            .GetInstance()
            .SetCityRedPoint(dot.Style, m_PointTran[dot.Anchor].OrNull(), dot.Offset.X, dot.Offset.Y, 0);

    /// <summary>
    /// Skips the drawing when the anchor is destroyed or inactive. Callers set their flag
    /// beforehand, so the news is not lost with the dot.
    /// </summary>
    private void LightIfShown(CityDot dot)
    {
        if (m_PointTran[dot.Anchor].OrNull() is { IsActive: true })
            Light(dot);
    }

    private void StoreMall(MallInfoSC mall)
    {
        HttpMgr.HttpCmdRequest(ProtocolId.E_EGG_FRIEND_251028, new GetSceneVisiblePlayersCS());
        // A reply without pages leaves the earlier pages in place, whereas the tables below are
        // emptied by an empty list.
        if (mall.pageList.Count > 0)
            Refill(m_ShopShowDate, mall.pageList);
        Refill(m_ShopClickDate, mall.expendList);
        Refill(Hub.m_LotteryShowModel, mall.lotteryShow);
        Refill(Hub.m_ShowItemListModel, mall.showItemList);
        Refill(Hub.m_MallVipGiftModel, mall.vipGift);
        (Hub.vipOpenLv, m_MouthDay, m_VipMouthDay) = (mall.vipOpenLv, mall.monthcard, mall.vipmonthcard);
        // Comes last, so that the hub is asked about gifts after the new gifts and levels are in
        // it.
        MarkVipGift();
    }

    private void MarkVipGift()
    {
        if (!Hub.VipGiftIsGet())
            return;
        m_vipGiftRed = true;
        LightIfShown(VipGiftDot);
    }

    /// <summary>
    /// Applications concern officers alone; for other members neither flag nor dot changes.
    /// </summary>
    private void MarkApplications()
    {
        if (!IsGuildOfficer)
            return;
        m_guildRed = true;
        LightIfShown(GuildDot);
    }

    /// <param name="parts">Who has won, and what.</param>
    private void AddWheelNews(string[] parts)
    {
        var wheel = WindowNamed(WheelName);
        // A win counts as the player's own only while the wheel window exists. Without it, even a
        // line with the player's name goes to the general list.
        bool isOwn = wheel != null && parts[0] == JxPlayer.sharedInstance.GetName();
        var (lines, kept) = isOwn ? (Hub.m_WheeMylMesg, OwnWheelLines) : (Hub.m_WheelMesg, OtherWheelLines);
        // Making room before adding holds the list at its limit: with 10 own lines, one goes and
        // one comes, which leaves 10.
        if (lines.Count >= kept)
            lines.RemoveAt(0);
        // The parts "Ann" and "Lamp" give "[89FC75]Ann[-]Lamp". Without a second part the line
        // ends after the name, and parts beyond the second are dropped.
        lines.Add($"[89FC75]{parts[0]}[-]{parts.ElementAtOrDefault(1)}");
        // The own list is redrawn only when the wheel is active; the general one is redrawn
        // whenever the window exists.
        if (isOwn && wheel!.IsActive)
            m_JxluckWheelMgr.UpDataMesgUI();
        else if (!isOwn && wheel != null)
            m_JxluckWheelMgr.SetWebUIData2();
    }

    /// <summary>A red dot of the main screen; the anchor is a place in <see cref="m_PointTran"/>.</summary>
    private sealed record CityDot(RenPointStyle Style, int Anchor, Vector3 Offset);
}
