/*
 * Adds the loose detail that lies on the painted layers of a ground chunk: staggered slabs, decks
 * of boards and scattered specks, all as flat shapes. Paint calls LaySlabs or LayBoards when it
 * reaches a surface that has them, and Strew once after the last surface. They share the one
 * Random that Paint seeds for the chunk, so an extra draw in any of them changes what follows.
 */
namespace Fernreach.Content.Maps;

// What lies on the paint: paving stones, boards and specks.
internal sealed partial class GroundPainter
{
    private const int SpeckTries = 260;
    private const float SpeckRadius = 0.06f;
    private const float Joint = 0.04f;
    private const float BoardWidth = 0.5f;

    /// <summary>How far a deck reaches beyond its cells, on to the bank.</summary>
    private const float Overhang = 0.25f;
    private static readonly Vector2 Slab = new(1, 0.8f);

    private static Rgba OneOf(List<string> colors, Random random) => ColorOf(colors[random.Next(colors.Count)]);

    private static void AddPlate(MeshBuilder mesh, Vector2 from, Vector2 to, float height, Rgba color) =>
        AddPolygon(mesh, [from, new(from.X, to.Y), to, new(to.X, from.Y)], height, color);

    /// <summary>
    /// Joins the points in a fan from the first one, so the outline has to be convex. Four points
    /// give the triangles 0-1-2 and 0-2-3, and an empty outline from Cut adds nothing.
    /// </summary>
    private static void AddPolygon(MeshBuilder mesh, Vector2[] outline, float height, Rgba color)
    {
        var start = mesh.VertexCount;
        foreach (var point in outline)
            mesh.Add(new(point.OnGround(height), Vector3.Up, color) { Outline = 0 });
        for (var i = 2; i < outline.Length; i++)
            mesh.AddTriangle(start, start + i - 1, start + i);
    }

    private void LaySlabs(MeshBuilder mesh, Vector2 corner, Surface surface, float height, Random random)
    {
        // Odd courses start half a slab in, so their last slab runs from 15.5 to 16.5, and the
        // next chunk's first one, at its own 0.5, meets it.
        for (var course = 0; course < Maths.RoundToInt(ChunkSize / Slab.Y); course++)
        for (var x = course % 2 * Slab.X / 2; x < ChunkSize; x += Slab.X)
        {
            var from = corner + new Vector2(x + Joint, course * Slab.Y + Joint);
            var to = from + Slab - new Vector2(2 * Joint);
            Vector2[] corners = [from, new(from.X, to.Y), to, new(to.X, from.Y)];
            if (corners.All(point => CoverAt(surface, point) >= EdgeLevel))
                AddPolygon(mesh, corners, height, OneOf(surface.Slabs, random));
        }
    }

    private void LayBoards(MeshBuilder mesh, Vector2 corner, Surface surface, float height, Random random)
    {
        var chunk = new Rect(corner.X, corner.Y, ChunkSize, ChunkSize);
        foreach (var deck in grid.Boxes((column, row) => grid[column, row].Ground.Contains(surface.Name)))
        {
            // The chunk that holds its centre draws the whole deck, so none is split at a seam.
            if (!chunk.Contains(new Vector2(deck.Center.X, deck.Center.Z)))
                continue;
            var from = new Vector2(deck.Min.X, deck.Min.Z - Overhang);
            var to = new Vector2(deck.Max.X, deck.Max.Z + Overhang);
            AddPlate(mesh, from, to, height, ColorOf(surface.Color));
            for (var z = from.Y; z < to.Y - Joint; z += BoardWidth)
            {
                var jut = random.NextSingle() * Overhang / 2;
                Vector2 near = new(from.X - jut, z + Joint),
                    far = new(to.X + jut, z + BoardWidth - Joint);
                AddPlate(mesh, near, far, height + LayerGap, OneOf(surface.Boards, random));
            }
        }
    }

    private void Strew(MeshBuilder mesh, Vector2 corner, float height, Random random)
    {
        for (var i = 0; i < SpeckTries; i++)
        {
            var point = corner + new Vector2(random.NextSingle(), random.NextSingle()) * ChunkSize;
            // The first surface covers every point with 1, so one is found. The topmost surface
            // with a cover above 0.15 decides, and gets a speck only above 0.7, which keeps its
            // fringe bare.
            var surface = _surfaces.FindLast(each => CoverAt(each, point) > RimLevel / 2)!;
            if (surface.Specks.Count == 0 || CoverAt(surface, point) <= 1 - RimLevel)
                continue;
            var radius = SpeckRadius * (1 + random.NextSingle() / 2);
            mesh.AddDisc(point.OnGround(height), radius, OneOf(surface.Specks, random), sides: 5);
        }
    }
}
