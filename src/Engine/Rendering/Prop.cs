namespace Fernreach.Engine.Rendering;

/// <summary>A model that stands still, such as a tree: one rigid mesh that <see cref="StaticScenery"/> can merge, and its shadow.</summary>
public sealed class Prop : MeshRenderer
{
    // A round shadow suits only what is neither flat, like a pond, nor long, like a fence.
    private const float LeastUprightShare = 0.4f;
    private const float LeastRoundShare = 0.6f;
    private const float ShadowShare = 0.5f;

    public ModelAsset? Model
    {
        get;
        set
        {
            field = value;
            PickMesh();
        }
    }

    /// <summary>Uses the medium mesh, which has several times the triangles: for the few props that stand close to the camera.</summary>
    public bool Fine
    {
        get;
        set
        {
            field = value;
            PickMesh();
        }
    }

    /// <summary>The radius of its shadow, 0 for none; by default it follows from the shape.</summary>
    public float? Shadow { get; set; }

    protected override void OnCreate()
    {
        float radius = Shadow ?? ShadowFor(Mesh.Bounds.Size);
        if (radius > 0 && Get<BlobShadow>() is null)
            Object.Add<BlobShadow>(shadow => (shadow.Radius, shadow.Caster) = (radius, this));
    }

    private static float ShadowFor(Vector3 size)
    {
        float narrow = Math.Min(size.X, size.Z),
            wide = Math.Max(size.X, size.Z);
        return size.Y >= wide * LeastUprightShare && narrow >= wide * LeastRoundShare ? wide * ShadowShare : 0;
    }

    private void PickMesh() => Mesh = (Fine ? Model?.MediumRigidMesh : Model?.RigidMesh) ?? Mesh.Empty;
}
