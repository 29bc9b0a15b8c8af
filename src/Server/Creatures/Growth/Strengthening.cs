/*
 * Handles a player's requests to raise a creature's quality, stars, awakening and improvement, to
 * restore its earlier nature and to make a creature from fragments. A handler for an existing
 * creature opens it through Roster.Edit, checks the request against the tables and the card, takes
 * any price in items or in other creatures, and then changes the card. Higher quality, another
 * star, a completed awakening and a meal of morsels each raise a growth event on the player. The
 * stat gains are not written here: AddBonuses works them out from the card whenever
 * GatheringBonuses is raised.
 */
namespace Fernreach.Server.Creatures.Growth;

/// <summary>The four ladders that raise a creature's stats: quality, stars, awakening and improvement.</summary>
public sealed class Strengthening : Feature
{
    /// <summary>
    /// Compared with awakenLevel after it has risen, so going from 0 to 1 leaves the nature alone
    /// and going from 1 to 2 is the first step that can change it.
    /// </summary>
    private const int FirstNatureChange = 2;
    private const int PreparedMaterialsOfEachKind = 4;

    private Roster Roster => Get<Roster>();

    [Handles(ProtocolId.E_CHARACTER_UPGRADE_QUALITY_1404)]
    private void RaiseQuality(CardUpQualityCS request)
    {
        var card = Roster.Edit(request.cardId);
        // The step is looked up by the present quality and describes the way to the next; finding
        // none means that the top is reached.
        var step = Tables.Pets.QualityStep(SpeciesOf(card), card.quality)
            ?? throw new Refusal("Its quality is at its highest.");
        RequireLevel(card, step.m_needLv);
        Get<Inventory>().Charge(step.m_itemList.Select(item => Inventory.Stack(item.m_itemId, item.m_itemAmount)));
        card.quality++;
        Player.Raise(new CreatureQualityRaised(card));
    }

    [Handles(ProtocolId.E_CHARACTER_UPGRADE_STAR_1405)]
    private CardUpStarSC RaiseStar(CardUpStarCS request)
    {
        var card = Roster.Edit(request.cardId);
        var step = Tables.Pets.StarStep(SpeciesOf(card), card.star) ?? throw new Refusal("It has all of its stars.");
        Require(card.awakenLevel >= step.m_needSpeLv, $"It must reach awakening {step.m_needSpeLv} first.");
        Get<Inventory>().Charge(step.m_itemList.Select(item => Inventory.Stack(item.m_itemId, item.m_amount)));
        card.star++;
        Player.Raise(new CreatureStarRaised(card));
        return new() { star = card.star, starNode = card.starNode };
    }

    [Handles(ProtocolId.E_CHARACTER_AWAKE_1415)]
    private CardAwakenSC Awaken(CardAwakenCS request)
    {
        var card = Roster.Edit(request.awakenCardId);
        var species = SpeciesOf(card);
        // Two limits apply. The rank of the creature's form caps its awakening level, and the
        // table must also hold a step from the present level.
        Require(
            card.awakenLevel < JxLocalCharacterInfo.MaxAwakeningLevel(species.m_petRank),
            "This form awakens no further."
        );
        var step = Tables.Pets.AwakeningStep(species, card.awakenLevel) ?? throw new Refusal("It awakens no further.");
        // Feeding fills the bar and awakening spends it. They are separate requests against the
        // same step, and the reply carries what the bar holds afterwards.
        switch ((AwakeningAction)request.type)
        {
            case AwakeningAction.Feed:
                FeedKin(card, step, request.swallowCardId);
                break;
            case AwakeningAction.Awaken:
                RaiseAwakening(card, step);
                break;
            default:
                throw new Refusal("That is no way to awaken a creature.");
        }
        return new()
        {
            type = request.type,
            awakenCardId = card.id,
            value = card.awakenExp,
        };
    }

    [Handles(ProtocolId.E_CHANGE_CHARACTER_1416)]
    private void RestoreNature(CardAwakenChangeCharacterCS request)
    {
        var card = Roster.Edit(request.cardId);
        // Zero means that no earlier nature is kept. The swap below sets it back to zero, so a
        // change can be undone once but not swapped to and fro.
        Require(card.personalityFlushId != 0, "It has no earlier nature to go back to.");
        (card.personalityId, card.personalityFlushId) = (card.personalityFlushId, 0);
    }

    [Handles(ProtocolId.E_CHARACTER_SYNTHESIS_251007)]
    private void Synthesise(FragmentSynthesisCS request)
    {
        // The test for a positive id keeps a request for item 0 from matching a species whose
        // synthesis item is 0. Only rows of the first rank that are not flash forms qualify.
        var species = Tables.Pets.m_characterList.Find(row =>
            request.itemId > 0 && row.m_synthesisPropId == request.itemId && row is { m_petRank: 1, m_isFlash: 0 }
        ) ?? throw new Refusal("Nothing can be made from that.");
        Get<Inventory>().Charge(request.itemId, species.m_synthesisPropNumber);
        // Counted before the grant, because the new creature can itself change the count that
        // RequireRoom is given.
        var stored = Get<Formations>().StoredCount;
        Roster.Grant(species.m_id, 1, present: false);
        Get<Formations>().RequireRoom(stored);
    }

    [Handles(ProtocolId.E_CHARACTER_IMPROVE_1403)]
    private void Improve(CardStrengthenCS request)
    {
        var card = Roster.Edit(request.cardId);
        var ladder = Tables.Pets.ImprovementOf(SpeciesOf(card)) ?? throw new Refusal("It cannot be improved.");
        var oldLevel = card.strengthenLevel;
        Require(oldLevel < JxLocalCharacterImproveCond.MaxLevel, "It is fully improved.");
        // Eating comes first because it is what turns the ids into cards; the check and the sum
        // below work on cards already consumed.
        var eaten = Eat(card, request.usingCardIds);
        Require(
            eaten.TrueForAll(food => SpeciesOf(food).m_type == (int)AttrType.E_TYPE_IMPR_MAT),
            "Only morsels improve a creature."
        );
        // A morsel's worth is picked from its species' list by its own improvement level; a level
        // past the end of the list counts as 0.
        var exp = eaten.Sum(food => SpeciesOf(food).m_provideExpList.ElementAtOrDefault(food.strengthenLevel));
        (card.strengthenLevel, card.strengthenExp) = ladder.Add(oldLevel, card.strengthenExp, exp);
        // Raised even if only the experience grew, so a listener that cares about levels has to
        // compare with oldLevel.
        Player.Raise(new CreatureImproved(card, oldLevel));
    }

    [Listens]
    internal void AddBonuses(GatheringBonuses bonuses)
    {
        // The shares come from the card as it stands, so a ladder only has to change the card and
        // keeps no bonus of its own.
        foreach (var stat in Enum.GetValues<PBCardAblityType>())
            bonuses.AddShare(stat, Tables.Pets.GrowthShare(SpeciesOf(bonuses.Card), bonuses.Card, stat));
    }

    [Prepares(PreparedSave.WellStocked, Phase = LoginPhase.Collections)]
    private void GiveMaterials()
    {
        foreach (
            var species in Tables.Pets.m_characterList.Where(row =>
                row is { m_type: (int)AttrType.E_TYPE_IMPR_MAT, m_isFlash: 0 }
            )
        )
            for (var i = 0; i < PreparedMaterialsOfEachKind; i++)
                Roster.Grant(species.m_id, 1, present: false);
    }

    private void FeedKin(Card card, JxLocalCharacterAwakeCondition step, List<long> ids)
    {
        // Only the bar before the meal is checked, so a meal may overshoot. At 90 of 100, kin
        // worth 30 bring it to 120, and RaiseAwakening then leaves 20 towards the next step.
        Require(card.awakenExp < step.m_needExp, "Its awakening bar is full.");
        var eaten = Eat(card, ids);
        Require(
            eaten.TrueForAll(kin => step.Accepts(SpeciesOf(card), SpeciesOf(kin), kin)),
            "Only its own kin can help it to awaken."
        );
        card.awakenExp += eaten.Sum(kin => Tables.Pets.AwakeningWorth(SpeciesOf(kin), kin.awakenLevel));
    }

    private void RaiseAwakening(Card card, JxLocalCharacterAwakeCondition step)
    {
        Require(card.awakenExp >= step.m_needExp, "Fill its awakening bar first.");
        RequireLevel(card, step.m_needLv);
        Require(card.star >= step.m_needStars, $"It needs {step.m_needStars} stars first.");
        Get<Inventory>()
            .Charge(step.m_expendItemList.Select(item => Inventory.Stack(item.m_itemId, item.m_itemAmount)));
        card.awakenExp -= step.m_needExp;
        card.awakenLevel++;
        // Follows the rise because RefineNature reads the new level, and precedes the event so
        // that listeners see the final nature.
        RefineNature(card);
        Player.Raise(new CreatureAwakened(card));
    }

    /// <summary>A later awakening turns a nature that does not suit the species into one that does.</summary>
    private void RefineNature(Card card)
    {
        var suited = TableText.Numbers(SpeciesOf(card).m_recommendPersonality).FindAll(nature => nature > 0);
        // Cleared ahead of the early return, so each awakening ends the chance to restore an older
        // nature, even when the present one stays.
        card.personalityFlushId = 0;
        if (card.awakenLevel < FirstNatureChange || suited.Count == 0 || suited.Contains(card.personalityId))
            return;
        (card.personalityFlushId, card.personalityId) = (card.personalityId, suited[Random.Next(suited.Count)]);
        Push(ProtocolId.E_CHANGE_CHARACTER_1416, new CardAwakenChangeCharacterSC());
    }

    private List<Card> Eat(Card eater, List<long> ids)
    {
        // An empty meal is refused, and so is one that includes the eater itself.
        Require(ids.Count > 0 && !ids.Contains(eater.id), "Choose other creatures as material.");
        return ids.ConvertAll(id => Roster.Consume(id, CreatureUse.Meal));
    }

    private void RequireLevel(Card card, int level) =>
        Require(card.level >= level, $"It must reach level {level} first.");

    private JxLocalCharacterInfo SpeciesOf(Card card) => Roster.Species(card.cardId);
}
