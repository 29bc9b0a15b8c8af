namespace Fernreach.Client.Modes.Bosses;

/// <summary>The messages about the kings, heard whichever window is open.</summary>
internal static class BossCases
{
    [CasesOf<JxUISystem>]
    private static void OnSystem(JxUISystem system, RspMsgCntx msg) => system.m_JxActivityMgr.OnActivityResp(msg);
}
