/*
 * Serves the pixels of a compressed picture as rows of RGBA bytes. Each read opens its own codec
 * on the kept bytes and passes the rows on in strips through one reused bitmap, or decodes the
 * whole picture when the codec can't go row by row.
 */
using SkiaSharp;

namespace Fernreach.Widgets.Sprites;

/// <summary>A picture that is kept as its PNG or JPEG file, and decoded a few rows at a time whenever it is read.</summary>
internal sealed class EncodedTexture : Texture
{
    private readonly byte[] _file;

    /// <summary>
    /// The array is kept, not copied, so it must not change afterwards.
    /// </summary>
    public EncodedTexture(int width, int height, byte[] file)
        : base(width, height, () =>
        {
            using var bitmap = Decode(FormatOf(width, height), file);
            return bitmap.Bytes;
        }) => _file = file;

    protected override bool IsOpaque
    {
        get
        {
            using var stream = new SKMemoryStream(_file);
            using var codec = SKCodec.Create(stream);
            // Without a codec this compares null, which gives false.
            return codec?.Info.AlphaType == SKAlphaType.Opaque;
        }
    }

    public override void Read(Range rows, Action<int, ReadOnlySpan<byte>> reader)
    {
        var (top, count) = rows.GetOffsetAndLength(Height);
        var format = FormatOf(Width, Height);
        using var stream = new SKMemoryStream(_file);
        using var codec = SKCodec.Create(stream);
        // A null codec also differs from Success and so takes this branch.
        if (codec?.StartScanlineDecode(format) != SKCodecResult.Success || (top > 0 && !codec.SkipScanlines(top)))
        {
            // Interlaced files, for one, give their rows only all together.
            using var whole = Decode(format, _file);
            reader(top, whole.GetPixelSpan().Slice(top * whole.RowBytes, count * whole.RowBytes));
            return;
        }
        using var some = new SKBitmap(FormatOf(Width, RowsInStrip));
        for (int row = top; row < top + count; row += RowsInStrip)
        {
            // The last strip may be shorter: at 64 rows a strip, 150 rows would come as 64, 64 and
            // 22.
            int height = Math.Min(RowsInStrip, top + count - row);
            codec.GetScanlines(some.GetPixels(), height, some.RowBytes);
            // The next strip overwrites these bytes, so the reader must use them before it
            // returns.
            reader(row, some.GetPixelSpan()[..(height * some.RowBytes)]);
        }
    }

    private static SKImageInfo FormatOf(int width, int height) =>
        new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    /// <summary>
    /// An undecodable file yields zeroed pixels of the requested size, so callers can slice without
    /// a null check.
    /// </summary>
    private static SKBitmap Decode(SKImageInfo format, byte[] file) =>
        SKBitmap.Decode(file, format) ?? new(format, SKBitmapAllocFlags.ZeroPixels);
}
