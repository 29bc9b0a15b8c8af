namespace Fernreach.Client.Creatures.Skills;

/// <summary>A creature's four moves, which can be reordered.</summary>
public partial class JxUITeamSkillPanel
{
    public JxUITeamSkillPanel(Grid uiGrid) => Pending.Feature();

    public void F_SetModel(Card card) => Pending.Feature();

    public void F_OnEnable() => Pending.Feature();

    public void F_OnDisable() => Pending.Feature();
}
