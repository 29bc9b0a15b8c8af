namespace Fernreach.Dev.Checks;

/// <summary>Verifies that what nothing uses says so, and that what says so is not used.</summary>
public sealed class UnusedCheck : IContentCheck
{
    public void Run(CheckReport report) => report.Faults.UnionWith(new UnusedMarks(report.Sources).Faults());
}
