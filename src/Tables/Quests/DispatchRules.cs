namespace Fernreach.Tables.Quests;

public partial class JxSendInfo
{
    /// <summary>0 for a level without a row.</summary>
    public float CoefficientAt(int playerLevel) =>
        m_SendForceList.Find(row => row.m_playerLv == playerLevel)?.m_recommendForce ?? 0;

    public int PowerAsked(JxSendData mission, int playerLevel) =>
        (int)(mission.m_recommendPower * CoefficientAt(playerLevel));

    /// <summary>The dispatch skills of a creature, in table order.</summary>
    public List<int> SkillsOf(Card card, JxLocalCharacterInfo species) =>
        [.. m_SendSkill.Where(skill => skill.IsGrantedTo(card, species)).Select(skill => skill.m_sendSkill)];
}

public partial class JxSendData
{
    private const int ShortensMission = 2;

    /// <summary>The minutes that the mission takes with the skills of its met requirements.</summary>
    public int DurationWith(IEnumerable<JxSendSkillData> met)
    {
        var percent = met.Where(skill => skill.m_effectType == ShortensMission)
            .Sum(skill => (int)skill.m_effectParameter);
        return Math.Max(0, m_endTime - m_endTime * percent / 100);
    }
}

public partial class JxSendSkillData
{
    public bool IsGrantedTo(Card card, JxLocalCharacterInfo species) =>
        m_additionTypee switch
        {
            1 => species.m_rare == m_type_1,
            2 => species.HasElement(m_type_2),
            3 => card.gender == m_type_3,
            4 => TableText.Numbers(m_type_4).Contains(species.m_id),
            5 => TableText.Numbers(m_type_5).Intersect(card.skills.Select(move => move.skillId)).Any(),
            _ => false,
        };
}
