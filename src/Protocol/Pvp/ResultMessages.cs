namespace Fernreach.Protocol.Pvp;

/// <summary>The outcome of a one-against-one match, and the standing after it (1904).</summary>
[ProtoContract]
public sealed class PVPBattleResult : Extensible
{
    /// <summary>1 won, 2 lost.</summary>
    [ProtoMember(1)]
    public int result { get; set; }

    [ProtoMember(2)]
    public int level { get; set; }

    [ProtoMember(3)]
    public int score { get; set; }

    [ProtoMember(4)]
    public int medal { get; set; }

    /// <summary>1 if whoever lost had left.</summary>
    [ProtoMember(5)]
    public int loseCause { get; set; }

    /// <summary>1 ladder, 4 hall, 16 fair, 17 standard.</summary>
    [ProtoMember(6)]
    public int battleType { get; set; }
}

/// <summary>The outcome of a match of more than two players (1905).</summary>
[ProtoContract]
public sealed class PVPBattleResult2 : Extensible
{
    /// <summary>5 or 7 royal, 6 two against two.</summary>
    [ProtoMember(1)]
    public int battleType { get; set; }

    [ProtoMember(2)]
    public List<PVPBattleResultItem> items { get; } = [];

    [ProtoMember(3), DefaultValue("")]
    public string endDesc { get; set; } = "";
}

/// <summary>One player's outcome.</summary>
[ProtoContract]
public sealed class PVPBattleResultItem : Extensible
{
    [ProtoMember(1)]
    public int serverId { get; set; }

    [ProtoMember(2)]
    public int playerId { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string name { get; set; } = "";

    [ProtoMember(4)]
    public int level { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string iconUrl { get; set; } = "";

    [ProtoMember(6)]
    public int iconFrame { get; set; }

    [ProtoMember(7)]
    public int gainScore { get; set; }

    [ProtoMember(8)]
    public int score { get; set; }

    /// <summary>The battle index.</summary>
    [ProtoMember(9)]
    public int index { get; set; }

    /// <summary>1 won.</summary>
    [ProtoMember(10)]
    public int result { get; set; }

    [ProtoMember(11)]
    public int loseCause { get; set; }

    [ProtoMember(12)]
    public int killedNum { get; set; }

    [ProtoMember(13)]
    public int livingNum { get; set; }

    /// <summary>The grade after the match.</summary>
    [ProtoMember(14)]
    public int dan { get; set; }

    [ProtoMember(15)]
    public int battleScore { get; set; }
}
