namespace Fernreach.Client.Modes.Adventure;

/// <summary>One node of the adventure board at its present level.</summary>
public sealed record JxOneAdventureInfo(JxLocalCoorDinatesInfo Row, int m_Lv)
{
    /// <summary>Whether the node before it has been raised to the top.</summary>
    public bool m_CanActive { get; init; }

    public Vector3 m_Pos => JxUtils.ParseVector3(Row.m_Position);

    public int m_MaXLv => JxSceneDataMgr.SharedInstance.GetNodeMaxLv(Row.m_NodeAttributeId);

    /// <summary>The stars that the next level costs.</summary>
    public int m_Cost => LevelRow(m_Lv)?.m_Cost ?? 0;

    public bool IsMaxed => m_Lv >= m_MaXLv;

    /// <summary>The bonus at a level; that of level 0 is a preview of the first.</summary>
    public JxLocalAttributeInfo? BonusAt(int level) =>
        LevelRow(level) is { } row
            ? JxSceneDataMgr.SharedInstance.GetLocalAttributeInfo(row.m_NodeAttributeAddId)
            : null;

    private JxLocalNodeInfo? LevelRow(int level) =>
        JxSceneDataMgr.SharedInstance.GetLocalNodeInfo(Row.m_NodeAttributeId, level);
}
