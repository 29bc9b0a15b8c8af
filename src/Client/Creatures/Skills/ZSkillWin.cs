namespace Fernreach.Client.Creatures.Skills;

/// <summary>A creature's special move.</summary>
public partial class ZSkillWin : Component
{
    public static void CreatWindow(Card card) => Pending.Feature();
}
