namespace Fernreach.Client.World.Scenes;

/// <summary>Builds and owns the objects of the world scene.</summary>
public partial class JxSceneMgr : Component
{
    public static void ClearAllObjects() => Pending.Feature();

    public static JxSceneMgr? Instance => Pending.Feature<JxSceneMgr?>(null);

    public void InitGulidWarEnemy() => Pending.Feature();
}
