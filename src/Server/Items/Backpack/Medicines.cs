/*
 * Applies a used medicine to one creature of the player and reports whether it changed anything.
 * Treat answers ItemUsed for items with a medicine effect, then lets Heal, Refill and Cure each
 * change the card and say whether they did. A use that changes nothing is refused.
 */
namespace Fernreach.Server.Items.Backpack;

/// <summary>What items do to creatures outside a battle.</summary>
public sealed class Medicines : Feature
{
    private const int Percent = 100;

    private static readonly Dictionary<StatusCoverType, BuffType> Ailments = new()
    {
        [StatusCoverType.Burn] = BuffType.Burn,
        [StatusCoverType.Freeze] = BuffType.Freeze,
        [StatusCoverType.Poison] = BuffType.Poison,
        [StatusCoverType.Sleep] = BuffType.Sleep,
        [StatusCoverType.Paralysis] = BuffType.Paralysis,
    };

    /// <summary>A medicine that would change nothing is refused, and so not spent.</summary>
    [Listens]
    private void Treat(ItemUsed use)
    {
        if (use.Item.m_medicineEffectInfo is not { } effect)
            return;
        Require(use.Count == 1, "Use one at a time.");
        var card = Get<Roster>().Edit(use.CardId);
        Require(card.hp > 0, "A fainted creature needs the nurse.");
        // The single | runs all three; with || a successful heal would skip the refill and the
        // cure.
        use.HasWorked =
            Heal(card, effect)
            | Refill(card, effect, use.SkillId)
            | Cure(card, (StatusCoverType)effect.m_statusRecover);
        Require(use.HasWorked, "It would have no effect.");
    }

    private bool Heal(Card card, JxLocalItemMedicineEffect effect)
    {
        var (before, full) = (card.hp, Get<Roster>().FullHealth(card));
        // Whole-number division rounds down: 50 percent of 155 is 77. At 100 health the sum of 177
        // is then capped to 155.
        var gain =
            (HpCoverType)effect.m_hpCoverType == HpCoverType.E_PERCENT
                ? full * effect.m_hpCoverVal / Percent
                : effect.m_hpCoverVal;
        card.hp = Math.Min(full, card.hp + gain);
        return card.hp > before;
    }

    private bool Refill(Card card, JxLocalItemMedicineEffect effect, int skillId)
    {
        var before = card.skills.Sum(move => move.pp);
        var isForAll = (PPRecoverType)effect.m_ppCoverType == PPRecoverType.E_ALL_SKILL;
        // Min caps the refill at the table's value and Max keeps a move that already stands above
        // it: 3 plus 10 with a cap of 10 gives 10, while 12 stays 12. A move without a table row
        // has a cap of 0 and so keeps its points.
        foreach (var move in card.skills.Where(move => isForAll || move.skillId == skillId))
            move.pp = Math.Max(
                move.pp,
                Math.Min(move.pp + effect.m_ppCoverVal, Tables.Move(move.skillId)?.m_ppVal ?? 0)
            );
        return card.skills.Sum(move => move.pp) > before;
    }

    /// <summary>
    /// Even All removes just the ailments in the map; other buffs on the card stay.
    /// </summary>
    private static bool Cure(Card card, StatusCoverType cure) =>
        card.buff.RemoveAll(status =>
            Ailments.Any(ailment =>
                (int)ailment.Value == status.buffId && (cure == StatusCoverType.All || cure == ailment.Key)
            )
        ) > 0;
}
