/*
 * Handles the mount list message in two places: Store adds the red point for the mount that it
 * names, and OnMainScreen passes the whole message to MountWindow. Other message types are ignored
 * by both.
 */
namespace Fernreach.Client.Items.Mounts;

/// <summary>The messages about mounts, heard whichever window is open.</summary>
internal static class MountCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_MOUNT_1440 when msg.Accept(out MountListSC mounts):
                JxPersonalityDataMgr.SharedInstance.AddMountRedPoint(mounts.mountId);
                break;
        }
    }

    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_MOUNT_1440 when msg.Accept(out MountListSC mounts):
                MountWindow.F_UpdateDataAndNotityUnlock(mounts);
                break;
        }
    }
}
