/*
 * Ties the move rows together as one protobuf message, from which the lists are filled in place. A
 * kind without rows is therefore an empty list, not null.
 */
namespace Fernreach.Tables.Moves;

/// <summary>Root of the move table.</summary>
[ProtoContract]
public sealed partial class JxLocalSkillList : Extensible
{
    [ProtoMember(1)]
    public List<JxLocalActiveSkillInfo> m_activeSkillList { get; } = [];

    [ProtoMember(2)]
    public List<JxLocalPassiveSkillInfo> m_passiveSkillList { get; } = [];

    [ProtoMember(3)]
    public List<JxLocalCombineSkillInfo> m_combineSkillList { get; } = [];

    [ProtoMember(4)]
    public List<JxLocalBuffInfo> m_buffInfoList { get; } = [];

    [ProtoMember(5)]
    public List<JxLocalBuffContext> m_buffListIdContextList { get; } = [];

    /// <summary>
    /// A single message, unlike the lists around it, so it stays null when the data lacks field 6
    /// and needs a check before use.
    /// </summary>
    [ProtoMember(6)]
    public JxLocalFuryGenInfo? m_superKillFuryGenInfo { get; set; }

    [ProtoMember(7)]
    public List<JxLocalCombineSkillUpgradeInfo> m_combineSkillUpgradeList { get; } = [];

    [ProtoMember(8)]
    public List<JxLocalSkillUpgradeCondInfo> m_skillUpgradeCondList { get; } = [];

    [ProtoMember(9)]
    public List<JxLocalSkillUpgradeValue> m_skillUpgradeValueList { get; } = [];

    [ProtoMember(10)]
    public List<JxLocalZMoveInfo> m_zMoveInfoList { get; } = [];
}
