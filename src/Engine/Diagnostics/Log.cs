namespace Fernreach.Engine.Diagnostics;

/// <summary>What a log line is to its reader.</summary>
public enum LogLevel
{
    /// <summary>What has happened, for whoever wants to follow a player.</summary>
    Info,

    /// <summary>What may be wrong, outside the game's own power: a refused request, a lost line, an unreadable file.</summary>
    Warning,

    /// <summary>A defect of the program or its content. Fails a test.</summary>
    Error,
}

/// <summary>One line of the log.</summary>
public readonly record struct LogEntry(LogLevel Level, string Message, Exception? Exception = null)
{
    public bool IsFault => Level == LogLevel.Error;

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
    public static void Missing(string kind, string name) => Error($"There is no {kind} {name}.");

    public static void Exception(Exception exception, string? where = null) =>
        Write(
            new(
                LogLevel.Error,
                where == null ? exception.Message : $"A fault in {where}: {exception.Message}",
                exception
            )
        );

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
