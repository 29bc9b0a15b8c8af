using System.Security.Cryptography;

namespace Fernreach.Server.Hosting;

/// <summary>
/// One session's latest answers. Each message id has room of its own, so no number of polls, steps or heartbeats
/// pushes out the answer to a purchase.
/// </summary>
internal sealed class SessionAnswers
{
    /// <summary>More than a client ever has in flight.</summary>
    private const int KeptPerMessage = 32;

    private readonly Dictionary<ProtocolId, Queue<Answer>> _answers = [];
    private readonly StoredAnswers? _stored;
    private long _count;

    /// <param name="stored">Where the answers outlive the server; null for those that do not.</param>
    /// <param name="earlier">Those that an earlier run of the server has given.</param>
    public SessionAnswers(StoredAnswers? stored = null, List<StoredAnswer>? earlier = null)
    {
        _stored = stored;
        foreach (var old in earlier ?? [])
            Keep(old.Id, new(_count++, stored!.SessionId, old.Key, old.BodyDigest, new(Task.FromResult(old.Frames))));
    }

    public int AccountId => _stored?.AccountId ?? 0;
    public DateTimeOffset LastUsed { get; set; }

    /// <param name="answer">Is given what stores the answer within the request's transaction.</param>
    public Task<List<ReplyFrame>> AnswerOnce(
        RequestFrame request,
        string key,
        Func<Action<Call, List<ReplyFrame>>?, Task<List<ReplyFrame>>> answer
    )
    {
        var digest = SHA256.HashData(request.Body);
        Answer? known;
        lock (_answers)
        {
            // Only the very same request gets the answer: a key alone may have been overheard, or be used twice.
            known = _answers
                .GetValueOrDefault(request.Id)
                ?.FirstOrDefault(old =>
                    old.Key == key
                    && old.SessionId == request.SessionId
                    && old.BodyDigest.SequenceEqual(digest)
                    && !old.HasFailed
                );
            if (known == null)
            {
                Action<Call, List<ReplyFrame>>? store = _stored is { } stored
                    ? (call, frames) => stored.Store(call, new(request.Id, key, digest, frames))
                    : null;
                Keep(request.Id, known = new(_count++, request.SessionId, key, digest, new(() => answer(store))));
            }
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

    private void Keep(ProtocolId id, Answer answer)
    {
        if (!_answers.TryGetValue(id, out var kept))
            _answers[id] = kept = [];
        kept.Enqueue(answer);
        if (kept.Count > KeptPerMessage)
            kept.Dequeue();
    }

    private sealed record Answer(
        long Number,
        string SessionId,
        string Key,
        byte[] BodyDigest,
        Lazy<Task<List<ReplyFrame>>> Frames
    )
    {
        /// <summary>Nothing was done, so a repetition is a new attempt.</summary>
        public bool HasFailed =>
            Frames is { IsValueCreated: true, Value: { IsCompleted: true, IsCompletedSuccessfully: false } };
    }
}
