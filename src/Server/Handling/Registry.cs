/*
 * Scans the concrete handler types once, when the class is first used, and sorts their methods
 * into tables by attribute. Dispatching, events, login and renewal then look up a MarkedMethod
 * here and invoke it on an instance of its owner. Static initializers run from top to bottom, so
 * the method list must stay above the tables, and the handlers above the renewed answers taken
 * from them.
 */
using System.Reflection;

namespace Fernreach.Server.Handling;

/// <summary>The marked methods of every <see cref="Handler"/>. Methods of equal rank run in the order of their names.</summary>
public static class Registry
{
    /// <summary>
    /// A method inherited from an abstract base is listed under each concrete type, as
    /// ReflectedType is the type searched.
    /// </summary>
    private static readonly MethodInfo[] Methods =
    [
        .. HoldsFeaturesAttribute
            .KindsOf<Handler>()
            .SelectMany(type => type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            .OrderBy(method => $"{method.ReflectedType!.Name}.{method.Name}", StringComparer.Ordinal),
    ];

    /// <summary>
    /// Two methods marked with the same id make ToDictionary throw, which fails the whole class.
    /// </summary>
    public static IReadOnlyDictionary<ProtocolId, MarkedMethod> Handlers { get; } =
        Marked<HandlesAttribute>().ToDictionary(found => found.Mark.Id, found => found.Method);

    /// <summary>
    /// Player.Raise casts owners to Feature, so listeners on plain handlers are kept apart.
    /// </summary>
    internal static MarkedMethod[] Listeners { get; } = ListenersOf(features: true);
    internal static MarkedMethod[] ServerListeners { get; } = ListenersOf(features: false);

    /// <summary>
    /// OrderBy is stable, so name order survives within a phase.
    /// </summary>
    internal static MarkedMethod[] LoginSteps { get; } =
    [.. Marked<AtLoginAttribute>().OrderBy(found => found.Mark.Phase).Select(found => found.Method)];

    /// <summary>The messages whose answers the turn of the day changes.</summary>
    internal static HashSet<ProtocolId> RenewedAnswers { get; } =
    [.. Handlers.Where(handler => handler.Value.IsRenewed).Select(handler => handler.Key)];

    /// <summary>
    /// Renewed handlers are left out because Player.Renew repeats those with the kept request;
    /// these are invoked without an argument.
    /// </summary>
    internal static MarkedMethod[] RenewedPushes { get; } =
    [.. Marked<RenewedAttribute>().Select(found => found.Method).Where(method => !method.IsHandler)];

    internal static (BotTurnAttribute Mark, MarkedMethod Method)[] BotTurns { get; } = [.. Marked<BotTurnAttribute>()];

    /// <summary>
    /// Cumulative: a higher save also runs the steps of the lower ones, and runs those first.
    /// </summary>
    internal static IEnumerable<MarkedMethod> Preparations(PreparedSave save) =>
        Marked<PreparesAttribute>()
            .Where(found => found.Mark.Save <= save)
            .OrderBy(found => (found.Mark.Save, found.Mark.Phase))
            .Select(found => found.Method);

    private static MarkedMethod[] ListenersOf(bool features) =>
        [
            .. Marked<ListensAttribute>()
                .Select(found => found.Method)
                .Where(method => method.Owner.IsSubclassOf(typeof(Feature)) == features),
        ];

    private static IEnumerable<(T Mark, MarkedMethod Method)> Marked<T>()
        where T : Attribute =>
        Methods.SelectMany(method => method.GetCustomAttributes<T>().Select(mark => (mark, new MarkedMethod(method))));
}

/// <summary>A handler's method that takes one argument or none.</summary>
public sealed class MarkedMethod(MethodInfo method)
{
    public Type Owner { get; } = method.ReflectedType!;
    public Type? Parameter { get; } = method.GetParameters().FirstOrDefault()?.ParameterType;

    /// <summary>See <see cref="HandlesAttribute.CanRepeat"/>.</summary>
    internal bool CanRepeat { get; } = method.GetCustomAttributes<HandlesAttribute>().Any(mark => mark.CanRepeat);

    internal bool IsHandler { get; } = method.IsDefined(typeof(HandlesAttribute));
    internal bool IsRenewed { get; } = method.IsDefined(typeof(RenewedAttribute));

    /// <summary>
    /// Built at the first call, then kept.
    /// </summary>
    private Func<Handler, object?, object?> Body => field ??= HandlerCalls.Of(method);

    public object? Invoke(Handler owner, object? argument = null) => Body(owner, argument);
}
