using System.Security.Cryptography;
using System.Text;

namespace Fernreach.Engine.Rendering.Meshes;

public sealed partial record ModelAsset
{
    /// <summary>The shader family of a new model's materials.</summary>
    public const string CharacterShader = "Character/RampAndFresnel";

    public const string BuiltInFolder = "Models/";

    private const string IdleClip = "idle";

    /// <summary>All parts at rest as one coarse mesh, for scenery.</summary>
    public Mesh RigidMesh => field ??= Flatten(levels => levels.Coarse);

    /// <summary>The same from the medium meshes, for scenery close to the camera.</summary>
    public Mesh MediumRigidMesh => field ??= Flatten(levels => levels.Medium);

    /// <summary>The path of a character's package below the packaged folder.</summary>
    public static string PackageOf(string name) =>
        $"/AssetBundles/Characters/{Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(name.ToLowerInvariant())))}.ab";

    /// <summary>The built-in model or packaged character of that name, or null.</summary>
    public static ModelAsset? Find(string name) =>
        BuiltInAssets.Load<ModelAsset>(BuiltInFolder + name)
        ?? AssetPackage.Open(Installation.PackagedFolder + PackageOf(name))?.LoadMain<ModelAsset>();

    /// <summary>
    /// Makes an object of the model's name with a <see cref="ClipPlayer"/> and a shadow, a child for each part with its
    /// <see cref="ModelRenderer"/>, and the bones as descendants.
    /// </summary>
    public SceneObject Instantiate(SceneObject? parent = null) => CreatePrototype().EnterScene(parent);

    /// <summary>The same object, outside the scene, to make copies of.</summary>
    public SceneObject CreatePrototype()
    {
        var root = SceneObject.CreatePrototype(Name);
        var joints = new SceneObject[Bones.Length];
        foreach (var (index, bone) in Bones.Index())
        {
            var (parent, origin) =
                bone.Parent < 0 ? (root, Vector3.Zero) : (joints[bone.Parent], Bones[bone.Parent].Position);
            joints[index] = new SceneObject(bone.Name, parent) { LocalPosition = bone.Position - origin };
        }

        foreach (var part in Parts)
        {
            var renderer = new SceneObject(part.Name, root).Add<ModelRenderer>();
            (renderer.Model, renderer.Part, renderer.Bones) = (this, part, joints);
            renderer.SharedMaterial = new Material { Name = part.Name, Shader = CharacterShader };
        }

        var player = root.Add<ClipPlayer>();
        (player.Clips, player.DefaultClip, player.AlwaysPoses) = ([.. Clips], IdleClip, false);
        if (ShadowRadius > 0)
        {
            var shadow = root.Add<BlobShadow>();
            (shadow.Radius, shadow.Caster) = (ShadowRadius, root.GetInChildren<ModelRenderer>(includeInactive: true));
        }
        return root;
    }

    private Mesh Flatten(Func<MeshLevels, Mesh> pick) =>
        Parts
            .Aggregate(new MeshBuilder(), (builder, part) =>
                builder.AddMesh(pick(part.Variants[0]), Matrix4x4.Identity)
            )
            .Build();
}
