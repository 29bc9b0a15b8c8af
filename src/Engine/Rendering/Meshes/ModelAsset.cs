namespace Fernreach.Engine.Rendering.Meshes;

/// <summary>A joint of a model. At rest no bone is turned or scaled.</summary>
/// <param name="Parent">Index of an earlier bone, or -1 for the model's root object.</param>
/// <param name="Position">Where the joint rests, in the model's own space.</param>
public readonly record struct Bone(string Name, int Parent, Vector3 Position);

/// <summary>One shape in three tessellations: fine for close views, medium for battles, coarse for the world.</summary>
public sealed record MeshLevels(Mesh Fine, Mesh Medium, Mesh Coarse);

/// <summary>What one renderer of a model draws, with vertices in the model's own space.</summary>
/// <param name="Variants">
/// Usually one. Of several, such as the expressions of a face, the material's texture offset picks one: variant i of n
/// at u = i / n.
/// </param>
public sealed record ModelPart(string Name, MeshLevels[] Variants);

/// <summary>A compiled model: bones, meshes and clips. <see cref="ModelFile"/> stores it.</summary>
/// <param name="ShadowRadius">Radius of the blob shadow at its feet; 0 for none.</param>
public sealed partial record ModelAsset(
    string Name,
    Bone[] Bones,
    ModelPart[] Parts,
    Clip[] Clips,
    float ShadowRadius = 0
)
{
    public const int MaxBones = 64;

    /// <summary>The longest side of its body at rest.</summary>
    public float Extent =>
        Parts is [{ Variants: [var body, ..] }, ..]
            ? Math.Max(body.Fine.Bounds.Size.X, Math.Max(body.Fine.Bounds.Size.Y, body.Fine.Bounds.Size.Z))
            : 0;
}
