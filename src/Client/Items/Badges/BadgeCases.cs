namespace Fernreach.Client.Items.Badges;

/// <summary>The messages about badges, heard whichever window is open.</summary>
internal static class BadgeCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_BADGE_INFO_2400 when msg.Accept(out BadgeInfoSyncS badges):
                JxBadgeHeadTitleDataMgr.GetInstance().GetBadgeDataInfo(badges);
                break;
        }
    }
}
