namespace Fernreach.Protocol.Creatures;

/// <summary>One collection of the collection book.</summary>
[ProtoContract]
public sealed class Collect : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool unlock { get; set; }

    /// <summary>Per cent.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int progress { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int level { get; set; }
}

/// <summary>The player's collections (260003).</summary>
[ProtoContract]
public sealed class PetCollectSC : Extensible
{
    [ProtoMember(1)]
    public List<Collect> collect { get; } = [];
}

/// <summary>Asks for the details of a collection (260004).</summary>
[ProtoContract]
public sealed class OpenPetCollectCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The details of a collection (260004, 260005).</summary>
[ProtoContract]
public sealed class OpenPetCollectSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int progress { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int level { get; set; }

    /// <summary>The member species gathered so far.</summary>
    [ProtoMember(3)]
    public List<int> pets { get; } = [];
}

/// <summary>Raises a collection's level (260005).</summary>
[ProtoContract]
public sealed class PetCollectUpCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>Asks which species the player has caught (1660, 2300).</summary>
[ProtoContract]
public sealed class GetPetIllustrationsCS : Extensible
{
    /// <summary>Scene id of an area; 0 for the whole handbook.</summary>
    [ProtoMember(5)]
    public int areaId { get; set; }
}

/// <summary>The species that the player has caught (1660).</summary>
[ProtoContract]
public sealed class GetPetIllustrationsSC : Extensible
{
    /// <summary>All of them, each id as decimal text.</summary>
    [ProtoMember(1)]
    public List<string> petIds { get; } = [];

    /// <summary>Those among the creatures of the area asked about.</summary>
    [ProtoMember(2)]
    public List<int> caughtPetIds { get; } = [];

    [ProtoMember(3)]
    public int receivedRewardsProgress { get; set; }
}
