namespace Fernreach.Server.Hosting;

/// <summary>
/// The latest answers, by the key of their request. A client whose reply was lost asks again; it must get the reply
/// that it missed, and not be charged a second time.
/// </summary>
internal sealed class RecentAnswers
{
    private const int Capacity = 512;
    private const int MaxKeyLength = 64;

    private readonly OrderedDictionary<
        (string Session, ProtocolId Id, string Key),
        Lazy<Task<List<ReplyFrame>>>
    > _answers = [];

    public Task<List<ReplyFrame>> AnswerOnce(RequestFrame request, string? key, Func<Task<List<ReplyFrame>>> answer)
    {
        if (key is not { Length: > 0 and <= MaxKeyLength })
            return answer();

        var name = (request.SessionId, request.Id, key);
        Lazy<Task<List<ReplyFrame>>>? known;
        lock (_answers)
        {
            if (!_answers.TryGetValue(name, out known))
                _answers.Add(name, known = new(answer));
            if (_answers.Count > Capacity)
                _answers.RemoveAt(0);
        }
        return known.Value;
    }

    /// <summary>The frames of a session's earlier answers that the client says it never got, oldest first.</summary>
    public List<ReplyFrame> Missed(RequestFrame request, string? keys)
    {
        // The login data is the whole state; changes from before it would be counted twice.
        if (string.IsNullOrEmpty(keys) || request.Id == ProtocolId.E_READ_PLAYER_ALL_DATA_1005)
            return [];
        var missed = keys.Split(',').ToHashSet();
        lock (_answers)
            return
            [
                .. _answers
                    .Where(entry => entry.Key.Session == request.SessionId && missed.Contains(entry.Key.Key))
                    .Where(entry => entry.Value is { IsValueCreated: true, Value.IsCompletedSuccessfully: true })
                    .SelectMany(entry => entry.Value.Value.Result),
            ];
    }
}
