using System.Reflection;

namespace Fernreach.Server.Handling;

/// <summary>Has the server look for handlers and stored types in the running program too. Its own tests do so.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class HoldsFeaturesAttribute : Attribute
{
    private static readonly Type[] Types =
    [
        .. typeof(Handler).Assembly.GetTypes(),
        .. Assembly.GetEntryAssembly() is { } program && program.IsDefined(typeof(HoldsFeaturesAttribute))
            ? program.GetTypes()
            : [],
    ];

    internal static IEnumerable<Type> KindsOf<T>() =>
        Types.Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(T)));
}
