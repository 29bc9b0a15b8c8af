namespace Fernreach.Engine.Rendering;

/// <summary>
/// A picture: four bytes a pixel (red, green, blue, alpha; not premultiplied), top row first. Its pixels may be
/// decoded on first use, so that a game with no window never pays for them.
/// </summary>
public class Texture(int width, int height, Func<byte[]> decode)
{
    private byte[]? _pixels;
    private Range? _changedRows;
    private Dictionary<Rect, bool>? _solidRegions;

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

    /// <summary>Lends the pixels. Unlike <see cref="Pixels"/>, it need not keep them in memory afterwards.</summary>
    public virtual void Read(Action<ReadOnlySpan<byte>> reader) => reader(Pixels);

    /// <summary>Call after writing to <see cref="Pixels"/>.</summary>
    public void MarkChanged() => MarkChanged(0..height);

    public void MarkChanged(Range rows)
    {
        var (first, count) = rows.GetOffsetAndLength(height);
        _solidRegions = null;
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

    /// <summary>Whether no pixel of a region, given in texture points, lets anything through.</summary>
    internal bool IsSolid(Rect uv)
    {
        if (this is CameraTexture || Repeats || uv.XMin < 0 || uv.YMin < 0 || uv.XMax > 1 || uv.YMax > 1)
            return false;
        _solidRegions ??= [];
        if (!_solidRegions.TryGetValue(uv, out bool isSolid))
            _solidRegions[uv] = isSolid = ScanIsSolid(uv);
        return isSolid;
    }

    private bool ScanIsSolid(Rect uv)
    {
        bool isSolid = false;
        Read(pixels => isSolid = IsSolid(pixels, uv));
        return isSolid;
    }

    private bool IsSolid(ReadOnlySpan<byte> pixels, Rect uv)
    {
        for (int y = Maths.RoundToInt((1 - uv.YMax) * height); y < Maths.RoundToInt((1 - uv.YMin) * height); y++)
        for (int x = Maths.RoundToInt(uv.XMin * width); x < Maths.RoundToInt(uv.XMax * width); x++)
            if (pixels[(y * width + x) * 4 + 3] < byte.MaxValue)
                return false;
        return true;
    }
}

/// <summary>A texture that shows what a camera sees; see <see cref="Camera.Target"/>.</summary>
public sealed class CameraTexture(int width, int height) : Texture(width, height);
