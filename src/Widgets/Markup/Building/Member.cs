/*
 * Lists by reflection the fields and properties of a type, each with a getter and a setter, so
 * that markup can fill them by name. Find searches the array that Of caches for the type. Lineage
 * starts at the type and climbs to its bases, so a name declared twice is found at its most
 * derived level.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Fernreach.Widgets.Markup.Building;

/// <summary>A field or property that a template may set, whatever its visibility.</summary>
internal sealed record Member(
    string Name,
    Type Type,
    Func<object, object?> Get,
    Action<object, object?> Set,
    bool MustBeBound
)
{
    /// <summary>
    /// Reflection on a derived type leaves out the private members of its bases, so each level is
    /// asked for just what it declares itself.
    /// </summary>
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, Member[]> Known = [];

    public static Member[] Of(Type type) =>
        Known.GetOrAdd(type, static type => [.. Lineage(type).SelectMany(DeclaredBy)]);

    /// <summary>Finds a member by its exact name, or else with no regard to case and hyphens: "play-on-enable".</summary>
    public static Member? Find(Type type, string name)
    {
        string plain = name.Replace("-", "");
        return Array.Find(Of(type), member => member.Name == name)
            ?? Array.Find(Of(type), member => member.Name.Equals(plain, StringComparison.OrdinalIgnoreCase));
    }

    public static IEnumerable<MethodInfo> Methods(Type type, string name) =>
        Lineage(type)
            .SelectMany(level => level.GetMethods(Declared | BindingFlags.Static))
            .Where(method => method.Name == name);

    private static IEnumerable<Type> Lineage(Type type)
    {
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
            yield return level;
    }

    private static IEnumerable<Member> DeclaredBy(Type type)
    {
        foreach (var field in type.GetFields(Declared))
            yield return new(
                field.Name,
                field.FieldType,
                field.GetValue,
                field.SetValue,
                field.IsDefined(typeof(BoundAttribute))
            );
        foreach (
            var property in type.GetProperties(Declared).Where(property => property.GetIndexParameters().Length == 0)
        )
        {
            // A collection without a setter is listed as well, since its items can be added
            // through the getter; its setter here does nothing, so handing the same collection
            // back is harmless. Strings are enumerable too and must be ruled out by name.
            if (property.CanWrite)
                yield return new(property.Name, property.PropertyType, property.GetValue, property.SetValue, false);
            else if (
                property.PropertyType.IsAssignableTo(typeof(IEnumerable))
                && property.PropertyType != typeof(string)
            )
                yield return new(property.Name, property.PropertyType, property.GetValue, (_, _) => { }, false);
        }
    }
}
