using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Launching;

/// <summary>
/// Writes the log of this run into the data folder, beside those of the runs before. Whoever starts the game again after a
/// crash, even several times, still has the log of the crash.
/// </summary>
public sealed class LogFile : IDisposable
{
    private const long MostCharacters = 4_000_000;

    /// <summary>A fault that recurs is written this often, and then only the tenth time, the hundredth and so on.</summary>
    private const int FullRepeats = 3;

    /// <summary>From the latest to the oldest.</summary>
    private static readonly string[] Names =
    [
        "game.log",
        "game.previous.log",
        .. Enumerable.Range(2, 4).Select(age => $"game.previous-{age}.log"),
    ];

    private readonly string _folder;
    private readonly Dictionary<string, int> _repeats = [];
    private StreamWriter _writer;
    private long _written;
    private LogEntry _last;
    private int _again;

    public LogFile(string folder)
    {
        _folder = folder;
        _writer = Begin();
        Log.Written += Write;
    }

    public string Location => Path.Combine(_folder, Names[0]);

    private static string System =>
        $"{RuntimeInformation.OSDescription} ({RuntimeInformation.RuntimeIdentifier}), .NET {Environment.Version}";

    public void Dispose()
    {
        Log.Written -= Write;
        _writer.Dispose();
    }

    private StreamWriter Begin()
    {
        for (int age = Names.Length - 1; age > 0; age--)
            if (File.Exists(Path.Combine(_folder, Names[age - 1])))
                File.Move(Path.Combine(_folder, Names[age - 1]), Path.Combine(_folder, Names[age]), overwrite: true);
        var file = new FileStream(Location, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
        _written = 0;
        _repeats.Clear();
        var writer = new StreamWriter(file) { AutoFlush = true };
        // The version changes seldom, so the hour of the build tells two copies apart.
        var code = Path.Combine(AppContext.BaseDirectory, "Fernreach.Client.dll");
        var built = File.GetLastWriteTime(File.Exists(code) ? code : Environment.ProcessPath!);
        writer.WriteLine(
            Stamp(
                new(
                    LogLevel.Info,
                    $"Fernreach {JxAppManager.CST_GAME_VERSION} on {System}, built {built:yyyy-MM-dd HH:mm}"
                )
            )
        );
        return writer;
    }

    // A full disk must not stop the game.
    private void Write(LogEntry entry)
    {
        if ((entry.Level, entry.Message) == (_last.Level, _last.Message))
        {
            _again++;
            return;
        }
        string? line = Shorten(entry);
        if (_again > 0)
            line = $"  the same, {(_again == 1 ? "once" : $"{_again} times")} more\n{line}".TrimEnd('\n');
        (_last, _again) = (entry, 0);
        if (line is null)
            return;
        try
        {
            if (_written > MostCharacters)
            {
                _writer.Dispose();
                _writer = Begin();
            }
            _written += line.Length;
            _writer.WriteLine(line);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ObjectDisposedException)
        { }
    }

    /// <summary>The line for an entry; null for one that has been written often enough.</summary>
    private string? Shorten(LogEntry entry)
    {
        if (entry.Level == LogLevel.Info)
            return Stamp(entry);
        int count = _repeats[entry.Message] = _repeats.GetValueOrDefault(entry.Message) + 1;
        if (count <= FullRepeats)
            return Stamp(entry);
        bool isRound = $"{count}".TrimEnd('0') == "1";
        return isRound
            ? Stamp(entry with { Message = $"For the {count}th time: {entry.Message}", Exception = null })
            : null;
    }

    private static string Stamp(LogEntry entry) => $"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {entry}";
}
