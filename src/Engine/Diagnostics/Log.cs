namespace Fernreach.Engine.Diagnostics;

/// <summary>How bad a log line is.</summary>
public enum LogLevel
{
    Info,
    Warning,

    /// <summary>A refusal or failure that the game expects and handles.</summary>
    Error,

    /// <summary>An asset, sprite, text key or message id that should exist and does not. Fails a test.</summary>
    Missing,

    /// <summary>An exception that escaped a callback. Fails a test.</summary>
    Exception,
}

/// <summary>One line of the log.</summary>
public readonly record struct LogEntry(LogLevel Level, string Message, Exception? Exception = null)
{
    /// <summary>Whether the line shows a defect of the program or its content.</summary>
    public bool IsFault => Level >= LogLevel.Missing;

    public override string ToString() =>
        Exception is null ? $"[{Level}] {Message}" : $"[{Level}] {Message}\n{Exception}";
}

/// <summary>The game's log. Any thread may write; sinks are called one line at a time.</summary>
public static class Log
{
    private static readonly Lock Gate = new();

    /// <summary>The sinks: a file, the console, a test.</summary>
    public static event Action<LogEntry>? Written;

    public static void Info(string message) => Write(new(LogLevel.Info, message));

    public static void Warning(string message) => Write(new(LogLevel.Warning, message));

    public static void Error(string message) => Write(new(LogLevel.Error, message));

    /// <summary>Reports content that should exist, as in <c>Log.Missing("sprite", name)</c>.</summary>
    public static void Missing(string kind, string name) => Write(new(LogLevel.Missing, $"Missing {kind}: {name}"));

    public static void Exception(Exception exception, string? where = null) =>
        Write(new(LogLevel.Exception, where ?? exception.Message, exception));

    public static void Exception(Exception exception, Component source) => Exception(exception, source.ToString());

    /// <summary>Runs a callback, logging what it throws so that the frame goes on.</summary>
    public static void Guard(Action? callback, Component? source = null)
    {
        try
        {
            callback?.Invoke();
        }
        catch (Exception exception)
        {
            Exception(exception, source?.ToString());
        }
    }

    /// <summary>Calls every listener of an event, whatever the others throw.</summary>
    public static void GuardEach(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(listener);
    }

    private static void Write(LogEntry entry)
    {
        lock (Gate)
            Written?.Invoke(entry);
    }
}
