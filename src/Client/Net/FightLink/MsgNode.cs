namespace Fernreach.Client.Net.FightLink;

/// <summary>One message from the fight server, as the listeners of the two fight-link events receive it.</summary>
public sealed class MsgNode(ReplyFrame frame) : ReceivedMessage(frame.Id, frame.Code, frame.Body)
{
    public byte retCode => Code;

    /// <summary>The unscrambled body, which may be empty.</summary>
    [Unused]
    public byte[] msg => Body!;

    [Unused]
    public int msgLen => msg.Length;
}
