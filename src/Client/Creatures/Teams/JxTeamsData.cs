using static Fernreach.Tables.Creatures.TeamType;

namespace Fernreach.Client.Creatures.Teams;

/// <summary>The player's teams, one per game mode. A few modes keep theirs as texts in <see cref="JxUIDataMgr"/>.</summary>
public partial class JxTeamsData
{
    /// <summary>The team that the current kind of battle edits.</summary>
    public static TeamType m_currSelectedTeamType = E_TYPE_PVE;

    private static JxTeamsData? m_self;

    /// <summary>The arena team follows the adventure team.</summary>
    public bool m_isUsePveFormation = true;

    public readonly TeamInfo m_pveTeamInfo = new(E_TYPE_PVE);
    public readonly TeamInfo m_pvpTeamInfo = new(E_TYPE_PVP);
    public readonly TeamInfo m_defenceTeamInfo = new(E_TYPE_DEFENCE);
    public readonly TeamInfo m_realPvpTeamInfo = new(E_TYPE_REAL_PVP);
    public readonly TeamInfo m_fairPvpTeamInfo = new(E_TYPE_FAIT);
    public readonly TeamInfo m_standardPvpTeamInfo = new(E_TYPE_STANDARD);
    public readonly TeamInfo m_roadMuseumPvpTeamInfo = new(E_TYPE_ROAD_MUSEUM_PVP);
    public readonly TeamInfo m_championTeamInfo = new(E_TYPE_CHAMPION);
    public readonly TeamInfo m_TeamPVE_0 = new(E_TYPE_TEAM_PVP);
    public readonly TeamInfo m_TeamPVE_1 = new(E_TYPE_TEAM_PVE);

    public static JxTeamsData SharedInstance => m_self ??= new JxTeamsData();

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    /// <summary>The records that the server's list fills.</summary>
    private TeamInfo[] ServerTeams =>
        [
            m_pveTeamInfo,
            m_pvpTeamInfo,
            m_realPvpTeamInfo,
            m_championTeamInfo,
            m_roadMuseumPvpTeamInfo,
            m_fairPvpTeamInfo,
            m_standardPvpTeamInfo,
        ];

    /// <summary>Forgets every team at logout, those of the hub too, so that none shows up in the next account.</summary>
    public void ClearServerData()
    {
        foreach (var team in ServerTeams.Concat([m_defenceTeamInfo, m_TeamPVE_0, m_TeamPVE_1]))
            team.Clear();
        _unconfirmed.Clear();
        m_isUsePveFormation = true;
        m_currSelectedTeamType = E_TYPE_PVE;
        ClearOldCardList();
        Hub.ClearFormations();
    }

    public void SetTeams(GetFormationsSC teams)
    {
        foreach (var formation in teams.formations)
        {
            var type = (TeamType)formation.type;
            if (Array.Find(ServerTeams, team => team.m_teamType == type) is { } team)
                ParseFormationInfo(team, formation.info);
            else if (type == E_TYPE_TEAM_PVP)
                Hub.F_SetTeamPVP(formation.info);
            else if (type == E_TYPE_TEAM_PVE)
                Hub.F_SetTeamPVE(formation.info);
            else if (type == E_TYPE_RoYAL_SD)
                Hub.F_SetRoyalSDTeam(formation.info);
        }
        m_isUsePveFormation = teams.usePVEFormation;
    }

    /// <summary>Positions beyond the end of the text keep what they held.</summary>
    public void ParseFormationInfo(TeamInfo teamInfo, string? info)
    {
        foreach (var (index, serId) in FormationText.Read(info).Index())
            teamInfo.m_heroList[index + 1] = teamInfo.m_cacheList[index + 1] = serId;
    }

    [Unused]
    public void UpdateCacheData(TeamType teamType, int pos, long heroSerId)
    {
        EditedTeam(teamType)?.UpdateCacheData(pos, heroSerId);
        if (teamType == E_TYPE_PVE && m_isUsePveFormation)
            UpdatePvpCacheDataByPve();
    }

    [Unused]
    public void UpdatePvpCacheDataByPve() => m_pvpTeamInfo.SetCacheData(m_pveTeamInfo);

    /// <summary>The server has confirmed a save.</summary>
    public void UpdateAllRealData()
    {
        foreach (
            var team in new[]
            {
                m_pveTeamInfo,
                m_pvpTeamInfo,
                m_defenceTeamInfo,
                m_championTeamInfo,
                m_roadMuseumPvpTeamInfo,
            }
        )
            team.UpdateRealData();
        Messenger.Broadcast(JxMacro.CST_UPDATE_SPRITE_BTN_RED);
    }

    public void F_SendToSaveFormation(TeamInfo teamInfo) => Save([teamInfo.PackData()]);

    /// <returns>Whether any team had changed and was sent.</returns>
    [Unused]
    public bool CheckAndSendUpdateFormationReq()
    {
        List<TeamInfo> teams = [m_pveTeamInfo, m_pvpTeamInfo, m_defenceTeamInfo, m_roadMuseumPvpTeamInfo];
        var changed = teams.FindAll(team => team.IsChanged()).ConvertAll(team => team.PackData());
        if (changed.Count > 0)
            Save(changed, m_isUsePveFormation);
        return changed.Count > 0;
    }

    /// <returns>1 when a request was sent, 0 when none of them is in the team, -1 when the team would be left empty.</returns>
    [Unused]
    public int TakeOffPveTeam(List<Card> cardList)
    {
        var team = GetPveTeamCardList().ConvertAll(card => card.id);
        if (team.RemoveAll(id => cardList.Exists(card => card.id == id)) == 0)
            return 0;
        if (team.Count == 0)
            return -1;
        Save([new() { type = (int)E_TYPE_PVE, info = FormationText.Write(team) }]);
        return 1;
    }

    [Unused]
    public static void SetCurrSelectedTeamType(JxInstanceType type) =>
        m_currSelectedTeamType = type
            is JxInstanceType.E_PVP
                or JxInstanceType.E_PLUNDER
                or JxInstanceType.E_PLUNDER_FIGHT_BACK
            ? E_TYPE_PVP
            : E_TYPE_PVE;

    /// <summary>Tells the player when the arena team cannot be edited because it follows the adventure team.</summary>
    public static bool CheckIfCanModifyPvpFormation()
    {
        if (!SharedInstance.m_isUsePveFormation || m_currSelectedTeamType != E_TYPE_PVP)
            return true;
        JxPopupWindow.ShowPopupWindow(JxLocalization.Get("FORMATION_TIP_1"));
        return false;
    }

    /// <summary>Stores the team of a mode that keeps only its text, unless nothing has changed.</summary>
    public static void SaveModeTeam(TeamType type, string text)
    {
        var held =
            type == E_TYPE_RoYAL ? Hub.F_GetRotayFormation()
            : type == E_TYPE_RoYAL_SD ? Hub.F_GetRotaySDFormation()
            : type == E_TYPE_TEAM_PVE ? Hub.F_GetTeamPVE()
            : Hub.F_GetTeamPVP();
        if (!FormationText.Members(text).SequenceEqual(FormationText.Members(held.m_FormationInfo)))
            Save([new() { type = (int)type, info = text }]);
    }

    private static void Save(List<Formation> formations, bool usePveFormation = false)
    {
        var request = new UpdateFormationCS { usePVEFormation = usePveFormation };
        request.formations.AddRange(formations);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_UPDATE_FORMATION_1502, request);
    }

    private TeamInfo? EditedTeam(TeamType type) =>
        type switch
        {
            E_TYPE_PVE => m_pveTeamInfo,
            E_TYPE_PVP => m_pvpTeamInfo,
            E_TYPE_DEFENCE or E_TYPE_CHAMPION => m_defenceTeamInfo,
            E_TYPE_ROAD_MUSEUM_PVP => m_roadMuseumPvpTeamInfo,
            _ => null,
        };

    /// <summary>The power of the team that walks with the player.</summary>
    public static int TeamPower => SharedInstance.GetTeamsCombatPower(TeamType.E_TYPE_PVE);

    [ForgetsPlayer]
    private static void ForgetPlayer() => SharedInstance.ClearServerData();
}
