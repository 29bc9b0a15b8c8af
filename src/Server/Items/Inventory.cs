namespace Fernreach.Server.Items;

public sealed class InventoryState() : SavedState("inventory")
{
    /// <summary>Items and currencies by item id. What has run out is not listed.</summary>
    public Dictionary<int, int> Counts { get; set; } = [];
}

/// <summary>
/// A player's items and wallet. Every grant and charge goes through here, and the changes of one request reach the
/// client as one update.
/// </summary>
public sealed class Inventory : Feature<InventoryState>
{
    /// <summary>Leaves the client's 32-bit sums room to spare.</summary>
    public const int MaxCount = 1_000_000_000;

    private readonly List<ItemMsg> _changes = [];

    /// <summary>Set by a request whose window shows the gains itself, so that no tips rise over it.</summary>
    public bool IsSilent { get; set; }

    public static ItemMsg Stack(int itemId, int count) => new() { itemId = itemId, itemCount = count };

    public static ItemMsg Stack(ItemId item, int count) => Stack((int)item, count);

    /// <summary>One stack per item, in the order of first appearance.</summary>
    public static List<ItemMsg> Merge(IEnumerable<ItemMsg> stacks) =>
        [
            .. stacks
                .GroupBy(stack => stack.itemId)
                .Select(same => Stack(same.Key, (int)Math.Min(MaxCount, same.Sum(stack => (long)stack.itemCount)))),
        ];

    public int Count(int itemId) => State.Counts.GetValueOrDefault(KeptAs(itemId));

    public int Count(ItemId item) => Count((int)item);

    /// <summary>Gives a reward. It is never lost: it may overfill the backpack, which then takes no purchases.</summary>
    public void Grant(int itemId, long count)
    {
        Require(count >= 0, "That is not a valid amount.");
        var item = Row(itemId);
        var gain = (int)Math.Min(count, MaxCount - Count(itemId));
        if (gain == 0)
            return;
        Change(item, gain);
        Player.Raise(new ItemGained(item, gain));
    }

    public void Grant(ItemId item, long count) => Grant((int)item, count);

    public void Grant(IEnumerable<ItemMsg> stacks)
    {
        foreach (var stack in stacks)
            Grant(stack.itemId, stack.itemCount);
    }

    /// <summary>Gives what the player has asked for, such as a purchase; refuses if there is no room for it.</summary>
    public void GrantIfRoom(int itemId, long count)
    {
        if (Row(itemId).TakesRoom)
        {
            var capacities = Get<Capacities>();
            Require(
                Count(itemId) > 0 || KindsHeld() < capacities.Of(UpperLimitType.Bag),
                "Your bag is full. Sell something or make the bag larger."
            );
            Require(
                count <= capacities.Of(UpperLimitType.SingleItem) - Count(itemId),
                $"You cannot carry that many of {Row(itemId).m_name}."
            );
        }
        else if (Row(itemId).Kind == ItemType.E_CARD)
            Require(
                count <= Get<Formations>().RoomFor(Row(itemId).m_characterId),
                "Your storage has no room for that many creatures."
            );
        Grant(itemId, count);
    }

    /// <summary>Rolls a drop and gives the outcome, which it returns.</summary>
    public List<ItemMsg> GrantDrop(int dropId, int times = 1)
    {
        var stacks = Roll(dropId, times);
        Grant(stacks);
        return stacks;
    }

    /// <summary>What a drop yields: each stack with its chance, or for certain if it states none. Drop 0 is empty.</summary>
    public List<ItemMsg> Roll(int dropId, int times = 1)
    {
        if (dropId <= 0)
            return [];
        var drop = Tables.Drop(dropId) ?? throw new InvalidOperationException($"There is no drop {dropId}.");
        return Merge(
            Enumerable
                .Range(0, times)
                .SelectMany(_ => drop.m_dropInfoList)
                .Where(entry => !entry.IsByLuck || Random.NextDouble() < entry.m_dropRate)
                .Select(entry => Stack(entry.m_itemId, entry.m_amount))
        );
    }

    /// <summary>Takes a price, or refuses the request. Work the price out in 64 bits.</summary>
    public void Charge(int itemId, long count)
    {
        Require(count >= 0, "That is not a valid amount.");
        if (count == 0)
            return;
        RequireHeld(itemId, count);
        var item = Row(itemId);
        Change(item, -(int)count);
        Player.Raise(new ItemSpent(item, (int)count));
    }

    /// <summary>Refuses a price that the player cannot pay, and takes nothing.</summary>
    public void RequireHeld(int itemId, long count)
    {
        if (count > Count(itemId))
            throw new Refusal($"Not enough {Row(itemId).m_name}.");
    }

    public void Charge(ItemId item, long count) => Charge((int)item, count);

    public void Charge(IEnumerable<ItemMsg> stacks)
    {
        foreach (var stack in stacks)
            Charge(stack.itemId, stack.itemCount);
    }

    /// <summary>Charges items that are put to their own use, rather than paid or sold.</summary>
    public void UseUp(int itemId, int count)
    {
        Charge(itemId, count);
        Player.Raise(new ItemUsedUp(Row(itemId), count));
    }

    /// <summary>
    /// Makes changes that the client's backpack applies by itself (medicine used in a battle, a chapter's reward), and
    /// so keeps them out of the update. Changes to currencies are still sent.
    /// </summary>
    public void Unannounced(Action change)
    {
        var first = _changes.Count;
        change();
        var made = _changes[first..];
        _changes.RemoveRange(first, made.Count);
        _changes.AddRange(made.Where(stack => !Row(stack.itemId).TakesRoom));
    }

    /// <summary>The changes so far, for a request that is answered by the update itself.</summary>
    public UpdataItemMsgSC TakeUpdate()
    {
        UpdataItemMsgSC update = new() { showType = IsSilent ? 1 : 0 };
        foreach (var change in Merge(_changes).Where(change => change.itemCount != 0))
        {
            change.itemRemain = Count(change.itemId);
            update.itemList.Add(change);
        }
        _changes.Clear();
        return update;
    }

    public override void Flush()
    {
        if (_changes.Count > 0 && TakeUpdate() is { itemList.Count: > 0 } update)
            Push(ProtocolId.E_UPDATE_BACKPACK_7002, update);
    }

    /// <summary>An item's table row; refuses an id that has none.</summary>
    public JxLocalItemInfo Row(int itemId) =>
        Tables.Item(KeptAs(itemId)) ?? throw new Refusal("There is no such item.");

    /// <summary>Tables name action points by either of two ids.</summary>
    private static int KeptAs(int itemId) => itemId == (int)ItemId.E_AP ? (int)ItemId.E_ACTION_POWER : itemId;

    private static bool IsKeptElsewhere(JxLocalItemInfo item) =>
        item.Kind is ItemType.E_CARD or ItemType.E_RUNE
        || (ItemId)item.m_id is ItemId.E_PLAYER_EXP or ItemId.E_CHARACTER_EXP;

    private int KindsHeld() => State.Counts.Keys.Count(id => Tables.Item(id) is { TakesRoom: true });

    private void Change(JxLocalItemInfo item, int by)
    {
        _changes.Add(Stack(item.m_id, by));
        if (IsKeptElsewhere(item))
            return;
        if ((State.Counts[item.m_id] = Count(item.m_id) + by) == 0)
            State.Counts.Remove(item.m_id);
    }

    [AtLogin(LoginPhase.Items)]
    private void SendEverything()
    {
        _changes.Clear();
        GetBackpackSC backpack = new() { itemCount = State.Counts.Count };
        foreach (var (id, count) in State.Counts)
            backpack.itemList.Add(
                new()
                {
                    itemId = id,
                    itemCount = count,
                    itemRemain = count,
                }
            );
        backpack.itemList.Add(Stack(ItemId.E_PLAYER_EXP, Get<Profile>().State.Exp));
        Push(ProtocolId.E_GET_BACKPACK_7001, backpack);
    }

    [Listens]
    private void RewardDownload(DownloadRewardEarned reward) => GrantDrop(reward.DropId);
}
