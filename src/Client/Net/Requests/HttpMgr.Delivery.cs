namespace Fernreach.Client.Net.Requests;

public sealed partial class HttpMgr
{
    /// <summary>Beyond this, requests that nobody waits for are dropped rather than piled up on a slow line.</summary>
    private const int MaxPendingRequests = 17;

    /// <summary>When a line goes down, only the first few requests still reach the server.</summary>
    private const int MaxMissedReplies = 64;

    /// <summary>In seconds. What a reply has overtaken may be lost, and is not waited for longer.</summary>
    private const float LongestHold = 1;

    private readonly CancellationTokenSource abort = new();

    /// <summary>Issued and not yet handed back, in order of issue.</summary>
    private readonly List<HttpInterface> m_httpsList = [];

    /// <summary>There is only one dialog, so its button stands for every request that failed meanwhile.</summary>
    private readonly List<HttpInterface> awaitingRetry = [];

    /// <summary>
    /// By server, the keys of failed requests that are not sent again. Pushes may have ridden on their replies, so
    /// the next request asks for those.
    /// </summary>
    private readonly Dictionary<string, List<string>> missedReplies = [];

    /// <summary>The session whose replies are handed back, and the place of the latest one.</summary>
    private (string Session, long Turn) handedBack = ("", 0);

    /// <summary>The latest waiting request, until it is answered or given up.</summary>
    private HttpInterface? m_currHttpReq;

    /// <summary>Sends the failed requests again, byte for byte.</summary>
    public void TryAgain()
    {
        foreach (var request in awaitingRetry.Where(request => request.SessionId == m_staSessionId))
            Send(request, waitingAppearTime: 0);
        awaitingRetry.Clear();
    }

    /// <summary>Hands back one request per frame: the earliest among those that have ended and overtake none.</summary>
    protected override void OnUpdate()
    {
        if (awaitingRetry.Count > 0 && !NetworkUi.Current.StillOffers(TryAgain))
            GiveUpRetry();
        NoticeSilence();
        // Asked first, because the search costs memory, and mostly nothing is under way.
        if (
            m_httpsList.Count == 0
            || m_httpsList.Find(request => request.HasEnded && !Overtakes(request)) is not { } ended
        )
            return;
        m_httpsList.Remove(ended);
        if (ended.m_http.Turn > 0)
            handedBack = (ended.SessionId, ended.m_http.Turn);
        if (ended.m_needNetWait)
            NetworkUi.Current.HideWaiting();
        // Somebody else may have signed in since: the answer is not theirs, and has the old session's key.
        if (ended.SessionId == m_staSessionId || !BodyScrambler.Hides(ended.m_msgId))
            HttpCmdResponse(ended);
        else
            Release(ended);
    }

    /// <summary>Whether an earlier reply is still to come, whose older news would take the place of this one's.</summary>
    private bool Overtakes(HttpInterface request)
    {
        var turn = request.m_http.Turn;
        var latest = handedBack.Session == request.SessionId ? handedBack.Turn : 0;
        if (turn <= latest + 1)
            return false;
        if (m_httpsList.Exists(other => other.HasEnded && other.m_http.Turn > latest && other.m_http.Turn < turn))
            return true;
        request.HeldSince ??= Clock.RealTime;
        return Clock.RealTime - request.HeldSince < LongestHold && m_httpsList.Exists(other => !other.HasEnded);
    }

    private void Issue(string? url, ProtocolId msgId, object cmd, bool needNetWait, float waitingAppearTime)
    {
        var leavingServer = m_currHttpReq?.m_msgId == ProtocolId.E_CHANGE_OR_EXIT_GS_1009;
        var crowded = !needNetWait && m_httpsList.Count >= MaxPendingRequests;
        if (leavingServer || !m_canSendCmd || crowded || string.IsNullOrEmpty(url))
            return;

        missedReplies.Remove(url, out var missed);
        var http = new Http(url, JxProtocol.PackMsg(msgId, m_staSessionId, cmd), abort.Token)
        {
            Missed = missed ?? [],
            IsAwaited = needNetWait,
        };
        var request = new HttpInterface(msgId, cmd, needNetWait, http, m_staSessionId);
        if (needNetWait)
            m_currHttpReq = request;
        Send(request, waitingAppearTime);
    }

    private void Send(HttpInterface request, float waitingAppearTime)
    {
        if (request.m_needNetWait)
            NetworkUi.Current.ShowWaiting(waitingAppearTime);
        request.m_http.httpPostRequest();
        request.SentAt = Clock.RealTime;
        m_httpsList.Add(request);
    }

    private void HttpCmdResponse(HttpInterface request)
    {
        if (request.m_http.m_httpData is not { } reply || JxProtocol.ParseRspCmd(reply) is not { } messages)
        {
            ReportFailure(request);
            return;
        }
        NoteAnswer();
        if (request.m_needNetWait)
            Visitors.Expect();
        // What had been waiting for this reply rides ahead of the answer, and may have its id.
        int answer = messages.FindLastIndex(message => message.msgType == request.m_msgId);
        Settle(request.m_http, answer < 0 ? messages : messages[..answer]);
        // A listener that throws must not cost the stores the updates that follow in the same reply.
        foreach (var (position, message) in messages.Index())
        {
            if (answer >= 0 && position >= answer)
            {
                Release(request);
                message.Cause = request.m_needNetWait ? request.m_msgId : null;
                message.Request = request.Cmd;
            }
            if (position == answer)
                MissedNews.NoteAnswer(message);
            else if (answer < 0 || position < answer)
                MissedNews.Note(message);
            message.LogRefusal();
            if (message.Cause == null && StoreChanges.IsNews(message.msgType))
                StoreView.KeepAllPlaces(() => Deliver(message));
            else
                Deliver(message);
        }
        if (request.m_http.HasChanged && !messages.Exists(message => message.IsCauseTold || IsRefusal(message)))
            Log.Info($"Done: {request.m_msgId}{RequestNumbers.Describe(request.Cmd)}.");
        Release(request);

        bool IsRefusal(RspMsgCntx message) => !message.Ok && message.msgType == request.m_msgId;
    }

    private void Deliver(RspMsgCntx message)
    {
        Log.Guard(() => Messenger.Broadcast(JxMacro.CST_NETWORK_CMD_GLOBAL, message), this);
        Log.Guard(() => Messenger.Broadcast(JxMacro.CST_NETWORK_CMD, message), this);
    }

    private void ReportFailure(HttpInterface request)
    {
        NoteFailure(request);
        if (!request.m_needNetWait)
        {
            NoteMissed(request.m_http);
            return;
        }
        var offersRetry = NetworkUi.Current.OffersRetry;
        if (offersRetry)
            awaitingRetry.Add(request);
        else
            Release(request);
        NetworkUi.Current.ShowFailure(request.m_http.Trouble, offersRetry ? TryAgain : null);
    }

    private void NoteMissed(Http http)
    {
        List<string> keys = [.. missedReplies.GetValueOrDefault(http.Url, []), .. http.Missed, http.Key];
        missedReplies[http.Url] = [.. keys.Take(MaxMissedReplies)];
    }

    private void Release(HttpInterface request)
    {
        if (m_currHttpReq == request)
            m_currHttpReq = null;
    }

    /// <summary>One pending request.</summary>
    private sealed record HttpInterface(
        ProtocolId m_msgId,
        object Cmd,
        bool m_needNetWait,
        Http m_http,
        string SessionId
    )
    {
        public float SentAt { get; set; }

        /// <summary>Since when the reply has been there and waits for an earlier one.</summary>
        public float? HeldSince { get; set; }

        public bool HasEnded => m_http.m_myHttpState != Http.HttpState.E_HTTP_STATE_DOWNLOADING;
    }
}
