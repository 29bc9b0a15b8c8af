namespace Fernreach.Client.Core.Singletons;

/// <summary>Base of a plain shared object that is made on first use. Clearing <c>_instance</c> drops its data.</summary>
public class JxSingleton<T>
    where T : class, new()
{
    protected static T? _instance;

    public static T Instance => _instance ??= new T();
}
