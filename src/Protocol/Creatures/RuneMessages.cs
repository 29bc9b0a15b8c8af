namespace Fernreach.Protocol.Creatures;

/// <summary>The runes in the bag (1701).</summary>
[ProtoContract]
public sealed class RuneListSC : Extensible
{
    [ProtoMember(1)]
    public List<Rune> runes { get; } = [];
}

/// <summary>Puts a rune on a creature (1702). A rune in the same position goes back to the bag.</summary>
[ProtoContract]
public sealed class InlayRuneCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public long inlayRuneId { get; set; }
}

/// <summary>Takes one rune off (1703).</summary>
[ProtoContract]
public sealed class TakeRuneCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long takeRuneIds { get; set; }
}

/// <summary>Strengthens a rune by consuming others (1704).</summary>
[ProtoContract]
public sealed class StrengthenRuneCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long runeId { get; set; }

    [ProtoMember(2)]
    public List<long> useRuneIds { get; } = [];
}

/// <summary>The strengthened rune (1704).</summary>
[ProtoContract]
public sealed class StrengthenRuneSC : Extensible
{
    [ProtoMember(1)]
    public Rune? rune { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool isUpLv { get; set; }
}

/// <summary>Fills a creature's rune positions from the bag (1705).</summary>
[ProtoContract]
public sealed class OneKeyInlayRuneCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }
}

/// <summary>Fuses runes into one (1706).</summary>
[ProtoContract]
public sealed class FuseRuneCS : Extensible
{
    [ProtoMember(1)]
    public List<long> runeId { get; } = [];

    /// <summary>Star of the rune to obtain.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int runeStar { get; set; }
}
