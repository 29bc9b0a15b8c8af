namespace Fernreach.Client.Economy.Wallet;

/// <summary>The gold counter of a window.</summary>
public class JxGoldComponent : Component
{
    public static SceneObject Create(SceneObject parent, Vector3 localPos, bool hideAddBtn) =>
        Pending.Feature(new SceneObject(parent: parent));
}
