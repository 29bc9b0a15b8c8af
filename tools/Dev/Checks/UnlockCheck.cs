namespace Fernreach.Dev.Checks;

/// <summary>Whatever opens with a level has an icon in the level-up window.</summary>
public sealed class UnlockCheck : IContentCheck
{
    public void Run(CheckReport report)
    {
        var atlas = BuiltInAssets.Load<Atlas>("Atlases/FunctionIcons")!;
        foreach (var row in GameTables.Load(Installation.PackagedFolder).Personality.m_localSystemActiveInfoList)
            if (!atlas.Contains($"{row.m_systemType}"))
                report.Faults.Add($"content/art/unlocks: {row.m_systemName} has no icon '{row.m_systemType}'");
    }
}
