/*
 * Four flat protobuf-net records about invasions. Three carry m_inbreakId and hold no references
 * to each other, so their rows are joined by comparing that id.
 */
namespace Fernreach.Tables.World;

/// <summary>A kind of creature invasion.</summary>
[ProtoContract]
public sealed partial class JxLocalPetBreakSysInfo : Extensible
{
    [ProtoMember(1)]
    public int m_inbreakId { get; set; }

    [ProtoMember(2)]
    public int m_inBreakType { get; set; }

    [ProtoMember(3)]
    public int m_inbreakUnlockCondition { get; set; }
}

/// <summary>The level that opens an invasion.</summary>
[ProtoContract]
public sealed partial class JxLocalPetInbreakUnlockInfo : Extensible
{
    [ProtoMember(1)]
    public int m_inbreakId { get; set; }

    [ProtoMember(2)]
    public int m_needLv { get; set; }
}

/// <summary>An enemy of an invasion.</summary>
[ProtoContract]
public sealed partial class JxLocalPetBreakEnemyInfo : Extensible
{
    [ProtoMember(1)]
    public int m_inbreakId { get; set; }

    /// <summary>
    /// One enemy per row: an invasion with three enemies takes three rows with the same
    /// m_inbreakId.
    /// </summary>
    [ProtoMember(2)]
    public int m_enemyId { get; set; }
}

/// <summary>Limits of the invasion rewards.</summary>
[ProtoContract]
public sealed partial class JxLocalPetBreakRewardLitInfo : Extensible
{
    /// <summary>
    /// This record has no m_inbreakId, so its limits name no particular invasion.
    /// </summary>
    [ProtoMember(1)]
    public int m_epicMaxCount { get; set; }

    [ProtoMember(2)]
    public int m_storyMaxCount { get; set; }
}
