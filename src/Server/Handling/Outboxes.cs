namespace Fernreach.Server.Handling;

/// <summary>What the clients had not fetched when the server stopped: each player's frames, as in a reply.</summary>
public sealed class UnsentPushes() : SavedState("unsent-pushes")
{
    public Dictionary<int, byte[]> Frames { get; set; } = [];
}

/// <summary>
/// Who is online, and the pushes that wait for each one's next reply. Nothing is kept for an absent player, who gets
/// the whole state at login. Used under the dispatcher's lock.
/// </summary>
internal sealed class Outboxes
{
    /// <summary>Three missed heartbeats.</summary>
    private static readonly TimeSpan OnlineFor = TimeSpan.FromSeconds(35);

    private readonly Dictionary<int, Outbox> _boxes = [];

    /// <summary>When the server started. Of what came before, nothing is known here.</summary>
    public DateTimeOffset Opened { get; set; }

    /// <summary>The clients have been told that the server closes, and say nothing more.</summary>
    public bool IsClosing { get; set; }

    public Outbox Of(int playerId) => _boxes.TryGetValue(playerId, out var box) ? box : _boxes[playerId] = new();

    public List<int> OnlineIds(DateTimeOffset now) =>
        [.. _boxes.Where(box => (now - box.Value.LastHeard).Duration() < OnlineFor).Select(box => box.Key)];

    /// <summary>After a start everybody counts as just heard, or those who wait for each other would be parted by it.</summary>
    private DateTimeOffset LastHeard(int playerId) =>
        _boxes.GetValueOrDefault(playerId)?.LastHeard is { } heard && heard > Opened ? heard : Opened;

    public TimeSpan SilenceOf(int playerId, DateTimeOffset now) =>
        IsClosing ? TimeSpan.Zero : now - LastHeard(playerId);

    public bool HasGone(int playerId, DateTimeOffset now) => SilenceOf(playerId, now) >= OnlineFor;

    /// <summary>Whoever was online at the start of a time in which nobody could be heard is so at its end.</summary>
    public void Excuse(DateTimeOffset from, DateTimeOffset to)
    {
        foreach (var playerId in OnlineIds(from))
            _boxes[playerId].LastHeard += to - from;
    }

    /// <summary>
    /// Whoever waits for another is told what has become of them even if the server stops in between. Those for whom nothing waits are noted too,
    /// as news may come for them before their next request.
    /// </summary>
    public void Store(UnsentPushes unsent, DateTimeOffset now) =>
        unsent.Frames = OnlineIds(now)
            .ToDictionary(id => id, id => HttpReply.Encode(_boxes[id].Lasting, BodyScrambler.None));

    public void Restore(UnsentPushes unsent)
    {
        foreach (var (playerId, frames) in unsent.Frames)
            Of(playerId).Post(HttpReply.Decode(frames, BodyScrambler.None));
        unsent.Frames = [];
    }

    /// <param name="senderId">The player who has caused the pushes, or 0.</param>
    public void Post(int playerId, List<ReplyFrame> frames, int senderId) =>
        _boxes.GetValueOrDefault(playerId)?.Post(frames, senderId);

    /// <summary>A new login begins.</summary>
    public void Close(int playerId)
    {
        if (_boxes.Remove(playerId, out var box) && box.Partings is { Count: > 0 } partings)
            Of(playerId).Post(partings);
    }
}

internal sealed class Outbox
{
    private const int Capacity = 1000;

    /// <summary>
    /// Of one sender and kind. More come only from a program that does and undoes something without end, and must not take the place of the
    /// others' news. No list shows more lines of one person either.
    /// </summary>
    private const int MostAlike = 100;

    /// <summary>Of all other players. Their news never fills the box, or a few such programs could end the session.</summary>
    private const int MostNews = Capacity / 2;

    /// <summary>These lead into a live battle, or belong to one, and none outlasts the server.</summary>
    private static readonly ProtocolId[] OfBattles =
    [
        ProtocolId.E_REAL_PVP_MATCH_RESULT_1902,
        ProtocolId.E_DUP_BATTLE_251036,
        ProtocolId.E_DUP_BATTLE_251037,
        ProtocolId.E_DUP_BATTLE_REDEAY_251053,
    ];

    private readonly List<(ReplyFrame Frame, int SenderId)> _waiting = [];
    private List<ReplyFrame> _lastTaken = [];

    /// <summary>The last request of each kind whose answer the calendar renews.</summary>
    public Dictionary<ProtocolId, byte[]> Asked { get; } = [];

    public string BaseUrl { get; set; } = "";
    public DateTimeOffset LastHeard { get; set; }
    public DateTimeOffset LastTick { get; set; }

    /// <summary>How many requests have been answered since the login.</summary>
    public long Turns { get; set; }

    /// <summary>Pushes were lost because the client stayed away too long; only a new login can make it whole again.</summary>
    public bool HasOverflowed { get; private set; }

    /// <summary>What the client has not been sent and a login does not tell.</summary>
    public List<ReplyFrame> Partings => Frames.FindAll(OutlivesLogin);

    /// <summary>What still holds after a restart of the server.</summary>
    public List<ReplyFrame> Lasting => Frames.FindAll(frame => !OfBattles.Contains(frame.Id));

    private List<ReplyFrame> Frames => _waiting.ConvertAll(push => push.Frame);

    public static bool IsResult(ReplyFrame frame) =>
        frame.Id is ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904 or ProtocolId.E_REAL_PVP_BATTLE_RESULT_1905;

    /// <summary>The state at login does not say how a match has ended, nor that a party has gone on without an absent player.</summary>
    public static bool OutlivesLogin(ReplyFrame frame) =>
        IsResult(frame) || frame is { Id: ProtocolId.E_TEAM_DISSOLVE_251023, Body.Length: 0 };

    /// <param name="senderId">Another player, whose news takes the place of older news when there is too much of it.</param>
    public void Post(List<ReplyFrame> frames, int senderId = 0)
    {
        HasOverflowed |= _waiting.Count > Capacity;
        if (HasOverflowed)
            return;
        foreach (var frame in frames)
        {
            if (senderId != 0 && _waiting.Count >= MostAlike)
                MakeRoom(frame.Id, senderId);
            _waiting.Add((frame, senderId));
        }
    }

    /// <summary>Remembers a request that has been answered. A client that logs in knows no answers.</summary>
    public void Keep(RequestFrame request)
    {
        if (request.Id == ProtocolId.E_READ_PLAYER_ALL_DATA_1005)
            Asked.Clear();
        else if (Registry.RenewedAnswers.Contains(request.Id))
            Asked[request.Id] = request.Body;
    }

    /// <summary>The pushes of this kind that wait, or ride on the reply that is being made.</summary>
    public IEnumerable<ReplyFrame> Held(ProtocolId id) => _lastTaken.Concat(Frames).Where(frame => frame.Id == id);

    public List<ReplyFrame> Take()
    {
        _lastTaken = Frames;
        _waiting.Clear();
        return [.. _lastTaken];
    }

    /// <summary>Whoever has sent the most gives way, with the oldest of what they have sent most often.</summary>
    private void MakeRoom(ProtocolId id, int senderId)
    {
        var news = _waiting.FindAll(push => push.SenderId != 0);
        var alike = news.FindAll(push => push.SenderId == senderId && push.Frame.Id == id);
        if (alike.Count >= MostAlike)
            _waiting.Remove(alike[0]);
        else if (news.Count >= MostNews)
            _waiting.Remove(Largest(Largest(news, push => push.SenderId), push => push.Frame.Id).First());
    }

    private static IEnumerable<T> Largest<T, TKey>(IEnumerable<T> pushes, Func<T, TKey> key) =>
        pushes.GroupBy(key).MaxBy(group => group.Count())!;
}
