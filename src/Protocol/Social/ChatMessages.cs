namespace Fernreach.Protocol.Social;

/// <summary>One line of chat.</summary>
[ProtoContract]
public sealed class ChatMsg : Extensible
{
    /// <summary>Unix milliseconds; it also tells the lines of a conversation apart.</summary>
    [ProtoMember(1, IsRequired = true)]
    public ulong chatTime { get; set; }

    /// <summary>With a link: the text before it, its name and a colour digit, joined by plus signs.</summary>
    [ProtoMember(2, IsRequired = true)]
    public string? chatStr { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int sendID { get; set; }

    /// <summary>The receiver of a private line.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int recvID { get; set; }

    /// <summary>The sender.</summary>
    [ProtoMember(5)]
    public PlayerInfo? playerInfo { get; set; }

    /// <summary>0 plain, 1 links an item, 2 links a creature, 5 invites to breed.</summary>
    [ProtoMember(6)]
    public int msgType { get; set; }

    [ProtoMember(7)]
    public long petId { get; set; }

    [ProtoMember(8)]
    public int itemId { get; set; }

    [ProtoMember(9)]
    public bool isFriend { get; set; }

    [ProtoMember(10), DefaultValue("")]
    public string SrvName { get; set; } = "";

    [ProtoMember(11)]
    public int SrvId { get; set; }

    [ProtoMember(12)]
    public int ringId { get; set; }

    [ProtoMember(13), DefaultValue("")]
    public string ringPassword { get; set; } = "";

    [ProtoMember(14)]
    public int teamId { get; set; }

    [ProtoMember(15)]
    public long hatchId { get; set; }
}

/// <summary>Asks for new lines. The client does not send it.</summary>
[ProtoContract]
public sealed class GetChatCS : Extensible
{
    [ProtoMember(1)]
    public int maxCount { get; set; }
}

/// <summary>New lines of the world, guild and private channels (5001).</summary>
[ProtoContract]
public sealed class GetChatSC : Extensible
{
    [ProtoMember(1)]
    public List<ChatMsg> worldChatList { get; } = [];

    [ProtoMember(2)]
    public List<ChatMsg> guidChatList { get; } = [];

    [ProtoMember(3)]
    public List<ChatMsg> playerChatList { get; } = [];

    /// <summary>Lines after this time are unread.</summary>
    [ProtoMember(4)]
    public ulong prevChatTime { get; set; }
}

/// <summary>Posts a line (5002).</summary>
[ProtoContract]
public sealed class SendChatCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? chatStr { get; set; }

    /// <summary>1 world, 2 guild, 3 private, 4 all servers.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int chatType { get; set; }

    [ProtoMember(3)]
    public int toplayerId { get; set; }
}

/// <summary>The line has been accepted (5002).</summary>
[ProtoContract]
public sealed class SendChatSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public ulong chatTime { get; set; }

    /// <summary>The text as accepted, when it differs from what was typed.</summary>
    [ProtoMember(2), DefaultValue("")]
    public string chatStr { get; set; } = "";

    [ProtoMember(3)]
    public int usecrystal { get; set; }

    /// <summary>Free all-server lines left.</summary>
    [ProtoMember(4)]
    public int allSrvChatSurplus { get; set; }
}

/// <summary>Polls the cross-server chat (5010).</summary>
[ProtoContract]
public sealed class SendWordChatCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int srvId { get; set; }

    [ProtoMember(2)]
    public int maxCount { get; set; }

    /// <summary>The mark from the previous reply; 0 at first.</summary>
    [ProtoMember(3)]
    public int lastRead { get; set; }

    [ProtoMember(4)]
    public int playerId { get; set; }
}

/// <summary>The all-server lines after the mark, and the new mark (5010).</summary>
[ProtoContract]
public sealed class SendWordChatSC : Extensible
{
    [ProtoMember(1)]
    public List<ChatMsg> worldChatList { get; } = [];

    [ProtoMember(2)]
    public int lastRead { get; set; }
}

/// <summary>How many free all-server lines are left (5013).</summary>
[ProtoContract]
public sealed class SendWordChatSurplusSC : Extensible
{
    [ProtoMember(1)]
    public int allSrvChatSurplus { get; set; }
}

/// <summary>Shows something in the world channel (5007).</summary>
[ProtoContract]
public sealed class ItemExhibitionCS : Extensible
{
    /// <summary>1 an item, 2 a creature, 3 a breeding room.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int itemType { get; set; }

    [ProtoMember(2)]
    public long petId { get; set; }

    [ProtoMember(3)]
    public int itemId { get; set; }

    [ProtoMember(4)]
    public long hatchId { get; set; }
}

/// <summary>Asks for a creature that was shown in chat (5008).</summary>
[ProtoContract]
public sealed class ItemExhibitionInfoCS : Extensible
{
    /// <summary>Its owner.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int targetId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public long petId { get; set; }
}

/// <summary>The creature that was shown (5008).</summary>
[ProtoContract]
public sealed class ItemExhibitionInfoSC : Extensible
{
    [ProtoMember(1)]
    public Card? cardInfo { get; set; }
}

/// <summary>The last line of the world channel. The client does not read it.</summary>
[ProtoContract]
public sealed class LastWorldChatSC : Extensible
{
    [ProtoMember(1)]
    public ChatMsg? chat { get; set; }
}

/// <summary>Relays a line to the cross-server chat. The client does not send it.</summary>
[ProtoContract]
public sealed class SendChatHomeCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int srvId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? msgStr { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public long chatTime { get; set; }

    [ProtoMember(5)]
    public PlayerInfo? playerInfo { get; set; }

    [ProtoMember(6)]
    public int msgType { get; set; }

    [ProtoMember(7)]
    public int ringId { get; set; }

    [ProtoMember(8), DefaultValue("")]
    public string ringPassword { get; set; } = "";

    [ProtoMember(9)]
    public long hatchId { get; set; }
}

/// <summary>Answers <c>SendChatHomeCS</c>.</summary>
[ProtoContract]
public sealed class SendChatHomeSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int chatCode { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? chatMsg { get; set; }
}
