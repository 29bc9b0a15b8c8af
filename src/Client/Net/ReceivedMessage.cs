namespace Fernreach.Client.Net;

/// <summary>A message from any server, with the ways in which listeners read it.</summary>
/// <example><code>case ProtocolId.E_GET_CHAPTERS_1201 when msg.Accept(out GetChaptersSC reply):</code></example>
public abstract class ReceivedMessage(ProtocolId id, byte codeByte, byte[]? body)
{
    public ProtocolId msgType { get; } = id;

    /// <summary>False when the server refused the request; the body is then an <see cref="Error"/>.</summary>
    public bool Ok => Code == 0;

    public ErrSC Error => Read<ErrSC>();

    /// <summary>What was sent for this answer; null for what the server sends by itself.</summary>
    internal object? Request { get; set; }

    protected byte Code { get; } = codeByte;
    protected byte[]? Body { get; } = body;

    /// <summary>Decodes the body into a new record, whatever the code. An empty body gives the defaults.</summary>
    public T Read<T>()
        where T : new() => CmdSerializer.Deserialize<T>(Body);

    /// <summary>Whoever dispatches messages calls this once for each, so that the log has every refusal.</summary>
    internal void LogRefusal()
    {
        if (!Ok)
            Log.Warning($"The server refuses {msgType}{RequestNumbers.Describe(Request)}: {Error.msg}");
    }

    /// <summary>Why the server refuses, or the given text where it does not say.</summary>
    public string ReasonOr(string text) => !Ok && Error.msg is { Length: > 0 } reason ? reason : text;

    /// <summary>True for a success. For an error reply, shows the server's text in the popup and returns false.</summary>
    public bool Accept()
    {
        if (!Ok && Error.msg is { Length: > 0 } reason)
            NetworkUi.Current.ShowMessage(reason);
        return Ok;
    }

    /// <summary>Like <see cref="Accept()"/>, and decodes the reply. After an error it holds the defaults.</summary>
    public bool Accept<T>(out T reply)
        where T : new()
    {
        reply = Ok ? Read<T>() : new();
        return Accept();
    }
}
