namespace Fernreach.Client.World.Npcs;

/// <summary>Drives one person who is placed in the world. It sits on a holder, below which the body walks about.</summary>
public partial class JxNpcControllerBase : JxCharacterControllerBase
{
    public const int CST_SIMU_PVP_NPC_ID = 173000001,
        CST_PVP_LEAGUE_NPC_ID = 173000002,
        CST_ROYAL_PVP_NPC_ID = 173000003,
        CST_ROYAL_PVP_DEATH_MODE_NPC_ID = 173000004,
        CST_DOUBLE_PVP_NPC_ID = 173000005,
        CST_BALANCE_PVP_NPC_ID = 173000006,
        CST_DOJO_PVP_NPC_ID = 173000007;

    private const float RunSpeed = 4;
    private const float StrollSpeed = 0.5f;
    private const float Earshot = 3;

    protected JxLocalNpc m_localNpcInfo = null!;
    protected Vector3 m_basePos;
    protected Vector3 m_baseDir;
    protected CapsuleCollider? m_selfCollider;

    private List<TaskData> m_taskDataList = [];
    private CruiseRoute _route = new(CruiseMode.Normal, Vector3.Zero);

    /// <summary>The body.</summary>
    public SceneObject NpcGo { get; private set; } = null!;

    public CruiseMode CurrentCruiseMode
    {
        get;
        set
        {
            field = value;
            InitCruisePoint();
        }
    }

    protected static JxMainPlayerController? MainPlayer => JxMainPlayerController.SharedInstance;

    [Unused]
    public static bool IsPvpNpc(int npcId) => npcId is >= CST_SIMU_PVP_NPC_ID and <= CST_DOJO_PVP_NPC_ID;

    [Unused]
    public JxLocalNpc GetLocalNpcInfo() => m_localNpcInfo;

    public int GetNpcId() => m_localNpcInfo.m_id;

    [Unused]
    public int GetAreaId() => m_localNpcInfo.m_areaId;

    public virtual string GetNpcName() => m_localNpcInfo.m_name;

    public NpcType GetNpcType() => (NpcType)m_localNpcInfo.m_type;

    public int GetFuncType() => m_localNpcInfo.m_funcType;

    [Unused]
    public bool GetIsBlock() => this is JxBlockNpcController;

    /// <summary>The heading of a camera that looks the NPC in the face.</summary>
    [Unused]
    public float GetCameraRotateGo() => NpcGo.EulerAngles.Y + 180;

    public void Init(JxLocalNpc npcInfo, SceneObject? npcParent, List<TaskData> taskList)
    {
        (m_localNpcInfo, m_taskDataList, NpcGo) = (npcInfo, taskList, npcParent ?? Object);
        m_characterAgent = NpcGo.Get<NavAgent>();
        m_topShowPoint.AttachTo(NpcGo);
        m_avatarGo.OrNull()?.Destroy();
        // A tower opponent looks like the player it stands for, who is known only later.
        if (GetNpcType() != NpcType.NpcType_Champion)
            CreateAvatar(npcInfo.m_NpcResName, NpcGo, 1);
        if ((m_selfCollider = Object.GetInChildren<CapsuleCollider>()) is { } volume)
            (volume.Height, volume.Radius, volume.IsTrigger, volume.Center) = (2, 1, true, Vector3.Up);
        ChangeLayer(PlayerType.NormalNpc);
        SetTitleShowPoint();
        StartRoutine(InitNavmesh);
    }

    /// <summary>Turns a controller from the pool into another NPC.</summary>
    public virtual void Reset(RbMapNpcInfo mapNpcInfo, JxLocalNpc npcInfo, List<TaskData> taskList)
    {
        (m_localNpcInfo, m_taskDataList, Object.Name) = (npcInfo, taskList, $"{npcInfo.m_id}");
        Object.ResetTransform();
        NpcGo.ResetTransform();
        CreateAvatar(npcInfo.m_NpcResName, NpcGo, 1);
        ChangeLayer(PlayerType.NormalNpc);
        OnReset(mapNpcInfo);
        GetNameController?.Object.Layer = JxTagLayer.Layer_UI;
        SetTitleShowPoint();
        StartRoutine(InitNavmesh);
        CheckTaskTitleShow();
        SettleAtHome();
    }

    /// <summary>Readies the controller for the pool.</summary>
    public virtual void ClearState()
    {
        StopIdling();
        _route.m_TargetCruisePoint = null;
        SwitchState(CharacterState.BATTLE);
        ParkAgent();
        m_avatarGo.OrNull()?.Destroy();
    }

    /// <param name="isPass">False gives the name the colour of somebody who is still to be beaten.</param>
    public virtual void ShowName(bool isPass)
    {
        if (GetNameController is { } plate)
        {
            plate.InitNpcName(GetNpcName(), isPass);
            return;
        }
        m_titleController = JxShowNameController.ShowNpcName(GetNpcName(), m_topShowPoint, isPass);
        CheckTaskTitleShow();
    }

    /// <summary>Shows the mark of the most pressing task.</summary>
    public void CheckTaskTitleShow() =>
        GetNameController?.ShowInteractionOne(
            JxShowNameController.GetInteractionType(JxSceneNpcInfo.GetMapShowTaskData(m_taskDataList)),
            OnClickTaskMark,
            isHide: false,
            autoHide: false
        );

    /// <summary>From now on a click reaches the plate's buttons, and a talk leaves it in view.</summary>
    public void BringPlateForward()
    {
        if (GetNameController is { } plate)
            JxCommon.ChangedAllChildrenLayer(plate.Object, JxTagLayer.Layer_Npc, JxTagLayer.InteractiveTitle);
    }

    public void InitCruisePoint()
    {
        _route = new(CurrentCruiseMode, m_basePos);
        PlayAnimation(IdleClip, true);
    }

    public void SwitchIdle() => SwitchState(CharacterState.IDLE);

    /// <summary>Plays a talking clip, and returns the seconds after which to idle again.</summary>
    public float PlayInteraction()
    {
        const float Blend = 0.2f,
            UsualSeconds = 2;
        var clip = GetNpcType() == NpcType.NpcType_Champion ? JxAvatarMgr.Speact : $"interact_{Rng.Range(1, 3)}";
        PlayAnimation(clip, false);
        return m_characterAnimation.OrNull()?[clip]?.Length - Blend ?? UsualSeconds;
    }

    public override void LookAtTargetPoint(Vector3 targetPoint)
    {
        if (CheckTargetDistance(targetPoint) > 0)
            NpcGo.LookAt(targetPoint.WithY(NpcGo.Position.Y));
    }

    public override float CheckTargetDistance(Vector3 targetPos) => Distance(targetPos.XZ, NpcGo.Position);

    /// <summary>Lets a kind of NPC read its share of the placement when it is reused.</summary>
    protected virtual void OnReset(RbMapNpcInfo mapNpcInfo) { }

    protected override void OnStart()
    {
        MoveSpeed = m_defaultSpeed = RunSpeed;
        SettleAtHome();
    }

    protected override void IdleStateEnter()
    {
        if (_route.Strolls)
            StartRoutine(SelectCruisePoint);
        else
            StartSpeact();
    }

    protected override void IdleStateExit() => StopIdling();

    protected override void CruiseStateEnter()
    {
        (m_pathReadyFinsh, m_moveStopDistance, MoveSpeed) = (false, PointStopDistance, StrollSpeed);
        m_characterAgent?.Enabled = true;
        if (_route.m_TargetCruisePoint is not { } stop || m_characterAgent?.SetDestination(stop.m_CruisePoint) != true)
            _route.m_TargetCruisePoint = null;
    }

    protected override void CruiseStateExecute()
    {
        if (_route.m_TargetCruisePoint != null && !PathFindingMove())
            return;
        _route.Arrive();
        SwitchIdle();
    }

    protected override void CruiseStateExit() => MoveSpeed = m_defaultSpeed;

    protected override void OnPlayerMoveAnim() =>
        PlayAnimation(CheckState(CharacterState.CRUISE) ? "walk" : RunClip, true);

    protected override void PathFindingStateExecute()
    {
        base.PathFindingStateExecute();
        if (!CheckState(CharacterState.PATHFINDING) || !PathFindingMove())
            return;
        StopMove();
        OnArrived();
    }

    /// <summary>A run to a target has ended.</summary>
    protected virtual void OnArrived() { }

    /// <summary>The mark takes the talk button's place, so it talks too; from afar it leads the player over.</summary>
    private void OnClickTaskMark()
    {
        if (CheckTargetDistance(MainPlayer?.Object) <= Earshot)
            OnClickNpc(NpcGo);
        else
            MainPlayer?.MoveToTarget(NpcGo);
    }

    private void SettleAtHome()
    {
        m_basePos = (GetNpcType() == NpcType.NpcType_Champion ? NpcGo : Object.Parent ?? Object).Position;
        m_baseDir = NpcGo.LocalEulerAngles;
        CurrentCruiseMode = (CruiseMode)m_localNpcInfo.m_npcCruiseMode;
        SwitchIdle();
    }

    private void StopIdling()
    {
        StopSpeact();
        StopRoutine(SelectCruisePoint);
    }

    private IEnumerator SelectCruisePoint()
    {
        yield return _route.Linger(NpcGo, PlayAnimation);
        SwitchState(CharacterState.CRUISE);
    }
}
