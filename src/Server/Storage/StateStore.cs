using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Fernreach.Server.Storage;

/// <summary>The states that one transaction has touched. Each is read once, changed in place and written if it differs.</summary>
internal sealed class StateStore(Database database)
{
    private static readonly JsonSerializerOptions Json = new()
    {
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { FillListsWithoutSetter } },
    };

    private readonly Dictionary<(int Owner, Type Type), (SavedState State, string Stored)> _touched = [];

    public T Get<T>(int owner)
        where T : SavedState, new()
    {
        if (!_touched.TryGetValue((owner, typeof(T)), out var entry))
            _touched[(owner, typeof(T))] = entry = Read<T>(owner);
        return (T)entry.State;
    }

    public void Save()
    {
        foreach (var ((owner, type), (state, stored)) in _touched)
        {
            var json = JsonSerializer.Serialize(state, type, Json);
            if (json != stored)
                database.Execute("REPLACE INTO states VALUES ($1, $2, $3, $4)", owner, type.Name, state.Version, json);
        }
    }

    private (SavedState, string) Read<T>(int owner)
        where T : SavedState, new()
    {
        var fresh = new T();
        var rows = database.Query(
            "SELECT version, json FROM states WHERE owner = $1 AND name = $2",
            row => (row.GetInt32(0), row.GetString(1)),
            owner,
            typeof(T).Name
        );
        if (rows is not [var (version, json)])
            return (fresh, "");
        if (version == fresh.Version)
            return (JsonSerializer.Deserialize<T>(json, Json)!, json);
        if (version > fresh.Version)
            throw new InvalidDataException($"{typeof(T).Name} was saved by a newer version of the game.");

        var saved = JsonNode.Parse(json)!.AsObject();
        for (; version < fresh.Version; version++)
            fresh.Upgrade(saved, version);
        return (saved.Deserialize<T>(Json)!, "");
    }

    // Message records, which states may hold, expose their lists by getter only.
    private static void FillListsWithoutSetter(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object || type.Type.GetConstructor(Type.EmptyTypes) == null)
            return;
        foreach (var property in type.Properties.Where(property => property.Set == null))
        {
            var kind = property.PropertyType;
            if (
                kind.IsAssignableTo(typeof(System.Collections.ICollection)) && !kind.IsArray
                || kind.Name == "HashSet`1"
            )
                property.ObjectCreationHandling = JsonObjectCreationHandling.Populate;
        }
    }
}
