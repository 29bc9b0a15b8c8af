namespace Fernreach.Engine.Rendering.Meshes;

/// <summary>Collects triangles, flat shapes and other meshes into one <see cref="Mesh"/>.</summary>
public sealed class MeshBuilder
{
    private readonly List<Vertex> _vertices = [];
    private readonly List<int> _indices = [];

    public int VertexCount => _vertices.Count;

    /// <summary>Adds a vertex and returns its index.</summary>
    public int Add(Vertex vertex)
    {
        _vertices.Add(vertex);
        return _vertices.Count - 1;
    }

    public void AddTriangle(int a, int b, int c) => _indices.AddRange(a, b, c);

    /// <summary>Adds a flat face with no outline. The corners run bottom left, top left, top right, bottom right.</summary>
    public MeshBuilder AddQuad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Rgba color)
    {
        var normal = Vector3.Normalize(Vector3.Cross(c - a, d - b));
        int first = Add(Flat(a, normal, color, new(0, 0)));
        Add(Flat(b, normal, color, new(0, 1)));
        Add(Flat(c, normal, color, new(1, 1)));
        Add(Flat(d, normal, color, new(1, 0)));
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first, first + 2, first + 3);
        return this;
    }

    /// <summary>Adds a level disc that faces up, with no outline.</summary>
    public MeshBuilder AddDisc(Vector3 center, float radius, Rgba color, int sides = 24)
    {
        int hub = Add(Flat(center, Vector3.UnitY, color, new(0.5f)));
        for (int side = 0; side < sides; side++)
        {
            var (x, z) = MathF.SinCos(MathF.Tau * side / sides);
            Add(Flat(center + new Vector3(x, 0, z) * radius, Vector3.UnitY, color, new Vector2(x + 1, z + 1) / 2));
            AddTriangle(hub, hub + 1 + side, hub + 1 + (side + 1) % sides);
        }
        return this;
    }

    /// <summary>Adds a moved, turned or scaled copy of a mesh, freed from its bones.</summary>
    public MeshBuilder AddMesh(Mesh mesh, Matrix4x4 placement)
    {
        if (!Matrix4x4.Invert(placement, out var inverse))
            return this;
        var normalMatrix = Matrix4x4.Transpose(inverse);
        int first = _vertices.Count;
        foreach (var vertex in mesh.Vertices)
        {
            _vertices.Add(
                vertex with
                {
                    Position = Vector3.Transform(vertex.Position, placement),
                    Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, normalMatrix)),
                    Bone = 0,
                }
            );
        }

        // A mirrored copy would be inside out unless two corners change places.
        var (second, third) = placement.GetDeterminant() < 0 ? (2, 1) : (1, 2);
        for (int i = 0; i < mesh.Indices.Length; i += 3)
            AddTriangle(first + mesh.Indices[i], first + mesh.Indices[i + second], first + mesh.Indices[i + third]);
        return this;
    }

    public Mesh Build() => new([.. _vertices], [.. _indices]);

    private static Vertex Flat(Vector3 position, Vector3 normal, Rgba color, Vector2 uv) =>
        new(position, normal, color) { Uv = uv, Outline = 0 };
}
