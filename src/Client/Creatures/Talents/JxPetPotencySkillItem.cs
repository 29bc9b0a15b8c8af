namespace Fernreach.Client.Creatures.Talents;

/// <summary>An entry of the elements' page, which is captioned and never locked.</summary>
public class JxPetPotencySkillItem : PotencyEntry
{
    [Bound]
    public Label m_nameLabel = null!;

    public override void SetPbData(List<Talent> pbList)
    {
        base.SetPbData(pbList);
        (m_level.Text, m_nameLabel.Text) = ($"Lv.{m_currLevel}", m_localSkillInfo.m_playerSkillName);
    }
}
