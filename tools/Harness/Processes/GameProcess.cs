using System.Diagnostics;
using System.IO.Pipes;

namespace Fernreach.Harness.Processes;

/// <summary>
/// The real executable in a process of its own, in real time. It is played with real pointer and key events; a
/// <see cref="StartupHook"/> in the process only tells what it shows.
/// </summary>
public sealed class GameProcess : IPlayedGame, IDisposable
{
    internal const string PipeVariable = "FERNREACH_SCREEN_PIPE";

    private const int LogLinesShown = 25;
    private const int LeftButton = 1,
        RightButton = 3;

    /// <summary>About a second of frames, after which something that bobs for ever is taken as it is.</summary>
    private const int LooksAtMovingTarget = 30;

    /// <summary>Long, because it is real time and the machine may be busy.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly Process _process;
    private readonly NamedPipeServerStream _pipe;
    private readonly Task _connected;
    private readonly string _logPath;
    private readonly string? _display;

    /// <param name="server">The address of a server to play on, in place of the built-in one.</param>
    /// <param name="display">A screen other than this process's, so that two games can be played at once.</param>
    public GameProcess(
        string executable,
        string dataFolder,
        bool choosesSize = false,
        string? server = null,
        string? display = null
    )
    {
        _display = display;
        var name = $"fernreach-{Guid.NewGuid():N}";
        (_pipe, _logPath) = (new(name), Path.Combine(dataFolder, "game.log"));
        var start = OnScreen(new(executable, ["--data", dataFolder]));
        if (!choosesSize)
            start.ArgumentList.Add("--fixed-size");
        if (server is not null)
            start.ArgumentList.Add($"--server={server}");
        start.Environment["DOTNET_STARTUP_HOOKS"] = typeof(StartupHook).Assembly.Location;
        start.Environment[PipeVariable] = name;
        _process = Process.Start(start)!;
        _connected = Task.WhenAny(_pipe.WaitForConnectionAsync(), _process.WaitForExitAsync());
    }

    /// <summary>The executable of the build that is running this code.</summary>
    public static string Built => Path.Combine(AppContext.BaseDirectory, "Fernreach.Desktop");

    public DateTimeOffset Now => DateTimeOffset.UtcNow;

    public (int Width, int Height) Size => Read(() => (Screen.Width, Screen.Height));

    public bool HasEnded => _process.HasExited;

    private string[] LogLines => File.Exists(_logPath) ? File.ReadAllLines(_logPath) : [];

    /// <summary>Reads something between two frames. The code may capture texts and numbers, but not <c>this</c>.</summary>
    public T Read<T>(Func<T> insideClient)
    {
        _connected.Wait(Patience);
        var hung = false;
        using var watchdog = new System.Threading.Timer(
            _ =>
            {
                hung = true;
                _process.Kill();
            },
            null,
            Patience,
            Timeout.InfiniteTimeSpan
        );
        try
        {
            return RemoteCall.Ask(_pipe, insideClient);
        }
        catch (Exception error) when (error is IOException or InvalidOperationException)
        {
            if (!_process.WaitForExit(Patience))
                throw;
            throw new JourneyException(
                hung
                    ? $"The game drew no frame for {Patience.TotalSeconds} s.{EndOfLog()}"
                    : $"The game ended with code {_process.ExitCode}.{EndOfLog()}"
            );
        }
    }

    /// <summary>Puts a question on top of whatever is open.</summary>
    public void Ask(string question) =>
        Read(() =>
        {
            JxQueryWindow.Ask("CONFIRM", question, null);
            return true;
        });

    public bool Sees(string target) => Read(() => ScreenReader.Sees(target));

    public bool CanClick(string target) => Locate(target, 0) is not null;

    public void WaitFor(string target) => WaitUntil(() => CanClick(target), $"\"{target}\" to be tappable");

    public void WaitUntil(Func<bool> condition, string what)
    {
        for (var deadline = Now + Patience; !condition(); )
            if (Now > deadline)
                throw Failure($"Waited {Patience.TotalSeconds} s for {what}.");
    }

    /// <summary>
    /// Taps the target once it has come to rest. The game does not wait for its player, so a target that has gone is
    /// no fault: callers look at the screen again.
    /// </summary>
    public void Click(string target, int index = 0)
    {
        Vector2? before = null;
        var point = Locate(target, index);
        for (var look = 0; point != before && look < LooksAtMovingTarget; look++)
            (before, point) = (point, Locate(target, index));
        if (point is { } pixel)
            ClickAt(pixel);
    }

    /// <summary>Taps each target but the last, until the next one can be tapped.</summary>
    public void Follow(params string[] way)
    {
        foreach (var (target, next) in way.Zip(way.Skip(1)))
            WaitUntil(
                () =>
                {
                    Click(target);
                    return CanClick(next);
                },
                $"\"{target}\" to lead to \"{next}\""
            );
    }

    public void RightClick(string target) => ClickAt(Locate(target, 0) ?? throw Failure($"No {target}."), RightButton);

    /// <param name="keys">As X names them: "Escape", "space", "alt+Return".</param>
    public void Press(string keys) => Send($"key {keys}");

    /// <summary>Types a word into an empty field.</summary>
    public void Fill(string target, string word)
    {
        WaitFor(target);
        Click(target);
        foreach (var letter in word)
            Send($"type -- {letter}");
    }

    public void ClickAt(Vector2 pixel)
    {
        WaitUntil(() => !Ignores(pixel), $"{pixel} to take a click");
        ClickAt(pixel, LeftButton);
    }

    private void ClickAt(Vector2 pixel, int button)
    {
        var (x, y) = ((int)pixel.X, Read(() => Screen.Height) - (int)pixel.Y);
        Send($"search --name ^Fernreach$ mousemove --window %1 {x} {y} mousedown {button}");
        Send($"mouseup {button}");
    }

    private bool Ignores(Vector2 pixel) => Read(() => Pointer.Ignores(pixel));

    public void Hold(Key key, float seconds)
    {
        var name = $"{key}".ToLowerInvariant();
        Send($"keydown {name}");
        Pass(seconds);
        Send($"keyup {name}");
    }

    /// <summary>Waits for that much of the game's time, which a slow machine stretches.</summary>
    public void Pass(float seconds)
    {
        for (var (passed, frame) = (0f, 0); passed < seconds; )
        {
            var (now, length) = Read(() => (Clock.FrameCount, Clock.UnscaledDelta));
            (passed, frame) = (passed + (frame == 0 ? 0 : (now - frame) * length), now);
        }
    }

    public JourneyException Failure(string reason) =>
        new($"{reason}\n\nScreen:\n{Read(ScreenReader.Dump)}{EndOfLog()}");

    /// <summary>A normal play leaves nothing worse than a warning in the log.</summary>
    public void RequireNoErrors()
    {
        if (Array.FindAll(LogLines, line => line.Contains($" [{LogLevel.Error}] ")) is [_, ..] errors)
            throw new JourneyException($"The game logged errors:\n  {string.Join("\n  ", errors)}{EndOfLog()}");
    }

    /// <summary>Ends the process on the spot, as a crash would. Any thread may call it.</summary>
    public void Kill() => _process.Kill();

    public void Dispose()
    {
        _process.Kill();
        _process.WaitForExit();
        _process.Dispose();
        _pipe.Dispose();
        // The screen outlives the game, and would go on holding what was down.
        SendBlindly("mouseup 1 keyup a keyup d");
    }

    private Vector2? Locate(string target, int index) => Read(() => ScreenReader.TapPoint(target, index));

    /// <summary>Sends events, and waits for the frame that takes them, however long that is.</summary>
    private void Send(string events)
    {
        SendBlindly(events);
        for (var first = Read(() => Clock.FrameCount); Read(() => Clock.FrameCount) == first; ) { }
    }

    private void SendBlindly(string events)
    {
        using var tool = Process.Start(OnScreen(new("xdotool", events)))!;
        tool.WaitForExit();
    }

    private ProcessStartInfo OnScreen(ProcessStartInfo start)
    {
        if (_display is not null)
            start.Environment[VirtualScreen.Variable] = _display;
        return start;
    }

    private string EndOfLog() => $"\n\nEnd of {_logPath}:\n  {string.Join("\n  ", LogLines.TakeLast(LogLinesShown))}";
}
