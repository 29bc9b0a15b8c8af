using System.Reflection;

namespace Fernreach.Client.Net.Handlers;

/// <summary>
/// The cases that the features add to a listener. Nothing may hang on their order: a case relies on the stores of other features only for what
/// earlier messages have brought.
/// </summary>
public static class MessageCases<TListener>
{
    private static readonly Action<TListener, RspMsgCntx>[] All =
    [
        .. typeof(TListener)
            .Assembly.GetTypes()
            .Where(type => type is { IsAbstract: true, IsSealed: true })
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(method => method.IsDefined(typeof(CasesOfAttribute<TListener>)))
            .Select(Bind),
    ];

    public static void Run(TListener listener, RspMsgCntx msg)
    {
        foreach (var cases in All)
            cases(listener, msg);
    }

    private static Action<TListener, RspMsgCntx> Bind(MethodInfo method)
    {
        if (method.GetParameters().Length > 1)
            return method.CreateDelegate<Action<TListener, RspMsgCntx>>();
        var cases = method.CreateDelegate<Action<RspMsgCntx>>();
        return (_, msg) => cases(msg);
    }
}
