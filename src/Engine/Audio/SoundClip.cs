/*
 * Keeps a clip as one byte array, a little-endian rate and then the samples, which Read and
 * ToAsset pass on without conversion.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Fernreach.Engine.Audio;

/// <summary>A mono recording. It stays as it is stored: its sample rate followed by its 16-bit samples.</summary>
public sealed class SoundClip
{
    public const string Kind = "sound";

    private readonly byte[] _stored;

    /// <summary>
    /// Four zero bytes are put before the samples, and the body then writes the rate into them.
    /// </summary>
    public SoundClip(string name, int sampleRate, ReadOnlySpan<short> samples)
        : this(name, sampleRate, [.. new byte[sizeof(int)], .. MemoryMarshal.AsBytes(samples)]) =>
        BinaryPrimitives.WriteInt32LittleEndian(_stored, sampleRate);

    private SoundClip(string name, int sampleRate, byte[] stored) =>
        (Name, SampleRate, _stored) = (name, sampleRate, stored);

    public string Name { get; }
    public int SampleRate { get; }
    /// <summary>
    /// Cast drops an odd last byte: 11 stored bytes give three samples.
    /// </summary>
    public ReadOnlySpan<short> Samples => MemoryMarshal.Cast<byte, short>(_stored.AsSpan(sizeof(int)));

    /// <summary>In seconds.</summary>
    public float Length => (float)Samples.Length / SampleRate;

    public static SoundClip Read(AssetData asset)
    {
        // Fewer than four bytes fail here, while exactly four make a clip with no samples. A
        // positive rate keeps Length finite.
        if (!BinaryPrimitives.TryReadInt32LittleEndian(asset.Bytes, out int rate) || rate <= 0)
            throw new AssetException($"The sound \"{asset.Name}\" is damaged.");
        return new(asset.Name, rate, asset.Bytes);
    }

    public AssetData ToAsset() => new(Name, Kind, _stored);
}
