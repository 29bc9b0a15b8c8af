/*
 * Handles two replies in methods tagged with the type they belong to. A successful 251010 reply is
 * read into the shared egg data, where prices find their discounts; a 7107 reply is only accepted.
 */
namespace Fernreach.Client.Economy.Lottery;

/// <summary>The messages about summons, heard whichever window is open.</summary>
internal static class LotteryCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        if (msg is { msgType: ProtocolId.E_EGG_MSG_251010, Ok: true })
            JxUIDataMgr.Instance.m_EggsData.Take(msg.Read<SummonActivityInfoSC>());
    }

    [CasesOf<JxUISystem>]
    private static void OnSystem(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_LIGHTTEMPLE_MSG_7107:
                msg.Accept();
                break;
        }
    }
}
