namespace Fernreach.Harness;

/// <summary>A signed-in player without a client, whose requests are sent over HTTP as a client sends them.</summary>
public sealed record WirePlayer(int Id, string Session)
{
    private static readonly HttpClient Http = new(new SocketsHttpHandler { UseProxy = false });

    /// <summary>Prepares an account and signs in to it, on a server in this process.</summary>
    public static WirePlayer Enter(StandInServer server, PreparedSave save, string name)
    {
        const string none = RequestFrame.PlaceholderSessionId;
        var id = server.Prepare(save, name, Game.Password);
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
        return new(id, session);
    }

    /// <summary>Asks a server in this process, with no connection in between.</summary>
    public static ReplyFrame Send(StandInServer server, string session, ProtocolId id, object message) =>
        server
            .Dispatcher.Answer(new(session, id, CmdSerializer.Serialize(message)), server.Url)
            .Result.Frames.First(frame => frame.Id == id);

    /// <param name="key">Stays the same when a request is sent again.</param>
    /// <exception cref="HttpRequestException">There was no answer.</exception>
    public static async Task<List<ReplyFrame>> Post(
        string url,
        string session,
        ProtocolId id,
        object message,
        string? key = null
    )
    {
        var scrambler = RequestFrame.ScramblerOf(session);
        using var content = new ByteArrayContent(
            new RequestFrame(session, id, CmdSerializer.Serialize(message)).Encode(scrambler)
        );
        content.Headers.Add(RequestFrame.KeyHeader, key ?? Guid.NewGuid().ToString("N"));
        using var response = await Http.PostAsync(url, content);
        return HttpReply.Decode(await response.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync(), scrambler);
    }

    /// <summary>Sends what need not be a request.</summary>
    public static async Task<System.Net.HttpStatusCode> PostBytes(string url, byte[] bytes)
    {
        using var content = new ByteArrayContent(bytes);
        using var response = await Http.PostAsync(url, content);
        return response.StatusCode;
    }
}
