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
                var store = JxBadgeHeadTitleDataMgr.GetInstance();
                var unfinished = store.GetBadgeDataMgr().FindAll(badge => !badge.m_unlock);
                store.GetBadgeDataInfo(badges);

                // A whole list replaces these entries, and so announces none.
                foreach (var badge in unfinished.Where(badge => badge.m_unlock))
                    Attention.WhenFree(() => JxGetBadgeWindow.Create(new() { badgeId = badge.m_BadgeInfo.m_badgeId }));
                break;
        }
    }
}
