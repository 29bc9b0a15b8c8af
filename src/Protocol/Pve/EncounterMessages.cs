namespace Fernreach.Protocol.Pve;

/// <summary>Asks which creatures appear in a grass field (2007).</summary>
[ProtoContract]
public sealed class EnemyAppearedCS : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string appearType { get; set; } = "";

    [ProtoMember(2)]
    public int grassId { get; set; }

    [ProtoMember(3)]
    public List<CardFightingCapacity> fights { get; } = [];

    /// <summary>Set when the player touched a visible creature.</summary>
    [ProtoMember(4)]
    public int grassCardId { get; set; }
}

/// <summary>The creatures of an encounter, one wave each (2007). After login it resumes an unfinished one.</summary>
[ProtoContract]
public sealed class EnemyAppearedSC : Extensible
{
    [ProtoMember(1)]
    public List<Enemy> enemy { get; } = [];

    [ProtoMember(2)]
    public int gainExpCount { get; set; }

    [ProtoMember(3)]
    public int gainExpLimit { get; set; }
}

/// <summary>Throws a ball (2006).</summary>
[ProtoContract]
public sealed class CatchPetCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    /// <summary>Species of the target.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int petId { get; set; }

    /// <summary>The target's HP.</summary>
    [ProtoMember(3)]
    public int hp { get; set; }

    [ProtoMember(4)]
    public List<Buff> buff { get; } = [];
}

/// <summary>The outcome of a throw (2006).</summary>
[ProtoContract]
public sealed class CatchPetSC : Extensible
{
    /// <summary>Caught.</summary>
    [ProtoMember(1, IsRequired = true)]
    public bool catchRs { get; set; }

    /// <summary>The creature goes to the mailbox.</summary>
    [ProtoMember(2)]
    public bool isToMail { get; set; }

    [ProtoMember(3)]
    public long cardId { get; set; }

    [ProtoMember(4)]
    public Card? cardInfo { get; set; }
}

/// <summary>Catches every creature of a grass field at once; answered with <c>IncenseInfoSC</c> (2020).</summary>
[ProtoContract]
public sealed class CatchGrassCardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int grassId { get; set; }
}

/// <summary>Draws the visible creatures of a grass field anew (2019).</summary>
[ProtoContract]
public sealed class RefreshGrassCardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int grassId { get; set; }
}

/// <summary>A creature visible in a grass field.</summary>
[ProtoContract]
public sealed class GrassCard : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int grassId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int enemyId { get; set; }

    /// <summary>Species id.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int cardId { get; set; }

    /// <summary>Id of an effect on its model.</summary>
    [ProtoMember(5)]
    public int effects { get; set; }

    /// <summary>Seconds that it stays.</summary>
    [ProtoMember(6)]
    public int aliveTime { get; set; }
}

/// <summary>Every creature now visible in the grass (2018).</summary>
[ProtoContract]
public sealed class GrassCardInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<GrassCard> grassCards { get; } = [];
}

/// <summary>Casts a rod (2041).</summary>
[ProtoContract]
public sealed class FishingCS : Extensible
{
    [ProtoMember(1)]
    public int rodItemId { get; set; }

    [ProtoMember(2)]
    public int baitItemId { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string appearType { get; set; } = "";
}

/// <summary>The creature or item that bit (2041).</summary>
[ProtoContract]
public sealed class FishingSC : Extensible
{
    [ProtoMember(1)]
    public EnemyAppearedSC? enemyAppearedSC { get; set; }

    [ProtoMember(2)]
    public int itemId { get; set; }

    [ProtoMember(3)]
    public int itemN { get; set; }
}
