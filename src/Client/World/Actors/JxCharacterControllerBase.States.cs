namespace Fernreach.Client.World.Actors;

// Each state calls three hooks, of which a kind of actor overrides those it needs.
public partial class JxCharacterControllerBase
{
    private static readonly Dictionary<CharacterState, HookedState<JxCharacterControllerBase>> States = new()
    {
        [CharacterState.IDLE] = new(a => a.IdleStateEnter(), a => a.IdleStateExecute(), a => a.IdleStateExit()),
        [CharacterState.JOYSTICKRUN] = new(
            a => a.JoystickRunStateEnter(),
            a => a.JoystickRunStateExecute(),
            a => a.JoystickRunStateExit()
        ),
        [CharacterState.WALK] = new(a => a.WalkStateEnter(), a => a.WalkStateExecute(), a => a.WalkStateExit()),
        [CharacterState.BATTLE] = new(a => a.BattleStateEnter(), a => a.BattleStateExecute(), a => a.BattleStateExit()),
        [CharacterState.DIALOG] = new(a => a.DialogStateEnter(), a => a.DialogStateExecute(), a => a.DialogStateExit()),
        [CharacterState.PATHFINDING] = new(
            a => a.PathFindingStateEnter(),
            a => a.PathFindingStateExecute(),
            a => a.PathFindingStateExit()
        ),
        [CharacterState.BACKING] = new(
            a => a.BackingStateEnter(),
            a => a.BackingStateExecute(),
            a => a.BackingStateExit()
        ),
        [CharacterState.TRANSMIT] = new(
            a => a.TansmitStateEnter(),
            a => a.TansmitStateExecute(),
            a => a.TansmitStateExit()
        ),
        [CharacterState.CRUISE] = new(a => a.CruiseStateEnter(), a => a.CruiseStateExecute(), a => a.CruiseStateExit()),
        [CharacterState.TEAM] = new(a => a.TeamStateEnter(), a => a.TeamStateExecute(), a => a.TeamStateExit()),
        [CharacterState.CHARACTERCENTRE] = new(
            a => a.CharacterCentreStateEnter(),
            a => a.CharacterCentreStateExecute(),
            a => a.CharacterCentreStateExit()
        ),
    };

    private StateMachine<JxCharacterControllerBase> m_stateMachine = null!;

    public CharacterState currentState { get; private set; }

    /// <summary>Any state may follow any other. Switching to the current one leaves and enters it again.</summary>
    public virtual void SwitchState(CharacterState state)
    {
        currentState = state;
        if (States.TryGetValue(state, out var next))
            m_stateMachine.ChangeState(next);
    }

    /// <summary>Changes only what the actor reports; the running state goes on.</summary>
    public void SetState(CharacterState state) => currentState = state;

    public CharacterState GetState() => currentState;

    public bool CheckState(CharacterState state) => currentState == state;

    protected virtual void IdleStateEnter() { }

    protected virtual void IdleStateExecute() { }

    protected virtual void IdleStateExit() { }

    protected virtual void JoystickRunStateEnter() { }

    protected virtual void JoystickRunStateExecute() { }

    protected virtual void JoystickRunStateExit() { }

    protected virtual void WalkStateEnter() { }

    protected virtual void WalkStateExecute() { }

    protected virtual void WalkStateExit() { }

    protected virtual void BattleStateEnter() { }

    protected virtual void BattleStateExecute() { }

    protected virtual void BattleStateExit() { }

    protected virtual void DialogStateEnter() => PlayAnimation(IdleClip, true);

    protected virtual void DialogStateExecute() { }

    protected virtual void DialogStateExit() { }

    protected virtual void BackingStateEnter() { }

    protected virtual void BackingStateExit() { }

    protected virtual void TansmitStateEnter() { }

    protected virtual void TansmitStateExecute() { }

    protected virtual void TansmitStateExit() { }

    protected virtual void CruiseStateEnter() { }

    protected virtual void CruiseStateExecute() { }

    protected virtual void CruiseStateExit() { }

    protected virtual void TeamStateEnter() { }

    protected virtual void TeamStateExecute() { }

    protected virtual void TeamStateExit() { }

    protected virtual void CharacterCentreStateEnter() { }

    protected virtual void CharacterCentreStateExecute() { }

    protected virtual void CharacterCentreStateExit() { }
}
