/*
 * Leads the player to an NPC, a grass area, an enemy or an object, in this scene or another. Seeks
 * that may cross scenes ask MayGo, record the goal in m_seekInfo, and then either walk with
 * MoveToTarget or leave through TravelTo; after loading, m_seekInfo takes the goal up again.
 * PathFindingStateExecute drives the walk until PathFindingMove reports its end, and EndWalk then
 * touches the target, collects it or walks on. followTarget is held apart from the goal, so
 * ExitNavMesh leaves it alone. TaskPathFinding chooses among these routes for a task.
 */
using SeekInfoType = Fernreach.Client.World.Actors.JxSeekInfo.SeekInfoType;

namespace Fernreach.Client.World.Actors;

// Guided walks, also into other scenes. Each method says whether it started anything: a walk, a journey or a question.
public sealed partial class JxMainPlayerController
{
    /// <summary>The keeper of the bounty board.</summary>
    public const int CST_WANTED_TASK_NPC_ID = 119800003;

    private const float SpeedUpDelay = 1f;

    /// <summary>From this distance on, a walk to an NPC aims at its figure.</summary>
    private const float HomingDistance = 5f;

    /// <summary>Kept here for the mini map, which is made anew in every scene.</summary>
    public bool m_isShowBackToLastPosBtn;

    // The spot that was left for a PvP NPC.
    private int m_pvpTransmitSceneId,
        m_pvpTransmitCheckPoint;
    private Vector3 m_pvpTransmitPos;
    private float m_pvpTransmitDir;
    /// <summary>
    /// Goes back into m_IsTpWater on the return, so that the player arrives afloat or on foot as
    /// they left.
    /// </summary>
    private bool m_pvpSurfingType;

    /// <summary>Where the player has been offered to be taken.</summary>
    private int m_TargetCheckPoint;

    /// <summary>
    /// The agent keeps walking. EndWalk then finds no target and merely stops the player.
    /// </summary>
    public void F_SetFollowTargetNull() => followTarget = null;

    public void SetNoneSeekType() => m_seekInfo.SetInfoType(SeekInfoType.None);

    /// <summary>Stops the player for a scripted scene.</summary>
    public void PauseForScene()
    {
        // Has to precede StopMove, whose ExitNavMesh sets the seek to None and would leave nothing
        // for TakeUpAgain.
        m_seekInfo.Interrupt();
        // Else the scene's own walk would end at whoever they were on the way to.
        followTarget = null;
        StopMove(CharacterState.IDLE);
    }

    /// <summary>A scene is over, and a walk that it interrupted goes on.</summary>
    public void GoOnAfterScene()
    {
        F_SetJotickState(false);
        m_seekInfo.TakeUpAgain();
    }

    /// <summary>Gives up what is sought, unless the player is on the way to another scene.</summary>
    public void ExitNavMesh()
    {
        // During a journey the goal must survive, since OnHandleSwitchSceneFinish continues it
        // through GoOnIn.
        if (!CheckState(CharacterState.TRANSMIT))
            SetNoneSeekType();
    }

    /// <param name="isSeekPvpNpc">Remembers this spot for <see cref="BackToLastPos"/>.</param>
    public bool SeekNpc(int targetNpcId, bool isSeekPvpNpc = false)
    {
        if (!MayGo())
            return false;
        // Recorded before the lookup below, because TravelTo is given only an area and not what is
        // sought there.
        m_seekInfo.SetInfoType(SeekInfoType.Npc, targetNpcId);
        if (isSeekPvpNpc)
        {
            (m_pvpTransmitSceneId, m_pvpTransmitCheckPoint) = (
                JxSceneDataMgr.currentSceneId,
                JxSceneDataMgr.currentCheckPointId
            );
            (m_pvpTransmitPos, m_pvpTransmitDir, m_pvpSurfingType) = (
                Object.Position,
                GetCurrDirection().Y,
                m_IsTpWater
            );
            Messenger.Broadcast(JxMacro.E_SEEK_TO_PVP_NPC, targetNpcId, true);
        }
        // An NPC who is not in this scene is sought in the area that their table row names.
        // Without a row there is nowhere to go.
        if (JxSceneMgr.Instance?.GetSceneNpcInfo(targetNpcId) is not { } npc)
            return Store.GetNpcInfo(targetNpcId) is { } row && m_seekInfo.TravelTo(row.m_areaId);
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL);
        return MoveToTarget(npc.GetNpcPosition());
    }

    [Unused]
    public bool SeekRewardTaskNpc() => SeekNpc(CST_WANTED_TASK_NPC_ID);

    [Unused]
    public bool SeekTransmit(JxLocalRBAreaInfo areaInfo) => JxSceneMgr.Instance?.SeekTransmit(areaInfo) == true;

    public void BackToLastPos()
    {
        // Both ids start at 0, so nothing happens until SeekNpc has remembered a spot.
        if (m_pvpTransmitSceneId <= 0 || m_pvpTransmitCheckPoint <= 0)
            return;
        SetNoneSeekType();
        // Must be set before SetPosition: ResetPosition compares it with IsSurfing and requests a
        // change when they differ.
        m_IsTpWater = m_pvpSurfingType;
        if (Store.IsCurScene(m_pvpTransmitSceneId))
        {
            SetPosition(m_pvpTransmitPos, m_pvpTransmitDir);
            // After a journey OnHandleSwitchSceneFinish makes this call instead.
            EndWayBack();
        }
        else
            JxSceneDataMgr.SendTransmitMessage(
                m_pvpTransmitSceneId,
                m_pvpTransmitPos,
                m_pvpTransmitCheckPoint,
                m_pvpSurfingType
            );
    }

    /// <summary>The way back is offered until the player is there: a journey may be refused.</summary>
    private void EndWayBack()
    {
        // The broadcast depends on the flag and so comes before the flag is cleared. If the spot
        // was left in scene 12, the flag stays set in scene 30, and back in 12 the listeners are
        // told and it is cleared.
        if (m_isShowBackToLastPosBtn && Store.IsCurScene(m_pvpTransmitSceneId))
            Messenger.Broadcast(JxMacro.E_SEEK_TO_PVP_NPC, 0, false);
        m_isShowBackToLastPosBtn &= !Store.IsCurScene(m_pvpTransmitSceneId);
    }

    /// <summary>
    /// False does not have to mean failure: a task completed on the spot, or one that opened its
    /// own target, also gives false. The old seek is then dropped and the task controller is not
    /// closed.
    /// </summary>
    public bool TaskPathFinding(TaskData? data)
    {
        var hasStarted = PathFinding(data);
        if (hasStarted)
            JxTaskController.GetInstance().Close();
        else
            ExitNavMesh();
        return hasStarted;
    }

    public bool PathFindingToGrassArea(int grassId) =>
        Store.GetCheckPointInfoByGrassId(grassId) is { } area && MoveToGrassArea(grassId, area);

    public bool MoveToAppearGrassArea(int enemyId) => MoveToGrassArea(Store.GetEnemyGrassId(enemyId), null);

    public bool MoveToGrassArea(int grassAreaId, JxLocalRBAreaInfo? checkPointInfo)
    {
        if (!MayGo())
            return false;
        m_seekInfo.SetInfoType(SeekInfoType.Grass, grassAreaId);
        if (JxSceneMgr.Instance?.GetGrassArea(grassAreaId) is not { } grass)
            return (checkPointInfo ?? Store.GetCheckPointInfoByGrassId(grassAreaId)) is { } area
                && m_seekInfo.TravelTo(area.m_id);
        var hasStarted = MoveToTarget(grass);
        // TriggerGrassArea announces the arrival on entering. Who already stands in the area does
        // not enter it, so the announcement is started here and waits for the walk to end.
        if (CheckInGrass(grassAreaId))
            StartRoutine(SayArrived);
        return hasStarted;
    }

    /// <param name="enemyId">The server's id, or that of the table row.</param>
    public bool MoveToTarget(int enemyId) => WalkUpTo(JxSceneMgr.Instance?.GetEnemyById(enemyId)?.Object);

    public bool MoveToGulidWarTarget(int enemyId) => WalkUpTo(JxSceneMgr.Instance?.GetGulidEnemyById(enemyId)?.Object);

    [Unused]
    public bool MoveToTarget(Enemy enemy) => SeekEnemy(enemy.id, Store.GetCheckPointInfo(enemy.posDesc), MoveToTarget);

    [Unused]
    public bool MoveToGulidWarTarget(Enemy enemy, int pointId) =>
        SeekEnemy(enemy.id, Store.GetAreaInfo(pointId), MoveToGulidWarTarget);

    public bool MoveToInteractiveObject(int checkPointId, int id, SceneObject? interactiveObj)
    {
        if (!MayGo())
            return false;
        m_seekInfo.SetInfoType(SeekInfoType.InteractiveObject, id);
        return (interactiveObj ?? JxSceneMgr.Instance?.GetInteractiveObject(id)) is { } target
            ? MoveToTarget(target)
            : m_seekInfo.TravelTo(checkPointId);
    }

    protected override void PathFindingStateEnter()
    {
        base.PathFindingStateEnter();
        isMove = true;
        Messenger.Broadcast(JxMacro.E_ENTER_PATHFIND_STATE);
    }

    protected override void PathFindingStateExecute()
    {
        // The agent is off while the surfing creature is being fetched.
        if (m_characterAgent is not { Enabled: true } agent)
            return;
        SurfingMgr.GetInstance().F_CheckSurfing(this);
        // F_CheckSurfing may just have turned the agent off, and a step now would use a path that
        // is on hold.
        if (!agent.Enabled)
            return;
        // Asked before the base class takes its step, so the player halts in front of the barrier.
        if (BarrierAhead() is { } barrier)
        {
            StopAtBarrier(barrier);
            return;
        }
        base.PathFindingStateExecute();
        m_newPos = Object.Position;
        if (!m_haveCheckedSpeedUp)
        {
            m_haveCheckedSpeedUp = true;
            CallLater(PathFindingSpeedUpProc, SpeedUpDelay);
        }
        // The steps above may have left the state already, and then the walk must not be ended a
        // second time.
        if (CheckState(CharacterState.PATHFINDING) && PathFindingMove())
            EndWalk(agent.Destination);
    }

    protected override void PathFindingStateExit()
    {
        base.PathFindingStateExit();
        // A walk shorter than SpeedUpDelay leaves the call pending, and it would otherwise speed
        // up a player who has stopped.
        CancelCall(PathFindingSpeedUpProc);
        isMove = false;
    }

    protected override void PathFindingSpeedUpProc()
    {
        if (!Store.IsCurAreaType(AreaType.SceneType_Duplicate))
            base.PathFindingSpeedUpProc();
    }

    protected override void OnCheckDistance()
    {
        if (
            followTarget is not { } target
            || CheckTargetDistance(target) > HomingDistance
            || JxSceneMgr.Instance?.GetSceneNpcInfo(target) is not { } npc
        )
            return;
        m_followTarget = npc.GetNpcPosition();
        // Runs repeatedly on the last stretch, so a new path is asked for only when the figure is
        // somewhere other than the current destination.
        if (m_characterAgent!.Destination != m_followTarget.Position)
            m_characterAgent.SetDestination(m_followTarget.Position);
    }

    protected override void OnMoveToTarget()
    {
        ExitNavMesh();
        if (followTarget is { } target)
            Touch(target);
    }

    private bool WalkUpTo(SceneObject? target)
    {
        // The target is tested first, so that a party member hears about the leader only when
        // there was something to walk to.
        if (target == null || !MayGo())
            return false;
        // A walk to something at hand replaces the recorded goal, which could otherwise be resumed
        // in a later scene.
        ExitNavMesh();
        return MoveToTarget(target);
    }

    /// <param name="aim">Where the walk was meant to end.</param>
    private void EndWalk(Vector3 aim)
    {
        // Kept in a local because followTarget is cleared before the touch. With a stop distance
        // of 2, a player who reached the aim at x = 10 while the target went to x = 14 is 4 away
        // and walks again. If the target stayed at 10 and the path ended at x = 6, the distance is
        // also 4, but the walk ends there, and 4 is still near enough for a touch.
        var target = followTarget;

        // Only a target that has moved is worth another walk: one out of reach would be chased for ever.
        if (
            target != null
            && target.Position != aim
            && CheckTargetDistance(target) > m_moveStopDistance
            && MoveToTarget(target)
        )
            return;
        followTarget = null;
        StopMove(CharacterState.IDLE);
        if (target == null || CheckTargetDistance(target) > HomingDistance)
            return;
        if (target.Tag == JxTagLayer.InteractiveObject)
        {
            isPickItem = true;
            // Sets followTarget anew, which the progress bar's callback needs to know what was
            // collected.
            F_PickUpTaskItem(target);
        }
        // The dungeon's map leads there, and stays open until the talk begins.
        else if (Attention.HasWindow && JxDupMapWindow.Instance == null)
            Attention.Run(static () => Attention.HasWindow ? "a window" : null, () => TouchIfStillThere(target));
        else
            Touch(target);
    }

    /// <summary>What the player was led to has waited until they closed what they opened on the way.</summary>
    private void TouchIfStillThere(SceneObject target)
    {
        // Any amount of time may have passed, so everything is asked again: both must still exist,
        // and the player must stand still within HomingDistance.
        if (this != null && target != null && !isMove && CheckTargetDistance(target) <= HomingDistance)
            Touch(target);
    }

    /// <summary>
    /// In the enemy's own scene the walk starts at once. Elsewhere the area's lock condition has to
    /// be met before the seek is recorded, so a closed area leaves the present goal as it was.
    /// </summary>
    private bool SeekEnemy(int enemyId, JxLocalRBAreaInfo? area, Func<int, bool> walk) =>
        area != null
        && (
            Store.IsCurScene(area.m_id)
                ? walk(enemyId)
                : JxSceneDataMgr.ShowLockConditionTips(area) && TravelToEnemy(enemyId, area.m_id)
        );

    private bool TravelToEnemy(int enemyId, int areaId)
    {
        if (!MayGo())
            return false;
        m_seekInfo.SetInfoType(SeekInfoType.Emeny, enemyId);
        return m_seekInfo.TravelTo(areaId);
    }

    private bool PathFinding(TaskData? data)
    {
        if (data == null || JxTaskModel.Of(data) is not { } task)
            return false;
        var tasks = JxTaskController.GetInstance();
        if (data.State == TaskState.TASK_STATE_NOTRECEIVE && task.completeNpc != 0)
            return SeekNpcForTask(task, task.completeNpc);
        if (JxTaskItem.CheckTaskComponent(data, true))
        {
            if (task.completeNpc != 0)
                return SeekNpcForTask(task, task.completeNpc);
            tasks.CompleteAllLike(data);
            return false;
        }
        // The order from here on decides what conditionArgs means. A value of 7 is enemy 7 for a
        // mythical animal task, else NPC 7 if the table has such a row, and only then, for a Visit
        // task, interactive object 7.
        if (task.IsMythicalAnimalTask())
            return JxSceneDataMgr.CheckCheckPointInScene(task.questBlockId)
                ? MoveToTarget(task.conditionArgs)
                : TravelToEnemy(task.conditionArgs, task.questBlockId);
        if (Store.GetNpcInfo(task.conditionArgs) != null)
            return SeekNpcForTask(task, task.conditionArgs);
        if (task.conditionType == TaskConditions.Visit)
            return MoveToInteractiveObject(task.questBlockId, task.conditionArgs, null);
        if (Store.GetCheckPointInfoByGrassId(task.conditionArgs2) is { } area)
        {
            // MoveToGrassArea asks this too, but its false would let a party member fall through
            // to the jump or hint below.
            if (!MayGo())
                return false;
            if (MoveToGrassArea(task.conditionArgs2, area))
                return true;
        }
        if (
            !JxTaskController.JumpToTaskTarget(task)
            && JxStoryChatDataMgr.SharedInstance.GetContent(task.questTips) is { Length: > 0 } hint
        )
            JxPopupWindow.ShowPopupWindow(hint);
        return false;
    }

    /// <summary>
    /// A moveId of 0 makes this an ordinary NPC seek. Otherwise the check point must be unlocked,
    /// and within this scene the distance decides: with task.distance at 30, an NPC 20 away is
    /// walked to, while for one 45 away the player is asked whether to be moved there.
    /// </summary>
    private bool SeekNpcForTask(JxTaskModel task, int npcId)
    {
        if (task.moveId == 0)
            return SeekNpc(npcId);
        if (!MayGo())
            return false;
        if (!JxSceneDataMgr.ShowLockConditionForCheckPoint(task.moveId))
            return false;
        if (!JxSceneDataMgr.CheckCheckPointInScene(task.moveId))
        {
            // The seek waits for whatever brings the player there.
            if (Store.GetNpcInfo(npcId) == null)
                return false;
            m_seekInfo.SetInfoType(SeekInfoType.Npc, npcId);
            // Nothing moves yet, but false would make TaskPathFinding drop the goal just recorded.
            return true;
        }
        if (JxSceneMgr.Instance?.GetSceneNpcInfo(npcId) is not { } npc)
            return false;
        if (CheckTargetDistance(npc.GetBasePosition()) <= task.distance)
            return MoveToTarget(npc.GetNpcPosition());
        // Held in a field because ConfirmTransfer takes no argument and runs only once the
        // question is answered.
        m_TargetCheckPoint = task.moveId;
        JxQueryWindow.ShowQueryWindow(
            Localization.Get("TRANSMIT"),
            JxSceneDataMgr.QuestionAbout(Store.GetAreaInfo(m_TargetCheckPoint)),
            Localization.Get("TRANSMIT"),
            null,
            ConfirmTransfer,
            CancelTransfer
        );
        return true;
    }

    private void ConfirmTransfer() => JxSceneMgr.Instance?.PlayerResetPos(m_TargetCheckPoint);

    private void CancelTransfer() => ExitNavMesh();
}
