namespace Fernreach.Client.Util.States;

/// <summary>A component with an id that is unique in this run, to which telegrams can be sent.</summary>
public class BaseGameEntity : Component
{
    private static long m_idCount = 1;

    private long mId;

    /// <summary>Takes the next id. Call it once, before registering.</summary>
    public void SetId() => mId = m_idCount++;

    public long GetId() => mId;

    public virtual bool HandleMessage(Telegram telegram) => false;
}
