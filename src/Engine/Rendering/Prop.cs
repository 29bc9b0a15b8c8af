namespace Fernreach.Engine.Rendering;

/// <summary>A model that stands still, such as a tree: one rigid mesh that <see cref="StaticScenery"/> can merge, and its shadow.</summary>
public sealed class Prop : MeshRenderer
{
    public ModelAsset? Model
    {
        get;
        set
        {
            field = value;
            Mesh = value?.RigidMesh ?? Mesh.Empty;
        }
    }

    protected override void OnCreate()
    {
        if (Model?.ShadowRadius > 0 && Get<BlobShadow>() is null)
            Object.Add<BlobShadow>(shadow => (shadow.Radius, shadow.Caster) = (Model.ShadowRadius, this));
    }
}
