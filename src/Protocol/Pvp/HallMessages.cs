namespace Fernreach.Protocol.Pvp;

/// <summary>The current hall and the player's standing there (1721).</summary>
[ProtoContract]
public sealed class GetGymInfo : Extensible
{
    /// <summary>0 for none.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int gymId { get; set; }

    /// <summary>Seconds until it opens; 0 while it runs, -1 once it is over.</summary>
    [ProtoMember(2)]
    public int remainingTime { get; set; }

    [ProtoMember(3)]
    public int score { get; set; }

    [ProtoMember(4)]
    public int winTimes { get; set; }

    [ProtoMember(5)]
    public int titleId { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string timeRule { get; set; } = "";

    /// <summary>Seconds.</summary>
    [ProtoMember(7)]
    public int refreshRankingsInterval { get; set; }

    [ProtoMember(8)]
    public int ranking { get; set; }
}

/// <summary>Searches for a hall match (1722).</summary>
[ProtoContract]
public sealed class GymRequestMatchCS : Extensible
{
    [ProtoMember(1)]
    public List<CardFightingCapacity> fights { get; } = [];
}

/// <summary>Answers <c>GymRequestMatchCS</c>.</summary>
[ProtoContract]
public sealed class GymRequestMatchSC : Extensible;

/// <summary>Asks for a hall's ranking (1723).</summary>
[ProtoContract]
public sealed class GymRankingsCS : Extensible
{
    [ProtoMember(1)]
    public int gymId { get; set; }
}

/// <summary>A hall's ranking (1723).</summary>
[ProtoContract]
public sealed class GymRankingsSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int gymId { get; set; }

    [ProtoMember(2)]
    public List<RankingsItem> itmes { get; } = [];
}
