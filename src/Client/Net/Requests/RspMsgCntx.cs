namespace Fernreach.Client.Net.Requests;

/// <summary>One message of an HTTP reply, as the listeners of the two network events receive it.</summary>
public sealed class RspMsgCntx(ReplyFrame frame)
    : ReceivedMessage(frame.Id, frame.Code, frame.Body is [] ? null : frame.Body)
{
    public byte code => Code;

    /// <summary>The unscrambled body; null when it is empty.</summary>
    public byte[]? cmd => Body;
    public int cmdLen => Body?.Length ?? 0;
}
