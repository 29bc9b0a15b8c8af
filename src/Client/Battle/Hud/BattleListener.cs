namespace Fernreach.Client.Battle.Hud;

/// <summary>A component of the battle screen whose bus listeners are removed when it is destroyed.</summary>
public abstract class BattleListener : Component
{
    [NotCopied]
    private readonly BusListeners _listeners = new();

    protected static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;

    protected void Listen(JxMacro id, Callback handler) => _listeners.Add(id, handler);

    protected void Listen<T>(JxMacro id, Callback<T> handler) => _listeners.Add(id, handler);

    protected void Listen<T, U>(JxMacro id, Callback<T, U> handler) => _listeners.Add(id, handler);

    protected void Listen<T, U, V>(JxMacro id, Callback<T, U, V> handler) => _listeners.Add(id, handler);

    protected void Listen<T, U, V, W>(JxMacro id, Callback<T, U, V, W> handler) => _listeners.Add(id, handler);

    protected override void OnDestroy() => _listeners.Clear();
}
