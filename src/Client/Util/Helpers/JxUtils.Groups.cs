namespace Fernreach.Client.Util.Helpers;

// Whole groups of objects, and colliders of other kinds than a box.
[Unused]
public static partial class JxUtils
{
    /// <summary>Shows or hides every direct child.</summary>
    public static void ActiveGameObjects(SceneObject parent, bool isActive) =>
        ActiveGameObjects(parent.Children, isActive);

    public static void DestroyGoListImmediate(List<SceneObject> objects)
    {
        objects.ForEach(go => go.DestroyNow());
        objects.Clear();
    }

    public static void SetBoxCollidersUsableInChildren(SceneObject trans, bool usable) =>
        trans.Subtree().ForEach(node => SetBoxColliderUsable(node, usable));

    public static void SetCapsuleColliderUsable(SceneObject trans, bool usable) =>
        trans.Get<CapsuleCollider>()?.Enabled = usable;
}
