namespace Fernreach.Client.Battle.Hud;

/// <summary>A component of the battle screen whose bus listeners are removed when it is destroyed.</summary>
public abstract class BattleListener : Component
{
    [NotCopied]
    private readonly List<Action> _removals = [];

    protected static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;

    protected void Listen(JxMacro id, Callback handler)
    {
        Messenger.AddListener(id, handler);
        _removals.Add(() => Messenger.RemoveListener(id, handler));
    }

    protected void Listen<T>(JxMacro id, Callback<T> handler)
    {
        Messenger.AddListener(id, handler);
        _removals.Add(() => Messenger.RemoveListener(id, handler));
    }

    protected void Listen<T, U>(JxMacro id, Callback<T, U> handler)
    {
        Messenger.AddListener(id, handler);
        _removals.Add(() => Messenger.RemoveListener(id, handler));
    }

    protected void Listen<T, U, V>(JxMacro id, Callback<T, U, V> handler)
    {
        Messenger.AddListener(id, handler);
        _removals.Add(() => Messenger.RemoveListener(id, handler));
    }

    protected void Listen<T, U, V, W>(JxMacro id, Callback<T, U, V, W> handler)
    {
        Messenger.AddListener(id, handler);
        _removals.Add(() => Messenger.RemoveListener(id, handler));
    }

    protected override void OnDestroy() => _removals.ForEach(remove => remove());
}
