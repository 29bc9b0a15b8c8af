/*
 * Redraws a creature's individual values within the range of its current stage, for a price that
 * depends on how many are locked. Copy and Restore keep and bring back a single set of values,
 * both through Overwrite, so the saved set and the live one never share entries.
 */
namespace Fernreach.Server.Creatures.Rerolling;

public sealed record ValuesRerolled(Card Card) : GameEvent;

/// <summary>Draws a creature's individual values anew, and keeps one copy of them to go back to.</summary>
public sealed class Rerolls : Feature
{
    [Handles(ProtocolId.E_CHARACTER_RESET_1410)]
    private void Reroll(CardResetIndividualAbilityCS request)
    {
        var card = Get<Roster>().Edit(request.cardId);
        var stages = Tables.Pets.m_characterResetList;
        var values = JxLocalCharacterResetInfo.ValuesOf(card);
        // Refused only when even the lowest value has reached the top of the last stage.
        Require(values.Min() < stages[^1].m_resetMax, "Its talents are already perfect.");
        // ResetStage counts from 1, the list from 0.
        var stage = stages[Tables.Pets.ResetStage(values) - 1];

        // A value that has outgrown the stage is safe without a lock.
        var kept = card.individualAbility.FindAll(entry => request.lockAttrs.Contains(entry.type));
        // With a stage maximum of 20, values of 12, 18 and 25 and a lock on the 18, only the 12 is
        // drawn again.
        var drawn = card.individualAbility.Except(kept).Where(entry => entry.value <= stage.m_resetMax).ToList();
        // Stands before the charge, so a reroll that could change nothing costs nothing.
        Require(drawn.Count > 0, "Unlock a talent that is within the range first.");
        Get<Inventory>()
            .Charge(stage.CostWith(kept.Count).Select(cost => Inventory.Stack(cost.m_itemId, cost.m_itemAmount)));
        // The upper bound of Next is exclusive, so 1 is added to let the stage's maximum come up.
        drawn.ForEach(entry => entry.value = Random.Next(stage.m_resetMin, stage.m_resetMax + 1));
        card.individualAbilityResetTimes++;
        Player.Raise(new ValuesRerolled(card));
    }

    [Handles(ProtocolId.E_COPY_ABILITY_1426)]
    private void Copy(BackupIndividualAbilitiesCS request)
    {
        var card = Get<Roster>().Edit(request.cardId);
        Abilities copy = new();
        Overwrite(copy.ability, card.individualAbility);
        // Clearing first leaves one copy at most; a new one replaces the last.
        card.individualAbilitiesHistory.Clear();
        card.individualAbilitiesHistory.Add(copy);
    }

    [Handles(ProtocolId.E_RESTORE_ABILITY_1427)]
    private void Restore(RestoreIndividualAbilitiesCS request)
    {
        var card = Get<Roster>().Edit(request.cardId);
        // An index outside the list, negative or too high, gives null and is refused. The copy
        // stays after use and can be restored again.
        var copy = card.individualAbilitiesHistory.ElementAtOrDefault(request.idx)
            ?? throw new Refusal("No copy has been saved.");
        Overwrite(card.individualAbility, copy.ability);
    }

    private static void Overwrite(List<Ability> target, List<Ability> source)
    {
        target.Clear();
        // Makes new entries because Reroll changes values in place, which would otherwise alter
        // the saved copy too. The two lists must be different ones, as clearing the target would
        // empty the source.
        target.AddRange(source.Select(entry => new Ability { type = entry.type, value = entry.value }));
    }
}
