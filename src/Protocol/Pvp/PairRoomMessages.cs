namespace Fernreach.Protocol.Pvp;

/// <summary>One player of a two-against-two room.</summary>
[ProtoContract]
public sealed class Team2PInfo : Extensible
{
    [ProtoMember(1)]
    public int rank { get; set; }

    [ProtoMember(2)]
    public int score { get; set; }

    /// <summary>The grade.</summary>
    [ProtoMember(3)]
    public int rankLevel { get; set; }

    [ProtoMember(4)]
    public float winRate { get; set; }

    [ProtoMember(5)]
    public int totalChallengeTimes { get; set; }

    [ProtoMember(6)]
    public int remainingChallengeTimes { get; set; }

    [ProtoMember(7)]
    public int winTimes { get; set; }

    [ProtoMember(8)]
    public bool isSettlementTime { get; set; }

    [ProtoMember(9), DefaultValue("")]
    public string model { get; set; } = "";

    [ProtoMember(10)]
    public int level { get; set; }

    [ProtoMember(11)]
    public List<Card> formation { get; } = [];

    /// <summary>Player id.</summary>
    [ProtoMember(12)]
    public int id { get; set; }

    [ProtoMember(13), DefaultValue("")]
    public string name { get; set; } = "";
}

/// <summary>The player's own record, which opens the room (251041).</summary>
[ProtoContract]
public sealed class Team2PInfoSC : Extensible
{
    [ProtoMember(1)]
    public Team2PInfo? info { get; set; }
}

/// <summary>The players who can be invited (251042).</summary>
[ProtoContract]
public sealed class Team2PInviteListSC : Extensible
{
    [ProtoMember(1)]
    public List<Team2PInviteInfo> infos { get; } = [];
}

/// <summary>A player who can be invited.</summary>
[ProtoContract]
public sealed class Team2PInviteInfo : Extensible
{
    [ProtoMember(1)]
    public int id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string name { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string icon { get; set; } = "";

    [ProtoMember(4)]
    public int level { get; set; }

    [ProtoMember(5)]
    public int score { get; set; }

    /// <summary>Already invited.</summary>
    [ProtoMember(6)]
    public bool invite { get; set; }

    /// <summary>Matches left today.</summary>
    [ProtoMember(7)]
    public int dailyTimes { get; set; }
}

/// <summary>Invites a player (251043).</summary>
[ProtoContract]
public sealed class Team2PInviteCS : Extensible
{
    [ProtoMember(1)]
    public int id { get; set; }
}

/// <summary>Who is in the room (251044).</summary>
[ProtoContract]
public sealed class Team2PJoinSC : Extensible
{
    /// <summary>The captain.</summary>
    [ProtoMember(1)]
    public int playerId { get; set; }

    /// <summary>Includes the captain.</summary>
    [ProtoMember(2)]
    public List<Team2PInfo> mate { get; } = [];
}

/// <summary>A player has left the room (251045).</summary>
[ProtoContract]
public sealed class Team2PExitSC : Extensible
{
    [ProtoMember(1)]
    public int id { get; set; }
}

/// <summary>Removes the mate (251046).</summary>
[ProtoContract]
public sealed class Team2PKickOffCS : Extensible
{
    [ProtoMember(1)]
    public int id { get; set; }
}

/// <summary>The removed mate (251046).</summary>
[ProtoContract]
public sealed class Team2PKickOffSC : Extensible
{
    [ProtoMember(1)]
    public int id { get; set; }
}

/// <summary>Sets whether the mate is ready (251047).</summary>
[ProtoContract]
public sealed class Team2PReadyCS : Extensible
{
    [ProtoMember(1)]
    public bool ready { get; set; }
}

/// <summary>Whether a player is ready (251047).</summary>
[ProtoContract]
public sealed class Team2PReadySC : Extensible
{
    [ProtoMember(1)]
    public int id { get; set; }

    [ProtoMember(2)]
    public bool ready { get; set; }
}

/// <summary>A player in the room has changed team (251052).</summary>
[ProtoContract]
public sealed class Team2PSyncFormation : Extensible
{
    [ProtoMember(1)]
    public int playerId { get; set; }

    [ProtoMember(2)]
    public List<Card> formation { get; } = [];
}
