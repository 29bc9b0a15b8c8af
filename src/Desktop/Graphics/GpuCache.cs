namespace Fernreach.Desktop.Graphics;

/// <summary>Keeps the graphics card's copy of each thing that is being drawn, and frees those no longer drawn.</summary>
internal sealed class GpuCache<TKey, TCopy>(Func<TKey, TCopy> upload) : IDisposable
    where TKey : class
    where TCopy : IDisposable
{
    private const int FramesKept = 900;
    private const int FramesBetweenSweeps = 120;

    private readonly Dictionary<TKey, (TCopy Copy, int LastUsed)> _copies = [];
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
            FreeUnusedSince(_frame - FramesKept);
    }

    public void Dispose() => FreeUnusedSince(int.MaxValue);

    private void FreeUnusedSince(int frame)
    {
        foreach (var (key, entry) in _copies)
        {
            if (entry.LastUsed < frame && _copies.Remove(key))
                entry.Copy.Dispose();
        }
    }
}
