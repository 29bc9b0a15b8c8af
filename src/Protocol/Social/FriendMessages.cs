namespace Fernreach.Protocol.Social;

/// <summary>A friend, or a player found by a search.</summary>
[ProtoContract]
public sealed class FriendData : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int friendId { get; set; }

    [ProtoMember(2)]
    public PlayerInfo? friendInfo { get; set; }

    [ProtoMember(3)]
    public int giveState { get; set; }

    [ProtoMember(4)]
    public int vitGiveSurplus { get; set; }

    [ProtoMember(5)]
    public int vitGainSurplus { get; set; }

    /// <summary>Seconds since last online; 0 while online.</summary>
    [ProtoMember(6, IsRequired = true)]
    public int offtime { get; set; }

    /// <summary>Always shown in the world.</summary>
    [ProtoMember(7, IsRequired = true)]
    public bool alwaySee { get; set; }

    [ProtoMember(8)]
    public int serverId { get; set; }
}

/// <summary>An application for friendship.</summary>
[ProtoContract]
public sealed class FriendMsg : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long msgId { get; set; }

    /// <summary>The other player.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int friendId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public ulong msgTime { get; set; }

    [ProtoMember(4)]
    public PlayerInfo? friendInfo { get; set; }

    [ProtoMember(5)]
    public int serverId { get; set; }
}

/// <summary>The player's friends (5201).</summary>
[ProtoContract]
public sealed class GetFriendListSC : Extensible
{
    [ProtoMember(1)]
    public List<FriendData> friendList { get; } = [];

    [ProtoMember(2)]
    public int vitGainCount { get; set; }

    [ProtoMember(3)]
    public int vitGiveCount { get; set; }
}

/// <summary>Searches by name or number; an empty text asks for recommendations (5202).</summary>
[ProtoContract]
public sealed class FindFriendCS : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string findStr { get; set; } = "";
}

/// <summary>The players found (5202).</summary>
[ProtoContract]
public sealed class FindFriendSC : Extensible
{
    [ProtoMember(1)]
    public List<FriendData> friendList { get; } = [];
}

/// <summary>Applies for friendship (5203).</summary>
[ProtoContract]
public sealed class ApplyFriendCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int friendId { get; set; }
}

/// <summary>The application that was sent (5203).</summary>
[ProtoContract]
public sealed class ApplyFriendSC : Extensible
{
    [ProtoMember(1)]
    public FriendMsg? sendMsg { get; set; }
}

/// <summary>Asks for the waiting applications. The client does not send it.</summary>
[ProtoContract]
public sealed class GetFriendMsgCS : Extensible
{
    [ProtoMember(1)]
    public int maxCount { get; set; }
}

/// <summary>The applications that wait for an answer (5204).</summary>
[ProtoContract]
public sealed class GetFriendMsgSC : Extensible
{
    [ProtoMember(1)]
    public List<FriendMsg> msgList { get; } = [];
}

/// <summary>The applications that the player has sent. The client does not read it.</summary>
[ProtoContract]
public sealed class GetSendFriendMsgSC : Extensible
{
    [ProtoMember(1)]
    public List<FriendMsg> msgList { get; } = [];
}

/// <summary>An application has arrived (5210).</summary>
[ProtoContract]
public sealed class RecvFriendMsgSC : Extensible
{
    [ProtoMember(1)]
    public FriendMsg? friendMsg { get; set; }
}

/// <summary>Accepts an application (5207).</summary>
[ProtoContract]
public sealed class ConfirmFriendMsgCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long msgId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int friendId { get; set; }
}

/// <summary>The new friend (5207).</summary>
[ProtoContract]
public sealed class ConfirmFriendMsgSC : Extensible
{
    [ProtoMember(1)]
    public FriendData? friendData { get; set; }
}

/// <summary>Refuses or withdraws an application (5206).</summary>
[ProtoContract]
public sealed class RejectFriendMsgCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long msgId { get; set; }
}

/// <summary>Removes a friend (5208).</summary>
[ProtoContract]
public sealed class RemoveFriendCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int friendId { get; set; }
}

/// <summary>The state of the social red dot (5213).</summary>
[ProtoContract]
public sealed class FriendPush : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int pushState { get; set; }
}

/// <summary>Blocks or unblocks a player (5003).</summary>
[ProtoContract]
public sealed class SetBlacklistCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    /// <summary>1 blocks, 0 unblocks.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int enable { get; set; }
}

/// <summary>The blocked players (5005).</summary>
[ProtoContract]
public sealed class GetBlacklistListSC : Extensible
{
    [ProtoMember(1)]
    public List<PlayerInfo> list { get; } = [];
}

/// <summary>Reports a player. The client does not send it.</summary>
[ProtoContract]
public sealed class ComplainCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }
}
