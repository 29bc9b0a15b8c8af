namespace Fernreach.Server.World.Scenes;

public sealed class FindsState() : SavedState("finds")
{
    public List<int> Taken { get; set; } = [];
    public List<int> OpenBarriers { get; set; } = [];
}

/// <summary>The items that lie in the world, once for each player, and the barriers before them and across roads.</summary>
public sealed class Finds : Feature<FindsState>
{
    private Whereabouts Here => Get<Whereabouts>();

    /// <summary>What is left in the player's area. A pick-up holds the drop of its own id.</summary>
    public IEnumerable<PickupItem> LyingAbout() =>
        from row in Tables.Scene.m_PickUpItemList
        where row.AreaId == Here.AreaId && !State.Taken.Contains(row.m_id)
        let first = Tables.Drop(row.m_id)?.m_dropInfoList.FirstOrDefault()
        select new PickupItem
        {
            id = row.m_id,
            itemId = first?.m_itemId ?? 0,
            itemNum = first?.m_amount ?? 0,
        };

    /// <summary>Clears the roads of an area that the story has reached. They need nobody to clear them.</summary>
    /// <returns>The barriers that stood until now.</returns>
    public List<int> OpenRoads()
    {
        var cleared = Tables
            .Scene.m_BarrierList.Where(row =>
                row is { m_RewardId: 0, m_UnLockId: not 0 }
                && row.m_areaId == Here.AreaId
                && !State.OpenBarriers.Contains(row.m_id)
                && Here.Meets(row.m_UnLockId)
            )
            .Select(row => row.m_id)
            .ToList();
        State.OpenBarriers.AddRange(cleared);
        return cleared;
    }

    [Listens]
    private void FollowStory(TaskStarted _) =>
        OpenRoads().ForEach(id => Push(ProtocolId.E_UnlockBarrierCS_2016, new UnlockBarrierSC { barrierId = id }));

    [Handles(ProtocolId.E_PickupItemCS_2009)]
    private PickupItemSC Take(PickupItemCS request)
    {
        Require(LyingAbout().Any(item => item.id == request.id), "There is nothing here.");
        var guard = Tables.Scene.m_BarrierList.FindLast(barrier => barrier.m_RewardId == request.id);
        Require(guard == null || State.OpenBarriers.Contains(guard.m_id), "Clear the way to it first.");
        State.Taken.Add(request.id);
        var found = Get<Inventory>().GrantDrop(request.id);
        Player.Raise(new PickUpTaken(request.id));
        return new() { itemMsg = found.FirstOrDefault() };
    }

    [Handles(ProtocolId.E_UnlockBarrierCS_2016)]
    private UnlockBarrierSC Open(UnlockBarrierCS request)
    {
        var barrier = Tables.Scene.m_BarrierList.Find(row =>
            row.m_id == request.barrierId && row.m_areaId == Here.AreaId
        );
        Require(barrier != null, "There is nothing here.");
        Require(Here.Meets(barrier.m_UnLockId), "It will not budge. Come back later in your journey.");
        if (!State.OpenBarriers.Contains(barrier.m_id))
        {
            State.OpenBarriers.Add(barrier.m_id);
            Player.Raise(new BarrierOpened(barrier.m_id));
        }
        return new() { barrierId = barrier.m_id };
    }
}
