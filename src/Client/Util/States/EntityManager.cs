namespace Fernreach.Client.Util.States;

/// <summary>The entities that can receive telegrams, by id.</summary>
public class EntityManager
{
    private static EntityManager? mSelf;

    private readonly Dictionary<long, BaseGameEntity> mEntityList = [];

    public static EntityManager Instance() => mSelf ??= new EntityManager();

    public void RegisterEntity(BaseGameEntity? entity)
    {
        if (entity != null)
            mEntityList.Add(entity.GetId(), entity);
    }

    public void RemoveEntity(BaseGameEntity? entity)
    {
        // Entities remove themselves while they are being destroyed, so only a missing one is ignored.
        if (entity is not null)
            mEntityList.Remove(entity.GetId());
    }

    public BaseGameEntity? GetEntityFromId(long id) => mEntityList.GetValueOrDefault(id);
}
