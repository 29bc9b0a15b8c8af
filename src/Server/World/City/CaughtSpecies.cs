namespace Fernreach.Server.World.City;

/// <summary>Tells which species the player has ever had, for the marks on the map.</summary>
public sealed class CaughtSpecies : Feature
{
    [Handles(ProtocolId.E_ELF_CENTER_1660)]
    private GetPetIllustrationsSC List()
    {
        var reply = new GetPetIllustrationsSC();
        reply.caughtPetIds.AddRange(Get<Profile>().State.SpeciesOwned);
        reply.petIds.AddRange(reply.caughtPetIds.Select(id => $"{id}"));
        return reply;
    }
}
