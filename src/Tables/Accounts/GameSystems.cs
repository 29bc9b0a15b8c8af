namespace Fernreach.Tables.Accounts;

public static class GameSystems
{
    private const int FirstId = 800300000;

    /// <summary>The number by which messages, buttons and pictures know a system. Not all of them have a name there.</summary>
    public static SystemType Type(this GameSystem system) => (SystemType)(system - FirstId);
}
