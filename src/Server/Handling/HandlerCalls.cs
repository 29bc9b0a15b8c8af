/*
 * Sorts a method by its parameter and result into one of four generic wrappers, closes that
 * wrapper over the real types and gets back a delegate with one common signature. Reflection is
 * used only while the delegate is built; later calls cost a cast or two and a direct call. The
 * delegate takes the owner as an argument, so one built once serves the new handler instance of
 * each request.
 */
using System.Reflection;

namespace Fernreach.Server.Handling;

/// <summary>
/// Turns marked methods into delegates. Called through reflection, each of them that throws, as every refusal does, would cost the server
/// some memory for good.
/// </summary>
internal static class HandlerCalls
{
    public static Func<Handler, object?, object?> Of(MethodInfo method)
    {
        // In the order of the wrappers' type parameters: owner, argument, result. A method of H
        // that takes a string and returns an int gives [H, string, int], hence AskAbout.
        Type[] types =
        [
            method.ReflectedType!,
            .. method.GetParameters().Select(parameter => parameter.ParameterType),
            .. method.ReturnType == typeof(void) ? Type.EmptyTypes : [method.ReturnType],
        ];
        // Two types may mean owner and argument or owner and result; only the void test tells them
        // apart.
        var shape = (types.Length, method.ReturnType == typeof(void)) switch
        {
            (1, _) => nameof(Run),
            (2, true) => nameof(Tell),
            (2, false) => nameof(Ask),
            _ => nameof(AskAbout),
        };
        return typeof(HandlerCalls)
            .GetMethod(shape, BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(types)
            .CreateDelegate<Func<MethodInfo, Func<Handler, object?, object?>>>()(method);
    }

    private static Func<Handler, object?, object?> Run<TOwner>(MethodInfo method)
        where TOwner : Handler
    {
        var call = method.CreateDelegate<Action<TOwner>>();
        return (owner, _) =>
        {
            call((TOwner)owner);
            return null;
        };
    }

    private static Func<Handler, object?, object?> Tell<TOwner, TArgument>(MethodInfo method)
        where TOwner : Handler
    {
        var call = method.CreateDelegate<Action<TOwner, TArgument>>();
        return (owner, argument) =>
        {
            // A null argument passes for a reference type, but the cast throws for a plain value
            // type.
            call((TOwner)owner, (TArgument)argument!);
            return null;
        };
    }

    private static Func<Handler, object?, object?> Ask<TOwner, TResult>(MethodInfo method)
        where TOwner : Handler
    {
        var call = method.CreateDelegate<Func<TOwner, TResult>>();
        return (owner, _) => call((TOwner)owner);
    }

    private static Func<Handler, object?, object?> AskAbout<TOwner, TArgument, TResult>(MethodInfo method)
        where TOwner : Handler
    {
        var call = method.CreateDelegate<Func<TOwner, TArgument, TResult>>();
        return (owner, argument) => call((TOwner)owner, (TArgument)argument!);
    }
}
