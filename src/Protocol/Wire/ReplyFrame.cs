using System.Buffers.Binary;

namespace Fernreach.Protocol.Wire;

/// <summary>
/// One message from a server, over HTTP or the fight link: a big-endian length that counts all that follows it, the
/// code byte, the big-endian message id and the body. <paramref name="Body"/> is always plain.
/// </summary>
/// <param name="Code">0 for success; with any other value the body is an <see cref="ErrSC"/>.</param>
public sealed record ReplyFrame(ProtocolId Id, byte Code, byte[] Body)
{
    public const int HeaderLength = 9;
    private const int CodeAndIdLength = 5;
    private const byte ErrorCode = 1;

    /// <summary>A success, with a record or with no body.</summary>
    public static ReplyFrame Of(ProtocolId id, object? message = null) =>
        new(id, 0, message is null ? [] : CmdSerializer.Serialize(message));

    /// <summary>A refusal, with the text to show to the player.</summary>
    public static ReplyFrame Error(ProtocolId id, string text, int code = 0) =>
        new(id, ErrorCode, CmdSerializer.Serialize(new ErrSC { msg = text, code = code }));

    /// <summary>The session id that this frame hands out; null unless it is a successful login reply with a body.</summary>
    public string? GrantedSessionId() =>
        Id switch
        {
            _ when Code != 0 || Body.Length == 0 => null,
            ProtocolId.E_LOGIN_GAME_SERVER_1001 => CmdSerializer.Deserialize<LoginSC>(Body).sessionId,
            ProtocolId.E_RELOGIN_1004 => CmdSerializer.Deserialize<ReloginSC>(Body).sessionId,
            _ => null,
        };

    /// <summary>Encodes the frame with exactly this scrambler. For an HTTP reply use <see cref="HttpReply.Encode"/>.</summary>
    public byte[] Encode(BodyScrambler scrambler)
    {
        Span<byte> header = stackalloc byte[HeaderLength];
        BinaryPrimitives.WriteInt32BigEndian(header, Body.Length + CodeAndIdLength);
        header[sizeof(int)] = Code;
        BinaryPrimitives.WriteInt32BigEndian(header[(sizeof(int) + 1)..], (int)Id);
        return [.. header, .. scrambler.Applied(Body)];
    }

    /// <summary>The body length is the peer's word: check it before allocating.</summary>
    internal static (ProtocolId Id, byte Code, long BodyLength) ReadHeader(ReadOnlySpan<byte> header) =>
        (
            (ProtocolId)BinaryPrimitives.ReadInt32BigEndian(header[(sizeof(int) + 1)..]),
            header[sizeof(int)],
            (long)BinaryPrimitives.ReadInt32BigEndian(header) - CodeAndIdLength
        );
}
