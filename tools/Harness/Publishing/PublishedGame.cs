using System.Diagnostics;
using System.IO.Pipes;

namespace Fernreach.Harness.Publishing;

/// <summary>
/// The published executable in a process of its own. It is played with real pointer and key events; a
/// <see cref="StartupHook"/> in the process only tells where things are on the screen.
/// </summary>
public sealed class PublishedGame : IDisposable
{
    internal const string PipeVariable = "FERNREACH_SCREEN_PIPE";
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    private readonly Process _process;
    private readonly NamedPipeServerStream _pipe;
    private readonly BinaryReader _answers;
    private readonly BinaryWriter _questions;

    public PublishedGame(string executable, string dataFolder)
    {
        var name = $"fernreach-{Guid.NewGuid():N}";
        _pipe = new(name);
        var start = new ProcessStartInfo(executable, ["--data", dataFolder]);
        start.Environment["DOTNET_STARTUP_HOOKS"] = typeof(StartupHook).Assembly.Location;
        start.Environment[PipeVariable] = name;
        _process = Process.Start(start)!;
        if (!_pipe.WaitForConnectionAsync().Wait(Patience))
            throw new JourneyException("The published game did not start.");
        (_answers, _questions) = (new(_pipe), new(_pipe));
    }

    /// <summary>Where a tap reaches the target now, in pixels from the top left of the window.</summary>
    public (int X, int Y)? Find(string target) =>
        Ask(target).Split(' ') is [var x, var y] ? (int.Parse(x), int.Parse(y)) : null;

    public string Dump() => Ask("");

    public void WaitFor(string target)
    {
        for (var clock = Stopwatch.StartNew(); Find(target) == null; )
            if (clock.Elapsed > Patience)
                throw new JourneyException($"Waited for \"{target}\".\n{Dump()}");
    }

    public bool TryClick(string target)
    {
        if (Find(target) is not var (x, y))
            return false;
        Send(
            "search",
            "--name",
            "^Fernreach$",
            "mousemove",
            "--window",
            "%1",
            $"{x}",
            $"{y}",
            "sleep",
            "0.1",
            "mousedown",
            "1",
            "sleep",
            "0.1",
            "mouseup",
            "1"
        );
        return true;
    }

    public void Click(string target)
    {
        WaitFor(target);
        // A window that is still growing would carry the target away from the pointer.
        Thread.Sleep(700);
        TryClick(target);
    }

    public void Hold(string key, TimeSpan time) => Send("keydown", key, "sleep", $"{time.TotalSeconds}", "keyup", key);

    public void Dispose()
    {
        _process.Kill();
        _process.WaitForExit();
        _process.Dispose();
        _pipe.Dispose();
    }

    private static void Send(params string[] arguments)
    {
        using var tool = Process.Start("xdotool", arguments);
        tool.WaitForExit();
    }

    private string Ask(string question)
    {
        _questions.Write(question);
        return _answers.ReadString();
    }
}
