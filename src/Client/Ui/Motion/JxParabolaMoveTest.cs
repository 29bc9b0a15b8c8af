namespace Fernreach.Client.Ui.Motion;

/// <summary>For trying out arcs in a scene: throws its object a few metres to the right.</summary>
public sealed class JxParabolaMoveTest : Component
{
    private static readonly Vector3 Throw = new(5, 0, 0);

    public float speed = 1;
    public float hight = JxParabolaMove.DefaultHeight;
    public Ease easeType;

    protected override void OnStart() =>
        JxParabolaMove.Create(Object, Object.LocalPosition, Object.LocalPosition + Throw, speed, hight, easeType);
}
