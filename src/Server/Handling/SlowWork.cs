namespace Fernreach.Server.Handling;

/// <summary>Ends a request's transaction so that its work can be done outside the lock: see <see cref="Call.OutsideTheLock"/>.</summary>
internal sealed class SlowWork(string name, Func<object?> work) : Exception
{
    public string Name => name;

    public object? Run() => work();
}
