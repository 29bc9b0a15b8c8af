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
            WITH rosters AS MATERIALIZED (SELECT owner, json FROM states WHERE name = 'roster' AND json_valid(json))
            SELECT DISTINCT owner FROM rosters, json_each(rosters.json, '$.Cards') AS card
            WHERE CASE card.type WHEN 'object' THEN card.value ->> 'cardId' END NOT IN (SELECT value FROM json_each($1))
            UNION SELECT owner FROM rosters WHERE json_array_length(json, '$.SetAside') > 0
            """,
            row => row.GetInt32(0),
            $"[{string.Join(',', Tables.Pets.m_characterList.Select(species => species.m_id))}]"
        );
        foreach (var id in owners)
        {
            if (IsReadable(id) && Call.FindPlayer(id) is { } owner)
                Sort(owner);
        }
    }

    /// <summary>Whoever has a damaged save is told so when they sign in. It keeps nobody else from playing.</summary>
    private bool IsReadable(int playerId)
    {
        try
        {
            StateStore.Verify(Call.Database, playerId);
            return true;
        }
        catch (UnreadableSaveException error)
        {
            Call.Options.LogError($"The creatures of player {playerId} cannot be looked through. {error.Message}");
            return false;
        }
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
