namespace Fernreach.Client.Creatures.Storage;

/// <summary>The moves of a stored creature, only to be looked at.</summary>
public class JxUIMyComputer_SkillPanel : JxUISkillPanelBase
{
    public JxUIMyComputer_SkillPanel(Grid grid)
        : base(grid) => AddSlots(() => JxUISkillShowItem.Create(FirstMove, 0, null, false));
}
