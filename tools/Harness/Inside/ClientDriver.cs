/*
 * Sets up, steps and shuts down one client for Game, which reaches these methods through its
 * ClientContext. SetUp comes first, RunFrame once for each frame, and CloseWindow before Shutdown.
 * The input methods only feed state, so Game runs a frame after each change for the client to play
 * it. The window is optional, and the frame methods share it through static fields.
 */
using System.Diagnostics;

namespace Fernreach.Harness.Inside;

/// <summary>The host of a client in place of the desktop. It runs inside the client's load context.</summary>
internal static class ClientDriver
{
    private static readonly Stopwatch SinceDrawn = new();
    private static readonly List<Sprite> ChangedSprites = [];
    private static GameWindow? _window;
    private static bool _isWatched;

    public static GameWindow? Window => _window;

    public static void SetUp(TimeProvider time, string dataFolder, Action<string, bool> log)
    {
        Clock.Source = time;
        App.DataFolder = Directory.CreateDirectory(dataFolder).FullName;
        Rng.Seed(Sandbox.Seed);
        WidgetAssets.Install();
        // Only collects here; LookUpSprites goes through the list after the frame's logic.
        Sprite.Changed = ChangedSprites.Add;
        Log.Written += entry => log(entry.ToString(), entry.IsFault);
    }

    /// <summary>Returns whether all work in flight has ended within the time given.</summary>
    public static bool RunFrame(TimeSpan patience, TimeSpan scripted)
    {
        // A running meter runs the game loop itself and draws by its own rule, so the sprite check
        // and the pacing are left out.
        if (FrameMeter.IsOn)
            FrameMeter.RunFrame(_window, scripted);
        else if (OpeningMeter.IsOn)
            OpeningMeter.RunFrame(_window!, scripted);
        else
        {
            GameLoop.RunFrame();
            LookUpSprites();
            if (_isWatched)
                Show(_window!);
        }
        // Game.RunFrame throws on false only if it was given no patience of its own.
        return BackgroundWork.WaitUntilIdle(patience);
    }

    public static void Shutdown() => App.Shutdown();

    public static void SetPointer(Vector2 pixel, bool down)
    {
        Input.FeedPointer(pixel);
        Input.FeedButton(PointerButton.Left, down);
    }

    public static void SetRightButton(bool down) => Input.FeedButton(PointerButton.Right, down);

    public static void SetKeys(int[] keys, bool down)
    {
        foreach (int key in keys)
            Input.FeedKey((Key)key, down);
    }

    public static bool ClearFocusedInput()
    {
        TextInput.Current?.Text = "";
        // False when no field has the focus, which Fill reports as a failure.
        return TextInput.Current != null;
    }

    public static void OpenWindow(bool watched) =>
        (_window, _isWatched) = (GameWindow.Open(Screen.Width, Screen.Height), watched);

    public static void SaveScreenshot(string path) => _window!.SaveScreenshot(path);

    public static double DrawRatio() => BareLibrary.DrawRatio(_window!);

    public static void CloseWindow()
    {
        _window?.Dispose();
        (_window, _isWatched) = (null, false);
    }

    // A sprite looks its name up when it is first drawn, so with no window a missing one would go unnoticed.
    private static void LookUpSprites()
    {
        foreach (var sprite in ChangedSprites)
            if (sprite.IsActiveAndEnabled)
                _ = sprite.Source;
        ChangedSprites.Clear();
    }

    private static void Show(GameWindow window)
    {
        window.Draw();
        // Drawing counts towards the step: if 5 ms of a 20 ms step have gone since the last
        // restart, it sleeps 15 ms.
        var early = TimeSpan.FromSeconds(GameLoop.DefaultStep) - SinceDrawn.Elapsed;
        if (early > TimeSpan.Zero)
            Thread.Sleep(early);
        SinceDrawn.Restart();
    }
}
