/*
 * Appends the adverts of an accepted 6507 message to the shared notice store, where they wait
 * until a JxNoticesWindow is opened and then destroyed.
 */
namespace Fernreach.Client.Login.Notices;

/// <summary>The messages about notices, heard whichever window is open.</summary>
internal static class NoticeCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_NOIICE_MSG_6507 when msg.Accept(out OpenAdvertisementSC adverts):
                JxNoticeWindowData.GetInstance().SetNoticeList(adverts.adtList);
                break;
        }
    }
}
