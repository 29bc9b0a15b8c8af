using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Launching;

/// <summary>Runs the game from start to finish: data folder, log, server, window and frames.</summary>
internal static class Launcher
{
    private const int Failure = 1;
    private const int DesktopFrameRate = 60;

    private static readonly TimeSpan QuitPatience = TimeSpan.FromSeconds(3);

    private static string DefaultDataFolder =>
        Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            "Fernreach"
        );

    /// <summary>Returns the exit code. Whatever keeps the game from running is told in one line.</summary>
    /// <param name="chosenFolder">The data folder that the player has asked for, if any.</param>
    public static int Play(string? chosenFolder, string? serverUrl, bool isSizeFixed)
    {
        if (!Installation.IsComplete)
            return Fail(
                "Fernreach cannot find its content. Unpack the whole archive, and start the program in the folder that comes out of it."
            );
        var dataFolder = chosenFolder ?? DefaultDataFolder;
        FileStream claim;
        LogFile log;
        try
        {
            claim = Claim(dataFolder);
            log = new LogFile(dataFolder);
        }
        catch (IOException error) when (IsHeldByAnother(error) && chosenFolder is null)
        {
            RunningGame.Call(dataFolder);
            return Fail("Fernreach is already running.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            var trouble = IsHeldByAnother(error) ? "is in use by another copy of the game" : "cannot be written to";
            return Fail($"The data folder {dataFolder} {trouble}. Choose another with --data DIR.");
        }

        using var held = claim;
        using var logging = log;
        App.DataFolder = dataFolder;
        // A fault on another thread ends the process at once. Ending it here keeps the runtime's own report off the screen.
        AppDomain.CurrentDomain.UnhandledException += (_, fault) =>
            Environment.Exit(FailByFault((Exception)fault.ExceptionObject, log));
        GameWindow.Refused = error => FailByFault(error, log);
        try
        {
            Run(serverUrl, isSizeFixed);
            return 0;
        }
        catch (Exception error)
        {
            return FailByFault(error, log);
        }
    }

    private static void Run(string? serverUrl, bool isSizeFixed)
    {
        SystemLibraries.Require();
        // Each of these takes a few tenths of a second, and so does the window.
        var tables = GameTables.Load(Installation.PackagedFolder, ShippedFile.ReadAllBytes);
        tables.ReadAhead();
        var starting = Task.Run(() => serverUrl is null ? StartServer(tables) : null);
        var preparing = Task.Run(GameBoot.Prepare);
        using var window = GameWindow.Open(isHidden: !isSizeFixed);
        // Whatever follows uses the engine and the preferences, which belong to one thread at a time.
        preparing.GetAwaiter().GetResult();
        var placement = isSizeFixed ? null : WindowPlacement.Restore();
        using var sound = SoundOutput.Open();
        using var server = starting.GetAwaiter().GetResult();
        using var onInterrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitInOrder);
        using var onTerminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitInOrder);

        Clock.Source = TimeProvider.System;
        // Left to itself the client picks a rate that spares a phone's battery.
        if (!Preferences.Has(JxPerferKeys.FrameRate))
            Preferences.SetInt(JxPerferKeys.FrameRate, DesktopFrameRate);
        JxUserAccount.SharedInstance.Server = serverUrl is null ? "" : new Uri(serverUrl).Authority;
        GameBoot.Start(serverUrl ?? server!.Url);
        var pacer = new FramePacer();
        var running = new RunningGame(App.DataFolder, window.BringToFront);
        while (!App.QuitRequested && !window.IsClosing)
        {
            // The server goes on starting behind the login screen, and may find only now that it cannot.
            if (server?.Started.IsFaulted == true)
                server.Started.GetAwaiter().GetResult();
            window.ReadInput();
            placement?.Follow();
            running.Answer();
            GameLoop.RunFrame();
            window.Draw();
            pacer.Wait();
        }
        placement?.Remember();
        App.Shutdown();
        // A log without this line is that of a game which was ended from outside, or has crashed.
        Log.Info("The game has been closed.");
    }

    private static StandInServer StartServer(GameTables tables) =>
        StandInServer.Open(
            new ServerOptions
            {
                DataFolder = Path.Combine(App.DataFolder, "server"),
                Tables = tables,
                ClosesWithItsPlayer = true,
                Log = line => Log.Info($"Server: {line}"),
                LogError = line => Log.Error($"Server: {line}"),
            }
        );

    /// <summary>Two copies of the game on one folder would overwrite each other's files.</summary>
    private static FileStream Claim(string dataFolder)
    {
        Directory.CreateDirectory(dataFolder);
        return new FileStream(
            Path.Combine(dataFolder, "game.lock"),
            FileMode.OpenOrCreate,
            FileAccess.Write,
            FileShare.None
        );
    }

    // The codes are a refused lock on Linux and on macOS, and a sharing violation on Windows.
    private static bool IsHeldByAnother(Exception error) => error.HResult is 11 or 35 or unchecked((int)0x80070020);

    // A signal closes the game as the window's button would, or outright if it has stopped answering.
    private static void QuitInOrder(PosixSignalContext signal)
    {
        signal.Cancel = true;
        App.Quit();
        Task.Delay(QuitPatience)
            .ContinueWith(_ =>
            {
                Log.Warning("The game does not answer, and is ended.");
                Environment.Exit(Failure);
            });
    }

    private static int FailByFault(Exception error, LogFile log)
    {
        Log.Exception(error);
        var trouble = error is DisplayException ? error.Message : $"Fernreach cannot go on: {error.Message}";
        return Fail($"{trouble} (more in {log.Location})");
    }

    private static int Fail(string message)
    {
        MessageBox.Show(message.ReplaceLineEndings(" "), isError: true);
        return Failure;
    }
}
