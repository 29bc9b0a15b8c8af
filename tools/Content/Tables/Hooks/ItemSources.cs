/*
 * Works out where each item can be got and writes that into the item's own row. AddSources finds
 * the drops that contain the item, then asks which shops, pools, chests, foes and challenges hand
 * out those drops. Codes of ItemSource and ids of stages share one list, m_droppingLevelList;
 * m_droppingAreaList receives the same entries and then the ids of chests. The Order places this
 * after ReleaseRows, whose rows are read here. ItemPurposes.Check and SlateStudyRows.Check rely on
 * the result.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Adds to the sources that an item's row names: the shop, the stages, the dungeon, the chests and released creatures.</summary>
public sealed class ItemSources : ITableHook
{
    private const int MaxStages = 4;

    /// <summary>After every drop and release row.</summary>
    public int Order => 950;

    public void Derive(TableBuild build)
    {
        foreach (
            var item in build.Tables.Items.m_itemList.Where(item =>
                item.Kind is not (ItemType.E_CURRENCY or ItemType.E_CARD)
            )
        )
            AddSources(build.Tables, item);
    }

    /// <summary>
    /// The second argument of Range is a count, so the last difficulty is Easy + Hardest - 1, which
    /// equals Hardest only while Easy is 1.
    /// </summary>
    private static IEnumerable<int> DungeonDrops(JxLocalNpc foe) =>
        Enumerable
            .Range(DungeonRules.Easy, DungeonRules.Hardest)
            .SelectMany(difficulty =>
                new[] { foe.AtDifficulty(difficulty).Drop, DungeonRules.ChestDrop(foe.m_id, difficulty) }
            );

    /// <summary>The kings count as the daily boss, whose window leads to them.</summary>
    private static IEnumerable<ItemSource> Challenges(GameTables tables, int itemId, HashSet<int> drops)
    {
        var kings = tables.Personality.m_localFourKingInfoList.SelectMany(king => king.m_levelList).ToHashSet();
        if (
            tables.DailyBoss.m_LocalDailyBossReward.Exists(row => drops.Contains(row.m_level_1))
            || tables.Scene.m_NpcList.Exists(npc => kings.Contains(npc.m_id) && drops.Contains(npc.m_dropListId))
        )
            yield return ItemSource.DailyBoss;
        // Tower floors hold item stacks rather than drop ids, so they are matched by item id and
        // not through the drops.
        if (tables.Personality.m_localTowerRewardList.Exists(floor => floor.Contents(isTideWon: true).Any(IsItem)))
            yield return ItemSource.Expedition;
        // A row counts if its fixed drop or its payment holds the item. Distinct leaves one entry
        // per sysType, and each sysType other than GoldZone is shown as ExpZone.
        foreach (
            int zone in tables
                .Scene.m_RewardInstanceList.Where(row =>
                    drops.Contains(row.fixRewards) || row.Payment(row.rewardSum).Exists(IsItem)
                )
                .Select(row => row.sysType)
                .Distinct()
        )
            yield return zone == JxLocalRewardInstanceInfo.GoldZone ? ItemSource.GoldZone : ItemSource.ExpZone;

        bool IsItem(ItemMsg stack) => stack.itemId == itemId;
    }

    private static void AddSources(GameTables tables, JxLocalItemInfo item)
    {
        // Only direct entries count. An item inside a chest is not traced to the places that drop
        // the chest; the chest itself is named instead.
        var drops = tables
            .Items.m_dropList.Where(drop => drop.m_dropInfoList.Exists(entry => entry.m_itemId == item.m_id))
            .Select(drop => drop.m_dropId)
            .ToHashSet();
        // Dungeon foes are left out here because they are covered by the TeamDungeon entry below.
        var stages = tables.Scene.m_NpcList.Where(npc =>
            npc.m_areaId != 0 && npc.IsStage && !npc.IsDungeonFoe() && drops.Contains(npc.m_dropListId)
        );
        var chests = tables.Items.m_itemList.FindAll(chest =>
            chest.Kind == ItemType.E_DYNAMIC_CHEST && drops.Contains(chest.m_packageReference)
        );

        // This is the item's own list, not a fresh one. Entries already there, such as the
        // StoneStudy that StoneRows sets, stay in front and also count in the test for Events
        // below.
        var sources = item.m_droppingLevelList;
        if (
            ShopShelf
                .All.Concat(TimedShop.OpenToAll.SelectMany(shop => shop.Shelves))
                .Any(shelf => drops.Contains(shelf.DropId))
        )
            sources.Add((int)ItemSource.Shop);
        if (
            tables.Items.m_DisintegrateList.Exists(row =>
                row.m_materials.Exists(left => left.m_materialId == item.m_id)
            )
        )
            sources.Add((int)ItemSource.Decomposing);
        if (SummonPool.All.Any(pool => drops.Contains(pool.DropId)))
            sources.Add((int)ItemSource.Capsules);
        if (chests.Count > 0)
            sources.Add((int)ItemSource.Chests);
        if (tables.Scene.m_NpcList.Exists(npc => npc.IsDungeonFoe() && drops.Overlaps(DungeonDrops(npc))))
            sources.Add((int)ItemSource.TeamDungeon);
        sources.AddRange(Challenges(tables, item.m_id, drops).Select(source => (int)source));
        sources.AddRange(stages.Select(npc => npc.m_id).Take(MaxStages));
        // Events is the last resort for an item that some drop holds but no known place hands out.
        // An item in no drop gets nothing here, which lets ItemPurposes.Check report it.
        if (sources.Count == 0 && drops.Count > 0)
            sources.Add((int)ItemSource.Events);
        item.m_droppingAreaList.AddRange([.. sources, .. chests.Select(chest => chest.m_id)]);
    }
}
