namespace Fernreach.Client.World.Actors;

/// <summary>A state that does nothing but call its owner.</summary>
internal class HookedState<T>(Action<T> enter, Action<T>? execute = null, Action<T>? exit = null) : State<T>
{
    public override void Enter(T type) => enter(type);

    public override void Execute(T type) => execute?.Invoke(type);

    public override void Exit(T type) => exit?.Invoke(type);
}
