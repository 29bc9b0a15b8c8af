/*
 * Stands between an HTTP client and a server, on a loopback port that the system picks. One
 * background loop takes connections in turn, records the head of the request, fetches the whole
 * answer from the server and passes it on, shortened on the first connection alone.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Fernreach.Journeys.Updates;

/// <summary>Passes HTTP requests on to a server, and breaks the first connection off in the middle of its answer.</summary>
internal sealed class CuttingProxy : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    public CuttingProxy(string serverUrl, int cutAfterBytes)
    {
        _listener.Start();
        _ = Task.Run(() => Serve(new Uri(serverUrl), cutAfterBytes));
    }

    public string Url => $"http://{_listener.LocalEndpoint}";

    /// <summary>The head of each request so far.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    public void Dispose() => _listener.Dispose();

    private async Task Serve(Uri target, int limit)
    {
        // The limit rises after the first pass. With 100, an answer of 5000 bytes stops after 100,
        // and the next connection gets all 5000.
        for (; ; limit = int.MaxValue)
        {
            using var client = await _listener.AcceptTcpClientAsync();
            using var reader = new StreamReader(client.GetStream());
            var head = "";
            while (await reader.ReadLineAsync() is { Length: > 0 } line)
                head += line + "\r\n";
            Requests.Enqueue(head);

            using var server = new TcpClient(target.Host, target.Port);
            using var answer = new MemoryStream();
            // Reading stopped at the blank line, so it is put back here. The added header makes
            // the server close after answering, which is what ends the copy below.
            await server.GetStream().WriteAsync(Encoding.ASCII.GetBytes(head + "Connection: close\r\n\r\n"));
            await server.GetStream().CopyToAsync(answer);
            // GetBuffer may be longer than what was written, hence the bound by Length.
            await client.GetStream().WriteAsync(answer.GetBuffer().AsMemory(0, (int)Math.Min(answer.Length, limit)));
        }
    }
}
