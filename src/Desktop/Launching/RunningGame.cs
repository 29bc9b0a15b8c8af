namespace Fernreach.Desktop.Launching;

/// <summary>
/// Lets a second start bring the window of the first to the front. It leaves a file in the data folder, which the running
/// game takes away as it answers.
/// </summary>
internal sealed class RunningGame(string dataFolder, Action comeToFront)
{
    private const int FramesPerLook = 15;
    private const int LooksForAnswer = 20;

    private static readonly TimeSpan BetweenLooks = TimeSpan.FromMilliseconds(100);

    private readonly string _call = CallIn(dataFolder);
    private int _frames;

    /// <summary>From the second start. It returns when the window has come, or after two seconds.</summary>
    public static void Call(string dataFolder)
    {
        if (OperatingSystem.IsWindows())
            User32.LetOthersComeToFront();
        var call = CallIn(dataFolder);
        File.WriteAllText(call, "");
        for (int looks = 0; looks < LooksForAnswer && File.Exists(call); looks++)
            Thread.Sleep(BetweenLooks);
        File.Delete(call);
    }

    /// <summary>Call it once in every frame of the running game.</summary>
    public void Answer()
    {
        if (++_frames % FramesPerLook != 0 || !File.Exists(_call))
            return;
        File.Delete(_call);
        comeToFront();
    }

    private static string CallIn(string dataFolder) => Path.Combine(dataFolder, "game.call");
}
