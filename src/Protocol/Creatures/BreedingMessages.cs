namespace Fernreach.Protocol.Creatures;

/// <summary>What other players see of a creature offered for breeding.</summary>
[ProtoContract]
public sealed class HatchAttribute : Extensible
{
    /// <summary>Species id.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int cardId { get; set; }

    /// <summary>Instance id.</summary>
    [ProtoMember(2, IsRequired = true)]
    public long cardLongId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? playerName { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int gender { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int personalityId { get; set; }

    /// <summary>Individual values.</summary>
    [ProtoMember(7)]
    public List<Ability> ability { get; } = [];

    [ProtoMember(8, IsRequired = true)]
    public int star { get; set; }

    [ProtoMember(9, IsRequired = true)]
    public int quality { get; set; }

    [ProtoMember(10, IsRequired = true)]
    public int awakenLevel { get; set; }
}

/// <summary>A breeding room.</summary>
[ProtoContract]
public sealed class HatchCard : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long hatchId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int state { get; set; }

    /// <summary>Seconds left of waiting for a partner, or of hatching.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int time { get; set; }

    /// <summary>The creature that opened the room.</summary>
    [ProtoMember(4, IsRequired = true)]
    public HatchAttribute? fAttr { get; set; }

    /// <summary>Its partner.</summary>
    [ProtoMember(5)]
    public HatchAttribute? mAttr { get; set; }
}

/// <summary>One page of rooms, counted from 1.</summary>
[ProtoContract]
public sealed class HatchPageInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int pageNum { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int pageTotalNum { get; set; }

    [ProtoMember(3)]
    public List<HatchCard> hatchCards { get; } = [];
}

/// <summary>An application to one of the player's rooms.</summary>
[ProtoContract]
public sealed class HatchApply : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long applyId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public long hatchId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public HatchAttribute? attr { get; set; }
}

/// <summary>Asks for a page of open rooms (1470).</summary>
[ProtoContract]
public sealed class GetHatchInfoCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int pageNum { get; set; }

    /// <summary>Rarity 2 to 6, or 0 for all.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int petRank { get; set; }
}

/// <summary>A page of open rooms (1470).</summary>
[ProtoContract]
public sealed class GetHatchInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<HatchPageInfo> pageInfo { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public int petRank { get; set; }
}

/// <summary>Opens a room with a creature and up to three items (1471).</summary>
[ProtoContract]
public sealed class CreateHatchCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2)]
    public List<int> itemIds { get; } = [];
}

/// <summary>Applies to a room with a creature and up to three items (1472).</summary>
[ProtoContract]
public sealed class ApplyHatchCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long hatchId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(3)]
    public List<int> itemIds { get; } = [];
}

/// <summary>Asks for the applications to the player's rooms (1473).</summary>
[ProtoContract]
public sealed class GetHatchApplyListCS : Extensible;

/// <summary>The applications to the player's rooms (1473).</summary>
[ProtoContract]
public sealed class GetHatchApplyListSC : Extensible
{
    [ProtoMember(1)]
    public List<HatchApply> applyList { get; } = [];
}

/// <summary>Accepts or refuses an application (1474).</summary>
[ProtoContract]
public sealed class AcceptApplyHatchCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long applyId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public long hatchId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public bool isAccept { get; set; }
}

/// <summary>Collects the offspring of a finished room (1475).</summary>
[ProtoContract]
public sealed class ReceiveHatchCardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long hatchId { get; set; }
}

/// <summary>The offspring (1475).</summary>
[ProtoContract]
public sealed class ReceiveHatchCardSC : Extensible
{
    [ProtoMember(1)]
    public Card? card { get; set; }
}

/// <summary>Closes a room (1476).</summary>
[ProtoContract]
public sealed class CancelHatchCardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long hatchId { get; set; }
}

/// <summary>Finishes a room's hatching at once (1478).</summary>
[ProtoContract]
public sealed class CompleteHatchCardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long hatchId { get; set; }
}

/// <summary>Asks which rooms are unlocked (1479).</summary>
[ProtoContract]
public sealed class GetHatchUnlockCS : Extensible;

/// <summary>The unlocked rooms, as ids of the unlock table (1479).</summary>
[ProtoContract]
public sealed class GetHatchUnlockSC : Extensible
{
    [ProtoMember(1)]
    public List<int> unLockIds { get; } = [];
}

/// <summary>Unlocks a room (1480).</summary>
[ProtoContract]
public sealed class UnLockHatchCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int unLockId { get; set; }
}

/// <summary>Asks whether breeding needs attention.</summary>
[ProtoContract]
public sealed class HatchRedPointCS : Extensible;

/// <summary>Whether breeding needs attention (1481).</summary>
[ProtoContract]
public sealed class HatchRedPointSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool redPoint { get; set; }

    /// <summary>Shows the breeding button on the city screen.</summary>
    [ProtoMember(2, IsRequired = true)]
    public bool isSuccess { get; set; }
}

/// <summary>Buys a creature more breedings (1482).</summary>
[ProtoContract]
public sealed class AddHatchCountCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }
}

/// <summary>Asks for the player's own rooms (1483).</summary>
[ProtoContract]
public sealed class GetMyHatchInfoCS : Extensible;

/// <summary>The player's own rooms (1483).</summary>
[ProtoContract]
public sealed class GetMyHatchInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<HatchCard> myHatchCards { get; } = [];
}

/// <summary>Asks for a room that was shown in chat (1484).</summary>
[ProtoContract]
public sealed class OpenHatchShowCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long hatchId { get; set; }
}

/// <summary>The room that was shown in chat (1484).</summary>
[ProtoContract]
public sealed class OpenHatchShowSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public HatchCard? hatch { get; set; }
}
