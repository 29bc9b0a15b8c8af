namespace Fernreach.Client.Util.Helpers;

public static partial class JxUtils
{
    public static void ActiveGameObject(SceneObject? go, bool isActive) => go.OrNull()?.SetActive(isActive);

    public static void ActiveGameObjects(IEnumerable<SceneObject> objects, bool isActive)
    {
        foreach (var go in objects)
            go.SetActive(isActive);
    }

    /// <summary>A copy of a built-in template at the origin of <paramref name="parent"/>.</summary>
    public static SceneObject? CreateGameObject(string path, SceneObject? parent) =>
        ResourceMgr.CreateBuiltIn(path)?.AttachTo(parent);

    /// <summary>The first direct child of that name.</summary>
    [Unused]
    public static SceneObject? GetTransform(SceneObject root, string name) =>
        root.Children.FirstOrDefault(child => child.Name == name && !child.IsDoomed);

    /// <summary>The first object of that name among the root and its active descendants.</summary>
    public static SceneObject? TransformGetChild(SceneObject root, string name) =>
        root.Subtree().Find(node => node.Name == name);

    public static void DestroyGo(SceneObject? go) => go.OrNull()?.Destroy();

    public static void DestroyGoList(List<SceneObject> objects)
    {
        objects.ForEach(DestroyGo);
        objects.Clear();
    }

    [Unused]
    public static void ClearChildObj(SceneObject? trans) => trans.OrNull()?.DestroyChildren();

    /// <summary>Plays a clip with the first clip player on or below an object, and returns that player.</summary>
    public static ClipPlayer? PlayAnimation(SceneObject? go, string name, bool isLoop)
    {
        var player = go.OrNull()?.GetInChildren<ClipPlayer>();
        PlayAnimation(player, name, isLoop);
        return player;
    }

    /// <summary>Plays a clip from its beginning, in place of all others.</summary>
    public static void PlayAnimation(ClipPlayer? animation, string name, bool isLoop)
    {
        if (animation == null)
            return;
        animation.Stop();
        animation.Loop = isLoop;
        animation.Play(name);
    }

    /// <summary>Switches the object's own box: its hit box in a window, its box collider in the world.</summary>
    [Unused]
    public static void SetBoxColliderUsable(SceneObject trans, bool usable)
    {
        trans.Get<HitBox>()?.Enabled = usable;
        trans.Get<BoxCollider>()?.Enabled = usable;
    }

    /// <summary>Where an object is on the screen: in its window, or else as the first camera of its hierarchy sees it.</summary>
    public static Vector3 GetScreenPos(SceneObject trans) =>
        WindowRoot.Of(trans) is { } window
            ? new(window.ToScreen(trans.Position), 0)
            : GetScreenPos(trans.Root.GetInChildren<Camera>(), trans.Position);

    public static Vector3 GetScreenPos(Camera? camera, Vector3 worldPos)
    {
        if (camera != null)
            return camera.WorldToScreen(worldPos);
        Log.Error("There is no camera to find a place on the screen with.");
        return Vector3.Zero;
    }

    public static void SetLayer(SceneObject go, string layerName) =>
        go.SetLayerRecursively(JxTagLayer.LayerNamed(layerName));
}
