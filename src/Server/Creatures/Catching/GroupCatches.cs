/*
 * Turns wild creatures straight into owned ones for a price. CatchPatch empties a patch of visible
 * grass and passes its creatures one by one to Catch, which charges orbs, adds the creature and
 * raises the news of it. Lure calls the same Catch for the creatures it has drawn, so a change
 * there affects both. ClearPatch pays to have others come out instead.
 */
namespace Fernreach.Server.Creatures.Catching;

/// <summary>Catches several wild creatures at once, without a battle: those of a patch, or those of a lure.</summary>
public sealed class GroupCatches : Feature
{
    private JxLocalInscenseAutoPrice PatchPrices => Prices(JxLocalInscenseAutoPrice.PatchType);

    public JxLocalInscenseAutoPrice Prices(int type) =>
        Tables.Pets.m_InscenseAutoPriceList.First(row => row.m_incenseAutoType == type);

    public int RarityOf(Enemy wild) => Get<Roster>().Species(wild.petId).m_rare;

    public void RequirePerk() =>
        Require(Get<MonthCards>().Has(MonthCardPerk.QuickCatch), "That needs the Patron's Pass.");

    /// <param name="orbRarity">The rarity whose orbs are charged; 0 for none.</param>
    public void Catch(Enemy wild, int orbRarity, int grassId)
    {
        // Asked anew for each creature, as the one before it has just been added.
        Require(Get<Formations>().HasRoom, "Your storage has no room for that many creatures.");
        var (orb, count) = orbRarity == 0 ? default : PatchPrices.OrbsFor(orbRarity);
        Get<Inventory>().Charge(orb, count);
        var card = Get<Roster>().Add(Get<Roster>().Roll(wild), present: false);
        // Lure listens for this to mark its drawn creature as caught.
        Player.Raise(new CreatureCaught(card, wild, orb, grassId));
    }

    [Handles(ProtocolId.E_CATCHGRASSCARD_2020)]
    private IncenseInfoSC CatchPatch(CatchGrassCardCS request)
    {
        RequirePatch(request.grassId);
        var reply = new IncenseInfoSC();
        foreach (var card in Get<GrassCreatures>().TakeAll(request.grassId))
        {
            var wild = Get<WildBattles>().Roll(card.enemyId);
            int rare = RarityOf(wild);
            Get<Inventory>().Charge(ItemId.E_GOLD, PatchPrices.PatchGoldFor(rare));
            // Below the first orb rarity, 0 is passed and the catch costs gold alone.
            Catch(wild, rare < JxLocalInscenseAutoPrice.FirstOrbRarity ? 0 : rare, request.grassId);
            wild.state = (int)WildState.Caught;
            reply.enemies.Add(wild);
        }
        // An empty patch skips the loop, so nothing has been charged when this refuses.
        Require(reply.enemies.Count > 0, "There is nothing in this patch to catch.");
        return reply;
    }

    [Handles(ProtocolId.E_REFRESHGRASSCARD_2019)]
    private void ClearPatch(RefreshGrassCardCS request)
    {
        RequirePatch(request.grassId);
        var cost = Tables.TypedValue(TypedConstant.GrassRefreshCost)!;
        Get<Inventory>().UseUp(cost.Id, cost.Number);
        Get<GrassCreatures>().Renew(request.grassId);
    }

    /// <summary>
    /// The perk is checked before the patch, and grass whose creatures are hidden is refused.
    /// </summary>
    private void RequirePatch(int grassId)
    {
        RequirePerk();
        Require(Get<Wildlife>().PatchHere(grassId).m_obvious, "Nothing can be seen in this grass.");
    }
}
