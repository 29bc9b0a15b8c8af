/*
 * Moves a creature around the patrol areas by means of a state machine that OnUpdate drives. The
 * patrol state rests on the spot until a draw sends it off, the idle state picks a target, and the
 * run state walks there and returns to the patrol state on arrival. FindRoom chooses both the
 * starting point and the targets, and looks at where the other creatures stand or are heading.
 * Init must succeed before anything moves, as it creates the state machine.
 */
namespace Fernreach.Client.World.Npcs;

/// <summary>A creature that roams the map's patrol areas on its own.</summary>
public sealed class JxPatrolNpc : BaseGameEntity
{
    private const float ShortestWalk = 2.5f,
        ArrivalDistance = 0.01f,
        Room = 2f;
    private const int MostTries = 20;

    /// <summary>
    /// The states made by Running start their routine on entry and stop all of the creature's
    /// routines on exit. A routine that changes state therefore ends itself, and nothing should
    /// follow that call.
    /// </summary>
    private static readonly HookedState<JxPatrolNpc> JxPatrolNpc_PatrolState = Running(npc => npc.Patrol());
    private static readonly HookedState<JxPatrolNpc> JxPatrolNpc_IdleState = Running(npc => npc.SelectPatrolPoint());
    private static readonly HookedState<JxPatrolNpc> JxPatrolNpc_SpeactState = Running(npc => npc.PlayerSpeact());
    /// <summary>
    /// Has no routine: the clip starts on entry and the arrival is checked on each update.
    /// </summary>
    private static readonly HookedState<JxPatrolNpc> JxPatrolNpc_RunState = new(
        npc => npc.Play("move"),
        npc => npc.RunStateExecute()
    );

    private StateMachine<JxPatrolNpc>? m_stateMachine;
    private NavAgent m_MoveAgent = null!;
    private ClipPlayer? m_NpcAnimation;

    /// <summary>Where it stands or walks to.</summary>
    private Vector2 Spot => (m_MoveAgent.HasPath ? m_MoveAgent.Destination : Object.Position).XZ;

    /// <summary>
    /// If no model can be made, it returns before the state machine exists, and OnUpdate then does
    /// nothing.
    /// </summary>
    public void Init(JxLocalCharacterInfo petInfo, string playerName)
    {
        if (JxAvatarMgr.SharedInstance.CreateAvatarWithEffects(petInfo.m_id) is not { } model)
            return;
        (Object.Name, Object.Position) = ($"{petInfo.m_id}", FindRoom().OnGround(0));
        TurnAtRandom();
        new Placement(Vector3.Zero, Vector3.Up * 180, new(petInfo.m_cityModelScale)).Apply(model, Object);
        m_NpcAnimation = model.Get<ClipPlayer>();
        // The name's height grows with the model: a height of 2 at scale 1.5 puts it at 3.
        Object.Child("ShowPoint").LocalPosition = Vector3.Up * petInfo.m_petNameHigh * petInfo.m_cityModelScale;
        ShowName(playerName);
        SetId();
        m_stateMachine = new(this);
        m_stateMachine.SetCurrState(JxPatrolNpc_PatrolState);
    }

    public void ShowName(string name) =>
        JxShowNameController.ShowNpcName(name, Object.Child("ShowPoint"), isPass: true);

    public void MoveToTarget(float x, float z)
    {
        // SelectPatrolPoint switches the agent off, so it has to be on again before it is given a
        // destination.
        m_MoveAgent.Enabled = true;
        m_MoveAgent.SetDestination(new(x, Object.Position.Y, z));
        m_stateMachine?.ChangeState(JxPatrolNpc_RunState);
    }

    [Unused]
    public void StopMove()
    {
        m_MoveAgent.Enabled = false;
        m_stateMachine?.ChangeState(JxPatrolNpc_SpeactState);
    }

    protected override void OnCreate() => m_MoveAgent = Object.Require<NavAgent>();

    protected override void OnUpdate() => m_stateMachine?.SMUpdate();

    /// <summary>A state that is one routine.</summary>
    private static HookedState<JxPatrolNpc> Running(Func<JxPatrolNpc, IEnumerator> routine) =>
        new(npc => npc.StartRoutine(routine(npc)), exit: npc => npc.StopAllRoutines());

    private void Play(string clip) =>
        JxGameEntityUtils.PlayAnimation(m_NpcAnimation, clip, 0.3f, clip != JxAvatarMgr.Speact, 1f);

    /// <summary>A point of the patrol areas that is worth a walk and keeps off the others who roam there, if there is one.</summary>
    private Vector2 FindRoom()
    {
        // Gathered once, ahead of the tries. Spot gives the destination of a creature under way,
        // so two of them do not pick the same goal.
        var others = Scene.FindAll<JxPatrolNpc>().Where(other => other != this).Select(other => other.Spot).ToList();
        var point = Vector2.Zero;
        // Stops at the first point that fits. After 20 misses the last point is returned all the
        // same, so callers cannot rely on either distance.
        for (int tries = 0; tries < MostTries; tries++)
        {
            point = JxSceneMgr.Instance?.GetPatrolPoint() ?? Vector2.Zero;
            if (IsWorthAWalk(point) && others.TrueForAll(other => Vector2.Distance(other, point) >= Room))
                break;
        }
        return point;
    }

    /// <summary>
    /// Measured on the ground plane: from (0, 0), the point (3, 4) is 5 away and passes, while (1,
    /// 2) is about 2.24 away and fails.
    /// </summary>
    private bool IsWorthAWalk(Vector2 point) => Vector2.Distance(point, Object.Position.XZ) >= ShortestWalk;

    private void TurnAtRandom() => Object.EulerAngles = Vector3.Up * Rng.Range(0, 360);

    private IEnumerator Speact()
    {
        Play(JxAvatarMgr.Speact);
        yield return Wait.Seconds(CruiseRoute.SpeactSeconds);
    }

    /// <summary>After each rest it shows off, leaves or turns, three, three and four times in ten.</summary>
    private IEnumerator Patrol()
    {
        while (true)
        {
            Play(JxAvatarMgr.Idle);
            yield return Wait.Seconds(Rng.Range(5, 15));
            // Draws of 0 to 2 show off, 3 to 5 leave the loop and 6 to 9 turn; after showing off
            // or turning it rests again.
            var draw = Rng.Range(0, 10);
            if (draw < 3)
                yield return Speact();
            else if (draw < 6)
                break;
            else
                TurnAtRandom();
        }
        m_stateMachine!.ChangeState(JxPatrolNpc_IdleState);
    }

    private IEnumerator SelectPatrolPoint()
    {
        m_MoveAgent.Enabled = false;
        var target = FindRoom();
        // Checks again because FindRoom may have run out of tries. A crowded point is accepted
        // here, but one too near is not. Showing off between rounds puts a wait into the loop,
        // which would otherwise search on within a single frame.
        for (; !IsWorthAWalk(target); target = FindRoom())
            yield return Speact();
        MoveToTarget(target.X, target.Y);
    }

    private IEnumerator PlayerSpeact()
    {
        yield return Speact();
        m_stateMachine!.ChangeState(JxPatrolNpc_PatrolState);
    }

    private void RunStateExecute()
    {
        // The small tolerance stands in for an exact zero, which a moving agent may not hit.
        if (m_MoveAgent.RemainingDistance < ArrivalDistance)
            m_stateMachine!.ChangeState(JxPatrolNpc_PatrolState);
    }
}
