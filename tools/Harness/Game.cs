using System.Diagnostics;
using System.Reflection;

namespace Fernreach.Harness;

/// <summary>
/// One real client, with no window, driven as a player would drive it. Every step throws a
/// <see cref="JourneyException"/> as soon as the client logs an exception or missing content, or the server an error.
/// </summary>
public sealed partial class Game : IDisposable
{
    public const string DefaultName = "Tamsin";
    public const string Password = "open-sesame";

    private const int LogLinesShown = 25;
    private static readonly TimeSpan RequestTimeout = TimeSpan.FromSeconds(60);

    private readonly bool _ownsSandbox;
    private readonly List<string> _faults = [];
    private readonly List<string> _log = [];
    private readonly List<string> _expectedFaults = [];

    /// <summary>Times the code that is run inside the client, which a benchmark counts to the frame after it.</summary>
    private readonly Stopwatch _scripted = new();
    private ClientContext? _context;
    private bool _boots;
    private bool _hasFailed;

    /// <summary>A client that has been loaded but not booted: the engine runs, and the scene is empty.</summary>
    /// <param name="sandbox">Without one, the game gets a sandbox of its own and disposes of it.</param>
    public Game(Sandbox? sandbox = null, string name = DefaultName)
    {
        (_ownsSandbox, Sandbox, Name) = (sandbox is null, sandbox ?? new(), name);
        Sandbox.Add(this);
        Load();
    }

    /// <summary>
    /// Benchmarks clear this: code that can be unloaded is compiled otherwise than the game's, and is slower. Clients that
    /// join another's game are not measured and always unload, or else each would stay in memory whole.
    /// </summary>
    public static bool UnloadsClients { get; set; } = true;

    public Sandbox Sandbox { get; }
    public StandInServer Server => Sandbox.Server;

    /// <summary>The name of the account and of its character.</summary>
    public string Name { get; private set; }

    /// <summary>0 until a save has been prepared.</summary>
    public int PlayerId { get; private set; }
    public string DataFolder => Path.Combine(Sandbox.Folder, "client-" + Name);

    /// <summary>Lines that replace the platform stand-in's configuration from the next boot on.</summary>
    public string PlatformSettings { get; set; } = "";

    /// <summary>The client's log, restarts included.</summary>
    public string[] LogLines
    {
        get
        {
            lock (_log)
                return [.. _log];
        }
    }

    private ClientContext Context => _context ?? throw new ObjectDisposedException(nameof(Game));

    /// <summary>Starts a server and a client that is signed in to a prepared save.</summary>
    /// <param name="arrange">Changes the save before the client sees it.</param>
    public static Game Start(PreparedSave save, Action<Player>? arrange = null) =>
        new Game().SetUp(game => game.Prepare(save, arrange).Boot().SignIn());

    /// <summary>Starts a server and a client on its first run, with no account.</summary>
    public static Game StartFresh() => new Game().SetUp(game => game.Boot());

    /// <summary>Starts another client on the same server and clock. It closes with the first.</summary>
    public Game Join(PreparedSave save, string name, Action<Player>? arrange = null) =>
        new Game(Sandbox, name + ReplayMark).Prepare(save, arrange).Boot().SignIn();

    /// <summary>Creates this client's account and character on the server.</summary>
    public Game Prepare(PreparedSave save, Action<Player>? arrange = null)
    {
        PlayerId = Server.Prepare(save, Name, Password);
        return arrange is null ? this : Edit(arrange);
    }

    /// <summary>Starts the game as the desktop does, and runs its first frame.</summary>
    public Game Boot()
    {
        _boots = true;
        string url = Server.Url,
            settings = PlatformSettings;
        return Run(() => GameBoot.Start(url, settings));
    }

    /// <summary>Quits and starts a new client on the same data folder. It signs in again if a save was prepared.</summary>
    public Game Restart(bool signIn = true)
    {
        if (_replays > 0)
            SignOut();
        else
        {
            Close();
            Load();
            if (_boots)
                Boot();
        }
        return _boots && signIn && PlayerId != 0 ? SignIn() : this;
    }

    /// <summary>Changes the player on the server; what that pushes arrives with the next reply.</summary>
    public Game Edit(Action<Player> edit)
    {
        Server.Edit(PlayerId, edit);
        return this;
    }

    /// <summary>Runs code inside the client, and then one frame. Captured texts, numbers and records are copied in.</summary>
    public Game Run(Action code)
    {
        _scripted.Start();
        Context.Call(code);
        _scripted.Stop();
        return Step();
    }

    /// <summary>Runs a static method without parameters inside the client, and then one frame.</summary>
    public Game Run(MethodInfo method)
    {
        _scripted.Start();
        Context.Call(method, null, []);
        _scripted.Stop();
        return Step();
    }

    /// <summary>Reads a text, number, enumeration or record, or an array or tuple of them, from inside the client.</summary>
    public T Read<T>(Func<T> code) => (T)Context.Call(code)!;

    /// <summary>Lets faults whose text contains this pass, for a journey about damaged content.</summary>
    public Game ExpectFault(string text)
    {
        _expectedFaults.Add(text);
        return this;
    }

    /// <summary>Runs frames of the whole sandbox.</summary>
    public Game Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
            Sandbox.Step();
        return this;
    }

    public void Dispose()
    {
        if (_ownsSandbox)
            Sandbox.Dispose();
        else
            Close();
        // A second exception would hide the one that is on its way out.
        if (!_hasFailed)
            ThrowFaults();
    }

    /// <param name="patience">How long to wait for work in flight; null to wait until it is over.</param>
    internal void RunFrame(TimeSpan? patience)
    {
        if (_context is null)
            return;
        bool idle = (bool)_context.Call(ClientDriver.RunFrame, patience ?? RequestTimeout, _scripted.Elapsed)!;
        _scripted.Reset();
        ThrowFaults();
        if (!idle && patience is null)
            throw Failure($"Work in flight did not end within {RequestTimeout.TotalSeconds} s.");
    }

    internal void Close()
    {
        if (_context is not { } context)
            return;
        CloseWindow();
        _context = null;
        context.Call(ClientDriver.Shutdown);
        context.Release();
    }

    private Game SetUp(Action<Game> steps)
    {
        try
        {
            steps(this);
            return this;
        }
        catch
        {
            Sandbox.Dispose();
            throw;
        }
    }

    private void Load()
    {
        _context = new(UnloadsClients || !_ownsSandbox);
        _context.Call(ClientDriver.SetUp, Sandbox.Time, DataFolder, (Action<string, bool>)Record);
    }

    private void Record(string line, bool isFault)
    {
        lock (_log)
        {
            _log.Add(line);
            if (isFault)
                _faults.Add(line);
        }
    }

    private void ThrowFaults()
    {
        List<string> faults = [.. Sandbox.TakeServerErrors()];
        lock (_log)
        {
            faults.AddRange(_faults);
            _faults.Clear();
        }
        faults.RemoveAll(fault => _expectedFaults.Exists(fault.Contains));
        if (faults.Count > 0)
            throw Failure(string.Join('\n', faults.Distinct()));
    }

    private JourneyException Failure(string reason)
    {
        _hasFailed = true;
        string screen = _context is null ? "(closed)" : Dump();
        string log = string.Join('\n', LogLines.TakeLast(LogLinesShown).Select(line => "  " + line.Split('\n')[0]));
        return new($"{reason}\n\nScreen of {Name}:\n{screen}\n\nEnd of the log:\n{log}");
    }
}
