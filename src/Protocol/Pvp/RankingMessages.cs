namespace Fernreach.Protocol.Pvp;

/// <summary>Asks for the rankings of a type (1607).</summary>
[ProtoContract]
public sealed class GetRankingsCS : Extensible
{
    [ProtoMember(1)]
    public int type { get; set; }
}

/// <summary>The rankings asked for (1607).</summary>
[ProtoContract]
public sealed class RankingsSC : Extensible
{
    [ProtoMember(1)]
    public List<RankingsOneTypeListInfo> typeItems { get; } = [];
}

/// <summary>Asks for one ranking (251061).</summary>
[ProtoContract]
public sealed class RankInfoCS : Extensible
{
    /// <summary>15 is the draft.</summary>
    [ProtoMember(1)]
    public int type { get; set; }
}

/// <summary>The ranking asked for (251061).</summary>
[ProtoContract]
public sealed class RankInfoSC : Extensible
{
    [ProtoMember(1)]
    public RankingsOneTypeListInfo? typeItems { get; set; }
}

/// <summary>One ranking.</summary>
[ProtoContract]
public sealed class RankingsOneTypeListInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    /// <summary>The first entry is the asking player's own.</summary>
    [ProtoMember(2)]
    public List<RankingsItem> rankingItems { get; } = [];
}

/// <summary>One entry of a ranking; which figure counts depends on the ranking's type.</summary>
[ProtoContract]
public sealed class RankingsItem : Extensible
{
    /// <summary>0 when not ranked.</summary>
    [ProtoMember(1)]
    public int ranking { get; set; }

    [ProtoMember(2)]
    public PlayerInfo? pinfo { get; set; }

    [ProtoMember(3)]
    public int pvpScore { get; set; }

    [ProtoMember(4)]
    public int serverId { get; set; }

    [ProtoMember(5)]
    public int gymScore { get; set; }

    [ProtoMember(6)]
    public List<Card> defCards { get; } = [];

    [ProtoMember(7)]
    public float height { get; set; }

    [ProtoMember(8)]
    public float weight { get; set; }

    [ProtoMember(9)]
    public int arenaScore { get; set; }

    [ProtoMember(10)]
    public int petsGetCount { get; set; }

    [ProtoMember(11)]
    public int level { get; set; }

    [ProtoMember(12)]
    public int count { get; set; }

    [ProtoMember(13)]
    public long rankScore1 { get; set; }

    [ProtoMember(14), DefaultValue("")]
    public string name { get; set; } = "";

    [ProtoMember(17)]
    public int gymTitleId { get; set; }

    /// <summary>In the fair league, the grade.</summary>
    [ProtoMember(18)]
    public int rankScore { get; set; }
}
