namespace Fernreach.Protocol.Wire;

/// <summary>
/// The body of an HTTP reply: frames back to back. A successful login frame changes the key for the frames after it,
/// so both directions start from the key of the request and follow the change by themselves.
/// </summary>
public static class HttpReply
{
    /// <summary>
    /// An HTTP header with the place of a reply among all those to the same player, from 1 on. Requests that are sent together may be
    /// answered in any order, and of two replies that name the same thing the later one is right.
    /// </summary>
    public const string TurnHeader = "Reply-Turn";

    /// <summary>An HTTP header that a reply has when its request has changed what the server keeps.</summary>
    public const string ChangeHeader = "Reply-Changes";

    public static byte[] Encode(IEnumerable<ReplyFrame> frames, BodyScrambler scrambler)
    {
        using var reply = new MemoryStream();
        foreach (var frame in frames)
        {
            reply.Write(frame.Encode(scrambler.For(frame.Id)));
            scrambler = After(frame, scrambler);
        }
        return reply.ToArray();
    }

    /// <exception cref="InvalidDataException">A frame is malformed, which spoils the whole reply.</exception>
    public static List<ReplyFrame> Decode(ReadOnlySpan<byte> reply, BodyScrambler scrambler)
    {
        List<ReplyFrame> frames = [];
        while (!reply.IsEmpty)
        {
            if (reply.Length < ReplyFrame.HeaderLength)
                throw new InvalidDataException("ParseCmd Not enough header's data");
            var (id, code, length) = ReplyFrame.ReadHeader(reply);
            reply = reply[ReplyFrame.HeaderLength..];
            if (length < 0)
                throw new InvalidDataException("ParseCmd body's length < 0");
            // A reply may end on a header whose body never follows; the frames before it stand.
            if (length > 0 && reply.IsEmpty)
                break;
            if (length > reply.Length)
                throw new InvalidDataException("ParseCmd Not enough body's data");

            var frame = new ReplyFrame(id, code, scrambler.For(id).Applied(reply[..(int)length]));
            frames.Add(frame);
            scrambler = After(frame, scrambler);
            reply = reply[(int)length..];
        }
        return frames;
    }

    private static BodyScrambler After(ReplyFrame frame, BodyScrambler scrambler) =>
        frame.GrantedSessionId() is { Length: > 0 } sessionId ? BodyScrambler.ForSession(sessionId) : scrambler;
}
