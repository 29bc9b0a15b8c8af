namespace Fernreach.Server.Storage;

/// <summary>
/// States as the latest requests have read them, which spares the next ones the decoding: every player's ticks look at the same twenty.
/// A state is taken out to be used, and comes back only if the transaction has left it as it was stored.
/// </summary>
internal sealed class StateCache
{
    /// <summary>In characters of JSON, of all states together.</summary>
    private const int Room = 16_000_000;

    private readonly Dictionary<(int Owner, Type Type), (SavedState State, string Stored)> _states = [];
    private int _size;

    /// <summary>A state that is not going to be changed, and stays here.</summary>
    public SavedState? Find(int owner, Type type) => _states.GetValueOrDefault((owner, type)).State;

    public bool Take(int owner, Type type, out (SavedState State, string Stored) entry)
    {
        if (!_states.Remove((owner, type), out entry))
            return false;
        _size -= entry.Stored.Length;
        return true;
    }

    public void Return(int owner, SavedState state, string stored)
    {
        if (_size + stored.Length > Room)
            Clear();
        if (_states.TryAdd((owner, state.GetType()), (state, stored)))
            _size += stored.Length;
    }

    /// <summary>Called when states have been changed by other means.</summary>
    public void Clear()
    {
        _states.Clear();
        _size = 0;
    }
}
