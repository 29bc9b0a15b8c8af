namespace Fernreach.Harness;

public sealed partial class Game
{
    // The window library has one window for the whole process.
    private static readonly SemaphoreSlim WindowTurn = new(1);

    private bool _hasWindow;

    /// <summary>Gives the client a screen of another size.</summary>
    public Game Resize(int width, int height) => Run(() => Screen.Resize(width, height));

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
