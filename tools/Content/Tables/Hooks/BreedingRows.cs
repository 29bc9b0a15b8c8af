namespace Fernreach.Content.Tables.Hooks;

/// <summary>Gives every species its breeding row. A family, with its flash variants, shares the row of its first form.</summary>
public sealed class BreedingRows : ITableHook
{
    /// <summary>After the species.</summary>
    public int Order => 200;

    public void Derive(TableBuild build)
    {
        var pets = build.Tables.Pets;
        foreach (var family in build.Section<Family>("breeding"))
        {
            int breeds = family.Groups.Count > 0 ? 1 : 0;
            JxLocalCharacterHatchInfo row = new()
            {
                m_hatchId = family.Species,
                m_isHatch = breeds,
                m_isPlasm = breeds,
                m_eggGroups1 = family.Groups.ElementAtOrDefault(0),
                m_eggGroups2 = family.Groups.ElementAtOrDefault(1),
            };
            pets.m_characterHatchList.Add(build.From(family, row));
        }
        foreach (var species in pets.m_characterList)
        {
            var first = (
                species.m_isFlash == 1 ? build.Tables.Species(species.m_id - JxLocalCharacterInfo.FlashIdOffset) : null
            ) ?? species;
            while (build.Tables.Species(first.m_prePetId) is { } earlier)
                first = earlier;
            species.m_hatchId = first.m_id;
            if (pets.BreedingOf(species) == null)
                pets.m_characterHatchList.Add(
                    build.From(species, new JxLocalCharacterHatchInfo { m_hatchId = first.m_id })
                );
        }
    }

    /// <summary>A line of a "breeding" section.</summary>
    private sealed class Family
    {
        public int Species { get; set; }
        public List<int> Groups { get; } = [];
    }
}
