/*
 * Checks the engine's rotations and the parent and child arithmetic of SceneObject against values
 * worked out by hand. Near allows for rounding, while exact equality is used where the values must
 * not change at all.
 */
namespace Fernreach.Engine.Tests.Geometry;

public class TransformTests : EngineTest
{
    /// <summary>
    /// Yaw of 90 turns forward to +x, and pitch of 90 tips it down. In the third case 330 acts as
    /// -30, so y = 0.5, yaw turns z to -0.866, and roll leaves forward alone.
    /// </summary>
    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(90, 0, 0, 0, -1, 0)]
    [InlineData(330, 180, 45, 0, 0.5f, -0.8660254f)]
    public void Angles_turn_left_handedly_and_read_back(float pitch, float yaw, float roll, float x, float y, float z)
    {
        var rotation = Quaternion.Euler(pitch, yaw, roll);
        Near(new(x, y, z), rotation * Vector3.Forward);
        Near(new(pitch, yaw, roll), rotation.EulerAngles);
        Assert.Equal(
            0f,
            Quaternion.Angle(rotation, Quaternion.LookRotation(new(x, y, z), rotation * Vector3.Up)),
            0.01f
        );
    }

    [Fact]
    public void A_child_follows_its_parent_and_keeps_its_place_when_reparented()
    {
        var parent = new SceneObject
        {
            LocalPosition = new(10, 0, 0),
            LocalEulerAngles = new(0, 90, 0),
            LocalScale = new(2),
        };
        var child = new SceneObject("child", parent) { LocalPosition = Vector3.Forward };
        // The local (0, 0, 1) is doubled by the scale, turned to +x and added to 10.
        Near(new(12, 0, 0), child.Position);
        parent.Position += Vector3.Up;
        child.Parent = null;
        Near(new(12, 1, 0), child.LocalPosition);
        Near(new(2), child.LocalScale);
        child.Parent = parent;
        Near(Vector3.Forward, child.LocalPosition);
        // The parent would become a descendant of itself.
        Assert.Throws<InvalidOperationException>(() => parent.Parent = child);
    }

    [Fact]
    public void A_parent_at_scale_zero_spoils_no_transform()
    {
        // Initializers run in the order written, so the child has its position before it gets the
        // parent. Converting into a parent of scale zero would divide by zero, so the local values
        // must stay as they are.
        var child = new SceneObject
        {
            LocalPosition = Vector3.One,
            Parent = new() { LocalScale = Vector3.Zero },
        };
        Assert.Equal((Vector3.One, Vector3.One), (child.LocalPosition, child.LocalScale));
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{actual} is not {expected}");
}
