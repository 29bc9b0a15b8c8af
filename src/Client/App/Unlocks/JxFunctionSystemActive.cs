/*
 * Copies a table row's values once, at construction, so JxFunctionOpenDataMgr can sort and search
 * its own list without disturbing the table's, and a later change to the row does not reach the
 * copy.
 */
namespace Fernreach.Client.App.Unlocks;

/// <summary>The unlock manager's own copy of a <see cref="JxLocalSystemActiveInfo"/> row.</summary>
public sealed class JxFunctionSystemActive(JxLocalSystemActiveInfo row)
{
    public int m_systemId = row.m_systemId;
    public int m_systemType = row.m_systemType;
    public string m_systemName = row.m_systemName;
    public int m_activeAccountLv = row.m_activeAccountLv;
    public int m_activeQuestId = row.m_activeQuestId;
    public int m_activeBattleLvId = row.m_activeBattleLvId;
    public int m_guideId = row.m_guideId;
    public int m_enterBattleLvId = row.m_enterBattleLvId;
    public int m_beginSubTitle = row.m_beginSubTitle;
    public int m_endSubTitle = row.m_endSubTitle;
    public int m_openOrder = row.m_openOrder;
}
