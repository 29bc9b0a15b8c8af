using Piece = (Fernreach.Engine.Rendering.Meshes.Mesh Mesh, System.Numerics.Matrix4x4 Placement);

namespace Fernreach.Engine.Rendering.Meshes;

/// <summary>
/// Merges meshes, and hands out an earlier result again for as long as anybody still holds it. Scenery that comes
/// back, like the arena of every battle, is then neither merged nor sent to the graphics card anew.
/// </summary>
internal static class MergedMeshes
{
    private static readonly List<(Piece[] Pieces, WeakReference<Mesh> Merged)> Known = [];

    public static Mesh Of(Piece[] pieces)
    {
        Known.RemoveAll(static entry => !entry.Merged.TryGetTarget(out _));
        foreach (var entry in Known)
            if (entry.Pieces.AsSpan().SequenceEqual(pieces) && entry.Merged.TryGetTarget(out var known))
                return known;

        var builder = new MeshBuilder();
        foreach (var (mesh, placement) in pieces)
            builder.AddMesh(mesh, placement);
        var merged = builder.Build();
        Known.Add((pieces, new(merged)));
        return merged;
    }
}
