/*
 * Reports a fault for each level that LevelTable.EmptyStretches yields from the packaged tables.
 */
using Fernreach.Dev.Commands;

namespace Fernreach.Dev.Checks;

/// <summary>Up to level 60 every few levels bring something new.</summary>
public sealed class LevelsCheck : IContentCheck
{
    public void Run(CheckReport report)
    {
        // The message names both ends: with a LongestWait of 5, level 10 gives 10 to 14.
        foreach (int level in new LevelTable(GameTables.Load(Installation.PackagedFolder)).EmptyStretches())
            report.Faults.Add(
                $"content/tables: nothing new comes from level {level} to {level + LevelTable.LongestWait - 1}, see ./dev balance levels"
            );
    }
}
