namespace Fernreach.Client.Battle.Control;

/// <summary>Puts the arena around a battle, and takes it away afterwards.</summary>
public class JxBattleSceneMgr : JxMonoSingleton<JxBattleSceneMgr>
{
    public const int BattleLayer = JxTagLayer.Layer_Ground;

    /// <summary>Stands in for a map that has no scenery of its own.</summary>
    private const string Meadow = "RBNG_BattleScene_Plane";

    private SceneObject? m_arena;

    public static SceneObject? CreateMap(SceneObject root, string? sceneName, string fallback)
    {
        var map = new[] { sceneName, fallback, Meadow }
            .Where(name => !string.IsNullOrEmpty(name))
            .Select(name => Scene.Source?.Invoke(name!))
            .FirstOrDefault(found => found is not null)
            ?.CopyAsPrototype();
        map?.SetLayerRecursively(BattleLayer);
        map?.EnterScene(root);
        return map;
    }

    /// <summary>The arena goes below the battle's root, so that it appears when that does.</summary>
    public bool StartLoadBattleScene(string sceneName, SceneObject root)
    {
        m_arena = CreateMap(root, sceneName, Meadow);
        m_arena?.Add<JxBattleSceneFog>(fog => fog.m_mapName = sceneName);
        return m_arena is not null;
    }

    protected override void OnCreate() => this.WhileAlive.Add(JxMacro.CST_BATTLE_CLOSE_SCENE, HandleBattleOver);

    private void HandleBattleOver()
    {
        if (m_arena is null)
            return;
        m_arena.OrNull()?.Destroy();
        m_arena = null;
        JxLockScreenWindow.Hide();
    }
}
