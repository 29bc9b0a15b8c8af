namespace Fernreach.Server.Hosting;

/// <summary>
/// The latest answers, by the key of their request. A client whose reply was lost asks again; it must get the reply
/// that it missed, and not be charged a second time.
/// </summary>
internal sealed class RecentAnswers(Dispatcher dispatcher)
{
    private const int MaxKeyLength = 64;
    private static readonly TimeSpan KeptFor = TimeSpan.FromDays(1);

    private readonly Dictionary<string, SessionAnswers> _sessions = [];

    /// <summary>Shared by all who have no live session, so that made-up session ids take no room from the others.</summary>
    private readonly SessionAnswers _strangers = new();

    private DateTimeOffset Now => dispatcher.Options.Clock.GetUtcNow();

    /// <param name="address">Where the request comes from. All who have no live session there share one turn among the players.</param>
    public async Task<Reply> AnswerOnce(RequestFrame request, string? key, string baseUrl, object address)
    {
        var answers = await Of(request.SessionId, address);
        var sender = answers == _strangers ? address : answers;
        return await (
            key is { Length: > 0 and <= MaxKeyLength } && Registry.Handlers.ContainsKey(request.Id)
                ? answers.AnswerOnce(request, key, store => dispatcher.Answer(request, baseUrl, store, sender))
                : dispatcher.Answer(request, baseUrl, sender: sender)
        );
    }

    /// <summary>The frames of a session's earlier answers that the client says it never got, oldest first.</summary>
    public async Task<List<ReplyFrame>> Missed(RequestFrame request, string? keys, object address) =>
        // The login data is the whole state; changes from before it would be counted twice.
        string.IsNullOrEmpty(keys)
        || request.Id == ProtocolId.E_READ_PLAYER_ALL_DATA_1005
            ? []
            : (await Of(request.SessionId, address)).FramesOf(request.SessionId, [.. keys.Split(',')]);

    private async Task<SessionAnswers> Of(string sessionId, object address)
    {
        lock (_sessions)
        {
            if (_sessions.TryGetValue(sessionId, out var known))
            {
                known.LastUsed = Now;
                return known;
            }
        }
        if (
            sessionId == RequestFrame.PlaceholderSessionId
            || await dispatcher.Look(address, database => Load(database, sessionId)) is not { } answers
        )
            return _strangers;

        lock (_sessions)
        {
            _sessions.TryAdd(sessionId, answers);
            foreach (var (id, other) in _sessions)
            {
                if (id != sessionId && (other.AccountId == answers.AccountId || Now - other.LastUsed > KeptFor))
                    _sessions.Remove(id);
            }
            return _sessions[sessionId];
        }
    }

    /// <summary>Null if there is no such session.</summary>
    private SessionAnswers? Load(Database database, string sessionId)
    {
        if (Session.Find(database, sessionId) is not { } session)
            return null;
        StoredAnswers stored = new(sessionId, session.AccountId);
        return new(stored, stored.Load(database)) { LastUsed = Now };
    }
}
