namespace Fernreach.Desktop.Graphics;

/// <summary>
/// Keeps the graphics card's copy of each thing that is being drawn. Copies that are no longer drawn are kept too, so
/// that a window opens at once the next time, until they take more than their room; then the oldest are freed.
/// </summary>
/// <param name="spareRoom">In bytes.</param>
internal sealed class GpuCache<TKey, TCopy>(Func<TKey, TCopy> upload, Func<TKey, int> sizeOf, int spareRoom)
    : IDisposable
    where TKey : class
    where TCopy : IDisposable
{
    private const int FramesBetweenSweeps = 120;

    private readonly Dictionary<TKey, (TCopy Copy, int LastUsed)> _copies = [];
    private readonly List<(int LastUsed, TKey Key)> _spare = [];
    private int _frame;

    public TCopy this[TKey key]
    {
        get
        {
            var copy = _copies.TryGetValue(key, out var known) ? known.Copy : upload(key);
            _copies[key] = (copy, _frame);
            return copy;
        }
    }

    public void EndFrame()
    {
        if (++_frame % FramesBetweenSweeps == 0)
            Trim(_frame - FramesBetweenSweeps, spareRoom);
    }

    public void Dispose() => Trim(int.MaxValue, room: -1);

    private void Trim(int unusedSince, long room)
    {
        foreach (var (key, entry) in _copies)
            if (entry.LastUsed < unusedSince)
                _spare.Add((entry.LastUsed, key));
        _spare.Sort(static (a, b) => b.LastUsed.CompareTo(a.LastUsed));
        foreach (var (_, key) in _spare)
            if ((room -= sizeOf(key)) < 0 && _copies.Remove(key, out var entry))
                entry.Copy.Dispose();
        _spare.Clear();
    }
}
