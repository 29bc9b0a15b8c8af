/*
 * Changes which moves a creature uses and in what order. Teach settles the price through PayFor,
 * makes a place, and leaves the adding to the roster's Learn; Order only renumbers. Both fetch the
 * creature with Edit, which is what gets its changed record pushed with the reply.
 */
namespace Fernreach.Server.Creatures.Skills;

public sealed class MoveTutorState() : SavedState("movetutor")
{
    /// <summary>The item ids of the slates that have been studied, whose moves are free to teach from then on.</summary>
    public List<int> Studied { get; set; } = [];
}

public sealed record MoveLearned(Card Card, int MoveId) : GameEvent;

/// <summary>Teaches, replaces and orders a creature's moves.</summary>
public sealed class MoveTutor : Feature<MoveTutorState>
{
    [Handles(ProtocolId.E_STUDY_SKILL_1423)]
    private void Teach(CardStudySkillCS request)
    {
        var card = Get<Roster>().Edit(request.cardId);
        var move = Tables.Move(request.studySkillId) ?? throw new Refusal("There is no such move.");
        var inUse = card.skills.FindAll(known => known.@using);
        Require(!inUse.Exists(known => known.skillId == move.m_id), "It already knows that move.");
        PayFor(card, move);

        // Without a move to forget, the request must name 0 and the creature must have a free
        // place.
        var forgotten = inUse.Find(known => known.skillId == request.replaceSkillId);
        Require(
            forgotten != null || (request.replaceSkillId == 0 && inUse.Count < JxLocalCharacterList.MaxMoves),
            "Choose a move to forget."
        );
        // This must come before Learn, which skips a creature without a free place and a move that
        // is already listed, even one not in use.
        card.skills.RemoveAll(known => known == forgotten || known.skillId == move.m_id);
        Get<Roster>().Learn(card, [move.m_id]);
        // Learn appends the move with the highest order plus one. Forgetting the second of four
        // gives it order 5 first, then 2.
        if (forgotten != null)
            card.skills[^1].order = forgotten.order;
        card.skillRedPoint = false;
        Player.Raise(new MoveLearned(card, move.m_id));
    }

    /// <summary>A move that the creature has grown into is free. Any other uses up its slate, unless that has been studied.</summary>
    private void PayFor(Card card, JxLocalActiveSkillInfo move)
    {
        var species = Get<Roster>().Species(card.cardId);
        var byLevel = Tables.Pets.LevelMoves(species).Find(row => row.m_skillId == move.m_id);
        // A move learnt at level 20 is free from level 20 on. Without a level row the comparison
        // with null is false, and the slate decides.
        if (byLevel?.m_demandLevel <= card.level)
            return;
        Require(
            move.m_studyMachine > 0 && Tables.Pets.MachineMoves(species).Exists(row => row.m_skillId == move.m_id),
            byLevel == null ? "It cannot learn that move." : $"It learns that move at level {byLevel.m_demandLevel}."
        );
        if (!State.Studied.Contains(move.m_studyMachine))
            Get<Inventory>().Charge(move.m_studyMachine, 1);
    }

    [Handles(ProtocolId.E_SORT_SKILL_1425)]
    private void Order(SwapSkillOrderCS request)
    {
        var inUse = Get<Roster>().Edit(request.cardId).skills.FindAll(known => known.@using);
        // Both lists are compared sorted, so the request must name exactly the moves in use.
        // IndexOf therefore finds each: for 30, 10, 20 move 10 gets order 2.
        Require(
            inUse.Select(known => known.skillId).Order().SequenceEqual(request.skillId.Order()),
            "Those are not its moves."
        );
        inUse.ForEach(known => known.order = request.skillId.IndexOf(known.skillId) + 1);
    }
}
