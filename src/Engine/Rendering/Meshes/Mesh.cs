namespace Fernreach.Engine.Rendering.Meshes;

/// <summary>
/// Triangles that never change once made. A triangle a, b, c faces the way <c>Cross(b - a, c - a)</c> points, which is
/// clockwise as seen from the front.
/// </summary>
public sealed class Mesh
{
    public static readonly Mesh Empty = new([], []);

    public Mesh(Vertex[] vertices, int[] indices)
    {
        Vertices = vertices;
        Indices = indices;
        Vector3 min = vertices.Length > 0 ? vertices[0].Position : default,
            max = min;
        foreach (ref readonly var vertex in vertices.AsSpan())
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        Bounds = Bounds.FromMinMax(min, max);
    }

    public Vertex[] Vertices { get; }
    public int[] Indices { get; }
    public Bounds Bounds { get; }
    public int TriangleCount => Indices.Length / 3;

    /// <summary>The box around what each bone carries.</summary>
    internal Dictionary<int, Bounds> BoneBounds => field ??= MeasureBones();

    private Dictionary<int, Bounds> MeasureBones()
    {
        var boxes = new Dictionary<int, Bounds>();
        foreach (ref readonly var vertex in Vertices.AsSpan())
            boxes[vertex.Bone] = boxes.TryGetValue(vertex.Bone, out var box)
                ? box.Including(vertex.Position)
                : new(vertex.Position, default);
        return boxes;
    }
}
