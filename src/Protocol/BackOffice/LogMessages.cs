/*
 * Queries player logs, server log files and bug reports, and lets a caller close or delete a
 * report. GetLogsCS returns LogItem entries and GetBugCS returns BugItem entries, each with an
 * optional total. The id of a BugItem is what DisBugCS and RemoveBugCS take, so listing normally
 * comes first. Requests end in CS and replies in SC.
 */
namespace Fernreach.Protocol.BackOffice;

/// <summary>One entry of a player's log.</summary>
[ProtoContract]
public sealed class LogItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public string? type1 { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public string? type2 { get; set; }

    /// <summary>
    /// Text, whereas the bounds in GetLogsCS are ints, so comparing an entry with the search range
    /// needs a conversion.
    /// </summary>
    [ProtoMember(6, IsRequired = true)]
    public string? log_time { get; set; }

    /// <summary>
    /// This member and the next four are optional: a zero is not sent, and an entry without the
    /// figure reads as 0.
    /// </summary>
    [ProtoMember(7)]
    public int crysta { get; set; }

    [ProtoMember(8)]
    public int gold { get; set; }

    [ProtoMember(9)]
    public int action_power { get; set; }

    [ProtoMember(10)]
    public int level { get; set; }

    [ProtoMember(11)]
    public int vip_level { get; set; }

    [ProtoMember(12, IsRequired = true)]
    public string? content { get; set; }
}

/// <summary>Searches a player's log.</summary>
[ProtoContract]
public sealed class GetLogsCS : Extensible
{
    /// <summary>
    /// Free text and not a numeric id; how it is matched to a player is up to the receiver.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public string? playerText { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? type1 { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? type2 { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int startTime { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int endTime { get; set; }

    /// <summary>
    /// Sits beside count where GetBugCS has start, so paging code for one request does not carry
    /// over to the other. Both are sent even at zero.
    /// </summary>
    [ProtoMember(6, IsRequired = true)]
    public int limit { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int count { get; set; }

    /// <summary>Also asks for the total.</summary>
    [ProtoMember(8)]
    public bool checkMaxCount { get; set; }
}

/// <summary>The entries found.</summary>
[ProtoContract]
public sealed class GetLogsSC : Extensible
{
    [ProtoMember(1)]
    public List<LogItem> logs { get; } = [];

    /// <summary>
    /// Zero means either that nothing matched or that no total was supplied. The caller has to
    /// remember whether it set checkMaxCount.
    /// </summary>
    [ProtoMember(2)]
    public int maxCount { get; set; }
}

/// <summary>Asks for one of the server's log files.</summary>
[ProtoContract]
public sealed class GetSystemLogCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? logFileRelPath { get; set; }
}

/// <summary>The text of the file.</summary>
[ProtoContract]
public sealed class GetSystemLogSC : Extensible
{
    /// <summary>
    /// The whole text comes in one string; the request has no offset or length, so both ends hold
    /// all of it in memory.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public string? content { get; set; }
}

/// <summary>One bug report.</summary>
[ProtoContract]
public sealed class BugItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int playerId { get; set; }

    /// <summary>
    /// Null when the sender leaves it out, so check before use; playerId above still names the
    /// player.
    /// </summary>
    [ProtoMember(3)]
    public PlayerInfo? playerInfo { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public string? bugStr { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public string? time { get; set; }

    /// <summary>Whether it has been dealt with.</summary>
    [ProtoMember(6)]
    public int isDispose { get; set; }

    /// <summary>The note on how.</summary>
    [ProtoMember(7), DefaultValue("")]
    public string disStr { get; set; } = "";

    /// <summary>
    /// DisBugCS sends only an id and a note, so this time does not come from the caller who closes
    /// the report.
    /// </summary>
    [ProtoMember(8), DefaultValue("")]
    public string disTime { get; set; } = "";
}

/// <summary>Asks for a page of bug reports.</summary>
[ProtoContract]
public sealed class GetBugCS : Extensible
{
    /// <summary>
    /// Required, unlike start in GetMailListWCS, so the first page still spells out its zero: start
    /// 0 and count 10 give 08 00 10 0A.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int start { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int count { get; set; }

    [ProtoMember(3)]
    public bool checkMaxCount { get; set; }
}

/// <summary>A page of bug reports.</summary>
[ProtoContract]
public sealed class GetBugSC : Extensible
{
    [ProtoMember(1)]
    public List<BugItem> bugs { get; } = [];

    [ProtoMember(2)]
    public int maxCount { get; set; }
}

/// <summary>Marks a report as dealt with.</summary>
[ProtoContract]
public sealed class DisBugCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    /// <summary>
    /// Tag 2 here but tag 7 in BugItem, so the value must be copied by member and not as raw bytes.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public string? disStr { get; set; }
}

/// <summary>Answers <c>DisBugCS</c>.</summary>
[ProtoContract]
public sealed class DisBugSC : Extensible;

/// <summary>Deletes a report.</summary>
[ProtoContract]
public sealed class RemoveBugCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>Answers <c>RemoveBugCS</c>.</summary>
[ProtoContract]
public sealed class RemoveBugSC : Extensible;
