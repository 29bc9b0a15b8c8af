namespace Fernreach.Content.Maps;

/// <summary>
/// Makes the ground: flat layers of paint, each cut out where a blurred picture of its cells passes a threshold, so that
/// roads and ponds get soft outlines.
/// </summary>
internal sealed partial class GroundPainter(MapSource map, MapGrid grid, Legend legend)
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

    /// <summary>In cells: how far natural outlines wander from the grid.</summary>
    private const float Wander = 0.11f;

    private readonly List<Surface> _surfaces = legend.Surfaces.FindAll(surface =>
        surface == legend.Surfaces[0]
        || grid.Cells().Any(cell => grid[cell.Column, cell.Row].Ground.Contains(surface.Name))
    );

    /// <summary>The south-west corners of the squares that cover the map and its margin.</summary>
    public IEnumerable<Vector2> Chunks()
    {
        const float Margin = MapGrid.Margin * MapGrid.CellSize;
        for (var z = -Margin; z < grid.Depth + Margin; z += ChunkSize)
        for (var x = -Margin; x < grid.Width + Margin; x += ChunkSize)
            yield return grid.Corner + new Vector2(x, z);
    }

    public Mesh Paint(Vector2 corner)
    {
        var mesh = new MeshBuilder();
        var random = new Random(map.Area.m_id + (int)(corner.X * grid.Depth + corner.Y));
        var height = -LayerGap * (3 * _surfaces.Count + 2);
        foreach (var surface in _surfaces)
        {
            var (rim, main, core) = (height += LayerGap, height += LayerGap, height += LayerGap);
            if (surface.Boards.Count > 0)
            {
                LayBoards(mesh, corner, surface, main, random);
                continue;
            }
            var cover = new float[Steps + 1, Steps + 1];
            for (var z = 0; z <= Steps; z++)
            for (var x = 0; x <= Steps; x++)
                cover[x, z] = CoverAt(surface, corner + new Vector2(x, z) * Step);

            if (surface.Rim != null)
                Fill(mesh, corner, cover, RimLevel, rim, ColorOf(surface.Rim));
            Fill(mesh, corner, cover, EdgeLevel, main, ColorOf(surface.Color));
            if (surface.Core != null)
                Fill(mesh, corner, cover, CoreLevel, core, ColorOf(surface.Core));
            if (surface.Slabs.Count > 0)
                LaySlabs(mesh, corner, surface, core, random);
        }
        Strew(mesh, corner, height + LayerGap, random);
        return mesh.Build();
    }

    /// <summary>Two waves whose lengths have nothing in common, so that no pattern shows.</summary>
    private static float Ripple(float along, float across) =>
        MathF.Sin(along * 0.83f + across * 0.21f) + 0.6f * MathF.Sin(along * 0.37f - across * 0.45f);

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

        void Add(Vector2[] outline) =>
            AddPolygon(mesh, Array.ConvertAll(outline, point => corner + point * Step), height, color);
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

    /// <summary>How much of the neighbourhood of a point has a surface, from 0 to 1.</summary>
    private float CoverAt(Surface surface, Vector2 point)
    {
        if (surface == legend.Surfaces[0])
            return 1;
        var place = grid.PlaceOf(point);
        if (surface.Slabs.Count == 0)
            place += Wander * new Vector2(Ripple(point.Y, point.X), Ripple(point.X, point.Y));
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
}
