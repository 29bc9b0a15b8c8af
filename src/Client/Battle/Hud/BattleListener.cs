namespace Fernreach.Client.Battle.Hud;

/// <summary>A component of the battle screen whose bus listeners are removed when it is destroyed.</summary>
public abstract class BattleListener : Component
{
    protected static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;

    protected void Listen(JxMacro id, Callback handler) => this.WhileAlive.Add(id, handler);

    protected void Listen<T>(JxMacro id, Callback<T> handler) => this.WhileAlive.Add(id, handler);

    protected void Listen<T, U>(JxMacro id, Callback<T, U> handler) => this.WhileAlive.Add(id, handler);

    protected void Listen<T, U, V>(JxMacro id, Callback<T, U, V> handler) => this.WhileAlive.Add(id, handler);

    protected void Listen<T, U, V, W>(JxMacro id, Callback<T, U, V, W> handler) => this.WhileAlive.Add(id, handler);
}
