namespace Fernreach.Client.World.Actors;

// In a party, the member walks behind the captain and does nothing else.
public partial class JxPlayerControllerBase
{
    private const float MimeSeconds = 1.5f;

    /// <summary>A member's own pace, while they keep the captain's; otherwise 0.</summary>
    private float m_preMoveSpeed;
    private bool _isKeepingUp;

    /// <summary>Whether this player leads a party.</summary>
    public bool Captain { get; set; }

    public JxPlayerControllerBase? GetCurCaptain { get; private set; }

    public bool IsTeamMember() => CheckState(CharacterState.TEAM) && !Captain;

    public void ShowTeamFlag() => GetNameController?.ShowTeamFlag();

    /// <summary>Shows a captain opening a chest to the mate who stands by.</summary>
    public void MimePickUp()
    {
        if (m_isRide)
            return;
        PlayAnimation(PickUpClip, false);
        CallLater(EndMime, MimeSeconds);
    }

    /// <summary>A pick-up holds back every other clip, also that of a walk which has begun meanwhile.</summary>
    private void EndMime()
    {
        SetCurrentAniName();
        if (CheckState(CharacterState.PATHFINDING) || _isKeepingUp)
            HandleEnterRun();
        else
            HandleEnterIdle();
    }

    public void SetTeamState(bool isTeamState, bool isCaptain, JxPlayerControllerBase? captain)
    {
        // Whatever party there was is left first, under the old role.
        ParkAgent();
        base.SwitchState(CharacterState.IDLE);
        (GetCurCaptain, Captain) = (captain, isCaptain);
        if (!isTeamState)
        {
            // Drawing the plate afresh takes the flag down; the badge stays.
            ShowName(IsOwn, GetNameController?.CurrentTitleId ?? 0);
            OnLeftTeam();
            return;
        }
        SwitchState(CharacterState.TEAM);
        if (isCaptain)
            ShowTeamFlag();
    }

    /// <summary>A member leaves the party only through <see cref="SetTeamState"/>.</summary>
    public override void SwitchState(CharacterState state)
    {
        if (!IsTeamMember())
            base.SwitchState(state);
    }

    /// <summary>The player walks by themselves again.</summary>
    protected virtual void OnLeftTeam() { }

    protected override void TeamStateEnter()
    {
        if (!Captain && GetCurCaptain != null)
            (m_preMoveSpeed, MoveSpeed) = (MoveSpeed, GetCurCaptain.MoveSpeed);
    }

    protected override void TeamStateExecute()
    {
        if (Captain)
            return;
        var captain = GetCurCaptain.OrNull();
        // The captain may have mounted on the way.
        if (captain != null && MoveSpeed != captain.MoveSpeed)
            MoveSpeed = captain.MoveSpeed;
        var gap = CheckTargetDistance(captain?.Object);
        if (
            gap > m_maxRange
            && captain is JxOtherPlayerController remote
            && remote.GetMoveTargetPos() is var reported
            && reported != Vector3.Zero
            && reported != remote.Object.Position
        )
        {
            remote.Object.Position = reported;
            remote.ResetPosition();
        }
        else
            KeepUp(gap > m_moveStopDistance && Follow(captain));
    }

    protected override void TeamStateExit()
    {
        if (m_preMoveSpeed > 0)
            MoveSpeed = m_preMoveSpeed;
        // A captain follows nobody, and leaves this state by a walk, whose target is set already.
        if (!Captain)
            m_followTarget = null;
        (GetCurCaptain, m_preMoveSpeed, _isKeepingUp) = (null, 0, false);
    }

    /// <summary>Whoever mounts or dismounts in a party still keeps the captain's pace, until it ends.</summary>
    private void ChangePace(float speed)
    {
        if (m_preMoveSpeed > 0)
            m_preMoveSpeed = speed;
        else
            MoveSpeed = speed;
        SetPetMoveSpeed(m_isRide ? speed : 0);
    }

    /// <summary>Walks on without a change of state, and with nobody's leave.</summary>
    private bool Follow(JxPlayerControllerBase? captain)
    {
        if (captain == null)
            return false;
        followTarget = captain.Object;
        return PlanPath(captain.Object.Position);
    }

    /// <summary>Changes the clips only when the member sets off or halts.</summary>
    private void KeepUp(bool isWalking)
    {
        if (isWalking == _isKeepingUp)
            return;
        _isKeepingUp = isWalking;
        if (isWalking)
            HandleEnterRun();
        else
        {
            HandleEnterIdle();
            ParkAgent();
        }
    }
}
