using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Fernreach.Content.Tables.Sources;

/// <summary>Marks the record inside a hook's own row class that takes the keys which the class itself lacks.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class InlineAttribute : Attribute;

/// <summary>The fields of a record or row class, under the names that sources use.</summary>
public sealed class RecordShape
{
    private static readonly ConcurrentDictionary<Type, RecordShape> Shapes = [];

    private RecordShape(Type type)
    {
        var properties = type.GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Where(property =>
                property.CanWrite || property.PropertyType.IsAssignableTo(typeof(ICollection)) || IsInline(property)
            )
            .OrderBy(property => property.MetadataToken)
            .ToLookup(IsInline);
        Fields = [.. properties[false]];
        Inline = properties[true].SingleOrDefault();
    }

    /// <summary>In the order of their declaration.</summary>
    public IReadOnlyList<PropertyInfo> Fields { get; }

    public PropertyInfo? Inline { get; }

    public static RecordShape Of(Type type) => Shapes.GetOrAdd(type, _ => new(type));

    public static string NameOf(PropertyInfo field) => field.Name.StartsWith("m_") ? field.Name[2..] : field.Name;

    /// <summary>Case matters only between two fields that differ in nothing else.</summary>
    public PropertyInfo? Find(string name) =>
        Fields.FirstOrDefault(field => NameOf(field) == name)
        ?? Fields.FirstOrDefault(field => NameOf(field).Equals(name, StringComparison.OrdinalIgnoreCase));

    private static bool IsInline(PropertyInfo property) => property.IsDefined(typeof(InlineAttribute));
}
