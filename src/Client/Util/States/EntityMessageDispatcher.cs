namespace Fernreach.Client.Util.States;

/// <summary>Delivers telegrams at once or after a delay in real time.</summary>
public class EntityMessageDispatcher
{
    private static EntityMessageDispatcher? mSelf;

    /// <summary>Waiting telegrams in the order in which they were sent.</summary>
    private readonly List<Telegram> mPriorityQ = [];

    public static EntityMessageDispatcher Instance() => mSelf ??= new EntityMessageDispatcher();

    /// <summary>Sends a telegram; one for an unregistered receiver is dropped.</summary>
    public void DispatchMessage(float delay, long sender, long receiver, int msgId, object? userData)
    {
        var entity = EntityManager.Instance().GetEntityFromId(receiver);
        if (entity == null)
            return;
        var telegram = new Telegram(delay, sender, receiver, msgId, userData);
        if (delay <= 0)
        {
            Discharge(entity, telegram);
            return;
        }
        telegram.mDispatchTime += Clock.RealTime;
        mPriorityQ.Add(telegram);
    }

    public void Discharge(BaseGameEntity? entity, Telegram? telegram)
    {
        if (entity != null && telegram != null)
            entity.HandleMessage(telegram);
        else
            Log.Error("A message within the battle lacks its receiver or its content.");
    }

    /// <summary>Delivers what is due. A telegram whose receiver has left waits for it to register again.</summary>
    public void DispatchDelayedMessages()
    {
        foreach (var telegram in mPriorityQ.ToArray())
        {
            var entity = EntityManager.Instance().GetEntityFromId(telegram.mReceiver);
            if (telegram.mDispatchTime > Clock.RealTime || entity == null)
                continue;
            mPriorityQ.Remove(telegram);
            Discharge(entity, telegram);
        }
    }
}
