/*
 * Static sends go straight to the shared EntityMessageDispatcher and need no instance, but
 * telegrams with a positive delay arrive only while an instance's OnUpdate runs.
 */
namespace Fernreach.Client.Util.States;

/// <summary>Sends telegrams, and delivers the delayed ones once a frame.</summary>
public class EntityMessageManager : Component
{
    public static EntityMessageManager? m_self { get; private set; }

    public static void SendMsg(long sender, long receiver, int msgId, object? userData) =>
        SendMsg(0f, sender, receiver, msgId, userData);

    /// <summary>
    /// With a delay of zero or less, the receiver's HandleMessage runs before this returns.
    /// </summary>
    public static void SendMsg(float delay, long sender, long receiver, int msgId, object? userData) =>
        EntityMessageDispatcher.Instance().DispatchMessage(delay, sender, receiver, msgId, userData);

    protected override void OnCreate() => m_self = this;

    protected override void OnUpdate() => EntityMessageDispatcher.Instance().DispatchDelayedMessages();

    protected override void OnDestroy() => m_self = null;
}
