namespace Fernreach.Client.Creatures.Talents;

/// <summary>The talents for the moves of each element.</summary>
public class JxPetPotencySkillPanel : PotencyPage
{
    private List<JxPetPotencyBasicBaseItem>? m_skillItemList;

    protected override PotencySkillType Kind => PotencySkillType.E_Skill;

    protected override void Redraw()
    {
        m_skillItemList ??= m_localInfoList.ConvertAll(_ => CopyEntry(m_parentNode));
        foreach (var (entry, talent) in m_skillItemList.Zip(m_localInfoList))
            Fill(entry, talent);
        m_parentNode.Require<Grid>().Arrange();
    }
}
