namespace Fernreach.Engine.Devices;

/// <summary>Writes the small files that must never be found half written.</summary>
public static class WholeFile
{
    /// <summary>Replaces the file in one move, so a crash leaves the old or the new one. Only the user can read it.</summary>
    public static void Write(string path, ReadOnlySpan<byte> contents)
    {
        string draft = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(draft, options))
        {
            stream.Write(contents);
            stream.Flush(flushToDisk: true);
        }
        File.Move(draft, path, overwrite: true);
    }
}
