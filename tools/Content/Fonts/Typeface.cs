using System.Reflection;
using System.Text;

namespace Fernreach.Content.Fonts;

/// <summary>The files of the game's typeface. They come inside a library that nothing else of is used.</summary>
public static class Typeface
{
    // Content.csproj embeds the library under the first name; the second is how that library names its files.
    private const string Library = "Inter.dll";
    private const string Contents = "!AvaloniaResources";

    public static byte[] Read(string weight)
    {
        using var packed = typeof(Typeface).Assembly.GetManifestResourceStream(Library)!;
        var library = new byte[packed.Length];
        packed.ReadExactly(library);
        using var reader = new BinaryReader(Assembly.Load(library).GetManifestResourceStream(Contents)!, Encoding.UTF8);

        // An index (its length, a version, the number of files, and each one's path, place and size), then the files.
        var start = reader.ReadInt32() + sizeof(int);
        reader.ReadInt32();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var (path, offset, size) = (reader.ReadString(), reader.ReadInt32(), reader.ReadInt32());
            if (path != $"/Assets/Inter-{weight}.ttf")
                continue;
            reader.BaseStream.Position = start + offset;
            return reader.ReadBytes(size);
        }
        throw new ContentException("tools/Content/Content.csproj", 1, $"the typeface's library lacks {weight}");
    }
}
