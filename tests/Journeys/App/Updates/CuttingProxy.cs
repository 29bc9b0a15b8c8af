using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.RegularExpressions;

namespace Fernreach.Journeys.App.Updates;

/// <summary>Passes HTTP requests on to a server, and breaks the first connection off in the middle of its answer.</summary>
internal sealed class CuttingProxy : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    /// <param name="cutAfterBytes">A negative number counts from the end of the answer.</param>
    public CuttingProxy(string serverUrl, int cutAfterBytes)
    {
        _listener.Start();
        _ = Task.Run(() => Serve(new Uri(serverUrl), cutAfterBytes));
    }

    public string Url => $"http://{_listener.LocalEndpoint}";

    /// <summary>The head of each request so far.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    /// <summary>Answers are held back until this task ends.</summary>
    public Task Delay { get; init; } = Task.CompletedTask;

    public void Dispose() => _listener.Dispose();

    private async Task Serve(Uri target, int limit)
    {
        for (; ; limit = int.MaxValue)
        {
            using var client = await _listener.AcceptTcpClientAsync();
            using var reader = new StreamReader(client.GetStream(), Encoding.Latin1);
            var head = "";
            while (await reader.ReadLineAsync() is { Length: > 0 } line)
                head += line + "\r\n";
            Requests.Enqueue(head);
            var body = new char[int.Parse("0" + Regex.Match(head, @"Content-Length: (\d+)").Groups[1].Value)];
            if (body.Length > 0)
                await reader.ReadBlockAsync(body);

            using var server = new TcpClient(target.Host, target.Port);
            using var answer = new MemoryStream();
            await server
                .GetStream()
                .WriteAsync(Encoding.Latin1.GetBytes($"{head}Connection: close\r\n\r\n{new string(body)}"));
            await server.GetStream().CopyToAsync(answer);
            await Delay;
            await client
                .GetStream()
                .WriteAsync(
                    answer
                        .GetBuffer()
                        .AsMemory(0, (int)(limit < 0 ? answer.Length + limit : Math.Min(answer.Length, limit)))
                );
        }
    }
}
