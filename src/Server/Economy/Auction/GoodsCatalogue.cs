namespace Fernreach.Server.Economy.Auction;

/// <summary>What the markets' filters ask of an item, or of the species that a card stands for.</summary>
/// <param name="Branch">The tab of an item, and the rarity of a creature.</param>
public sealed record Goods(int Id, AuctionType Type, string Name, int Branch, IReadOnlyList<int> EggGroups)
{
    public bool Matches(AuctionInfoCS filter) =>
        (filter.branch == (int)AuctionItemType.ALL || filter.branch == Branch)
        && (Type == AuctionType.Item || filter.eggGroups.Count == 0 || EggGroups.Any(filter.eggGroups.Contains))
        && Name.Contains(filter.keyword, StringComparison.OrdinalIgnoreCase);
}

/// <summary>All goods, looked up in the tables once.</summary>
public sealed class GoodsCatalogue
{
    private List<Goods>? _goods;

    public IReadOnlyList<Goods> Of(GameTables tables) =>
        _goods ??= tables.Items.m_itemList.ConvertAll(item => Describe(item, tables));

    private static Goods Describe(JxLocalItemInfo item, GameTables tables)
    {
        if (item.Kind != ItemType.E_CARD)
            return new(item.m_id, AuctionType.Item, item.m_name, (int)AuctionTerms.TabOf(item), []);
        var species = tables.Species(item.m_characterId);
        var breeding = species == null ? null : tables.Pets.BreedingOf(species);
        return new(item.m_id, AuctionType.Pet, item.m_name, species?.m_rare ?? 0, breeding?.EggGroups() ?? []);
    }
}
