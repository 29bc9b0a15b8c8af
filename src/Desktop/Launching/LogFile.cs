using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Launching;

/// <summary>Writes the log of this run into the data folder, keeping that of the run before.</summary>
internal sealed class LogFile : IDisposable
{
    private const long MostCharacters = 20_000_000;

    private readonly StreamWriter _writer;
    private long _written;

    public LogFile(string folder)
    {
        Location = Path.Combine(folder, "game.log");
        if (File.Exists(Location))
            File.Move(Location, Path.Combine(folder, "game.previous.log"), overwrite: true);
        _writer = new StreamWriter(
            new FileStream(Location, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0)
        )
        {
            AutoFlush = true,
        };
        Log.Written += Write;
        Log.Info(
            $"Fernreach {JxAppManager.CST_GAME_VERSION} on {RuntimeInformation.OSDescription} "
                + $"({RuntimeInformation.RuntimeIdentifier}), .NET {Environment.Version}"
        );
    }

    public string Location { get; }

    public void Dispose()
    {
        Log.Written -= Write;
        _writer.Dispose();
    }

    // A fault that recurs on every frame must not fill the disk, nor a full disk stop the game.
    private void Write(LogEntry entry)
    {
        if (_written > MostCharacters)
            return;
        string line = $"{DateTime.Now:HH:mm:ss.fff} {entry}";
        _written += line.Length;
        try
        {
            _writer.WriteLine(line);
        }
        catch (IOException)
        {
            _written = long.MaxValue;
        }
    }
}
