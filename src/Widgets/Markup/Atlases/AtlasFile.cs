namespace Fernreach.Widgets.Markup.Atlases;

/// <summary>Where a sprite lies on its page, in pixels from the top left; its border and outset are design units.</summary>
/// <param name="Middle">See <see cref="AtlasSprite.Middle"/>.</param>
public sealed record AtlasCell(
    string Name,
    int X,
    int Y,
    int Width,
    int Height,
    float Scale,
    Vector4 Border,
    float Outset,
    Rgba? Middle
);

/// <summary>One picture of an atlas, as PNG, and the sprites on it.</summary>
public sealed record AtlasPage(int Width, int Height, byte[] Png, List<AtlasCell> Cells);

/// <summary>The stored form of an atlas: pages, one after another, so that joining two files joins their atlases.</summary>
public static class AtlasFile
{
    public const string Kind = "atlas";

    public static byte[] Write(IEnumerable<AtlasPage> pages)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        foreach (var page in pages)
        {
            foreach (int number in (int[])[page.Width, page.Height, page.Png.Length])
                writer.Write(number);
            writer.Write(page.Png);
            writer.Write(page.Cells.Count);
            foreach (var (name, x, y, width, height, scale, border, outset, middle) in page.Cells)
            {
                writer.Write(name);
                foreach (int number in (int[])[x, y, width, height])
                    writer.Write(number);
                foreach (float number in (float[])[scale, border.X, border.Y, border.Z, border.W, outset])
                    writer.Write(number);
                writer.Write(middle.HasValue);
                if (middle is var (r, g, b, a))
                    writer.Write([r, g, b, a]);
            }
        }
        return stream.ToArray();
    }

    public static List<AtlasPage> Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        var pages = new List<AtlasPage>();
        while (reader.BaseStream.Position < bytes.Length)
        {
            var page = new AtlasPage(Whole(), Whole(), reader.ReadBytes(Whole()), []);
            for (int left = Whole(); left > 0; left--)
                page.Cells.Add(
                    new(
                        reader.ReadString(),
                        Whole(),
                        Whole(),
                        Whole(),
                        Whole(),
                        Real(),
                        new(Real(), Real(), Real(), Real()),
                        Real(),
                        reader.ReadBoolean() ? new Rgba(Byte(), Byte(), Byte(), Byte()) : null
                    )
                );
            pages.Add(page);
        }
        return pages;

        byte Byte() => reader.ReadByte();
        int Whole() => reader.ReadInt32();
        float Real() => reader.ReadSingle();
    }

    public const string SharedName = "Atlases/Shared";

    /// <summary>The package of an atlas whose name has no folder. One with a folder is a built-in asset.</summary>
    public static string PackageOf(string name) => $"/AssetBundles/Atlases/{name}.assetbundle";

    public static bool IsBuiltIn(string name) => name.Contains('/');
}
