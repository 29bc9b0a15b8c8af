namespace Fernreach.Server.City;

/// <summary>Every species that the player has ever owned.</summary>
public sealed class CaughtSpeciesState : SavedState
{
    public HashSet<int> Species { get; set; } = [];
}

/// <summary>Remembers which species the player has caught, for the marks on the map.</summary>
public sealed class CaughtSpecies : Feature<CaughtSpeciesState>
{
    [Handles(ProtocolId.E_ELF_CENTER_1660)]
    private GetPetIllustrationsSC List()
    {
        var reply = new GetPetIllustrationsSC();
        reply.caughtPetIds.AddRange(State.Species.Union(Get<Roster>().All.Select(card => card.cardId)));
        return reply;
    }

    [Listens]
    private void Remember(CreatureObtained obtained) => State.Species.Add(obtained.Card.cardId);
}
