using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Loader;

namespace Fernreach.Harness.Isolation;

/// <summary>
/// A private copy of the engine, the client and the code that drives them, and so of all their static state. The
/// records, the tables and the server are shared, and their types can cross the border like numbers and texts.
/// </summary>
/// <remarks>
/// When a thread that used a thread-static field of an unloaded context ends, the runtime damages a live context. So
/// a client runs only on the main thread or on the pool's, which <c>Harness.props</c> keeps from ever ending.
/// </remarks>
internal sealed class ClientContext(bool unloads) : AssemblyLoadContext("Client", unloads)
{
    private const int UnloadsPerCollection = 3;
    private const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly string[] Shared = ["Fernreach.Protocol", "Fernreach.Tables", "Fernreach.Server"];

    private static int _unloaded;

    private readonly Dictionary<MethodInfo, MethodBase> _twins = [];
    private readonly Dictionary<Type, Type> _twinTypes = [];
    private readonly Dictionary<Type, bool> _crossing = [];

    /// <summary>Calls this context's copy of a method or lambda. Captured values that can cross are copied in.</summary>
    public object? Call(Delegate code, params object?[] arguments)
    {
        List<string> leftOut = [];
        object? target = code.Target is null ? null : CopyClosure(code.Target, leftOut);
        try
        {
            return Call(code.Method, target, arguments);
        }
        catch (NullReferenceException error) when (leftOut.Count > 0)
        {
            throw new JourneyException(
                $"{error.Message} These captured values do not exist inside the client: {string.Join(", ", leftOut)}.",
                error
            );
        }
    }

    public object? Call(MethodInfo method, object? target, object?[] arguments)
    {
        if (!_twins.TryGetValue(method, out var twin))
            _twins[method] = twin = FindTwin(method);
        object? result = twin.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        if (result is null || CanCross(result.GetType()))
            return result;
        if (method.ReturnType.IsEnum)
            return Enum.ToObject(method.ReturnType, result);
        throw new JourneyException(
            $"A {result.GetType().Name} cannot leave the client. Return texts, numbers, records, or arrays or tuples of them."
        );
    }

    public void Release()
    {
        if (!IsCollectible)
            return;
        // The runtime holds on to a context until its code is gone, and these would keep the code.
        _twins.Clear();
        _twinTypes.Clear();
        _crossing.Clear();
        Unload();
        // Most of a context is compiled code, which the collector does not count and so would be in no hurry to free.
        if (Interlocked.Increment(ref _unloaded) % UnloadsPerCollection == 0)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    protected override Assembly? Load(AssemblyName name) =>
        IsPrivate(name.Name) ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll")) : null;

    private static bool IsPrivate(string? assembly) =>
        assembly is not null && assembly.StartsWith("Fernreach.") && !Shared.Contains(assembly);

    private bool CanCross(Type type)
    {
        if (!_crossing.TryGetValue(type, out bool can))
            _crossing[type] = can = type.HasElementType
                ? CanCross(type.GetElementType()!)
                : !IsPrivate(type.Assembly.GetName().Name)
                    && !type.IsAssignableTo(typeof(Delegate))
                    && type.GenericTypeArguments.All(CanCross);
        return can;
    }

    private MethodBase FindTwin(MethodInfo method)
    {
        if (method.IsGenericMethod || method.DeclaringType!.IsGenericType)
            throw new JourneyException(
                "Code that runs inside a client must not be generic, nor be written in a generic method."
            );
        return Twin(method.Module).ResolveMethod(method.MetadataToken)!;
    }

    private Module Twin(Module module) => LoadFromAssemblyName(module.Assembly.GetName()).ManifestModule;

    private object CopyClosure(object closure, List<string> leftOut)
    {
        var type = closure.GetType();
        if (!_twinTypes.TryGetValue(type, out var twinType))
            _twinTypes[type] = twinType = Twin(type.Module).ResolveType(type.MetadataToken);
        object twin = RuntimeHelpers.GetUninitializedObject(twinType);
        foreach (var field in type.GetFields(Fields))
        {
            if (field.GetValue(closure) is not { } value || twinType.GetField(field.Name, Fields) is not { } twinField)
                continue;
            if (CanCross(value.GetType()))
                twinField.SetValue(twin, value);
            else if (field.FieldType.IsEnum)
                twinField.SetValue(twin, Enum.ToObject(twinField.FieldType, value));
            // The compiler links a closure to those of the scopes around it by fields with unspeakable names.
            else if (field.Name.Contains("<>") && value is not Delegate)
                twinField.SetValue(twin, CopyClosure(value, leftOut));
            else if (value is not (Game or Delegate))
                leftOut.Add(field.Name);
        }
        return twin;
    }
}
