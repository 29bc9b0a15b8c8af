namespace Fernreach.Engine.Rendering;

/// <summary>
/// Merges the solid mesh renderers below it, square by square, into few meshes. They must not move against this object
/// afterwards, but can still be hidden or destroyed, and one whose material is touched is drawn alone again.
/// </summary>
public sealed class StaticScenery : Component
{
    /// <summary>The side of a square. Each is culled as a whole.</summary>
    public float CellSize { get; set; } = 8;

    /// <summary>Runs by itself on the first frame; call it again after adding or moving scenery.</summary>
    public void Merge()
    {
        foreach (var chunk in Object.GetAll<SceneryChunk>())
            chunk.DestroyNow();

        var cells = GetAllInChildren<MeshRenderer>(includeInactive: true)
            .Where(renderer =>
                renderer.IsOpaque && renderer.GetInParents<StaticScenery>() == this && !IsAnimated(renderer.Object)
            )
            .GroupBy(renderer =>
                (
                    CellOf(renderer),
                    renderer.Object.Layer,
                    renderer.SharedMaterial.Surface,
                    renderer.SharedMaterial.MainTexture
                )
            );
        foreach (var cell in cells.Where(cell => cell.Count() > 1))
            Object.Add<SceneryChunk>().Adopt([.. cell]);
    }

    protected override void OnStart() => Merge();

    private bool IsAnimated(SceneObject part) =>
        part.GetInParents<ClipPlayer>() is { } player && player.Object.IsInside(Object);

    // Ground and other pieces wider than a square are kept apart, or they would keep a square's trees in view.
    private (Vector2 Cell, bool IsWide) CellOf(MeshRenderer renderer)
    {
        var bounds = renderer.Bounds;
        return (Vector2.Round(bounds.Center.XZ / CellSize), Math.Max(bounds.Size.X, bounds.Size.Z) > CellSize);
    }
}
