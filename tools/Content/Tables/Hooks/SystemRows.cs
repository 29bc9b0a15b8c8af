namespace Fernreach.Content.Tables.Hooks;

/// <summary>The type of an unlock row is the last part of its id.</summary>
public sealed class SystemRows : ITableHook
{
    private const int FirstId = 800300000;

    public void Derive(TableBuild build)
    {
        foreach (var row in build.Tables.Personality.m_localSystemActiveInfoList)
            row.m_systemType = row.m_systemId - FirstId;
    }
}
