using System.Reflection;
using System.Runtime.Loader;

namespace Fernreach.Widgets.Markup.Building;

/// <summary>Finds component types by name in the engine and in every assembly that builds on it.</summary>
internal static class ScriptTypes
{
    private static readonly Dictionary<string, Type> Known = [];
    private static readonly HashSet<Assembly> Searched = [];

    public static Type? Find(string name)
    {
        lock (Known)
        {
            if (!Known.ContainsKey(name))
            {
                var context = AssemblyLoadContext.GetLoadContext(typeof(Component).Assembly)!;
                foreach (var assembly in context.Assemblies.ToList())
                    Search(assembly, context);
            }
            return Known.GetValueOrDefault(name);
        }
    }

    private static bool IsOurs(AssemblyName name) => name.Name?.StartsWith(nameof(Fernreach) + ".") == true;

    // References are followed because the first scene names scripts before any code of their assembly has run.
    private static void Search(Assembly assembly, AssemblyLoadContext context)
    {
        if (!IsOurs(assembly.GetName()) || !Searched.Add(assembly))
            return;
        var engine = typeof(Component).Assembly;
        var references = assembly.GetReferencedAssemblies().Where(IsOurs).ToList();
        if (assembly != engine && !references.Exists(reference => reference.Name == engine.GetName().Name))
            return;
        foreach (
            var type in assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(Component)))
        )
            Known.TryAdd(type.Name, type);
        references.ForEach(reference => Search(context.LoadFromAssemblyName(reference), context));
    }
}
