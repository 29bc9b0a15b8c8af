namespace Fernreach.Content.Models.Shapes;

/// <summary>A corner of a triangle, and the shape it belongs to.</summary>
public readonly record struct MeshPoint(Vector3 Position, Vector3 Normal, Vector3 Colour, FigureShape? Shape = null);

/// <summary>Collects the triangles of shapes, each cut just finely enough to stay within a tolerance.</summary>
public sealed class Tessellation(float tolerance, Expression expression = Expression.Normal)
{
    private const int MostSegments = 32;

    private Matrix4x4 _placement = Matrix4x4.Identity;
    private Matrix4x4 _normalPlacement = Matrix4x4.Identity;
    private FigureShape? _current;

    public List<MeshPoint> Points { get; } = [];

    /// <summary>Three per triangle, clockwise when seen from outside.</summary>
    public List<int> Indices { get; } = [];

    public Expression Expression => expression;

    /// <summary>The tolerance in the units of the shape being drawn.</summary>
    public float Tolerance { get; private set; }

    public (Vector3 Min, Vector3 Max) Bounds =>
        Points.Aggregate((Min: new Vector3(float.MaxValue), Max: new Vector3(float.MinValue)), (box, point) =>
            (Vector3.Min(box.Min, point.Position), Vector3.Max(box.Max, point.Position))
        );

    public void Add(FigureShape shape)
    {
        (_placement, _current) = (shape.Placement, shape);
        Matrix4x4.Invert(_placement, out var inverse);
        _normalPlacement = Matrix4x4.Transpose(inverse);
        Tolerance = tolerance / MathF.Cbrt(MathF.Abs(_placement.GetDeterminant()));
        shape.Draw(this);
    }

    /// <summary>How many straight pieces a full circle of this radius needs.</summary>
    public int Segments(float radius, int least = 4) =>
        Math.Clamp((int)MathF.Ceiling(MathF.PI * MathF.Sqrt(radius / (2 * Tolerance))), least, MostSegments);

    /// <summary>Adds a sheet of quads; <paramref name="corner"/> is asked for every column and row, ends included.</summary>
    public void Grid(int columns, int rows, Func<int, int, MeshPoint> corner, bool faceted = false)
    {
        var corners = new MeshPoint[(columns + 1) * (rows + 1)];
        for (var i = 0; i < corners.Length; i++)
        {
            var point = corner(i % (columns + 1), i / (columns + 1));
            var normal = Spatial.Unit(Vector3.TransformNormal(point.Normal, _normalPlacement));
            corners[i] = new(Vector3.Transform(point.Position, _placement), normal, point.Colour, _current);
        }
        var first = Points.Count;
        if (!faceted)
            Points.AddRange(corners);
        for (var row = 0; row < rows; row++)
        for (var column = 0; column < columns; column++)
        {
            var (near, far) = (row * (columns + 1) + column, (row + 1) * (columns + 1) + column);
            Triangle(near, near + 1, far);
            Triangle(near + 1, far + 1, far);
        }

        // The normals decide the winding, so neither shapes nor mirrors need to care about it.
        void Triangle(int a, int b, int c)
        {
            var (ab, ac) = (corners[b].Position - corners[a].Position, corners[c].Position - corners[a].Position);
            var face = Vector3.Cross(ab, ac);
            if (face.Length() <= 1e-4f * (ab.LengthSquared() + ac.LengthSquared()))
                return;
            if (Vector3.Dot(face, corners[a].Normal + corners[b].Normal + corners[c].Normal) < 0)
                (b, c, face) = (c, b, -face);
            foreach (var index in (ReadOnlySpan<int>)[a, b, c])
            {
                Indices.Add(faceted ? Points.Count : first + index);
                if (faceted)
                    Points.Add(corners[index] with { Normal = Spatial.Unit(face) });
            }
        }
    }
}
