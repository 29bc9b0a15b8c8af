namespace Fernreach.Client.Net.Requests;

// A failed request whose dialog has gone before the player could press its button.
public sealed partial class HttpMgr
{
    /// <summary>Given up, though the server may have done them. The next reply that brings what was missed tells.</summary>
    private readonly List<HttpInterface> unsettled = [];

    // The player may well buy the thing again, so the button of a later failure must not send these too.
    private void GiveUpRetry()
    {
        List<HttpInterface> givenUp = [.. awaitingRetry];
        awaitingRetry.Clear();
        foreach (var request in givenUp)
        {
            NoteMissed(request.m_http);
            Release(request);
            // Whoever has signed in since waits for nothing.
            if (request.SessionId != m_staSessionId)
                continue;
            // Only the game server is asked something every few seconds, whatever the player does; and not by whoever leaves it.
            if (request.m_http.Url == m_staCmdUrl && m_canSendCmd)
                unsettled.Add(request);
            else
                Deliver(RspMsgCntx.Unanswered(request.m_msgId, request.Cmd));
        }
    }

    /// <summary>Ends what has been given up, so that nothing goes on waiting for it: with its late answer, or else like a refusal.</summary>
    /// <param name="late">What the server has sent behind time, as it was missed.</param>
    private void Settle(Http http, List<RspMsgCntx> late)
    {
        unsettled.RemoveAll(request => request.SessionId != m_staSessionId);
        var settled = unsettled.FindAll(request =>
            http.Missed.Contains(request.m_http.Key) || request.m_http.Url != m_staCmdUrl
        );
        unsettled.RemoveAll(settled.Contains);
        foreach (var request in settled)
        {
            if (late.Find(message => message.msgType == request.m_msgId && message.Cause == null) is { } answer)
                (answer.Cause, answer.Request) = (request.m_msgId, request.Cmd);
            else
                Deliver(RspMsgCntx.Unanswered(request.m_msgId, request.Cmd));
        }
    }
}
