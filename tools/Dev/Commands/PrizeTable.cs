/*
 * Estimates the gold per hour of the game's pastimes from its data tables and formats one line for
 * each. Pastimes lazily turns stages, bounties, contests, bosses and the like into Pastime
 * records, which name drop ids, a number of foes and a limit. Lines prices those drops through
 * WorthOf, which expands drop tables and leaves single items to WorthOfItem, and divides by an
 * estimated time. The tables are read while the caller enumerates the lines.
 */
namespace Fernreach.Dev.Commands;

/// <summary>
/// What the fixed prizes are worth by the hour that a player spends on them, in gold. An item is worth what the
/// adventurer shop asks for it. What comes once a day or takes energy may pay more than what never runs out.
/// </summary>
internal sealed class PrizeTable(GameTables tables)
{
    // As a person took on auto-play, from the click that leads there to the one that closes the result.
    private const double MinutesPerFoe = 0.35,
        MinutesOnTheWay = 0.25;

    /// <summary>The usual team of a duel, and of each floor of the tower.</summary>
    private const int DuelFoes = 3;

    /// <summary>For wares that are sold for crystals alone, and for crystals themselves.</summary>
    private const int GoldPerCrystal = 50;

    /// <summary>Shops ask about this many times what they pay.</summary>
    private const int ShopMargin = 4;

    /// <summary>
    /// One quality is used for the bosses at levels 1 to 4, so their lines differ by level alone.
    /// </summary>
    private const int BossQuality = 2,
        HardestBoss = 4;

    public IEnumerable<string> Lines() =>
        Pastimes()
            .Select(pastime =>
            {
                // Extra is already in gold and is added once, while the drops are priced here.
                // With 3 foes the time is 0.25 + 3 * 0.35 = 1.3 minutes, so a worth of 1,300 gold
                // gives 60,000 an hour. The fixed 0.25 also keeps the divisor above zero for
                // pastimes without foes.
                var worth = pastime.Drops.Sum(WorthOf) + pastime.Extra;
                var minutes = MinutesOnTheWay + MinutesPerFoe * pastime.Foes;
                return $"{pastime.Name, -32}{worth, 9:N0} gold in {minutes, 4:0.0} min{worth * 60 / minutes, 10:N0} an hour   {pastime.Cost}";
            });

    private IEnumerable<Pastime> Pastimes()
    {
        // Stages whose area is not in the tables are left out.
        foreach (var npc in tables.Scene.m_NpcList.Where(npc => npc.IsStage && tables.Area(npc.m_areaId) != null))
            yield return new($"stage {npc.m_name}", npc.m_petList.Count, [npc.m_dropListId], $"{npc.m_apCost} energy");
        // Rows without drops are filtered out before DistinctBy, so an area is represented by its
        // first row that does drop something.
        foreach (
            var area in tables
                .Scene.m_AppearPetList.Where(wild => wild.m_dropListId != 0)
                .DistinctBy(wild => wild.m_areaId)
        )
            yield return new($"grass {tables.Area(area.m_areaId)?.m_areaName}", 1, [area.m_dropListId], "2 vigour");
        // Tasks of other kinds yield nothing. The condition's argument serves as the number of
        // foes, so it counts towards the time.
        foreach (var task in tables.Tasks.m_taskList)
            if (task.questType is (int)TaskKind.TASK_TYPE_REWARD)
                yield return new($"bounty {task.questName}", task.conditionArgsNum, [task.questDrop], "five a day");
            else if (task.questType is (int)TaskKind.TASK_TYPE_DAY)
                yield return new($"daily {task.questName}", task.conditionArgsNum, [task.questDrop], "once a day");
        // A tower floor lists its items directly instead of naming a drop table, so its whole
        // worth goes into Extra and Drops stays empty.
        foreach (var (index, floor) in tables.Personality.m_localTowerRewardList.Index())
            yield return new(
                $"tower {index + 1}",
                DuelFoes,
                [],
                "once a climb",
                floor.Contents(isTideWon: false).Sum(item => item.itemCount * WorthOfItem(item.itemId))
            );
        foreach (var (contest, grades) in Contests())
        foreach (var grade in grades)
            yield return new($"{contest} {grade.Name}", DuelFoes, [grade.DailyDrop], "one duel a day");
        // The boss's team and its drop both depend on the level. The team must exist in the pet
        // list, since the result of Find is used without a check.
        foreach (var level in Enumerable.Range(1, HardestBoss))
        {
            var boss = tables.DailyBoss.m_LocalDailyBoss[0];
            var team = tables.DailyBoss.TeamId(boss.m_bossId, level);
            yield return new(
                $"boss {level}",
                tables.Scene.m_NpcPetList.Find(row => row.m_petListId == team)!.m_pet.Count,
                [tables.DailyBoss.DropId(boss.m_bossId, BossQuality, level)],
                "three a day"
            );
        }
        foreach (var (index, npcId) in tables.Personality.m_localFourKingInfoList[0].m_levelList.Index())
            yield return new(
                $"king {index + 1}",
                tables.Npc(npcId)!.m_petList.Count,
                [tables.Npc(npcId)!.m_dropListId],
                "two a day"
            );
        // A zone gives a fixed drop and a sum. The sum is taken as gold in a gold zone, and
        // otherwise as experience to be converted.
        foreach (var zone in tables.Scene.m_RewardInstanceList)
        {
            var isGold = zone.sysType == JxLocalRewardInstanceInfo.GoldZone;
            // Experience is worth the potions that it replaces.
            var extra = isGold ? zone.rewardSum : zone.rewardSum * WorthOf((int)ItemId.E_CHARACTER_EXP);
            yield return new(
                $"{(isGold ? "gold" : "practice")} {zone.diffLevel}",
                1,
                [zone.fixRewards],
                "daily",
                extra
            );
        }
        foreach (int difficulty in Enumerable.Range(DungeonRules.Easy, DungeonRules.Hardest))
        {
            // The foes are the same for each difficulty; what changes is their drops and the last
            // chest, which is added as one more drop id.
            var foes = tables.Scene.m_NpcList.Where(npc => npc.IsDungeonFoe()).ToList();
            yield return new(
                $"dungeon {difficulty}",
                foes.Count * 4,
                [.. foes.SelectMany(npc => npc.DropsAt(difficulty)), DungeonRules.LastChestDrop(difficulty)],
                "weekly limits"
            );
        }
        // No foes, so only the 0.25 minutes at the screen count as time spent. The minutes away
        // are shown in the last column but do not lower the hourly figure.
        foreach (var mission in tables.Dispatch.m_SendList)
            yield return new(
                $"mission {mission.m_sendName}",
                0,
                [mission.m_basicDrop],
                $"{mission.m_endTime} min away"
            );
    }

    private IEnumerable<(string Contest, IEnumerable<LadderGrade> Grades)> Contests() =>
        [
            ("arena", tables.Personality.m_localArenaLevelInfoList.Select(LadderGrade.Of)),
            ("standard", tables.Personality.m_standardAwardInfoList.Select(LadderGrade.Of)),
        ];

    /// <summary>
    /// Takes a drop id or an item id and tries the drop tables first. An entry adds amount * rate *
    /// item worth, so 2 items worth 100 at a rate of 0.5 add 100. A rate of zero or less is counted
    /// as 1, as a certain drop.
    /// </summary>
    private double WorthOf(int dropOrItem) =>
        tables.Drop(dropOrItem) is { } drop
            ? drop.m_dropInfoList.Sum(entry =>
                entry.m_amount * (entry.m_dropRate > 0 ? entry.m_dropRate : 1) * WorthOfItem(entry.m_itemId)
            )
            : WorthOfItem(dropOrItem);

    /// <summary>
    /// Gold is the unit, and crystals and experience have fixed rates. Other items take the price
    /// on the first shelf that has them, and failing that the larger of the timed shop's worth and
    /// four times the selling price: one that sells for 25 is worth at least 100. An unknown item
    /// has a selling price of 0 here.
    /// </summary>
    private double WorthOfItem(int itemId)
    {
        switch ((ItemId)itemId)
        {
            case ItemId.E_GOLD:
                return 1;
            case ItemId.E_CRYSTAL:
                return GoldPerCrystal;
            case ItemId.E_CHARACTER_EXP:
                return 0.2;
            case ItemId.E_PLAYER_EXP:
                return 0;
        }
        // A ware's amount is its price in the shelf's currency, which is priced by the same
        // method. The recursion ends only if the currencies lead to a case that needs no further
        // shelf, so two that are sold for each other must not occur.
        foreach (var shelf in ShopShelf.All)
            if (tables.Drop(shelf.DropId)!.m_dropInfoList.Find(ware => ware.m_itemId == itemId) is { } ware)
                return ware.m_amount * WorthOfItem((int)shelf.Currency);
        return Math.Max(TimedShop.WorthOf(itemId), ShopMargin * (tables.Item(itemId)?.m_sellPrice ?? 0));
    }

    /// <summary>
    /// Drops may hold item ids as well as drop ids, as WorthOf accepts both. Cost is only printed
    /// and takes no part in the sum.
    /// </summary>
    private sealed record Pastime(string Name, int Foes, int[] Drops, string Cost, double Extra = 0);
}
