/*
 * Lets an actor be in one state at a time and routes what that state does to virtual methods of
 * the actor. SwitchState records the new state and hands the matching object from a static table
 * to the state machine, which OnUpdate then drives. Those state objects only call back into the
 * actor's enter, execute and exit methods, so a subclass changes behaviour by overriding these and
 * leaves the table alone. The reported state and the running state are held separately:
 * currentState answers queries, while m_stateMachine decides whose hooks run.
 */
using ActorState = Fernreach.Client.World.Actors.HookedState<Fernreach.Client.World.Actors.JxCharacterControllerBase>;

namespace Fernreach.Client.World.Actors;

// Each state calls three hooks, of which a kind of actor overrides those it needs.
public partial class JxCharacterControllerBase
{
    /// <summary>
    /// One set of state objects serves all actors, so a state must not keep anything about a
    /// particular actor; such data belongs in the actor, which reaches the hooks as their argument.
    /// A new state needs an entry here before SwitchState can run its hooks.
    /// </summary>
    private static readonly Dictionary<CharacterState, ActorState> States = new()
    {
        [CharacterState.IDLE] = new JxCharacterControllerBase_IdleState(),
        [CharacterState.JOYSTICKRUN] = new JxCharacterControllerBase_JoystickRunState(),
        [CharacterState.WALK] = new JxCharacterControllerBase_WalkState(),
        [CharacterState.BATTLE] = new JxCharacterControllerBase_BattleState(),
        [CharacterState.DIALOG] = new JxCharacterControllerBase_DialogState(),
        [CharacterState.PATHFINDING] = new JxCharacterControllerBase_PathFindingState(),
        [CharacterState.BACKING] = new JxCharacterControllerBase_BackingState(),
        [CharacterState.TRANSMIT] = new JxCharacterControllerBase_TansmitState(),
        [CharacterState.CRUISE] = new JxCharacterControllerBase_CruiseState(),
        [CharacterState.TEAM] = new JxCharacterControllerBase_TeamState(),
        [CharacterState.CHARACTERCENTRE] = new JxCharacterControllerBase_CharacterCentreState(),
    };

    /// <summary>
    /// Null until OnCreate makes it and starts it on the IDLE entry, so SwitchState may only be
    /// called after that.
    /// </summary>
    private StateMachine<JxCharacterControllerBase> m_stateMachine = null!;

    /// <summary>
    /// What the actor reports. It can differ from the state whose hooks are running, because
    /// SetState writes it without telling the machine.
    /// </summary>
    public CharacterState currentState { get; private set; }

    /// <summary>Any state may follow any other. Switching to the current one leaves and enters it again.</summary>
    public virtual void SwitchState(CharacterState state)
    {
        // Recorded before the change, so a hook that runs during the change, even the exit of the
        // old state, already reads the new state from GetState.
        currentState = state;
        // A state without an entry in the table changes only the report, just as SetState would,
        // and the machine keeps running the state it had.
        if (States.TryGetValue(state, out var next))
            m_stateMachine.ChangeState(next);
    }

    /// <summary>Changes only what the actor reports; the running state goes on.</summary>
    public void SetState(CharacterState state) => currentState = state;

    public CharacterState GetState() => currentState;

    /// <summary>
    /// Compares with the reported state. After SetState(BATTLE) on an idling actor this is true for
    /// BATTLE, although the idle hooks still run.
    /// </summary>
    public bool CheckState(CharacterState state) => currentState == state;

    /// <summary>
    /// What enter starts, exit has to stop, since SwitchState can leave a state at any moment.
    /// JxEnemyController, for one, starts its show-off timer here and cancels it in IdleStateExit.
    /// </summary>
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

    /// <summary>
    /// Stands still while talking, unless there is no model or a pick-up holds the animation lock,
    /// when PlayAnimation does nothing. An override that skips the base call leaves the previous
    /// clip playing.
    /// </summary>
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

    /// <summary>
    /// The lambdas capture nothing and call virtual methods on the actor passed in, so the most
    /// derived override runs even though the object is shared.
    /// </summary>
    private sealed class JxCharacterControllerBase_IdleState()
        : ActorState(a => a.IdleStateEnter(), a => a.IdleStateExecute(), a => a.IdleStateExit());

    private sealed class JxCharacterControllerBase_JoystickRunState()
        : ActorState(a => a.JoystickRunStateEnter(), a => a.JoystickRunStateExecute(), a => a.JoystickRunStateExit());

    private sealed class JxCharacterControllerBase_WalkState()
        : ActorState(a => a.WalkStateEnter(), a => a.WalkStateExecute(), a => a.WalkStateExit());

    private sealed class JxCharacterControllerBase_BattleState()
        : ActorState(a => a.BattleStateEnter(), a => a.BattleStateExecute(), a => a.BattleStateExit());

    private sealed class JxCharacterControllerBase_DialogState()
        : ActorState(a => a.DialogStateEnter(), a => a.DialogStateExecute(), a => a.DialogStateExit());

    private sealed class JxCharacterControllerBase_PathFindingState()
        : ActorState(a => a.PathFindingStateEnter(), a => a.PathFindingStateExecute(), a => a.PathFindingStateExit());

    private sealed class JxCharacterControllerBase_BackingState()
        : ActorState(a => a.BackingStateEnter(), a => a.BackingStateExecute(), a => a.BackingStateExit());

    private sealed class JxCharacterControllerBase_TansmitState()
        : ActorState(a => a.TansmitStateEnter(), a => a.TansmitStateExecute(), a => a.TansmitStateExit());

    private sealed class JxCharacterControllerBase_CruiseState()
        : ActorState(a => a.CruiseStateEnter(), a => a.CruiseStateExecute(), a => a.CruiseStateExit());

    private sealed class JxCharacterControllerBase_TeamState()
        : ActorState(a => a.TeamStateEnter(), a => a.TeamStateExecute(), a => a.TeamStateExit());

    private sealed class JxCharacterControllerBase_CharacterCentreState()
        : ActorState(
            a => a.CharacterCentreStateEnter(),
            a => a.CharacterCentreStateExecute(),
            a => a.CharacterCentreStateExit()
        );
}
