using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Fernreach.Harness;

/// <summary>A stand-in server and the clients that play on it, all on one stepped clock and in one folder.</summary>
public sealed class Sandbox : IDisposable
{
    public const int Seed = 1;

    /// <summary>Another number gives the players of this sandbox other creatures, throws and finds.</summary>
    public int Luck { get; init; } = Seed;

    private readonly List<Game> _games = [];
    private readonly ConcurrentQueue<string> _serverErrors = [];
    private Lazy<StandInServer> _server;
    private readonly GameTables _tables = GameTables.Load(Installation.PackagedFolder);
    private readonly bool _isTemporary;

    /// <summary>
    /// Keeps the server's port while the server is stopped; the system would give it to any program that asks for one. As this never
    /// listens, clients are refused as ever. Only Linux lets a server listen on a port that is kept so.
    /// </summary>
    private readonly Socket _port = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private DateTimeOffset _nextTick;
    private long _frames;

    /// <param name="folder">Kept afterwards; without one, a temporary folder is used and removed.</param>
    public Sandbox(string? folder = null)
    {
        _isTemporary = folder is null;
        Folder = folder is null
            ? Directory.CreateTempSubdirectory("fernreach-journey-").FullName
            : Path.GetFullPath(folder);
        if (OperatingSystem.IsLinux())
            _port.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        _server = new(() => StartServer((_port.LocalEndPoint as IPEndPoint)?.Port ?? 0, hasBots: false));
    }

    public string Folder { get; }

    private string ServerFolder => Path.Combine(Folder, "server");
    private string KeptFolder => Path.Combine(Folder, "server-kept");

    /// <summary>Advance it to skip hours or days at once.</summary>
    public SteppedTime Time { get; } = new();

    public TimeSpan FrameLength { get; set; } = TimeSpan.FromSeconds(GameLoop.DefaultStep);

    /// <summary>Started on first use.</summary>
    public StandInServer Server => _server.Value;

    /// <summary>
    /// Whether the clock stands still while a request is in flight. A journey about delay clears it; frames then
    /// pass at no more than their real pace while anything is awaited.
    /// </summary>
    public bool HoldsClock { get; set; } = true;

    /// <summary>Whether <see cref="Game.Skip"/> does anything. Whoever plays the same steps once more is at that day already.</summary>
    public bool SkipsTime { get; set; } = true;

    /// <summary>See <see cref="ServerOptions.LuckSeed"/>. It counts from the server's next start on.</summary>
    public bool RepeatsLuck { get; set; }

    /// <summary>See <see cref="ServerOptions.ClosesWithItsPlayer"/>. It counts from the server's next start on.</summary>
    public bool ClosesWithItsPlayer { get; set; }

    /// <summary>Runs one frame of every client.</summary>
    public void Step()
    {
        Time.Advance(FrameLength);
        if (_server.IsValueCreated && Time.GetUtcNow() >= _nextTick)
        {
            _nextTick = Time.GetUtcNow() + Dispatcher.TickInterval;
            Server.Dispatcher.Tick();
        }
        _frames++;
        foreach (var game in _games.Where(game => _frames % game.StepsPerFrame == 0))
            game.RunFrame(HoldsClock ? null : FrameLength);
        if (!HoldsClock || !_server.IsValueCreated)
            return;
        foreach (var game in _games)
            game.AwaitFightLink();
    }

    /// <summary>Stops the server and starts it again at the same address, while the clients go on running.</summary>
    /// <param name="anew">Whether it forgets its players, the simulated ones too.</param>
    public void RestartServer(bool anew = false)
    {
        bool hasBots = !anew && Server.Dispatcher.Run(call => call.Options.HasBots);
        RestartServer(hasBots, meanwhile: anew ? () => Directory.Delete(ServerFolder, recursive: true) : null);
    }

    /// <summary>Notes all that the server has stored, for <see cref="RewindServer"/>, and sends its bots to sleep.</summary>
    public void KeepServer() => RestartServer(hasBots: false, () => Replace(KeptFolder, ServerFolder));

    /// <summary>Takes the server, though not the clock, back to <see cref="KeepServer"/>.</summary>
    public void RewindServer() => RestartServer(hasBots: false, () => Replace(ServerFolder, KeptFolder));

    public void Dispose()
    {
        foreach (var game in _games)
            game.Close();
        if (_server.IsValueCreated)
            Server.Dispose();
        _port.Dispose();
        if (_isTemporary)
            Directory.Delete(Folder, recursive: true);
    }

    internal void Add(Game game) => _games.Add(game);

    internal void CloseAllBut(Game kept)
    {
        foreach (var game in _games.Where(game => game != kept))
            game.Close();
        _games.RemoveAll(game => game != kept);
    }

    internal IEnumerable<string> TakeServerErrors()
    {
        while (_serverErrors.TryDequeue(out string? error))
            yield return $"[Server] {error}";
    }

    private static void Replace(string folder, string source)
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        foreach (string file in Directory.GetFiles(source, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(folder, Path.GetRelativePath(source, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    private void RestartServer(bool hasBots, Action? meanwhile)
    {
        int port = new Uri(Server.Url).Port;
        Server.Dispose();
        meanwhile?.Invoke();
        _server = new(StartServer(port, hasBots));
    }

    private StandInServer StartServer(int port, bool hasBots) =>
        StandInServer.Start(
            new()
            {
                DataFolder = ServerFolder,
                Tables = _tables,
                Clock = Time,
                Random = new(Luck),
                Port = port,
                FightsOnAnyPort = true,
                HasBots = hasBots,
                BotRandom = new(Seed),
                TicksByItself = false,
                PasswordHashRounds = 1,
                AllowsSparring = true,
                ClosesWithItsPlayer = ClosesWithItsPlayer,
                LuckSeed = RepeatsLuck ? Seed : null,
                WeeklyAllowance = null,
                Log = static line => System.Diagnostics.Debug.WriteLine(line),
                LogError = _serverErrors.Enqueue,
            }
        );
}
