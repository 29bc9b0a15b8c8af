using System.Buffers.Binary;

namespace Fernreach.Protocol.Wire;

/// <summary>
/// The TCP stream of a real-time battle. The client sends a big-endian length (of id and body), the big-endian id and
/// the body; the server sends <see cref="ReplyFrame"/>s. Every body is scrambled, whatever its id.
/// </summary>
/// <remarks>
/// The readers throw <see cref="EndOfStreamException"/> once the peer has closed, and
/// <see cref="InvalidDataException"/> on an impossible length, after which the stream is of no further use.
/// </remarks>
public static class FightFrames
{
    public const int MaxBodyLength = 2 * 1024 * 1024;
    private const int RequestHeaderLength = 8;

    public static byte[] EncodeRequest(ProtocolId id, ReadOnlySpan<byte> body, BodyScrambler scrambler)
    {
        Span<byte> header = stackalloc byte[RequestHeaderLength];
        BinaryPrimitives.WriteInt32BigEndian(header, body.Length + sizeof(int));
        BinaryPrimitives.WriteInt32BigEndian(header[sizeof(int)..], (int)id);
        return [.. header, .. scrambler.Applied(body)];
    }

    public static async Task<(ProtocolId Id, byte[] Body)> ReadRequestAsync(
        Stream stream,
        BodyScrambler scrambler,
        CancellationToken cancel,
        int maxBodyLength = MaxBodyLength
    )
    {
        var header = await ReadAsync(stream, RequestHeaderLength, BodyScrambler.None, cancel);
        var length = (long)BinaryPrimitives.ReadInt32BigEndian(header) - sizeof(int);
        if (length > maxBodyLength)
            throw new InvalidDataException($"A fight request announces a body of {length} bytes.");
        var id = (ProtocolId)BinaryPrimitives.ReadInt32BigEndian(header.AsSpan(sizeof(int)));
        return (id, await ReadAsync(stream, length, scrambler, cancel));
    }

    public static async Task<ReplyFrame> ReadReplyAsync(
        Stream stream,
        BodyScrambler scrambler,
        CancellationToken cancel
    )
    {
        var (id, code, length) = ReplyFrame.ReadHeader(
            await ReadAsync(stream, ReplyFrame.HeaderLength, BodyScrambler.None, cancel)
        );
        return new(id, code, await ReadAsync(stream, length, scrambler, cancel));
    }

    private static async Task<byte[]> ReadAsync(
        Stream stream,
        long length,
        BodyScrambler scrambler,
        CancellationToken cancel
    )
    {
        if (length is < 0 or > MaxBodyLength)
            throw new InvalidDataException($"A fight frame announces a body of {length} bytes.");
        var bytes = new byte[length];
        await stream.ReadExactlyAsync(bytes, cancel);
        scrambler.Apply(bytes);
        return bytes;
    }
}
