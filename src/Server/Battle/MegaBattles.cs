namespace Fernreach.Server.Battle;

/// <summary>Charges for a mega evolution in battle, from which the form also learns a little.</summary>
public sealed class MegaBattles : Feature
{
    [Handles(ProtocolId.E_MEGA_EVO_3001)]
    private BattleUseItemForMegaSC Evolve(BattleUseItemForMegaCS request)
    {
        var roster = Get<Roster>();
        if (
            Get<Matchmaking>().Seat is { } seat
            && seat.CardOf(request.cardId)?.megaCardId > 0
            && (seat.Match.Mode == typeof(FairLadder) || roster.Find(request.cardId) is not { megaCardId: > 0 })
        )
        {
            // A lent creature, or form, needs no stone and learns nothing. Fair Duels lend the form to all alike.
            Get<Matchmaking>().GrantMega(request.cardId);
            return new();
        }
        var card = roster.Edit(request.cardId);
        var progress = card.megaInfo.Find(form => form.megaCardId == card.megaCardId)
            ?? throw new Refusal("That creature has no apex form.");
        var form = roster.Species(card.megaCardId);
        var rules = Tables.Pets.m_megaEvoCntx ?? new();
        if (rules.Cost(form.m_megaCostId) is { } cost)
        {
            Get<Inventory>()
                .Charge(cost.m_battleCostItemList.Select(item => Inventory.Stack(item.m_itemId, item.m_amount)));
            (progress.megaLevel, progress.megaExp) = rules
                .Line(form.m_megaImproveId)
                .Add(progress.megaLevel, progress.megaExp, cost.m_growItemExp);
        }
        Player.Raise(new MegaEvolvedInBattle(card));
        return new() { nowLevel = progress.megaLevel };
    }
}
