/*
 * Holds a texture's copy on the graphics card and keeps it up to date. An ordinary texture is sent
 * whole at construction, and later Bind sends the rows that have changed since; a camera's texture
 * gets a render target instead. Pixels pass through Send strip by strip and are premultiplied on
 * the way. The smaller copies are made by the driver after a transfer or, with a software
 * renderer, by SendSmaller from each strip.
 */
using System.Buffers;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fernreach.Desktop.Graphics;

/// <summary>A texture on the graphics card, premultiplied by alpha; for a camera's texture, also the frame buffer behind it.</summary>
internal sealed unsafe class GpuTexture : IDisposable
{
    private const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

    private readonly Texture _source;
    private readonly SoftwareRenderer? _software;
    private readonly RenderTexture2D _target;
    private readonly uint _id;

    public GpuTexture(Texture source, SoftwareRenderer? software)
    {
        (_source, _software) = (source, software);
        if (source is CameraTexture)
        {
            _target = Raylib.LoadRenderTexture(source.Width, source.Height);
            _id = _target.Texture.Id;
        }
        else
        {
            // Counts the halvings down to a single pixel: 256 by 64 gives 9 levels. Otherwise one
            // level is reserved, and the driver adds any others in Send.
            int levels = ShrinksHere ? 1 + BitOperations.Log2((uint)Math.Max(source.Width, source.Height)) : 1;
            _id = Rlgl.LoadTexture(null, source.Width, source.Height, Format, levels);
            // The whole texture is about to be sent, so the rows noted as changed are taken here
            // and the first Bind need not send them again.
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

    /// <summary>
    /// Zero for an ordinary texture, which has no render target.
    /// </summary>
    public uint FrameBuffer => _target.Id;

    private bool HasMipmaps => _source.HasMipmaps && _source is not CameraTexture;

    /// <summary>A software renderer would compile a program for each shape of texture before it made the smaller copies.</summary>
    private bool ShrinksHere => HasMipmaps && _software is not null;

    /// <summary>
    /// Four bytes for each pixel of the full size; the smaller copies are not counted.
    /// </summary>
    public static int SizeOf(Texture texture) => texture.Width * texture.Height * 4;

    /// <summary>Binds the texture and returns the scale and offset adjusted to the order of its rows.</summary>
    public Vector4 Bind(Vector4 uvTransform)
    {
        if (_source.TakeChangedRows() is { } rows)
            Send(rows);
        Rlgl.EnableTexture(_id);
        // An ordinary texture stores its top row first, so v is turned over: 1 - (scale * v +
        // offset). With scale 1 and offset 0, v 0.25 reads at 0.75. A camera's picture already has
        // its bottom row first.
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
        // Smaller rows are averaged from whole strips, so the range grows outwards to strip
        // borders. Were a strip 16 rows high, rows 20 up to 30 would become 16 up to 32. The last
        // strip may be cut short by the texture's height.
        if (ShrinksHere)
        {
            var (top, count) = rows.GetOffsetAndLength(_source.Height);
            int bottom = (top + count + Texture.RowsInStrip - 1) / Texture.RowsInStrip * Texture.RowsInStrip;
            rows = (top / Texture.RowsInStrip * Texture.RowsInStrip)..Math.Min(bottom, _source.Height);
        }
        // Read hands the pixels to the other Send, perhaps in several pieces, so the driver makes
        // its smaller copies only after all have arrived.
        _source.Read(rows, Send);
        int levels;
        if (HasMipmaps && !ShrinksHere)
            Rlgl.GenTextureMipmaps(_id, _source.Width, _source.Height, Format, &levels);
    }

    private void Send(int top, ReadOnlySpan<byte> pixels)
    {
        int rowBytes = _source.Width * 4;
        // The rented array may be longer than asked for and hold old data, so only the first
        // some.Length bytes are used.
        byte[] premultiplied = ArrayPool<byte>.Shared.Rent(Texture.RowsInStrip * rowBytes);
        for (int sent = 0; sent < pixels.Length; sent += Texture.RowsInStrip * rowBytes)
        {
            var some = pixels[sent..Math.Min(sent + Texture.RowsInStrip * rowBytes, pixels.Length)];
            Premultiply(some, premultiplied);
            // The full-size rows must go first, because SendSmaller overwrites the same buffer.
            fixed (byte* first = premultiplied)
                Rlgl.UpdateTexture(_id, 0, top + sent / rowBytes, _source.Width, some.Length / rowBytes, Format, first);
            if (ShrinksHere)
                SendSmaller(
                    top + sent / rowBytes,
                    MemoryMarshal.Cast<byte, uint>(premultiplied.AsSpan(0, some.Length))
                );
        }
        ArrayPool<byte>.Shared.Return(premultiplied);
    }

    /// <summary>Halves a strip again and again, in place. Copies too small to get a row from each strip are never seen.</summary>
    private void SendSmaller(int top, Span<uint> pixels)
    {
        int width = _source.Width,
            height = pixels.Length / width;
        // A strip that is the whole texture is halved down to one pixel, its height held at 1. Any
        // other strip stops once it has no full row to give: 8 rows yield 4, 2 and 1.
        bool isWhole = height == _source.Height;
        // UpdateMipmap writes to whichever texture is bound.
        Rlgl.EnableTexture(_id);
        for (int level = 1; width > 1 || height > 1; level++)
        {
            int halfWidth = Math.Max(width / 2, 1),
                halfHeight = isWhole ? Math.Max(height / 2, 1) : height / 2;
            if (halfHeight == 0)
                return;
            Halve(pixels, width, height, halfWidth, halfHeight);
            (width, height) = (halfWidth, halfHeight);
            // The start row shrinks with the level: a strip from row 64 lands at row 16 of level
            // 2.
            _software!.UpdateMipmap(level, top >> level, width, pixels[..(width * height)]);
        }
    }

    private static void Halve(Span<uint> pixels, int width, int height, int halfWidth, int halfHeight)
    {
        // Handles two channels at once, each with eight spare bits above it. Four values of 255
        // plus the rounding of 2 make 1022, which cannot spill into the next channel.
        const uint everyOther = 0x00FF00FF,
            rounding = 0x00020002;
        // With a single column or row left, the same pixel is read again instead of one outside
        // the strip.
        int right = Math.Min(width - 1, 1),
            below = height > 1 ? width : 0;
        for (int y = 0; y < halfHeight; y++)
        for (int x = 0; x < halfWidth; x++)
        {
            // Reading runs ahead of writing, so the result can share the span with its source. In
            // an odd width above one, the last column is left out.
            int from = 2 * (y * width + x);
            uint a = pixels[from],
                b = pixels[from + right],
                c = pixels[from + below],
                d = pixels[from + below + right];
            uint even = (a & everyOther) + (b & everyOther) + (c & everyOther) + (d & everyOther) + rounding;
            uint odd =
                (a >> 8 & everyOther)
                + (b >> 8 & everyOther)
                + (c >> 8 & everyOther)
                + (d >> 8 & everyOther)
                + rounding;
            // The mask drops the bits that the shift moves down from the upper channel. Values 10,
            // 10, 11 and 11 sum to 42, and 44 / 4 gives 11.
            pixels[y * halfWidth + x] = even >> 2 & everyOther | (odd >> 2 & everyOther) << 8;
        }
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
            // Adding 127 rounds to the nearest: 200 at alpha 128 becomes 25727 / 255, which is
            // 100. Alpha itself was copied above.
            for (int channel = i; channel < i + 3; channel++)
                result[channel] = (byte)((pixels[channel] * alpha + 127) / 255);
        }
    }
}
