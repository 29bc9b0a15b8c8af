/*
 * Moves a creature on to its next form, lets the player pick among branches, and unlocks, selects
 * and feeds mega forms. Evolving changes the card's species and then carries over its trait, size
 * and moves, while a mega form is added beside the species and leaves it as it is. Both are paid
 * through PayForNextForm, which reads the requirements of the card's present species. The handlers
 * edit the card taken from Roster, and evolving, unlocking and feeding raise an event once the
 * card is changed.
 */
namespace Fernreach.Server.Creatures.Evolution;

/// <summary>Evolution, the choice of a branch, and mega forms.</summary>
public sealed class Evolving : Feature
{
    private Roster Roster => Get<Roster>();

    [Handles(ProtocolId.E_SELECTION_EVO_1417)]
    private void ChooseBranch(CardBranchSelectCS request)
    {
        var card = Roster.Edit(request.cardId);
        Require(IsBranchOf(card, request.selectBranchCardId), "It cannot grow into that form.");
        card.branchId = request.selectBranchCardId;
    }

    [Handles(ProtocolId.E_CHARACTER_EVOLUTION_1409)]
    private void Evolve(CardEvolutionCS request)
    {
        var card = Roster.Edit(request.cardId);
        var before = Roster.Species(card.cardId);
        Require(before.m_superiorId != 0, "It is already in its final form.");
        // The stored branch is tested again because it may be unset or belong to an earlier form;
        // the default successor is used then.
        var after = Roster.Species(IsBranchOf(card, card.branchId) ? card.branchId : before.m_superiorId);
        // Must come before the species changes, as the price is looked up by the card's present
        // one.
        PayForNextForm(card);
        card.cardId = after.m_id;
        var traits = Tables.Pets.CharacteristicsOf(after).ConvertAll(row => row.m_characteristicId);
        // A trait the new form lacks is replaced by the one at the same place in the new list, so
        // the second of the old form becomes the second of the new. If the old trait is not found,
        // place is -1, which yields 0 and leads to a fresh roll, as does a shorter list.
        if (!traits.Contains(card.characteristicId))
        {
            // The rarest comes last in every form.
            int place = Tables
                .Pets.CharacteristicsOf(before)
                .FindIndex(row => row.m_characteristicId == card.characteristicId);
            card.characteristicId = traits.ElementAtOrDefault(place) is > 0 and var trait
                ? trait
                : Roster.RollCharacteristic(after);
        }
        // Scaled by the ratio between the two forms, so a creature that is large for its old form
        // stays as large for the new one.
        card.height *= after.m_height / before.m_height;
        card.weight *= after.m_weight / before.m_weight;
        Roster.GrowInto(card, Tables.Pets.LatestMoves(after, card.level));
        // Marks the card if the new form has unlocked a move by this level that the old form's
        // level moves lack and the card does not know. It runs after GrowInto, so moves already
        // put on the card do not count. A mark that is already set stays.
        card.skillRedPoint |= Tables
            .Pets.MovesUnlocked(after, 0, card.level)
            .Select(row => row.m_skillId)
            .Except(Tables.Pets.LevelMoves(before).Select(row => row.m_skillId))
            .Any(id => !card.skills.Exists(move => move.skillId == id));
        Player.Raise(new CreatureEvolved(card, before.m_id));
    }

    [Handles(ProtocolId.E_MEGA_EVO_3003)]
    private void UnlockMega(UnLockMegaCS request)
    {
        var card = Roster.Edit(request.cardId);
        var forms = Tables.Pets.m_characterList.FindAll(row => row.IsMega && row.m_prePetId == card.cardId);
        Require(forms.Count > 0, "It has no apex form.");
        Require(card.megaCardId == 0, "Its apex form is already unlocked.");
        PayForNextForm(card);
        // One payment unlocks all the mega forms of this species, and the first becomes the chosen
        // one until ChooseMega changes it.
        card.megaInfo.AddRange(forms.Select(form => new MegaEvolveInfo { megaCardId = form.m_id }));
        card.megaCardId = forms[0].m_id;
        Player.Raise(new MegaFormUnlocked(card));
    }

    [Handles(ProtocolId.E_MEGA_EVO_3004)]
    private void ChooseMega(ChangeMegaCS request)
    {
        var card = Roster.Edit(request.cardId);
        card.megaCardId = UnlockedForm(card, request.megaCardId).megaCardId;
    }

    [Handles(ProtocolId.E_MEGA_EVO_3002)]
    private void FeedMega(UseItemAddMegaExpCS request)
    {
        var card = Roster.Edit(request.cardId);
        var (form, species) = (UnlockedForm(card, request.megaCardId), Roster.Species(request.megaCardId));
        var rules = Tables.Pets.m_megaEvoCntx ?? new();
        var cost = rules.Cost(species.m_megaCostId) ?? throw new Refusal("That form cannot be fed.");
        var line = rules.Line(species.m_megaImproveId);
        // What is still needed up to the top level. With levels of 100, 200 and 300, a form at
        // level 1 with 50 experience lacks 200 + 300 - 50 = 450.
        var missing = line.effectInfoList.Skip(form.megaLevel).Sum(level => level.m_needExp) - form.megaExp;
        Require(missing > 0, "That form is at its highest level.");
        Require(request.num > 0, "Choose how many to feed.");

        // Never takes more than the form can use: 450 missing at 100 a portion rounds up to 5,
        // even if 10 were asked for.
        var count = Math.Min(request.num, (missing + cost.m_growItemExp - 1) / cost.m_growItemExp);
        Get<Inventory>()
            .Charge(cost.m_growCostItemList.Select(item => Inventory.Stack(item.m_itemId, item.m_amount * count)));
        (form.megaLevel, form.megaExp) = line.Add(form.megaLevel, form.megaExp, count * cost.m_growItemExp);
        Player.Raise(new MegaFormFed(card, form));
    }

    /// <summary>
    /// Only forms in the card's own list pass, so a player can neither choose nor feed one that was
    /// not unlocked.
    /// </summary>
    private static MegaEvolveInfo UnlockedForm(Card card, int formId) =>
        card.megaInfo.Find(form => form.megaCardId == formId) ?? throw new Refusal("Unlock its apex form first.");

    /// <summary>
    /// A branch has to follow directly from the card's present species. Mega forms name a previous
    /// species too, so they are ruled out here.
    /// </summary>
    private bool IsBranchOf(Card card, int speciesId) =>
        Tables.Species(speciesId) is { IsMega: false } branch && branch.m_prePetId == card.cardId;

    /// <summary>
    /// Level and other conditions are checked before the charge, so a creature that is not ready
    /// costs nothing.
    /// </summary>
    private void PayForNextForm(Card card)
    {
        var need = Tables.Pets.EvolutionOf(Roster.Species(card.cardId)) ?? throw new Refusal("It grows no further.");
        Require(card.level >= need.m_needLv, $"It must reach level {need.m_needLv} first.");
        Require(need.IsMetBy(card), "It needs more stars, quality or awakening first.");
        Get<Inventory>()
            .Charge(need.m_expendItemList.Select(item => Inventory.Stack(item.m_itemId, item.m_itemAmount)));
    }
}
