/*
 * Keeps the player's mounts, unlocks and trains them, and turns their levels into bonuses. Locked
 * is the pool of open mounts not yet owned, and unlocking, selling and the prepared save all draw
 * from it before Add stores the mount. Add and Upgrade end in Strengthen, which refreshes the
 * creatures and sends the list again. AddBonuses reads the levels when bonuses are gathered.
 */
namespace Fernreach.Server.Items.Mounts;

public sealed class StableState() : SavedState("stable")
{
    /// <summary>
    /// Holds one entry per mount id, because the rows given to Add come from Locked.
    /// </summary>
    public List<Mount> Mounts { get; set; } = [];
}

public sealed record MountUnlocked(int MountId) : GameEvent;

/// <summary>The player's mounts. Each level of each mount strengthens all creatures.</summary>
public sealed class Stable : Feature<StableState>
{
    /// <summary>
    /// The attribute type that AddBonuses treats as move power rather than as a creature ability.
    /// </summary>
    private const int MovePower = 7;
    private const int PreparedLevel = 3;

    private IEnumerable<JxMountInfo> Locked =>
        Tables.Personality.m_MountList.Where(row =>
            row.m_isOpen > 0 && !State.Mounts.Exists(mount => mount.mountId == row.m_mountId)
        );

    private UnlockTerms TermsOf(JxMountInfo mount) =>
        Unlocking.Terms(
            Tables.Personality.m_MountConditionList.Find(row => row.m_unlockConditionId == mount.m_mountCondition)
                ?? new()
        );

    /// <summary>
    /// Owned mounts are not in Locked, so their goods are no longer for sale.
    /// </summary>
    private JxMountInfo? SoldAs(int goodsId) => Locked.FirstOrDefault(row => TermsOf(row).IsSoldAs(goodsId));

    private Mount Owned(int mountId) =>
        State.Mounts.Find(mount => mount.mountId == mountId) ?? throw new Refusal("You do not own that mount.");

    [Handles(ProtocolId.E_MOUNT_1440)]
    private MountListSC List()
    {
        MountListSC list = new();
        list.mounts.AddRange(State.Mounts);
        // mountId names mounts not yet owned that can be had for the asking; those paid for with
        // items stay out.
        list.mountId.AddRange(
            Locked.Where(row => Get<Unlocking>().IsEarned(TermsOf(row))).Select(row => row.m_mountId)
        );
        return list;
    }

    [AtLogin(LoginPhase.Collections)]
    private void SendList() => Push(ProtocolId.E_MOUNT_1440, List());

    [Handles(ProtocolId.E_MOUNT_RIDE_MOUNT_1441)]
    private MountSC Ride(MountCS request)
    {
        // Id 0 dismounts: ridden is null, so no mount keeps its flag. An id that is not owned is
        // refused before anything changes.
        var ridden = request.mountId == 0 ? null : Owned(request.mountId);
        State.Mounts.ForEach(mount => mount.mounting = mount == ridden);
        MountSC change = new() { playerId = Player.Id, mountingPetId = request.mountId };
        Get<Whereabouts>().PushToScene(ProtocolId.E_MOUNT_RIDE_MOUNT_1441, change);
        SendList();
        return change;
    }

    [Handles(ProtocolId.E_MOUNT_UNLOCK_MOUNT_1442)]
    private MountUnlockSC Unlock(MountUnlockCS request)
    {
        var row = Locked.FirstOrDefault(row => row.m_mountId == request.mountId);
        Require(row != null, "That mount cannot be unlocked.");
        Get<Unlocking>().Fulfil(TermsOf(row));
        Add(row);
        return new() { mountId = row.m_mountId };
    }

    [Handles(ProtocolId.E_MOUNT_UPGRADE_MOUNT_1443)]
    private MountUpgradeSC Upgrade(MountUpgradeCS request)
    {
        var mount = Owned(request.mountId);
        // Last is the row of the level reached now, and the price is read from it. If one level
        // more leads to the same row, the mount is at its top.
        var left = Tables.Personality.LevelsReached(mount).Last();
        mount.level++;
        Require(Tables.Personality.LevelsReached(mount).Last() != left, "That mount is fully trained.");
        foreach (var (id, need) in left.Costs())
            Get<Inventory>().Charge(id, need);
        Strengthen();
        return new();
    }

    private void Add(JxMountInfo row, int level = 0)
    {
        // Stored before the event and Strengthen, because badges count State.Mounts and AddBonuses
        // reads it.
        State.Mounts.Add(new() { mountId = row.m_mountId, level = level });
        Player.Raise(new MountUnlocked(row.m_mountId));
        Strengthen();
    }

    /// <summary>The list comes last, because the window redraws on it.</summary>
    private void Strengthen()
    {
        Get<Roster>().EditAll();
        Player.Flush();
        SendList();
    }

    /// <summary>The client shows a dot for what has just been earned.</summary>
    [Listens]
    private void Tell(SpeciesDiscovered discovered)
    {
        // IsReachedBy tests for equality, so a mount that needs 30 species sends the list at the
        // 30th, not again at the 31st.
        if (Locked.Any(row => TermsOf(row).IsReachedBy(discovered)))
            SendList();
    }

    /// <summary>
    /// |= keeps a yes that another listener has already given.
    /// </summary>
    [Listens]
    private void Offer(OrderRequested order) => order.IsForSale |= SoldAs(order.GoodsId) != null;

    [Listens]
    private void Deliver(OrderPaid order)
    {
        if (SoldAs(order.GoodsId) is { } row)
            Add(row);
    }

    [Listens]
    private void Show(PlayerShown shown) =>
        shown.Info.mountingPetId = State.Mounts.Find(mount => mount.mounting)?.mountId ?? 0;

    [Listens]
    private void AddBonuses(GatheringBonuses bonuses)
    {
        // Bonuses add up over each level reached, not just the highest.
        foreach (var row in State.Mounts.SelectMany(Tables.Personality.LevelsReached))
        {
            // Move power and values that are not fixed are percentages, so 5 becomes a share of
            // 0.05; a fixed one is cut to whole points, 12.9 to 12.
            if (row.m_attributeType == MovePower)
                bonuses.MovePowerShare += row.m_attributeValue / 100;
            else if (row.m_isFixation == 0)
                bonuses.AddShare((PBCardAblityType)row.m_attributeType, row.m_attributeValue / 100);
            else
                bonuses.AddPoints((PBCardAblityType)row.m_attributeType, (int)row.m_attributeValue);
        }
    }

    /// <summary>
    /// Needs at least one open mount that is not owned, since First throws on an empty sequence.
    /// </summary>
    [Prepares(PreparedSave.WellStocked, Phase = LoginPhase.Collections)]
    private void OwnOne() => Add(Locked.First(), PreparedLevel);
}
