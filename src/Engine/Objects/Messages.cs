/*
 * Finds a component's methods by name through reflection and calls the first that can take the
 * argument. Deliver caches the candidates for each pair of type and name, an empty result
 * included, so later calls skip the search. At most one method runs per call, and an IEnumerator
 * that it returns is started as a routine on the component. SelfAndBases supplies the class levels
 * both here and to Copier.
 */
using System.Reflection;

namespace Fernreach.Engine.Objects;

/// <summary>Calls a component's method by name, private and inherited ones included.</summary>
internal static class Messages
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private static readonly Dictionary<(Type, string), (MethodInfo Method, Type? Parameter)[]> Receivers = [];

    public static bool Deliver(Component component, string name, object? argument)
    {
        var key = (component.GetType(), name);
        if (!Receivers.TryGetValue(key, out var receivers))
            Receivers[key] = receivers = FindReceivers(component.GetType(), name);
        foreach (var (method, parameter) in receivers)
        {
            // Null fits only reference types, so a method that takes an int is passed over. Given
            // 5, Hit(string) is skipped and a Hit() without parameters is called.
            if (
                parameter is not null
                && (argument is null ? parameter.IsValueType : !parameter.IsInstanceOfType(argument))
            )
                continue;
            try
            {
                object? result = method.Invoke(
                    component,
                    BindingFlags.DoNotWrapExceptions,
                    null,
                    parameter is null ? null : [argument],
                    null
                );
                if (result is IEnumerator steps)
                    component.StartRoutine(steps);
            }
            catch (Exception exception)
            {
                // A method that throws still counts as having received the message: true is
                // returned.
                Log.Exception(exception, component);
            }
            return true;
        }
        return false;
    }

    // Methods that take the argument come before those that would drop it.
    private static (MethodInfo, Type?)[] FindReceivers(Type type, string name) =>
        [
            .. type.SelfAndBases(typeof(Component))
                .SelectMany(level => level.GetMethods(Declared))
                .Where(method => method.Name == name && !method.IsGenericMethod && method.GetParameters().Length <= 1)
                .OrderByDescending(method => method.GetParameters().Length)
                .Select(method => (method, method.GetParameters().FirstOrDefault()?.ParameterType)),
        ];

    /// <summary>A type and its base classes, stopping before <paramref name="limit"/>.</summary>
    public static IEnumerable<Type> SelfAndBases(this Type type, Type limit)
    {
        // If the limit is not among the base classes, the walk runs on through object, as it does
        // for Copier's plain helpers.
        for (var level = type; level is not null && level != limit; level = level.BaseType)
            yield return level;
    }
}
