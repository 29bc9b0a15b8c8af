namespace Fernreach.Protocol.Social;

/// <summary>The player's membership of a guild (9000).</summary>
[ProtoContract]
public sealed class AllianceInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    /// <summary>0 for none.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int allianceId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int contribution { get; set; }

    /// <summary>The player's post; from 1 up it may answer applications.</summary>
    [ProtoMember(5, IsRequired = true)]
    public int postion { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string allianceName { get; set; } = "";

    /// <summary>The player's creature that guards the guild; 0 for none.</summary>
    [ProtoMember(7)]
    public long guardianId { get; set; }

    [ProtoMember(8)]
    public int totalContribution { get; set; }
}

/// <summary>News from the guild (9016).</summary>
[ProtoContract]
public sealed class AllianceNoticeSC : Extensible
{
    /// <summary>1 something waits for the officers, 2 the player's guild is now <c>targetId</c>.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int noticeType { get; set; }

    [ProtoMember(2)]
    public int targetId { get; set; }
}

/// <summary>
/// An operation on a guild member (7120, 7121, 7123). The luck wheel also sends it, with both fields 0.
/// </summary>
[ProtoContract]
public sealed class AllianceOperationCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int operType { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int targetId { get; set; }
}

/// <summary>The details of a guild.</summary>
[ProtoContract]
public sealed class AllianceInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int currentPop { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int exp { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public string? annoucement { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(7)]
    public List<AllianceMember> memberList { get; } = [];

    [ProtoMember(8)]
    public int iconId { get; set; }

    [ProtoMember(9)]
    public int iconNum { get; set; }

    [ProtoMember(10)]
    public int applyLimit { get; set; }

    [ProtoMember(11)]
    public List<AllianceTecItem0> tecs { get; } = [];

    [ProtoMember(12, IsRequired = true)]
    public int allianceBlessNum { get; set; }

    [ProtoMember(13, IsRequired = true)]
    public int allianceBlessActive { get; set; }
}

/// <summary>One member.</summary>
[ProtoContract]
public sealed class AllianceMember : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int fightingCapacity { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int contribution { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int postion { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public string? iconUrl { get; set; }

    [ProtoMember(8)]
    public long lastOnlineTime { get; set; }

    [ProtoMember(9)]
    public int arenaScore { get; set; }

    [ProtoMember(10)]
    public int pvpScore { get; set; }

    [ProtoMember(11)]
    public int vipLv { get; set; }
}

/// <summary>The members.</summary>
[ProtoContract]
public sealed class AllianceMemberSC : Extensible
{
    [ProtoMember(1)]
    public List<AllianceMember> memberList { get; } = [];
}

/// <summary>Founds a guild.</summary>
[ProtoContract]
public sealed class CreateAllianceCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string notice { get; set; } = "";

    [ProtoMember(3)]
    public int iconIndex { get; set; }
}

/// <summary>Changes the guild's icon.</summary>
[ProtoContract]
public sealed class ChangeAllianceIconCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int iconIndex { get; set; }
}

/// <summary>Sets the lowest level that may join.</summary>
[ProtoContract]
public sealed class SetAllianceJoinLimitCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int joinLevel { get; set; }
}

/// <summary>Sets the guild's notice.</summary>
[ProtoContract]
public sealed class SetAllianceNoticeCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? notice { get; set; }
}

/// <summary>The guild's log.</summary>
[ProtoContract]
public sealed class AllianceLogListSC : Extensible
{
    [ProtoMember(1)]
    public List<Alliancelog> logMsgs { get; } = [];
}

/// <summary>One entry of the log.</summary>
[ProtoContract]
public sealed class Alliancelog : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? content { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public long logTime { get; set; }
}

/// <summary>The guild's statues (9022).</summary>
[ProtoContract]
public sealed class GetAllianceStatueSC : Extensible
{
    [ProtoMember(1)]
    public List<StatueInfo> infos { get; } = [];
}

/// <summary>Worships the player whom a statue shows (9021).</summary>
[ProtoContract]
public sealed class StatueWorshipCS : Extensible
{
    /// <summary>1 at a statue of type 10, 3 at one of type 9.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int worshipType { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int beWorshipId { get; set; }
}

/// <summary>Sets the player's guardian creature; 0 removes it (9024).</summary>
[ProtoContract]
public sealed class SubmitGuardianCardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long guardianId { get; set; }
}

/// <summary>Asks for the members' guardians.</summary>
[ProtoContract]
public sealed class ListGuardianCardCS : Extensible
{
    [ProtoMember(1)]
    public bool sort { get; set; }
}

/// <summary>The members' guardians.</summary>
[ProtoContract]
public sealed class ListGuardianCardSC : Extensible
{
    [ProtoMember(1)]
    public List<GuardianCardInfo> guardians { get; } = [];
}

/// <summary>One member's guardian.</summary>
[ProtoContract]
public sealed class GuardianCardInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? playerName { get; set; }

    [ProtoMember(3)]
    public Card? guardian { get; set; }
}
