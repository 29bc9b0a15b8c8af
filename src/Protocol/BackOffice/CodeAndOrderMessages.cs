/*
 * Carries gift codes, payment orders and channel gifts between peers. CDKey entries are loaded
 * through UploadCDKeyWCS; GetCDKeyWCS later presents one code, and its reply brings back the state
 * and award. Orders and channel gifts are separate request and reply pairs that share no types
 * with the codes.
 */
namespace Fernreach.Protocol.BackOffice;

/// <summary>A gift code and its award.</summary>
[ProtoContract]
public sealed class CDKey : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? key { get; set; }

    /// <summary>
    /// A single string, passed on unparsed here; GetCDKeyWSC.award has the same type but tag 2 is
    /// optional there.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public string? award { get; set; }

    [ProtoMember(3)]
    public bool global { get; set; }
}

/// <summary>Presents a gift code for a player.</summary>
[ProtoContract]
public sealed class GetCDKeyWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? key { get; set; }

    /// <summary>
    /// From here down the members are optional. A zero id is not written, so server 0 and no server
    /// given look the same to the receiver.
    /// </summary>
    [ProtoMember(2)]
    public int serverid { get; set; }

    [ProtoMember(3)]
    public int playerid { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string platform { get; set; } = "";

    [ProtoMember(5), DefaultValue("")]
    public string subPlatform { get; set; } = "";

    [ProtoMember(6)]
    public long accountid { get; set; }

    [ProtoMember(7), DefaultValue("")]
    public string account { get; set; } = "";
}

/// <summary>The state and award of the code.</summary>
[ProtoContract]
public sealed class GetCDKeyWSC : Extensible
{
    /// <summary>
    /// An int, not a bool, so it has room for more than two states. It is required, so 0 is written
    /// explicitly.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int enable { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string award { get; set; } = "";

    [ProtoMember(3)]
    public bool global { get; set; }

    [ProtoMember(4)]
    public int type { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string msg { get; set; } = "";
}

/// <summary>Adds gift codes.</summary>
[ProtoContract]
public sealed class UploadCDKeyWCS : Extensible
{
    /// <summary>
    /// Despite the singular name this is a list, and the code text is the key member inside each
    /// element. Null elements must not be added, because the serializer cannot write them.
    /// </summary>
    [ProtoMember(1)]
    public List<CDKey> key { get; } = [];
}

/// <summary>Answers <c>UploadCDKeyWCS</c>.</summary>
[ProtoContract]
public sealed class UploadCDKeyWSC : Extensible;

/// <summary>Creates a payment order.</summary>
[ProtoContract]
public sealed class CreateOrderWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int serverId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int goodsId { get; set; }

    /// <summary>
    /// Encoded as four fixed bytes. Moving to decimal would change the wire form, so both ends
    /// would have to change together.
    /// </summary>
    [ProtoMember(3, IsRequired = true)]
    public float goodsPrice { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int accountId { get; set; }
}

/// <summary>The new order.</summary>
[ProtoContract]
public sealed class CreateOrderWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long orderId { get; set; }
}

/// <summary>Sends a player a channel's gift.</summary>
[ProtoContract]
public sealed class UCGiftWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? ucAccountId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? giftId { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public string? content { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string title { get; set; } = "";
}

/// <summary>Answers <c>UCGiftWCS</c>.</summary>
[ProtoContract]
public sealed class UCGiftWSC : Extensible
{
    /// <summary>
    /// False is omitted, so a reply with false is an empty message and a missing field also reads
    /// as false.
    /// </summary>
    [ProtoMember(1)]
    public bool result { get; set; }
}
