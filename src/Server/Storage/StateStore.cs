namespace Fernreach.Server.Storage;

/// <summary>The states that one transaction has touched. Each is read once, changed in place and written if it differs.</summary>
/// <param name="keepsStates">
/// Whether unchanged states may serve the next transaction too. Not where somebody outside can hold on to them.
/// </param>
internal sealed class StateStore(Database database, bool keepsStates)
{
    /// <summary>The owner of what belongs to no player.</summary>
    public const int Nobody = 0;

    private readonly Dictionary<(int Owner, Type Type), (SavedState State, string Stored)> _touched = [];
    private readonly List<(int Owner, SavedState State, string Stored)> _unchanged = [];

    /// <summary>Reads all of an owner's states, so that none is written to if another is unreadable.</summary>
    /// <exception cref="UnreadableSaveException"/>
    public static void Verify(Database database, int owner) =>
        database.Query(
            "SELECT name, version, json FROM states WHERE owner = $1",
            row => SaveFormat.Read(Blank(row.GetString(0)), row.GetInt32(1), row.GetString(2)),
            owner
        );

    public static SavedState Blank(string name) =>
        SaveFormat.States.GetValueOrDefault(name) ?? throw new UnreadableSaveException($"\"{name}\" is unknown");

    public T Get<T>(int owner)
        where T : SavedState, new()
    {
        if (!_touched.TryGetValue((owner, typeof(T)), out var entry))
            _touched[(owner, typeof(T))] = entry =
                database.States.Take(owner, typeof(T), out var kept) && keepsStates ? kept : Read<T>(owner);
        return (T)entry.State;
    }

    /// <summary>A state that is only looked at, and so need not be compared with what is stored.</summary>
    public T Look<T>(int owner)
        where T : SavedState, new()
    {
        if (_touched.TryGetValue((owner, typeof(T)), out var entry))
            return (T)entry.State;
        if (keepsStates && database.States.Find(owner, typeof(T)) is T kept)
            return kept;
        var (state, stored) = Read<T>(owner);
        if (keepsStates)
            database.States.Return(owner, state, stored);
        return (T)state;
    }

    public void Save()
    {
        foreach (var ((owner, _), (state, stored)) in _touched)
        {
            var json = SaveFormat.Write(state);
            if (json == stored)
                _unchanged.Add((owner, state, stored));
            else
                database.Execute(
                    "REPLACE INTO states VALUES ($1, $2, $3, $4)",
                    owner,
                    state.SavedName,
                    state.Version,
                    json
                );
        }
    }

    /// <summary>Called once the transaction has succeeded.</summary>
    public void Release()
    {
        if (keepsStates)
            _unchanged.ForEach(entry => database.States.Return(entry.Owner, entry.State, entry.Stored));
    }

    private (SavedState, string) Read<T>(int owner)
        where T : SavedState, new()
    {
        var blank = new T();
        var stored = Find(owner, blank);
        return (Decode(blank, stored), stored.Version == blank.Version ? stored.Json : "");
    }

    /// <summary>The version is 0 if nothing is stored.</summary>
    private (int Version, string Json) Find(int owner, SavedState blank) =>
        database
            .Query(
                "SELECT version, json FROM states WHERE owner = $1 AND name = $2",
                row => (row.GetInt32(0), row.GetString(1)),
                owner,
                blank.SavedName
            )
            .FirstOrDefault((0, ""));

    private static SavedState Decode(SavedState blank, (int Version, string Json) stored) =>
        stored.Json == "" ? blank : SaveFormat.Read(blank, stored.Version, stored.Json);
}
