using System.Security.Cryptography;

namespace Fernreach.Server.Hosting;

/// <summary>
/// One session's latest answers. Those to requests that changed something have room of their own for each message id, so no
/// number of polls, steps or heartbeats pushes out the answer to a purchase.
/// </summary>
internal sealed class SessionAnswers
{
    /// <summary>More than a client ever has in flight.</summary>
    private const int KeptPerMessage = 32;

    /// <summary>In bytes, for the answers to requests that changed nothing: minutes of polls, steps and heartbeats.</summary>
    private const int RoomForOthers = 400_000;

    /// <summary>What an answer takes besides the bodies of its frames, roughly.</summary>
    private const int SizeOfNothing = 600;

    private readonly Dictionary<ProtocolId, List<Answer>> _answers = [];

    /// <summary>The finished answers to requests that changed nothing, oldest first.</summary>
    private readonly Queue<Answer> _others = [];
    private int _sizeOfOthers;
    private readonly StoredAnswers? _stored;
    private long _count;

    /// <param name="stored">Where the answers outlive the server; null for those that do not.</param>
    /// <param name="earlier">Those that an earlier run of the server has given.</param>
    public SessionAnswers(StoredAnswers? stored = null, List<StoredAnswer>? earlier = null)
    {
        _stored = stored;
        foreach (var old in earlier ?? [])
            Keep(
                new(
                    _count++,
                    old.Id,
                    stored!.SessionId,
                    old.Key,
                    old.BodyDigest,
                    new(Task.FromResult(new Reply(old.Frames)))
                )
                {
                    IsStored = true,
                }
            );
    }

    public int AccountId => _stored?.AccountId ?? 0;
    public DateTimeOffset LastUsed { get; set; }

    /// <param name="answer">Is given what stores the answer within the request's transaction.</param>
    public Task<Reply> AnswerOnce(
        RequestFrame request,
        string key,
        Func<Action<Call, List<ReplyFrame>>?, Task<Reply>> answer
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
                Answer made = null!;
                Action<Call, List<ReplyFrame>>? store = _stored is { } stored
                    ? (call, frames) =>
                    {
                        stored.Store(call, new(request.Id, key, digest, frames));
                        made.IsStored = true;
                    }
                    : null;
                made = new(
                    _count++,
                    request.Id,
                    request.SessionId,
                    key,
                    digest,
                    new(() => Finish(made, answer(store)))
                );
                Keep(known = made);
            }
        }
        return known.Reply.Value;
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
                    .Where(answer => answer.Reply is { IsValueCreated: true, Value.IsCompletedSuccessfully: true })
                    .OrderBy(answer => answer.Number)
                    .SelectMany(answer => answer.Reply.Value.Result.Frames),
            ];
    }

    private void Keep(Answer answer)
    {
        if (!_answers.TryGetValue(answer.Id, out var kept))
            _answers[answer.Id] = kept = [];
        kept.Add(answer);
        if (kept.Count > KeptPerMessage)
            kept.RemoveAt(0);
    }

    private async Task<Reply> Finish(Answer answer, Task<Reply> answering)
    {
        var reply = await answering;
        lock (_answers)
        {
            if (answer.IsStored)
            {
                var alike = _answers[answer.Id].FindAll(other => other.IsStored);
                if (alike.Count > StoredAnswers.Slots)
                    _answers[answer.Id].Remove(alike[0]);
                return reply;
            }
            answer.Size = SizeOfNothing + reply.Frames.Sum(frame => frame.Body.Length);
            _sizeOfOthers += answer.Size;
            _others.Enqueue(answer);
            while (_sizeOfOthers > RoomForOthers && _others.Count > 1 && _others.Dequeue() is var oldest)
            {
                _sizeOfOthers -= oldest.Size;
                _answers[oldest.Id].Remove(oldest);
            }
        }
        return reply;
    }

    private sealed record Answer(
        long Number,
        ProtocolId Id,
        string SessionId,
        string Key,
        byte[] BodyDigest,
        Lazy<Task<Reply>> Reply
    )
    {
        /// <summary>The request changed something.</summary>
        public bool IsStored { get; set; }
        public int Size { get; set; }

        /// <summary>Nothing was done, so a repetition is a new attempt.</summary>
        public bool HasFailed =>
            Reply is { IsValueCreated: true, Value: { IsCompleted: true, IsCompletedSuccessfully: false } };
    }
}
