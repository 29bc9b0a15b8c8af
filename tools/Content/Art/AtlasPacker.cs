using System.Runtime.InteropServices;
using SkiaSharp;

namespace Fernreach.Content.Art;

/// <summary>A picture on its way into an atlas: RGBA, not premultiplied, top row first.</summary>
/// <param name="Scale">Pixels per design unit.</param>
public sealed record SpriteImage(string Name, int Width, int Height, byte[] Pixels, float Scale = 1)
{
    /// <summary>The left, top, right and bottom that do not stretch, in design units.</summary>
    public Vector4 Border { get; init; }

    /// <summary>How far the picture reaches beyond the widget that shows it, for a shadow or a glow.</summary>
    public float Outset { get; init; }

    /// <summary>The one colour of all that lies inside the border, or null.</summary>
    public Rgba? PlainMiddle()
    {
        var margins = Vector4.Round((Border + new Vector4(Outset)) * Scale);
        var (left, top) = ((int)margins.X, (int)margins.Y);
        var (right, bottom) = (Width - (int)margins.Z, Height - (int)margins.W);
        if (Border == default || left >= right || top >= bottom)
            return null;
        var pixels = MemoryMarshal.Cast<byte, Rgba>(Pixels.AsSpan());
        var color = pixels[top * Width + left];
        for (int y = top; y < bottom; y++)
            if (pixels.Slice(y * Width + left, right - left).ContainsAnyExcept(color))
                return null;
        return color;
    }

    public byte[] ToPng()
    {
        // The game need not look through the pixels of a file without transparency.
        bool isOpaque = Enumerable.Range(0, Width * Height).All(pixel => Pixels[pixel * 4 + 3] == byte.MaxValue);
        using var image = SKImage.FromPixelCopy(
            new SKImageInfo(Width, Height, SKColorType.Rgba8888, isOpaque ? SKAlphaType.Opaque : SKAlphaType.Unpremul),
            Pixels
        );
        using var pixmap = image.PeekPixels();
        using var png = pixmap.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 3))!;
        return png.ToArray();
    }
}

/// <summary>Packs pictures onto atlas pages, in shelves.</summary>
public static class AtlasPacker
{
    private const int PageSize = 2048;

    /// <summary>Each sprite's edge is repeated this far, so that filtering never reaches a neighbour.</summary>
    private const int Gutter = 4;

    /// <summary>Ships an atlas such as "ItemAtlas_01".</summary>
    public static void WriteAtlas(this ContentBuild build, string name, params IEnumerable<SpriteImage> images) =>
        build.WriteAtlas(name, Pack(images));

    public static void WriteAtlas(this ContentBuild build, string name, byte[] packed)
    {
        var asset = new AssetData(name, AtlasFile.Kind, packed);
        if (AtlasFile.IsBuiltIn(name))
            build.WriteBuiltIn(asset);
        else
            build.WritePackage(AtlasFile.PackageOf(name), asset);
    }

    public static byte[] Pack(IEnumerable<SpriteImage> images)
    {
        List<List<(SpriteImage Image, int X, int Y)>> pages = [];
        int x = 0,
            y = 0,
            shelfHeight = 0;
        foreach (var image in images.OrderByDescending(image => image.Height))
        {
            if (x + Padded(image.Width) > PageSize)
                (x, y, shelfHeight) = (0, y + shelfHeight, 0);
            if (pages.Count == 0 || y + Padded(image.Height) > PageSize)
            {
                pages.Add([]);
                (x, y, shelfHeight) = (0, 0, 0);
            }
            pages[^1].Add((image, x, y));
            x += Padded(image.Width);
            shelfHeight = Math.Max(shelfHeight, Padded(image.Height));
        }
        return AtlasFile.Write(pages.AsParallel().AsOrdered().Select(Draw));
    }

    private static int Padded(int length) => (length + 3 * Gutter - 1) / Gutter * Gutter;

    private static AtlasPage Draw(List<(SpriteImage Image, int X, int Y)> placed)
    {
        int width = placed.Max(entry => entry.X + Padded(entry.Image.Width));
        int height = placed.Max(entry => entry.Y + Padded(entry.Image.Height));
        var page = new SpriteImage("", width, height, new byte[width * height * 4]);
        var target = MemoryMarshal.Cast<byte, uint>(page.Pixels.AsSpan());
        var cells = new List<AtlasCell>();
        foreach (var (image, left, top) in placed)
        {
            var source = MemoryMarshal.Cast<byte, uint>(image.Pixels.AsSpan());
            for (int y = 0; y < Padded(image.Height); y++)
            {
                int row = Math.Clamp(y - Gutter, 0, image.Height - 1) * image.Width;
                for (int x = 0; x < Padded(image.Width); x++)
                    target[(top + y) * width + left + x] = source[row + Math.Clamp(x - Gutter, 0, image.Width - 1)];
            }
            cells.Add(
                new(
                    image.Name,
                    left + Gutter,
                    top + Gutter,
                    image.Width,
                    image.Height,
                    image.Scale,
                    image.Border,
                    image.Outset,
                    image.PlainMiddle()
                )
            );
        }
        return new(width, height, page.ToPng(), cells);
    }
}
