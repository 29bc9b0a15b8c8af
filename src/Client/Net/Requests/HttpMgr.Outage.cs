namespace Fernreach.Client.Net.Requests;

// A server that has gone. The world's polls notice it within seconds, and go on until it answers again.
public sealed partial class HttpMgr
{
    /// <summary>One lost reply is made up for by the next, and need not worry anybody.</summary>
    private const int FailuresToTell = 2;

    /// <summary>In seconds. What nobody waits for is answered much sooner, even on a slow line.</summary>
    private const float LongestSilence = 6;

    /// <summary>In seconds. On a line that has gone dead nothing else would end the player's waiting for a minute.</summary>
    private const float LongestWait = 2 * LongestSilence;

    /// <summary>In seconds. Somebody who has been silent for a little longer has left, for all who wait for them.</summary>
    private const float LongAbsence = 30;

    /// <summary>In seconds. What has happened during an absence comes with one of the first answers after it.</summary>
    private const float CatchingUp = 10;

    private float lastAnswerAt;
    private float? lastReturnAt,
        lastOutageEnd;

    /// <summary>How many requests have failed since the last answer.</summary>
    private int failures;
    private bool isOutageTold;

    /// <summary>The server answers again, after an outage of which the player has been told.</summary>
    public static event Action? ServerReturned;

    /// <summary>The player has been told that the server does not answer, or is about to be.</summary>
    public static bool IsServerSilent => m_self is { } self && (self.isOutageTold || self.failures >= FailuresToTell);

    /// <summary>In seconds, for how long the server has not answered; 0 while it does.</summary>
    public static float Silence => IsServerSilent ? Clock.RealTime - m_self!.lastAnswerAt : 0;

    /// <summary>Whether this client itself has been out of reach until just now: cut off, or standing still.</summary>
    public static bool WasAway => m_self?.lastReturnAt is { } back && Clock.RealTime - back < CatchingUp;

    /// <summary>Whether the server could not be reached until just now, for however long.</summary>
    public static bool HadOutage => m_self?.lastOutageEnd is { } end && Clock.RealTime - end < CatchingUp;

    private void NoteFailure(HttpInterface request)
    {
        // What was lost on a dead line goes on failing once the server answers again.
        if (!request.m_needNetWait && request.SentAt < lastAnswerAt)
            return;
        // Polls go on failing throughout an outage. One line stands for them, and each request of the player has its own.
        if (failures++ == 0 || request.m_needNetWait)
            Log.Warning($"{request.m_msgId} has failed: {request.m_http.Failure ?? "the reply cannot be read"}.");
        if (!request.m_needNetWait && failures >= FailuresToTell)
            TellOutage(request.m_http.Trouble);
    }

    private void NoteAnswer()
    {
        if (lastAnswerAt > 0 && Clock.RealTime - lastAnswerAt > LongAbsence)
            lastReturnAt = Clock.RealTime;
        lastAnswerAt = Clock.RealTime;
        if (failures > 0)
            Log.Info($"The server answers again, after {failures} failed requests.");
        failures = 0;
        if (!isOutageTold)
            return;
        (isOutageTold, lastOutageEnd) = (false, Clock.RealTime);
        NetworkUi.Current.ShowReturn();
        ResumeRequests();
        ServerReturned?.Invoke();
    }

    /// <summary>
    /// The player still waits for what has failed, and what has become of them meanwhile is told behind the notice. So it does
    /// not wait for its button.
    /// </summary>
    private void ResumeRequests()
    {
        if (awaitingRetry.Count == 0 || !NetworkUi.Current.StillOffers(TryAgain))
            return;
        NetworkUi.Current.HideFailure(TryAgain);
        TryAgain();
    }

    /// <summary>
    /// A machine that has been switched off refuses nothing; it just keeps silent. One that is merely slow goes on answering something, and
    /// answers that came while this client stood still are yet to be handed on.
    /// </summary>
    private void NoticeSilence()
    {
        if (
            Clock.RealTime - lastAnswerAt > LongestSilence
            && m_httpsList.Exists(request =>
                !request.m_needNetWait && !request.HasEnded && Clock.RealTime - request.SentAt > LongestSilence
            )
        )
            TellOutage(null);
        if (!isOutageTold)
            return;
        foreach (var request in m_httpsList)
            if (request.m_needNetWait && !request.HasEnded && Clock.RealTime - request.SentAt > LongestWait)
                request.m_http.GiveUp();
    }

    private void TellOutage(string? trouble)
    {
        if (isOutageTold || !NetworkUi.Current.OffersRetry)
            return;
        isOutageTold = true;
        NetworkUi.Current.ShowOutage(trouble);
    }
}
