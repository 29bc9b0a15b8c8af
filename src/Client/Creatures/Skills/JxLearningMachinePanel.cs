namespace Fernreach.Client.Creatures.Skills;

/// <summary>The page on which slates are studied, one tier at a time.</summary>
public class JxLearningMachinePanel : Component
{
    /// <summary>The item id of the slate to show when the page next opens; 0 for none.</summary>
    public static int m_ShowSkillId;

    public static void ShowPanelByQulity(int quality) => Pending.Feature();
}
