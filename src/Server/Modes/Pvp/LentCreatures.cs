namespace Fernreach.Server.Modes.Pvp;

/// <summary>Makes the creatures of the contests in which nobody brings their own. They never enter a roster.</summary>
public sealed class LentCreatures : Feature
{
    private Roster Roster => Get<Roster>();

    public List<int> SpeciesIn(TypedConstant list) => Tables.TypedValue(list)!.Numbers();

    public IEnumerable<int> Draw(IEnumerable<int> species, int count) =>
        species.OrderBy(_ => Random.Next()).Take(count);

    /// <summary>A creature with the best talents, its recommended moves and an instance id that no other has.</summary>
    public Card Lend(int speciesId)
    {
        var card = Roster.Roll(speciesId, Tables.TypedValue(TypedConstant.LentLevel)!.Number);
        card.id = ++Call.Shared<CreatureIds>().Last;
        card.individualAbility.Clear();
        card.individualAbility.AddRange(JxLocalAbilityInfo.Of(_ => Roster.MaxIndividualValue).ToList());
        card.skills.Clear();
        Roster.Learn(card, TableText.Numbers(Roster.Species(speciesId).m_recommendSkill));
        card.Refresh(Tables);
        return card;
    }

    /// <summary>Replaces all moves. Whatever the species can ever learn is free, at any level.</summary>
    public void Teach(Card card, List<int> moveIds)
    {
        var species = Roster.Species(card.cardId);
        var learnable = Tables
            .Pets.LevelMoves(species)
            .Select(row => row.m_skillId)
            .Concat(Tables.Pets.MachineMoves(species).Select(row => row.m_skillId));
        Require(!moveIds.Except(learnable).Any(), "It cannot learn that move.");
        Require(moveIds.Distinct().Count() == moveIds.Count, "It already knows that move.");
        Require(moveIds.Count <= JxLocalCharacterList.MaxMoves, "Choose a move to forget.");
        card.skills.Clear();
        Roster.Learn(card, moveIds);
    }
}
