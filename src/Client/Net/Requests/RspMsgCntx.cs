namespace Fernreach.Client.Net.Requests;

/// <summary>One message of an HTTP reply, as the listeners of the two network events receive it.</summary>
public sealed class RspMsgCntx(ReplyFrame frame)
    : ReceivedMessage(frame.Id, frame.Code, frame.Body is [] ? null : frame.Body)
{
    public byte code => Code;

    /// <summary>The unscrambled body; null when it is empty.</summary>
    public byte[]? cmd => Body;

    [Unused]
    public int cmdLen => Body?.Length ?? 0;

    /// <summary>By <see cref="Clock.RealTime"/>. What it says is left of a time has run down since.</summary>
    public float ArrivedAt { get; } = Clock.RealTime;

    /// <summary>
    /// Whether this is the reply to a request that the player waits for. The server also sends much by itself, or renews it at
    /// midnight, and that may only redraw: whatever opens, moves or closes something asks for this.
    /// </summary>
    public bool IsAnswer => Cause == msgType;

    /// <summary>The request that the player waits for and that has brought this about: its reply, or what was sent behind it.</summary>
    public ProtocolId? Cause { get; internal set; }

    /// <summary>Whether a line in the log names the <see cref="Cause"/>, which then needs none of its own.</summary>
    internal bool IsCauseTold { get; private set; }

    /// <summary>
    /// Ends a request that will have no answer any more, as a refusal would: whatever waits for it is free again. Nobody reads why, as the
    /// failure has been told.
    /// </summary>
    internal static RspMsgCntx Unanswered(ProtocolId id, object request) =>
        new(ReplyFrame.Error(id, "")) { Cause = id, Request = request };

    /// <summary>The <see cref="Cause"/> and its numbers, to end a line in the log; empty without one.</summary>
    public string TellCause()
    {
        IsCauseTold = Cause != null;
        return Cause == null ? "" : $"; by {Cause}{RequestNumbers.Describe(Request)}";
    }
}
