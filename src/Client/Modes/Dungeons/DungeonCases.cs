namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The messages about dungeons and parties, heard whichever window is open.</summary>
internal static class DungeonCases
{
    [CasesOf<JxUISystem>]
    private static void OnSystem(JxUISystem system, RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_ACTIVITY_MSG_1241
                when msg.Accept(out GetDragonRaidInfoSC raids) && system.WindowNamed("JxActivity") == null:
                system.m_JxActivityMgr.m_DragonDate1.Set(raids);
                break;
        }
    }
}
