namespace Fernreach.Server.Social.Chat;

/// <summary>Tells a realm of catches that are rare enough to make everybody look up.</summary>
public sealed class WorldNews : Feature
{
    [Listens]
    private void Tell(CreatureCaught caught)
    {
        if (Tables.Species(caught.Card.cardId) is { m_rare: >= (int)PetRare.EPIC } species)
            Call.Get<Ticker>().Announce(Player.RealmId, $"{Player.Name} has caught a wild {species.m_name}!");
    }
}
