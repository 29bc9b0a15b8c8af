namespace Fernreach.Client.Modes.Balance;

/// <summary>Keeps the record of the draft cup, and opens its window once an entry has been bought.</summary>
internal static class BalanceCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        var data = JxUIDataMgr.Instance;
        switch (msg.msgType)
        {
            case ProtocolId.E_JDLS_PVP_251124 when msg.Accept(out BalanceBattleInfoSC record):
                data.m_jdlsData = record.info ?? new();
                if (data.m_openJdlsWindow && JxJdlsWindow.Stage != DraftStage.NoEntry)
                {
                    data.m_openJdlsWindow = false;
                    JxJdlsWindow.CreatWindow();
                }
                break;
            case ProtocolId.E_JDLS_PVP_251125 when !msg.Accept():
                data.m_openJdlsWindow = false;
                break;
        }
    }
}
