/*
 * Drives an NPC through four states: idling, strolling, running and talking. OnCreate records the
 * home position, builds the state machine and sets the NPC up from its row; OnUpdate then steps
 * the machine. Entering the block trigger brings an alert, a run to the player and a talk, and
 * BackBasePos takes the NPC back to its routine. m_StopDistance, m_TargetPos and m_IsReturn
 * describe the current run and have to be set before the run state is entered, while the route
 * holds the stops for strolling.
 */
namespace Fernreach.Client.World.Npcs;

/// <summary>An NPC that a scene carries itself, on an object named by its id, rather than one that the layout places.</summary>
public partial class JxNpc : BaseGameEntity
{
    private const float m_MoveSpeed = 4,
        StrollSpeed = 1;
    private const float AtHome = 0.1f,
        AtStop = 0.05f,
        AtPlayer = 1.5f,
        OutOfEarshot = 3;
    private const float AlertLockSeconds = 30;

    private static readonly HookedState<JxNpc> JxNpc_IdleState = new(
        npc => npc.IdleStateEnter(),
        exit: npc => npc.IdleStateExit()
    );
    private static readonly HookedState<JxNpc> JxNpc_RunState = new(
        npc => npc.RunStateEnter(),
        npc => npc.RunStateExecute()
    );
    private static readonly HookedState<JxNpc> JxNpc_CruiseState = new(
        npc => npc.Play("walk", true),
        npc => npc.CruiseStateExecute()
    );
    private static readonly HookedState<JxNpc> JxNpc_DialogState = new(
        npc => npc.Play(JxAvatarMgr.Idle, true),
        npc => npc.DialogStateExecute()
    );

    protected BoxCollider? m_BlockTrigger;
    protected BoxCollider? m_SelfTrigger;

    private StateMachine<JxNpc> m_stateMachine = null!;
    private CruiseRoute _route = null!;
    private SceneObject? m_AvatarGo;
    private Vector3 m_BasePos;
    private Vector3 m_TargetPos;
    private float m_BaseDir;
    private float m_StopDistance = AtHome;
    /// <summary>
    /// Tells a run home, which ends in the usual routine, from a run to the player, which ends in a
    /// talk.
    /// </summary>
    private bool m_IsReturn;
    /// <summary>
    /// True from the alert until the run begins; it keeps the dialog state from ending during that
    /// wait if the player is out of earshot.
    /// </summary>
    private bool isBlock;

    public int NpcId { get; private set; }
    public JxLocalNpc? LocalNpcData { get; private set; }
    public ClipPlayer? NpcAnimation => m_AvatarGo?.Get<ClipPlayer>();

    [Unused]
    public SceneObject ShowPoint => Object.Find("ShowPoint") ?? new SceneObject("ShowPoint", Object);

    /// <summary>
    /// A new mode builds a new route around m_BasePos, so that must be set first, and a stop the
    /// NPC was heading for is forgotten.
    /// </summary>
    public CruiseMode CurrentCruiseMode
    {
        get;
        set => (field, _route) = (value, new(value, m_BasePos));
    }

    private NpcType? Type => (NpcType?)LocalNpcData?.m_type;
    /// <summary>
    /// With no row Type is null, which differs from NpcType_Battle, so the NPC counts as passed.
    /// </summary>
    private bool IsPassed => Type != NpcType.NpcType_Battle || JxInstanceDataMgr.SharedInstance.IsPassLevel(NpcId);

    [Unused]
    public SceneObject? CreateNpcAvatar(string avatarName)
    {
        // The name given to the model is the one by which InIt looks for it.
        if ((m_AvatarGo = JxAvatarMgr.SharedInstance.CreateAvatar(avatarName, 0, false)) is { } model)
            Placement.At(Vector3.Zero, Vector3.Up * 180).Apply(model, Object).Name = "NPC";
        return m_AvatarGo;
    }

    /// <summary>An NPC who is still to be beaten blocks the way; any other can be talked to.</summary>
    public virtual void ResetCollider()
    {
        // Once passed, the NPC can be touched and the way is open. Until then the way is blocked,
        // and touch works only with m_movieTouchNpc at 1.
        m_SelfTrigger?.Enabled = IsPassed || LocalNpcData?.m_movieTouchNpc == 1;
        m_BlockTrigger?.Enabled = !IsPassed;
    }

    [Unused]
    public void CloseCollider(bool isClose)
    {
        m_BlockTrigger?.Enabled = false;
        m_SelfTrigger?.Enabled = false;
        if (!isClose)
            ResetCollider();
    }

    [Unused]
    public void LookAtTarget(SceneObject target) => Face(target.Position);

    /// <summary>Somebody has entered the block trigger: the NPC cries out and runs up to them.</summary>
    [Unused]
    public void TargetEnter(SceneObject? target)
    {
        if (target == null)
            return;
        (m_TargetPos, isBlock) = (target.Position, true);
        JxInteractionController.Instance?.ShowInteractionBtn(
            ShowPoint,
            JxInteractionBase.InteractionType.TriggerEvent,
            null
        );
        JxLockScreenWindow.Create(AlertLockSeconds);
        // The dialog state has the NPC stand still for the second before the run; isBlock is
        // already set, so the state cannot end early.
        OnHandleDialog();
        JxSoundMgr.PlayBgMsc(BgMusicType.E_FIELD_APPEAR);
        CallLater(DelayMoveToTarget, 1);
    }

    public void OnHandleDialog() => m_stateMachine.ChangeState(JxNpc_DialogState);

    [Unused]
    public void OnHandleBacking()
    {
        JxSceneMgr.Instance?.PlayCurrentSceneBgmRes();
        BackBasePos();
    }

    protected override void OnCreate()
    {
        SetId();
        m_stateMachine = new(this);
        (m_BasePos, m_BaseDir) = (Object.Position, Object.LocalEulerAngles.Y);
        // Gives _route a value even for an NPC without a row, for whom InIt returns early.
        CurrentCruiseMode = CruiseMode.Normal;
        Messenger.Broadcast(JxMacro.CST_ROLE_CREATE, Object, JxSceneDataMgr.TargetType.Npc);
        this.WhileAlive.Add<int, TaskData>(JxMacro.CST_DISPATCH_TASK, OnHandleDisPatchTask);
        InIt();
    }

    protected override void OnUpdate() => m_stateMachine.SMUpdate();

    protected override void OnDestroy()
    {
        if (LocalNpcData != null)
            Messenger.Broadcast(JxMacro.CST_ROLE_DESTROY, Object, NpcId);
    }

    private void InIt()
    {
        m_AvatarGo = Object.Find("NPC");
        m_AvatarGo?.LocalEulerAngles = Vector3.Up * 180;
        // The object's name is the key: it yields the id by which the row and the tasks are found.
        NpcId = JxUtils.ParseInt(Object.Name);
        LocalNpcData = JxSceneDataMgr.SharedInstance.GetNpcInfo(NpcId);
        if (
            (m_BlockTrigger = Object.Find<BoxCollider>("npcsub") ?? Object.Parent?.Find<BoxCollider>("npcsub")) is
            { } block
        )
        {
            // The height grows from its present value, 2 becoming 3, so a second call would add 1
            // again; the width is fixed and the depth kept.
            block.Size = new(1.1f, block.Size.Y + 1, block.Size.Z);
            // It stays behind when the NPC moves.
            block.Object.Parent = Object.Parent;
        }
        m_SelfTrigger = Object.Get<BoxCollider>();
        m_SelfTrigger?.Size = new(2.5f, 5, 2.5f);
        if (LocalNpcData is not { } row)
            return;

        if (Type == NpcType.NpcType_Battle)
            ResetCollider();
        if (Type != NpcType.NpcType_Champion)
            ShowName(row.m_name);
        m_TaskDataList = JxTaskController.GetInstance().GetTaskDataByNpc(NpcId);
        // The final route has to be in place before idling starts, because IdleStateEnter chooses
        // its routine by it.
        CurrentCruiseMode = (CruiseMode)row.m_npcCruiseMode;
        m_stateMachine.SetCurrState(JxNpc_IdleState);
        Object.Layer = JxTagLayer.Layer_Map;
    }

    private void ShowName(string name)
    {
        var point = Object.Find("NameShowPoint")
            ?? new SceneObject("NameShowPoint", Object) { LocalPosition = Vector3.Up * 2.1f };
        JxShowNameController.ShowNpcName(name, point, IsPassed);
    }

    private void Play(string clip, bool loop) => JxGameEntityUtils.PlayAnimation(NpcAnimation, clip, 0.3f, loop, 1f);

    /// <summary>
    /// Levels the point to the NPC's own height, so that it turns without tilting.
    /// </summary>
    private void Face(Vector3 point) => Object.LookAt(point.WithY(Object.Position.Y));

    /// <returns>True once the NPC is within <paramref name="near"/> of the point.</returns>
    private bool Approach(Vector3 point, float speed, float near)
    {
        // Distance is measured before the step, so arrival is noticed on the call after the last
        // move. At speed 4 and a frame of 0.02 seconds a step is 0.08.
        if (Vector3.GroundDistance(Object.Position, point) <= near)
            return true;
        Face(point);
        Object.Position = Vector3.MoveTowards(Object.Position, point.WithY(Object.Position.Y), speed * Clock.Delta);
        return false;
    }

    private void IdleStateEnter() => StartRoutine(_route.Strolls ? SelectCruisePoint() : playerSpeact());

    private void IdleStateExit()
    {
        // Either routine may be running. Left alive, SelectCruisePoint would pull the NPC out of a
        // talk and into a stroll.
        StopRoutine(SelectCruisePoint);
        StopRoutine(playerSpeact);
    }

    private IEnumerator playerSpeact()
    {
        while (true)
        {
            Play(JxAvatarMgr.Idle, true);
            yield return Wait.Seconds(Rng.Range(8, 15));
            Play(JxAvatarMgr.Speact, false);
            yield return Wait.While(() => NpcAnimation?.IsPlaying(JxAvatarMgr.Speact) == true);
        }
    }

    private IEnumerator SelectCruisePoint()
    {
        // Linger ends only when a target stop is set, so the stroll that follows has somewhere to
        // go.
        yield return _route.Linger(Object, Play);
        m_stateMachine.ChangeState(JxNpc_CruiseState);
    }

    private void CruiseStateExecute()
    {
        // Without a target the stroll ends at once where the NPC stands, as when BackBasePos calls
        // for it during a rest at a stop.
        if (_route.m_TargetCruisePoint is { } stop && !Approach(stop.m_CruisePoint, StrollSpeed, AtStop))
            return;
        // Closes the last gap of up to 0.05; the stop has to be read before Arrive clears it.
        Object.Position = _route.m_TargetCruisePoint?.m_CruisePoint ?? Object.Position;
        _route.Arrive();
        m_stateMachine.ChangeState(JxNpc_IdleState);
    }

    private void DelayMoveToTarget()
    {
        JxInteractionController.Instance?.HideInteractionBtn(true);
        // The run aims at where the player stood on entering the trigger, and ends within 1.5 of
        // it.
        m_StopDistance = AtPlayer;
        m_stateMachine.ChangeState(JxNpc_RunState);
    }

    private void RunStateEnter()
    {
        isBlock = false;
        Play("run", true);
    }

    private void RunStateExecute()
    {
        if (!Approach(m_TargetPos, m_MoveSpeed, m_StopDistance))
            return;
        if (!m_IsReturn)
        {
            StartBlockEvent();
            return;
        }
        (Object.Position, m_IsReturn) = (m_TargetPos, false);
        // An NPC who does not stroll sends the player back only now, on reaching home.
        SendPlayerBack();
        Resume();
    }

    private void StartBlockEvent() => OnHandleDialog();

    /// <summary>The talk ends when the player walks off.</summary>
    private void DialogStateExecute()
    {
        // With no player controller the comparison is false, so the talk goes on.
        if (!isBlock && JxMainPlayerController.SharedInstance?.CheckTargetDistance(Object) > OutOfEarshot)
            Resume();
    }

    private void Resume()
    {
        // A stroller keeps the heading it has; with a stop still ahead it walks on, otherwise it
        // idles.
        if (!_route.Strolls)
            Object.LocalEulerAngles = Vector3.Up * m_BaseDir;
        m_stateMachine.ChangeState(_route.m_TargetCruisePoint != null ? JxNpc_CruiseState : JxNpc_IdleState);
    }

    private void BackBasePos()
    {
        m_BlockTrigger?.Enabled = true;
        (m_StopDistance, m_TargetPos, m_IsReturn) = (AtHome, m_BasePos, !_route.Strolls);
        // A standing NPC runs home first and sends the player back on arrival; a stroller takes up
        // its route again and sends the player back right away.
        m_stateMachine.ChangeState(m_IsReturn ? JxNpc_RunState : JxNpc_CruiseState);
        if (!m_IsReturn)
            SendPlayerBack();
    }

    private void SendPlayerBack()
    {
        // The map's stop direction decides; for any other value the heading is the one the NPC had
        // when it was created.
        var heading = RbMapDataMgr.GetNpcStopDir(NpcId) switch
        {
            EditorNPCDir.Up => 0,
            EditorNPCDir.Right => 90,
            EditorNPCDir.Down => 180,
            EditorNPCDir.Left => 270,
            _ => m_BaseDir,
        };
        Messenger.Broadcast(JxMacro.CST_BACK_DIR, heading);
    }
}
