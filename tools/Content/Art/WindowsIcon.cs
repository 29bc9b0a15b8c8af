namespace Fernreach.Content.Art;

/// <summary>The application's picture in the form that a Windows program carries inside it.</summary>
public static class WindowsIcon
{
    /// <summary>The texture that the window's icon is made from.</summary>
    public const string Source = "app_icon";

    private const int HeaderSize = 22;

    /// <summary>An icon file with one picture, which may be a PNG as it is.</summary>
    public static byte[] Wrap(byte[] png, int size)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write([0, 0, 1, 0, 1, 0]);
        writer.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
        writer.Write(png.Length);
        writer.Write(HeaderSize);
        writer.Write(png);
        return file.ToArray();
    }
}
