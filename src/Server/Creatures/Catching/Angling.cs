/*
 * Handles one cast of the rod. Cast checks the place and the team and takes the charge, then
 * either grants a purse of gold or opens a battle with the enemy that Draw picks. Draw weighs the
 * water creatures by hour and weather and leaves out those above the player's level.
 */
namespace Fernreach.Server.Creatures.Catching;

/// <summary>What bites beside an angler: the country's water creatures, none of them ahead of the player.</summary>
public sealed class Angling : Feature
{
    /// <summary>One cast in so many brings up a purse that somebody has lost.</summary>
    private const int CastsForAFind = 10;
    /// <summary>
    /// Lowers the bar for beginners: a player of level 3 can still meet creatures up to level 5.
    /// </summary>
    private const int LeastLevel = 5;
    private const int LeastGold = 40,
        MostGold = 120;

    [Handles(ProtocolId.E_FISHINGCS_2041)]
    private FishingSC Cast(FishingCS _)
    {
        int areaId = Get<Whereabouts>().AreaId;
        Require(
            Tables.Scene.m_NpcList.Exists(npc => npc.m_areaId == areaId && npc.m_funcType == (int)GameSystem.Fishing),
            "There is nobody here to lend you a rod."
        );
        Require(Get<Formations>().Members().Exists(card => card.hp > 0), "None of your creatures can fight.");
        var battles = Get<WildBattles>();
        Get<Inventory>().Charge(ItemId.E_TIRED, battles.Costs.EncounterTotal);
        if (Random.Next(CastsForAFind) == 0)
        {
            // The upper bound of Next is exclusive, so the + 1 makes 120 possible.
            var purse = Inventory.Stack(ItemId.E_GOLD, Random.Next(LeastGold, MostGold + 1));
            Get<Inventory>().Grant([purse]);
            return new() { itemId = purse.itemId, itemN = purse.itemCount };
        }
        return new() { enemyAppearedSC = battles.Open([battles.Roll(Draw(areaId))]) };
    }

    /// <returns>An enemy id.</returns>
    private int Draw(int areaId)
    {
        var (wildlife, skies) = (Get<Wildlife>(), Get<Skies>());
        int deepest = Math.Max(Get<Profile>().State.Level, LeastLevel);
        // Keeps one row for each species, the highest within reach, so that a species with many
        // rows gets no extra lots. With rows at levels 4 and 9, a player of level 8 meets the
        // first and one of level 9 the second.
        var shoal = (
            from wild in Tables.Scene.m_AppearPetList
            let fish = Tables.Enemy(wild.m_id)
            where wild.m_groupingId == 0 && fish != null && fish.m_lv <= deepest && IsOfWater(fish.m_petId)
            let weight = Wildlife.WeightOf(wildlife.ProfileOf(wild), skies.Hour, skies.WeatherAt(areaId))
            where weight > 0
            group (wild.m_id, fish.m_lv, weight) by fish.m_petId into species
            select species.MaxBy(row => row.m_lv)
        ).ToList();
        Require(shoal.Count > 0, "Nothing bites at this hour.");
        int lot = Random.Next(shoal.Sum(row => row.weight));
        // Walks the weights until the lot falls below 0. With weights 5, 3 and 2, a lot of 6 drops
        // to 1 and then to -2, which picks the second.
        return shoal.First(row => (lot -= row.weight) < 0).m_id;
    }

    private bool IsOfWater(int speciesId) =>
        Tables.Species(speciesId)?.HasElement((int)JxRBElementType.E_WATER) == true;
}
