namespace Fernreach.Dev.Sweeps;

/// <summary>What became of a window that was left open over the end of a week.</summary>
/// <param name="LeftOut">Why it cannot be compared with one that is opened anew; empty if it can.</param>
public sealed record Overnight(string Entry, string LeftOut = "")
{
    public string[] Differences { get; init; } = [];
}
