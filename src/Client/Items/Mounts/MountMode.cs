namespace Fernreach.Client.Items.Mounts;

/// <summary>A mount's table rows, joined with what the player has.</summary>
public class MountMode(JxMountInfo row)
{
    public readonly JxMountInfo v_MountInfo = row;
    public readonly JxMountConditionInfo v_ConditionInfo = JxPersonalityDataMgr.SharedInstance.GetMountConditionInfo(
        row.m_mountCondition
    ) ?? new();
    public readonly List<JxMountAttributeInfo> v_AttrInfoList =
        JxPersonalityDataMgr.SharedInstance.GetMountAttrInfosById(row.m_mountAttributeId);
    public readonly JxLocalCharacterInfo? v_LocalCardInfo = JxCharacterDataMgr.SharedInstance.GetLocalCharacter(
        row.m_petId
    );

    /// <summary>Null until the player owns the mount.</summary>
    public Mount? v_ServerMount;

    /// <summary>The level and id of the player's best creature of the mount's species; 0 without one.</summary>
    public int v_MaxLevel;
    public long v_CardId;
    public int v_handBookCount;
    public int v_pvpWinCount;

    public int Id => v_MountInfo.m_mountId;

    public bool IsRidden => v_ServerMount is { mounting: true };

    public UnlockKind Unlock => (UnlockKind)v_ConditionInfo.m_conditionType;

    public (int Id, int Need)[] Costs =>
        [
            (v_ConditionInfo.m_item1Cost, v_ConditionInfo.m_item1Number),
            (v_ConditionInfo.m_item2Cost, v_ConditionInfo.m_item2Number),
        ];
}
