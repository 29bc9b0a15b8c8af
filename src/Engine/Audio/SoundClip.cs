using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Fernreach.Engine.Audio;

/// <summary>A mono recording. It is stored as its sample rate followed by its 16-bit samples.</summary>
public sealed class SoundClip(string name, int sampleRate, short[] samples)
{
    public const string Kind = "sound";

    public string Name => name;
    public int SampleRate => sampleRate;
    public short[] Samples => samples;

    /// <summary>In seconds.</summary>
    public float Length => (float)samples.Length / sampleRate;

    public static SoundClip Read(AssetData asset)
    {
        if (!BinaryPrimitives.TryReadInt32LittleEndian(asset.Bytes, out int rate) || rate <= 0)
            throw new AssetException($"The sound \"{asset.Name}\" is damaged.");
        return new(asset.Name, rate, MemoryMarshal.Cast<byte, short>(asset.Bytes.AsSpan(sizeof(int))).ToArray());
    }

    public AssetData ToAsset()
    {
        byte[] bytes = [.. new byte[sizeof(int)], .. MemoryMarshal.AsBytes(samples.AsSpan())];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, sampleRate);
        return new(name, Kind, bytes);
    }
}
