namespace Fernreach.Client.Creatures.Legends;

/// <summary>The research quests of legendary creatures. Other creatures have none.</summary>
public static class LegendQuests
{
    private static JxTaskDataMgr Tasks => JxTaskDataMgr.SharedInstance;

    public static bool AreFor(Card card) => JxCharacterDataMgr.SpeciesOf(card) is { m_legendQuestList: > 0 };

    /// <summary>A prize to collect, or points for its base stats that it has not been given yet.</summary>
    public static bool HasReward(Card card) =>
        card.remainAbilityNum > 0
        || card.legendQuest.Exists(quest => quest.questStatu == (int)LegendQuestState.RewardWaiting);

    /// <summary>In their order. A quest that the table lacks ends the list.</summary>
    public static List<JxLegendQuestInfos> QuestsOf(Card card)
    {
        List<JxLegendQuestInfos> known = [];
        if (JxCharacterDataMgr.SpeciesOf(card) is not { } species)
            return known;
        foreach (var quest in Tasks.m_questCntx.ResearchOf(species))
        {
            if (quest == null)
            {
                Log.Error($"The research quests of species {card.cardId} name one that there is not.");
                break;
            }
            known.Add(quest);
        }
        return known;
    }

    public static legendQuest? ProgressOf(Card card, JxLegendQuestInfos quest) =>
        card.legendQuest.Find(progress => progress.questId == quest.m_legendQuestId);

    /// <summary>Null when the quest unlocks nothing.</summary>
    public static JxFunctionUnlock? SpecialOf(JxLegendQuestInfos quest) =>
        quest.m_specialFunctionUnlock > 0
            ? Tasks.GetFunctionUnlock().Find(row => row.m_functionID == quest.m_specialFunctionUnlock)
            : null;
}
