namespace Fernreach.Client.World.Models;

/// <summary>The slots of an assembled model.</summary>
public enum EquipMentPart
{
    EquipMent_Base,
    EquipMent_Body,
    EquipMent_Eye,
    EquipMent_Fish,
    EquipMent_Max,
}

/// <summary>What one slot of an assembled model holds.</summary>
public sealed class AppearencePartInfo(EquipMentPart part, string modleName, string bindingPoint, int isFlash)
{
    public readonly EquipMentPart Part = part;
    public readonly string ModleName = modleName;
    public readonly int m_isFlash = isFlash;

    /// <summary>The bone that the part hangs on; empty for the model's root.</summary>
    public string BindingPoint = bindingPoint;

    /// <summary>Null when the part's model could not be made.</summary>
    public SceneObject? PartGo;
}

/// <summary>On a part that a skeleton is to move: the names of its mesh's bones, in the mesh's order.</summary>
public sealed class SmrBoneInfo : Component
{
    public List<string> BoneInfo = [];
}
