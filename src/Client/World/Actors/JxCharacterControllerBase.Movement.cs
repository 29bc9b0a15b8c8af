namespace Fernreach.Client.World.Actors;

// Walking along paths. The agent is on only during a walk, and every distance ignores height.
public partial class JxCharacterControllerBase
{
    protected const float PointStopDistance = 0.1f,
        TargetStopDistance = 1.5f;

    /// <summary>A target this near needs no walk.</summary>
    private const float TargetReach = 1f;

    /// <summary>The factor on the pace of long walks, which all actors share.</summary>
    public static float m_speedUpRate = 1f;

    protected NavAgent? m_characterAgent;
    protected float m_defaultSpeed = JxSceneDataMgr.playerMoveSpeed;
    protected float m_moveSpeed = JxSceneDataMgr.playerMoveSpeed;
    protected float m_moveStopDistance = 1f;

    /// <summary>How far a follower may fall behind.</summary>
    protected float m_maxRange = 8f;
    protected float m_checkDistance;
    protected SceneObject? m_followTarget;
    protected bool m_pathReadyFinsh;
    protected bool m_haveCheckedSpeedUp;
    protected Callback? m_MoveToCallback;

    private float m_lastMoveSpeed;

    public float MoveSpeed
    {
        get => m_moveSpeed;
        set
        {
            // A speed saved earlier is out of date now, and must not come back when the walk ends.
            (m_moveSpeed, m_lastMoveSpeed) = (value, 0);
            m_characterAgent?.Speed = value;
        }
    }

    public SceneObject? followTarget
    {
        get => m_followTarget.OrNull();
        set => m_followTarget = value;
    }

    public static float Distance(Vector2 target, Vector3 other) => Vector2.Distance(target, other.XZ);

    [Unused]
    public void SetMoveSpeed(float speed) => MoveSpeed = speed;

    public virtual float CheckTargetDistance(Vector3 targetPos) => Distance(targetPos.XZ, Object.Position);

    public float CheckTargetDistance(SceneObject? target) => target == null ? 0 : CheckTargetDistance(target.Position);

    public virtual void LookAtTargetPoint(Vector3 targetPoint)
    {
        if ((targetPoint - Object.Position).WithY(0).Normalized is var way && way != Vector3.Zero)
            Object.Rotation = Quaternion.LookRotation(way);
    }

    public void LookAtTarget(SceneObject target) => LookAtTargetPoint(target.Position);

    public Vector3 GetCurrDirection() => Object.LocalEulerAngles;

    public void SetCurrDirection(Vector3 angles) => Object.LocalEulerAngles = angles;

    public void SetAgentDirection(Vector3 angles) => m_characterAgent?.Object.LocalEulerAngles = angles;

    /// <summary>Leaves the agent on if the path that it has is complete, and off otherwise.</summary>
    public bool CheckCanMoveToTarget() =>
        m_characterAgent != null && (m_characterAgent.Enabled = m_characterAgent.Status == PathStatus.Complete);

    /// <returns>Whether a walk has started.</returns>
    public bool MoveToTarget(Vector3 targetPos, bool isBack = false)
    {
        if (CheckTargetDistance(targetPos) < PointStopDistance)
        {
            OnMoveToTarget();
            return false;
        }
        if (!(isBack || CanMove()) || !PlanPath(targetPos))
            return false;
        // Nobody waits for the end of this walk. A skipped scene may have left behind who waited for that of another.
        m_MoveToCallback = null;
        SwitchState(isBack ? CharacterState.BACKING : CharacterState.PATHFINDING);
        return true;
    }

    /// <returns>Whether a walk has started.</returns>
    public bool MoveToTarget(SceneObject? target, bool isBack = false)
    {
        if (target == null)
            return false;
        (m_checkDistance, m_followTarget) = (CheckTargetDistance(target), target);
        if (m_checkDistance >= TargetReach)
            return MoveToTarget(target.Position, isBack);
        OnMoveToTarget();
        return false;
    }

    /// <summary>Walks to a point and calls back once: on arrival, or at once when there is no way to go.</summary>
    public void StartAutoNavigate(Vector3 targetPos, Callback? callback)
    {
        if (CheckTargetDistance(targetPos) < PointStopDistance)
            OnMoveToTarget();
        else if (PlanPath(targetPos))
        {
            m_MoveToCallback = callback;
            SwitchState(CharacterState.PATHFINDING);
            return;
        }
        callback?.Invoke();
    }

    public void StopMove()
    {
        m_characterAgent?.Enabled = true;
        m_characterAgent?.Stop();
        SwitchState(CharacterState.IDLE);
    }

    public virtual bool ResetPosition()
    {
        ParkAgent();
        return true;
    }

    /// <summary>Switches the agent off, which drops its path.</summary>
    protected void ParkAgent() => m_characterAgent?.Enabled = false;

    /// <summary>One frame of following the path; true on arrival.</summary>
    protected bool PathFindingMove()
    {
        if (m_characterAgent is not { Status: not PathStatus.Invalid } agent)
            return false;
        if (!m_pathReadyFinsh)
        {
            m_pathReadyFinsh = true;
            OnPlayerMoveAnim();
            return false;
        }
        OnCheckDistance();
        if (agent.RemainingDistance > m_moveStopDistance)
            return false;
        ParkAgent();
        return true;
    }

    /// <summary>Parks the agent of an actor that has just been placed, unless a walk has begun meanwhile.</summary>
    protected IEnumerator InitNavmesh()
    {
        const float Delay = 0.55f;
        yield return Wait.Seconds(Delay);
        if (m_characterAgent is { HasPath: false })
            ParkAgent();
    }

    protected virtual void SetMoveStopDistance() =>
        m_moveStopDistance = m_followTarget == null ? PointStopDistance : TargetStopDistance;

    protected virtual bool CanMove() => true;

    /// <summary>The path is ready and the walk begins.</summary>
    protected virtual void OnPlayerMoveAnim() => PlayAnimation(RunClip, true);

    /// <summary>Called on every frame of a walk.</summary>
    protected virtual void OnCheckDistance() { }

    /// <summary>A move has found the actor at its target already.</summary>
    protected virtual void OnMoveToTarget() { }

    protected virtual void PathFindingSpeedUpProc()
    {
        var speed = m_moveSpeed;
        m_speedUpRate = 1f;
        MoveSpeed = speed * m_speedUpRate;
        m_lastMoveSpeed = speed;
    }

    protected virtual void PathFindingStateEnter() => m_haveCheckedSpeedUp = false;

    protected virtual void PathFindingStateExecute()
    {
        if (m_MoveToCallback is not { } arrived || !(m_characterAgent?.RemainingDistance < m_moveStopDistance))
            return;
        m_MoveToCallback = null;
        StopMove();
        arrived();
    }

    protected virtual void PathFindingStateExit()
    {
        (m_haveCheckedSpeedUp, m_speedUpRate) = (false, 1f);
        if (m_lastMoveSpeed > 0)
            MoveSpeed = m_lastMoveSpeed;
    }

    protected virtual void BackingStateExecute() => PathFindingMove();

    protected bool PlanPath(Vector3 destination)
    {
        // The old path goes first: how it ended has no bearing on this one.
        m_characterAgent?.ResetPath();
        if (!CheckCanMoveToTarget())
            return false;
        SetMoveStopDistance();
        m_pathReadyFinsh = false;
        if (m_characterAgent!.SetDestination(destination))
            return true;
        ParkAgent();
        return false;
    }
}
