using System.Buffers.Binary;
using System.Text;

namespace Fernreach.Protocol.Wire;

/// <summary>
/// The whole body of an HTTP request: one byte of length, the session id, the big-endian message id, and the message
/// up to the end. <paramref name="Body"/> is always plain; only the encoded form is scrambled.
/// </summary>
public sealed record RequestFrame(string SessionId, ProtocolId Id, byte[] Body)
{
    /// <summary>Stands for the session id until a login reply hands one out.</summary>
    public const string PlaceholderSessionId = "000000000";

    /// <summary>An optional HTTP header whose value stays the same when a request is sent again.</summary>
    public const string KeyHeader = "Idempotency-Key";

    /// <summary>An optional HTTP header with the keys, joined by commas, of requests whose replies never arrived.</summary>
    public const string MissedHeader = "Missed-Replies";

    public byte[] Encode(BodyScrambler scrambler)
    {
        var session = Encoding.UTF8.GetBytes(SessionId);
        Span<byte> id = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32BigEndian(id, (int)Id);
        return [(byte)session.Length, .. session, .. id, .. scrambler.For(Id).Applied(Body)];
    }

    /// <summary>Reads a request and unscrambles it with the key of the session that it names; null if it is cut short.</summary>
    public static RequestFrame? Decode(ReadOnlySpan<byte> data)
    {
        if (data.IsEmpty || data.Length < 1 + data[0] + sizeof(int))
            return null;
        var sessionId = Encoding.UTF8.GetString(data.Slice(1, data[0]));
        var rest = data[(1 + data[0])..];
        var id = (ProtocolId)BinaryPrimitives.ReadInt32BigEndian(rest);
        return new(sessionId, id, ScramblerOf(sessionId).For(id).Applied(rest[sizeof(int)..]));
    }

    /// <summary>The key that a client holds when it sends this session id, and so the key of the reply.</summary>
    public static BodyScrambler ScramblerOf(string sessionId) =>
        sessionId == PlaceholderSessionId ? BodyScrambler.None : BodyScrambler.ForSession(sessionId);
}
