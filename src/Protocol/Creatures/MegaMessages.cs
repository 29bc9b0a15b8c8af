namespace Fernreach.Protocol.Creatures;

/// <summary>Mega-evolves a creature. The client does not send it.</summary>
[ProtoContract]
public sealed class MegaEvolveCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardPId { get; set; }
}

/// <summary>Unlocks mega evolution for a creature (3003).</summary>
[ProtoContract]
public sealed class UnLockMegaCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }
}

/// <summary>Chooses which mega form a creature uses (3004).</summary>
[ProtoContract]
public sealed class ChangeMegaCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int megaCardId { get; set; }
}

/// <summary>Spends experience items on a mega form (3002).</summary>
[ProtoContract]
public sealed class UseItemAddMegaExpCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int megaCardId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int num { get; set; }
}

/// <summary>Mega-evolves a creature in battle (3001).</summary>
[ProtoContract]
public sealed class BattleUseItemForMegaCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }
}

/// <summary>The mega level of the form after the evolution (3001).</summary>
[ProtoContract]
public sealed class BattleUseItemForMegaSC : Extensible
{
    [ProtoMember(1)]
    public int nowLevel { get; set; }
}
