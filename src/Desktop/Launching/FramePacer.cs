using System.Diagnostics;

namespace Fernreach.Desktop.Launching;

/// <summary>Sleeps away what is left of each frame, to keep to <see cref="App.TargetFrameRate"/>.</summary>
internal sealed class FramePacer
{
    private readonly Stopwatch _watch = Stopwatch.StartNew();
    private TimeSpan _due;

    public void Wait()
    {
        if (App.TargetFrameRate > 0)
            _due += TimeSpan.FromSeconds(1.0 / App.TargetFrameRate);
        var left = _due - _watch.Elapsed;
        if (left > TimeSpan.Zero)
            Thread.Sleep(left);
        else
            _due = _watch.Elapsed;
    }
}
