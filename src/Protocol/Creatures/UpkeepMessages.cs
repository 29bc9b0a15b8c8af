namespace Fernreach.Protocol.Creatures;

/// <summary>Releases creatures (1406).</summary>
[ProtoContract]
public sealed class CardDecomposeCS : Extensible
{
    [ProtoMember(1)]
    public List<long> usingCardIds { get; } = [];
}

/// <summary>The rewards of a release (1406).</summary>
[ProtoContract]
public sealed class CardDecomposeSC : Extensible
{
    [ProtoMember(1)]
    public List<ElvesReward> reward { get; } = [];
}

/// <summary>One item gained by a release.</summary>
[ProtoContract]
public sealed class ElvesReward : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemid { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int num { get; set; }
}

/// <summary>Resets a creature for a refund. The client does not send it.</summary>
[ProtoContract]
public sealed class CardResetCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardPId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(3)]
    public bool confirm { get; set; }
}

/// <summary>The refund and the price of a reset.</summary>
[ProtoContract]
public sealed class CardResetSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> reward { get; } = [];

    [ProtoMember(2)]
    public int price { get; set; }
}

/// <summary>Rolls a creature's individual values anew (1410).</summary>
[ProtoContract]
public sealed class CardResetIndividualAbilityCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    /// <summary>Up to five stat types that keep their value.</summary>
    [ProtoMember(2)]
    public List<int> lockAttrs { get; } = [];
}

/// <summary>Saves the current individual values (1426).</summary>
[ProtoContract]
public sealed class BackupIndividualAbilitiesCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }
}

/// <summary>Answers <c>BackupIndividualAbilitiesCS</c> (1426).</summary>
[ProtoContract]
public sealed class BackupIndividualAbilitiesSC : Extensible;

/// <summary>Brings the saved individual values back (1427).</summary>
[ProtoContract]
public sealed class RestoreIndividualAbilitiesCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    /// <summary>Which saved set; the client always means the first.</summary>
    [ProtoMember(2)]
    public int idx { get; set; }
}

/// <summary>Heals all of the player's creatures (1422).</summary>
[ProtoContract]
public sealed class CardResumeCS : Extensible
{
    /// <summary>0 from afar, for gold; 1 free, at the nurse.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int costType { get; set; }
}

/// <summary>Flips the lock of creatures (1421).</summary>
[ProtoContract]
public sealed class CardLockCS : Extensible
{
    [ProtoMember(1)]
    public List<long> cardId { get; } = [];
}

/// <summary>Gives a creature a nickname (1424).</summary>
[ProtoContract]
public sealed class CardChangeNameCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? newName { get; set; }
}

/// <summary>The nickname now in force (1424).</summary>
[ProtoContract]
public sealed class CardChangeNameSC : Extensible
{
    [ProtoMember(1)]
    public long cardId { get; set; }

    [ProtoMember(2)]
    public bool isChange { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string name { get; set; } = "";
}

/// <summary>Summons a creature of a species. The client does not send it.</summary>
[ProtoContract]
public sealed class SummonCardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int cardModelId { get; set; }
}

/// <summary>Lays a creature up. The client does not send it.</summary>
[ProtoContract]
public sealed class PetLaidUpCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long petId { get; set; }
}

/// <summary>Likes a player in a ranking or at a statue (1626).</summary>
[ProtoContract]
public sealed class FallInLoveWithCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    /// <summary>Type of the ranking or of the statue.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int rankType { get; set; }
}

/// <summary>Spends a base-stat draw on one stat (251134).</summary>
[ProtoContract]
public sealed class requestAbilityCS : Extensible
{
    [ProtoMember(1)]
    public long cardId { get; set; }

    [ProtoMember(2)]
    public int type { get; set; }
}

/// <summary>The creature's own base stats after a draw (251134).</summary>
[ProtoContract]
public sealed class requestAbilitySC : Extensible
{
    [ProtoMember(1)]
    public List<Ability> ability { get; } = [];
}

/// <summary>Resets a creature's own base stats (251135).</summary>
[ProtoContract]
public sealed class resetAbilityCS : Extensible
{
    [ProtoMember(1)]
    public long cardId { get; set; }
}
