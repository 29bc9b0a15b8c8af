namespace Fernreach.Server.World.Scenes;

public sealed class BranchMapsState() : SavedState("branchmaps")
{
    /// <summary>The day for which each map was last bought.</summary>
    public Dictionary<int, DateOnly> Passes { get; set; } = [];
}

/// <summary>The areas whose wild creatures come in groups, a different one each day. Entry is bought for the day, as goods with the area's id.</summary>
public sealed class BranchMaps : Feature<BranchMapsState>
{
    /// <summary>Clients leave when their time is up. Whom the story lets stay hears of the new day before that.</summary>
    private const int SecondsForNews = 5;

    public IEnumerable<int> AreaIds => Grouped.Select(row => row.m_areaId).Distinct();

    private IEnumerable<JxLocalAppearPet> Grouped => Tables.Scene.m_AppearPetList.Where(row => row.m_groupingId != 0);

    private int? StoryArea =>
        Get<TaskLog>().MainTask is { } task ? Tables.Npc(Tables.Task(task.taskId)?.completeNpc ?? 0)?.m_areaId : null;

    private DateOnly Today => DateOnly.FromDateTime(Now.DateTime);

    /// <summary>True of every area but a branch map for which the player has no pass today.</summary>
    public bool Admits(int areaId) => !AreaIds.Contains(areaId) || State.Passes.GetValueOrDefault(areaId) == Today;

    /// <summary>The group that lives in an area today or later; 0 in an ordinary area.</summary>
    public int GroupAt(int areaId, int daysAhead = 0)
    {
        var groups = Grouped
            .Where(row => row.m_areaId == areaId)
            .Select(row => row.m_groupingId)
            .Distinct()
            .Order()
            .ToList();
        return groups.Count == 0 ? 0 : groups[(Today.DayNumber + daysAhead) % groups.Count];
    }

    public void GrantPass(int areaId)
    {
        State.Passes[areaId] = Today;
        SendList();
    }

    [Handles(ProtocolId.E_BRANCH_MAP_2031)]
    private FeederLineMapsSC List()
    {
        var list = new FeederLineMapsSC();
        list.maps.AddRange(AreaIds.Select(Describe));
        return list;
    }

    /// <summary>The story never costs money: a main task that is handed in on a branch map comes with the day's pass.</summary>
    [AtLogin(LoginPhase.Progress)]
    [Renewed]
    private void SendList()
    {
        if (StoryArea is { } areaId && !Admits(areaId))
            State.Passes[areaId] = Today;
        Push(ProtocolId.E_BRANCH_MAP_2031, List());
    }

    /// <summary>Whoever has bought the pass already hears that they may stay over midnight.</summary>
    [Listens]
    private void FollowStory(TaskStarted _)
    {
        if (StoryArea is { } areaId && AreaIds.Contains(areaId))
            SendList();
    }

    [Listens]
    private void Offer(OrderRequested order)
    {
        if (!AreaIds.Contains(order.GoodsId))
            return;
        Require(!Admits(order.GoodsId), "You already have today's pass.");
        order.IsForSale = true;
    }

    [Listens]
    private void Deliver(OrderPaid order)
    {
        if (AreaIds.Contains(order.GoodsId))
            GrantPass(order.GoodsId);
    }

    private FeederLineMap Describe(int areaId)
    {
        var map = new FeederLineMap
        {
            map = areaId,
            goodsId = areaId,
            opening = Admits(areaId),
            groupingId = GroupAt(areaId),
            nextGroupingId = GroupAt(areaId, daysAhead: 1),
            remainingTime =
                (int)Math.Ceiling((TimeSpan.FromDays(1) - Now.TimeOfDay).TotalSeconds)
                + (StoryArea == areaId ? SecondsForNews : 0),
        };
        map.groupingPets.AddRange(Members(areaId, map.groupingId));
        map.nextGroupingPets.AddRange(Members(areaId, map.nextGroupingId));
        return map;
    }

    private IEnumerable<AppearPet> Members(int areaId, int groupId) =>
        Grouped
            .Where(row => row.m_areaId == areaId && row.m_groupingId == groupId)
            .Select(row => new AppearPet { petId = row.m_id, grassId = row.m_grassId.FirstOrDefault() });
}
