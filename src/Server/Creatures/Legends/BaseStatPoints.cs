namespace Fernreach.Server.Creatures.Legends;

/// <summary>
/// The points that a legend's research brings for its own base stats. How many are left follows from what has been found out and
/// what has been added, so no point comes twice, and research of long ago counts too.
/// </summary>
public sealed class BaseStatPoints : Feature
{
    [Handles(ProtocolId.E_CSRW_TASK_251134)]
    private requestAbilitySC Raise(requestAbilityCS request)
    {
        var card = Get<Roster>().Edit(request.cardId);
        var species = BasesOf(card);
        Require(LeftFor(card) > 0, "It has no points left to add.");
        if (card.ability.Count == 0)
            card.ability.AddRange(species.ToList());
        var stat = card.ability.Find(entry => entry.type == request.type)
            ?? throw new Refusal("There is no such stat.");
        Require(stat.value < species.CapOf((PBCardAblityType)stat.type), "That stat cannot be raised any further.");
        stat.value++;
        var reply = new requestAbilitySC();
        reply.ability.AddRange(card.ability);
        return reply;
    }

    [Handles(ProtocolId.E_CSRW_TASK_251135)]
    private void Reset(resetAbilityCS request)
    {
        var card = Get<Roster>().Edit(request.cardId);
        Require(card.ability.Count > 0, "It has added no points yet.");
        card.ability.Clear();
    }

    [Listens]
    private void Count(GatheringBonuses gathering) => gathering.Card.remainAbilityNum = LeftFor(gathering.Card);

    private int LeftFor(Card card)
    {
        int won = card.legendQuest.Where(quest => quest.questStatu == (int)LegendQuestState.Done).Sum(PointsOf);
        return won == 0 ? 0 : Math.Max(won + BasesOf(card).Total - StatModel.BaseTotal(card, BasesOf(card)), 0);
    }

    private int PointsOf(legendQuest quest)
    {
        var research = Tables.Tasks.m_legendQuestInfos.Find(row => row.m_legendQuestId == quest.questId);
        return
            Tables.Tasks.m_functionUnlock.Find(row => row.m_functionID == research?.m_specialFunctionUnlock)
                is { m_functionType: (int)LegendFunction.BaseStatPoints } function
            ? function.m_speArgs_1
            : 0;
    }

    private JxLocalAbilityInfo BasesOf(Card card) => Get<Roster>().Species(card.cardId).m_abilityInfo ?? new();
}
