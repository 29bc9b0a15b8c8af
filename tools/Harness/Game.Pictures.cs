namespace Fernreach.Harness;

public sealed partial class Game
{
    // The window library has one window for the whole process.
    private static readonly SemaphoreSlim WindowTurn = new(1);

    /// <summary>A little taller than the design, a maximised window, and an old monitor.</summary>
    private static readonly (int Width, int Height)[] OtherShapes = [(1440, 840), (1920, 1010), (1024, 768)];

    /// <summary>Names over people need a moment to make way for what has moved.</summary>
    private const int SettlingFrames = 24;

    private bool _hasWindow;

    /// <summary>Gives the client a screen of another size.</summary>
    public Game Resize(int width, int height) => Run(() => Screen.Resize(width, height));

    /// <summary>
    /// What goes wrong in windows of other shapes: texts that lie over one another or no longer fit, buttons that lie
    /// on something else, and buttons that a tap no longer reaches.
    /// </summary>
    public string[] ShapeFaults()
    {
        var (width, height) = Read(() => (Screen.Width, Screen.Height));
        var (clashes, reached) = Look(includesSlight: true);
        var found = Array.ConvertAll(OtherShapes, shape =>
            (shape, Seen: Resize(shape.Width, shape.Height).LookTwice(reached))
        );
        // What has changed by itself in the meantime is no fault of the shape.
        var after = Resize(width, height).Look(includesSlight: true);
        clashes = [.. clashes, .. after.Clashes];
        reached = [.. reached.Intersect(after.Reached)];
        return
        [
            .. found.SelectMany(look =>
                look.Seen.Clashes.Except(clashes)
                    .Concat(reached.Except(look.Seen.Reached).Select(path => $"out of reach: {path}"))
                    .Select(fault => $"at {look.shape.Width}x{look.shape.Height} {fault}")
            ),
        ];
    }

    /// <summary>Saves what the client shows as a PNG file, on a virtual screen if there is no display.</summary>
    public Game Shot(string path)
    {
        path = Path.GetFullPath(path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        bool wasOpen = _hasWindow;
        if (!wasOpen)
            OpenWindow(watched: false);
        try
        {
            Context.Call(ClientDriver.SaveScreenshot, path);
        }
        finally
        {
            if (!wasOpen)
                CloseWindow();
        }
        ThrowFaults();
        return this;
    }

    /// <summary>Opens a window that shows every frame from now on, at its real pace.</summary>
    public Game Watch()
    {
        if (!_hasWindow)
            OpenWindow(watched: true);
        return this;
    }

    /// <summary>Opens a window that shows only the frames that a benchmark times.</summary>
    public Game WithWindow()
    {
        OpenWindow(watched: false);
        return this;
    }

    /// <summary>A button that a passing cover hides is no fault of the shape.</summary>
    private (string[] Clashes, string[] Reached) LookTwice(string[] expected)
    {
        var seen = Look(includesSlight: false);
        return expected.Except(seen.Reached).Any()
            ? (seen.Clashes, [.. seen.Reached, .. Look(includesSlight: false).Reached])
            : seen;
    }

    private (string[] Clashes, string[] Reached) Look(bool includesSlight) =>
        Step(SettlingFrames)
            .Read(() =>
                (
                    (string[])[.. ScreenReader.TextProblems(), .. ScreenReader.Encroachments(includesSlight)],
                    ScreenReader.ReachedInWindows()
                )
            );

    private void OpenWindow(bool watched)
    {
        if (!watched && !VirtualScreen.HasDisplay)
            VirtualScreen.Start();
        WindowTurn.Wait();
        _hasWindow = true;
        try
        {
            Context.Call(ClientDriver.OpenWindow, watched);
        }
        catch (Exception error)
        {
            CloseWindow();
            throw new JourneyException(error.Message, error);
        }
    }

    private void CloseWindow()
    {
        if (!_hasWindow)
            return;
        _hasWindow = false;
        try
        {
            Context.Call(ClientDriver.CloseWindow);
        }
        finally
        {
            WindowTurn.Release();
        }
    }
}
