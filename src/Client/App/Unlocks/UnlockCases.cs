/*
 * Hands two server messages to JxFunctionOpen: the full set of module flags, which replaces the
 * held one, and a list of opened modules, which clears single flags. A message that Accept refuses
 * changes nothing.
 */
namespace Fernreach.Client.App.Unlocks;

/// <summary>The messages about functions that open, heard whichever window is open.</summary>
internal static class UnlockCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_MODULE_MSG_6701 when msg.Accept(out GetModuleInfoSC modules):
                JxFunctionOpen.GetInstance().GetIsOpenParam(modules);
                break;
            case ProtocolId.E_OPEN_MODULE_MSG_6702 when msg.Accept(out OpenModuleSC opened):
                JxFunctionOpen.GetInstance().StartFunctionOpen(opened);
                break;
        }
    }
}
