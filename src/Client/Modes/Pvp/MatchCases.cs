namespace Fernreach.Client.Modes.Pvp;

/// <summary>The messages about live matches, heard whichever window is open.</summary>
internal static class MatchCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_REAL_PVP_MATCH_RESULT_1902 when msg.Ok:
                JxGameUtils.CreateGameRandom(msg.Read<PVPMatchResultSC>().randomSeed);
                break;
        }
    }

    [CasesOf<JxUISystem>]
    private static void OnSystem(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_PLUNDER_FIGHT_BACK_START_1632:
                msg.Accept();
                break;
        }
    }
}
