using System.Reflection;
using System.Runtime.CompilerServices;

namespace Fernreach.Client.Core.Singletons;

/// <summary>All that the client keeps of the player who is logged in.</summary>
public static class PlayerStores
{
    private static readonly Action[] Marked =
    [
        .. typeof(PlayerStores)
            .Assembly.GetTypes()
            // Half of all types are the compiler's own, and this runs while the player waits for the login screen.
            .Where(type => type is { IsClass: true, IsNested: false })
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .SelectMany(type =>
                type.GetMethods(
                    BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly
                )
            )
            .Where(method => method.IsDefined(typeof(ForgetsPlayerAttribute)))
            .Select(method => method.CreateDelegate<Action>()),
    ];

    /// <summary>Finds the marked methods ahead of the login screen, from any thread.</summary>
    public static void Find() => RuntimeHelpers.RunClassConstructor(typeof(PlayerStores).TypeHandle);

    /// <summary>Calls every method that is marked with <see cref="ForgetsPlayerAttribute"/>.</summary>
    public static void Forget()
    {
        foreach (var forget in Marked)
            forget();
    }
}
