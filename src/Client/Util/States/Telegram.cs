namespace Fernreach.Client.Util.States;

/// <summary>A message from one entity to another.</summary>
public class Telegram(float delay, long sender, long receiver, int msgId, object? userData)
{
    public long mSender = sender;
    public long mReceiver = receiver;
    public int mMsgId = msgId;

    /// <summary>The real time at which a queued telegram is due; otherwise the delay that it was sent with.</summary>
    public float mDispatchTime = delay;
    public object? mUserData = userData;
}
