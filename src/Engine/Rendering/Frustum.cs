namespace Fernreach.Engine.Rendering;

/// <summary>The space that a view takes in, for leaving out what it cannot see.</summary>
internal readonly struct Frustum(Matrix4x4 viewProjection)
{
    private readonly Matrix4x4 _columns = Matrix4x4.Transpose(viewProjection);

    public bool Touches(in Bounds bounds)
    {
        Vector4 x = _columns.X,
            y = _columns.Y,
            z = _columns.Z,
            w = _columns.W;
        foreach (var plane in (ReadOnlySpan<Vector4>)[w + x, w - x, w + y, w - y, z, w - z])
        {
            var normal = plane.AsVector3();
            if (Vector3.Dot(normal, bounds.Center) + Vector3.Dot(Vector3.Abs(normal), bounds.Extents) + plane.W < 0)
                return false;
        }
        return true;
    }
}
