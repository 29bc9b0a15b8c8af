namespace Fernreach.Client.Util.Timers;

/// <summary>Destroys its object some seconds after it starts.</summary>
public sealed class DestroyAfterTime : Component
{
    public float lifetime;

    protected override void OnStart() => CallLater(() => Object.Destroy(), lifetime);
}
