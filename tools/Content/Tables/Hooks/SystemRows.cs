namespace Fernreach.Content.Tables.Hooks;

/// <summary>The type of an unlock row is the last part of its id.</summary>
public sealed class SystemRows : ITableHook
{
    public void Derive(TableBuild build)
    {
        foreach (var row in build.Tables.Personality.m_localSystemActiveInfoList)
            row.m_systemType = (int)((GameSystem)row.m_systemId).Type();
    }
}
