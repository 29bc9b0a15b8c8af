namespace Fernreach.Engine.Rendering;

/// <summary>Which tessellation of a model is drawn.</summary>
public enum MeshDetail
{
    /// <summary>The coarse mesh, unless it is large on the screen.</summary>
    Auto,

    /// <summary>Never the coarse mesh.</summary>
    Fine,
    Coarse,
}

/// <summary>Draws one part of a model, each vertex carried by its bone.</summary>
public sealed class ModelRenderer : SurfaceRenderer
{
    private const float CoarseBelowPixelsPerUnit = 115;

    /// <summary>In pixels. Up to this size the medium mesh strays hardly more than a pixel from the true shape.</summary>
    private const float LargestMedium = 300;

    [NotCopied]
    private ClipPlayer? _player;

    public ModelAsset? Model { get; set; }
    public ModelPart? Part { get; set; }

    /// <summary>The objects that stand for the model's bones, in its order. Those of another skeleton will do.</summary>
    public SceneObject[] Bones { get; set; } = [];
    public MeshDetail Detail { get; set; }

    public override Bounds LocalBounds => Part?.Variants[0].Fine.Bounds ?? default;

    // Clips carry limbs, and whole bodies, outside the rest pose.
    internal override Bounds Reach => Bounds with { Size = new(Bounds.Size.Length() * 1.5f) };

    internal override void PrepareToDraw()
    {
        if (Bones is [var root, ..] && (_player == null || !root.IsInside(_player.Object)))
            _player = root.GetInParents<ClipPlayer>();
        _player?.Pose();
    }

    internal override Rect FootprintIn(DrawList list)
    {
        Rect? touched = null;
        foreach (var (bone, box) in Part?.Variants[0].Fine.BoneBounds ?? [])
        {
            var carried = list.FootprintOf(box, ToWorld(bone));
            touched = touched?.Union(carried) ?? carried;
        }
        return touched ?? base.FootprintIn(list);
    }

    internal override void Draw(DrawList list)
    {
        if (Model is null || Part is null)
            return;
        var material = SharedMaterial;
        var toWorld = Object.LocalToWorld;
        var levels = Part.Variants[
            Maths.RoundToInt(Maths.Repeat(material.TextureOffset.X, 1) * Part.Variants.Length) % Part.Variants.Length
        ];

        Span<Matrix4x4> matrices = stackalloc Matrix4x4[Math.Max(Model.Bones.Length, 1)];
        for (int bone = 0; bone < matrices.Length; bone++)
            matrices[bone] = ToWorld(bone);
        list.AddMesh(Pick(levels, list.PixelsPerUnit(toWorld)), material, matrices);
    }

    /// <summary>Places what a bone carries.</summary>
    private Matrix4x4 ToWorld(int bone) =>
        bone < Bones.Length && bone < Model?.Bones.Length
            ? Matrix4x4.CreateTranslation(-Model.Bones[bone].Position) * Bones[bone].LocalToWorld
            : Object.LocalToWorld;

    private Mesh Pick(MeshLevels levels, float pixelsPerUnit) =>
        Detail == MeshDetail.Coarse || Detail == MeshDetail.Auto && pixelsPerUnit < CoarseBelowPixelsPerUnit
            ? levels.Coarse
        : Model!.Extent * pixelsPerUnit <= LargestMedium ? levels.Medium
        : levels.Fine;
}
