/*
 * Turns glyph outlines into white pixels with varying alpha and remembers where each one lies.
 * Find answers from a dictionary and calls Rasterise for a new key, which draws the glyph into a
 * small bitmap; Store then copies that to the next free place on the current page. The position
 * fields describe only the current page, which fills left to right in rows, and NewPage resets
 * them.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Fernreach.Desktop.Graphics;

/// <summary>Rasterises glyphs as they are first shown and packs them in rows on a few pages.</summary>
internal sealed class GlyphAtlas : IGlyphSource
{
    private const int PageSize = 1024;
    private const int MostPages = 6;
    private const int Margin = 1;

    private readonly Dictionary<GlyphKey, GlyphImage> _images = [];
    private Texture? _page;
    private int _pageCount;
    private int _x;
    private int _y;
    private int _rowHeight;

    public GlyphImage Find(GlyphKey key)
    {
        // The entry is written after Rasterise returns, so it survives even when a new page clears
        // the dictionary on the way. Blank glyphs are remembered too, as default images.
        if (!_images.TryGetValue(key, out var image))
            _images[key] = image = Rasterise(key);
        return image;
    }

    private GlyphImage Rasterise(GlyphKey key)
    {
        // Not every font holds every kind of space, and a missing one would show as a box.
        if (System.Text.Rune.IsWhiteSpace(new(key.CodePoint)) || Font.IsInvisible(new(key.CodePoint)))
            return default;

        var typeface = Font.OfWeight(key.Weight).TypefaceOf(new(key.CodePoint));
        using var font = new SKFont(typeface, key.Size) { Hinting = SKFontHinting.None };
        using var path = font.GetGlyphPath(font.GetGlyph(key.CodePoint));
        if (path is null || path.IsEmpty)
            return default;

        var bounds = path.Bounds;
        bounds.Offset(key.Shift, 0);
        // Room is left for the outline and one clear pixel on each side, so that linear filtering
        // does not pick up a neighbour.
        bounds.Inflate(key.Grow + Margin, key.Grow + Margin);
        var box = SKRectI.Ceiling(bounds, outwards: true);
        // Store relies on this limit: a larger box would not fit even on an empty page.
        if (box.Width > PageSize || box.Height > PageSize)
            return default;

        using var bitmap = new SKBitmap(box.Width, box.Height, SKColorType.Alpha8, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            StrokeWidth = key.Grow * 2,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.Clear();
        canvas.Translate(key.Shift - box.Left, -box.Top);
        canvas.DrawPath(path, paint);
        if (key.Grow > 0)
        {
            paint.IsStroke = true;
            canvas.DrawPath(path, paint);
        }

        // Store may start a new page, so it must run before _page is read for the result.
        var uv = Store(bitmap);
        // Skia's y runs down and the result's runs up: a box from -9 to 3 becomes y -3 with height
        // 12.
        return new(_page, uv, new Rect(box.Left, -box.Bottom, box.Width, box.Height));
    }

    private Rect Store(SKBitmap glyph)
    {
        int width = glyph.Width,
            height = glyph.Height,
            stride = glyph.RowBytes;
        // At x 1000 a glyph 30 wide would end at 1030, past 1024, so it opens a new row below the
        // tallest glyph of this one.
        if (_x + width > PageSize)
            (_x, _y, _rowHeight) = (0, _y + _rowHeight, 0);
        if (_page is null || _y + height > PageSize)
            _page = NewPage();

        var coverage = glyph.GetPixelSpan();
        var pixels = MemoryMarshal.Cast<byte, Rgba>(_page.Pixels.AsSpan());
        for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++)
            pixels[(_y + y) * PageSize + _x + x] = Rgba.White with { A = coverage[y * stride + x] };
        _page.MarkChanged(_y..(_y + height));

        const float Texel = 1f / PageSize;
        // Rows count from the top but v from the bottom, so a glyph 32 high in the first row
        // starts at v 0.96875.
        var uv = new Rect(_x * Texel, 1 - (_y + height) * Texel, width * Texel, height * Texel);
        _x += width;
        _rowHeight = Math.Max(_rowHeight, height);
        return uv;
    }

    // When the pages run out all glyphs are forgotten; those still in use come back on fresh pages.
    private Texture NewPage()
    {
        // Page 6, 12 and so on clear the dictionary, so its images never span more than six pages.
        if (++_pageCount % MostPages == 0)
            _images.Clear();
        (_x, _y, _rowHeight) = (0, 0, 0);
        return new Texture(PageSize, PageSize) { Name = "Glyphs", HasMipmaps = false };
    }
}
