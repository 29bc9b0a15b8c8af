namespace Fernreach.Client.App.Unlocks;

/// <summary>The unlock manager's own copy of a <see cref="JxLocalSystemActiveInfo"/> row.</summary>
public sealed class JxFunctionSystemActive(JxLocalSystemActiveInfo row)
{
    public int m_systemId = row.m_systemId;
    public int m_systemType = row.m_systemType;
    public string m_systemName = row.m_systemName;
    public int m_activeAccountLv = row.m_activeAccountLv;
}
