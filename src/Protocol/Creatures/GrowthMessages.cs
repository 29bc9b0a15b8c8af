namespace Fernreach.Protocol.Creatures;

/// <summary>The experience potions fed while the level-up popup was open (1402).</summary>
[ProtoContract]
public sealed class CardUpgradeCS : Extensible
{
    /// <summary>One entry per kind of potion.</summary>
    [ProtoMember(1)]
    public List<CardUpgradeData> datalist { get; } = [];
}

/// <summary>Potions fed to one creature.</summary>
[ProtoContract]
public sealed class CardUpgradeData : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2)]
    public List<CardUpgradeUsingItem> usingItems { get; } = [];
}

/// <summary>How many of one potion were fed.</summary>
[ProtoContract]
public sealed class CardUpgradeUsingItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int num { get; set; }
}

/// <summary>Levels a creature up with as much of one item as that takes (1418).</summary>
[ProtoContract]
public sealed class CardUpgradeByButtonCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long petId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int itemId { get; set; }

    /// <summary>Levels to gain: 1 or 5.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int level { get; set; }
}

/// <summary>Answers <c>CardUpgradeByButtonCS</c> (1418).</summary>
[ProtoContract]
public sealed class CardUpgradeByButtonSC : Extensible;

/// <summary>Improves a creature by consuming others (1403).</summary>
[ProtoContract]
public sealed class CardStrengthenCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2)]
    public List<long> usingCardIds { get; } = [];
}

/// <summary>Raises a creature's quality (1404).</summary>
[ProtoContract]
public sealed class CardUpQualityCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }
}

/// <summary>Raises a creature's star (1405). The client sets only the creature.</summary>
[ProtoContract]
public sealed class CardUpStarCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int cost { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public bool isGet { get; set; }
}

/// <summary>The star and node reached (1405).</summary>
[ProtoContract]
public sealed class CardUpStarSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int star { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int starNode { get; set; }
}

/// <summary>Raises the level of skills. The client does not send it.</summary>
[ProtoContract]
public sealed class CardUpSkillsCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2)]
    public List<int> skillIds { get; } = [];
}

/// <summary>Evolves a creature (1409).</summary>
[ProtoContract]
public sealed class CardEvolutionCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }
}

/// <summary>Chooses an evolution branch (1417).</summary>
[ProtoContract]
public sealed class CardBranchSelectCS : Extensible
{
    /// <summary>The instance id, cut to 32 bits.</summary>
    [ProtoMember(1)]
    public int cardId { get; set; }

    /// <summary>The species to evolve into.</summary>
    [ProtoMember(2)]
    public int selectBranchCardId { get; set; }
}

/// <summary>Feeds material towards an awakening, or awakens (1415).</summary>
[ProtoContract]
public sealed class CardAwakenCS : Extensible
{
    /// <summary>1 feed, 2 awaken.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public long awakenCardId { get; set; }

    /// <summary>The creatures consumed by feeding.</summary>
    [ProtoMember(3)]
    public List<long> swallowCardId { get; } = [];
}

/// <summary>Answers <c>CardAwakenCS</c> with the same type (1415).</summary>
[ProtoContract]
public sealed class CardAwakenSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int value { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public long awakenCardId { get; set; }
}

/// <summary>Asks for the nature that a creature had before its last awakening (1416).</summary>
[ProtoContract]
public sealed class CardAwakenChangeCharacterCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }
}

/// <summary>An awakening has replaced the creature's species (1416).</summary>
[ProtoContract]
public sealed class CardAwakenChangeCharacterSC : Extensible;
