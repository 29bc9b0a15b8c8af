/*
 * LoadSkillItem creates the entries and lays them out in a grid, and must run before
 * SetPbSkillItem, which only shows the player's levels on them.
 */
namespace Fernreach.Client.Creatures.Talents;

/// <summary>The talents for the moves of each element.</summary>
public class JxPetPotencySkillPanel : PotencyPage
{
    [Bound]
    public JxPetPotencySkillItem m_skillItem = null!;

    public void LoadSkillItem()
    {
        LoadEntries(JxPetPotencyDataMgr.PotencySkillType.E_Skill, m_skillItem);
        m_parentNode.Require<Grid>().Arrange();
    }

    public void SetPbSkillItem(List<Talent> talents) => ShowLevels(talents);
}
