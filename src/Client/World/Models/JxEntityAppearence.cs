/*
 * CreateAppearence gets a model from JxAvatarMgr, puts this component on it and, for a hero, adds
 * the body as a part. OnCreate records the bones, and this has to happen before a part is
 * attached, because binding points are looked up only in that record. UpdatePart, MovePartTo and
 * RemovePart then keep the slot table and the attached objects in step.
 */
namespace Fernreach.Client.World.Models;

/// <summary>Sits on the root of a model and assembles it: a hero from a skeleton and parts, anybody else in one piece.</summary>
public sealed class JxEntityAppearence : Component
{
    private const string BodySuffix = "_body",
        SkeletonSuffix = "_bones",
        FishingRod = "RB_Other_Fishing_1_";

    /// <summary>
    /// One entry at most for each slot. An entry remains when its model could not be made, with
    /// PartGo null, so the slot still counts as holding that name.
    /// </summary>
    private readonly Dictionary<EquipMentPart, AppearencePartInfo> m_allPartsInfo = [];
    private SceneObject[] m_allBones = [];
    /// <summary>
    /// The last piece of the hero's name, which picks the matching fishing rod. Models that are not
    /// heroes keep the male default.
    /// </summary>
    private string m_heroMainName = ShortName(HeroModels.Male);

    public ClipPlayer? PlayerAnimation { get; private set; }

    /// <summary>The actor that the model belongs to, whose layer its root takes.</summary>
    public SceneObject? AppearenceOwner
    {
        get;
        // With a null owner the root keeps the layer it has.
        set => (field, Object.Layer) = (value, (value ?? Object).Layer);
    }

    /// <summary>Whether a model is made to be moved by a hero's skeleton.</summary>
    public static bool IsWorn(string modelName) => modelName.StartsWith(FishingRod, StringComparison.Ordinal);

    public static JxEntityAppearence? CreateAppearence(string modlename, bool isUI) =>
        CreateAppearence(modlename, 0, true, isUI);

    public static JxEntityAppearence? CreateAppearence(string name, int isFlash, bool isPlayer, bool isUI)
    {
        var factory = JxAvatarMgr.SharedInstance;
        var isHero = isPlayer && factory.IsMainHero(name);
        if (
            factory.CreateAvatar(isHero ? name + SkeletonSuffix : name, isFlash, isUI)?.Add<JxEntityAppearence>()
            is not { } model
        )
            return null;
        // For "rbg_hero_ranger" the root is "rbg_hero_ranger_bones" and the body slot gets
        // "rbg_hero_ranger_body". Any other model is its own body part, so removing that slot
        // destroys the whole model.
        if (isHero)
        {
            model.UpdatePart(EquipMentPart.EquipMent_Body, name + BodySuffix, "", isUI);
            model.m_heroMainName = ShortName(name);
        }
        else
            model.m_allPartsInfo[EquipMentPart.EquipMent_Body] = new(EquipMentPart.EquipMent_Body, name, "", isFlash)
            {
                PartGo = model.Object,
            };
        return model;
    }

    /// <summary>Hangs an object on the bone of that name below <paramref name="parent"/>; with no name, on the parent itself.</summary>
    public static void SetChildParent(
        SceneObject child,
        SceneObject parent,
        Vector3 position,
        Vector3 scale,
        Vector3 rotation,
        string? bindpoint
    )
    {
        // Inactive nodes are not searched. When the named bone is not found, the child stays under
        // its present parent but still receives the new placement.
        var bone = string.IsNullOrEmpty(bindpoint)
            ? parent
            : parent.Subtree(includeInactive: false).FirstOrDefault(node => node.Name == bindpoint);
        new Placement(position, rotation, scale).Apply(child, bone ?? child.Parent);
    }

    public static SceneObject? GetModle(AppearencePartInfo part, bool isUI) =>
        JxAvatarMgr.SharedInstance.CreateAvatarWithEffects(part.ModleName, part.m_isFlash, isUI);

    public static void PartDestroy(AppearencePartInfo? part) => JxUtils.DestroyGo(part?.PartGo);

    public void AddChildAtPoint(SceneObject child, Vector3 pos, Vector3 scale, Vector3 rotation, string? point) =>
        SetChildParent(child, Object, pos, scale, rotation, point);

    /// <summary>Puts a model into a slot. One that is there already is only moved.</summary>
    public void UpdatePart(EquipMentPart partname, string modlename, string bindingpoint, bool isUI)
    {
        // The same name in the slot means no new model, so isUI has no effect in that case.
        if (m_allPartsInfo.GetValueOrDefault(partname)?.ModleName == modlename)
        {
            MovePartTo(partname, bindingpoint);
            return;
        }
        RemovePart(partname);
        var part = m_allPartsInfo[partname] = new(partname, modlename, bindingpoint, 0);
        if ((part.PartGo = GetModle(part, isUI)) is not { } model)
            return;
        // A binding point that is unknown or empty of a match puts the part on the root.
        model.AttachTo(GetBindingPoint(bindingpoint) ?? Object);
        model.Layer = Object.Layer;
        if (model.Get<SmrBoneInfo>() is { } skin)
            MergerMesh(skin);
    }

    public void RemovePart(EquipMentPart partname)
    {
        if (m_allPartsInfo.Remove(partname, out var part))
            PartDestroy(part);
    }

    [Unused]
    public void RemovePart(AppearencePartInfo? part)
    {
        if (part != null)
            RemovePart(part.Part);
    }

    public void MovePartTo(EquipMentPart part, string point)
    {
        // Nothing happens for an empty slot, a part without a model, or a part already at that
        // point.
        if (m_allPartsInfo.GetValueOrDefault(part) is not { PartGo: { } model } held || held.BindingPoint == point)
            return;
        held.BindingPoint = point;
        MoveToBindingPoint(point, model);
    }

    /// <summary>Knows only the bones that the model was created with.</summary>
    public SceneObject? GetBindingPoint(string binding) => Array.Find(m_allBones, bone => bone.Name == binding);

    /// <summary>
    /// An unknown bone leaves the object where it is, whereas UpdatePart falls back to the root.
    /// </summary>
    public void MoveToBindingPoint(string binding, SceneObject go)
    {
        if (GetBindingPoint(binding) is { } bone)
            go.Parent = bone;
    }

    /// <summary>
    /// For the ranger this asks for "RB_Other_Fishing_1_ranger". The prefix is the one IsWorn
    /// tests, so the rod comes with bone names and is tied to the skeleton.
    /// </summary>
    public void AddFishModle() => UpdatePart(EquipMentPart.EquipMent_Fish, FishingRod + m_heroMainName, "", isUI: true);

    public void RemoveFishModle() => RemovePart(EquipMentPart.EquipMent_Fish);

    public void PlayAnimation(string name, bool loop) =>
        JxUtils.PlayAnimation(Object.GetInChildren<ClipPlayer>(), name, loop);

    public bool IsPlayingAnimation(string name) => PlayerAnimation?.IsPlaying(name) == true;

    public void ClearAll() => Object.Destroy();

    protected override void OnCreate()
    {
        // Taken once, so bones of parts attached later are not binding points.
        m_allBones = [.. Object.Subtree(includeInactive: false)];
        PlayerAnimation = Object.Get<ClipPlayer>();
        if (PlayerAnimation == null)
            Log.Error($"The model {Object.Name} has no animations.");
    }

    /// <summary>
    /// "rbg_hero_ranger" gives "ranger". Without an underscore LastIndexOf returns -1, the start
    /// becomes 0 and the whole name is kept.
    /// </summary>
    private static string ShortName(string modelName) => modelName[(modelName.LastIndexOf('_') + 1)..];

    /// <summary>
    /// Swaps the mesh's bones for this skeleton's bones of the same names, in the mesh's own order,
    /// because its skin weights refer to bones by index.
    /// </summary>
    private void MergerMesh(SmrBoneInfo skin) =>
        skin.GetInChildren<ModelRenderer>()?.Bones = [.. skin.BoneInfo.Select(GetBindingPoint).OfType<SceneObject>()];
}
