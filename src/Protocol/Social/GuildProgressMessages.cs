/*
 * Carries the guild's research, technologies, task, fruit tree and blessings as protobuf-net
 * contracts. The state messages hold lists of small item types, and the requests pick their target
 * by a plain int such as attrId, tecId or awardId. Both blessing answers embed a whole
 * AllianceInfoSC, whose tecs list is built from AllianceTecItem0, so a change to that small type
 * reaches the guild's details and both answers.
 */
namespace Fernreach.Protocol.Social;

/// <summary>The guild's research (9028).</summary>
[ProtoContract]
public sealed class AllianceResearchInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<AllianceResearchAttr> attrs { get; } = [];

    /// <summary>The unlocked items, each of which sets a stat multiplier.</summary>
    [ProtoMember(2)]
    public List<int> unlockIds { get; } = [];
}

/// <summary>One item of research.</summary>
[ProtoContract]
public sealed class AllianceResearchAttr : Extensible
{
    /// <summary>
    /// The three ints are required, so an item without progress is still complete: attrId 5 at
    /// level 0 with exp 0 goes out as 08 05 10 00 18 00.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int attrId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int exp { get; set; }
}

/// <summary>Raises an item of research.</summary>
[ProtoContract]
public sealed class UpgradeAllianceResearchAttrCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int allianceId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int attrId { get; set; }

    /// <summary>
    /// An empty list leaves no trace in the message, so the receiver cannot tell "none chosen" from
    /// "not filled in".
    /// </summary>
    [ProtoMember(3)]
    public List<long> usingIds { get; } = [];
}

/// <summary>The guild's technologies.</summary>
[ProtoContract]
public sealed class AllianceTecInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<AllianceTecItem> tecs { get; } = [];

    /// <summary>
    /// Bare numbers without an id: only the position tells one from another, so keep the order when
    /// filling or copying the list. Protobuf preserves it.
    /// </summary>
    [ProtoMember(2)]
    public List<int> resNums { get; } = [];
}

/// <summary>One technology.</summary>
[ProtoContract]
public sealed class AllianceTecItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int tecId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int exp { get; set; }

    [ProtoMember(4)]
    public int type { get; set; }
}

/// <summary>One technology, as the guild's details list it.</summary>
[ProtoContract]
public sealed class AllianceTecItem0 : Extensible
{
    /// <summary>
    /// Not interchangeable with AllianceTecItem. Numbers 2 and 3 line up as level and experience,
    /// but 1 is type here and tecId there, and 4 is resNum here and type there. Since all of them
    /// are ints, bytes read as the wrong type parse without an error and give wrong values.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int tecLevel { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int curExp { get; set; }

    [ProtoMember(4)]
    public int resNum { get; set; }

    [ProtoMember(5)]
    public int gainExpPerHour { get; set; }
}

/// <summary>Unlocks a technology.</summary>
[ProtoContract]
public sealed class UnlockAllianceTecCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int allianceId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int tecId { get; set; }

    /// <summary>
    /// Not required, so level 0 is omitted and a missing level reads as 0.
    /// </summary>
    [ProtoMember(3)]
    public int level { get; set; }
}

/// <summary>Raises a technology.</summary>
[ProtoContract]
public sealed class UpgradeAllianceTecCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int allianceId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int tecId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int useType { get; set; }
}

/// <summary>Answers <c>UpgradeAllianceTecCS</c>.</summary>
[ProtoContract]
public sealed class UpgradeAllianceTecSC : Extensible;

/// <summary>The guild task.</summary>
[ProtoContract]
public sealed class GetAllianceTaskInfoSC : Extensible
{
    /// <summary>
    /// This id, type, taskId, targetId and typeId are all ints, so neither the compiler nor the
    /// serializer catches a mix-up between them.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int taskId { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int progress { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int state { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int target { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int targetId { get; set; }

    [ProtoMember(8, IsRequired = true)]
    public int typeId { get; set; }

    [ProtoMember(9)]
    public List<AllianceTaskLog> log { get; } = [];
}

/// <summary>One entry of the task's log.</summary>
[ProtoContract]
public sealed class AllianceTaskLog : Extensible
{
    /// <summary>
    /// Has the same numbers and types as Alliancelog but is a separate contract, so a change to one
    /// does not carry over to the other.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? content { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public long logTime { get; set; }
}

/// <summary>Hands in the guild task.</summary>
[ProtoContract]
public sealed class SubmitAllianceTaskCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2)]
    public List<long> usingIds { get; } = [];
}

/// <summary>The reward of the guild task.</summary>
[ProtoContract]
public sealed class SubmitAllianceTaskSC : Extensible
{
    /// <summary>
    /// A cardId of 0 is not written, so 0 and "no card in this reward" look the same to the
    /// receiver.
    /// </summary>
    [ProtoMember(1)]
    public int cardId { get; set; }

    [ProtoMember(2)]
    public List<ItemMsg> award { get; } = [];
}

/// <summary>The guild's fruit tree.</summary>
[ProtoContract]
public sealed class PlayerAllianceTreeInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int maturityNum { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int curTreeStatus { get; set; }

    /// <summary>
    /// From here on the fields are left out when 0 or false. Read each message into a new object:
    /// merged into an older one where pickedTimes was 2, a message with pickedTimes 0 would leave
    /// the 2 in place.
    /// </summary>
    [ProtoMember(3)]
    public int goldBuyTimes { get; set; }

    [ProtoMember(4)]
    public int diamondBuyTimes { get; set; }

    [ProtoMember(5)]
    public int pickedTimes { get; set; }

    [ProtoMember(6)]
    public long nextStageTime { get; set; }

    [ProtoMember(7)]
    public int treeLevel { get; set; }

    [ProtoMember(8)]
    public bool curhasPicked { get; set; }
}

/// <summary>Waters the tree.</summary>
[ProtoContract]
public sealed class AllianceWateringCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int useType { get; set; }
}

/// <summary>Makes a blessing.</summary>
[ProtoContract]
public sealed class AllianceBlessOnceCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }
}

/// <summary>The guild after a blessing.</summary>
[ProtoContract]
public sealed class AllianceBlessOnceSC : Extensible
{
    /// <summary>
    /// Null when the answer brings no guild details; the reward list and the count below can still
    /// be filled, so check this one on its own.
    /// </summary>
    [ProtoMember(1)]
    public AllianceInfoSC? allianceInfoSC { get; set; }

    [ProtoMember(2)]
    public List<AllianceBlessAward> allianceBlessAward { get; } = [];

    [ProtoMember(3, IsRequired = true)]
    public int allianceBlessNumPerson { get; set; }
}

/// <summary>Claims a reward for blessings.</summary>
[ProtoContract]
public sealed class AllianceBlessGetAwardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int awardId { get; set; }
}

/// <summary>The guild after such a claim.</summary>
[ProtoContract]
public sealed class AllianceBlessGetAwardSC : Extensible
{
    /// <summary>
    /// Numbers 1 and 2 match AllianceBlessOnceSC, but this answer has no allianceBlessNumPerson.
    /// Keep the two in step if code handles them alike.
    /// </summary>
    [ProtoMember(1)]
    public AllianceInfoSC? allianceInfoSC { get; set; }

    [ProtoMember(2)]
    public List<AllianceBlessAward> allianceBlessAward { get; } = [];
}

/// <summary>One reward for blessings.</summary>
[ProtoContract]
public sealed class AllianceBlessAward : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int awardId { get; set; }

    /// <summary>
    /// Required, so false is sent too: reward 3 with false goes out as 08 03 10 00.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public bool isGetAward { get; set; }
}

/// <summary>A list of such rewards.</summary>
[ProtoContract]
public sealed class BlessAwardWiper : Extensible
{
    /// <summary>
    /// The same list has number 2 in the two blessing answers, where number 1 is the guild's
    /// details. The bytes of this type therefore cannot be read as either of them.
    /// </summary>
    [ProtoMember(1)]
    public List<AllianceBlessAward> allianceBlessAward { get; } = [];
}
