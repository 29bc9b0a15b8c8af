using System.Diagnostics;

namespace Fernreach.Harness.Inside;

/// <summary>
/// Finds the longest frame, logic and drawing, among those in which a window appears and fills. It runs inside the
/// client's load context.
/// </summary>
internal static class OpeningMeter
{
    /// <summary>Enough for a window to start, ask the server and show the reply.</summary>
    private const int FramesOfAnOpening = 5;

    private static HashSet<Component> _shown = [];
    private static (double Ms, double CollectingMs, string Window) _slowest;
    private static string _opening = "";
    private static int _framesLeft;
    private static TimeSpan _pausedBefore;

    public static bool IsOn { get; private set; }

    private static bool IsChangingScene => Scene.IsLoading || AsyncLoadingScene.mStaIsLoadingNow;

    public static void Start()
    {
        (IsOn, _shown, _slowest, _framesLeft) = (true, Shown(), (0, 0, ""), 0);
        ClientDriver.Window!.Draw();
        _pausedBefore = GC.GetTotalPauseDuration();
    }

    public static void Stop() => IsOn = false;

    public static (double Ms, double CollectingMs, string Window) Slowest() => _slowest;

    /// <param name="before">What the script's own code has taken since the last frame.</param>
    public static void RunFrame(GameWindow window, TimeSpan before)
    {
        bool wasChangingScene = IsChangingScene;
        var clock = Stopwatch.StartNew();
        GameLoop.RunFrame();
        clock.Stop();

        var shown = Shown();
        if (wasChangingScene || IsChangingScene)
            _framesLeft = 0;
        else if (shown.FirstOrDefault(part => !_shown.Contains(part)) is { } newcomer)
            (_opening, _framesLeft) = (newcomer.Object.Path, FramesOfAnOpening);
        _shown = shown;

        // A new map is drawn once, so that a window is not charged with the world behind it.
        clock.Start();
        if (_framesLeft > 0 || wasChangingScene != IsChangingScene)
            window.Draw();
        double ms = (before + clock.Elapsed).TotalMilliseconds;
        if (_framesLeft-- > 0 && ms > _slowest.Ms)
            _slowest = (ms, (GC.GetTotalPauseDuration() - _pausedBefore).TotalMilliseconds, _opening);
        _pausedBefore = GC.GetTotalPauseDuration();
    }

    /// <summary>Every window, dialog and list has one of these at its top.</summary>
    private static HashSet<Component> Shown() =>
        [.. Scene.FindAll<WindowRoot>().SelectMany(root => root.GetAllInChildren<Panel>().Prepend<Component>(root))];
}
