namespace Fernreach.Client.Util.States;

/// <summary>A current state, the one before it, and a global state that runs beside the current one.</summary>
public class StateMachine<entity_type>(entity_type owner)
{
    private readonly entity_type mOwner = owner;

    public State<entity_type>? mPrevState { get; private set; }
    public State<entity_type>? mCurrState { get; private set; }
    public State<entity_type>? mGlobalState { get; private set; }

    /// <summary>Enters a machine's first state; nothing is exited.</summary>
    public void SetCurrState(State<entity_type> state)
    {
        mCurrState = state;
        state.Enter(mOwner);
    }

    public void SetGlobalState(State<entity_type> state)
    {
        mGlobalState = state;
        state.Enter(mOwner);
    }

    public void SMUpdate()
    {
        mGlobalState?.Execute(mOwner);
        mCurrState?.Execute(mOwner);
    }

    public void ChangeState(State<entity_type>? state)
    {
        if (state == null)
        {
            Log.Error("There is no state to change to.");
            return;
        }
        mPrevState = mCurrState;
        mCurrState?.Exit(mOwner);
        SetCurrState(state);
    }

    public void ChangeToPrevState() => ChangeState(mPrevState);

    /// <summary>Offers the telegram to the current state and, if that refuses it, to the global state.</summary>
    public bool HandleMessage(Telegram telegram) =>
        mOwner != null
        && (mCurrState?.OnMessage(mOwner, telegram) == true || mGlobalState?.OnMessage(mOwner, telegram) == true);

    [Unused]
    public bool CurrStateEquals(State<entity_type>? state) => mCurrState != null && mCurrState == state;
}
