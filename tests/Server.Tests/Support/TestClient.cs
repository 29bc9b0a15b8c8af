namespace Fernreach.Server.Tests.Support;

/// <summary>Talks to a <see cref="TestServer"/> in the real wire format.</summary>
public sealed class TestClient(TestServer host)
{
    private static readonly HttpClient Http = new();
    private string _sessionId = RequestFrame.PlaceholderSessionId;

    public int PlayerId { get; init; }

    /// <summary>All the frames of the last reply.</summary>
    public List<ReplyFrame> Frames { get; private set; } = [];

    /// <param name="key">The same key makes a request a repetition; without one, it gets a new key as a client's does.</param>
    /// <param name="missed">The keys of requests whose replies are said to be lost.</param>
    public List<ReplyFrame> Send(ProtocolId id, object? message = null, string? key = null, string? missed = null) =>
        SendBytes(id, CmdSerializer.Serialize(message ?? 0), key, missed);

    public List<ReplyFrame> SendBytes(ProtocolId id, byte[] body, string? key = null, string? missed = null)
    {
        var scrambler = RequestFrame.ScramblerOf(_sessionId);
        var content = new ByteArrayContent(new RequestFrame(_sessionId, id, body).Encode(scrambler));
        content.Headers.Add(RequestFrame.KeyHeader, key ?? Guid.NewGuid().ToString("N"));
        if (missed != null)
            content.Headers.Add(RequestFrame.MissedHeader, missed);
        using var response = Http.Send(new(HttpMethod.Post, host.Server.Url) { Content = content });
        Frames = HttpReply.Decode(response.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync().Result, scrambler);
        _sessionId = Frames.Select(frame => frame.GrantedSessionId()).FirstOrDefault(granted => granted != null)
            ?? _sessionId;
        return Frames;
    }

    /// <summary>Sends a request that must succeed, and returns its answer.</summary>
    public T Ask<T>(ProtocolId id, object? message = null)
        where T : new()
    {
        Send(id, message);
        return Received<T>(id);
    }

    /// <summary>Sends a request that must be refused, and returns the reason given.</summary>
    public string Refused(ProtocolId id, object? message = null)
    {
        // A waiting push may have the same id.
        var answer = Send(id, message).Where(frame => frame.Id == id).MaxBy(frame => frame.Code)!;
        if (answer.Code == 0)
            Assert.Fail($"{id} was not refused.");
        return CmdSerializer.Deserialize<ErrSC>(answer.Body).msg;
    }

    /// <summary>The record of the last frame with this id in the last reply.</summary>
    public T Received<T>(ProtocolId id)
        where T : new()
    {
        var frame = Frames.Last(frame => frame.Id == id);
        if (frame.Code != 0)
            Assert.Fail($"{id} was refused: {CmdSerializer.Deserialize<ErrSC>(frame.Body).msg}");
        return CmdSerializer.Deserialize<T>(frame.Body);
    }

    public void Block(TestClient other, bool isBlocked = true) =>
        Send(
            ProtocolId.E_SEND_BLACKLIST_MSG_5003,
            new SetBlacklistCS { playerId = other.PlayerId, enable = isBlocked ? 1 : 0 }
        );

    /// <summary>Logs in at the auction house, whose requests are refused until then.</summary>
    public TestClient EnterAuction()
    {
        string token = Ask<AuctionServerAddressSC>(ProtocolId.E_GET_AUCTION_SERVER_5271).token;
        Ask<AuctionLoginSC>(ProtocolId.E_LOGIN_AUCTION_SERVER_5000000, new AuctionLoginCS { token = token });
        return this;
    }

    public LoginSC LogIn(string name, string password)
    {
        var login = Ask<LoginWSC>(
            ProtocolId.E_LOGIN_LOGIN_SERVER_10002,
            new LoginWCS { account = name, password = password }
        );
        return Ask<LoginSC>(
            ProtocolId.E_LOGIN_GAME_SERVER_1001,
            new LoginCS { account = login.code, srvId = login.srvList[0].srvId }
        );
    }
}
