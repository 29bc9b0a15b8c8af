/*
 * Models mail, scheduled broadcasts and chat as protobuf-net contracts that hold data and no
 * logic. A type ending in WCS is a request, and the type with the same stem ending in WSC is its
 * reply; only the names link them. BugleItem travels inside GetBugleListWSC. On the wire a member
 * is known by its tag number, so a property can be renamed freely, but renumbering it breaks a
 * peer that uses the old number.
 */
namespace Fernreach.Protocol.BackOffice;

/// <summary>Asks for a page of the mail.</summary>
[ProtoContract]
public sealed class GetMailListWCS : Extensible
{
    [ProtoMember(1)]
    public bool getcount { get; set; }

    [ProtoMember(2)]
    public int start { get; set; }

    /// <summary>
    /// Zero is left off the wire because the member is not required. With getcount false, start 20
    /// and count 10 the message is the four bytes 10 14 18 0A; with start 0 as well, only 18 0A
    /// remains.
    /// </summary>
    [ProtoMember(3)]
    public int count { get; set; }
}

/// <summary>A page of the mail.</summary>
[ProtoContract]
public sealed class GetMailListWSC : Extensible
{
    /// <summary>
    /// There is no setter, so callers add to this list and the deserializer fills the same
    /// instance. An empty list writes nothing, so an empty page and an absent list both read as a
    /// list of zero items.
    /// </summary>
    [ProtoMember(1)]
    public List<MailMsg> list { get; } = [];

    [ProtoMember(2)]
    public int maxcount { get; set; }
}

/// <summary>Sends a mail to one player or to all.</summary>
[ProtoContract]
public sealed class SendMailWCS : Extensible
{
    /// <summary>
    /// IsRequired makes the serializer write default values too, but a null string has no wire form
    /// and is skipped. Reading does not enforce the flag either, so a receiver must still expect
    /// null.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public string? msgStr { get; set; }

    /// <summary>
    /// Required even when allSend is true. Nothing in this class ties the two together, so the
    /// receiver decides which one counts.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public string? recvId { get; set; }

    [ProtoMember(3)]
    public List<ItemMsg> itemList { get; } = [];

    [ProtoMember(4)]
    public bool allSend { get; set; }

    /// <summary>
    /// The attribute and the initializer must agree: a value equal to the declared default is not
    /// sent, and the reader then keeps what the initializer set.
    /// </summary>
    [ProtoMember(5), DefaultValue("")]
    public string card { get; set; } = "";
}

/// <summary>When the mail was sent.</summary>
[ProtoContract]
public sealed class SendMailWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public ulong msgTime { get; set; }
}

/// <summary>Deletes a mail.</summary>
[ProtoContract]
public sealed class RemoveMailWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>Answers <c>RemoveMailWCS</c>.</summary>
[ProtoContract]
public sealed class RemoveMailWSC : Extensible;

/// <summary>A scheduled broadcast.</summary>
[ProtoContract]
public sealed class BugleItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? msgStr { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public long startTime { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int intervalTime { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int resetCount { get; set; }

    /// <summary>
    /// Unlike resetCount, this is not required: a zero here is omitted, while a zero resetCount is
    /// written.
    /// </summary>
    [ProtoMember(5)]
    public int loopCount { get; set; }

    /// <summary>
    /// SendBugleWSC returns no id, so a caller finds the id of a new broadcast in this list before
    /// using RemoveBugleWCS.
    /// </summary>
    [ProtoMember(6, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>Asks for a page of the broadcasts.</summary>
[ProtoContract]
public sealed class GetBugleListWCS : Extensible
{
    [ProtoMember(1)]
    public bool getcount { get; set; }

    [ProtoMember(2)]
    public int start { get; set; }

    [ProtoMember(3)]
    public int count { get; set; }
}

/// <summary>A page of the broadcasts.</summary>
[ProtoContract]
public sealed class GetBugleListWSC : Extensible
{
    [ProtoMember(1)]
    public List<BugleItem> list { get; } = [];

    [ProtoMember(2)]
    public int maxcount { get; set; }
}

/// <summary>Schedules a broadcast.</summary>
[ProtoContract]
public sealed class SendBugleWCS : Extensible
{
    /// <summary>
    /// Tags 1 to 5 match BugleItem in name, type and number; keep the two in step when changing
    /// either.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public string? msgStr { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public long startTime { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int intervalTime { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int resetCount { get; set; }

    [ProtoMember(5)]
    public int loopCount { get; set; }
}

/// <summary>Answers <c>SendBugleWCS</c>.</summary>
[ProtoContract]
public sealed class SendBugleWSC : Extensible;

/// <summary>Deletes a broadcast.</summary>
[ProtoContract]
public sealed class RemoveBugleWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>Answers <c>RemoveBugleWCS</c>.</summary>
[ProtoContract]
public sealed class RemoveBugleWSC : Extensible;

/// <summary>Posts a line of chat.</summary>
[ProtoContract]
public sealed class SendChatWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? chatStr { get; set; }

    [ProtoMember(2)]
    public int chatType { get; set; }

    /// <summary>
    /// Optional, so a receiver cannot tell player id 0 from no id given.
    /// </summary>
    [ProtoMember(3)]
    public int toplayerId { get; set; }
}

/// <summary>Answers <c>SendChatWCS</c>.</summary>
[ProtoContract]
public sealed class SendChatWSC : Extensible;

/// <summary>Posts a notice in chat.</summary>
[ProtoContract]
public sealed class CGChatNoticeWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? msg { get; set; }
}

/// <summary>Answers <c>CGChatNoticeWCS</c>.</summary>
[ProtoContract]
public sealed class CGChatNoticeWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int status { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string msg { get; set; } = "";
}
