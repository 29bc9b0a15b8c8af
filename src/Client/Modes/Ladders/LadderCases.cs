/*
 * Stores each ladder's standing in JxRealPvpDataMgr when its reply arrives. The lobbies read the
 * standing from there and not from the message, so what they display depends on this store having
 * run first.
 */
namespace Fernreach.Client.Modes.Ladders;

/// <summary>The messages about the ladders, heard whichever window is open.</summary>
internal static class LadderCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // The payload type has to match the message id. A reply that Accept turns down leaves
            // the stored standing unchanged.
            case ProtocolId.E_REAL_PVP_GET_INFO_1911 when msg.Accept(out PVPBattleSC ladder):
                JxRealPvpDataMgr.SharedInstance.UpdateInfos(ladder);
                break;
            case ProtocolId.E_FAIR_PVP_GET_INFO_1931 when msg.Accept(out FairBattleSC fair):
                JxRealPvpDataMgr.SharedInstance.UpdateFairInfos(fair);
                break;
            case ProtocolId.E_STABDARD_PVP_GET_INFO_1941 when msg.Accept(out StandardBattleSC standard):
                JxRealPvpDataMgr.SharedInstance.UpdateStandardInfos(standard);
                break;
        }
    }
}
