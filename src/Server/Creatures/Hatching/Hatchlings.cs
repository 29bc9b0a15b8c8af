/*
 * Creates the young that one side of a nest receives. Nests.Match calls Of once for each side, and
 * the result depends on both parents and on the stones in that side's share.
 */
namespace Fernreach.Server.Creatures.Hatching;

/// <summary>The young of a shared nest. Each side's takes after its own creature, and only its own stones act on it.</summary>
public sealed class Hatchlings : Feature
{
    public const int TalentPerStone = 8;
    private const int TalentPerAllStone = 3;
    private const int ShiningPercent = 10;

    public static bool IsStone(JxLocalItemInfo item) =>
        item.Kind
            is ItemType.E_PROPRETY_STONE
                or ItemType.E_RARE_STONE
                or ItemType.E_CHARACTER_STONE
                or ItemType.E_INDIVIDUAL_STONE;

    public Card Of(NestShare share, HatchAttribute partner)
    {
        var (heredity, parent) = (Get<Heredity>(), share.Parent);
        int speciesId = heredity.YoungOf(parent.cardId, partner.cardId).m_cid;
        // One rare stone or several give the same single chance. If the species has no flash form,
        // the ordinary one stays.
        if (Has(ItemType.E_RARE_STONE) && Random.Next(100) < ShiningPercent)
            speciesId = Tables.Species(speciesId + JxLocalCharacterInfo.FlashIdOffset)?.m_id ?? speciesId;
        var child = heredity.Conceive(speciesId, Talent);
        if (Has(ItemType.E_CHARACTER_STONE))
            child.personalityId = parent.personalityId;
        (child.isHatch, child.hatchTimes) = (true, 0);
        return child;

        bool Has(ItemType kind) => share.Paid.Exists(stack => Tables.Item(stack.itemId)?.Kind == kind);

        int CountOf(int stone) => share.Paid.Count(stack => stack.itemId == stone);

        int Talent(PBCardAblityType stat)
        {
            int inherited = Has(ItemType.E_INDIVIDUAL_STONE)
                ? Math.Max(StatModel.ValueOf(parent.ability, stat), StatModel.ValueOf(partner.ability, stat))
                : heredity.Blend(parent.ability, partner.ability, stat);
            // Stone ids follow the order of the stats, counted from 1. Two stones of a stat and
            // one for all give 2 * 8 + 3 = 19.
            int gain =
                TalentPerStone * CountOf(BreedingIds.FirstTalentStone + (int)stat - 1)
                + TalentPerAllStone * CountOf(BreedingIds.AllTalentsStone);
            // Stones lift a talent no further than the maximum, but an inherited value already
            // above it is kept.
            return Math.Max(inherited, Math.Min(inherited + gain, Roster.MaxIndividualValue));
        }
    }
}
