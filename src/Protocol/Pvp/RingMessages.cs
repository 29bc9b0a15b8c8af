namespace Fernreach.Protocol.Pvp;

/// <summary>A ring in which a player waits for challengers.</summary>
[ProtoContract]
public sealed class Ring : Extensible
{
    [ProtoMember(1)]
    public int ringId { get; set; }

    [ProtoMember(2)]
    public int playerId { get; set; }

    [ProtoMember(3)]
    public int challengeId { get; set; }

    [ProtoMember(4)]
    public int levelLimitMin { get; set; }

    [ProtoMember(5)]
    public int levelLimitMax { get; set; }

    /// <summary>It needs a password.</summary>
    [ProtoMember(6)]
    public bool mlock { get; set; }

    /// <summary>In an update: 1 new, 2 changed, otherwise gone.</summary>
    [ProtoMember(7)]
    public int stat { get; set; }

    [ProtoMember(8)]
    public PVPPlayer? playerInfo { get; set; }

    [ProtoMember(9), DefaultValue("")]
    public string ringName { get; set; } = "";
}

/// <summary>Asks for a page of rings, counted from 1 (5250).</summary>
[ProtoContract]
public sealed class RingListInfoCS : Extensible
{
    [ProtoMember(1)]
    public int page { get; set; }
}

/// <summary>A page of rings (5250), or those that changed (5258).</summary>
[ProtoContract]
public sealed class RingListInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<Ring> rings { get; } = [];

    [ProtoMember(2)]
    public int totalPage { get; set; }

    [ProtoMember(3)]
    public int perPageNum { get; set; }
}

/// <summary>Opens a ring (5252).</summary>
[ProtoContract]
public sealed class SetupRingCS : Extensible
{
    [ProtoMember(1)]
    public int levelLimitMin { get; set; }

    [ProtoMember(2)]
    public int levelLimitMax { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string password { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string ringName { get; set; } = "";
}

/// <summary>The opened ring (5252).</summary>
[ProtoContract]
public sealed class SetupRingSC : Extensible
{
    [ProtoMember(1)]
    public Ring? ring { get; set; }
}

/// <summary>A player has left the ring (5253).</summary>
[ProtoContract]
public sealed class QuitRingSC : Extensible
{
    [ProtoMember(1)]
    public int servetId { get; set; }

    [ProtoMember(2)]
    public int playerId { get; set; }
}

/// <summary>Enters a ring as its challenger (5254).</summary>
[ProtoContract]
public sealed class ChallengeRingCS : Extensible
{
    [ProtoMember(1)]
    public int ringId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string password { get; set; } = "";
}

/// <summary>The seconds to wait after entering (5254).</summary>
[ProtoContract]
public sealed class ChallengeRingSC : Extensible
{
    [ProtoMember(1)]
    public int time { get; set; }
}

/// <summary>The seconds to wait after joining any free ring (5255).</summary>
[ProtoContract]
public sealed class QuickJoinRingSC : Extensible
{
    [ProtoMember(1)]
    public int time { get; set; }
}

/// <summary>Looks a ring up by its number (5256).</summary>
[ProtoContract]
public sealed class SearchRingCS : Extensible
{
    [ProtoMember(1)]
    public int ringId { get; set; }
}

/// <summary>The ring found (5256).</summary>
[ProtoContract]
public sealed class SearchRingSC : Extensible
{
    [ProtoMember(1)]
    public int ringId { get; set; }

    [ProtoMember(2)]
    public bool requiredPassword { get; set; }
}

/// <summary>An opponent has entered the ring (5257).</summary>
[ProtoContract]
public sealed class RingFightMsg : Extensible
{
    [ProtoMember(1)]
    public PVPPlayer? pvpInfo { get; set; }

    [ProtoMember(2)]
    public int ringId { get; set; }

    [ProtoMember(3)]
    public int code { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string ringName { get; set; } = "";

    [ProtoMember(5)]
    public bool opStatus { get; set; }
}

/// <summary>Whether a player in the ring is ready (5259).</summary>
[ProtoContract]
public sealed class RingFightReadyStatus : Extensible
{
    [ProtoMember(1)]
    public int playerId { get; set; }

    /// <summary>7 ready, 8 not ready.</summary>
    [ProtoMember(2)]
    public int status { get; set; }

    /// <summary>0 when the ring's time is over.</summary>
    [ProtoMember(3)]
    public int ringId { get; set; }
}

/// <summary>Sets whether the player is ready (5260).</summary>
[ProtoContract]
public sealed class ReadyToRingCS : Extensible
{
    [ProtoMember(1)]
    public int ringId { get; set; }

    [ProtoMember(2)]
    public bool ready { get; set; }

    /// <summary>The team has changed since the last battle.</summary>
    [ProtoMember(3)]
    public bool updateFormaiton { get; set; }
}

/// <summary>A player's readiness (5260).</summary>
[ProtoContract]
public sealed class ReadyToRingSC : Extensible
{
    [ProtoMember(1)]
    public bool ready { get; set; }

    [ProtoMember(2)]
    public int time { get; set; }

    [ProtoMember(3)]
    public int serverId { get; set; }

    /// <summary>May be 0 in answer to the player's own request.</summary>
    [ProtoMember(4)]
    public int playerId { get; set; }
}
