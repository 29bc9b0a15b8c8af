namespace Fernreach.Client.Modes.Adventure;

/// <summary>One node of the adventure board at its present level.</summary>
public sealed record JxOneAdventureInfo(JxLocalCoorDinatesInfo Row, int m_Lv)
{
    /// <summary>Whether the node before it has been raised to the top.</summary>
    public bool m_CanActive { get; init; }

    /// <summary>The area of the board that the node lies in.</summary>
    public int m_Id => Row.m_Id;
    public int m_NodeId => Row.m_NodeId;

    /// <summary>How many of the following nodes it is linked to.</summary>
    public int m_BranchNum => Row.m_Branch;
    public int m_AttributeId => Row.m_NodeAttributeId;
    public Vector3 m_Pos => JxUtils.ParseVector3(Row.m_Position);

    public int m_MaXLv => JxSceneDataMgr.SharedInstance.GetNodeMaxLv(m_AttributeId);

    /// <summary>The stars that the next level costs.</summary>
    public int m_Cost => LevelRow(m_Lv)?.m_Cost ?? 0;

    public bool IsMaxed => m_Lv >= m_MaXLv;

    /// <summary>The bonus at a level; that of level 0 is a preview of the first.</summary>
    public JxLocalAttributeInfo? BonusAt(int level) =>
        LevelRow(level) is { } row
            ? JxSceneDataMgr.SharedInstance.GetLocalAttributeInfo(row.m_NodeAttributeAddId)
            : null;

    /// <summary>Asks the server for its next level.</summary>
    public void Raise() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_CHECK_POINT_CHALLENGE_LEVELUP_1215,
            new CheckPointChallengeUpLevelCS { coordinatesId = m_Id, nodeId = m_NodeId }
        );

    private JxLocalNodeInfo? LevelRow(int level) =>
        JxSceneDataMgr.SharedInstance.GetLocalNodeInfo(m_AttributeId, level);
}
