namespace Fernreach.Client.Util.Helpers;

/// <summary>
/// Writes everything that is logged, the game's log helpers included, to a file in the data folder. The file of the
/// run before is kept beside it.
/// </summary>
public sealed class DeveloperLog : IDisposable
{
    public const string FileName = "fernreach.log";

    private readonly StreamWriter _file;

    public DeveloperLog(string folder)
    {
        var path = Path.Combine(folder, FileName);
        if (File.Exists(path))
            File.Move(path, path + ".previous", overwrite: true);
        _file = new StreamWriter(path) { AutoFlush = true };
        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        _file.Dispose();
    }

    private void Write(LogEntry entry)
    {
        try
        {
            _file.WriteLine($"{Clock.Now:HH:mm:ss.fff} {entry}");
        }
        catch (IOException)
        {
            // A full disk must not take the game down with the log.
            Log.Written -= Write;
        }
    }
}
