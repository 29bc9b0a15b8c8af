namespace Fernreach.Client.Modes.Pvp;

/// <summary>The game server's news rides on its replies. While this is enabled, none waits for the next heartbeat.</summary>
public sealed class PushPoller : Component
{
    private const float Seconds = 1;

    protected override void OnEnable() => CallRepeating(Poll, Seconds / 2, Seconds);

    protected override void OnDisable() => CancelCall(Poll);

    private void Poll()
    {
        if (!HttpMgr.IsBusy)
            JxAppManager.v_Instance.SendHeartBeat();
    }
}
