namespace Fernreach.Client.World.Actors;

/// <summary>What the player is on the way to. It is taken up again when another scene has loaded.</summary>
public sealed class JxSeekInfo(JxMainPlayerController m_mainPlayer)
{
    private SeekInfoType m_seekType;
    private int m_seekId;
    private TaskData? m_taskData;
    private (SeekInfoType Type, int Id) _interrupted;

    /// <summary>The area in which the search is to go on; 0 for wherever the player comes.</summary>
    private int _nextArea;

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

    public void SetInfoType(SeekInfoType type, int seekId = 0) => (m_seekType, m_seekId, _nextArea) = (type, seekId, 0);

    /// <summary>Travels to where the search goes on, or to an open neighbour of it.</summary>
    /// <returns>Whether the player is on the way, or asked about it.</returns>
    public bool TravelTo(int areaId)
    {
        var store = JxSceneDataMgr.SharedInstance;
        store.targetAreaInfo = null;
        var isOnTheWay = JxSceneDataMgr.TransmitToTargetScene(areaId);
        _nextArea = store.targetAreaInfo?.m_id ?? areaId;
        return isOnTheWay;
    }

    /// <summary>Goes on with the search in another scene, unless the player has come to one of their own choice.</summary>
    public void GoOnIn(int sceneId)
    {
        if (_nextArea != 0 && _nextArea != sceneId)
            SetInfoType(SeekInfoType.None);
        ExecuteSeek();
    }

    [Unused]
    public void SetInfoType(TaskData taskData) => (m_seekType, m_seekId, m_taskData) = (SeekInfoType.Task, 0, taskData);

    /// <summary>Remembers what a scripted scene is about to stop a walking player from.</summary>
    public void Interrupt() =>
        _interrupted = m_mainPlayer.CheckState(CharacterState.PATHFINDING) ? (m_seekType, m_seekId) : default;

    /// <summary>Sets off again after a scene.</summary>
    public void TakeUpAgain()
    {
        if (_interrupted.Type == SeekInfoType.None)
            return;
        SetInfoType(_interrupted.Type, _interrupted.Id);
        _interrupted = default;
        ExecuteSeek();
    }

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
