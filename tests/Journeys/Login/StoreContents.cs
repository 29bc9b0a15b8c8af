using System.Collections;
using System.Reflection;

namespace Fernreach.Journeys.Login;

/// <summary>Lists what the client's static fields hold, to any depth, apart from the engine and what is on screen.</summary>
public sealed class StoreContents
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly Client = typeof(JxAppManager).Assembly;

    private readonly HashSet<object> _seen = new(ReferenceEqualityComparer.Instance);
    private readonly List<string> _lines = [];

    /// <summary>One "path = value" for each text, number and flag that is not its default. Call it inside the client.</summary>
    public static string[] Read()
    {
        var contents = new StoreContents();
        foreach (
            var type in Client
                .GetTypes()
                .Where(type => !type.ContainsGenericParameters && !type.FullName!.Contains('<'))
        )
        {
            // A generic base has statics of its own for each class that derives from it.
            foreach (var owner in Lineage(type).Where(owner => owner == type || owner.IsGenericType))
            foreach (var field in owner.GetFields(Own | BindingFlags.Static).Where(field => !field.IsLiteral))
                contents.Add($"{type.Name}.{NameOf(field)}", field.GetValue(null));
        }
        return [.. contents._lines];
    }

    private static IEnumerable<Type> Lineage(Type? type)
    {
        for (
            ;
            type != null && (type.Assembly == Client || type.Assembly == typeof(Card).Assembly);
            type = type.BaseType
        )
            yield return type;
    }

    private static string NameOf(FieldInfo field) => field.Name.TrimStart('<').Split('>')[0];

    private void Add(string path, object? value)
    {
        switch (value)
        {
            case null or "" or false or 0 or 0L or 0f:
                break;
            case string or Enum or bool or int or long or float:
                _lines.Add($"{path} = {value}");
                break;
            case Component:
            case var _ when !_seen.Add(value):
                break;
            case IDictionary entries:
                foreach (DictionaryEntry entry in entries)
                    Add($"{path}[{entry.Key}]", entry.Value);
                break;
            case IEnumerable items:
                foreach (var item in items)
                    Add($"{path}[]", item);
                break;
            default:
                foreach (
                    var field in Lineage(value.GetType())
                        .SelectMany(type => type.GetFields(Own | BindingFlags.Instance))
                )
                    Add($"{path}.{NameOf(field)}", field.GetValue(value));
                break;
        }
    }
}
