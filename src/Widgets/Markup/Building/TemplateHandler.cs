using System.Reflection;

namespace Fernreach.Widgets.Markup.Building;

/// <summary>
/// A method that a template ties to an event. Each parameter gets the first unused value of its type from the written
/// arguments, those of the event and the sending object, so a handler declares only what it needs.
/// </summary>
[Copied]
internal sealed class TemplateHandler(Component script, MethodInfo method, object?[] written, SceneObject sender)
{
    /// <summary>A delegate of the event's type, or null when the event cannot supply the method's parameters.</summary>
    public Delegate? For(Type eventType)
    {
        Type[] offered =
        [
            .. eventType.GetMethod(nameof(Action.Invoke))!.GetParameters().Select(parameter => parameter.ParameterType),
        ];
        if (
            !method
                .GetParameters()
                .Skip(written.Length)
                .All(parameter =>
                    parameter.HasDefaultValue
                    || offered.Append(typeof(SceneObject)).Any(parameter.ParameterType.IsAssignableFrom)
                )
        )
            return null;
        var raise = Member
            .Methods(typeof(TemplateHandler), nameof(Raise))
            .First(candidate => candidate.GetParameters().Length == offered.Length);
        return (offered.Length > 0 ? raise.MakeGenericMethod(offered) : raise).CreateDelegate(eventType, this);
    }

    private void Raise() => Call([]);

    private void Raise<T>(T first) => Call([first]);

    private void Raise<T1, T2>(T1 first, T2 second) => Call([first, second]);

    private void Raise<T1, T2, T3>(T1 first, T2 second, T3 third) => Call([first, second, third]);

    private void Call(List<object?> offered)
    {
        offered.Add(sender);
        method.Invoke(
            script,
            BindingFlags.DoNotWrapExceptions,
            null,
            [.. written, .. method.GetParameters().Skip(written.Length).Select(Pick)],
            null
        );

        object? Pick(ParameterInfo parameter)
        {
            object? value = offered.Find(parameter.ParameterType.IsInstanceOfType);
            offered.Remove(value);
            return value ?? (parameter.HasDefaultValue ? parameter.DefaultValue : null);
        }
    }
}
