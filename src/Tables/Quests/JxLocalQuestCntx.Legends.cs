namespace Fernreach.Tables.Quests;

public partial class JxLocalQuestCntx
{
    /// <summary>The research quests of a species, in their order. Null stands for one that the table lacks.</summary>
    public IEnumerable<JxLegendQuestInfos?> ResearchOf(JxLocalCharacterInfo species) =>
        m_legendQuestList
            .Find(list => species.m_legendQuestList > 0 && list.m_questListId == species.m_legendQuestList)
            ?.m_questIdList.Select(id => m_legendQuestInfos.Find(quest => quest.m_legendQuestId == id))
        ?? [];
}
