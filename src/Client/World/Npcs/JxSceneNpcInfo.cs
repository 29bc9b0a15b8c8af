/*
 * Keeps one placed NPC's tasks and creates or parks its figure on demand. The constructor loads
 * the tasks and starts listening for task dispatches; each dispatch for this NPC is merged into
 * the list, refreshes the figure's task title if there is a figure, and is broadcast to the map.
 * CreateNpcEntity takes a figure from a pool or builds one, and ClearNpcEntity gives it back, so
 * the pair can run many times over one placement. Clear ends the task side only and leaves the
 * figure alone, so a full teardown calls ClearNpcEntity as well.
 */
namespace Fernreach.Client.World.Npcs;

/// <summary>An NPC that the layout places, whether or not its figure exists just now.</summary>
public sealed class JxSceneNpcInfo
{
    private readonly SceneObject m_createTriGo;
    private readonly RbMapNpcInfo m_mapNpcInfo;
    /// <summary>
    /// Handed to each figure that is created and edited in place by OnHandleDisPatchTask, so its
    /// order is kept: GetMapShowTaskData settles ties by position.
    /// </summary>
    private readonly List<TaskData> m_taskDataList;
    private readonly Vector3 m_basePos;
    private readonly BusListeners _listeners = new();
    private JxNpcControllerBase? npcController;

    public JxSceneNpcInfo(RbMapNpcInfo mapNpcInfo, JxLocalNpc npcInfo, SceneObject createGo)
    {
        (localNpcInfo, m_createTriGo, m_mapNpcInfo, m_basePos) = (npcInfo, createGo, mapNpcInfo, createGo.Position);
        // Has to be filled before the listener is added, because the handler merges into it.
        m_taskDataList = JxTaskController.GetInstance().GetTaskDataByNpc(npcInfo.m_id);
        _listeners.Add<int, TaskData>(JxMacro.CST_DISPATCH_TASK, OnHandleDisPatchTask);
    }

    public JxLocalNpc localNpcInfo { get; }

    /// <summary>
    /// Chosen from the placement's collider size alone, which is fixed, so a figure goes back to
    /// the same pool that it came from.
    /// </summary>
    private JxObjectPoolMgr.ObjectPoolType Pool =>
        RbMapDataMgr.PbVector3IsEmpty(m_mapNpcInfo.m_subColliderSize)
            ? JxObjectPoolMgr.ObjectPoolType.NormalNpc
            : JxObjectPoolMgr.ObjectPoolType.BlockNpc;

    /// <summary>The task whose mark an NPC shows: a story task to hand in, else one that is ready, else one on offer.</summary>
    public static TaskData? GetMapShowTaskData(List<TaskData>? tasks)
    {
        // A ready story task, or a story task of the Visit kind, ends the search at once.
        // Otherwise the choice is replaced by any ready task, and by an offer only while the
        // choice is not ready. For side tasks in the order running, on offer, ready, running, the
        // choice moves from the first to the second to the third and stays there. Among several
        // ready tasks the last one wins. A null or empty list gives null.
        TaskData? choice = null;
        foreach (
            var task in tasks?.Where(task => task.State is TaskState.TASK_STATE_RUN or TaskState.TASK_STATE_NOTRECEIVE)
                ?? []
        )
        {
            var isReady = JxTaskItem.CheckTaskComponent(task, isCheck: true);
            if (
                task.Kind == TaskKind.TASK_TYPE_MAIN
                && (isReady || JxTaskModel.Of(task)?.conditionType == TaskConditions.Visit)
            )
                return task;
            if (
                choice == null
                || isReady
                || (
                    task.State == TaskState.TASK_STATE_NOTRECEIVE
                    && !JxTaskItem.CheckTaskComponent(choice, isCheck: true)
                )
            )
                choice = task;
        }
        return choice;
    }

    /// <summary>Brings an NPC's list of unfinished tasks up to date with one task.</summary>
    public static void Merge(List<TaskData> tasks, TaskData task)
    {
        // A known task is replaced at its own index, which keeps the order; a new one goes to the
        // end. A completed task that was not held changes nothing.
        var index = tasks.FindIndex(held => held.id == task.id);
        if (task.State == TaskState.TASK_STATE_COMPLETE)
            tasks.RemoveAll(held => held.id == task.id);
        else if (index < 0)
            tasks.Add(task);
        else
            tasks[index] = task;
    }

    public int GetNpcId() => localNpcInfo.m_id;

    [Unused]
    public int GetNpcCheckPointId() => localNpcInfo.m_areaId;

    [Unused]
    public RbMapNpcInfo GetMapNpcInfo() => m_mapNpcInfo;

    public Vector3 GetBasePosition() => m_basePos;

    /// <summary>Marks the place for as long as the map stands, whether or not the figure is there.</summary>
    public SceneObject Placement => m_createTriGo;

    /// <summary>
    /// Passes through OrNull so that callers can rely on ?. and ?? when there is no figure.
    /// </summary>
    public JxNpcControllerBase? GetNpcController() => npcController.OrNull();

    /// <summary>The body while it exists, else the placement's marker.</summary>
    public SceneObject GetNpcPosition() => GetNpcController()?.NpcGo ?? m_createTriGo;

    public TaskData? GetTaskMapShow() => GetMapShowTaskData(m_taskDataList);

    public bool CheckSelf(int npcId) => localNpcInfo.m_id == npcId;

    public bool CheckSelf(string npcModeName) => localNpcInfo.m_NpcResName == npcModeName;

    /// <summary>
    /// Matches the marker as well as the body, since GetNpcPosition gives only the body while a
    /// figure exists.
    /// </summary>
    public bool CheckSelf(SceneObject? go) => go == m_createTriGo || go == GetNpcPosition();

    [Unused]
    public void ShowOrHideNpc(bool isShow) => GetNpcController()?.Object.SetActive(isShow);

    public void CreateNpcEntity()
    {
        // A second call while a figure exists does nothing, and so does a call while no held task
        // lets the NPC appear.
        if (npcController != null || !IsOnStage())
            return;
        if (JxObjectPoolMgr.GetInstance().GetObject(Pool) is { } parked)
        {
            parked.Parent = m_createTriGo;
            parked.SetActive(true);
            npcController = parked.Require<JxNpcControllerBase>();
            // A parked figure last served some other placement or an earlier visit, so it is given
            // this NPC's data and tasks anew.
            npcController.Reset(m_mapNpcInfo, localNpcInfo, m_taskDataList);
        }
        else
            npcController = JxCharacterControllerMgr.CreateNpcEntity(m_mapNpcInfo, m_createTriGo, m_taskDataList);
    }

    public void ClearNpcEntity()
    {
        if (GetNpcController() is not { } controller)
            return;
        JxObjectPoolMgr.GetInstance().SaveObject(Pool, controller.Object);
        controller.ClearState();
        npcController = null;
    }

    public void Clear()
    {
        m_taskDataList.Clear();
        _listeners.Clear();
    }

    /// <summary>Some NPCs appear only during certain tasks.</summary>
    private bool IsOnStage()
    {
        // An empty list of needed tasks means that the NPC is there at all times. If task 12 is
        // needed and only task 7 is held, the loop finds nothing and the count is 1, so the NPC
        // stays away.
        var needed = localNpcInfo.m_npcShowTaskList;
        foreach (var task in m_taskDataList)
            if (needed.Contains(task.taskId))
                return true;
        return needed.Count == 0;
    }

    private void OnHandleDisPatchTask(int targetId, TaskData taskData)
    {
        // The dispatch reaches each listening NPC, so those that are not meant drop it here.
        if (targetId != GetNpcId())
            return;
        // The merge comes first, because both the figure's title and the map's listeners are told
        // to look at the list afterwards.
        Merge(m_taskDataList, taskData);
        GetNpcController()?.CheckTaskTitleShow();
        Messenger.Broadcast(JxMacro.CST_MAP_SHOW_TASK_ITEM, this);
    }
}
