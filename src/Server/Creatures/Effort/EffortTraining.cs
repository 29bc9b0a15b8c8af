/*
 * Lets players buy effort points for a creature's stats with items, and reset them for a fee. The
 * items are won in battle: each defeated enemy grants the cost item of the stat its species is
 * tied to. Adding and resetting both price points through PriceOf, so a reset gives back what the
 * points cost at the table's present rates. Points live in the card's hardAbility entries, limited
 * per stat and in total.
 */
namespace Fernreach.Server.Creatures.Effort;

/// <summary>Effort: won from defeated creatures as training, by their element, and spent on a creature's stats.</summary>
public sealed class EffortTraining : Feature
{
    [Handles(ProtocolId.E_EFFORT_VALUE_ADD_1451)]
    private void Add(AddBaseStatCS request)
    {
        var card = Get<Roster>().Edit(request.cardId);
        foreach (var points in request.add)
        {
            var effort = card.hardAbility.Find(entry => entry.type == points.abilityType)
                ?? throw new Refusal("There is no such stat.");
            Require(points.value > 0, "That is not a valid amount.");
            // Compared with the room that is left, as adding a huge requested value to the present
            // one could overflow and slip under the limit.
            Require(
                points.value <= JxEffortValue.CST_SINGLE_MAX_VALUE - effort.value,
                "That stat can take no more effort."
            );
            effort.value += points.value;
            Get<Inventory>().Charge([PriceOf(effort.type, points.value)]);
        }
        // Checked once all entries are added, so the total covers the whole request whatever the
        // order of its stats.
        Require(
            card.hardAbility.Sum(entry => entry.value) <= JxEffortValue.CST_TOTAL_MAX_VALUE,
            "It can take no more effort."
        );
    }

    /// <summary>Every stat takes effort from the start.</summary>
    [Handles(ProtocolId.E_EFFORT_VALUE_UNLOCK_1452)]
    private void Unlock(UnlockBaseStatCS request)
    {
        var efforts = Get<Roster>().Edit(request.cardId).hardAbility;
        Require(efforts.Exists(effort => effort.type == request.abilityType), "There is no such stat.");
        throw new Refusal("That stat is unlocked already.");
    }

    [Handles(ProtocolId.E_EFFORT_VALUE_RESET_1453)]
    private void Reset(ResetBaseStatCS request)
    {
        var efforts = Get<Roster>().Edit(request.cardId).hardAbility;
        Require(efforts.Exists(effort => effort.value > 0), "It has no effort to reset.");
        var price = Tables.Effort.m_EffortValueResetInfo[0];
        Get<Inventory>().Charge(price.m_ResetItemId, price.m_ResetItemCount);
        // The refund is worked out from the points themselves, so it has to come before they are
        // set to zero.
        Get<Inventory>().Grant(efforts.Select(effort => PriceOf(effort.type, effort.value)));
        efforts.ForEach(effort => effort.value = 0);
    }

    [Listens]
    private void Reward(BattleWon won)
    {
        foreach (var enemy in won.Defeated)
        {
            // An unknown species, or one without a stat type, gives nothing.
            if (Tables.Species(enemy.petId) is { m_killEndeavorType: > 0 } species)
                Get<Inventory>().Grant(RowOf(species.m_killEndeavorType).m_BaseStatCostItem, species.m_killEndeavorNum);
        }
    }

    private JxEffortValue RowOf(int stat) => Tables.Effort.m_EffortValueInfo.First(row => row.m_BaseStatType == stat);

    /// <summary>
    /// A price is the stat's cost per point times the points: at 2 items a point, 5 points come to
    /// 10.
    /// </summary>
    private ItemMsg PriceOf(int stat, int points) =>
        Inventory.Stack(RowOf(stat).m_BaseStatCostItem, RowOf(stat).m_BaseStatCost * points);
}
