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

    public Task<List<ReplyFrame>> AnswerOnce(RequestFrame request, string? key, string baseUrl) =>
        key is { Length: > 0 and <= MaxKeyLength } && Registry.Handlers.ContainsKey(request.Id)
            ? Of(request.SessionId).AnswerOnce(request, key, store => dispatcher.Answer(request, baseUrl, store))
            : dispatcher.Answer(request, baseUrl);

    /// <summary>The frames of a session's earlier answers that the client says it never got, oldest first.</summary>
    public List<ReplyFrame> Missed(RequestFrame request, string? keys) =>
        // The login data is the whole state; changes from before it would be counted twice.
        string.IsNullOrEmpty(keys)
        || request.Id == ProtocolId.E_READ_PLAYER_ALL_DATA_1005
            ? []
            : Of(request.SessionId).FramesOf(request.SessionId, [.. keys.Split(',')]);

    private SessionAnswers Of(string sessionId)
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
            || dispatcher.Look(database => Session.Find(database, sessionId)) is not { } session
        )
            return _strangers;

        SessionAnswers answers = new(new(dispatcher, sessionId, session.AccountId)) { LastUsed = Now };
        lock (_sessions)
        {
            _sessions.TryAdd(sessionId, answers);
            foreach (var (id, other) in _sessions)
            {
                if (id != sessionId && (other.AccountId == session.AccountId || Now - other.LastUsed > KeptFor))
                    _sessions.Remove(id);
            }
            return _sessions[sessionId];
        }
    }
}
