namespace Fernreach.Protocol.Social;

/// <summary>Shows an emoticon, named by its resource, over the player's head (5011).</summary>
[ProtoContract]
public sealed class BubblingCS : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string bubblingStr { get; set; } = "";
}

/// <summary>An emoticon over a player's head (5011).</summary>
[ProtoContract]
public sealed class BubblingSC : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string bubblingStr { get; set; } = "";

    [ProtoMember(2)]
    public int playerId { get; set; }
}

/// <summary>Asks for notices. The client does not send it.</summary>
[ProtoContract]
public sealed class GetNoticeCS : Extensible
{
    [ProtoMember(1)]
    public int maxCount { get; set; }
}

/// <summary>Notices for the marquee (5006).</summary>
[ProtoContract]
public sealed class GetNoticeSC : Extensible
{
    [ProtoMember(1)]
    public List<NoticeMsg> noticeMsgs { get; } = [];
}

/// <summary>One notice.</summary>
[ProtoContract]
public sealed class NoticeMsg : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? msg { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public long msgTime { get; set; }

    /// <summary>100 is a win at the luck wheel, whose text is the name and the prize joined by a comma.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int msgType { get; set; }

    /// <summary>How often the marquee repeats it.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int loopCount { get; set; }
}

/// <summary>Reminders. The client does not read it.</summary>
[ProtoContract]
public sealed class RemindUpataSC : Extensible
{
    [ProtoMember(1)]
    public List<RemindMsg> remindMsg { get; } = [];
}

/// <summary>One reminder.</summary>
[ProtoContract]
public sealed class RemindMsg : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2)]
    public int targetId { get; set; }
}
