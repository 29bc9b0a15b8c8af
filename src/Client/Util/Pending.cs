using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Fernreach.Client.Util;

/// <summary>Marks an operation that is declared but not yet built. Each is logged the first time it is reached.</summary>
public static class Pending
{
    private static readonly HashSet<MethodBase> Reached = [];

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void Feature() => Report(new StackFrame(1));

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static T Feature<T>(T neutralValue)
    {
        Report(new StackFrame(1));
        return neutralValue;
    }

    private static void Report(StackFrame caller)
    {
        if (caller.GetMethod() is { } method && Reached.Add(method))
            Log.Info($"Not built yet: {method.DeclaringType?.Name}.{method.Name}");
    }
}
