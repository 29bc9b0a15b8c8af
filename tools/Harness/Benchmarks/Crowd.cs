namespace Fernreach.Harness.Benchmarks;

/// <summary>Other players who stroll about the first town. They are ordinary accounts without a client.</summary>
internal sealed class Crowd(StandInServer server, int size, Vector3 middle)
{
    private readonly Random _random = new(1);
    private readonly string[] _sessions =
    [
        .. Enumerable.Range(1, size).Select(number => Enter(server, $"Walker{number}")),
    ];

    public IReadOnlyList<string> Sessions => _sessions;

    public void Stroll()
    {
        foreach (var session in _sessions)
            Send(server, session, ProtocolId.E_MoveCS_2003, Step(_random));
    }

    /// <summary>A step to somewhere near the middle.</summary>
    public MoveCS Step(Random random) =>
        new()
        {
            x = middle.X + 8 * random.NextSingle() - 4,
            z = middle.Z + 6 * random.NextSingle() - 3,
            checkPointId = WorldIds.FirstArea,
        };

    private static string Enter(StandInServer server, string name)
    {
        const string none = RequestFrame.PlaceholderSessionId;
        server.Prepare(PreparedSave.FirstRoute, name, Game.Password);
        var login = Send(
            server,
            none,
            ProtocolId.E_LOGIN_LOGIN_SERVER_10002,
            new LoginWCS { account = name, password = Game.Password }
        );
        var ticket = new LoginCS
        {
            account = CmdSerializer.Deserialize<LoginWSC>(login.Body).code,
            srvId = server.Options.Realms[0].Id,
        };
        var session = Send(server, none, ProtocolId.E_LOGIN_GAME_SERVER_1001, ticket).GrantedSessionId()!;
        Send(server, session, ProtocolId.E_READ_PLAYER_ALL_DATA_1005, 0);
        return session;
    }

    public static ReplyFrame Send(StandInServer server, string session, ProtocolId id, object message) =>
        server
            .Dispatcher.Answer(new(session, id, CmdSerializer.Serialize(message)), server.Url)
            .Result.First(frame => frame.Id == id);
}
