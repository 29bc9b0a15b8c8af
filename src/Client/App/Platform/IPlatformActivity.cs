namespace Fernreach.Client.App.Platform;

/// <summary>
/// The platform's side of <see cref="JxAndroidSdkMgr"/>. It is called by method name and answers through the bridge's
/// five <c>Notify</c> callbacks.
/// </summary>
public interface IPlatformActivity
{
    /// <exception cref="MissingMethodException">The platform has no method of that name.</exception>
    object? Call(string method, params object[] arguments);
}
