namespace Fernreach.Server.Hosting;

/// <summary>
/// One session's latest answers. Each message id has room of its own, so no number of polls, steps or heartbeats
/// pushes out the answer to a purchase.
/// </summary>
internal sealed class SessionAnswers(int accountId)
{
    /// <summary>More than a client ever has in flight.</summary>
    private const int KeptPerMessage = 32;

    private readonly Dictionary<ProtocolId, Queue<Answer>> _answers = [];
    private long _count;

    public int AccountId => accountId;
    public DateTimeOffset LastUsed { get; set; }

    public Task<List<ReplyFrame>> AnswerOnce(RequestFrame request, string key, Func<Task<List<ReplyFrame>>> answer)
    {
        Answer? known;
        lock (_answers)
        {
            if (!_answers.TryGetValue(request.Id, out var kept))
                _answers[request.Id] = kept = [];
            known = kept.FirstOrDefault(old => old.Key == key && old.SessionId == request.SessionId);
            if (known == null)
                kept.Enqueue(known = new(_count++, request.SessionId, key, new(answer)));
            if (kept.Count > KeptPerMessage)
                kept.Dequeue();
        }
        return known.Frames.Value;
    }

    /// <summary>The frames of the finished answers that have these keys, oldest first.</summary>
    public List<ReplyFrame> FramesOf(string sessionId, HashSet<string> keys)
    {
        lock (_answers)
            return
            [
                .. _answers
                    .Values.SelectMany(kept => kept)
                    .Where(answer => answer.SessionId == sessionId && keys.Contains(answer.Key))
                    .Where(answer => answer.Frames is { IsValueCreated: true, Value.IsCompletedSuccessfully: true })
                    .OrderBy(answer => answer.Number)
                    .SelectMany(answer => answer.Frames.Value.Result),
            ];
    }

    private sealed record Answer(long Number, string SessionId, string Key, Lazy<Task<List<ReplyFrame>>> Frames);
}
