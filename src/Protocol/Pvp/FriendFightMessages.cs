namespace Fernreach.Protocol.Pvp;

/// <summary>Challenges a player to a friendly fight (5230).</summary>
[ProtoContract]
public sealed class FriendFightCS : Extensible
{
    [ProtoMember(1)]
    public int targetId { get; set; }

    [ProtoMember(2)]
    public List<CardFightingCapacity> fights { get; } = [];
}

/// <summary>The challenges that concern the player (5231).</summary>
[ProtoContract]
public sealed class FriendFightStatusSC : Extensible
{
    [ProtoMember(1)]
    public List<FriendFightMsg> askMsg { get; } = [];
}

/// <summary>One challenge.</summary>
[ProtoContract]
public sealed class FriendFightMsg : Extensible
{
    [ProtoMember(1)]
    public int attackeId { get; set; }

    [ProtoMember(2)]
    public int defendId { get; set; }

    /// <summary>
    /// 0 waiting, 1 refused, 2 accepted, 4 cancelled, 5 busy or lapsed, 6 enter the room, 7 ready, 8 no longer ready, 9
    /// left.
    /// </summary>
    [ProtoMember(3)]
    public int status { get; set; }

    /// <summary>Seconds left to answer.</summary>
    [ProtoMember(4)]
    public long lastTime { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string name { get; set; } = "";

    [ProtoMember(6)]
    public int level { get; set; }

    [ProtoMember(7)]
    public int fightingCapacity { get; set; }

    [ProtoMember(8)]
    public int vipLevel { get; set; }

    [ProtoMember(9), DefaultValue("")]
    public string iconUrl { get; set; } = "";

    /// <summary>The challenge's key.</summary>
    [ProtoMember(10)]
    public int indexId { get; set; }

    /// <summary>The other player, once the room opens.</summary>
    [ProtoMember(11)]
    public PVPPlayer? pvpInfo { get; set; }
}

/// <summary>Moves a challenge on (5232).</summary>
[ProtoContract]
public sealed class FriendFightReplyCS : Extensible
{
    [ProtoMember(1)]
    public int targetId { get; set; }

    [ProtoMember(2)]
    public int indexId { get; set; }

    /// <summary>A value of <c>FriendFightMsg.status</c>.</summary>
    [ProtoMember(3)]
    public int replyType { get; set; }
}

/// <summary>Refuses all challenges, or allows them again (5233).</summary>
[ProtoContract]
public sealed class FriendFightShieldCS : Extensible
{
    [ProtoMember(1)]
    public bool shield { get; set; }
}
