namespace Fernreach.Client.World.Scenes;

/// <summary>A check point as somewhere to jump to.</summary>
/// <param name="isWorld">Its marker is on the world map, not on the map of one scene.</param>
/// <param name="isOpen">Whether it was unlocked when this record was made.</param>
public sealed record JxTransmitInfo(JxLocalRBAreaInfo checkPointInfo, bool isWorld, bool isOpen)
{
    public static JxTransmitInfo Create(JxLocalRBAreaInfo checkPointInfo, bool isWorld) =>
        new(
            checkPointInfo,
            isWorld,
            JxSceneDataMgr.SharedInstance.IsContentCondition(checkPointInfo.m_unlockCondition) == null
        );

    public Vector3 GetCreatePoint() =>
        JxUtils.ParseVector3(
            isWorld ? checkPointInfo.m_worldMapCheckPointTransferPos : checkPointInfo.m_blockMapCheckPointTransferPos
        );

    public Vector3 GetTransmitPoint() => JxUtils.ParseVector3(checkPointInfo.m_checkPointTransferPos);

    /// <summary>The scene that holds the check point.</summary>
    public int GetAreaId() => checkPointInfo.m_worldId;

    public bool GetisWater() => checkPointInfo.m_isWaterPos;

    public string GetCheckPointName() => checkPointInfo.m_areaName;

    public int GetCheckPointId() => checkPointInfo.m_id;

    [Unused]
    public int GetUnLockConditionId() => checkPointInfo.m_unlockCondition;

    public JxLocalRBAreaInfo GetAreaInfo() => checkPointInfo;
}
