using System.Net;
using System.Net.Http.Headers;

namespace Fernreach.Client.App.Updates;

/// <summary>Fetches a file through a partial file, from which a later attempt goes on. Runs on worker threads.</summary>
public static class ResumableTransfer
{
    public const string PartialSuffix = ".tmp";

    private const int ChunkSize = 2048;

    private static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(30);
    private static readonly HttpClient Http = new() { Timeout = LongestSilence };

    // A transfer that was told to stop may still hold the partial file that the next one wants.
    private static readonly Lock OneAtATime = new();

    /// <summary>Completes the package's file or throws; the partial file then keeps what has arrived.</summary>
    /// <param name="received">Called whenever the package's counters have changed.</param>
    public static void Fetch(DownloadMgr.UrlInfo package, CancellationToken stop, Action? received = null)
    {
        if (package.mFilePath is not { } path)
            throw new InvalidDataException($"The file \"{package.mFileName}\" would lie outside the data folder.");
        lock (OneAtATime)
        {
            if (File.Exists(path))
                return;
            using (var partial = new FileStream(path + PartialSuffix, FileMode.OpenOrCreate, FileAccess.Write))
                Complete(partial, package, received, stop).GetAwaiter().GetResult();
            File.Move(path + PartialSuffix, path);
        }
    }

    private static async Task Complete(
        FileStream partial,
        DownloadMgr.UrlInfo package,
        Action? received,
        CancellationToken stop
    )
    {
        using var reply = await Request(package.mURL, partial, stop);
        package.mCurrRecvLen = partial.Seek(0, SeekOrigin.End);
        var expected = package.mCurrRecvLen + reply.Content.Headers.ContentLength;
        package.mFileSize = expected ?? 0;

        await using var body = await reply.Content.ReadAsStreamAsync(stop);
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(stop);
        var chunk = new byte[ChunkSize];
        int length;
        do
        {
            patience.CancelAfter(LongestSilence);
            length = await body.ReadAsync(chunk, patience.Token);
            partial.Write(chunk, 0, length);
            package.mCurrRecvLen += length;
            received?.Invoke();
        } while (length > 0);

        if (expected != null && package.mCurrRecvLen != expected)
            throw new IOException($"Only {package.mCurrRecvLen} of {expected} bytes arrived.");
        partial.Flush(flushToDisk: true);
    }

    /// <summary>Asks for what the partial file lacks, and empties it unless the server continues exactly there.</summary>
    private static async Task<HttpResponseMessage> Request(string url, FileStream partial, CancellationToken stop)
    {
        var offset = partial.Length;
        using var request = new HttpRequestMessage(HttpMethod.Get, url);
        request.Headers.Range = offset > 0 ? new RangeHeaderValue(offset, null) : null;
        var reply = await Http.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, stop);
        switch (reply.StatusCode)
        {
            case HttpStatusCode.PartialContent when reply.Content.Headers.ContentRange?.From == offset:
                return reply;
            case HttpStatusCode.OK:
                partial.SetLength(0);
                return reply;
            case HttpStatusCode.RequestedRangeNotSatisfiable when offset > 0:
                reply.Dispose();
                partial.SetLength(0);
                return await Request(url, partial, stop);
            default:
                reply.Dispose();
                throw new HttpRequestException($"The file server answered {(int)reply.StatusCode}.");
        }
    }
}
