using SkiaSharp;

namespace Fernreach.Widgets.Sprites;

/// <summary>A picture that is kept as its PNG or JPEG file, and decoded only for as long as it is being read.</summary>
internal sealed class EncodedTexture : Texture
{
    private readonly byte[] _file;

    public EncodedTexture(int width, int height, byte[] file)
        : base(width, height, () =>
        {
            using var bitmap = Decode(width, height, file);
            return bitmap.Bytes;
        }) => _file = file;

    public override void Read(Action<ReadOnlySpan<byte>> reader)
    {
        using var bitmap = Decode(Width, Height, _file);
        reader(bitmap.GetPixelSpan());
    }

    private static SKBitmap Decode(int width, int height, byte[] file)
    {
        var format = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        return SKBitmap.Decode(file, format) ?? new(format, SKBitmapAllocFlags.ZeroPixels);
    }
}
