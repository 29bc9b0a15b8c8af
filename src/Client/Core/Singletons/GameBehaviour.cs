namespace Fernreach.Client.Core.Singletons;

/// <summary>A component to whose named bind points other objects can be attached.</summary>
public class GameBehaviour : Component
{
    protected List<SceneObject> m_allBones = [];

    /// <summary>The layer of the own object; setting it also moves the active descendants.</summary>
    [Unused]
    public int Layer
    {
        get => Object.Layer;
        set => Object.Subtree().ForEach(node => node.Layer = value);
    }

    [Unused]
    public void AddChild(SceneObject child) => AddChildAt(child, "");

    [Unused]
    public void AddChild(SceneObject child, Vector3 pos, Vector3 angle, Vector3 scale) =>
        AddChildAt(child, "", pos, angle, scale);

    [Unused]
    public void AddChildAt(SceneObject child, string? point) =>
        AddChildAt(child, point, Vector3.Zero, Vector3.Zero, Vector3.One);

    [Unused]
    public void AddChildAt(SceneObject child, string? point, Vector3 pos, Vector3 angle, Vector3 scale)
    {
        BindPoint(point, out var parent);
        child.Parent = parent;
        (child.LocalPosition, child.LocalEulerAngles, child.LocalScale, child.Layer) = (pos, angle, scale, Layer);
    }

    /// <returns>False, with the own object as <paramref name="parent"/>, when no bone has that name.</returns>
    [Unused]
    public bool BindPoint(string? point, out SceneObject parent)
    {
        var bone = string.IsNullOrEmpty(point) ? null : m_allBones.Find(bone => bone.Name == point);
        parent = bone ?? Object;
        return bone is not null;
    }

    protected override void OnCreate() => m_allBones = Object.Subtree();

    protected override void OnUpdate() => OnUpdate(Clock.Delta);

    protected virtual void OnUpdate(float delta) { }
}
