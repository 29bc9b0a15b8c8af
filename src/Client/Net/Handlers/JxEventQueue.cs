namespace Fernreach.Client.Net.Handlers;

/// <summary>Runs callbacks one after another; each calls <see cref="FinishToNext"/> when its work is done.</summary>
public sealed class JxEventQueue : Singleton<JxEventQueue>
{
    private readonly Queue<DEvent> list = [];

    public delegate bool DEvent();

    [Unused]
    public int Size => list.Count;

    /// <summary>Returns the callback's place in the queue, from 1. The first runs at once.</summary>
    [Unused]
    public int Push(DEvent? e)
    {
        if (e is null)
            return 0;
        list.Enqueue(e);
        var place = list.Count;
        if (place == 1)
            ActionFrist();
        return place;
    }

    /// <summary>Runs the first callback; false when there is none.</summary>
    [Unused]
    public bool ActionFrist()
    {
        if (!list.TryPeek(out var first))
            return false;
        first();
        return true;
    }

    [Unused]
    public bool FinishToNext() => list.TryDequeue(out _) && ActionFrist();
}
