/*
 * Maps each event to a list of delegates of any signature. The typed AddListener and
 * RemoveListener overloads only fix the delegate type and pass on to Add and Remove, while the
 * Broadcast overloads pack their arguments into one value for Call, which does the delivery. An
 * event has an entry only while it has listeners: the first one added creates the list, and
 * removing the last one deletes it.
 */
namespace Fernreach.Client.Core.Events;

/// <summary>
/// The global event bus. A broadcast calls the event's listeners at once, in the order in which they were added, and
/// only those whose argument types are exactly the broadcast's. Main thread only.
/// </summary>
public static class Messenger
{
    private static readonly Dictionary<JxMacro, List<Delegate>> eventTable = [];
    /// <summary>
    /// Events that Cleanup spares. Marking one twice does no harm, since Except only asks whether
    /// it is present.
    /// </summary>
    private static readonly List<JxMacro> permanentMessages = [];

    public static void AddListener(JxMacro eventType, Callback handler) => Add(eventType, handler);

    public static void AddListener<T>(JxMacro eventType, Callback<T> handler) => Add(eventType, handler);

    public static void AddListener<T, U>(JxMacro eventType, Callback<T, U> handler) => Add(eventType, handler);

    public static void AddListener<T, U, V>(JxMacro eventType, Callback<T, U, V> handler) => Add(eventType, handler);

    public static void AddListener<T, U, V, W>(JxMacro eventType, Callback<T, U, V, W> handler) =>
        Add(eventType, handler);

    public static void RemoveListener(JxMacro eventType, Callback handler) => Remove(eventType, handler);

    public static void RemoveListener<T>(JxMacro eventType, Callback<T> handler) => Remove(eventType, handler);

    public static void RemoveListener<T, U>(JxMacro eventType, Callback<T, U> handler) => Remove(eventType, handler);

    public static void RemoveListener<T, U, V>(JxMacro eventType, Callback<T, U, V> handler) =>
        Remove(eventType, handler);

    public static void RemoveListener<T, U, V, W>(JxMacro eventType, Callback<T, U, V, W> handler) =>
        Remove(eventType, handler);

    /// <summary>
    /// Call wants an argument value, so a 0 is passed that the lambda ignores.
    /// </summary>
    public static void Broadcast(JxMacro eventType) =>
        Call(eventType, 0, static (Callback listener, int _) => listener());

    /// <summary>
    /// T comes from the call site unless it is written out: broadcasting 5 reaches a
    /// Callback&lt;int&gt;, but a Callback&lt;long&gt; on the same event is logged as a mismatch.
    /// </summary>
    public static void Broadcast<T>(JxMacro eventType, T arg1) =>
        Call(eventType, arg1, static (Callback<T> listener, T arg) => listener(arg));

    /// <summary>
    /// The static lambda can capture nothing, so both arguments travel through Call as one tuple
    /// and are unpacked for each listener.
    /// </summary>
    public static void Broadcast<T, U>(JxMacro eventType, T arg1, U arg2) =>
        Call(eventType, (arg1, arg2), static (Callback<T, U> listener, (T, U) args) =>
            listener(args.Item1, args.Item2)
        );

    public static void Broadcast<T, U, V>(JxMacro eventType, T arg1, U arg2, V arg3) =>
        Call(eventType, (arg1, arg2, arg3), static (Callback<T, U, V> listener, (T, U, V) args) =>
            listener(args.Item1, args.Item2, args.Item3)
        );

    public static void Broadcast<T, U, V, W>(JxMacro eventType, T arg1, U arg2, V arg3, W arg4) =>
        Call(eventType, (arg1, arg2, arg3, arg4), static (Callback<T, U, V, W> listener, (T, U, V, W) args) =>
            listener(args.Item1, args.Item2, args.Item3, args.Item4)
        );

    /// <summary>Lets the event's listeners survive <see cref="Cleanup"/>.</summary>
    public static void MarkAsPermanent(JxMacro eventType) => permanentMessages.Add(eventType);

    /// <summary>Drops the listeners of every event that is not permanent.</summary>
    [Unused]
    public static void Cleanup()
    {
        // ToList finishes reading the keys before the first removal, so the loop does not walk the
        // table that it changes. Removing a dropped listener later finds no entry and does
        // nothing.
        foreach (var eventType in eventTable.Keys.Except(permanentMessages).ToList())
            eventTable.Remove(eventType);
    }

    /// <summary>Writes to the log which events are being listened to.</summary>
    [Unused]
    public static void PrintEventTable()
    {
        Log.Info("\t\t\t=== MESSENGER PrintEventTable ===");
        foreach (var (eventType, listeners) in eventTable)
            Log.Info($"\t\t\t{eventType}\t\t{listeners}");
        Log.Info("\n");
    }

    /// <summary>
    /// Builds the exception without throwing it; Call hands it to the log, so a mismatch does not
    /// stop the broadcast.
    /// </summary>
    public static BroadcastException CreateBroadcastSignatureException(JxMacro eventType) =>
        new($"Broadcasting message \"{eventType}\" but listeners have a different signature than the broadcaster.");

    /// <summary>
    /// Duplicates are kept: a handler added twice is called twice per broadcast and has to be
    /// removed twice.
    /// </summary>
    private static void Add(JxMacro eventType, Delegate handler) => OnListenerAdding(eventType).Add(handler);

    private static void Remove(JxMacro eventType, Delegate handler)
    {
        // Delegates are equal when target and method are, so a fresh delegate to the same method
        // of the same object still matches. One match is removed at most, and an unknown event or
        // handler is ignored.
        if (eventTable.TryGetValue(eventType, out var listeners) && listeners.Remove(handler))
            OnListenerRemoved(eventType);
    }

    private static List<Delegate> OnListenerAdding(JxMacro eventType) =>
        eventTable.TryGetValue(eventType, out var listeners) ? listeners : eventTable[eventType] = [];

    private static void OnListenerRemoved(JxMacro eventType)
    {
        // Runs only after a successful removal, so the entry is sure to exist here.
        if (eventTable[eventType].Count == 0)
            eventTable.Remove(eventType);
    }

    private static void Call<TListener, TArgs>(JxMacro eventType, TArgs args, Action<TListener, TArgs> call)
        where TListener : Delegate
    {
        // Comes before the lookup, so that an announcement counts as a change even when nobody
        // listens, and listeners already find the new count.
        StoreChanges.Note(eventType);
        if (!eventTable.TryGetValue(eventType, out var listeners))
            return;

        // Listeners may come and go while they are being called.
        var snapshot = listeners.ToArray();
        // With listeners A and B, B is still called if A removes it during the broadcast, and one
        // that A adds waits for the next broadcast.
        foreach (var listener in snapshot)
        {
            // TListener is the exact callback type that the Broadcast overload chose. A listener
            // of another type is logged and skipped, and those after it still get their call.
            if (listener is TListener matching)
                call(matching, args);
            else
                Log.Exception(
                    CreateBroadcastSignatureException(eventType),
                    $"{eventType}, where one of {snapshot.Length} listeners expects other values than are sent"
                );
        }
    }

    public class BroadcastException(string msg) : Exception(msg);

    public class ListenerException(string msg) : Exception(msg);
}
