/*
 * Finds the subclasses of LiveState by reflection and checks that a refused transaction undoes
 * what was set on them. Writable properties are set inside a run that throws and are then compared
 * with an untouched twin, while fields that could change unnoticed are reported by name. A new
 * subclass is covered without a change here, as long as Something can make a value for its
 * properties.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Fernreach.Server.Tests.Handling;

/// <summary>Everything that is a <see cref="LiveState"/>, present and future, is put back when a transaction fails.</summary>
public sealed class LiveStateTests : IDisposable
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Whatever_a_failed_transaction_has_set_is_as_it_was()
    {
        List<string> kept = [];
        foreach (var type in typeof(LiveState).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(LiveState))))
        {
            var kind = type;
            // An abstract type cannot be created, so a class derived from it stands in, while the
            // members examined remain those of the abstract type.
            while (kind.IsAbstract)
                kind = kind.Assembly.GetTypes().First(other => other.BaseType == kind);
            // No constructor runs, so both objects start with the same default values and no
            // arguments are needed.
            var (state, blank) = (
                RuntimeHelpers.GetUninitializedObject(kind),
                RuntimeHelpers.GetUninitializedObject(kind)
            );
            // What the constructor is given may be captured, and never changes.
            kept.AddRange(
                type.GetFields(Own)
                    .Where(field => IsChangedInPlace(field.FieldType) || !(field.IsInitOnly || field.Name[0] == '<'))
                    .Select(field => $"{type.Name}.{field.Name}")
            );
            foreach (var property in type.GetProperties(Own).Where(property => property.CanWrite))
            {
                // A setter that throws would surface as TargetInvocationException and fail here,
                // so only the deliberate refusal passes.
                Assert.Throws<Refusal>(() =>
                    _host.Server.Dispatcher.Run(_ =>
                    {
                        property.SetValue(state, Something(property.PropertyType));
                        throw new Refusal("");
                    })
                );
                if (!Equals(property.GetValue(state), property.GetValue(blank)))
                    kept.Add($"{type.Name}.{property.Name}");
            }
        }
        Assert.Empty(kept);
    }

    /// <summary>
    /// A collection can change without being assigned, so it is reported even in a readonly field.
    /// </summary>
    private static bool IsChangedInPlace(Type type) => type.IsClass && type.Namespace == typeof(List<>).Namespace;

    /// <summary>
    /// Builds a value that can be told from an unset one: int? becomes 1, bool becomes true and
    /// (int, string) becomes (1, ""). Nullable types are unwrapped first, since they would also
    /// pass as value types.
    /// </summary>
    private object Something(Type type) =>
        Nullable.GetUnderlyingType(type) is { } value ? Something(value)
        : type.IsPrimitive ? Convert.ChangeType(1, type)
        : type == typeof(string) ? ""
        : type == typeof(DateTimeOffset) ? _host.Now
        : type.IsInterface ? Array.CreateInstance(type.GenericTypeArguments[0], 0)
        : type.IsValueType ? Activator.CreateInstance(type, [.. type.GenericTypeArguments.Select(Something)])!
        : RuntimeHelpers.GetUninitializedObject(type);
}
