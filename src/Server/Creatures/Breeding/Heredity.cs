namespace Fernreach.Server.Creatures.Breeding;

/// <summary>What the young of two creatures are like.</summary>
public sealed class Heredity : Feature
{
    /// <summary>One talent in so many may fall short of the better parent's.</summary>
    private const int BetterParentOdds = 3;

    private Roster Roster => Get<Roster>();

    public JxLocalCharacterHatchInfo? BreedingOf(int speciesId) => Tables.Pets.BreedingOf(Roster.Species(speciesId));

    public bool CanBreed(int speciesId) => BreedingOf(speciesId)?.m_isHatch == 1;

    /// <summary>The fee, the time and the prices that go with a species' rarity.</summary>
    public JxLocalHatchInfo TermsOf(int speciesId) =>
        Tables.Items.m_HatchInfoList.First(row => row.m_quality == Roster.Species(speciesId).m_rare);

    /// <summary>The first form of a parent's line; the wildcard leaves that to its partner.</summary>
    public JxLocalCharacterInfo YoungOf(int parentSpecies, int partnerSpecies) =>
        Tables.Pets.FirstFormOf(Roster.Species(parentSpecies == BreedingIds.Wildcard ? partnerSpecies : parentSpecies));

    /// <summary>A talent that lies between the two parents'.</summary>
    public int Blend(List<Ability> one, List<Ability> other, PBCardAblityType stat)
    {
        var (first, second) = (StatModel.ValueOf(one, stat), StatModel.ValueOf(other, stat));
        return Random.Next(Math.Min(first, second), Math.Max(first, second) + 1);
    }

    /// <summary>
    /// A talent between the parents', and most often the better one. An egg that uses up both has to lead to better creatures.
    /// </summary>
    public int Inherit(Card father, Card mother, PBCardAblityType stat) =>
        Random.Next(BetterParentOdds) == 0
            ? Blend(father.individualAbility, mother.individualAbility, stat)
            : Math.Max(
                StatModel.ValueOf(father.individualAbility, stat),
                StatModel.ValueOf(mother.individualAbility, stat)
            );

    public Card Conceive(int speciesId, Func<PBCardAblityType, int> talentOf)
    {
        var child = Roster.Roll(speciesId, level: 1);
        child.individualAbility.Clear();
        child.individualAbility.AddRange(JxLocalAbilityInfo.Of(talentOf).ToList());
        child.individualAbilityCapped = child
            .individualAbility.Select(talent => talent.value)
            .Append(child.individualAbilityCapped)
            .Max();
        return child;
    }
}
