namespace Fernreach.Client.Login.Servers;

/// <summary>Rules about the list of game servers. Each game version has servers of its own.</summary>
public static class GameServers
{
    /// <summary>The state of a server that cannot be entered.</summary>
    public const int InMaintenance = 2;

    public static List<ServerItem> OfChosenVersion(List<ServerItem>? servers) =>
        servers?.FindAll(server => server.isDeluxe == JxAppManager.m_staCurrEnterDeluxeVer) ?? [];

    /// <summary>
    /// The server last played on, else one on which the account has a player, else the first recommended one, else the first.
    /// </summary>
    public static ServerItem? Default(List<ServerItem>? servers, int previousId)
    {
        var offered = OfChosenVersion(servers);
        var best = offered.Find(server => previousId != 0 && server.srvId == previousId)
            ?? offered.Find(server => server.playerInfo != null)
            ?? offered.Find(server => server.recommend);
        if (best == null && previousId != 0)
            Log.Error(
                $"No server of the {(JxAppManager.m_staCurrEnterDeluxeVer ? "second" : "first")} version is recommended."
            );
        return best ?? offered.FirstOrDefault();
    }
}
