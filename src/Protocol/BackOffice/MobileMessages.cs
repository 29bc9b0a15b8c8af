/*
 * Registers a mobile number for a data package in two exchanges, and separately carries a list of
 * push entries. ZRPRegisterWCS is answered with a status, while the outcome comes in
 * ZRPRegisterBackWCS, which gets its own reply. No request id links the two exchanges, so matching
 * rests on the members they share, such as mobile, account, playerId and goodId.
 */
namespace Fernreach.Protocol.BackOffice;

/// <summary>Registers a mobile number for a data package.</summary>
[ProtoContract]
public sealed class ZRPRegisterWCS : Extensible
{
    /// <summary>
    /// Kept as text, which preserves leading zeros and a plus sign.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public string? mobile { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? oprCode { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? platform { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public string? account { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int srvId { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int trafficLimit { get; set; }

    /// <summary>
    /// This and effRule have no counterpart in ZRPRegisterBackWCS, which has month instead.
    /// </summary>
    [ProtoMember(8, IsRequired = true)]
    public int effCycleNum { get; set; }

    [ProtoMember(9, IsRequired = true)]
    public int effRule { get; set; }

    [ProtoMember(10, IsRequired = true)]
    public int goodId { get; set; }
}

/// <summary>Answers <c>ZRPRegisterWCS</c>.</summary>
[ProtoContract]
public sealed class ZRPRegisterWSC : Extensible
{
    /// <summary>
    /// Answers the request only; the result of the registration is resultCode in
    /// ZRPRegisterBackWCS.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int status { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string msg { get; set; } = "";
}

/// <summary>Reports the result of such a registration.</summary>
[ProtoContract]
public sealed class ZRPRegisterBackWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? mobile { get; set; }

    /// <summary>
    /// Tags differ from ZRPRegisterWCS: platform is 2 here and 3 there, srvId is 7 here and 5
    /// there. Copy by name, never by number.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public string? platform { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? account { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int trafficLimit { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int month { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int srvId { get; set; }

    [ProtoMember(8, IsRequired = true)]
    public int goodId { get; set; }

    [ProtoMember(9, IsRequired = true)]
    public int resultCode { get; set; }

    /// <summary>
    /// Has no initializer, so a missing text reads as null, unlike msg in the reply below.
    /// </summary>
    [ProtoMember(10, IsRequired = true)]
    public string? msg { get; set; }
}

/// <summary>Answers <c>ZRPRegisterBackWCS</c>.</summary>
[ProtoContract]
public sealed class ZRPRegisterBackWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int status { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string msg { get; set; } = "";
}

/// <summary>A list of push entries.</summary>
[ProtoContract]
public sealed class WinPushCS : Extensible
{
    /// <summary>
    /// Order and duplicates survive the trip; a null entry cannot be serialized.
    /// </summary>
    [ProtoMember(1)]
    public List<string> pushs { get; } = [];
}

/// <summary>Answers <c>WinPushCS</c>.</summary>
[ProtoContract]
public sealed class WinPushSC : Extensible
{
    [ProtoMember(1)]
    public bool result { get; set; }
}
