namespace Fernreach.Tables.Quests;

public enum DispatchState
{
    UnderWay,
    Succeeded,
    Failed,
    Open,
    Claimed,
}

/// <summary>What a team can expect of a mission.</summary>
/// <param name="DoubleReward">The chance in percent that the reward is paid twice.</param>
public sealed record DispatchOutlook(float Chance, int Minutes, int DoubleReward);

public partial class JxSendInfo
{
    private const int RaisesChance = 1,
        DoublesReward = 3;
    private const float LeastChance = 0.01f;

    /// <summary>The level at which a mission pays the gold that its drop names.</summary>
    private const int BaseLevel = 10;

    public JxSendData? Mission(int id) => m_SendList.Find(row => row.m_sendId == id);

    public JxSendSkillData? Skill(int id) => m_SendSkill.Find(row => row.m_sendSkill == id);

    /// <param name="skills">All that the team brings; a requirement counts once however many meet it.</param>
    public DispatchOutlook Outlook(JxSendData mission, int playerLevel, int power, IEnumerable<int> skills)
    {
        var met = mission.Requirements.Intersect(skills).Select(Skill).OfType<JxSendSkillData>().ToList();
        float Sum(int effect) => met.Where(skill => skill.m_effectType == effect).Sum(skill => skill.m_effectParameter);
        int asked = PowerAsked(mission, playerLevel);
        float chance =
            power == 0 ? 0
            : power >= asked ? 1
            : Math.Clamp((Sum(RaisesChance) + power * 100L / asked) / 100, LeastChance, 1);
        return new(chance, mission.DurationWith(met), (int)Sum(DoublesReward));
    }

    /// <summary>0 for a level without a row.</summary>
    public float CoefficientAt(int playerLevel) =>
        m_SendForceList.Find(row => row.m_playerLv == playerLevel)?.m_recommendForce ?? 0;

    public int PowerAsked(JxSendData mission, int playerLevel) =>
        (int)(mission.m_recommendPower * CoefficientAt(playerLevel));

    /// <summary>What a mission pays for its drop. The gold grows with the power that is asked for.</summary>
    public List<ItemMsg> RewardAt(int playerLevel, IEnumerable<ItemMsg> drop)
    {
        float growth = CoefficientAt(BaseLevel) is > 0 and var start
            ? Math.Max(1, CoefficientAt(playerLevel) / start)
            : 1;
        return
        [
            .. drop.Select(stack => new ItemMsg
            {
                itemId = stack.itemId,
                itemCount = stack.itemId == (int)ItemId.E_GOLD ? (int)(stack.itemCount * growth) : stack.itemCount,
            }),
        ];
    }

    /// <summary>The dispatch skills of a creature, in table order.</summary>
    public List<int> SkillsOf(Card card, JxLocalCharacterInfo species) =>
        [.. m_SendSkill.Where(skill => skill.IsGrantedTo(card, species)).Select(skill => skill.m_sendSkill)];
}

public partial class JxSendData
{
    private const int ShortensMission = 2;

    public bool IsLimited => m_sendType != 1;

    /// <summary>The skills that it asks for, by position; 0 for none.</summary>
    public int[] Requirements => [m_requirementId1, m_requirementId2, m_requirementId3, m_requirementId4];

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
            4 => species.IsOf(TableText.Numbers(m_type_4)),
            5 => TableText.Numbers(m_type_5).Intersect(card.skills.Select(move => move.skillId)).Any(),
            _ => false,
        };
}
