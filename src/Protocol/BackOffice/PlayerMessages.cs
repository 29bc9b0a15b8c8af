/*
 * Carries account and player data: login ticket checks, password changes, lookups, and notices
 * that a player was updated, left or changed line. A game server sends the ticket in LoginCheckWCS
 * and gets the account back. The three notices UpdatePlayerWCS, PlayerExitWCS and
 * PlayerChangeLineWCS have the same members and tags, so their bytes do not show which one was
 * sent; the message type must be known from outside the payload. AccountInfo is also the entry
 * type of BannedListWSC.
 */
namespace Fernreach.Protocol.BackOffice;

/// <summary>An account and its player.</summary>
[ProtoContract]
public sealed class AccountInfo : Extensible
{
    /// <summary>
    /// A long here and in the other messages of this group, while playerId is an int; do not narrow
    /// it when copying.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public long accountId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? account { get; set; }

    /// <summary>
    /// Optional, so an account entry can come without a name; the initializer then spares readers a
    /// null check.
    /// </summary>
    [ProtoMember(4), DefaultValue("")]
    public string playerName { get; set; } = "";

    [ProtoMember(5)]
    public int playerLv { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string platform { get; set; } = "";
}

/// <summary>A game server asks whose login ticket this is.</summary>
[ProtoContract]
public sealed class LoginCheckWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? code { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int srvId { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string clientIp { get; set; } = "";
}

/// <summary>The account behind a ticket, with its limits on play time.</summary>
[ProtoContract]
public sealed class LoginCheckWSC : Extensible
{
    /// <summary>
    /// The reply has no status member, so a ticket that matches no account must show in these
    /// values or outside the message.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public long accountId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? accountName { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string platform { get; set; } = "";

    /// <summary>Made by quick play.</summary>
    [ProtoMember(4)]
    public bool isRapid { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string childPlatform { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string thirdUserId { get; set; } = "";

    /// <summary>
    /// Zero is omitted, so no time left and no value supplied read the same. The same holds for
    /// timeLimit, and a false isHoliday or isMinor is likewise not sent.
    /// </summary>
    [ProtoMember(7)]
    public long timeLeft { get; set; }

    [ProtoMember(8)]
    public bool isHoliday { get; set; }

    [ProtoMember(9)]
    public long timeLimit { get; set; }

    [ProtoMember(10)]
    public bool isMinor { get; set; }
}

/// <summary>Changes an account's password.</summary>
[ProtoContract]
public sealed class ChangePasswordCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? account { get; set; }

    /// <summary>
    /// Tags run 1, 3, 4. A field 2 from a peer is not mapped to a member and ends up in the
    /// extension data, so this number must stay as it is.
    /// </summary>
    [ProtoMember(3, IsRequired = true)]
    public string? password { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public string? newPassword { get; set; }
}

/// <summary>Answers <c>ChangePasswordCS</c>.</summary>
[ProtoContract]
public sealed class ChangePasswordSC : Extensible;

/// <summary>Looks a player's summary up.</summary>
[ProtoContract]
public sealed class ReadPlayerInfoWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? playerText { get; set; }
}

/// <summary>The summary found.</summary>
[ProtoContract]
public sealed class ReadPlayerInfoWSC : Extensible
{
    /// <summary>
    /// Null when the reply carries no summary, so test it before use.
    /// </summary>
    [ProtoMember(1)]
    public PlayerInfo? playerInfo { get; set; }
}

/// <summary>Looks a player and the account up.</summary>
[ProtoContract]
public sealed class GetPlayerInfoAllWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? playerText { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string platform { get; set; } = "";

    /// <summary>
    /// Spelled with a capital S, unlike srvId elsewhere. The wire knows only tag 3, but C# callers
    /// and reflection see the difference.
    /// </summary>
    [ProtoMember(3)]
    public int SrvId { get; set; }
}

/// <summary>The player and account found.</summary>
[ProtoContract]
public sealed class GetPlayerInfoAllWSC : Extensible
{
    /// <summary>
    /// The result is spread over plain members instead of nesting PlayerInfo or AccountInfo, so a
    /// member added to either of those does not appear here by itself. All but locale are required,
    /// so zeros such as gold 0 are written out.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public long accountId { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public string? account { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int lv { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int gold { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int vip { get; set; }

    [ProtoMember(8, IsRequired = true)]
    public int exp { get; set; }

    [ProtoMember(9, IsRequired = true)]
    public int crystal { get; set; }

    [ProtoMember(10, IsRequired = true)]
    public int loginTime { get; set; }

    /// <summary>
    /// The spelling matters to C# code only, since the wire uses tag 11; a rename must cover the
    /// callers that read it.
    /// </summary>
    [ProtoMember(11, IsRequired = true)]
    public string? platfrom { get; set; }

    [ProtoMember(12), DefaultValue("")]
    public string locale { get; set; } = "";
}

/// <summary>A player's summary has changed.</summary>
[ProtoContract]
public sealed class UpdatePlayerWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long accountId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int srvId { get; set; }

    /// <summary>
    /// Optional and possibly null. accountId and srvId are required and still say who changed and
    /// where.
    /// </summary>
    [ProtoMember(3)]
    public PlayerInfo? playerInfo { get; set; }
}

/// <summary>Answers <c>UpdatePlayerWCS</c>.</summary>
[ProtoContract]
public sealed class UpdatePlayerWSC : Extensible;

/// <summary>A player has left a game server.</summary>
[ProtoContract]
public sealed class PlayerExitWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long accountId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int srvId { get; set; }

    /// <summary>
    /// Null if the sender adds no summary, so handling an exit should rely on accountId and srvId.
    /// </summary>
    [ProtoMember(3)]
    public PlayerInfo? playerInfo { get; set; }
}

/// <summary>Answers <c>PlayerExitWCS</c>.</summary>
[ProtoContract]
public sealed class PlayerExitWSC : Extensible;

/// <summary>A player has changed line.</summary>
[ProtoContract]
public sealed class PlayerChangeLineWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long accountId { get; set; }

    /// <summary>
    /// One server id only: the message has no separate members for the line left and the line
    /// joined.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public int srvId { get; set; }

    [ProtoMember(3)]
    public PlayerInfo? playerInfo { get; set; }
}

/// <summary>Answers <c>PlayerChangeLineWCS</c>.</summary>
[ProtoContract]
public sealed class PlayerChangeLineWSC : Extensible;
