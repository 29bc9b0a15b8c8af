namespace Fernreach.Server.Creatures;

/// <summary>
/// Keeps aside the creatures whose species has left the tables, about which no rule can say anything, and gives them
/// back if it returns. The tables change only between runs, so this happens at the start, for everybody.
/// </summary>
public sealed class RetiredSpecies : Handler
{
    [Listens]
    private void SortEverybody(ServerStarted _)
    {
        var owners = Call.Database.Query(
            """
            SELECT DISTINCT owner FROM states, json_each(states.json, '$.Cards') AS card
            WHERE name = 'roster' AND card.value ->> 'cardId' NOT IN (SELECT value FROM json_each($1))
            UNION SELECT owner FROM states WHERE name = 'roster' AND json_array_length(json, '$.SetAside') > 0
            """,
            row => row.GetInt32(0),
            $"[{string.Join(',', Tables.Pets.m_characterList.Select(species => species.m_id))}]"
        );
        owners.ForEach(id => Sort(Call.GetPlayer(id)));
    }

    private void Sort(Player owner)
    {
        var roster = owner.Get<Roster>();
        var state = roster.State;
        state.Cards.AddRange(state.SetAside.Where(IsKnown));
        state.SetAside.RemoveAll(IsKnown);
        foreach (var card in state.Cards.FindAll(card => !IsKnown(card)))
        {
            Call.Options.Log(
                $"Creature {card.id} of player {owner.Id} is kept aside: there is no species {card.cardId}."
            );
            roster.Remove(card);
            card.following = false;
            state.SetAside.Add(card);
        }

        var formations = owner.Get<Formations>();
        if (
            formations.Members() is []
            && state.Cards.Find(card => roster.WhyNot(card, CreatureUse.Team) == null) is { } standIn
        )
            formations.Set(TeamType.E_TYPE_PVE, [standIn.id]);
    }

    private bool IsKnown(Card card) => Tables.Species(card.cardId) != null;
}
