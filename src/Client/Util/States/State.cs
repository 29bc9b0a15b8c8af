namespace Fernreach.Client.Util.States;

/// <summary>A state of a <see cref="StateMachine{T}"/>. It is handed its owner, so one object can serve many machines.</summary>
public class State<entity_type>
{
    public virtual void Enter(entity_type type) { }

    public virtual void Execute(entity_type type) { }

    public virtual void Exit(entity_type type) { }

    /// <returns>True when the telegram was handled.</returns>
    public virtual bool OnMessage(entity_type type, Telegram telegram) => false;
}
