using System.Buffers;
using Raylib_cs;

namespace Fernreach.Desktop.Graphics;

/// <summary>A texture on the graphics card, premultiplied by alpha; for a camera's texture, also the frame buffer behind it.</summary>
internal sealed unsafe class GpuTexture : IDisposable
{
    private const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
    private const int RowsAtOnce = 64;

    private readonly Texture _source;
    private readonly RenderTexture2D _target;
    private readonly uint _id;

    public GpuTexture(Texture source)
    {
        _source = source;
        if (source is CameraTexture)
        {
            _target = Raylib.LoadRenderTexture(source.Width, source.Height);
            _id = _target.Texture.Id;
        }
        else
        {
            _id = Rlgl.LoadTexture(null, source.Width, source.Height, Format, 1);
            source.TakeChangedRows();
            Send(0..source.Height);
        }

        int wrap = source.Repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(
            _id,
            Rlgl.TEXTURE_MIN_FILTER,
            HasMipmaps ? Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST : Rlgl.TEXTURE_FILTER_LINEAR
        );
    }

    public uint FrameBuffer => _target.Id;

    private bool HasMipmaps => _source.HasMipmaps && _source is not CameraTexture;

    public static int SizeOf(Texture texture) => texture.Width * texture.Height * 4;

    /// <summary>Binds the texture and returns the scale and offset adjusted to the order of its rows.</summary>
    public Vector4 Bind(Vector4 uvTransform)
    {
        if (_source.TakeChangedRows() is { } rows)
            Send(rows);
        Rlgl.EnableTexture(_id);
        return _source is CameraTexture ? uvTransform : uvTransform with { Y = -uvTransform.Y, W = 1 - uvTransform.W };
    }

    public void Dispose()
    {
        if (_source is CameraTexture)
            Raylib.UnloadRenderTexture(_target);
        else
            Rlgl.UnloadTexture(_id);
    }

    private void Send(Range rows)
    {
        _source.Read(rows, Send);
        int levels;
        if (HasMipmaps)
            Rlgl.GenTextureMipmaps(_id, _source.Width, _source.Height, Format, &levels);
    }

    private void Send(int top, ReadOnlySpan<byte> pixels)
    {
        int rowBytes = _source.Width * 4;
        byte[] premultiplied = ArrayPool<byte>.Shared.Rent(RowsAtOnce * rowBytes);
        for (int sent = 0; sent < pixels.Length; sent += RowsAtOnce * rowBytes)
        {
            var some = pixels[sent..Math.Min(sent + RowsAtOnce * rowBytes, pixels.Length)];
            Premultiply(some, premultiplied);
            fixed (byte* first = premultiplied)
                Rlgl.UpdateTexture(_id, 0, top + sent / rowBytes, _source.Width, some.Length / rowBytes, Format, first);
        }
        ArrayPool<byte>.Shared.Return(premultiplied);
    }

    private static void Premultiply(ReadOnlySpan<byte> pixels, Span<byte> result)
    {
        // Most pixels are solid, and stay as they are.
        pixels.CopyTo(result);
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            if (alpha == byte.MaxValue)
                continue;
            for (int channel = i; channel < i + 3; channel++)
                result[channel] = (byte)((pixels[channel] * alpha + 127) / 255);
        }
    }
}
