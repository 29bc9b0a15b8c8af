namespace Fernreach.Protocol.Economy;

/// <summary>
/// Every stack that the player holds, currencies included (7001). The counts are added, so it must come only once.
/// </summary>
[ProtoContract]
public sealed class GetBackpackSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> itemList { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public int itemCount { get; set; }
}

/// <summary>Changes to item counts; a negative count was spent (7002).</summary>
[ProtoContract]
public sealed class UpdataItemMsgSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> itemList { get; } = [];

    /// <summary>0 shows a tip for every gain; any other value is silent.</summary>
    [ProtoMember(2)]
    public int showType { get; set; }
}

/// <summary>Sells items of one stack (7003).</summary>
[ProtoContract]
public sealed class SellItemCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(2)]
    public int itemCount { get; set; }
}

/// <summary>Uses one item (7002).</summary>
[ProtoContract]
public sealed class OpenItemMsgCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(2)]
    public int itemCount { get; set; }

    /// <summary>The creature to use it on; 0 for none.</summary>
    [ProtoMember(3)]
    public long cardPId { get; set; }

    /// <summary>The skill whose power points it restores; 0 for none.</summary>
    [ProtoMember(4)]
    public int skillId { get; set; }
}

/// <summary>Uses several items at once (7007).</summary>
[ProtoContract]
public sealed class OpenItemBatchCS : Extensible
{
    [ProtoMember(1)]
    public List<OpenItem> openItems { get; } = [];
}

/// <summary>One use of a batch.</summary>
[ProtoContract]
public sealed class OpenItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int itemCount { get; set; }
}

/// <summary>Chests that the server defines, merged by id (7005).</summary>
[ProtoContract]
public sealed class ChestListSC : Extensible
{
    [ProtoMember(1)]
    public List<Chest2> chest { get; } = [];
}

/// <summary>A chest that the item table does not know; it is held like any item.</summary>
[ProtoContract]
public sealed class Chest2 : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> dropItem { get; } = [];

    [ProtoMember(2)]
    public List<int> dropWeight { get; } = [];

    [ProtoMember(3, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int icon { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public string? description { get; set; }

    /// <summary>Its item id.</summary>
    [ProtoMember(6, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int chestQuality { get; set; }

    /// <summary>Entries that one opening gives, or that the player picks.</summary>
    [ProtoMember(8, IsRequired = true)]
    public int itemNum { get; set; }

    [ProtoMember(9, IsRequired = true)]
    public int chestPrice { get; set; }

    /// <summary>1 or 4 drawn by the server, 2 or 5 picked by the player, 3 or 6 listed without counts.</summary>
    [ProtoMember(10, IsRequired = true)]
    public int chestType { get; set; }

    /// <summary>When not 0, a creature's preview may show its own values.</summary>
    [ProtoMember(11)]
    public int chestPetVShow { get; set; }
}

/// <summary>Opens chests of one kind (7004).</summary>
[ProtoContract]
public sealed class OpenChest2CS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int chestId { get; set; }

    /// <summary>The entries picked, as positions in <c>Chest2.dropItem</c> from 0.</summary>
    [ProtoMember(2)]
    public List<int> selectIndex { get; } = [];

    [ProtoMember(3)]
    public int num { get; set; }
}

/// <summary>What the chests held (7004).</summary>
[ProtoContract]
public sealed class OpenChest2SC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> itemList { get; } = [];
}

/// <summary>Records of items gained (7008).</summary>
[ProtoContract]
public sealed class ItemRecordsSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemRecord> records { get; } = [];
}

/// <summary>One record of items gained.</summary>
[ProtoContract]
public sealed class ItemRecord : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int itemCount { get; set; }
}

/// <summary>The four capacity limits (7010).</summary>
[ProtoContract]
public sealed class BagMaxContent : Extensible
{
    /// <summary>Stacks in the backpack.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int bagContent { get; set; }

    /// <summary>Items in one stack.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int bagSingleContent { get; set; }

    /// <summary>Creatures in storage.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int cardBagContent { get; set; }

    /// <summary>Eggs in the incubator.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int hatchContent { get; set; }
}

/// <summary>Buys the next step of a limit (7011).</summary>
[ProtoContract]
public sealed class BuyBagMaxContent : Extensible
{
    /// <summary>1 to 4, in the order of <c>BagMaxContent</c>.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }
}

/// <summary>Extends the backpack. The client does not send it.</summary>
[ProtoContract]
public sealed class ExtendBakcsackCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int costType { get; set; }
}
