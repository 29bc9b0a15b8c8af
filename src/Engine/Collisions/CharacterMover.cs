namespace Fernreach.Engine.Collisions;

/// <summary>An upright capsule that slides along solid boxes, stands on them, and never sinks below the floor.</summary>
public sealed class CharacterMover : CapsuleCollider
{
    private const float Gravity = 9.81f;
    private const float Skin = 0.001f;
    private const float ShortestStride = 0.05f;

    private float _fallSpeed;

    public CharacterMover() => Center = Vector3.Up;

    /// <summary>Boxes no higher than this above the feet are stepped onto.</summary>
    public float StepHeight { get; set; } = 0.3f;

    /// <summary>The height of the ground where no box lies.</summary>
    public float FloorHeight { get; set; }

    /// <summary>The layers whose boxes count.</summary>
    public int SolidLayers { get; set; } = Physics.AllLayers;

    /// <summary>Whether the last move ended on the ground.</summary>
    public bool IsGrounded { get; private set; }

    internal override bool Travels => true;

    /// <summary>Walks for one frame at a velocity, ignoring its vertical part, and falls.</summary>
    public bool Walk(Vector3 velocity)
    {
        _fallSpeed = (IsGrounded ? 0f : _fallSpeed) + Gravity * Clock.Delta;
        Move(velocity.WithY(-_fallSpeed) * Clock.Delta);
        return IsGrounded;
    }

    /// <summary>Moves by an offset, as far as the solid boxes allow.</summary>
    public void Move(Vector3 offset)
    {
        if (!IsActiveAndEnabled)
            return;
        var body = Bounds;
        var start = body.Center.WithY(body.Min.Y);
        var solids = ListPool<Shape>.Rent();
        CollectSolids(body.Union(body with { Center = body.Center + offset }), solids);

        var feet = Slide(start, offset.WithY(0f), solids);
        float ground = GroundBelow(feet, solids);
        IsGrounded = feet.Y + offset.Y <= ground + Skin;
        feet.Y = IsGrounded ? ground : feet.Y + offset.Y;
        Object.Position += feet - start;
        ListPool<Shape>.Return(solids);
    }

    private void CollectSolids(Bounds reach, List<Shape> solids)
    {
        // Sliding can carry the body beside its straight course.
        reach.Size += new Vector3(Shape.Radius * 2f);
        foreach (var collider in Physics.Colliders)
            if (
                collider is BoxCollider { IsTrigger: false }
                && (SolidLayers & 1 << collider.Object.Layer) != 0
                && collider.Bounds.Intersects(reach)
                && !collider.Object.IsInside(Object)
            )
                solids.Add(collider.Shape);
    }

    // Strides of half the radius cannot jump a wall, however thin it is.
    private Vector3 Slide(Vector3 feet, Vector3 offset, List<Shape> solids)
    {
        float radius = Shape.Radius,
            height = Bounds.Size.Y;
        int strides = Maths.CeilToInt(offset.Length() / MathF.Max(radius / 2f, ShortestStride));
        for (int stride = 0; stride < strides; stride++)
        {
            var next = feet + offset / strides;
            foreach (var solid in solids)
                next += PushOut(next, radius, height, solid);
            // In a gap narrower than the body, one wall pushes it into the other: the stride is not taken.
            if (Depth(next, radius, height, solids) <= Depth(feet, radius, height, solids) + Skin)
                feet = next;
        }
        return feet;
    }

    private float Depth(Vector3 feet, float radius, float height, List<Shape> solids)
    {
        float depth = 0f;
        foreach (var solid in solids)
            depth += PushOut(feet, radius, height, solid).Length();
        return depth < Skin * 10f ? 0f : depth;
    }

    private Vector3 PushOut(Vector3 feet, float radius, float height, in Shape solid)
    {
        var box = solid.Bounds;
        if (box.Max.Y <= feet.Y + StepHeight || box.Min.Y >= feet.Y + height)
            return Vector3.Zero;
        var probe = feet.WithY(solid.Center.Y);
        var away = (probe - solid.NearestCorePoint(probe)).WithY(0f);
        if (away.Normalized != Vector3.Zero)
            return away.Normalized * MathF.Max(radius - away.Length(), 0f);

        // Placed inside the box: leave by the nearest side.
        var local = solid.ToLocal(probe);
        var depth = solid.Extents - Vector3.Abs(local) + new Vector3(radius);
        var exit =
            depth.X < depth.Z
                ? new Vector3(MathF.CopySign(depth.X, local.X), 0f, 0f)
                : new Vector3(0f, 0f, MathF.CopySign(depth.Z, local.Z));
        return (solid.Rotation * exit).WithY(0f);
    }

    private float GroundBelow(Vector3 feet, List<Shape> solids)
    {
        float ground = FloorHeight;
        var down = new Ray(feet + Vector3.Up * (StepHeight + Skin), Vector3.Down);
        foreach (var solid in solids)
            if (solid.Raycast(down, out float distance))
                ground = MathF.Max(ground, down.Origin.Y - distance);
        return ground;
    }
}
