namespace Fernreach.Client.Creatures.Skills;

/// <summary>Describes a move.</summary>
public partial class jxUISkillDescShow : Component
{
    public enum ShowType
    {
        PetComment = 4,
    }

    public static void Create(JxUISkillShowItem iteminfo, ShowType type) => Pending.Feature();
}
