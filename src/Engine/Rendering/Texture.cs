namespace Fernreach.Engine.Rendering;

/// <summary>
/// A picture: four bytes a pixel (red, green, blue, alpha; not premultiplied), top row first. Its pixels may be
/// decoded on first use, so that a game with no window never pays for them.
/// </summary>
public class Texture(int width, int height, Func<byte[]> decode)
{
    private byte[]? _pixels;
    private Range? _changedRows;

    public Texture(int width, int height, byte[] pixels)
        : this(width, height, () => pixels) { }

    /// <summary>A transparent picture.</summary>
    public Texture(int width, int height)
        : this(width, height, () => new byte[width * height * 4]) { }

    public string Name { get; set; } = "";
    public int Width => width;
    public int Height => height;

    /// <summary>Whether it tiles outside 0 to 1, rather than stretching its edge.</summary>
    public bool Repeats { get; init; }

    /// <summary>Whether smaller copies are kept so that it stays smooth when shown at under half its size.</summary>
    public bool HasMipmaps { get; init; } = true;
    public byte[] Pixels => _pixels ??= decode();

    /// <summary>Call after writing to <see cref="Pixels"/>.</summary>
    public void MarkChanged() => MarkChanged(0..height);

    public void MarkChanged(Range rows)
    {
        var (first, count) = rows.GetOffsetAndLength(height);
        var known = _changedRows ?? first..(first + count);
        _changedRows = Math.Min(known.Start.Value, first)..Math.Max(known.End.Value, first + count);
    }

    /// <summary>For the window: the rows that it has to send again, if any.</summary>
    public Range? TakeChangedRows()
    {
        var rows = _changedRows;
        _changedRows = null;
        return rows;
    }
}

/// <summary>A texture that shows what a camera sees; see <see cref="Camera.Target"/>.</summary>
public sealed class CameraTexture(int width, int height) : Texture(width, height);
