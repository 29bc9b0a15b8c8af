namespace Fernreach.Content.Models.Shapes;

/// <summary>Paint on a ball: a patch that follows its surface, and so has no outline. Sizes are in degrees.</summary>
/// <param name="Radii">The ball's radii.</param>
/// <param name="Aim">Yaw and pitch of the patch's middle.</param>
/// <param name="Layer">How many patches lie under this one.</param>
public sealed record Marking(Vector3 Radii, Vector2 Aim, int Layer, float Roll = 0)
{
    private const float LayerHeight = 0.005f;

    private float Largest => MathF.Max(Radii.X, MathF.Max(Radii.Y, Radii.Z));

    /// <summary>An oval, cut off above the line <c>height = lid.X + lid.Y * across</c> when there is a lid.</summary>
    public void Oval(Tessellation surface, Vector3 colour, Vector2 size, Vector2 middle = default, Vector2? lid = null)
    {
        var reach = MathF.Max(size.X, size.Y);
        if (Length(reach) < surface.Tolerance * 0.35f)
            return;
        var columns = surface.Segments(Length(MathF.Min(reach, 60)) * 2.5f, 6);
        var rows = Steps(surface, reach);
        Paint(surface, colour, columns, rows, (around, outward) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * around);
            var point = middle + new Vector2(cos, sin) * size * outward;
            return lid is { } line ? point with { Y = MathF.Min(point.Y, line.X + line.Y * point.X) } : point;
        });
    }

    /// <summary>The belt between two distances from the middle.</summary>
    public void Band(Tessellation surface, Vector3 colour, float from, float to) =>
        Paint(surface, colour, surface.Segments(Largest * 1.5f, 6), Steps(surface, to - from), (around, outward) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * around);
            return new Vector2(cos, sin) * float.Lerp(from, to, outward);
        });

    /// <summary>A brush stroke whose ends rise by <paramref name="bend"/>: a smile, or upside down a happy eye.</summary>
    public void Stroke(Tessellation surface, Vector3 colour, float halfWidth, float bend, float weight) =>
        Paint(
            surface,
            colour,
            Math.Max(surface.Segments(Length(halfWidth) * 2, 3), Steps(surface, 2 * halfWidth)),
            1,
            (along, side) =>
            {
                var x = -MathF.Cos(MathF.PI * along);
                return new(x * halfWidth, bend * (x * x - 0.5f) + (side - 0.5f) * weight * MathF.Sqrt(1.02f - x * x));
            }
        );

    private float Length(float degrees) => float.DegreesToRadians(degrees) * Largest;

    private int Steps(Tessellation surface, float degrees) =>
        Math.Max(1, (int)MathF.Ceiling(surface.Segments(Largest * 1.5f) * degrees / 360));

    private void Paint(Tessellation surface, Vector3 colour, int columns, int rows, Func<float, float, Vector2> shape)
    {
        var middle = Spatial.Direction(Aim);
        var across = Spatial.Direction(new(Aim.X + 90, 0));
        var up = Vector3.Cross(middle, across);
        var roll = Matrix3x2.CreateRotation(float.DegreesToRadians(Roll));
        // Lifted by about as much as its flat triangles sag, or the ball would show through them.
        var lift = MathF.Min(surface.Tolerance * 0.7f, Largest * 0.04f) + (Layer + 1) * LayerHeight * Largest;
        surface.Grid(columns, rows, (column, row) =>
        {
            var flat = Vector2.Transform(shape((float)column / columns, (float)row / rows), roll);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(flat.Length()));
            var direction = middle * cos + Spatial.Unit(across * flat.X + up * flat.Y) * sin;
            var normal = Spatial.Unit(direction / Radii);
            return new(direction * Radii + normal * lift, normal, colour);
        });
    }
}
