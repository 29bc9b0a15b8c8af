using System.Diagnostics;

namespace Fernreach.Harness.Processes;

/// <summary><c>./dev serve</c> in a process of its own, on a free port and with no simulated players.</summary>
internal sealed class ServerProcess : IDisposable
{
    private const string BeforeAddress = "--server ";

    private readonly Process _process;
    private readonly Task<string> _errors;

    /// <param name="devTools">The assembly that <c>./dev</c> runs.</param>
    public ServerProcess(string devTools, string dataFolder)
    {
        _process = Process.Start(
            new ProcessStartInfo("dotnet", [devTools, "serve", "--data", dataFolder, "--port", "0", "--no-bots"])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            }
        )!;
        _errors = _process.StandardError.ReadToEndAsync();
        Url = ReadAddress();
        // Unread, the server's log would fill the pipe and stop it.
        _ = _process.StandardOutput.ReadToEndAsync();
    }

    /// <summary>The address that the server tells its players to join.</summary>
    public string Url { get; }

    /// <summary>What the process takes of the machine's memory.</summary>
    public long MemoryBytes
    {
        get
        {
            _process.Refresh();
            return _process.WorkingSet64;
        }
    }

    /// <summary>A server in this process, to prepare or look into a folder that no other one is using.</summary>
    public static StandInServer OpenHere(string dataFolder) =>
        StandInServer.Start(
            new()
            {
                DataFolder = dataFolder,
                Tables = GameTables.Load(Installation.PackagedFolder),
                HasBots = false,
            }
        );

    /// <summary>Ends the server, and returns the errors that it has logged.</summary>
    public string Stop()
    {
        _process.Kill();
        _process.WaitForExit();
        return _errors.Result;
    }

    /// <summary>Ends the server as a system does that shuts down.</summary>
    public void StopInOrder()
    {
        Signals.Terminate(_process);
        _process.WaitForExit();
    }

    public void Dispose()
    {
        Stop();
        _process.Dispose();
    }

    private string ReadAddress()
    {
        while (_process.StandardOutput.ReadLine() is { } line)
            if (line.Split(BeforeAddress) is [_, var address])
                return address;
        throw new JourneyException($"The server did not start.\n{_errors.Result}");
    }
}
