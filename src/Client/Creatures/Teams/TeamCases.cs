/*
 * Takes the server's answers about teams and writes them to two stores. From a listing, Store
 * fills JxTeamsData, while OnSystem hands each formation to the hub by its type number and writes
 * types 1 and 2 to JxTeamsData as well. The answer to a save goes to SettleSave, and a refusal
 * also asks for a new listing, which comes back through both handlers.
 */
namespace Fernreach.Client.Creatures.Teams;

/// <summary>The messages about the teams, heard whichever window is open.</summary>
internal static class TeamCases
{
    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_FORMATIONS_1501 when msg.Ok:
                JxTeamsData.SharedInstance.SetTeams(msg.Read<GetFormationsSC>());
                break;
            case ProtocolId.E_UPDATE_FORMATION_1502:
                // A refusal puts the old members back here, without waiting for the listing that
                // is requested next.
                JxTeamsData.SharedInstance.SettleSave(msg.Accept());
                // Whichever window shows the team, it is drawn back to what the server holds.
                if (!msg.Ok)
                    HttpMgr.HttpCmdRequest(ProtocolId.E_GET_FORMATIONS_1501);
                break;
        }
    }

    [CasesOf<JxUISystem>]
    private static void OnSystem(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_FORMATIONS_1501 when msg.Accept(out GetFormationsSC teams):
                teams.formations.ForEach(StoreFormation);
                break;
        }
    }

    /// <summary>
    /// A type without a case, such as 4, is passed over.
    /// </summary>
    private static void StoreFormation(Formation formation)
    {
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
            Hub.SetFormationPVE(text);
            // Overwrites the confirmed and the edited list alike, so an arrangement not yet saved
            // is lost. Parsing announces nothing itself, hence the broadcast, which must come
            // after it for listeners to read the new team.
            JxTeamsData.SharedInstance.ParseFormationInfo(JxTeamsData.SharedInstance.m_pveTeamInfo, text);
            Messenger.Broadcast(JxMacro.CST_UPDATE_TEAM_FORMATION);
        }

        static void StorePvp(string? text)
        {
            Hub.SetFormationPVP(text);
            JxTeamsData.SharedInstance.ParseFormationInfo(JxTeamsData.SharedInstance.m_pvpTeamInfo, text);
        }
    }
}
