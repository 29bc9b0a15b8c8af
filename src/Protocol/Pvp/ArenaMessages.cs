/*
 * Carries the arena exchange as protobuf messages, from the player's standing to the list of past
 * battles. A request for rivals is answered with ChallengeTarget entries; the id of the chosen one
 * goes back in StartChallengeCS, EndChallengeCS then reports the fight, and EndChallengeSC returns
 * the new grade, score and glory. The classes hold data only, so nothing here checks ranges or the
 * order of calls. On the wire a member is known by its tag number, not its name, so renaming is
 * harmless to the peer while renumbering breaks it.
 */
namespace Fernreach.Protocol.Pvp;

/// <summary>The player's standing in the arena (1601).</summary>
[ProtoContract]
public sealed class ArenaInfoSC : Extensible
{
    /// <summary>
    /// IsRequired makes the serializer write the member even when it is 0; without it, a zero would
    /// be left out of the message.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int ranking { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int remainingChallengeTimes { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int totalChallengeTimes { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int arenaScore { get; set; }

    /// <summary>The grade, from 1.</summary>
    [ProtoMember(5, IsRequired = true)]
    public int arenaLevel { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int winRate { get; set; }

    /// <summary>Seconds.</summary>
    [ProtoMember(7, IsRequired = true)]
    public int remainingRefreshRankingsTime { get; set; }

    /// <summary>Seconds of cool-down left.</summary>
    [ProtoMember(8, IsRequired = true)]
    public int remainingChallengeTime { get; set; }

    /// <summary>Cool-down resets bought.</summary>
    [ProtoMember(9)]
    public int resetTimes { get; set; }
}

/// <summary>Asks for the rivals on offer, or for new ones (1602).</summary>
[ProtoContract]
public sealed class GetChallengeTargetsCS : Extensible
{
    /// <summary>
    /// False is the default and is not written, so a request that keeps the current rivals has an
    /// empty body.
    /// </summary>
    [ProtoMember(1)]
    public bool isRefresh { get; set; }
}

/// <summary>The rivals on offer (1602).</summary>
[ProtoContract]
public sealed class ChallengeTargetsSC : Extensible
{
    /// <summary>
    /// There is no setter: decoding adds to this list, so merging a second message into the same
    /// object appends rivals instead of replacing them.
    /// </summary>
    [ProtoMember(1)]
    public List<ChallengeTarget> targets { get; } = [];
}

/// <summary>An arena rival; also the profile shown of any other player.</summary>
[ProtoContract]
public sealed class ChallengeTarget : Extensible
{
    /// <summary>Sent back as <c>StartChallengeCS.targetId</c>.</summary>
    [ProtoMember(1)]
    public int id { get; set; }

    /// <summary>
    /// Separate from id above; a challenge must send id, not this value.
    /// </summary>
    [ProtoMember(2)]
    public int playerId { get; set; }

    /// <summary>
    /// The attribute keeps an empty name off the wire, and the initializer gives it back as an
    /// empty string when the field is absent. The two must agree.
    /// </summary>
    [ProtoMember(3), DefaultValue("")]
    public string name { get; set; } = "";

    [ProtoMember(4)]
    public int level { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string iconUrl { get; set; } = "";

    [ProtoMember(6)]
    public int iconFrame { get; set; }

    [ProtoMember(7)]
    public int fightingCapacity { get; set; }

    [ProtoMember(8)]
    public int ranking { get; set; }

    [ProtoMember(9)]
    public int arenaScore { get; set; }

    /// <summary>The score that a win brings.</summary>
    [ProtoMember(10)]
    public int winAddScore { get; set; }

    /// <summary>
    /// Stays null when the message has no formation, so check it before use; defCards, by contrast,
    /// is then just empty.
    /// </summary>
    [ProtoMember(11)]
    public Formation? formation { get; set; }

    /// <summary>The defence team.</summary>
    [ProtoMember(12)]
    public List<Card> defCards { get; } = [];

    [ProtoMember(13)]
    public int light { get; set; }

    [ProtoMember(14)]
    public int vipLevel { get; set; }

    [ProtoMember(15)]
    public int allianceId { get; set; }

    [ProtoMember(16), DefaultValue("")]
    public string allianceName { get; set; } = "";

    [ProtoMember(17)]
    public int loveNum { get; set; }

    [ProtoMember(18), DefaultValue("")]
    public string modelName { get; set; } = "";

    [ProtoMember(19)]
    public int pvpScore { get; set; }

    /// <summary>Species caught.</summary>
    [ProtoMember(20)]
    public int petsGetCount { get; set; }
}

/// <summary>Challenges a rival (1603).</summary>
[ProtoContract]
public sealed class StartChallengeCS : Extensible
{
    [ProtoMember(1)]
    public int targetId { get; set; }

    [ProtoMember(2)]
    public List<CardFightingCapacity> fights { get; } = [];
}

/// <summary>Reports an arena battle (1604).</summary>
[ProtoContract]
public sealed class EndChallengeCS : Extensible
{
    /// <summary>
    /// A loss is false and therefore not written; the receiver reads it from the field's absence.
    /// </summary>
    [ProtoMember(1)]
    public bool isWin { get; set; }

    [ProtoMember(2)]
    public int damageCount { get; set; }

    [ProtoMember(3)]
    public int roundCount { get; set; }

    /// <summary>
    /// The tags go from 3 to 5. Closing the gap would change the number under which the peer looks
    /// for this list.
    /// </summary>
    [ProtoMember(5)]
    public List<CurrCard> currCard { get; } = [];

    [ProtoMember(6)]
    public List<UsedItem> usedItem { get; } = [];
}

/// <summary>The grade, score and glory after an arena battle (1604).</summary>
[ProtoContract]
public sealed class EndChallengeSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int score { get; set; }

    /// <summary>
    /// Not required, unlike level and score, so a glory of 0 and one that was not sent look the
    /// same to the reader.
    /// </summary>
    [ProtoMember(3)]
    public int glory { get; set; }
}

/// <summary>Asks for past battles (1605).</summary>
[ProtoContract]
public sealed class GetBattleRecordsCS : Extensible
{
    /// <summary>1 is the arena.</summary>
    [ProtoMember(1)]
    public int type { get; set; }
}

/// <summary>Past battles (1605).</summary>
[ProtoContract]
public sealed class BattleRecordsSC : Extensible
{
    [ProtoMember(1)]
    public List<BattleRecord> records { get; } = [];
}

/// <summary>One past battle.</summary>
[ProtoContract]
public sealed class BattleRecord : Extensible
{
    [ProtoMember(1)]
    public long id { get; set; }

    [ProtoMember(2)]
    public long time { get; set; }

    /// <summary>
    /// Told from the attacker's side: true is a defeat for the player in defenderId.
    /// </summary>
    [ProtoMember(3)]
    public bool isAttackerWin { get; set; }

    /// <summary>
    /// Tags 11 to 15 describe the attacker and 21 to 25 repeat the same five members for the
    /// defender.
    /// </summary>
    [ProtoMember(11)]
    public int attackerId { get; set; }

    [ProtoMember(12), DefaultValue("")]
    public string attackerName { get; set; } = "";

    [ProtoMember(13)]
    public int attackerLevel { get; set; }

    [ProtoMember(14), DefaultValue("")]
    public string attackerIconUrl { get; set; } = "";

    [ProtoMember(15)]
    public int attackerIconFrame { get; set; }

    [ProtoMember(21)]
    public int defenderId { get; set; }

    [ProtoMember(22), DefaultValue("")]
    public string defenderName { get; set; } = "";

    [ProtoMember(23)]
    public int defenderLevel { get; set; }

    [ProtoMember(24), DefaultValue("")]
    public string defenderIconUrl { get; set; } = "";

    [ProtoMember(25)]
    public int defenderIconFrame { get; set; }

    /// <summary>
    /// Only the defender has this member; the attacker's block ends with the icon frame.
    /// </summary>
    [ProtoMember(26)]
    public int defenderVipLevel { get; set; }

    /// <summary>
    /// Tags 31 to 35 hold the score and the gains. A gain of 0 is omitted and decodes as 0 again.
    /// </summary>
    [ProtoMember(31)]
    public int score { get; set; }

    /// <summary>The change of score.</summary>
    [ProtoMember(32)]
    public int addScore { get; set; }

    [ProtoMember(33)]
    public int addGold { get; set; }

    [ProtoMember(34)]
    public int addMine { get; set; }

    [ProtoMember(35)]
    public int addKey { get; set; }
}
