using System.Diagnostics;

namespace Fernreach.Harness.Inside;

/// <summary>Times the frames of a client while a benchmark asks for it. It runs inside the client's load context.</summary>
internal static class FrameMeter
{
    private static List<(double LogicMs, long Bytes, double DrawMs)>? _frames;

    public static bool IsOn => _frames != null;

    public static void Start() => _frames = [];

    public static (double LogicMs, long Bytes, double DrawMs)[] Stop()
    {
        var frames = _frames!.ToArray();
        _frames = null;
        return frames;
    }

    /// <summary>Runs a frame, and draws it as fast as it can if there is a window.</summary>
    public static void RunFrame(GameWindow? window, TimeSpan scripted)
    {
        var (start, bytes) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        GameLoop.RunFrame();
        (var logic, bytes) = (Stopwatch.GetElapsedTime(start), GC.GetAllocatedBytesForCurrentThread() - bytes);
        window?.Draw();
        _frames!.Add(
            ((scripted + logic).TotalMilliseconds, bytes, (Stopwatch.GetElapsedTime(start) - logic).TotalMilliseconds)
        );
    }
}
