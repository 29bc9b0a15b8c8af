using System.Net;

namespace Fernreach.Client.Net.Requests;

/// <summary>One POST to a server. It runs off the main thread and can be repeated after it has ended.</summary>
public sealed class Http(string m_myUrl, byte[] mPostData, CancellationToken abort)
{
    private const int MaxReplyLength = 64 * 1024 * 1024;

    // A proxy from the environment could not reach a server on this machine.
    private static readonly HttpClient client = new(
        new SocketsHttpHandler { UseProxy = false, ConnectTimeout = TimeSpan.FromSeconds(10) }
    )
    {
        Timeout = TimeSpan.FromSeconds(60),
        MaxResponseContentBufferSize = MaxReplyLength,
    };

    /// <summary>After this a request that nobody waits for is given up, so that those after it can be sent.</summary>
    private static readonly TimeSpan PatienceUnawaited = TimeSpan.FromSeconds(15);

    private Task<byte[]?>? attempt;
    private CancellationTokenSource givenUp = new();

    public enum HttpState
    {
        E_HTTP_STATE_IDLE = 0,
        E_HTTP_STATE_DOWNLOADING = 1,
        E_HTTP_STATE_ERROR = 2,
        E_HTTP_STATE_DOWNLOAD_FINISHED = 3,
    }

    public string Url => m_myUrl;

    /// <summary>Tells the server that a repetition is the same request.</summary>
    public string Key { get; } = Guid.NewGuid().ToString("N");

    /// <summary>Whether the player waits for the reply.</summary>
    public bool IsAwaited { get; init; }

    /// <summary>What the latest attempt has failed of, for the log; null if it has brought a reply.</summary>
    public string? Failure { get; private set; }

    /// <summary>What is wrong with the server, in its own words; null if it has said nothing.</summary>
    public string? Trouble { get; private set; }

    /// <summary>The reply's place among all that the server has given this player; 0 if it names none.</summary>
    public long Turn { get; private set; }

    /// <summary>Whether the server says that the request has changed something there.</summary>
    public bool HasChanged { get; private set; }

    /// <summary>The keys of earlier requests whose lost replies are to come with this one's.</summary>
    public List<string> Missed { get; init; } = [];

    public HttpState m_myHttpState =>
        attempt switch
        {
            null => HttpState.E_HTTP_STATE_IDLE,
            { IsCompleted: false } => HttpState.E_HTTP_STATE_DOWNLOADING,
            _ => m_httpData is null ? HttpState.E_HTTP_STATE_ERROR : HttpState.E_HTTP_STATE_DOWNLOAD_FINISHED,
        };

    /// <summary>The reply, once the latest attempt has brought one.</summary>
    public byte[]? m_httpData => attempt is { IsCompletedSuccessfully: true } ? attempt.Result : null;

    /// <summary>Sends the frame, unless it is on its way already.</summary>
    public void httpPostRequest()
    {
        if (m_myHttpState == HttpState.E_HTTP_STATE_DOWNLOADING)
            return;
        givenUp = new();
        attempt = BackgroundWork.Track(Task.Run(Post));
    }

    /// <summary>Ends the latest attempt as a failure, which can be repeated like any other.</summary>
    public void GiveUp() => givenUp.Cancel();

    private async Task<byte[]?> Post()
    {
        (Failure, Trouble) = (null, null);
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(abort, givenUp.Token);
        if (!IsAwaited)
            patience.CancelAfter(PatienceUnawaited);
        try
        {
            using var content = new ByteArrayContent(mPostData);
            content.Headers.ContentType = new("application/x-www-form-urlencoded");
            content.Headers.Add(RequestFrame.KeyHeader, Key);
            if (Missed.Count > 0)
                content.Headers.Add(RequestFrame.MissedHeader, string.Join(',', Missed));
            using var response = await client.PostAsync(m_myUrl, content, patience.Token);
            if (response.StatusCode == HttpStatusCode.ServiceUnavailable)
            {
                Trouble = await response.Content.ReadAsStringAsync(patience.Token);
                Failure = Trouble.TrimEnd('.');
                return null;
            }
            response.EnsureSuccessStatusCode();
            if (response.Headers.TryGetValues(HttpReply.TurnHeader, out var turn))
                Turn = long.TryParse(turn.First(), out var place) ? place : 0;
            HasChanged = response.Headers.Contains(HttpReply.ChangeHeader);
            return await response.Content.ReadAsByteArrayAsync(patience.Token);
        }
        catch (Exception error)
        {
            // A bad address, a time-out and a refusal are all the same to the player.
            Failure = error.Message.TrimEnd('.');
            return null;
        }
    }
}
