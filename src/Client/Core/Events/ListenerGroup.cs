/*
 * Pairs each subscription on the bus with a closure that undoes it, so an owner can drop them all
 * without remembering event types or handlers. Add subscribes at once and stores the removal;
 * Clear runs the removals in the order of adding.
 */
namespace Fernreach.Client.Core.Events;

/// <summary>Listeners of the event bus that are removed together.</summary>
public sealed class ListenerGroup
{
    private readonly List<Action> _removals = [];

    public void Add(JxMacro eventType, Callback handler)
    {
        Messenger.AddListener(eventType, handler);
        _removals.Add(() => Messenger.RemoveListener(eventType, handler));
    }

    public void Add<T>(JxMacro eventType, Callback<T> handler)
    {
        Messenger.AddListener(eventType, handler);
        _removals.Add(() => Messenger.RemoveListener(eventType, handler));
    }

    public void Add<T, U>(JxMacro eventType, Callback<T, U> handler)
    {
        Messenger.AddListener(eventType, handler);
        _removals.Add(() => Messenger.RemoveListener(eventType, handler));
    }

    public void Clear()
    {
        // The list is emptied afterwards, so a second Clear does nothing and the group can be
        // filled again.
        _removals.ForEach(remove => remove());
        _removals.Clear();
    }
}
