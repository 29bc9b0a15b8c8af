using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Fernreach.Server.Storage;

/// <summary>The names under which things are stored, and their JSON. A member that no class has is an error, not skipped.</summary>
internal static class SaveFormat
{
    public static JsonSerializerOptions Json { get; } =
        new()
        {
            IncludeFields = true,
            UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
            TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { TreatPropertiesWithoutSetter } },
        };

    /// <summary>An empty one of each state, by name.</summary>
    public static Dictionary<string, SavedState> States { get; } = Blanks<SavedState>();

    /// <summary>An empty row of each list, by name.</summary>
    public static Dictionary<string, SavedRow> Lists { get; } = Blanks<SavedRow>();

    public static Dictionary<string, Type> Deadlines { get; } =
        HoldsFeaturesAttribute.KindsOf<Deadline>().ToDictionary(NameOf);

    public static string NameOf(Type deadline) =>
        deadline.GetCustomAttribute<StoredAttribute>()?.Name
        ?? throw new InvalidOperationException($"{deadline.Name} needs a [Stored] name.");

    public static string Write(object value) => JsonSerializer.Serialize(value, value.GetType(), Json);

    /// <summary>Reads what was stored in any version up to that of <paramref name="blank"/>.</summary>
    public static T Read<T>(T blank, int version, string json)
        where T : Saved
    {
        if (version > blank.Version)
            throw new UnreadableSaveException($"\"{blank.SavedName}\" was written by a newer version");
        if (version < blank.Version)
        {
            var saved = Parse(blank.SavedName, json);
            for (; version < blank.Version; version++)
                blank.Upgrade(saved, version);
            json = saved.ToJsonString();
        }
        return (T)Read(blank.GetType(), blank.SavedName, json);
    }

    private static JsonObject Parse(string name, string json)
    {
        try
        {
            return JsonNode.Parse(json) as JsonObject ?? throw new JsonException();
        }
        catch (JsonException error)
        {
            throw new UnreadableSaveException($"\"{name}\" is damaged", error);
        }
    }

    public static object Read(Type type, string name, string json)
    {
        try
        {
            return JsonSerializer.Deserialize(json, type, Json) ?? throw new JsonException();
        }
        catch (JsonException error)
        {
            throw new UnreadableSaveException($"\"{name}\" has an unknown or damaged member at {error.Path}", error);
        }
    }

    private static Dictionary<string, T> Blanks<T>()
        where T : Saved =>
        HoldsFeaturesAttribute
            .KindsOf<T>()
            .Select(type => (T)Activator.CreateInstance(type)!)
            .ToDictionary(blank => blank.SavedName);

    // Message records, which states may hold, expose their lists by getter only. Any other such property is worked out
    // from the rest, and stays out of the save.
    private static void TreatPropertiesWithoutSetter(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object || type.Type.GetConstructor(Type.EmptyTypes) == null)
            return;
        foreach (var property in type.Properties.Where(property => property.Set == null))
        {
            var kind = property.PropertyType;
            if (kind.IsAssignableTo(typeof(ICollection)) && !kind.IsArray || kind.Name == "HashSet`1")
                property.ObjectCreationHandling = JsonObjectCreationHandling.Populate;
            else
                property.ShouldSerialize = (_, _) => false;
        }
    }
}
