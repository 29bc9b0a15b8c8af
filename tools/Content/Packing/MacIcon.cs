using System.Buffers.Binary;
using System.Text;

namespace Fernreach.Content.Packing;

/// <summary>The application's picture in the form that macOS shows for a program.</summary>
public static class MacIcon
{
    private const string Theme = "content/templates/kit/theme.xml";
    private const string Drawing = "content/art/app/icon.svg";

    /// <summary>The drawing is 64 pixels wide, and the largest icon 512.</summary>
    private const int Scale = 8;
    private const string Kind = "ic09";
    private const int HeaderSize = 8;

    /// <summary>An icon file with one picture, from which the system makes the smaller ones.</summary>
    public static byte[] Draw(SourceTree sources)
    {
        var theme = new MarkupKit();
        foreach (var file in sources.Files(Theme))
            theme.Add(MarkupNode.Parse(file.ReadText(), file.RelativePath));
        var sprite = new SvgSheet(sources.Files(Drawing)[0], theme).Sprites[0] with { Scale = Scale };
        var png = sprite.Rasterise(sprite.ToDocument(_ => null)).ToPng();
        return [.. Header("icns", HeaderSize + png.Length), .. Header(Kind, png.Length), .. png];
    }

    private static byte[] Header(string kind, int length)
    {
        var header = new byte[HeaderSize];
        Encoding.ASCII.GetBytes(kind, header);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(kind.Length), HeaderSize + length);
        return header;
    }
}
