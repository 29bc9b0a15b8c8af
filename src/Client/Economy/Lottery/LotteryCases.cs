namespace Fernreach.Client.Economy.Lottery;

/// <summary>The messages about summons, heard whichever window is open.</summary>
internal static class LotteryCases
{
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
