namespace Fernreach.Client.Modes.Pairs;

/// <summary>The messages about the battles of pairs, heard whichever window is open.</summary>
internal static class PairCases
{
    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // The hub asks for the same record, to show the matches that are left.
            case ProtocolId.E_TEAM_PVP_SEND_MYSELF_INFO_251041
                when JxUITeamPvpWindow.TakeOpenRequest() && msg.Accept(out Team2PInfoSC room):
                JxUITeamPvpWindow.Create(room);
                break;
            case ProtocolId.E_TEAM_PVP_JOIN_SUCC_251044
                when msg.Accept(out Team2PJoinSC joined) && JxUITeamPvpWindow.GetInstance() == null:
                JxUITeamPvpWindow.TeamMateCreate(joined);
                break;
        }
    }
}
