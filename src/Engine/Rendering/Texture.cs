namespace Fernreach.Engine.Rendering;

/// <summary>
/// A picture: four bytes a pixel (red, green, blue, alpha; not premultiplied), top row first. Its pixels may be
/// decoded on first use, so that a game with no window never pays for them.
/// </summary>
public class Texture(int width, int height, Func<byte[]> decode)
{
    /// <summary>A power of two, so that each strip makes whole rows of the smaller copies.</summary>
    public const int RowsInStrip = 64;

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

    /// <summary>Whether it is known, without a look at the pixels, that none lets anything through.</summary>
    protected virtual bool IsOpaque => false;

    /// <summary>
    /// Lends some rows of pixels, in one or more pieces, each with the number of its first row. All but the last hold
    /// whole strips. Unlike <see cref="Pixels"/>, it need not keep the picture in memory.
    /// </summary>
    public virtual void Read(Range rows, Action<int, ReadOnlySpan<byte>> reader)
    {
        var (top, count) = rows.GetOffsetAndLength(height);
        reader(top, Pixels.AsSpan(top * width * 4, count * width * 4));
    }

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
            _solidRegions[uv] = isSolid = IsOpaque || ScanIsSolid(uv);
        return isSolid;
    }

    private bool ScanIsSolid(Rect uv)
    {
        bool isSolid = true;
        int left = Maths.RoundToInt(uv.XMin * width),
            right = Maths.RoundToInt(uv.XMax * width);
        Read(Maths.RoundToInt((1 - uv.YMax) * height)..Maths.RoundToInt((1 - uv.YMin) * height), (_, pixels) =>
        {
            for (int row = 0; isSolid && row < pixels.Length; row += width * 4)
            for (int x = left; x < right; x++)
                isSolid &= pixels[row + x * 4 + 3] == byte.MaxValue;
        });
        return isSolid;
    }
}

/// <summary>A texture that shows what a camera sees; see <see cref="Camera.Target"/>.</summary>
public sealed class CameraTexture(int width, int height) : Texture(width, height);
