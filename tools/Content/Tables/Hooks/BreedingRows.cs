/*
 * Writes the breeding rows listed in the "breeding" section, then goes through the species to
 * point each at the row of its first form. The listed rows must come first, because the second
 * pass looks them up to mark what hatches from an egg and adds a plain row where none is found.
 * CollectionRows relies on the m_hatchId set here.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Gives every species its breeding row. A family, with its flash variants, shares the row of its first form.</summary>
public sealed class BreedingRows : ITableHook
{
    /// <summary>Among the ways to obtain a species.</summary>
    private const int FromAnEgg = 5;

    /// <summary>After the species.</summary>
    public int Order => 200;

    public void Derive(TableBuild build)
    {
        var pets = build.Tables.Pets;
        foreach (var family in build.Section<Family>("breeding"))
        {
            int breeds = family.Groups.Count > 0 ? 1 : 0;
            // The wildcard can hatch even without egg groups, but m_isPlasm still follows the
            // groups. A missing first or second group becomes 0.
            JxLocalCharacterHatchInfo row = new()
            {
                m_hatchId = family.Species,
                m_isHatch = family.Species == BreedingIds.Wildcard ? 1 : breeds,
                m_isPlasm = breeds,
                m_eggGroups1 = family.Groups.ElementAtOrDefault(0),
                m_eggGroups2 = family.Groups.ElementAtOrDefault(1),
            };
            pets.m_characterHatchList.Add(build.From(family, row));
        }
        foreach (var species in pets.m_characterList)
        {
            var first = pets.FirstFormOf(build.Tables.Species(species.m_cid) ?? species);
            species.m_hatchId = first.m_id;
            // Only the first form itself is marked. TrimStart covers an empty list: "" becomes
            // "5", while "1,3" becomes "1,3,5".
            if (species == first && pets.BreedingOf(species)?.m_isPlasm == 1)
                species.m_activityGetWay = $"{species.m_activityGetWay},{FromAnEgg}".TrimStart(',');
            if (pets.BreedingOf(species) == null)
                pets.m_characterHatchList.Add(
                    build.From(species, new JxLocalCharacterHatchInfo { m_hatchId = first.m_id })
                );
        }
    }

    public void Check(TableBuild build)
    {
        foreach (var terms in build.Tables.Items.m_HatchInfoList)
            build.Require(terms.CrystalsPerMinute > 0, terms, "finishing early would be free");
    }

    /// <summary>A line of a "breeding" section.</summary>
    private sealed class Family
    {
        public int Species { get; set; }
        public List<int> Groups { get; } = [];
    }
}
