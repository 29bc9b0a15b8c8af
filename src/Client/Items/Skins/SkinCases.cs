/*
 * Passes the unread skin of a message to the red-point data: Store acts on two player-select ids,
 * and only if the message is accepted as SkinInfoSyncS and has a readInfo.
 */
namespace Fernreach.Client.Items.Skins;

/// <summary>The messages about skins, heard whichever window is open.</summary>
internal static class SkinCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_PLAYERSELECT_2300
            or ProtocolId.E_PLAYERSELECT_2301 when msg.Accept(out SkinInfoSyncS skins) && skins.readInfo is { } unread:
                JxPersonalityDataMgr.SharedInstance.AddRuleSkinRedPoint(unread.skinId);
                break;
        }
    }
}
