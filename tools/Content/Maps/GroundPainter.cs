namespace Fernreach.Content.Maps;

/// <summary>
/// Makes the ground: flat layers of paint, each cut out where a blurred picture of its cells passes a threshold, so that
/// roads and ponds get soft outlines.
/// </summary>
internal sealed class GroundPainter(MapSource map, MapGrid grid, Legend legend)
{
    private const float ChunkSize = 16f;
    private const float Step = 0.5f;
    private const int Steps = (int)(ChunkSize / Step);

    /// <summary>In cells.</summary>
    private const float Blur = 0.46f;
    private const int BlurReach = 2;
    private const float RimLevel = 0.3f,
        EdgeLevel = 0.48f,
        CoreLevel = 0.97f;

    /// <summary>Layers lie this far apart, the top one just under the floor.</summary>
    private const float LayerGap = 0.003f;
    private const int SpeckTries = 220;
    private const float SpeckRadius = 0.06f;

    private readonly Random _random = new(map.Area.m_id);

    /// <returns>One mesh for each square of the map and its margin.</returns>
    public List<Mesh> Paint()
    {
        const float Margin = MapGrid.Margin * MapGrid.CellSize;
        List<Mesh> chunks = [];
        for (var z = -Margin; z < grid.Depth + Margin; z += ChunkSize)
        for (var x = -Margin; x < grid.Width + Margin; x += ChunkSize)
            chunks.Add(PaintChunk(new(x, z)));
        return chunks;
    }

    private static Rgba ColorOf(string hex) => Color.FromRgb(Convert.ToUInt32(hex, 16));

    /// <summary>Fills what lies above a level: whole squares in runs, the others cut along the outline.</summary>
    private static void Fill(MeshBuilder mesh, Vector2 corner, float[,] cover, float level, float height, Rgba color)
    {
        for (var z = 0; z < Steps; z++)
        for (var x = 0; x < Steps; x++)
        {
            var first = x;
            while (x < Steps && Square(x, z).All(point => cover[point.X, point.Z] >= level))
                x++;
            if (x > first)
                Add([new(first, z), new(first, z + 1), new(x, z + 1), new(x, z)]);
            if (x < Steps)
                Add([.. Cut(Square(x, z), cover, level)]);
        }

        void Add(Vector2[] outline)
        {
            var start = mesh.VertexCount;
            foreach (var point in outline)
                mesh.Add(new((corner + point * Step).OnGround(height), Vector3.Up, color) { Outline = 0 });
            for (var i = 2; i < outline.Length; i++)
                mesh.AddTriangle(start, start + i - 1, start + i);
        }
    }

    private static (int X, int Z)[] Square(int x, int z) => [(x, z), (x, z + 1), (x + 1, z + 1), (x + 1, z)];

    private static IEnumerable<Vector2> Cut((int X, int Z)[] square, float[,] cover, float level)
    {
        foreach (var (index, from) in square.Index())
        {
            var to = square[(index + 1) % square.Length];
            float here = cover[from.X, from.Z],
                there = cover[to.X, to.Z];
            if (here >= level)
                yield return new(from.X, from.Z);
            if (here >= level != there >= level)
                yield return Vector2.Lerp(new(from.X, from.Z), new(to.X, to.Z), (level - here) / (there - here));
        }
    }

    private Mesh PaintChunk(Vector2 corner)
    {
        var mesh = new MeshBuilder();
        var height = -LayerGap * (3 * legend.Surfaces.Count + 2);
        foreach (var surface in legend.Surfaces)
        {
            var cover = new float[Steps + 1, Steps + 1];
            for (var z = 0; z <= Steps; z++)
            for (var x = 0; x <= Steps; x++)
                cover[x, z] = CoverAt(surface, corner + new Vector2(x, z) * Step);

            foreach (
                var (color, level) in new[]
                {
                    (surface.Rim, RimLevel),
                    (surface.Color, EdgeLevel),
                    (surface.Core, CoreLevel),
                }
            )
            {
                height += LayerGap;
                if (color != null)
                    Fill(mesh, corner, cover, level, height, ColorOf(color));
            }
        }
        Strew(mesh, corner, height + LayerGap);
        return mesh.Build();
    }

    /// <summary>How much of the neighbourhood of a point has a surface, from 0 to 1.</summary>
    private float CoverAt(Surface surface, Vector2 point)
    {
        if (surface == legend.Surfaces[0])
            return 1;
        var place = grid.PlaceOf(point);
        var (middleColumn, middleRow) = (Maths.RoundToInt(place.X), Maths.RoundToInt(place.Y));
        float covered = 0,
            total = 0;
        for (var row = middleRow - BlurReach; row <= middleRow + BlurReach; row++)
        for (var column = middleColumn - BlurReach; column <= middleColumn + BlurReach; column++)
        {
            var weight = MathF.Exp(-Vector2.DistanceSquared(place, new(column, row)) / (2 * Blur * Blur));
            total += weight;
            covered += grid[column, row].Ground.Contains(surface.Name) ? weight : 0;
        }
        return covered / total;
    }

    private void Strew(MeshBuilder mesh, Vector2 corner, float height)
    {
        for (var i = 0; i < SpeckTries; i++)
        {
            var point = corner + new Vector2(_random.NextSingle(), _random.NextSingle()) * ChunkSize;
            var surface = legend.Surfaces.FindLast(each => CoverAt(each, point) > RimLevel / 2)!;
            if (surface.Specks.Count > 0 && CoverAt(surface, point) > 1 - RimLevel)
                mesh.AddDisc(
                    point.OnGround(height),
                    SpeckRadius * (1 + _random.NextSingle() / 2),
                    ColorOf(surface.Specks[_random.Next(surface.Specks.Count)]),
                    sides: 5
                );
        }
    }
}
