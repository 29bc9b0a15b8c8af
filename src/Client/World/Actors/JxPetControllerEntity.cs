/*
 * Keeps a pet beside the scene's player by means of a small state machine that OnUpdate ticks.
 * Idle plays clips and polls the distance to the marker; too wide a gap leads to a delayed
 * MoveToTarget or, beyond MaxRange, to ResetPosition, which puts the pet on the marker at once.
 * Run steers the agent until it arrives, then returns to idle. Show holds the pet still and is
 * entered only through SetPetPos.
 */
namespace Fernreach.Client.World.Actors;

/// <summary>A follower for staged scenes. It keeps to the markers of the object "Player" beside it, and needs no actor.</summary>
public sealed class JxPetControllerEntity : BaseGameEntity
{
    private const float m_StopDistance = 0.05f;
    private const float MaxRange = 8f;
    private const int UsualSpeed = 7;
    private const float CrossFade = 0.3f;
    private const int LeastPause = 5,
        PauseLimit = 10;

    /// <summary>
    /// The states are static and shared by all pets, so they must hold no data of a single pet;
    /// each hook gets its pet as the argument.
    /// </summary>
    private static readonly HookedState<JxPetControllerEntity> JxPetControllerEntity_IdleState =
            new(pet => pet.IdleStateEnter(), exit: pet => pet.IdleStateExit()),
        JxPetControllerEntity_RunState = new(pet => pet.RunStateEnter(), pet => pet.RunStateExecute()),
        JxPetControllerEntity_ShowState = new(pet => pet.ShowStateEnter());

    private StateMachine<JxPetControllerEntity> m_stateMachine = null!;
    private SceneObject mLookAtPos = null!;
    private NavAgent? m_PetAgent;
    private SurfaceRenderer[] m_SMRendererArr = [];
    private Vector3 m_setPetPos;

    public ClipPlayer? PetAnimation => field ??= Object.GetInChildren<ClipPlayer>();

    public SceneObject PetFollowPos { get; set; } = null!;

    [Unused]
    public void SetEmoji(EmojiType type) => JxCharacterDataMgr.SetEmoji(m_SMRendererArr, type);

    /// <param name="speed">0 for the usual one.</param>
    [Unused]
    public void SetMoveSpeed(int speed) => m_PetAgent?.Speed = speed == 0 ? UsualSpeed : speed;

    /// <summary>
    /// The agent is off after OnCreate and ResetPosition, so it is switched on before a path is
    /// asked for. If the destination is refused, the pet jumps to the marker instead.
    /// </summary>
    public void MoveToTarget()
    {
        if (m_PetAgent == null)
            return;
        m_PetAgent.Enabled = true;
        if (m_PetAgent.SetDestination(PetFollowPos.Position))
            m_stateMachine.ChangeState(JxPetControllerEntity_RunState);
        else
            ResetPosition();
    }

    public void ResetPosition()
    {
        // Without an agent nothing happens, not even the activation below. The tuple assigns from
        // left to right, so the agent is off before the position changes.
        if (m_PetAgent == null)
            return;
        (m_PetAgent.Enabled, Object.Position) = (false, PetFollowPos.Position);
        Object.SetActive(true);
        m_stateMachine.ChangeState(JxPetControllerEntity_IdleState);
    }

    /// <summary>After a moment, stands the creature still at an offset from the player.</summary>
    [Unused]
    public void SwitchToShowState(Vector3 offset)
    {
        m_setPetPos = offset;
        CallLater(SetPetPos, JxPetController.CheckPeriod);
    }

    [Unused]
    public void SetPetPos()
    {
        // ShowStateEnter copies the marker's world position, so the marker has to move first.
        PetFollowPos.LocalPosition = m_setPetPos;
        m_stateMachine.ChangeState(JxPetControllerEntity_ShowState);
    }

    public void CheckDistanceForPlayer()
    {
        var distance = Vector3.GroundDistance(PetFollowPos.Position, Object.Position);
        if (!Object.IsActiveInHierarchy || distance <= JxPetController.Slack)
            return;
        // Ends the poll that IdleStateEnter started, so a walk already waiting is not scheduled
        // again at the next check. Past the slack, a gap of 9 jumps and one of 8 still walks.
        CancelCall(CheckDistanceForPlayer);
        if (distance > MaxRange)
            ResetPosition();
        else
            CallLater(MoveToTarget, JxPetController.Hesitation);
    }

    protected override void OnCreate()
    {
        SetId();
        var player = Object.Parent!.Child("Player");
        (PetFollowPos, mLookAtPos, m_PetAgent) = (
            player.Child("PetPos"),
            player.Child("PetLookAtPos"),
            Object.Get<NavAgent>()
        );
        m_PetAgent?.Enabled = false;
        m_SMRendererArr = [.. Object.GetAllInChildren<ModelRenderer>(true)];
        m_stateMachine = new(this);
        m_stateMachine.SetCurrState(JxPetControllerEntity_IdleState);
    }

    protected override void OnUpdate() => m_stateMachine.SMUpdate();

    private void Play(string clip, bool isLoop) =>
        JxGameEntityUtils.PlayAnimation(PetAnimation, clip, CrossFade, isLoop, 1f);

    private void IdleStateEnter()
    {
        Object.LookAt(mLookAtPos.Position);
        StartRoutine(PetSpeact);
        StartRoutine(JxUIAvatarAnimation.Blink(m_SMRendererArr));
        CallRepeating(CheckDistanceForPlayer, 0, JxPetController.CheckPeriod);
    }

    private void IdleStateExit()
    {
        // PetSpeact never ends by itself. A walk still waiting is cancelled too, or it would pull
        // the pet out of the state that follows.
        StopAllRoutines();
        CancelCall(CheckDistanceForPlayer);
        CancelCall(MoveToTarget);
    }

    private void RunStateEnter() => Play(JxPetController.MoveClip, true);

    private void RunStateExecute()
    {
        // The range is taken from the marker's parent, the player, not from the marker. On a
        // complete path, 0.05 or more left to go means the marker is sought again; 0.04 left, or
        // any other path status, ends the run.
        if (Vector3.GroundDistance(PetFollowPos.Parent!.Position, Object.Position) > MaxRange)
            ResetPosition();
        else if (m_PetAgent is { Status: PathStatus.Complete, RemainingDistance: >= m_StopDistance })
            m_PetAgent.SetDestination(PetFollowPos.Position);
        else
            m_stateMachine.ChangeState(JxPetControllerEntity_IdleState);
    }

    private void ShowStateEnter()
    {
        m_PetAgent?.Enabled = false;
        (Object.Position, Object.LocalEulerAngles) = (PetFollowPos.Position, Vector3.Up * 180);
    }

    private IEnumerator PetSpeact()
    {
        while (true)
        {
            Play(JxAvatarMgr.Idle, true);
            yield return Wait.Seconds(Rng.Range(LeastPause, PauseLimit));
            Play(JxAvatarMgr.Speact, false);
            yield return Wait.While(() => PetAnimation?.IsPlaying(JxAvatarMgr.Speact) == true);
        }
    }
}
