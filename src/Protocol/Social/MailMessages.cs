namespace Fernreach.Protocol.Social;

/// <summary>One mail.</summary>
[ProtoContract]
public sealed class MailMsg : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long msgId { get; set; }

    /// <summary>Unix milliseconds.</summary>
    [ProtoMember(2, IsRequired = true)]
    public long msgTime { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? msgStr { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int sendID { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int recvID { get; set; }

    /// <summary>The sender.</summary>
    [ProtoMember(6)]
    public PlayerInfo? playerInfo { get; set; }

    /// <summary>8 is neither counted nor announced; 9 carries the creature in <c>card</c>.</summary>
    [ProtoMember(7, IsRequired = true)]
    public int mailType { get; set; }

    /// <summary>Seconds until it expires.</summary>
    [ProtoMember(8, IsRequired = true)]
    public int liveTime { get; set; }

    [ProtoMember(9, IsRequired = true)]
    public int award_state { get; set; }

    [ProtoMember(10)]
    public List<ItemMsg> award_list { get; } = [];

    [ProtoMember(11)]
    public Card? card { get; set; }

    [ProtoMember(12), DefaultValue("")]
    public string title { get; set; } = "";
}

/// <summary>Asks for the mail (5101).</summary>
[ProtoContract]
public sealed class GetMailCS : Extensible
{
    [ProtoMember(1)]
    public int readType { get; set; }
}

/// <summary>All of the player's mail (5101).</summary>
[ProtoContract]
public sealed class GetMailSC : Extensible
{
    [ProtoMember(1)]
    public List<MailMsg> mailList { get; } = [];
}

/// <summary>A mail has arrived (5106).</summary>
[ProtoContract]
public sealed class NewMailSC : Extensible
{
    [ProtoMember(1)]
    public MailMsg? mail { get; set; }
}

/// <summary>Claims a mail's attachments (5104).</summary>
[ProtoContract]
public sealed class GetMailExtCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long msgId { get; set; }

    [ProtoMember(2)]
    public int getMode { get; set; }
}

/// <summary>The outcome of a claim (5104).</summary>
[ProtoContract]
public sealed class GetMailExtSC : Extensible
{
    /// <summary>0 claimed, 1 failed.</summary>
    [ProtoMember(1)]
    public int code { get; set; }

    /// <summary>Why it failed: 1 or 2.</summary>
    [ProtoMember(2)]
    public int error { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string errorStr { get; set; } = "";
}

/// <summary>Claims all attachments. The client does not send it.</summary>
[ProtoContract]
public sealed class GetAllMainExtCS : Extensible
{
    [ProtoMember(2)]
    public int getMode { get; set; }
}

/// <summary>Closes a mail (5103).</summary>
[ProtoContract]
public sealed class CloseMsgCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long msgId { get; set; }
}

/// <summary>Sends a mail to a player. The client does not send it.</summary>
[ProtoContract]
public sealed class SendMsgCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? msgStr { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int recvId { get; set; }
}

/// <summary>When the mail was accepted.</summary>
[ProtoContract]
public sealed class SendMsgSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public ulong msgTime { get; set; }
}
