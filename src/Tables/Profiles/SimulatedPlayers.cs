namespace Fernreach.Tables.Profiles;

public static class SimulatedPlayers
{
    /// <summary>Ends the name of every simulated player. No person's name may hold brackets.</summary>
    public const string NameMark = " (bot)";

    public static bool IsNameOfOne(string name) => name.EndsWith(NameMark, StringComparison.Ordinal);
}
