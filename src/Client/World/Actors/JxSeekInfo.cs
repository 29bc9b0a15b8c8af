namespace Fernreach.Client.World.Actors;

/// <summary>What the player is on the way to. It is taken up again when another scene has loaded.</summary>
public sealed class JxSeekInfo(JxMainPlayerController m_mainPlayer)
{
    private SeekInfoType m_seekType;
    private int m_seekId;
    private TaskData? m_taskData;

    public enum SeekInfoType
    {
        None,
        Task,
        Grass,
        InteractiveObject,
        Emeny,
        Npc,
    }

    public SeekInfoType GetCurrentType() => m_seekType;

    public int GetCurrentSeekId() => m_seekId;

    public void SetInfoType(SeekInfoType type, int seekId = 0) => (m_seekType, m_seekId) = (type, seekId);

    public void SetInfoType(TaskData taskData) => (m_seekType, m_taskData) = (SeekInfoType.Task, taskData);

    /// <returns>Whether the player has set off.</returns>
    public bool ExecuteSeek() =>
        m_seekType switch
        {
            SeekInfoType.Task => m_mainPlayer.TaskPathFinding(m_taskData),
            SeekInfoType.Grass => m_mainPlayer.MoveToGrassArea(m_seekId, null),
            SeekInfoType.InteractiveObject => m_mainPlayer.MoveToInteractiveObject(0, m_seekId, null),
            SeekInfoType.Emeny => m_mainPlayer.MoveToTarget(m_seekId),
            SeekInfoType.Npc => m_mainPlayer.SeekNpc(m_seekId, false),
            _ => false,
        };
}
