using SkiaSharp;

namespace Fernreach.Widgets.Sprites;

/// <summary>Shows a whole texture, or a part of it.</summary>
public sealed class Picture : Graphic
{
    private AtlasSprite? _source;

    public Texture? Texture
    {
        get;
        set => (field, _source) = (value, null);
    }

    /// <summary>The part that is shown, as shares of the texture from its bottom left.</summary>
    public Rect UvRect
    {
        get;
        set => (field, _source) = (value, null);
    } = Rects.Unit;

    public override AtlasSprite? Source =>
        _source ??= Texture is null
            ? null
            : new AtlasSprite(
                Texture.Name,
                Texture,
                new Rect(0, 0, Texture.Width, Texture.Height).Part(UvRect with { Y = 1 - UvRect.Max.Y }),
                Scale: 1
            );

    /// <summary>A texture from PNG or JPEG bytes, or null when they are neither. The pixels are decoded on first use.</summary>
    public static Texture? Decode(byte[] file)
    {
        var bounds = file.Length == 0 ? default : SKBitmap.DecodeBounds(file);
        // One that fills the screen is never shown much smaller.
        return bounds.IsEmpty
            ? null
            : new EncodedTexture(bounds.Width, bounds.Height, file) { HasMipmaps = bounds.Width < Screen.DesignWidth };
    }

    /// <summary>Shows a PNG or JPEG file; false, and an empty widget, when the bytes are neither.</summary>
    public bool Load(byte[] file) => (Texture = Decode(file)) is not null;
}
