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
                _ = context.Assemblies.ToList().Exists(assembly => Search(assembly, context, name));
            }
            return Known.GetValueOrDefault(name);
        }
    }

    private static bool IsOurs(AssemblyName name) => name.Name?.StartsWith(nameof(Fernreach) + ".") == true;

    /// <summary>
    /// Looks through what an assembly refers to, and then through itself, until the type is found: to list the types of
    /// an assembly loads them all. The first scene names scripts before any code of their assembly has run.
    /// </summary>
    private static bool Search(Assembly assembly, AssemblyLoadContext context, string name)
    {
        if (!IsOurs(assembly.GetName()) || Searched.Contains(assembly))
            return false;
        var engine = typeof(Component).Assembly;
        var references = assembly.GetReferencedAssemblies().Where(IsOurs).ToList();
        if (assembly != engine && !references.Exists(reference => reference.Name == engine.GetName().Name))
            return false;
        if (references.Exists(reference => Search(context.LoadFromAssemblyName(reference), context, name)))
            return true;
        Searched.Add(assembly);
        foreach (
            var type in assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(Component)))
        )
            Known.TryAdd(type.Name, type);
        return Known.ContainsKey(name);
    }
}
