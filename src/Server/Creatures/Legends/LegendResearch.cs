/*
 * Follows each legendary creature's research from locked to rewarded. Open adds missing quest
 * entries and starts those whose level is reached, and the listeners for travel, catches, battles
 * and apex forms pass deeds to Advance. Advance moves only quests in progress and marks them as
 * waiting for their reward at the goal; Collect then pays out and marks them done. BaseStatPoints
 * counts the done ones, so that last state must stay on the creature.
 */
using static Fernreach.Tables.Quests.LegendQuestState;

namespace Fernreach.Server.Creatures.Legends;

/// <summary>
/// The research quests of legendary creatures. How far each has come is part of the creature, so it goes along to a new
/// keeper.
/// </summary>
public sealed class LegendResearch : Feature
{
    private const int NobodyFainted = 3;

    private Card? Companion => Get<Follower>().Current;

    [Handles(ProtocolId.E_CSRW_TASK_251133)]
    private getLegendQuestRewardSC Collect(getLegendQuestRewardCS request)
    {
        var card = Get<Roster>().Edit(request.cardId);
        // Looks only through the quests of this creature's species, so a quest id from another
        // species finds nothing and is refused.
        var row = QuestsOf(card).FirstOrDefault(row => row.m_legendQuestId == request.legendQuestId);
        if (row == null || StateOf(card, row) is not { } quest)
            throw new Refusal("That is not something to find out about this creature.");
        Require(quest.questStatu != (int)Done, "You have collected this reward already.");
        Require(quest.questStatu == (int)RewardWaiting, "This research is not finished yet.");
        // Once this is set, a repeated request fails the check above, so a reward is paid once.
        quest.questStatu = (int)Done;
        Get<Inventory>().IsSilent = true;
        var reply = new getLegendQuestRewardSC();
        reply.reward.AddRange(Get<Inventory>().GrantDrop(row.m_dropId));
        return reply;
    }

    /// <summary>Comes before a creature is sent, so its quests are right as soon as it is obtained or has grown.</summary>
    [Listens]
    private void Open(GatheringBonuses gathering)
    {
        var card = gathering.Card;
        foreach (var row in QuestsOf(card))
        {
            var quest = StateOf(card, row);
            // A newly added entry goes straight on to the level check below, in the same pass.
            if (quest == null)
                card.legendQuest.Add(quest = new() { questId = row.m_legendQuestId });
            if (quest.questStatu == (int)Locked && card.level >= row.m_unlockConditionArgs)
                quest.questStatu = (int)InProgress;
        }
    }

    [Listens]
    private void Travel(AreaEntered entered) => Visit(entered.AreaId);

    /// <summary>Whoever begins to follow in a place has come there as well.</summary>
    [Listens]
    private void SetOut(FollowerChosen chosen) => Visit(Get<Whereabouts>().AreaId);

    /// <summary>
    /// Progress doubles as the index of the next place, so places count only in the listed order.
    /// With progress 1, only the second entry of DeedArgs brings a step, and going back to the
    /// first brings none.
    /// </summary>
    private void Visit(int areaId) =>
        Advance(Companion, LegendDeed.Travel, (row, visited) =>
            row.DeedArgs.ElementAtOrDefault(visited) == areaId ? 1 : 0
        );

    [Listens]
    private void WatchCatch(CreatureCaught caught)
    {
        // A follower cannot watch its own catch, so nothing counts when the caught creature is
        // itself the companion.
        if (Companion != caught.Card)
            Advance(Companion, LegendDeed.WatchCatch);
    }

    [Listens]
    private void Fight(BattleWon won)
    {
        foreach (var card in won.Team)
        {
            // Counts in every won battle, whereas the deeds below need an opponent with an Npc.
            Advance(card, LegendDeed.BeatElement, (row, _) => won.Defeated.Count(enemy => HasElement(enemy, row)));
            if (won.Npc == null)
                continue;
            if (won.Stars == NobodyFainted)
                Advance(card, LegendDeed.WinUnharmed);
            if (Get<Formations>().Members().Count == 1)
                Advance(card, LegendDeed.WinAlone);
        }
    }

    [Listens]
    private void TakeApexForm(MegaEvolvedInBattle evolved) => Advance(evolved.Card, LegendDeed.TakeApexForm);

    private static legendQuest? StateOf(Card card, JxLegendQuestInfos row) =>
        card.legendQuest.Find(quest => quest.questId == row.m_legendQuestId);

    private IEnumerable<JxLegendQuestInfos> QuestsOf(Card card) =>
        Tables.Species(card.cardId) is { m_legendQuestList: > 0 } species
            ? Tables.Tasks.ResearchOf(species).OfType<JxLegendQuestInfos>()
            : [];

    /// <summary>
    /// An enemy whose two elements both match still counts as one.
    /// </summary>
    private bool HasElement(Enemy enemy, JxLegendQuestInfos row) =>
        Tables.Species(enemy.petId) is { } species
        && (row.DeedArgs.Contains(species.m_elementType1) || row.DeedArgs.Contains(species.m_elementType2));

    /// <param name="count">How often the deed has now been done, by the quest and its progress so far. Once, if left out.</param>
    private void Advance(Card? card, LegendDeed deed, Func<JxLegendQuestInfos, int, int>? count = null)
    {
        // Callers pass the companion unchecked, so having no follower ends here.
        if (card == null)
            return;
        foreach (var row in QuestsOf(card).Where(row => row.Deed == deed))
        {
            if (StateOf(card, row) is not { questStatu: (int)InProgress } quest)
                continue;
            var gain = count?.Invoke(row, quest.process) ?? 1;
            if (gain == 0)
                continue;
            // Reached only when there is progress to record, so a deed that brings nothing leaves
            // the creature untouched.
            Get<Roster>().Edit(card.id);
            // Capped at the goal, which lets the next line test for equality: at 4 of 5, beating
            // three matching enemies gives 5 and not 7.
            quest.process = Math.Min(quest.process + gain, row.m_finishConditionArgs);
            if (quest.process == row.m_finishConditionArgs)
                quest.questStatu = (int)RewardWaiting;
        }
    }
}
